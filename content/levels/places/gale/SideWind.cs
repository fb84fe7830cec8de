namespace GameContent;

/// <summary>
/// Wind that blows vehicles to one side. The player must steer against it to stay on course. Rings predict where a vehicle will fly, and
/// take the wind into account.
/// </summary>
internal abstract class SideWind : Component
{
    /// <summary>How far the wind carries a vehicle sideways in all, in metres. Positive is to the right.</summary>
    public float carries;

    /// <summary>Length of the windy stretch, in metres.</summary>
    protected abstract float Stretch { get; }

    protected static RearWheelDrive? Flier =>
        NewCarCounterManager.Instance?.CarScript
            is { afterJump: true, afterFirstHit: false, isOnWaterHit: false, Rigid.Kinematic: false } vehicle
            ? vehicle
            : null;

    protected bool Reaches(float at) => at > Transform.Position.Z && at < Transform.Position.Z + Stretch;

    /// <param name="at">Z coordinate of the vehicle.</param>
    /// <param name="speed">Forward speed of the vehicle, in metres per second.</param>
    /// <returns>How far the wind carries a vehicle to the right during this time, in metres.</returns>
    public float DriftAt(float at, float speed, float seconds) => Reaches(at) ? carries * speed * seconds / Stretch : 0;

    protected override void PhysicsStep()
    {
        if (Flier is { Rigid: var body } vehicle)
            vehicle.Get<AirSteering>()?.Lead(DriftAt(body.Position.Z, body.Velocity.Z, Time.Delta));
    }
}
