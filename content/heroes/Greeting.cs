namespace GameContent;

/// <summary>On somebody who appears when all is over: he turns to whoever watched him.</summary>
internal sealed class Greeting : Component
{
    protected override void OnEnabled()
    {
        if (Camera.Main is { } eye)
            Transform.Rotation = Maths.LookRotation((eye.Transform.Position - Transform.Position) with { Y = 0 });
    }
}
