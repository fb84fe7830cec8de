namespace Game;

/// <summary>Lets strong devices see shadows farther away once a run goes on.</summary>
public sealed class ShadowDistanceController : Component
{
    /// <summary>Metres before the run.</summary>
    public float minShadowDistance = 80;

    /// <summary>Metres in the run.</summary>
    public float maxShadowDistance = 250;

    /// <summary>Far shadows on every device, and only during the run.</summary>
    public bool variant2DynamicShadows;

    /// <summary>The others of the scene go.</summary>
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
