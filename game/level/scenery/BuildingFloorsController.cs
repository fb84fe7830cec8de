namespace Game;

/// <summary>
/// A floor of a building. When the vehicle crashes through it, the inside becomes visible and the game switches to slow motion.
/// </summary>
public sealed class BuildingFloorsController : Component
{
    private const float ShotTime = 5;

    public int myBuildingType;

    private Collider? myCollider;

    protected override void OnFirstFrame() => myCollider = Get<Collider>();

    protected override void TriggerBegan(Collider other)
    {
        if (other.Above<RearWheelDrive>() is not { } vehicle)
            return;
        myCollider.OrNone()?.Enabled = false;
        if (BuildingsInsideBuffer.Instance?.GetInside(myBuildingType) is { } inside)
        {
            SlowMotionCamera.Instance?.EnableSlowMotionCamera(Transform, ShotTime);
            inside.SetPose(Transform.Position, Transform.Rotation);
            inside.Object.SetActive(true);
        }
        ParticleController.Instance?.ShowParticle(
            vehicle.rigid.Position + 2 * vehicle.Transform.Forward, ParticleController.Type.explosionWall);
    }
}
