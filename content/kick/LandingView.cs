using static Game.CameraMove;

namespace GameContent;

/// <summary>
/// Keeps the camera at the same distance after the ball has landed. Otherwise the game would change the distance. When the ball has nearly
/// stopped the camera moves back a little, to show the keeper who fetches it.
/// </summary>
internal sealed class LandingView : Component
{
    /// <summary>Factor for the camera's distance from the ball once the ball has nearly stopped.</summary>
    private const float ExtraDistance = 1.15f;

    /// <summary>A ball slower than this has nearly stopped, in metres per second.</summary>
    private const float MinSpeed = 5;

    /// <summary>If the camera is farther from the ball than this, in metres, it is showing something else.</summary>
    private const float MaxDistance = 3;

    private bool _hasMovedBack;

    protected override void LateStep()
    {
        if (Instance is not { cameraState: State.landing or State.finish } || CameraController.Instance is not { target: { } ball } view)
            return;
        view.distanceCameraFactorTarget = 1;
        if (_hasMovedBack || GameManager.inGameplay && ball.Object.Get<Body>() is { Kinematic: false, Velocity.Z: > MinSpeed })
            return;
        _hasMovedBack = true;
        if (view.positionOffsetTarget.Length() < MaxDistance)
            view.ChangePositionTargetOffset(view.positionOffsetTarget * ExtraDistance, false);
    }
}
