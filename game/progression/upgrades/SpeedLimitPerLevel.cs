namespace Game;

/// <summary>Lets a game level change the vehicle's maximum speed.</summary>
public sealed class SpeedLimitPerLevel : Component
{
    private const float Set = 0.001f;

    private static SpeedLimitPerLevel? instance;

    public float speedLimitMultiplier = 1;

    /// <summary>Highest value that the vehicle's maximum speed can have on this level, or negative for none.</summary>
    public float clampedSpeedLimit = -1;

    /// <summary>
    /// Whether <see cref="clampedSpeedLimit"/> is set to the speed limit of an engine with upgrade level <see cref="speedLevel"/>.
    /// </summary>
    public bool overideSpeedByLevel;

    /// <summary>
    /// Upgrade level of the engine whose speed limit <see cref="overideSpeedByLevel"/> uses. Below 1, <see cref="clampedSpeedLimit"/> stays
    /// as it is.
    /// </summary>
    public int speedLevel = -1;
    public bool useMinSpeedLimit;

    /// <summary>Lower limit of the speed, or negative for none.</summary>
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

    /// <summary>Returns the speed limit of the current level. In levels without this component, the given limit stays.</summary>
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
