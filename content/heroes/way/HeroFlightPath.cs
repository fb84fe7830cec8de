namespace GameContent;

/// <summary>
/// Places the things that heroes steer for (such as hoops) between the edge that they jump off and the target, with coins that lead from
/// one to the next.
/// </summary>
/// <param name="First">Distance of the first thing from the edge, in metres.</param>
/// <param name="Spacing">Average distance between two things, in metres.</param>
/// <param name="Sideways">Distance of each thing from the middle, in metres.</param>
/// <param name="Add">Builds one thing as a child of the given object. The last argument is its side: -1 for left, 1 for right.</param>
internal sealed record HeroFlightPath(float First, float Spacing, float Sideways, Action<SceneBuilder, SceneObject, int> Add)
{
    /// <summary>
    /// Length of the last stretch before the target, in metres. At its start, coins lead the hero back to the middle of the course. After
    /// the coins, nothing is in his way. He falls toward the target and can't be steered any more.
    /// </summary>
    public float CoinsOnlyDistance { get; init; } = 50;

    /// <summary>Shortly before the target, a line of this many coins leads the hero back to the middle of the course.</summary>
    private const int HomeCoins = 4;

    /// <summary>The line of coins to the middle of the course ends after this fraction of <see cref="CoinsOnlyDistance"/>.</summary>
    private const float HomeShare = 0.4f;

    /// <summary>Seed for the random positions of hoops and other things in the first level. Each level has another seed.</summary>
    private const int Seed = 900;

    private const int CoinValue = 4;

    /// <summary>
    /// Size of the coins, relative to coins for cars. Heroes are smaller, and the coins must not hide what is behind them.
    /// </summary>
    private const float CoinSize = 0.46f;

    /// <summary>How much the distance between two hoops or other things grows from level to level, as a fraction.</summary>
    public float SpacingGrowth { get; init; } = 0.35f;

    /// <summary>Chance that the next thing to fly through is on the other side of the course, from 0 to 1.</summary>
    public float SideChangeChance { get; init; } = 1;

    /// <summary>Number of coins that lead to each hoop or other thing to fly through.</summary>
    public int Coins { get; init; } = 4;

    /// <summary>
    /// Whether the first hoop or other thing to fly through hangs in the middle, where every hero reaches it and the player sees what it
    /// does.
    /// </summary>
    public bool BeginsInMiddle { get; init; }

    /// <summary>
    /// Distance between two coins in a straight row through each hoop or other thing, in metres. If 0, the coins lead from one thing to the
    /// next.
    /// </summary>
    public float CoinRowSpacing { get; init; }

    /// <summary>How much lower hoops and other things hang on the left side of the course than on the right side, in metres.</summary>
    public float LeftDepth { get; init; }

    /// <param name="top">Height of the edge that heroes jump off, in metres.</param>
    public void Build(SceneBuilder s, float top, float target)
    {
        var flight = FlightStops.Begin(s, target);
        // Use the same positions on each try, so that players can learn them.
        var chances = new ChanceSource((ulong)(Seed + LevelSelectController.CurrentLevelIndex));
        // If the things on the left hang lower, put the first one on the right, so that nobody has to dive for it.
        var side = LeftDepth > 0 ? 1 : chances.Range(0, 2) * 2 - 1;
        var last = new Vector3(0, HeightAt(First / 3), First / 3);
        var lastBelow = 0f;
        var number = 0;
        // In later levels, put the hoops and other things farther apart, so that a hero without upgrades can't reach the target.
        var spacing = Spacing * (1 + SpacingGrowth * LevelSelectController.CurrentLevelIndex);
        for (var z = First; z < target - CoinsOnlyDistance; z += spacing * chances.Range(0.9f, 1.15f))
        {
            var at = new Vector3(BeginsInMiddle && z == First ? 0 : side * Sideways * chances.Range(0.8f, 1.15f), HeightAt(z), z);
            var below = side < 0 ? LeftDepth : 0;
            for (var i = 1; i <= Coins; i++)
            {
                var part = i / (Coins + 1f);
                var ahead = (i - (Coins + 1) / 2f) * CoinRowSpacing;
                if (CoinRowSpacing > 0)
                    HangCoin(new Vector3(at.X, HeightAt(z + ahead), z + ahead), below);
                else
                    HangCoin(Maths.Lerp(last, at, part), Maths.Lerp(lastBelow, below, part));
            }
            Add(s, Hang(at, below), side);
            last = at;
            lastBelow = below;
            side = chances.Value < SideChangeChance ? -side : side;
        }
        var middle = new Vector3(0, HeightAt(target - CoinsOnlyDistance * (1 - HomeShare)), target - CoinsOnlyDistance * (1 - HomeShare));
        for (var i = 1; i <= HomeCoins; i++)
        {
            var part = i / (float)HomeCoins;
            HangCoin(Maths.Lerp(last, middle, part), Maths.Lerp(lastBelow, 0, part));
        }

        void HangCoin(Vector3 at, float below)
        {
            var stop = Hang(at, below);
            stop.Transform.LocalScale = new Vector3(CoinSize);
            AirCoins.Add(s, stop, default, AirCoins.Reach / CoinSize, CoinValue, number++);
        }

        SceneObject Hang(Vector3 at, float below) => flight.Hang(s, at - new Vector3(0, below, 0), below);

        float HeightAt(float z) => Maths.Lerp(top - 6, Bullseye.Middle, z / target);
    }
}
