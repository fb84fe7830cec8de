namespace GameContent;

/// <summary>Looks higher where the target would stand behind the gauges: the vehicle goes down in the picture, as far as there is room.</summary>
internal sealed class TargetInSight
{
    // Shares of the picture's height, from below: the lower edge of the gauges, and the upper one of what is told below the vehicle.
    private const float Gauges = 0.8f;
    private const float OnSlope = 0.14f;
    private const float InAir = 0.22f;

    /// <summary>Of the way, each second in real time.</summary>
    private const float Rate = 7;

    private float _up;

    /// <param name="camera">As it stands without that.</param>
    /// <param name="vehicle">None: the eye turns back.</param>
    /// <param name="outline">Of the vehicle, from its origin.</param>
    /// <returns>Degrees upward.</returns>
    public float Turn(Camera camera, Transform? vehicle, Bounds outline, bool flies)
    {
        var wanted = vehicle != null && SceneTarget.Ins.OrNone() is { } target && target.Transform.Position.Z > vehicle.Position.Z
            ? Missing(camera, TopOf(target), vehicle.ToWorld(new Vector3(0, outline.Min.Y, outline.Min.Z)), flies ? InAir : OnSlope) : 0;
        return _up = Maths.Lerp(_up, wanted, Rate * Time.RealDelta);
    }

    private static Vector3 TopOf(SceneTarget target) =>
        target.Transform.ToWorld(new Vector3(0, Bullseye.Foot + Bullseye.Size * (target.Get<SeenFromAfar>()?.Grown ?? 1), 0));

    private static float Missing(Camera camera, Vector3 top, Vector3 wheels, float lowest)
    {
        var high = MathF.Tan(camera.FieldOfView * Maths.ToRadians / 2) / camera.Zoom;
        var room = Angle(camera.WorldToViewport(wheels).Y) - Angle(lowest);
        return Maths.Clamp(Angle(camera.WorldToViewport(top).Y) - Angle(Gauges), 0, Math.Max(room, 0));

        float Angle(float y) => MathF.Atan((2 * y - 1) * high) * Maths.ToDegrees;
    }
}
