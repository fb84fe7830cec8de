using System.Collections.Concurrent;

namespace GameContent;

/// <summary>The way of a ramp: a level pad, a slope and a kicker. It ends at the origin's z, at the height of its lip.</summary>
internal sealed record RampLine
{
    public float Pad { get; init; } = 16;
    public float Length { get; init; } = 90;
    public float Drop { get; init; } = 25;
    public float Kicker { get; init; } = 40;
    public float KickerAngle { get; init; } = 12;
    public float Lip { get; init; } = 6;
    public float Width { get; init; } = 9;

    /// <summary>How far vehicles can be steered to each side; 0: it is too narrow for that.</summary>
    public float Reach { get; init; }

    /// <summary>Metres a second with which vehicles are thrown down the slope; 0: they set out by themselves.</summary>
    public float Kick { get; init; }

    /// <summary>Of the points, those on the pad.</summary>
    public int PadPieces => (int)(Pad / Piece) + 1;

    private const float Piece = 1.5f;
    private const float Bend = 14;

    /// <summary>Courses ask again for each thing on their slope.</summary>
    private static readonly ConcurrentDictionary<RampLine, Vector3[]> Measured = new();

    /// <summary>From the back of the pad to the lip. Not to be written to.</summary>
    public Vector3[] Points() => Measured.GetOrAdd(this, static line => line.Measure());

    private Vector3[] Measure()
    {
        // The steepness that gives the wanted drop, found by halving.
        float low = 1, high = 60;
        for (var i = 0; i < 30; i++)
        {
            var middle = (low + high) / 2;
            if (Heights(middle)[0] - Lip < Drop)
                low = middle;
            else
                high = middle;
        }
        var heights = Heights(low);
        var points = new Vector3[heights.Length];
        for (var i = 0; i < points.Length; i++)
            points[i] = new Vector3(0, heights[i], (i - points.Length + 1) * Piece);
        return points;
    }

    private float[] Heights(float steepest)
    {
        var count = (int)MathF.Round((Pad + Length) / Piece) + 1;
        var heights = new float[count];
        heights[^1] = Lip;
        for (var i = count - 2; i >= 0; i--)
        {
            var way = (count - 1.5f - i) * Piece;
            heights[i] = heights[i + 1] - MathF.Tan(AngleAt(way, steepest) * Maths.ToRadians) * Piece;
        }
        return heights;
    }

    // Upward angle at a distance before the lip.
    private float AngleAt(float way, float steepest)
    {
        if (way >= Length)
            return 0;
        if (way < Kicker)
        {
            var t = way / Kicker;
            return Maths.Lerp(KickerAngle, -steepest, Maths.Soften(t));
        }
        return -steepest * Maths.Clamp01((Length - way) / Bend);
    }
}
