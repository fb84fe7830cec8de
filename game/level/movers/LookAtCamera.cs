namespace Game;

/// <summary>Turns its object toward the player's camera in every frame.</summary>
public sealed class LookAtCamera : Component
{
    protected override void FrameStep()
    {
        if (Camera.Main is { } main)
            Transform.LookAt(main.Transform.Position);
    }
}
