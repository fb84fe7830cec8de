namespace Game;

/// <summary>Values of the player's fighter in this scene at the lowest and highest upgrade level, and the force of a knock-out.</summary>
public sealed class GlobalPlayerFighterParameters : FighterLimits
{
    private static GlobalPlayerFighterParameters? _instance;

    public Vector3 playerRagdollForce;
    public Vector3 bossRagdollForce;

    /// <summary>How much the force of a knock-out varies at random, as a fraction of that force.</summary>
    public float enableRagdollForceRandomizeFactor = 0.15f;

    /// <summary>
    /// Upgrade level at which the fighter reaches his full strength, for each game level. The last entry applies to all later
    /// levels.
    /// </summary>
    public int[] maxUpgradeIndexPerLevel = [6, 9, 12, 15, 18, 21, 24, 27, 30];

    public static GlobalPlayerFighterParameters? Instance => SceneSingleton.Find(ref _instance);

    public int GetCurrentMaxUpgradeIndex()
    {
        var level = LevelSelectController.Instance?.CurrentSelectedLevelIndex ?? 0;
        return maxUpgradeIndexPerLevel[Math.Clamp(level, 0, maxUpgradeIndexPerLevel.Length - 1)];
    }

    public Vector3 GetRagdollForce(bool isPlayer)
    {
        var force = isPlayer ? playerRagdollForce : bossRagdollForce;
        var spread = enableRagdollForceRandomizeFactor;
        return spread > 0 ? force * (1 + Chance.Range(-spread, spread)) : force;
    }
}
