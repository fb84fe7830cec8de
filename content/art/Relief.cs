namespace GameContent;

/// <summary>Smooth seeded noise for ground and colours, -1 to 1.</summary>
internal static class Relief
{
    /// <summary>One layer (octave) of the noise.</summary>
    public static float At(float x, float z, uint seed = 0)
    {
        var ix = MathF.Floor(x);
        var iz = MathF.Floor(z);
        var fx = x - ix;
        var fz = z - iz;
        fx = Maths.Soften(fx);
        fz = Maths.Soften(fz);
        var a = (int)ix;
        var b = (int)iz;
        var near = Maths.LerpUnclamped(Corner(a, b, seed), Corner(a + 1, b, seed), fx);
        var far = Maths.LerpUnclamped(Corner(a, b + 1, seed), Corner(a + 1, b + 1, seed), fx);
        return Maths.LerpUnclamped(near, far, fz);
    }

    /// <summary>The sum of three layers (octaves) of the noise, each finer and weaker than the one before.</summary>
    public static float Rough(float x, float z, uint seed = 0) =>
        (At(x, z, seed) + At(x * 2.1f, z * 2.1f, seed + 1) * 0.5f + At(x * 4.3f, z * 4.3f, seed + 2) * 0.25f) / 1.75f;

    private static float Corner(int x, int z, uint seed)
    {
        var h = unchecked((uint)x * 374761393u + (uint)z * 668265263u + seed * 2246822519u);
        h = unchecked((h ^ h >> 13) * 1274126177u);
        return ((h ^ h >> 16) & 0xFFFF) / 32767.5f - 1;
    }
}
