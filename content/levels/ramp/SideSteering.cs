namespace GameContent;

/// <summary>Lets players steer the level's vehicles to the left and right, on the ramp and in the air.</summary>
internal sealed class SideSteering : SelectedCarListener
{
    /// <summary>
    /// How far the finger must move to steer a flying vehicle one metre to the side, as a fraction of the screen's width.
    /// </summary>
    private const float ScreenByMetre = 0.029f;

    /// <summary>Smoothing rate with which a flying vehicle follows the finger to the side, per second.</summary>
    private const float FollowRate = 7;

    /// <summary>How far vehicles may swing out beyond the place to which they can be steered on the ramp, in metres.</summary>
    private const float MaxSwing = 0.8f;

    /// <summary>
    /// Largest outward speed on the ramp, in metres per second for each metre that the vehicle may still move outward.
    /// </summary>
    private const float OutwardSpeedPerMetre = 7;

    /// <summary>The boost of the best vehicle lasts this many times as long as the boost of the first vehicle.</summary>
    private const float LongestBoost = 1.2f;

    /// <summary>How far vehicles can be steered to each side on the ramp, in metres. 0 allows steering only in the air.</summary>
    public float reach;

    private RigidMoveOnInput? _mover;

    public override void SelectedCar(CarSettings car)
    {
        if (CurrentCar is not { } vehicle)
            return;
        _mover = vehicle.Get<RigidMoveOnInput>() ?? vehicle.Object.Add<RigidMoveOnInput>();
        _mover.moveRangeMinMax = reach;
        _mover.useBeforeJump = reach > 0;
        // `RigidMoveOnInput` steers vehicles in the air only in the main edition. In other editions, `AirSteering` does that alone.
        _mover.moveInAir = _mover.moveInAirWhenBoost = _mover.rotInAirWhenBoost = Levels.IsProduct;
        if (!Levels.IsProduct)
            return;
        vehicle.additionalEvents.CarJumpEvent.Bind(_mover, SteerInAir);
        // Players can't steer without boost, and flights are longer after the first round. From then on, the boost of every vehicle lasts
        // as long as that of the best one.
        if (!Levels.IsFirstRound)
            vehicle.boostTimeMultiplier = LongestBoost / car.speedMultiplier;
    }

    /// <summary>
    /// Keeps the vehicle off the ramp's kerb. A steered vehicle also rolls to where its nose points, so it swings out farther than it is
    /// steered. At the jump, its body becomes solid and would get caught in the kerb.
    /// </summary>
    protected override void PhysicsStep()
    {
        if (reach <= 0 || _mover == null || CurrentCar is not { afterJump: false } vehicle)
            return;
        var body = vehicle.Rigid;
        var side = Math.Sign(body.Position.X);
        var max = Math.Max(_mover.moveRangeMinMax + MaxSwing - Math.Abs(body.Position.X), 0) * OutwardSpeedPerMetre;
        var velocity = body.Velocity;
        if (velocity.X * side <= max)
            return;
        // Turn the rest of the sideways speed ahead, so that steering doesn't slow the vehicle down.
        var ahead = MathF.Sqrt(velocity.X * velocity.X + velocity.Z * velocity.Z - max * max);
        body.Velocity = new Vector3(max * side, velocity.Y, MathF.CopySign(ahead, velocity.Z));
    }

    private static void SteerInAir(RigidMoveOnInput mover)
    {
        mover.moveRangeMinMax = AirSteering.ReachNow;
        mover.viewportPercentToMaxPos = AirSteering.ReachNow * ScreenByMetre;
        mover.moveSpeedViewport = FollowRate;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (_mover != null)
            Destroy(_mover);
    }
}
