namespace GameContent;

/// <summary>On somebody who appears when all is over: he turns to whoever watched him. Only a winner cheers.</summary>
internal sealed class Greeting : Component
{
    protected override void OnEnabled()
    {
        if (!GameManager.win)
            Get<ClipPlayer>()?.AddClip(Hero.Sorry, "Anim");
        if (Camera.Main is { } eye)
            Transform.Rotation = Maths.LookRotation((eye.Transform.Position - Transform.Position) with { Y = 0 });
    }
}
