namespace Game;

/// <summary>The needle of the result page that swings over the multiplier values.</summary>
public class MultiplierIndicator : Component
{
    public static event Action<int>? MultiplierTypeChangedEvent;

    /// <summary>Where the needle stands along its swing, 0 to 1.</summary>
    public float positionFactor { get; protected set; }

    /// <summary>The value it points at.</summary>
    public int powerMultiplierIndex { get; protected set; }

    public float TotalAnimationSpeed { get; protected set; }

    public int MultiplierTypeID => 1;

    public bool IsSpecialMultiplier => false;

    public int CurrentPowerIndex { get => powerMultiplierIndex; set => powerMultiplierIndex = value; }

    public float PositionNormalized => positionFactor;

    public int GetCurrentMultiplier() => 2;

    public void StartCounter(int rewardValue)
    {
    }

    public void StartCounter()
    {
    }

    public void StartCounter(bool isContinueAfterVideoFail)
    {
    }

    public void StopCounter(bool playIndexAnim)
    {
    }

    public void DisableInputBlockers()
    {
    }

    protected static void RaiseTypeChanged(int type) => MultiplierTypeChangedEvent?.Invoke(type);
}
