namespace GameContent;

/// <summary>
/// Prevents the gauges and the buttons from hiding the target. The camera turns upward, so that the target and the vehicle move down on the
/// screen. On steep slopes, the camera also zooms out. If it sees the vehicle's side, it also swings sideways.
/// </summary>
internal sealed class TargetInSight
{
    /// <summary>Lower edge of the gauges on screen, from 0 (bottom) to 1.</summary>
    private const float GaugesEdge = 0.79f;

    /// <summary>
    /// On the slope, there are labels below the vehicle. This is the height of their upper edge on screen, from 0 (bottom) to 1 (top).
    /// </summary>
    private const float LabelsOnSlope = 0.12f;

    /// <summary>Height of the upper edge of the labels during the flight, from 0 (bottom) to 1 (top).</summary>
    private const float LabelsInAir = 0.22f;

    /// <summary>
    /// Leftmost place of the target's middle on screen, from 0 (left) to 1. If the target is farther to the left, the camera swings around
    /// the vehicle.
    /// </summary>
    private const float MaxLeft = 0.42f;

    /// <summary>
    /// Rightmost place of the target's middle on screen, from 0 (left) to 1. Farther to the right, the buttons would cover the target's
    /// balloons.
    /// </summary>
    private const float MaxRight = 0.68f;

    /// <summary>
    /// Largest angle by which the camera swings around the vehicle, in degrees. Players who fly past the target must still see where they
    /// fly.
    /// </summary>
    private const float MaxSwing = 14;

    /// <summary>Largest factor by which the camera zooms out on a steep slope. It is small, so that the vehicle stays large.</summary>
    private const float MaxZoomOut = 1.35f;

    /// <summary>How fast the camera turns to keep the target visible, per second of real time.</summary>
    private const float TurnRate = 7;

    /// <summary>Speed of the turn while the camera moves to another view, per second. The target must stay in view meanwhile.</summary>
    private const float ReturnRate = 3;

    private float _turn;
    private float _swing;
    private float _zoomOut = 1;

    /// <summary>Resets all turns, because the next frame cuts to another view.</summary>
    public void Cut() => (_turn, _swing, _zoomOut) = (0, 0, 1);

    /// <summary>Swings the camera around the vehicle, which keeps its place on screen.</summary>
    /// <param name="camera">The camera before this swing is applied.</param>
    /// <param name="vehicle">The followed vehicle. Null swings the camera back to its usual position.</param>
    public Quaternion Swing(Camera camera, Transform? vehicle)
    {
        var wanted = RunView.SeesFlank && TargetOf(vehicle) is { } target ? SwingTo(camera, Bullseye.MiddleOf(target)) : 0;
        _swing = Maths.Lerp(_swing, wanted, (vehicle == null ? ReturnRate : TurnRate) * Time.RealDelta);
        return Maths.FromEuler(0, _swing, 0);
    }

    /// <param name="camera">The camera before this turn is applied.</param>
    /// <param name="vehicle">The followed vehicle. Null turns the camera back to its usual direction.</param>
    /// <param name="outline">Box around the vehicle, relative to the vehicle's origin.</param>
    public Quaternion Turn(Camera camera, Transform? vehicle, Bounds outline, bool flies)
    {
        var target = TargetOf(vehicle);
        var (top, wheels) = target == null ? default : (TopOf(target), vehicle!.ToWorld(new Vector3(0, outline.Min.Y, outline.Min.Z)));
        var zoomOut =
            target == null || flies
                ? 1
                : Maths.Clamp(
                    (camera.WorldToViewport(top).Y - camera.WorldToViewport(wheels).Y) / (GaugesEdge - LabelsOnSlope),
                    1,
                    MaxZoomOut
                );
        _zoomOut = Maths.Lerp(_zoomOut, zoomOut, TurnRate * Time.RealDelta);
        camera.Zoom /= _zoomOut;
        var wanted = target == null ? 0 : TurnTo(camera, top, wheels, flies ? LabelsInAir : LabelsOnSlope);
        _turn = Maths.Lerp(_turn, wanted, TurnRate * Time.RealDelta);
        return Maths.FromEuler(-_turn, 0, 0);
    }

    /// <returns>The target, or null once the vehicle has passed it.</returns>
    private static SceneTarget? TargetOf(Transform? vehicle) =>
        vehicle != null && SceneTarget.Ins.OrNone() is { } target && target.Transform.Position.Z > vehicle.Position.Z ? target : null;

    /// <summary>Returns the top of the target's disc as it appears. The farther away the disc is, the larger it is drawn.</summary>
    public static Vector3 TopOf(SceneTarget target) =>
        target.Transform.ToWorld(new Vector3(0, Bullseye.Foot + Bullseye.Size * (target.Get<SeenFromAfar>()?.Grown ?? 1), 0));

    private static float TurnTo(Camera camera, Vector3 top, Vector3 wheels, float lowest)
    {
        var high = camera.HalfHeight();
        var room = Angle(camera.WorldToViewport(wheels).Y, high) - Angle(lowest, high);
        return Maths.Clamp(Angle(camera.WorldToViewport(top).Y, high) - Angle(GaugesEdge, high), 0, Math.Max(room, 0));
    }

    private static float SwingTo(Camera camera, Vector3 middle)
    {
        var wide = camera.HalfHeight() * camera.Aspect;
        var at = camera.WorldToViewport(middle).X;
        return Maths.Clamp(Angle(at, wide) - Angle(Maths.Clamp(at, MaxLeft, MaxRight), wide), -MaxSwing, MaxSwing);
    }

    /// <summary>Angle from the middle of the screen to a position on it, in degrees. The position is from 0 to 1.</summary>
    private static float Angle(float share, float half) => MathF.Atan((2 * share - 1) * half) * Maths.ToDegrees;
}
