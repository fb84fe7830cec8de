namespace GameContent;

/// <summary>What a driver wears.</summary>
internal sealed record Suit(string Name, Color Cloth, Color Trim, Color Helmet, Color Stripe)
{
    /// <summary>Lost at the first hit.</summary>
    public Func<Mesh>? Hat { get; init; }

    public static readonly Suit Racer = new("racer", Palette.White, Palette.RailRed, Palette.Yellow, Palette.RailRed);
}
