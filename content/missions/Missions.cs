namespace GameContent;

/// <summary>The missions of the draw mode: where their targets are, and what they pay.</summary>
internal static class Missions
{
    private const int EngineLevel = 7;
    private const int BoostLevel = 5;

    private static readonly int[] Rewards = [400, 500, 650, 900];

    /// <summary>
    /// The middle of each target, relative to the start of the drawn ramp. Each line is a set of missions. When the player has won all
    /// missions of a set, the next set begins. After the last set, the first set begins again.
    /// </summary>
    public static readonly Vector3[][] Targets =
    [
        [new(0, 8, 95), new(0, 28, 95), new(0, -14, 85), new(0, 30, 155)],
        [new(0, -4, 110), new(0, 40, 100), new(0, -20, 80), new(0, 14, 170)],
        [new(0, 18, 70), new(0, -10, 100), new(0, 48, 130), new(0, 4, 150)],
    ];

    /// <summary>Settings of the missions. They are the same for each set of targets.</summary>
    public static LiveOpsManager.LiveOpsParameters[] Parameters { get; } = Array.ConvertAll(
        Rewards,
        static reward => new LiveOpsManager.LiveOpsParameters
        {
            engineUpgrade = EngineLevel,
            boostUpgrade = BoostLevel,
            rewardValue = reward,
        }
    );
}
