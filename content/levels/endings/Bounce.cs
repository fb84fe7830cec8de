namespace GameContent;

/// <summary>
/// Each jolt on its roof has a vehicle leap off the ground, now leaning to one side and now to the other, and fall back onto its
/// wheels. It is only seen so.
/// </summary>
internal static class Bounce
{
    /// <summary>Metres between the lowest wheel and the ground.</summary>
    private const float High = 0.45f;

    // Of the roof, as shares of its height: to the left and to the right, where the target stands behind it, and toward the eye, or one
    // would see its underside.
    private const float ToLeft = 0.27f;
    private const float ToRight = 0.1f;
    private const float ToEye = 0.16f;

    // Metres from the vehicle's middle to its wheels.
    private const float HalfWidth = 0.95f;
    private const float HalfLength = 1.4f;

    /// <summary>Metres by which its middle rises.</summary>
    public const float Rise = High + ToLeft * HalfWidth + ToEye * HalfLength;

    /// <summary>In a late step.</summary>
    /// <param name="part">Of the way up and down, from 0 to 1.</param>
    /// <param name="isLeft">The side of the picture to which it leans.</param>
    /// <param name="size">As a share.</param>
    /// <returns>It is in the air.</returns>
    public static bool Show(Transform vehicle, Vector3 eye, float part, bool isLeft, float size)
    {
        if (part is <= 0 or >= 1 || size <= 0)
            return false;
        var way = Maths.Normalise((eye - vehicle.Position) with { Y = 0 });
        var lean = (way * ToEye + new Vector3(-way.Z, 0, way.X) * (isLeft ? -ToLeft : ToRight)) * (MathF.Sin(part * MathF.PI) * size);
        var turn = Maths.FromTo(Vector3.UnitY, Maths.Normalise(Vector3.UnitY + lean));
        var lowest = Math.Abs(Vector3.Dot(lean, vehicle.Right)) * HalfWidth + Math.Abs(Vector3.Dot(lean, vehicle.Forward)) * HalfLength;
        vehicle.ShowAt(
            vehicle.LocalPosition + Vector3.UnitY * (High * 4 * part * (1 - part) * size + lowest),
            turn * vehicle.LocalRotation
        );
        return true;
    }
}
