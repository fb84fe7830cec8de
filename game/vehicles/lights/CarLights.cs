namespace Game;

/// <summary>Headlights for dark levels. In other levels they are removed when the run starts.</summary>
public sealed class CarLights : Component
{
    protected override void OnFirstFrame()
    {
        if (GameManager.Instance is { } game)
            game.OnGameplayStart += HandleGameplayStart;
        Object.SetActive(false);
    }

    protected override void OnDestroyed()
    {
        if (GameManager.Instance is { } game)
            game.OnGameplayStart -= HandleGameplayStart;
    }

    public void HandleGameplayStart()
    {
        if (LevelSelectController.Instance is { IsCarLightsEnabled: true } && QualityManager.HqEnabledStatic)
            Object.SetActive(true);
        else
            Transform.SetParent(null);
    }
}
