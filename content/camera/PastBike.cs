namespace GameContent;

/// <summary>
/// Turns the camera so that the rider is on the left of the screen and the course ahead of him on the right. On the slope the camera also
/// looks up, so that the rider is in front of the sky.
/// </summary>
internal sealed class PastBike : CameraControl
{
    /// <summary>How far the camera turns to the side in the air, in degrees.</summary>
    private const float TurnInAir = 4.5f;

    /// <summary>How far the camera turns to the side on the slope, in degrees.</summary>
    private const float TurnOnSlope = 6;

    /// <summary>How far the camera looks up on the slope, in degrees.</summary>
    private const float RaiseOnSlope = 12;

    /// <summary>How fast the camera changes from one direction to another, in complete changes per second.</summary>
    private const float BlendRate = 2.2f;

    public CameraMove rig = null!;

    private float _inAir;
    private float _onSlope;

    public override CameraOrder Order => CameraOrder.Follow;

    public override void CameraStep()
    {
        var looksAhead =
            rig.cameraState is CameraMove.State.start or CameraMove.State.jump or CameraMove.State.flying or CameraMove.State.closeToTarget;
        _inAir = Maths.MoveTowards(_inAir, looksAhead ? 1 : 0, BlendRate * Time.Delta);
        var isOnSlope = rig.cameraState is CameraMove.State.afterClick or CameraMove.State.downhill or CameraMove.State.beforeJump;
        _onSlope = Maths.MoveTowards(_onSlope, isOnSlope ? 1 : 0, BlendRate * Time.Delta);
        var onSlope = Maths.Soften(_onSlope);
        rig.Cam.Transform.LocalRotation = Maths.FromEuler(
            -RaiseOnSlope * onSlope,
            TurnInAir * Maths.Soften(_inAir) + TurnOnSlope * onSlope,
            0
        );
    }
}
