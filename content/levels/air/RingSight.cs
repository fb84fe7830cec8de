namespace GameContent;

/// <summary>
/// Shows a ring below the target and above the roof, where the picture would lay them over each other. Only its look goes
/// there, and is back in its place when somebody comes to it.
/// </summary>
internal sealed class RingSight
{
    /// <summary>Metres up or down.</summary>
    private const float Most = 4;

    // Seconds before somebody comes to it: from there on it goes back, and up to there.
    private const float Leaving = 0.5f;
    private const float Back = 0.12f;

    /// <summary>Of the way, each second.</summary>
    private const float Rate = 7;

    /// <summary>Of a vehicle's width, in which a ring is behind it.</summary>
    private const float Column = 0.9f;

    /// <summary>Of its radius, what is seen of its lower half over a roof: one sees that it is no higher than it is.</summary>
    private const float OverRoof = 0.65f;

    private float _shift;

    /// <param name="at">Where the ring hangs.</param>
    /// <param name="seconds">Before somebody comes to it.</param>
    /// <returns>Metres upward.</returns>
    public float Step(Vector3 at, float radius, float seconds, RunView view)
    {
        var wanted = 0f;
        if (seconds > 0 && Camera.Main is { } camera && NewCarCounterManager.Instance?.CarScript is { } vehicle)
        {
            var (seen, high) = (camera.WorldToViewport(at), 2 * camera.HalfHeight());
            var shift = Shift(camera, new Vector2(seen.X * camera.Aspect, seen.Y) * high, radius / Math.Max(seen.Z, 1), vehicle.Transform, view.Shape);
            wanted = Maths.Clamp(shift * seen.Z, -Most, Most) * Maths.InverseLerp(Back, Leaving, seconds);
        }
        _shift = Maths.Lerp(_shift, wanted, Rate * Time.Delta);
        return _shift;
    }

    /// <param name="at">In the picture, in metres a metre from the eye, as all that follows.</param>
    private static float Shift(Camera camera, Vector2 at, float size, Transform vehicle, Bounds outline)
    {
        var (high, wide) = (2 * camera.HalfHeight(), 2 * camera.HalfHeight() * camera.Aspect);
        var shift = 0f;
        if (TargetOutline.InPicture(camera) is { } target)
        {
            var (aside, both) = (at.X - target.Middle.X * wide, size + target.Radius);
            if (Math.Abs(aside) < both)
                shift = Math.Min(target.Middle.Y * high - MathF.Sqrt(both * both - aside * aside) - at.Y, 0);
        }
        var (low, top) = VehicleOutline.InPicture(camera, vehicle, outline);
        var beside = Math.Abs(at.X - (low.X + top.X) / 2 * wide) < (top.X - low.X) / 2 * wide * Column;
        return beside ? Math.Max(shift, top.Y * high + size * OverRoof - at.Y) : shift;
    }
}
