namespace GameContent;

/// <summary>
/// Shadows of clouds with soft rims, painted into the ground: wide fields of one colour would look like paper, and show
/// no speed. They come again every <see cref="Round"/> metres of the way, as what lies on the ground does.
/// </summary>
internal static class CloudShade
{
    public const float Round = 150;

    /// <summary>Metres from one cloud to the next.</summary>
    private const float Wide = 25;

    // In the middle of a shadow. Blue stays: it comes from the sky.
    private static readonly Color Deepest = new(0.71f, 0.74f, 0.87f);

    /// <param name="from">Where the mesh begins, along the way.</param>
    public static void Cast(Mesh mesh, float from = 0)
    {
        var points = mesh.Vertices;
        var colors = mesh.Colors;
        for (var i = 0; i < points.Length; i++)
            colors[i] *= Color.Lerp(Color.White, Deepest, At(points[i].X, points[i].Z + from));
        mesh.Colors = colors;
        if (mesh.Far is { } far)
            Cast(far, from);
    }

    /// <summary>From 0 in the sun to 1.</summary>
    private static float At(float x, float z)
    {
        var way = z / Round - MathF.Floor(z / Round);
        var here = Relief.At(x / Wide, way * Round / Wide, 71);
        var next = Relief.At(x / Wide, (way - 1) * Round / Wide, 71);
        return Maths.Soften(Maths.Lerp(here, next, way) * 3.2f - 0.1f);
    }
}
