namespace GameContent;

/// <summary>Where a run tells what it pays, from the first blow on.</summary>
/// <param name="Score">What tricks and the way have brought.</param>
/// <param name="Sum">All that is being smashed, told while a driver may still fly.</param>
/// <param name="Won">The score of a winner: nothing hangs behind him that it could cover.</param>
internal sealed record BlowPlaces(BlowPlace Score, BlowPlace Sum, BlowPlace Won)
{
    private static readonly BlowPlace BelowCoins = new(1.4f, 262) { Room = 450 };

    /// <summary>The name of a stunt, between the gauges and the way out: what one flies to is below that.</summary>
    public static readonly BlowPlace InSky = new(0.95f, 244) { Right = 26, Weights = new(1.25f, 0.8f), Room = 480 };

    private static readonly BlowPlace BesideThrown = new(1.05f, 320) { Right = null };

    public static readonly BlowPlaces InMiddle = new(BelowCoins, BelowCoins, BelowCoins);

    /// <summary>Who is thrown is in the middle, before what he flies to.</summary>
    public static readonly BlowPlaces AtEdge = new(BesideThrown, BesideThrown, BelowCoins);

    /// <summary>The same, below what his jets have left and what he is told to do.</summary>
    public static readonly BlowPlaces BelowJets = new(BesideThrown with { Down = 492 }, BesideThrown with { Down = 492 }, BelowCoins);

    /// <summary>
    /// A target hangs behind the vehicle: the score stands below the gauges and covers neither that nor the driver, and the sum
    /// between them and the way out, above the target's balloons and who is thrown out.
    /// </summary>
    public static readonly BlowPlaces BelowGauges = new(
        new(1.05f, 448) { Right = null, Gauge = 78 },
        new(1.05f, 217) { Right = 40 },
        new(1.4f, 448) { Gauge = 78 });
}
