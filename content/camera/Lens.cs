namespace GameContent;

/// <summary>How much a camera shows, and where in its picture.</summary>
internal static class Lens
{
    /// <summary>The zoom at which a camera shows so many degrees of the picture's height, whatever its field of view is.</summary>
    public static float ZoomTo(this Camera camera, float view) =>
        MathF.Tan(camera.FieldOfView / 2 * Maths.ToRadians) / MathF.Tan(view / 2 * Maths.ToRadians);

    /// <summary>Half of the picture's height, a metre from the eye.</summary>
    public static float HalfHeight(this Camera camera) => MathF.Tan(camera.FieldOfView / 2 * Maths.ToRadians) / camera.Zoom;

    /// <summary>Degrees of the picture's height that it shows, with its zoom.</summary>
    public static float ShownView(this Camera camera) => 2 * MathF.Atan(camera.HalfHeight()) * Maths.ToDegrees;

    /// <summary>So many metres behind a place, as the player sees it.</summary>
    public static Vector3 Behind(this Camera camera, Vector3 place, float metres) =>
        place + Maths.Normalise(place - camera.Transform.Position) * metres;

    /// <summary>From the eye to a point of the picture, a metre away from the eye.</summary>
    /// <param name="place">From the picture's middle to its edges.</param>
    public static Vector3 WayTo(this Camera camera, Vector2 place)
    {
        var eye = camera.Transform;
        var half = camera.HalfHeight();
        return eye.Forward + eye.Right * (place.X * half * camera.Aspect) + eye.Up * (place.Y * half);
    }

    /// <summary>The reverse of <see cref="WayTo"/>: where a point is seen, from the picture's middle to its edges.</summary>
    /// <remarks>The player's mirror setting doesn't count, as it flips the finished picture.</remarks>
    public static Vector2 PlaceOf(this Camera camera, Vector3 point)
    {
        var eye = camera.Transform;
        var way = point - eye.Position;
        var half = camera.HalfHeight() * Vector3.Dot(way, eye.Forward);
        return new(Vector3.Dot(way, eye.Right) / (half * camera.Aspect), Vector3.Dot(way, eye.Up) / half);
    }
}
