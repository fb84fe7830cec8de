namespace GameContent;

/// <summary>
/// Makes a vehicle hop when something jumps on its roof. The vehicle leans to the left and to the right in turn, and falls back onto its
/// wheels. The hop is only drawn and doesn't affect physics.
/// </summary>
internal static class RoofHop
{
    /// <summary>Height to which the lowest wheel rises above the ground when the vehicle hops, in metres.</summary>
    private const float HopHeight = 0.45f;

    /// <summary>Tangent of the angle by which the vehicle leans to the left.</summary>
    private const float LeanLeft = 0.27f;

    /// <summary>
    /// Tangent of the angle by which the vehicle leans to the right. It is smaller than to the left, so that the target behind the vehicle
    /// stays visible.
    /// </summary>
    private const float LeanRight = 0.1f;

    /// <summary>Tangent of the angle by which the vehicle leans toward the camera. This hides the underside of the vehicle.</summary>
    private const float LeanToCamera = 0.16f;

    /// <summary>Distance from the vehicle's middle to the wheels on its left and right, in metres.</summary>
    private const float HalfWidth = 0.95f;

    /// <summary>Distance from the vehicle's middle to its front wheels, and also to its rear wheels, in metres.</summary>
    private const float HalfLength = 1.4f;

    /// <summary>Maximum height by which the vehicle's middle rises, in metres.</summary>
    public const float Rise = HopHeight + LeanLeft * HalfWidth + LeanToCamera * HalfLength;

    /// <summary>Draws the vehicle in the air for this frame. Call it in a late step.</summary>
    /// <param name="progress">Progress of the hop, from 0 to 1.</param>
    /// <param name="isLeft">True if the vehicle leans to the left side of the frame.</param>
    /// <param name="size">Size of the hop, as a fraction of a full hop.</param>
    /// <returns>True while the vehicle is in the air.</returns>
    public static bool Show(Transform vehicle, Vector3 camera, float progress, bool isLeft, float size)
    {
        if (progress is <= 0 or >= 1 || size <= 0)
            return false;
        var toCamera = Maths.Normalise((camera - vehicle.Position) with { Y = 0 });
        var sideways = new Vector3(-toCamera.Z, 0, toCamera.X) * (isLeft ? -LeanLeft : LeanRight);
        var lean = (toCamera * LeanToCamera + sideways) * (MathF.Sin(progress * MathF.PI) * size);
        var turn = Maths.FromTo(Vector3.UnitY, Maths.Normalise(Vector3.UnitY + lean));
        var lowest = Math.Abs(Vector3.Dot(lean, vehicle.Right)) * HalfWidth + Math.Abs(Vector3.Dot(lean, vehicle.Forward)) * HalfLength;
        vehicle.ShowAt(
            vehicle.LocalPosition + Vector3.UnitY * (HopHeight * 4 * progress * (1 - progress) * size + lowest),
            turn * vehicle.LocalRotation
        );
        return true;
    }
}
