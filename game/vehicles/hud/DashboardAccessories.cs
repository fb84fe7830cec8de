namespace Game;

/// <summary>An object in the cockpit that exists only in some levels.</summary>
public sealed class DashboardAccessories : Component
{
    public int unlockFromLevelIndex;
    public int unlockToLevelIndex = 999999;

    protected override void OnFirstFrame()
    {
        var level = LevelSelectController.CurrentLevelIndex;
        if (level < unlockFromLevelIndex || level > unlockToLevelIndex)
            Object.SetActive(false);
    }
}
