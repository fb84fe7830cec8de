namespace GameContent;

/// <summary>
/// Who has landed far to the side slides back toward the middle, and who has become slow comes to rest soon: over open
/// ground nothing would happen to them.
/// </summary>
internal sealed class BackToWay : Component
{
    /// <summary>Metres to each side in which a vehicle goes as it likes.</summary>
    private const float Free = 5;

    /// <summary>Metres a second.</summary>
    private const float Fastest = 7;

    /// <summary>Metres a second each second.</summary>
    private const float Push = 22;

    // Who is slower than that, in metres a second, loses so much more each second.
    private const float Slow = 22;
    private const float Braking = 6;

    /// <summary>Who has not crashed is led back as well: where there is nothing but the way to come down on.</summary>
    public bool isInAir;

    public static BackToWay Build(SceneBuilder s, SceneObject scenery) => s.Object("BackToWay", scenery).Add<BackToWay>();

    protected override void PhysicsStep()
    {
        if (
            GameManager.win
            || NewCarCounterManager.Instance?.CarScript is not { afterJump: true, Rigid: { Kinematic: false } body } vehicle
            || !vehicle.braking && !isInAir
        )
            return;
        var aside = Math.Abs(body.Position.X) - Free;
        var speed = body.Velocity;
        if (vehicle.braking && speed.Z < Slow)
            speed.Z = Maths.MoveTowards(speed.Z, 0, Braking * Time.Delta);
        if (aside > 0 && speed.Z > Fastest)
            speed.X = Maths.MoveTowards(speed.X, -Math.Sign(body.Position.X) * Math.Min(aside, Fastest), Push * Time.Delta);
        body.Velocity = speed;
    }
}
