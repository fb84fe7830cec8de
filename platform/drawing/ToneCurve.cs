namespace Stage;

/// <summary>Converts light to the colours on the screen, as the shaders do, and back.</summary>
internal static class ToneCurve
{
    private const float Exposure = 0.64f;
    private const float White = 0.95f;
    private const float Saturation = 1.14f;
    private static readonly Vector3 Grey = new(0.2126f, 0.7152f, 0.0722f);

    /// <summary>The light that appears as the given colour on the screen. White gets slightly darker, so that it does not glow.</summary>
    public static Vector4 LightOf(Color painted)
    {
        var light = MaterialLook.ToLight(painted);
        return new Vector4(Back(light.X), Back(light.Y), Back(light.Z), painted.A);
    }

    /// <summary>The screen colour for a given light.</summary>
    public static Vector4 Shown(Vector4 light)
    {
        var color = new Vector3(Forth(light.X), Forth(light.Y), Forth(light.Z));
        color = Vector3.Lerp(new Vector3(Vector3.Dot(color, Grey)), color, Saturation);
        return new Vector4(FromLight(color.X), FromLight(color.Y), FromLight(color.Z), light.W);
    }

    private static float Forth(float light)
    {
        light *= Exposure;
        return Maths.Clamp01(light * (2.51f * light + 0.03f) / (light * (2.43f * light + 0.59f) + 0.14f));
    }

    private static float FromLight(float light) => MathF.Pow(Math.Max(0, light), 1 / 2.2f);

    private static float Back(float shown)
    {
        shown = Math.Min(shown, White);
        var a = 2.51f - 2.43f * shown;
        var b = 0.03f - 0.59f * shown;
        return (MathF.Sqrt(b * b + 0.56f * shown * a) - b) / (2 * Exposure * a);
    }
}
