/*
 * Holds per-version upgrade limits and start velocities in parallel lists, where one index is one
 * level version. LoadVersion copies an index into the scene's LevelUpgrades when
 * LevelVersionController is created, and InitData fills the lists from that component.
 */
namespace Game;

/// <summary>The effect of upgrades in each version of a level.</summary>
public sealed class LevelUpgradesVersions
{
    private const int AuthoredVersions = 3;

    public List<float> minUpgradeLvl = [];
    public List<float> maxUpgradeLvl = [];
    public List<Vector3> startVelocityMin = [];
    public List<Vector3> startVelocityMax = [];

    public void LoadVersion(int version)
    {
        // Without a LevelUpgrades, or with a version outside the lists, the scene's values stay as
        // they are.
        if (Find() is not { } upgrades || version < 0 || version >= Count)
            return;
        upgrades.minUpgradeLvl = minUpgradeLvl[version];
        upgrades.maxUpgradeLvl = maxUpgradeLvl[version];
        upgrades.startVelocityMin = startVelocityMin[version];
        upgrades.startVelocityMax = startVelocityMax[version];
    }

    /// <summary>Copies the scene's current values to every version. For level builders.</summary>
    public void InitData()
    {
        if (Find() is not { } upgrades)
            return;
        // Replaces the lists, so values set for single versions are lost.
        minUpgradeLvl = [.. Enumerable.Repeat(upgrades.minUpgradeLvl, AuthoredVersions)];
        maxUpgradeLvl = [.. Enumerable.Repeat(upgrades.maxUpgradeLvl, AuthoredVersions)];
        startVelocityMin = [.. Enumerable.Repeat(upgrades.startVelocityMin, AuthoredVersions)];
        startVelocityMax = [.. Enumerable.Repeat(upgrades.startVelocityMax, AuthoredVersions)];
    }

    /// <summary>
    /// The shortest list decides: with 3, 3, 3 and 2 entries, version 2 is rejected as a whole
    /// instead of failing halfway through the copy.
    /// </summary>
    private int Count =>
        Math.Min(Math.Min(minUpgradeLvl.Count, maxUpgradeLvl.Count), Math.Min(startVelocityMin.Count, startVelocityMax.Count));

    private static LevelUpgrades? Find()
    {
        var upgrades = Search.First<LevelUpgrades>();
        if (upgrades is null)
            EngineLog.Error("[Pexu] LevelUpgrades type object not found!");
        return upgrades;
    }
}
