using static Game.CameraMove;

namespace GameContent;

/// <summary>The eye comes near to a ball that has come down, but not so near that it hides who is to hold it.</summary>
internal sealed class LandingView : Component
{
    /// <summary>Times as far from the ball.</summary>
    private const float Farther = 1.6f;

    protected override void LateStep()
    {
        if (Instance is not { cameraState: State.landing } || CameraController.Instance is not { } view)
            return;
        Enabled = false;
        view.ChangePositionTargetOffset(view.positionOffsetTarget * Farther, false);
    }
}
