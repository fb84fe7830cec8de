namespace GameContent;

/// <summary>What a driver wears.</summary>
internal sealed record Suit(string Name, Color Cloth, Color Trim, Color Helmet, Color Stripe)
{
    /// <summary>A hat that the driver loses at the first hit.</summary>
    public Func<Mesh>? Hat { get; init; }

    /// <summary>Whether large eyes are painted on the driver's visor.</summary>
    public bool HasEyes { get; init; }

    /// <summary>The usual suit. Its orange stands out from the sky and from each ring of a target.</summary>
    public static readonly Suit Racer = new("racer", Palette.ConeOrange, Palette.Navy, Palette.ConeOrange, Palette.White);

    public static readonly Suit Rescuer = new("rescuer", Palette.White, Palette.RailRed, Palette.White, Palette.RailRed);
}
