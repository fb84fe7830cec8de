namespace GameContent;

/// <summary>
/// Shows a ring below the target and above the roof, where the picture would lay them over each other; a large one straight
/// ahead frames the target. Only its look goes there, and is back in its place when somebody comes to it.
/// </summary>
internal sealed class RingSight
{
    // Metres.
    private const float Lowest = -7;
    private const float Highest = 6;
    private const float Aside = 2;

    /// <summary>The same to the left, where it is seen over the roof, of one that is passed on that side.</summary>
    private const float LeftAside = 9;

    // Metres to the left of who comes by, from which on a ring is shown there, and from which on all of the way.
    private const float Ahead = 1.5f;
    private const float Left = 4;

    // Seconds before somebody comes to it: from there on it goes back, and up to there.
    private const float Leaving = 0.36f;
    private const float Back = 0.1f;

    /// <summary>Of the way, each second.</summary>
    private const float Rate = 10;

    /// <summary>Of a vehicle's width, in which a ring is behind it.</summary>
    private const float Column = 0.9f;

    /// <summary>Of its radius, what is seen of its lower half over a roof: one sees that it is no higher than it is.</summary>
    private const float OverRoof = 0.95f;

    /// <summary>The same beside a vehicle.</summary>
    private const float BesideVehicle = 0.5f;

    /// <summary>Times the target's size: so large a ring has room for it.</summary>
    private const float Frame = 1.2f;

    private Vector2 _shift;

    /// <param name="at">Where the ring hangs.</param>
    /// <param name="seconds">Before somebody comes to it.</param>
    /// <param name="beside">Metres to its right at which he comes by, as he flies now.</param>
    /// <returns>Metres to the right and upward.</returns>
    public Vector2 Step(Vector3 at, float radius, float seconds, float beside, RunView view)
    {
        var wanted = Vector2.Zero;
        if (seconds > 0 && Camera.Main is { } camera && NewCarCounterManager.Instance?.CarScript is { } vehicle)
        {
            var seen = camera.WorldToViewport(at);
            var high = 2 * camera.HalfHeight();
            var off = Math.Max(seen.Z, 1);
            var left = Maths.InverseLerp(Ahead, Left, beside);
            var shift =
                Shift(
                    camera,
                    new Vector2(seen.X * camera.Aspect, seen.Y) * high,
                    radius / off,
                    Aside / off,
                    left,
                    vehicle.Transform,
                    view.Seen
                ) * off;
            wanted =
                Vector2.Clamp(shift, new(-Maths.Lerp(Aside, LeftAside, left), Lowest), new(Aside, Highest))
                * Maths.InverseLerp(Back, Leaving, seconds);
        }
        _shift = Vector2.Lerp(_shift, wanted, Math.Min(Rate * Time.Delta, 1));
        return _shift;
    }

    /// <param name="at">In the picture, in metres a metre from the eye, as all that follows.</param>
    /// <param name="left">The share to which it is one that is passed on that side.</param>
    private static Vector2 Shift(Camera camera, Vector2 at, float size, float aside, float left, Transform vehicle, Bounds outline)
    {
        var picture = new Vector2(camera.Aspect, 1) * (2 * camera.HalfHeight());
        var (low, top) = VehicleOutline.InPicture(camera, vehicle, outline);
        low = low * picture;
        top = top * picture;
        var beside = at.X - (low.X + top.X) / 2;
        var isBehind = Math.Abs(beside) < (top.X - low.X) / 2 * Column;
        var overRoof = new Vector2(0, isBehind ? Math.Max(top.Y + size * OverRoof - at.Y, 0) : 0);
        if (TargetOutline.InPicture(camera) is not { } target)
            return overRoof;
        var way = target.Middle * picture - at;
        var both = size + target.Radius;
        var ahead = BesideTarget();
        // The eye is on the left of the vehicle, which hides what is ahead on that side: nobody is to look for it on the other one.
        return isBehind ? Vector2.Lerp(ahead, overRoof with { X = Math.Min(way.X - both, 0) }, left) : ahead;

        Vector2 BesideTarget()
        {
            if (size > Frame * target.Radius && way.Length() < size && Math.Abs(way.X) < aside)
                return way;
            if ((way - overRoof).Length() >= both)
                return overRoof;
            // Between the two there is no room: it goes to the free side.
            if (isBehind && beside < 0)
                return overRoof with { X = (Math.Abs(way.X) - both) * Math.Sign(way.X) };
            var below = Math.Min(way.Y - MathF.Sqrt(Math.Max(both * both - way.X * way.X, 0)), 0);
            return new Vector2(isBehind ? Math.Max(top.X + size * BesideVehicle - at.X, 0) : 0, below);
        }
    }
}
