namespace GameContent;

/// <summary>A trail of coins, one behind the other.</summary>
/// <param name="Sideways">Distance from the middle of the course to the first coin, in metres.</param>
/// <param name="Drift">Sideways distance from each coin to the next, in metres.</param>
internal readonly record struct AirTrail(float Sideways, float Drift, int Count, int Worth)
{
    /// <summary>Flight time between two coins, in seconds.</summary>
    public const float CoinInterval = 0.08f;

    /// <summary>
    /// Flight time between the first ring and the first coin, in seconds. Negative if the trail begins before the ring.
    /// </summary>
    public float After { get; init; }

    /// <summary>How far the trail of coins swings to each side, in metres.</summary>
    public float Swing { get; init; }

    /// <summary>A trail of coins that leads from the middle of the course into a ring.</summary>
    public static AirTrail Into(float sideways, int worth)
    {
        const int coins = 9;
        return new(0, sideways / coins, coins, worth) { After = -coins * CoinInterval };
    }

    public float PlaceOf(int coin) => Sideways + Drift * coin + Swing * MathF.Sin(coin * MathF.Tau / Count);
}
