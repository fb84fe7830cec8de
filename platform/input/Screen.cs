namespace Stage;

/// <summary>The area of the game, which always measures 1080 x 1920 units. The window scales it to fit.</summary>
public static class Screen
{
    public const int Width = 1080;
    public const int Height = 1920;

    public static readonly Vector2 Size = new(Width, Height);

    public static float Dpi => DeviceFacts.Dpi;

    /// <summary>The part of the screen that is not covered by a notch or rounded corners.</summary>
    public static Rect SafeArea { get; set; } = new(0, 0, Width, Height);

    internal static void Reset() => SafeArea = new Rect(0, 0, Width, Height);
}
