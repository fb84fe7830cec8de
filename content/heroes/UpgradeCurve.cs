namespace GameContent;

/// <summary>Limits what upgrades do in the nearer levels. Otherwise, strong heroes would fly over the targets.</summary>
internal static class UpgradeCurve
{
    /// <summary>
    /// The most that upgrades beyond a level's need can add, as a fraction of the step to the next level's strength.
    /// </summary>
    private const float MostExtra = 0.2f;

    /// <summary>
    /// Returns the effect of upgrades in a level. Upgrades that the level doesn't need still help, but each one helps less than the one
    /// before.
    /// </summary>
    /// <param name="steps">
    /// The effect without upgrades, then the effect that each level needs, and one more step after the last level.
    /// </param>
    public static Curve For(int levelVersion, (float Upgrades, float Effect)[] steps)
    {
        var needed = Math.Min(levelVersion + 1, steps.Length - 2);
        var (upgrades, effect) = steps[needed];
        var (nextUpgrades, nextEffect) = steps[needed + 1];
        var points = steps[..(needed + 1)].ToList();
        for (var extra = 0.5f; extra <= 64; extra *= 2)
            points.Add((
                upgrades + extra * (nextUpgrades - upgrades),
                Maths.Lerp(effect, nextEffect, MostExtra * extra / (extra + 1))
            ));
        return Curve.Lines([.. points]);
    }
}
