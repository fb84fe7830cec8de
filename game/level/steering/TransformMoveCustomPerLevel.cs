namespace Game;

/// <summary>The level's own steering range for vehicles that are dragged sideways.</summary>
public sealed class TransformMoveCustomPerLevel : SelectedCarListener
{
    /// <summary>How far the player may steer to each side, in metres.</summary>
    public float moveRangeMinMax = 9;

    public override void SelectedCar(CarSettings car)
    {
        if (CurrentCar?.Get<TransformMoveOnInput>() is { } mover)
            mover.moveRangeMinMax = moveRangeMinMax;
    }
}
