namespace GameContent;

/// <summary>
/// The side view of a ramp: a flat pad, a slope, and a last part that bends up to the lip at z = 0. Heights above the ground.
/// </summary>
internal sealed class RampProfile
{
    private const float Step = 1;

    public float Length { get; init; } = 90;

    /// <summary>Degrees.</summary>
    public float Slope { get; init; } = 25;

    public float Pad { get; init; } = 12;

    /// <summary>How long the last part is that bends up.</summary>
    public float Kicker { get; init; } = 40;

    /// <summary>Degrees.</summary>
    public float LipAngle { get; init; } = 12;

    public float LipHeight { get; init; } = 6;

    /// <summary>Points of the driving line from the back of the pad to the lip.</summary>
    public Vector3[] Line()
    {
        var count = (int)((Length + Pad) / Step);
        var line = new Vector3[count + 1];
        line[count] = new Vector3(0, LipHeight, 0);
        for (var i = count - 1; i >= 0; i--)
        {
            var z = line[i + 1].Z - Step;
            line[i] = new Vector3(0, line[i + 1].Y - MathF.Tan(AngleAt(z + Step / 2) * Maths.ToRadians) * Step, z);
        }
        return line;
    }

    /// <summary>Degrees; positive goes up.</summary>
    public float AngleAt(float z)
    {
        if (z > -Kicker)
        {
            var t = 1 + z / Kicker;
            return Maths.Lerp(-Slope, LipAngle, t * t * (3 - 2 * t));
        }
        return -Slope * Maths.Clamp01((z + Length) / 8);
    }
}
