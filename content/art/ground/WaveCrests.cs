namespace GameContent;

/// <summary>
/// A few breaking waves on the open sea below a flight. There is nothing else on the water, so that the vehicle stands out.
/// </summary>
internal static class WaveCrests
{
    /// <summary>
    /// Height of the foam above the water, in metres. The water's surface is coarse and would hide lower foam.
    /// </summary>
    private const float Height = 0.26f;

    private static readonly Color Foam = Color.Hex("D9FBFF");

    public static readonly GroundCover Cover = new("crests", static pen => pen.Scatter(14, -34, 34, at => AddCrest(pen, at)))
    {
        Swims = true,
    };

    private static void AddCrest(GroundPen pen, Vector2 at)
    {
        var half = pen.Chance(1.2f, 3);
        var bend = pen.Chance(0.3f, 0.8f);
        var left = new Vector3(at.X - half, Height, at.Y - bend);
        var right = new Vector3(at.X + half, Height, at.Y - bend * 0.6f);
        var top = new Vector3(at.X, Height, at.Y + 0.22f);
        var foot = new Vector3(at.X, Height, at.Y - 0.18f);
        pen.Mesh.Paint(Foam).Triangle(left, top, foot).Triangle(foot, top, right);
    }
}
