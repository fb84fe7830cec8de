namespace GameContent;

/// <summary>
/// Keeps rings visible. If a ring would overlap the target or the vehicle's roof on the screen, it is drawn in another place: below the
/// target and above the roof. A large ring straight ahead is drawn around the target instead. When the vehicle arrives, the ring is drawn
/// in its real place again.
/// </summary>
internal sealed class RingPlacement
{
    /// <summary>How far below its real place a ring may be drawn, in metres.</summary>
    private const float MaxShiftDown = -7;

    /// <summary>How far above its real place a ring may be drawn, in metres.</summary>
    private const float MaxShiftUp = 6;

    /// <summary>How far a ring may be shifted to the side, in metres.</summary>
    private const float MaxShiftSideways = 2;

    /// <summary>
    /// The vehicle could hide a ring to the left of it. Such a ring is drawn farther to the left, by up to this distance in metres.
    /// </summary>
    private const float MaxShiftLeft = 9;

    /// <summary>If a ring is more than this far to the left of the vehicle, in metres, it is shifted to the left.</summary>
    private const float LeftStart = 1.5f;

    /// <summary>
    /// The farther to the left a ring is, the more it is shifted. Beyond this distance from the vehicle, in metres, the shift doesn't grow
    /// any more.
    /// </summary>
    private const float LeftFull = 4;

    /// <summary>A shifted ring begins to return to its place this long before the vehicle arrives, in seconds.</summary>
    private const float ReturnStart = 0.36f;

    /// <summary>A shifted ring is back in its place this long before the vehicle arrives, in seconds.</summary>
    private const float ReturnEnd = 0.1f;

    /// <summary>How fast a ring moves to the place where it should be drawn, in metres per second for each metre that is left.</summary>
    private const float ShiftRate = 10;

    /// <summary>Width of the area in which the vehicle hides rings, as a fraction of the vehicle's width.</summary>
    private const float HiddenWidth = 0.9f;

    /// <summary>
    /// A ring that the vehicle would hide is drawn higher. Its middle is then this far above the vehicle's roof on the screen, as a
    /// fraction of the ring's radius. The roof still hides the ring's lower edge. Otherwise the ring would seem to be higher than it is.
    /// </summary>
    private const float VisibleAboveRoof = 0.95f;

    /// <summary>Share of the ring's radius that stays visible beside the vehicle.</summary>
    private const float VisibleBesideVehicle = 0.5f;

    /// <summary>Minimum size of a ring that is drawn around the target instead of beside it, relative to the target.</summary>
    private const float FramingSize = 1.2f;

    private Vector2 _shift;

    /// <param name="at">Position of the ring.</param>
    /// <param name="seconds">Time until the vehicle arrives, in seconds.</param>
    /// <param name="beside">
    /// Distance from the ring's middle at which the vehicle will pass, in metres. Positive is to the right of the ring.
    /// </param>
    /// <returns>The shift to the right and up, in metres.</returns>
    public Vector2 Step(Vector3 at, float radius, float seconds, float beside, RunView view)
    {
        var wanted = Vector2.Zero;
        if (seconds > 0 && Camera.Main is { } camera && NewCarCounterManager.Instance?.CarScript is { } vehicle)
        {
            var seen = camera.WorldToViewport(at);
            var high = 2 * camera.HalfHeight();
            var off = Math.Max(seen.Z, 1);
            var left = Maths.InverseLerp(LeftStart, LeftFull, beside);
            var shift =
                Shift(
                    camera,
                    new Vector2(seen.X * camera.Aspect, seen.Y) * high,
                    radius / off,
                    MaxShiftSideways / off,
                    left,
                    vehicle.Transform,
                    view.Seen
                ) * off;
            var leftmost = -Maths.Lerp(MaxShiftSideways, MaxShiftLeft, left);
            wanted =
                Vector2.Clamp(shift, new(leftmost, MaxShiftDown), new(MaxShiftSideways, MaxShiftUp))
                * Maths.InverseLerp(ReturnEnd, ReturnStart, seconds);
        }
        _shift = Vector2.Lerp(_shift, wanted, Math.Min(ShiftRate * Time.Delta, 1));
        return _shift;
    }

    /// <param name="at">
    /// The ring's position on an imaginary screen 1 metre in front of the camera, in metres. All lengths in this method are measured on
    /// that screen.
    /// </param>
    /// <param name="left">
    /// How far the ring is to the left of the vehicle: 0 up to <see cref="LeftStart"/>, 1 from <see cref="LeftFull"/> on.
    /// </param>
    private static Vector2 Shift(Camera camera, Vector2 at, float size, float sideways, float left, Transform vehicle, Bounds outline)
    {
        var picture = new Vector2(camera.Aspect, 1) * (2 * camera.HalfHeight());
        var (low, top) = VehicleOutline.InPicture(camera, vehicle, outline);
        low = low * picture;
        top = top * picture;
        var beside = at.X - (low.X + top.X) / 2;
        var isBehind = Math.Abs(beside) < (top.X - low.X) / 2 * HiddenWidth;
        var overRoof = new Vector2(0, isBehind ? Math.Max(top.Y + size * VisibleAboveRoof - at.Y, 0) : 0);
        if (TargetOutline.InPicture(camera) is not { } target)
            return overRoof;
        var toTarget = target.Middle * picture - at;
        var both = size + target.Radius;
        var ahead = BesideTarget();
        // If the vehicle hides a ring that is to the left of its course, draw this ring to the left of the target. Players then know that
        // they have to steer to the left.
        return isBehind ? Vector2.Lerp(ahead, overRoof with { X = Math.Min(toTarget.X - both, 0) }, left) : ahead;

        Vector2 BesideTarget()
        {
            if (size > FramingSize * target.Radius && toTarget.Length() < size && Math.Abs(toTarget.X) < sideways)
                return toTarget;
            if ((toTarget - overRoof).Length() >= both)
                return overRoof;
            // There is no room for the ring between the target and the vehicle's roof. Move it sideways until it is beside the target.
            if (isBehind && beside < 0)
                return overRoof with { X = (Math.Abs(toTarget.X) - both) * Math.Sign(toTarget.X) };
            var below = Math.Min(toTarget.Y - MathF.Sqrt(Math.Max(both * both - toTarget.X * toTarget.X, 0)), 0);
            return new Vector2(isBehind ? Math.Max(top.X + size * VisibleBesideVehicle - at.X, 0) : 0, below);
        }
    }
}
