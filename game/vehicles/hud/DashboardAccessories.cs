namespace Game;

/// <summary>Something in the cockpit that is there in some levels only.</summary>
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
