namespace GameContent;

/// <summary>
/// Moves the eye where the target would stand behind the gauges or the buttons. It turns upward, so that the vehicle goes down
/// in the picture, as far as there is room; on a steep slope the lens opens, too; and on the long road it swings to either side.
/// </summary>
internal sealed class TargetInSight
{
    // Shares of the picture's height, from below: the lower edge of the gauges, and the upper one of what is told below the vehicle.
    private const float Gauges = 0.79f;
    private const float OnSlope = 0.12f;
    private const float InAir = 0.22f;

    // Shares of its width: the target's middle is to stand between them, with its balloons beside the buttons. At the left it
    // may go on: he is steered to the right then.
    private const float Left = 0.42f;
    private const float Right = 0.68f;

    /// <summary>Degrees to the side: who flies past the target sees his way.</summary>
    private const float MostAside = 14;

    /// <summary>Times what is seen on a steep slope: the vehicle stays large.</summary>
    private const float MostOpen = 1.35f;

    /// <summary>Of the way, each second in real time.</summary>
    private const float Rate = 7;

    /// <summary>The same where the eye goes elsewhere: on its way there it is not to lose the target.</summary>
    private const float BackRate = 3;

    private float _turn;
    private float _swing;
    private float _open = 1;

    /// <summary>The next picture is another one.</summary>
    public void Cut() => (_turn, _swing, _open) = (0, 0, 1);

    /// <summary>Around the vehicle, which keeps its place in the picture.</summary>
    /// <param name="camera">As it stands without that.</param>
    /// <param name="vehicle">None: the eye swings back.</param>
    public Quaternion Swing(Camera camera, Transform? vehicle)
    {
        var wanted = RunView.SeesFlank && TargetOf(vehicle) is { } target ? Aside(camera, Bullseye.MiddleOf(target)) : 0;
        _swing = Maths.Lerp(_swing, wanted, (vehicle == null ? BackRate : Rate) * Time.RealDelta);
        return Maths.FromEuler(0, _swing, 0);
    }

    /// <param name="camera">As it stands without that.</param>
    /// <param name="vehicle">None: the eye turns back.</param>
    /// <param name="outline">Of the vehicle, from its origin.</param>
    public Quaternion Turn(Camera camera, Transform? vehicle, Bounds outline, bool flies)
    {
        var target = TargetOf(vehicle);
        var (top, wheels) = target == null ? default : (TopOf(target), vehicle!.ToWorld(new Vector3(0, outline.Min.Y, outline.Min.Z)));
        var open =
            target == null || flies
                ? 1
                : Maths.Clamp((camera.WorldToViewport(top).Y - camera.WorldToViewport(wheels).Y) / (Gauges - OnSlope), 1, MostOpen);
        _open = Maths.Lerp(_open, open, Rate * Time.RealDelta);
        camera.Zoom /= _open;
        var wanted = target == null ? 0 : Above(camera, top, wheels, flies ? InAir : OnSlope);
        _turn = Maths.Lerp(_turn, wanted, Rate * Time.RealDelta);
        return Maths.FromEuler(-_turn, 0, 0);
    }

    /// <returns>None once he is past it.</returns>
    private static SceneTarget? TargetOf(Transform? vehicle) =>
        vehicle != null && SceneTarget.Ins.OrNone() is { } target && target.Transform.Position.Z > vehicle.Position.Z ? target : null;

    /// <summary>Of its disc, as it is seen.</summary>
    public static Vector3 TopOf(SceneTarget target) =>
        target.Transform.ToWorld(new Vector3(0, Bullseye.Foot + Bullseye.Size * (target.Get<SeenFromAfar>()?.Grown ?? 1), 0));

    private static float Above(Camera camera, Vector3 top, Vector3 wheels, float lowest)
    {
        var high = camera.HalfHeight();
        var room = Angle(camera.WorldToViewport(wheels).Y, high) - Angle(lowest, high);
        return Maths.Clamp(Angle(camera.WorldToViewport(top).Y, high) - Angle(Gauges, high), 0, Math.Max(room, 0));
    }

    private static float Aside(Camera camera, Vector3 middle)
    {
        var wide = camera.HalfHeight() * camera.Aspect;
        var at = camera.WorldToViewport(middle).X;
        return Maths.Clamp(Angle(at, wide) - Angle(Maths.Clamp(at, Left, Right), wide), -MostAside, MostAside);
    }

    /// <summary>Degrees from the picture's middle.</summary>
    private static float Angle(float share, float half) => MathF.Atan((2 * share - 1) * half) * Maths.ToDegrees;
}
