namespace Game;

/// <summary>One of two portals: a vehicle that enters one comes out of the other.</summary>
public sealed class Teleport : Component
{
    private const double QuietTime = 1;

    public Teleport? ConnectedTeleport;

    /// <summary>Whether a vehicle that comes out of this portal stops spinning.</summary>
    public bool freezeRotation;

    /// <summary>Removes the movement constraints of a vehicle that enters here.</summary>
    public bool removeConstraints;

    private Collider? coll;

    protected override void OnFirstFrame() => coll = Get<Collider>();

    protected override void TriggerBegan(Collider other)
    {
        if (ConnectedTeleport == null || other.Above<RearWheelDrive>() is not { } vehicle)
            return;
        // Ignore further colliders of a vehicle that was just teleported. Several of them can enter in the same physics step.
        if (coll == null || !coll.Enabled)
            return;
        if (removeConstraints)
            vehicle.rigid.Constraints = 0;
        KeepQuiet();
        ConnectedTeleport.SpawnCar(vehicle, ConnectedTeleport.Transform.Rotation * Quaternion.Inverse(Transform.Rotation));
    }

    public void SpawnCar(RearWheelDrive vehicle, Quaternion deltaRotation)
    {
        KeepQuiet();
        var body = vehicle.rigid;
        body.Position = Transform.Position;
        body.Rotation = deltaRotation * body.Rotation;
        body.Velocity = Vector3.Transform(body.Velocity, deltaRotation);
        body.Spin = freezeRotation ? Vector3.Zero : Vector3.Transform(body.Spin, deltaRotation);
    }

    private void KeepQuiet()
    {
        coll.OrNone()?.Enabled = false;
        StopAllRoutines();
        StartRoutine(EnableColliderWithDelay());
    }

    public IEnumerator EnableColliderWithDelay()
    {
        yield return Wait.RealSeconds(QuietTime);
        coll.OrNone()?.Enabled = true;
    }
}
