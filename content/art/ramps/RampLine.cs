using System.Collections.Concurrent;

namespace GameContent;

/// <summary>
/// The shape of a ramp: a level pad, a slope, and a kicker, which bends up at the end. The kicker's end is at z = 0 and at the height
/// <see cref="Lip"/>. Lengths and heights are in metres, angles in degrees.
/// </summary>
internal sealed record RampLine
{
    public float Pad { get; init; } = 16;
    public float Length { get; init; } = 90;
    public float Drop { get; init; } = 25;
    public float Kicker { get; init; } = 40;
    public float KickerAngle { get; init; } = 12;
    public float Lip { get; init; } = 6;
    public float Width { get; init; } = 9;

    /// <summary>
    /// How far vehicles can be steered to each side, in metres. 0 if the ramp is too narrow for steering.
    /// </summary>
    public float Reach { get; init; }

    /// <summary>
    /// Speed at which vehicles are pushed down the slope, in metres per second. 0 if they start on their own.
    /// </summary>
    public float Kick { get; init; }

    /// <summary>Number of points on the level part at the back of the ramp.</summary>
    public int PadPieces => (int)(Pad / PieceLength) + 1;

    private const float PieceLength = 1.5f;
    private const float BendLength = 14;

    /// <summary>Cache of each ramp's points. They are needed again for every object that is placed on the slope.</summary>
    private static readonly ConcurrentDictionary<RampLine, Vector3[]> Measured = new();

    /// <summary>Points along the ramp, from its back to its end. The array is shared, so don't change it.</summary>
    public Vector3[] Points() => Measured.GetOrAdd(this, static line => line.Measure());

    private Vector3[] Measure()
    {
        // Finds by bisection how steep the slope must be for the wanted height.
        var low = 1f;
        var high = 60f;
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
            points[i] = new Vector3(0, heights[i], (i - points.Length + 1) * PieceLength);
        return points;
    }

    private float[] Heights(float steepest)
    {
        var count = (int)MathF.Round((Pad + Length) / PieceLength) + 1;
        var heights = new float[count];
        heights[^1] = Lip;
        for (var i = count - 2; i >= 0; i--)
        {
            var distance = (count - 1.5f - i) * PieceLength;
            heights[i] = heights[i + 1] - MathF.Tan(AngleAt(distance, steepest) * Maths.ToRadians) * PieceLength;
        }
        return heights;
    }

    // Upward angle of the ramp at the given distance before its end, in degrees.
    private float AngleAt(float distance, float steepest)
    {
        if (distance >= Length)
            return 0;
        if (distance < Kicker)
        {
            var t = distance / Kicker;
            return Maths.Lerp(KickerAngle, -steepest, Maths.Soften(t));
        }
        return -steepest * Maths.Clamp01((Length - distance) / BendLength);
    }
}
