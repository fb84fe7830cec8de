namespace GameContent;

/// <summary>Blows across the way. Where somebody will come by is reckoned with it.</summary>
internal abstract class SideWind : Component
{
    protected static RearWheelDrive? Flier =>
        NewCarCounterManager.Instance?.CarScript
            is { afterJump: true, afterFirstHit: false, isOnWaterHit: false, Rigid.Kinematic: false } vehicle
            ? vehicle
            : null;

    /// <param name="at">Metres along the way.</param>
    /// <param name="speed">The same a second.</param>
    /// <returns>What so many seconds there do to a vehicle, to the right: the metres by which its hand is led, and those a second
    /// that it is pushed.</returns>
    public abstract (float Led, float Pushed) Blow(float at, float speed, float seconds);

    protected override void PhysicsStep()
    {
        if (Flier is not { } vehicle)
            return;
        var body = vehicle.Rigid;
        var (led, pushed) = Blow(body.Position.Z, body.Velocity.Z, Time.Delta);
        if (led != 0)
            vehicle.Get<AirSteering>()?.Lead(led);
        if (pushed != 0)
            body.Velocity += new Vector3(pushed, 0, 0);
    }
}
