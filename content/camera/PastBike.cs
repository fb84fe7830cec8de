namespace GameContent;

/// <summary>Before he sets out and in flight, whoever is followed stands on the left of the picture, and what he flies to on the right. Stands behind what follows him.</summary>
internal sealed class PastBike : Component
{
    /// <summary>Degrees.</summary>
    private const float Aside = 7;

    /// <summary>Of the way there and back, each second.</summary>
    private const float Rate = 2.2f;

    public CameraMove rig = null!;

    private float _part;

    protected override void LateStep()
    {
        var looksAhead = rig.cameraState is CameraMove.State.start or CameraMove.State.jump or CameraMove.State.flying or CameraMove.State.closeToTarget;
        _part = Maths.MoveTowards(_part, looksAhead ? 1 : 0, Rate * Time.Delta);
        rig.Cam.Transform.LocalRotation = Maths.FromEuler(0, Aside * Maths.Soften(_part), 0);
    }
}
