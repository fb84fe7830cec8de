namespace GameContent;

/// <summary>
/// Paints soft cloud shadows into the colours of the ground. Wide areas of one colour would look like paper and give
/// no sense of speed. The shadows repeat every <see cref="RepeatLength"/> metres along the course, like everything
/// else on the ground.
/// </summary>
internal static class CloudShade
{
    public const float RepeatLength = 150;

    /// <summary>Distance between two clouds in metres.</summary>
    private const float CloudSpacing = 25;

    // Colour in the middle of a shadow. Blue stays strong, because it comes from the sky.
    private static readonly Color Darkest = new(0.71f, 0.74f, 0.87f);

    /// <param name="from">Start of the mesh along the course, in metres.</param>
    public static void Cast(Mesh mesh, float from = 0)
    {
        var points = mesh.Vertices;
        var colors = mesh.Colors;
        for (var i = 0; i < points.Length; i++)
            colors[i] *= Color.Lerp(Color.White, Darkest, At(points[i].X, points[i].Z + from));
        mesh.Colors = colors;
        if (mesh.Far is { } far)
            Cast(far, from);
    }

    /// <summary>Strength of the shadow: 0 in the sun, 1 in the middle of a shadow.</summary>
    private static float At(float x, float z)
    {
        var progress = z / RepeatLength - MathF.Floor(z / RepeatLength);
        var here = Relief.At(x / CloudSpacing, progress * RepeatLength / CloudSpacing, 71);
        var next = Relief.At(x / CloudSpacing, (progress - 1) * RepeatLength / CloudSpacing, 71);
        return Maths.Soften(Maths.Lerp(here, next, progress) * 3.2f - 0.1f);
    }
}
