namespace GameContent;

/// <summary>Where a way is made from hop to hop: how much of the last one to the target somebody has earned.</summary>
internal static class EarnedWay
{
    // Shares: what everybody is thrown, what skill adds, and each upgrade.
    private const float Least = 0.4f;
    private const float BySkill = 0.5f;
    private const float ByUpgrade = 0.25f;

    /// <summary>What the tries add that were lost: the later ones more, so that nobody needs many.</summary>
    private static readonly Curve OfTries = Curve.Lines((0, 0), (1, 0.12f), (2, 0.32f), (3, 0.62f), (10, 1.3f));

    /// <param name="skill">1: nobody could do it better.</param>
    /// <param name="usual">Upgrades with which one comes here for the first time.</param>
    /// <returns>1 leads into the target.</returns>
    public static float Share(float skill, float usual)
    {
        var upgrades = Math.Max((CarParameterManager.Instance?.AvgUpgradesLvl ?? 0) - usual, 0);
        return Least + BySkill * skill + ByUpgrade * upgrades + OfTries.At(Levels.LostTries);
    }
}
