namespace GameContent;

/// <summary>As long as the level is there, its vehicles can be steered to both sides of the ramp.</summary>
internal sealed class SideSteering : SelectedCarListener
{
    public float reach;

    private RigidMoveOnInput? _mover;

    public override void SelectedCar(CarSettings car)
    {
        if (CurrentCar is not { } vehicle)
            return;
        _mover = vehicle.Get<RigidMoveOnInput>() ?? vehicle.Object.Add<RigidMoveOnInput>();
        _mover.moveRangeMinMax = reach;
        // In the air the vehicle has a hand of its own.
        _mover.moveInAir = _mover.moveInAirWhenBoost = _mover.rotInAirWhenBoost = false;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (_mover != null)
            Destroy(_mover);
    }
}
