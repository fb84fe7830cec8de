namespace GameContent;

/// <summary>Wind across the course. Rings that predict where a vehicle will fly take the wind into account.</summary>
internal abstract class SideWind : Component
{
    protected static RearWheelDrive? Flier =>
        NewCarCounterManager.Instance?.CarScript
            is { afterJump: true, afterFirstHit: false, isOnWaterHit: false, Rigid.Kinematic: false } vehicle
            ? vehicle
            : null;

    /// <param name="at">Z coordinate of the vehicle.</param>
    /// <param name="speed">Forward speed of the vehicle, in metres per second.</param>
    /// <returns>
    /// Effect of the wind within the given time, positive to the right: how far it shifts the position to which the vehicle is steered, in
    /// metres, and the sideways speed that it adds, in metres per second.
    /// </returns>
    public abstract (float Led, float Pushed) PushAt(float at, float speed, float seconds);

    protected override void PhysicsStep()
    {
        if (Flier is not { } vehicle)
            return;
        var body = vehicle.Rigid;
        var (led, pushed) = PushAt(body.Position.Z, body.Velocity.Z, Time.Delta);
        if (led != 0)
            vehicle.Get<AirSteering>()?.Lead(led);
        if (pushed != 0)
            body.Velocity += new Vector3(pushed, 0, 0);
    }
}
