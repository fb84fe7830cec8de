using static Game.CameraMove;

namespace GameContent;

/// <summary>
/// After a landing, too, the eye stays where others put it. From a ball that has all but come to rest it goes back: nothing is to
/// hide who fetches it.
/// </summary>
internal sealed class LandingView : Component
{
    /// <summary>Times as far from the ball.</summary>
    private const float Farther = 1.15f;

    /// <summary>Metres a second ahead.</summary>
    private const float Slow = 5;

    /// <summary>Metres: who looks from farther off watches something else.</summary>
    private const float Near = 3;

    private bool _isBack;

    protected override void LateStep()
    {
        if (Instance is not { cameraState: State.landing or State.finish } || CameraController.Instance is not { target: { } ball } view)
            return;
        view.distanceCameraFactorTarget = 1;
        if (_isBack || GameManager.inGameplay && ball.Object.Get<Body>() is { Kinematic: false, Velocity.Z: > Slow })
            return;
        _isBack = true;
        if (view.positionOffsetTarget.Length() < Near)
            view.ChangePositionTargetOffset(view.positionOffsetTarget * Farther, false);
    }
}
