namespace GameContent;

/// <summary>What one stop of a flight offers. Each has a ring on one side or the other: it carries farther.</summary>
internal enum Gift
{
    /// <summary>A ring straight ahead: everybody learns what it does.</summary>
    Gate,

    /// <summary>A ring on one side, a few coins on the other.</summary>
    Ring,

    /// <summary>Coins that lead into the ring.</summary>
    Coins,

    /// <summary>A bundle of crates under balloons, to be burst, or the ring.</summary>
    Crates,

    /// <summary>A ring that swings to and fro.</summary>
    Swing,

    /// <summary>A column of water that shoots up, or the ring.</summary>
    Jet,

    /// <summary>A wide ring, or far out on the other side a small golden one that throws twice as far.</summary>
    Gold,

    /// <summary>Three rings along a bow, for who follows it: each throws a little.</summary>
    Bow,
}
