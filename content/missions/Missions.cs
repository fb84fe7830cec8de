namespace GameContent;

/// <summary>What the missions of the draw mode ask for: where their targets are, and what they pay.</summary>
internal static class Missions
{
    private const int EngineLevel = 7;
    private const int BoostLevel = 5;

    /// <summary>Whoever has so many upgrades of the engine is paid twice as much, as in other runs.</summary>
    private const int UpgradesForDouble = 20;

    private static readonly int[] Rewards = [400, 500, 650, 900];

    /// <summary>
    /// The middle of each target, from where the drawn ramp begins. One row for each time that all missions are won; then
    /// they begin again.
    /// </summary>
    public static readonly Vector3[][] Targets =
    [
        [new(0, 8, 95), new(0, 28, 95), new(0, -14, 85), new(0, 30, 155)],
        [new(0, -4, 110), new(0, 40, 100), new(0, -20, 80), new(0, 14, 170)],
        [new(0, 18, 70), new(0, -10, 100), new(0, 48, 130), new(0, 4, 150)],
    ];

    /// <summary>The same in every round.</summary>
    /// <param name="upgrades">Of the engine of the player's own vehicles.</param>
    public static LiveOpsManager.LiveOpsParameters[] Parameters(int upgrades) =>
        Array.ConvertAll(
            Rewards,
            reward => new LiveOpsManager.LiveOpsParameters
            {
                engineUpgrade = EngineLevel,
                boostUpgrade = BoostLevel,
                rewardValue = reward * (UpgradesForDouble + upgrades) / UpgradesForDouble,
            }
        );
}
