namespace GameContent;

/// <summary>
/// What the player can reach at one place along the flight: rings, coins or other things. Each place has a main side, left or right.
/// Positive sideways distances are on the main side, negative ones on the other side.
/// </summary>
internal sealed record Gift
{
    private const float MinSideways = 4.5f;

    /// <summary>Distance from the middle of the course to a ring, in metres. A vehicle that stays in the middle misses the ring.</summary>
    public const float RingDistance = 6.5f;

    /// <summary>
    /// Distance from the middle of the course to rings that are hard to reach, in metres. Vehicles can steer at least this far to the side.
    /// </summary>
    public const float FarRingDistance = 8.8f;

    /// <summary>
    /// How strongly each ring in a group pushes the vehicle and how many coins it pays, as a fraction of a single ring's values.
    /// </summary>
    public const float GroupStrength = 0.45f;

    /// <summary>A small ring straight ahead, which shows every player what rings do.</summary>
    public static readonly Gift Gate = new() { Rings = [new(1, 0, 0.3f)], IsNear = true };

    public static readonly Gift Ring = new();

    /// <summary>A ring with coins that lead into it.</summary>
    public static readonly Gift Coins = new() { Trail = AirTrail.Into(RingDistance, worth: 9) };

    /// <summary>A ring on one side and a bundle of crates under balloons on the other, with coins that lead into the crates.</summary>
    public static readonly Gift Crates = new()
    {
        Trail = AirTrail.Into(-RingDistance, worth: 3),
        Others = [new(-RingDistance, AirCrates.AddTo)],
    };

    /// <summary>A ring that swings from side to side.</summary>
    public static readonly Gift Swing = new() { Rings = [new(RingDistance + 0.8f) { Swing = 3 }] };

    /// <summary>A water jet with coins that lead into it.</summary>
    public static readonly Gift Jet = new()
    {
        Rings = [],
        Trail = AirTrail.Into(-RingDistance, worth: 3),
        Others = [new(-RingDistance, AirJet.Build)],
    };

    /// <summary>
    /// Two rings, one on each side of the course. The golden ring is smaller and farther out, but pushes the vehicle harder.
    /// </summary>
    public static readonly Gift Gold = new() { Rings = [new(RingDistance), new(-FarRingDistance) { IsGold = true }] };

    /// <summary>Three rings along a curve. Each one pushes the vehicle a little.</summary>
    public static readonly Gift Bow = new()
    {
        Rings =
        [
            new(RingDistance, 0, GroupStrength),
            new(RingDistance + 2.2f, 0.27f, GroupStrength),
            new(RingDistance, 0.54f, GroupStrength),
        ],
    };

    /// <summary>Three rings one behind the other. A player who has reached the first one only has to fly straight on.</summary>
    public static readonly Gift Row = new()
    {
        Rings =
        [
            new(RingDistance, 0, GroupStrength),
            new(RingDistance, 0.3f, GroupStrength),
            new(RingDistance, 0.6f, GroupStrength),
        ],
    };

    /// <summary>Three rings, each farther to the side than the one before.</summary>
    public static readonly Gift Stairs = new()
    {
        Rings =
        [
            new(RingDistance - 1.3f, 0, GroupStrength),
            new(RingDistance + 0.5f, 0.38f, GroupStrength),
            new(FarRingDistance, 0.76f, GroupStrength),
        ],
    };

    /// <summary>
    /// A ring, and a golden ring behind it that hangs farther from the middle of the course and is visible past the first one.
    /// </summary>
    public static readonly Gift Twins = new()
    {
        Rings = [new(RingDistance, 0, GroupStrength), new(FarRingDistance, 0.5f) { IsGold = true }],
    };

    /// <summary>Many coins that wind from side to side, with a ring on each side.</summary>
    public static readonly Gift Snake = new()
    {
        Rings = [new(RingDistance, 0.32f), new(-RingDistance, 0.96f)],
        Trail = new(0, 0, 16, 8) { Swing = MinSideways },
    };

    /// <summary>A trail of coins that leads to one side and back, without rings.</summary>
    public static readonly Gift Bend = new() { Rings = [], Trail = new(1, 0, 8, 12) { Swing = 5 } };

    public AirPlace[] Rings { get; init; } = [new(RingDistance)];

    public AirTrail? Trail { get; init; }

    public AirThing[] Others { get; init; } = [];

    /// <summary>True if the ring hangs shortly after the end of the ramp, where the vehicle reaches it without steering.</summary>
    public bool IsNear { get; init; }

    /// <summary>
    /// Value of each large coin in the line that leads from the ramp through the rings to the target. 0 if there is no such line.
    /// </summary>
    public int Line { get; init; }

    /// <summary>
    /// Index of the first ring that the line of coins leads through. Rings with a lower index hang beside the line, for players who leave
    /// it.
    /// </summary>
    public int LineFrom { get; init; }

    public bool IsLed => Line > 0;

    /// <summary>
    /// Coins that lead from the middle of the course into the first ring and show where to steer. Null if there are other coins.
    /// </summary>
    public AirTrail? MovementIn =>
        Rings is [{ Sideways: > MinSideways, After: 0 } first, ..] && Trail is null && !IsNear
            ? AirTrail.Into(first.Sideways, worth: 3)
            : null;

    /// <summary>
    /// Where the last ring or other thing hangs. `Sideways` is its distance from the middle of the course, in metres. `After` is the flight
    /// time from the gift's place on the course to this last thing, in seconds.
    /// </summary>
    public (float Sideways, float After) End => (Rings, Others) switch
    {
        ([.., var ring], _) => (ring.Sideways, ring.After),
        (_, [.., var thing]) => (thing.Sideways, thing.After),
        _ => (RingDistance, 0),
    };
}
