namespace Game;

/// <summary>Sets how far the player can drag the vehicle to each side in this level.</summary>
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
