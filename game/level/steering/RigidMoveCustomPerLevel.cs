namespace Game;

/// <summary>Sets how far the player can steer to each side in this level, and optionally the vehicle's downforce.</summary>
public sealed class RigidMoveCustomPerLevel : SelectedCarListener
{
    /// <summary>How far the player may steer to each side, in metres.</summary>
    public float moveRangeMinMax = 9;
    public bool useCustomConstantForce;

    /// <summary>Downforce of the level, in newtons.</summary>
    public Vector3 customConstantForce = new(0, -11000, 0);

    public override void SelectedCar(CarSettings car)
    {
        if (CurrentCar is not { } vehicle)
            return;
        if (useCustomConstantForce && vehicle.constForce is { } force)
        {
            force.RelativeForce = Vector3.Zero;
            force.Force = customConstantForce;
        }
        if (vehicle.Get<RigidMoveOnInput>() is { } mover)
            mover.moveRangeMinMax = moveRangeMinMax;
    }
}
