namespace Game;

/// <summary>Increases the shadow distance during a run on fast devices.</summary>
public sealed class ShadowDistanceController : Component
{
    /// <summary>Shadow distance before the run, in metres.</summary>
    public float minShadowDistance = 80;

    /// <summary>Shadow distance during the run, in metres.</summary>
    public float maxShadowDistance = 250;

    /// <summary>
    /// Whether all devices show distant shadows during the run, not only fast ones. After the run, distant shadows disappear again.
    /// </summary>
    public bool variant2DynamicShadows;

    /// <summary>Whether this component replaces the other shadow controllers in the scene.</summary>
    public bool overrideMain;

    private bool isActive;

    protected override void OnCreated()
    {
        if (!overrideMain)
            return;
        foreach (var other in Search.All<ShadowDistanceController>())
            if (!other.overrideMain)
                Destroy(other.Object);
    }

    protected override void OnFirstFrame()
    {
        Quality.ShadowDistance = minShadowDistance;
        if (GameManager.Instance is { } game)
            game.OnGameplayStart += HandleGameplayStart;
        RearWheelDrive.AdditionalEvents.OnDoEndGameEvent += HandleEndGame;
    }

    protected override void OnDestroyed()
    {
        if (GameManager.Instance is { } game)
            game.OnGameplayStart -= HandleGameplayStart;
        RearWheelDrive.AdditionalEvents.OnDoEndGameEvent -= HandleEndGame;
    }

    public void Enable()
    {
        if (variant2DynamicShadows || isActive)
            return;
        isActive = true;
        if (QualityManager.HqEnabledStatic && !QualityManager.IsAndroidWithRamBelow4GB && !QualityManager.IsAndroidWithRamBelow6GB)
            Quality.ShadowDistance = maxShadowDistance;
    }

    private void HandleGameplayStart()
    {
        if (variant2DynamicShadows)
            Quality.ShadowDistance = maxShadowDistance;
        else
            Enable();
    }

    private void HandleEndGame()
    {
        if (variant2DynamicShadows)
            Quality.ShadowDistance = minShadowDistance;
    }
}
