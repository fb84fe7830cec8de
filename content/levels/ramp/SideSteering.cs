namespace GameContent;

/// <summary>As long as the level is there, its vehicles can be steered to both sides of the ramp.</summary>
internal sealed class SideSteering : SelectedCarListener
{
    /// <summary>The share of the screen's width by which the finger moves for each metre in the air.</summary>
    private const float ScreenByMetre = 0.029f;

    /// <summary>The share of its way to the finger that the vehicle goes in a second in the air.</summary>
    private const float FollowRate = 7;

    /// <summary>Metres to each side on the slope. 0: the vehicle is steered in the air only.</summary>
    public float reach;

    private RigidMoveOnInput? _mover;

    public override void SelectedCar(CarSettings car)
    {
        if (CurrentCar is not { } vehicle)
            return;
        _mover = vehicle.Get<RigidMoveOnInput>() ?? vehicle.Object.Add<RigidMoveOnInput>();
        _mover.moveRangeMinMax = reach;
        _mover.useBeforeJump = reach > 0;
        // Elsewhere the vehicle has a hand of its own in the air.
        _mover.moveInAir = _mover.moveInAirWhenBoost = _mover.rotInAirWhenBoost = Levels.IsProduct;
        if (Levels.IsProduct)
            vehicle.additionalEvents.CarJumpEvent.Bind(_mover, SteerInAir);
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
