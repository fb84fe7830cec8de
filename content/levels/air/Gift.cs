namespace GameContent;

/// <summary>What hangs beside the way through the air.</summary>
internal enum Gift
{
    Coins,

    /// <summary>A bundle of crates under balloons, to be burst.</summary>
    Crates,

    /// <summary>Far out; whoever flies through it is faster and has a purse of coins.</summary>
    Ring,
}
