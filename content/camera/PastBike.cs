namespace GameContent;

/// <summary>
/// Whoever is followed stands on the left of the picture, and what he flies to on the right; on the slope low, too, before the
/// sky. Stands behind what follows him.
/// </summary>
internal sealed class PastBike : CameraControl
{
    // Degrees, in the air and on the slope.
    private const float Aside = 4.5f;
    private const float AsideOnSlope = 6;
    private const float AboveSlope = 12;

    /// <summary>Of the way there and back, each second.</summary>
    private const float Rate = 2.2f;

    public CameraMove rig = null!;

    private float _part;
    private float _low;

    public override CameraOrder Order => CameraOrder.Follow;

    public override void CameraStep()
    {
        var looksAhead =
            rig.cameraState is CameraMove.State.start or CameraMove.State.jump or CameraMove.State.flying or CameraMove.State.closeToTarget;
        _part = Maths.MoveTowards(_part, looksAhead ? 1 : 0, Rate * Time.Delta);
        var isOnSlope = rig.cameraState is CameraMove.State.afterClick or CameraMove.State.downhill or CameraMove.State.beforeJump;
        _low = Maths.MoveTowards(_low, isOnSlope ? 1 : 0, Rate * Time.Delta);
        var low = Maths.Soften(_low);
        rig.Cam.Transform.LocalRotation = Maths.FromEuler(-AboveSlope * low, Aside * Maths.Soften(_part) + AsideOnSlope * low, 0);
    }
}
