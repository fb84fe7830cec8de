namespace GameContent;

/// <summary>
/// What one stop of a flight offers. Metres aside count to a side that changes from stop to stop, negative ones to the other:
/// there hangs what one has instead.
/// </summary>
internal sealed record Gift
{
    private const float Near = 4.5f;

    /// <summary>Of a ring: who stays in the middle passes beside it.</summary>
    public const float Aside = 6.5f;

    /// <summary>Whoever only pushes to one side as far as he can passes beyond it.</summary>
    public const float Far = 8.8f;

    /// <summary>The share of a ring that each of several is.</summary>
    public const float Part = 0.45f;

    /// <summary>A small ring straight ahead: everybody learns what it does.</summary>
    public static readonly Gift Gate = new() { Rings = [new(1, 0, 0.3f)], IsNear = true };

    public static readonly Gift Ring = new();

    /// <summary>Coins that lead into the ring.</summary>
    public static readonly Gift Coins = new() { Trail = AirTrail.Into(Aside, worth: 9) };

    /// <summary>A bundle of crates under balloons, to be burst, and coins that lead into it; or the ring.</summary>
    public static readonly Gift Crates = new() { Trail = AirTrail.Into(-Aside, worth: 3), Others = [new(-Aside, AirCrates.Hang)] };

    /// <summary>A ring that swings to and fro.</summary>
    public static readonly Gift Swing = new() { Rings = [new(Aside + 0.8f) { Swing = 3 }] };

    /// <summary>A column of water that shoots up, and coins that lead into it.</summary>
    public static readonly Gift Jet = new() { Rings = [], Trail = AirTrail.Into(-Aside, worth: 3), Others = [new(-Aside, AirJet.Build)] };

    /// <summary>A wide ring, or far out on the other side a small golden one that throws twice as far.</summary>
    public static readonly Gift Gold = new() { Rings = [new(Aside), new(-Far) { IsGold = true }] };

    /// <summary>Three rings along a bow, for who follows it: each throws a little.</summary>
    public static readonly Gift Bow = new() { Rings = [new(Aside, 0, Part), new(Aside + 2.2f, 0.27f, Part), new(Aside, 0.54f, Part)] };

    /// <summary>Three rings one behind the other, for who stays where he is.</summary>
    public static readonly Gift Row = new() { Rings = [new(Aside, 0, Part), new(Aside, 0.3f, Part), new(Aside, 0.6f, Part)] };

    /// <summary>Three rings, each farther aside than the one before.</summary>
    public static readonly Gift Stairs = new()
    {
        Rings = [new(Aside - 1.3f, 0, Part), new(Aside + 0.5f, 0.38f, Part), new(Far, 0.76f, Part)],
    };

    /// <summary>Through the ring one sees a golden one, farther out.</summary>
    public static readonly Gift Twins = new() { Rings = [new(Aside, 0, Part), new(Far, 0.5f) { IsGold = true }] };

    /// <summary>Many coins that wind from side to side, through a ring on each.</summary>
    public static readonly Gift Snake = new()
    {
        Rings = [new(Aside, 0.32f), new(-Aside, 0.96f)],
        Trail = new(0, 0, 16, 8) { Swing = Near },
    };

    /// <summary>Nothing but coins that lead to one side and back.</summary>
    public static readonly Gift Bend = new() { Rings = [], Trail = new(1, 0, 8, 12) { Swing = 5 } };

    public AirPlace[] Rings { get; init; } = [new(Aside)];

    public AirTrail? Trail { get; init; }

    public AirThing[] Others { get; init; } = [];

    /// <summary>Hangs close behind the ramp: nobody has to steer for it first.</summary>
    public bool IsNear { get; init; }

    /// <summary>
    /// What one line of large coins pays, which leads from the leap through all that hangs here, and on to the target; 0: there
    /// is none.
    /// </summary>
    public int Line { get; init; }

    /// <summary>The number of the first thing through which it leads. Who takes another way finds what hangs before that.</summary>
    public int LineFrom { get; init; }

    public bool IsLed => Line > 0;

    /// <summary>Coins that lead out of the middle into the first ring: who looks ahead sees where to go.</summary>
    public AirTrail? MovementIn =>
        Rings is [{ Aside: > Near, After: 0 } first, ..] && Trail is null && !IsNear ? AirTrail.Into(first.Aside, worth: 3) : null;

    /// <summary>The last that it has, in metres aside and seconds of flight behind the first.</summary>
    public (float Aside, float After) End => (Rings, Others) switch
    {
        ([.., var ring], _) => (ring.Aside, ring.After),
        (_, [.., var thing]) => (thing.Aside, thing.After),
        _ => (Aside, 0),
    };
}
