namespace GameContent;

/// <summary>A soft dark spot on the ground below an object that stands or flies there.</summary>
internal static class SoftShade
{
    /// <summary>A flat square, one metre wide.</summary>
    public static Mesh Spot => ContentStore.Shared("soft shade shape", static () => new Mesh("soft shade")
    {
        Vertices = [new(-0.5f, 0, -0.5f), new(-0.5f, 0, 0.5f), new(0.5f, 0, 0.5f), new(0.5f, 0, -0.5f)],
        Normals = [Vector3.UnitY, Vector3.UnitY, Vector3.UnitY, Vector3.UnitY],
        TextureCoordinates = [new(0, 0), new(0, 1), new(1, 1), new(1, 0)],
        Triangles = [0, 1, 2, 0, 2, 3],
    });

    /// <summary>Material of the dark spot on the ground below small objects.</summary>
    public static Material Paint => ContentStore.Shared("soft shade", static () => Make("soft shade", Color.Hex("14300F").WithAlpha(0.5f)));

    public static Material Make(string name, Color color) => new Surface
    {
        Light = SurfaceLight.Unlit,
        Colors = SurfaceColor.Material,
        Blend = SurfaceBlend.Fade,
        Color = color,
        Texture = ContentStore.Shared("soft shade outline", Outline),
    }.Make(name);

    /// <summary>A rounded square, dark in the middle, that fades out toward its edge.</summary>
    private static Texture Outline()
    {
        const int side = 32;
        var outline = new Texture(side, side) { Name = "ground shadow", Wrap = TextureWrap.Clamp };
        for (var i = 0; i < side * side; i++)
        {
            var x = (i % side + 0.5f) / side * 2 - 1;
            var y = (i / side + 0.5f) / side * 2 - 1;
            var edge = MathF.Sqrt(MathF.Sqrt(x * x * x * x + y * y * y * y));
            outline.SetPixel(i % side, i / side, Color.White.WithAlpha(Maths.Clamp01((1 - edge) * 2.5f)));
        }
        outline.Apply();
        return outline;
    }
}
