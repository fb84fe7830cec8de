namespace GameContent;

/// <summary>Coins one behind the other.</summary>
/// <param name="Aside">Metres, of the first.</param>
/// <param name="Drift">Metres by which each hangs farther aside.</param>
internal readonly record struct AirTrail(float Aside, float Drift, int Count, int Worth)
{
    /// <summary>Seconds of flight.</summary>
    public const float Pitch = 0.08f;

    /// <summary>Seconds of flight behind the first ring.</summary>
    public float After { get; init; }

    /// <summary>Metres to each side, once to and fro.</summary>
    public float Swing { get; init; }

    /// <summary>Out of the middle into a ring.</summary>
    public static AirTrail Into(float aside, int worth)
    {
        const int coins = 9;
        return new(0, aside / coins, coins, worth) { After = -coins * Pitch };
    }

    public float AsideOf(int coin) => Aside + Drift * coin + Swing * MathF.Sin(coin * MathF.Tau / Count);
}
