namespace GameContent;

/// <summary>
/// Places the camera behind the slingshot before each shot, so that the drawn pouch and all parked cars are in the frame.
/// </summary>
internal sealed class AimingView : Component
{
    /// <summary>Degrees by which the camera is turned from the side view toward the direction of the shot.</summary>
    public const float TurnToShot = 76;

    /// <summary>
    /// Degrees from the middle of the frame up to the pouch at rest. This leaves room below to draw the pouch, and above for the
    /// targets.
    /// </summary>
    private const float PouchHeight = 4;

    /// <summary>
    /// Largest turn from the side view to the last parked car, in degrees. Beyond this the parked cars would hide each other.
    /// </summary>
    private const float MaxTurnToCars = 84;

    /// <summary>
    /// Vertical field of view in degrees. It is narrow, so that distant targets look hardly smaller than the slingshot.
    /// </summary>
    public const float FieldOfView = 31;

    /// <summary>Metres by which the camera rig is to the right of the slingshot.</summary>
    private const float RigOffset = 12;

    /// <summary>Metres to the left of the fork that a car in the drawn pouch takes up.</summary>
    private const float DrawnCarRoom = 9;

    /// <summary>Metres to keep free behind the last parked car.</summary>
    private const float LastCarMargin = 4.5f;

    /// <summary>
    /// Metres from the plane of play to the near side of a parked car, which is the part farthest to the right in the frame.
    /// </summary>
    private const float NearSide = 1.5f;

    /// <summary>Where the last parked car ends, from the middle of the frame (0) to its right edge (1).</summary>
    private const float LastCarInFrame = 0.8f;

    /// <summary>How far to the right the middle of a sign may be, from the middle of the frame (0) to its right edge (1).</summary>
    private const float SignsInFrame = 0.54f;

    /// <summary>Metres above the fork.</summary>
    private const float CameraHeight = 4;

    /// <summary>
    /// Metres from the camera at which signs have their normal size. Farther away they are enlarged, so that they look the same.
    /// </summary>
    private const float SignDistance = 190;

    public CameraMove2D view = null!;
    public Transform slingshot = null!;

    /// <summary>Metres from the slingshot to the last parked car.</summary>
    public static float LastCarDistance => Search.All<SceneCar2D>().Select(static car => car.Transform.Position.X).Append(0).Max();

    protected override void OnFirstFrame()
    {
        var last = LastCarDistance;
        var camera = view.Below<Camera>()!;
        var half = MathF.Atan(MathF.Tan(camera.FieldOfView / 2 * Maths.ToRadians) * camera.Aspect);
        var turn = Math.Min(TurnToShot * Maths.ToRadians, MaxTurnToCars * Maths.ToRadians - half * LastCarInFrame);
        // The frame reaches from the drawn car at its left edge to the last parked car near its right edge.
        var left = MathF.Tan(turn - half);
        var right = MathF.Tan(turn + half * LastCarInFrame);
        var away = (last + LastCarMargin + DrawnCarRoom + NearSide * right) / (right - left);
        view.cameraDistance1 = new Vector3(-DrawnCarRoom - away * left - slingshot.Position.X - RigOffset, CameraHeight, -away);
        var from = slingshot.Position + new Vector3(RigOffset, 0, 0) + view.cameraDistance1;
        var (sin, cos) = MathF.SinCos(TurnToShot * Maths.ToRadians);
        var turned = view.Below<ImpactShake>()!.restRotation = Maths.FromEuler(
            MathF.Atan(CameraHeight / (away * cos - from.X * sin)) * Maths.ToDegrees + PouchHeight,
            TurnToShot,
            0
        );
        foreach (var sign in slingshot.Get<SlingshotSigns>()!.words.Transform.Children)
        {
            var maxX = from.X + (sign.Position.Z - from.Z) * MathF.Tan(turn + half * SignsInFrame);
            sign.Position = sign.Position with { X = Math.Min(sign.Position.X, maxX) };
            sign.LocalScale *= Vector3.Distance(sign.Position, from) / SignDistance;
            sign.Rotation = turned;
        }
    }
}
