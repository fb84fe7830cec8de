namespace GameContent;

/// <summary>What heroes steer for between the edge and the target. Coins lead from one thing to the next.</summary>
/// <param name="First">Metres from the edge.</param>
/// <param name="Pitch">Metres from one to the next, about.</param>
/// <param name="Aside">Metres from the middle.</param>
/// <param name="Add">What hangs there; the side is -1 or 1.</param>
internal sealed record HeroWay(float First, float Pitch, float Aside, Action<SceneBuilder, SceneObject, int> Add)
{
    /// <summary>
    /// Metres before the target on which only coins hang, back to the middle: nobody can steer while he lets himself fall into it.
    /// </summary>
    public float Home { get; init; } = 50;

    /// <summary>Coins that lead back to the middle, and the share of the free metres that they take.</summary>
    private const int HomeCoins = 4;
    private const float HomeShare = 0.4f;

    private const float Weaker = 0.6f;

    /// <summary>Chances of the first level; each level has others.</summary>
    private const int Ways = 900;

    private const int Worth = 4;

    /// <summary>Of a coin for cars: a hero is smaller, and what he aims at is behind them.</summary>
    private const float CoinSize = 0.46f;

    /// <summary>How much farther apart they are from level to level.</summary>
    public float Rarer { get; init; } = 0.35f;

    /// <summary>How often the next one is on the other side.</summary>
    public float Turns { get; init; } = 1;

    /// <summary>Coins that lead from one to the next.</summary>
    public int Coins { get; init; } = 4;

    /// <summary>Nobody has to steer for the first one: he sees what it does.</summary>
    public bool BeginsInMiddle { get; init; }

    /// <summary>
    /// Metres between coins that hang in a row through each of them, for who does not miss it; 0: they lead from one to the next.
    /// </summary>
    public float Through { get; init; }

    /// <summary>Metres by which those on the left hang lower.</summary>
    public float Deep { get; init; }

    /// <summary>Of what each of them gives: later levels want upgrades as well.</summary>
    public static float Strength => MathF.Pow(Weaker, LevelSelectController.CurrentLevelIndex);

    /// <param name="top">Height of the edge.</param>
    public void Build(SceneBuilder s, float top, float target)
    {
        var way = FlightWay.Begin(s, target);
        // The same on each try: who has learned a way is to have something from it.
        var chances = new ChanceSource((ulong)(Ways + LevelSelectController.CurrentLevelIndex));
        // The first ones of all are on the side where nobody has to dive for them.
        var side = Deep > 0 ? 1 : chances.Range(0, 2) * 2 - 1;
        var last = new Vector3(0, HeightAt(First / 3), First / 3);
        var lastBelow = 0f;
        var number = 0;
        // Later levels carry nobody who bought nothing.
        var pitch = Pitch * (1 + Rarer * LevelSelectController.CurrentLevelIndex);
        for (var z = First; z < target - Home; z += pitch * chances.Range(0.9f, 1.15f))
        {
            var at = new Vector3(BeginsInMiddle && z == First ? 0 : side * Aside * chances.Range(0.8f, 1.15f), HeightAt(z), z);
            var below = side < 0 ? Deep : 0;
            for (var i = 1; i <= Coins; i++)
            {
                var part = i / (Coins + 1f);
                var ahead = (i - (Coins + 1) / 2f) * Through;
                if (Through > 0)
                    HangCoin(new Vector3(at.X, HeightAt(z + ahead), z + ahead), below);
                else
                    HangCoin(Maths.Lerp(last, at, part), Maths.Lerp(lastBelow, below, part));
            }
            Add(s, Hang(at, below), side);
            last = at;
            lastBelow = below;
            side = chances.Value < Turns ? -side : side;
        }
        var home = new Vector3(0, HeightAt(target - Home * (1 - HomeShare)), target - Home * (1 - HomeShare));
        for (var i = 1; i <= HomeCoins; i++)
        {
            var part = i / (float)HomeCoins;
            HangCoin(Maths.Lerp(last, home, part), Maths.Lerp(lastBelow, 0, part));
        }

        void HangCoin(Vector3 at, float below)
        {
            var stop = Hang(at, below);
            stop.Transform.LocalScale = new Vector3(CoinSize);
            AirCoins.Add(s, stop, default, AirCoins.Reach / CoinSize, Worth, number++);
        }

        SceneObject Hang(Vector3 at, float below) => way.Hang(s, at - new Vector3(0, below, 0), below);

        float HeightAt(float z) => Maths.Lerp(top - 6, Bullseye.Middle, z / target);
    }
}
