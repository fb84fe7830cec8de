namespace GameContent;

/// <summary>The slope down to the lip at the origin: a flat pad, a straight way down and a curve up.</summary>
internal static class Ramp
{
    private const float Length = 90;
    private const float CurveLength = 40;
    private const float PadLength = 12;
    private const float LipHeight = 6;
    private const float SlopeAngle = 23;
    private const float LipAngle = 12;
    private const float StepLength = 2;
    private const float HalfWidth = 5;
    private const float CurbHeight = 0.8f;

    /// <summary>Where the vehicle waits.</summary>
    public static Vector3 Start => new(0, HeightAt(-Length) + 0.1f, -Length - PadLength / 2);

    public static Mesh Make(string color)
    {
        var line = new List<Vector3>();
        for (var z = -Length - PadLength; z <= 0; z += StepLength)
            line.Add(new Vector3(0, HeightAt(z), z));
        Vector2[] section =
        [
            new(-HalfWidth, 0), new(-HalfWidth, CurbHeight), new(-HalfWidth - 0.6f, CurbHeight), new(-HalfWidth - 0.6f, -0.6f),
            new(HalfWidth + 0.6f, -0.6f), new(HalfWidth + 0.6f, CurbHeight), new(HalfWidth, CurbHeight), new(HalfWidth, 0),
        ];
        return new MeshBuilder().Paint(color).Sweep([.. line], section).Build("Ramp");
    }

    /// <summary>The angle goes evenly from the slope's to the lip's over the last part.</summary>
    private static float HeightAt(float z)
    {
        var height = LipHeight;
        for (var at = 0f; at > Math.Max(z, -Length); at -= 0.5f)
        {
            var angle = Maths.Lerp(LipAngle, -SlopeAngle, -at / CurveLength);
            height -= MathF.Tan(angle * Maths.ToRadians) * 0.5f;
        }
        return height;
    }
}
