namespace Game;

/// <summary>Lets a game level change how fast the vehicle may get.</summary>
public sealed class SpeedLimitPerLevel : Component
{
    private const float Set = 0.001f;

    private static SpeedLimitPerLevel? instance;

    /// <summary>Factor of the limit.</summary>
    public float speedLimitMultiplier = 1;

    /// <summary>The most, when set.</summary>
    public float clampedSpeedLimit = -1;

    /// <summary>The most is what the engine has at the speed level.</summary>
    public bool overideSpeedByLevel;

    /// <summary>The level of the engine whose limit holds; below 1 for the player's own.</summary>
    public int speedLevel = -1;
    public bool useMinSpeedLimit;

    /// <summary>The limit is not lower than this; below 0 for none.</summary>
    public float minSpeedLimit = -1;

    private bool isInited;

    public bool CanUseMinSpeedLimit => useMinSpeedLimit && minSpeedLimit > Set;

    public bool CanUseClampSpeedLimit => clampedSpeedLimit > Set;

    protected override void OnCreated() => Init();

    protected override void OnEnabled() => Init();

    protected override void OnDestroyed()
    {
        if (instance == this)
            instance = null;
    }

    public void Init()
    {
        if (isInited)
            return;
        isInited = true;
        instance = this;
        if (overideSpeedByLevel && speedLevel > 0 && CarParameterManager.Instance is { } upgrades)
            clampedSpeedLimit = upgrades.GetSpeedLimitValue(speedLevel);
    }

    /// <summary>Without such a level the limit stays as it is.</summary>
    public static float TryOverrideSpeedLimit(float currentSpeedLimit) =>
        instance.OrNone()?.Change(currentSpeedLimit) ?? currentSpeedLimit;

    private float Change(float limit)
    {
        Init();
        limit *= speedLimitMultiplier;
        if (CanUseMinSpeedLimit && limit < minSpeedLimit)
            return minSpeedLimit;
        return CanUseClampSpeedLimit && limit > clampedSpeedLimit ? clampedSpeedLimit : limit;
    }
}
