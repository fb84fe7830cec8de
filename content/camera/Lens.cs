namespace GameContent;

internal static class Lens
{
    /// <summary>The zoom at which a camera shows so many degrees of the picture's height, whatever its field of view is.</summary>
    public static float ZoomTo(this Camera camera, float view) =>
        MathF.Tan(camera.FieldOfView / 2 * Maths.ToRadians) / MathF.Tan(view / 2 * Maths.ToRadians);
}
