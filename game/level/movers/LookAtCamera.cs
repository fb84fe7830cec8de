namespace Game;

/// <summary>Always faces the player's camera.</summary>
public sealed class LookAtCamera : Component
{
    protected override void FrameStep()
    {
        if (Camera.Main is { } main)
            Transform.LookAt(main.Transform.Position);
    }
}
