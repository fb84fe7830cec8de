namespace Stage;

/// <summary>The way from light to the picture that the shaders take, backward.</summary>
internal static class ToneCurve
{
    private const float Exposure = 0.64f;
    private const float White = 0.95f;

    /// <summary>The light that shows as the painted colour; white is held a little below the brightest.</summary>
    public static Vector4 LightOf(Color painted)
    {
        var light = MaterialLook.ToLight(painted);
        return new Vector4(Back(light.X), Back(light.Y), Back(light.Z), painted.A);
    }

    private static float Back(float shown)
    {
        shown = Math.Min(shown, White);
        var a = 2.51f - 2.43f * shown;
        var b = 0.03f - 0.59f * shown;
        return (MathF.Sqrt(b * b + 0.56f * shown * a) - b) / (2 * Exposure * a);
    }
}
