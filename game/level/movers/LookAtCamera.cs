/*
 * Turns its object toward the main camera each frame, if there is one.
 */
namespace Game;

public sealed class LookAtCamera : Component
{
    protected override void FrameStep()
    {
        if (Camera.Main is { } main)
            Transform.LookAt(main.Transform.Position);
    }
}
