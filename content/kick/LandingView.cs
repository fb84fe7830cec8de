using static Game.CameraMove;

namespace GameContent;

/// <summary>The eye stays as near to a ball that flies as it is. From one that has all but come to rest it goes back: nothing is to hide who fetches it.</summary>
internal sealed class LandingView : Component
{
    /// <summary>Times as far from the ball.</summary>
    private const float Farther = 2.6f;

    /// <summary>Metres a second ahead.</summary>
    private const float Slow = 5;

    /// <summary>The share of its distance that the rig leaves to the eye after a landing.</summary>
    private const float Left = 0.45f;

    /// <summary>Metres: who looks from farther off watches something else.</summary>
    private const float Near = 3;

    protected override void LateStep()
    {
        if (Instance is not { cameraState: State.landing } || CameraController.Instance is not { target: { } ball } view)
            return;
        var flies = GameManager.inGameplay && ball.Object.Get<Body>() is { Kinematic: false, Velocity.Z: > Slow };
        view.distanceCameraFactorTarget = flies ? 1 : Left;
        if (flies)
            return;
        Enabled = false;
        if (view.positionOffsetTarget.Length() < Near)
            view.ChangePositionTargetOffset(view.positionOffsetTarget * Farther, false);
    }
}
