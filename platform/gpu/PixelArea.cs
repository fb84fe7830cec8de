namespace Stage;

/// <summary>A rectangle in pixels; x and y count from the lower left corner.</summary>
internal readonly record struct PixelArea(int X, int Y, int Width, int Height)
{
    /// <summary>The largest upright 9:16 area in the middle of a window.</summary>
    public static PixelArea Phone(int width, int height)
    {
        var w = Math.Min(width, height * 9 / 16);
        var h = Math.Min(height, width * 16 / 9);
        return new PixelArea((width - w) / 2, (height - h) / 2, Math.Max(1, w), Math.Max(1, h));
    }
}
