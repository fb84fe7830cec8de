namespace GameContent;

/// <summary>Converts between a camera's view and positions on screen.</summary>
internal static class Lens
{
    /// <summary>The zoom at which the camera shows the given vertical angle, in degrees.</summary>
    public static float ZoomTo(this Camera camera, float view) =>
        MathF.Tan(camera.FieldOfView / 2 * Maths.ToRadians) / MathF.Tan(view / 2 * Maths.ToRadians);

    /// <summary>Half the height of the visible area, one metre from the camera.</summary>
    public static float HalfHeight(this Camera camera) => MathF.Tan(camera.FieldOfView / 2 * Maths.ToRadians) / camera.Zoom;

    /// <summary>The vertical view angle with the current zoom, in degrees.</summary>
    public static float ShownView(this Camera camera) => 2 * MathF.Atan(camera.HalfHeight()) * Maths.ToDegrees;

    /// <summary>Returns the point that is the given number of metres behind a position, as seen from the camera.</summary>
    public static Vector3 Behind(this Camera camera, Vector3 place, float metres) =>
        place + Maths.Normalise(place - camera.Transform.Position) * metres;

    /// <summary>Vector from the camera to a point on screen, at a depth of one metre.</summary>
    /// <param name="screenPoint">The screen's middle is 0, its edges are 1 and -1.</param>
    public static Vector3 DirectionTo(this Camera camera, Vector2 screenPoint)
    {
        var transform = camera.Transform;
        var half = camera.HalfHeight();
        return transform.Forward + transform.Right * (screenPoint.X * half * camera.Aspect) + transform.Up * (screenPoint.Y * half);
    }

    /// <summary>The reverse of <see cref="DirectionTo"/>: where on screen a point appears.</summary>
    /// <remarks>Ignores the player's mirror setting, which flips the finished image.</remarks>
    public static Vector2 PlaceOf(this Camera camera, Vector3 point)
    {
        var transform = camera.Transform;
        var offset = point - transform.Position;
        var half = camera.HalfHeight() * Vector3.Dot(offset, transform.Forward);
        return new(Vector3.Dot(offset, transform.Right) / (half * camera.Aspect), Vector3.Dot(offset, transform.Up) / half);
    }
}
