namespace GameContent;

/// <summary>Where a run shows its payments, from the first hit on.</summary>
/// <param name="Score">Place of the pay for tricks and for the distance.</param>
/// <param name="Sum">Place of the total pay for everything that breaks. It must not cover a driver who is still flying.</param>
/// <param name="Won">Place of the score after a win. The score covers nothing important there.</param>
internal sealed record PaymentPlaces(PaymentPlace Score, PaymentPlace Sum, PaymentPlace Won)
{
    private static readonly PaymentPlace BelowCoins = new(1.4f, 262) { MaxWidth = 450 };

    /// <summary>Place for the name of a stunt, between the gauges and the skip button. The target is visible below it.</summary>
    public static readonly PaymentPlace InSky = new(0.95f, 244) { Right = 26, Scales = new(1.25f, 0.8f), MaxWidth = 480 };

    private static readonly PaymentPlace BesideThrown = new(1.05f, 345) { Right = null };

    public static readonly PaymentPlaces InMiddle = new(BelowCoins, BelowCoins, BelowCoins);

    /// <summary>Places at the edge of the screen, because a thrown character is in the middle in front of the target.</summary>
    public static readonly PaymentPlaces AtEdge = new(BesideThrown, BesideThrown, BelowCoins);

    /// <summary>
    /// Where payments are shown when the driver flies on without his vehicle: at the edge of the screen, below the instructions and the
    /// gauge for the fuel of his jets.
    /// </summary>
    public static readonly PaymentPlaces BelowInstructions = new(
        BesideThrown with { Down = 492 },
        BesideThrown with { Down = 492 },
        BelowCoins
    );

    /// <summary>
    /// Where payments are shown in levels whose target hangs in the air. <see cref="Score"/> is below the gauges, where it covers neither
    /// target nor driver. <see cref="Sum"/> is between the gauges and the skip button, above the target's balloons and a thrown-out driver.
    /// </summary>
    public static readonly PaymentPlaces BelowGauges = new(
        new(1.05f, 448) { Right = null, GaugeOffset = 78 },
        new(1.05f, 217) { Right = 40 },
        new(1.4f, 448) { GaugeOffset = 78 });
}
