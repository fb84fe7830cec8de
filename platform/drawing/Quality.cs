namespace Stage;

/// <summary>The graphics quality. The setting survives scene loads and takes effect immediately.</summary>
public static class Quality
{
    private static int _level = 1;

    /// <summary>The quality of the image. 0 leaves out shadows, glow and ambient occlusion. 1 has everything.</summary>
    public static int Level
    {
        get => _level;
        set
        {
            value = Math.Clamp(value, 0, 1);
            // Each scene sets the quality again. If it is the same as before, keep what was measured about the speed of the graphics card.
            if (value == _level)
                return;
            _level = value;
            PictureSpeed.Reset();
        }
    }

    /// <summary>Whether shadows are drawn. Always false on a graphics card that is too slow.</summary>
    public static bool DrawsShadows => _level > 0 && !PictureSpeed.IsPlain;

    public static ShadowResolution ShadowResolution { get; set; } = ShadowResolution.VeryHigh;

    public static float ShadowDistance { get; set; } = 80;

    internal static void Reset()
    {
        _level = 1;
        PictureSpeed.Reset();
        ShadowResolution = ShadowResolution.VeryHigh;
        ShadowDistance = 80;
    }
}
