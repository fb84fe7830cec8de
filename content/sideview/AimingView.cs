namespace GameContent;

/// <summary>
/// Places the camera behind the slingshot before each shot, so that the pulled-back pouch and all parked cars are in the frame.
/// </summary>
internal sealed class AimingView : Component
{
    /// <summary>Angle between the side view and the aiming view, which looks along the shot, in degrees.</summary>
    public const float TurnToShot = 76;

    /// <summary>
    /// Angle of the resting pouch above the middle of the frame, in degrees. There is room for the targets above the pouch. Below it, there
    /// is room to pull the pouch back.
    /// </summary>
    private const float PouchHeight = 4;

    /// <summary>
    /// Largest angle between the direction straight across the road and the direction from the camera to the last parked car, in degrees.
    /// At a larger angle, the camera would look along the row of parked cars, and the near ones would hide the others.
    /// </summary>
    private const float MaxTurnToCars = 84;

    /// <summary>
    /// Vertical field of view in degrees. It is narrow, so that distant targets look hardly smaller than the slingshot.
    /// </summary>
    public const float FieldOfView = 31;

    /// <summary>Distance of the camera rig to the right of the slingshot, in metres.</summary>
    private const float RigOffset = 12;

    /// <summary>
    /// The slingshot's pouch, with a car in it, is pulled back to the left. This is the space that it needs there, in metres.
    /// </summary>
    private const float DrawnCarRoom = 9;

    /// <summary>Free space behind the last parked car, in metres.</summary>
    private const float LastCarMargin = 4.5f;

    /// <summary>
    /// Half the width of a parked car, in metres. The car's near side appears farther to the right in the frame than its far side.
    /// </summary>
    private const float NearSide = 1.5f;

    /// <summary>How far to the right the end of the last parked car appears: 0 is the middle of the frame, 1 its right edge.</summary>
    private const float LastCarInFrame = 0.8f;

    /// <summary>How far to the right the middle of a sign may appear: 0 is the middle of the frame, 1 its right edge.</summary>
    private const float SignsInFrame = 0.54f;

    /// <summary>Height of the camera above the slingshot's fork, in metres.</summary>
    private const float CameraHeight = 4;

    /// <summary>
    /// Distance from the camera at which signs have their normal size, in metres. Distant signs are enlarged to look the same
    /// size.
    /// </summary>
    private const float SignDistance = 190;

    public CameraMove2D view = null!;
    public Transform slingshot = null!;

    /// <summary>Distance from the slingshot to the last parked car, in metres.</summary>
    public static float LastCarDistance => Search.All<SceneCar2D>().Select(static car => car.Transform.Position.X).Append(0).Max();

    protected override void OnFirstFrame()
    {
        var last = LastCarDistance;
        var camera = view.Below<Camera>()!;
        var half = MathF.Atan(MathF.Tan(camera.FieldOfView / 2 * Maths.ToRadians) * camera.Aspect);
        var turn = Math.Min(TurnToShot * Maths.ToRadians, MaxTurnToCars * Maths.ToRadians - half * LastCarInFrame);
        // The car in the slingshot's pulled-back pouch appears at the left edge of the frame. The last parked car appears near the right
        // edge.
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
