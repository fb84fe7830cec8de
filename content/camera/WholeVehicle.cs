namespace GameContent;

/// <summary>
/// Turns the camera a little sideways, so that the screen's edge doesn't cut off part of the vehicle, or so that the vehicle stays in the
/// middle.
/// </summary>
internal sealed class WholeVehicle
{
    /// <summary>Smallest space between the vehicle and the screen's edge, as a fraction of the screen's width.</summary>
    private const float EdgeMargin = 0.075f;

    /// <summary>How fast the camera turns toward the vehicle, per second of real time.</summary>
    private const float TurnRate = 9;

    /// <summary>
    /// How fast the camera turns toward the vehicle in a crash, per second. It is faster than usual, because a crash is short.
    /// </summary>
    private const float CrashTurnRate = 18;

    /// <summary>
    /// When a vehicle has missed the target and crashes, its middle is at this place on screen, from 0 (left) to 1 (right). The target is
    /// to the right of the vehicle.
    /// </summary>
    private const float CrashPlace = 0.42f;

    /// <summary>Free space at both edges of the screen when vehicle and target hardly fit, as a fraction of the screen's width.</summary>
    private const float NarrowMargin = 0.03f;

    /// <summary>
    /// If the target's middle is to the right of this place, the camera doesn't turn to show the target. The screen's left edge is 0 and
    /// its right edge is 1.
    /// </summary>
    private const float IgnoredTargetPlace = 1.2f;

    /// <summary>
    /// If the target's middle is to the left of this place, the camera turns right to show the whole target. It stops when the vehicle
    /// reaches the left edge of the screen. The screen's left edge is 0 and its right edge is 1.
    /// </summary>
    private const float FullTargetPlace = 1;

    private float _centred;

    /// <summary>The current turn in degrees. Positive is to the right.</summary>
    public float Now { get; private set; }

    /// <param name="camera">The camera before this turn is applied.</param>
    /// <param name="vehicle">The followed vehicle. Null turns the camera back to its usual direction.</param>
    /// <param name="outline">Box around the vehicle, relative to the vehicle's origin.</param>
    /// <param name="isCut">Whether the camera has just cut to this view. The turn is then applied at once.</param>
    /// <param name="isCentred">True keeps the vehicle at one place on screen. False turns only as far as needed to show all of it.</param>
    /// <returns>The turn in degrees. Positive is to the right.</returns>
    public float Turn(Camera camera, Transform? vehicle, Bounds outline, bool isCut, bool isCentred)
    {
        // Blends into the centred view, so that the camera starts to turn softly.
        _centred = Maths.Lerp(_centred, isCentred ? 1 : 0, TurnRate * Time.RealDelta);
        var wanted = vehicle == null ? 0 : Missing(camera, vehicle, outline);
        // When the camera turns back to its usual direction, it turns slowly. Otherwise the vehicle would jerk on screen.
        var rate = vehicle == null ? TurnRate : Maths.Lerp(TurnRate, CrashTurnRate, _centred);
        return Now = isCut ? wanted : Maths.Lerp(Now, wanted, rate * Time.RealDelta);
    }

    private float Missing(Camera camera, Transform vehicle, Bounds outline)
    {
        var wide = camera.HalfHeight() * camera.Aspect;
        var (low, high) = VehicleOutline.InPicture(camera, vehicle, outline);
        // A vehicle that is too wide for the screen is centred.
        var whole = Math.Min(Angle(low.X) - Angle(EdgeMargin), 0) + Math.Max(Angle(high.X) - Angle(1 - EdgeMargin), 0);
        var place = Maths.Clamp((high.X - low.X) / 2 + EdgeMargin, CrashPlace, 0.5f);
        var centred = (Angle(low.X) + Angle(high.X)) / 2 - Angle(place);
        if (_centred > 0 && TargetOutline.InPicture(camera) is { } target)
        {
            var edge = MathF.Atan((2 * target.Middle.X - 1) * wide + target.Radius) * Maths.ToDegrees;
            var room = Math.Min(edge - Angle(1 - NarrowMargin), Angle(low.X) - Angle(NarrowMargin));
            centred += Math.Max(room - centred, 0) * Maths.InverseLerp(IgnoredTargetPlace, FullTargetPlace, target.Middle.X);
        }
        return Maths.Lerp(whole, centred, _centred);

        float Angle(float x) => MathF.Atan((2 * x - 1) * wide) * Maths.ToDegrees;
    }
}
