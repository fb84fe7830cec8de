namespace GameContent;

/// <summary>Lands a winning vehicle on its wheels, and turns it so that the camera sees its front and not its underside.</summary>
internal sealed class ProudLanding : Component
{
    /// <summary>Angular acceleration that turns a vehicle upright, in rad/s².</summary>
    private const float UprightPull = 45;

    /// <summary>How strongly the vehicle's spin is damped, per second.</summary>
    private const float SpinDamping = 5;

    /// <summary>
    /// How far the roof leans toward the camera, as a fraction of its height, so that the camera looks over the bonnet into the
    /// vehicle and not under it.
    /// </summary>
    private const float LeanToCamera = 0.4f;

    /// <summary>
    /// How far the roof leans to one side, as a fraction of its height, for vehicles that come out of a building or another target that
    /// isn't a disc.
    /// </summary>
    private const float LeanToSide = 0.3f;

    /// <summary>Below this height, the vehicle is only turned upright for its landing and no longer toward the camera, in metres.</summary>
    private const float MinHeight = 5;

    /// <summary>
    /// Slow motion slows this turn down less than other movements: vehicles still turn upright at up to this fraction of their normal
    /// speed.
    /// </summary>
    private const float RealTimeShare = 0.5f;

    /// <summary>Largest spin of a vehicle that is turned upright, in radians per second of game time at full speed.</summary>
    private const float MaxSpin = 7;

    /// <summary>Stronger damping of the spin in front of the camera, so that the vehicle doesn't swing back and forth.</summary>
    private const float CameraSpinDamping = 11;

    /// <summary>
    /// A vehicle that hits the target with its nose up is turned to the camera at once, until it is within this many degrees of the wanted
    /// direction.
    /// </summary>
    private const float MaxTilt = 12;

    /// <summary>Speed at which a vehicle that hits the target with its nose up is turned to the camera, in radians per second.</summary>
    private const float LevellingSpeed = 40;

    /// <summary>
    /// Distance behind the target beyond which vehicles are slowed down, in metres. Otherwise the fastest ones would roll away over the
    /// hills.
    /// </summary>
    private const float FreeRollDistance = 60;

    /// <summary>How fast vehicles far behind the target lose their speed, per second.</summary>
    private const float Drag = 1.5f;

    /// <summary>Editions in which the target stands on the ground, and vehicles that hit it are thrown high into the air.</summary>
    private static readonly EditionSet ComesOutHigh = new(MultiProjectTypeEnum.Sorvello, MultiProjectTypeEnum.Tavrinel);

    private static bool ShowsFace => Levels.IsProduct || ComesOutHigh.HasCurrent;

    protected override void PhysicsStep()
    {
        if (NewCarCounterManager.Instance?.CarScript is not { Rigid.Kinematic: false } vehicle)
            return;
        if (ShowsFace && vehicle.Rigid.Position.Y > MinHeight && Camera.Main is { } camera)
            ShowFace(vehicle, camera.Transform.Position);
        else
            Right(vehicle, UprightPull, SpinDamping);
        if (vehicle.Rigid.Position.Z > Transform.Position.Z + FreeRollDistance)
            Slow(vehicle.Rigid, MathF.Exp(-Drag * Time.Delta));
    }

    /// <summary>
    /// Reduces the vehicle's horizontal speed only. If its fall were slowed too, the vehicle would seem to hang in the air.
    /// </summary>
    private static void Slow(Body body, float left) => body.Velocity *= new Vector3(left, 1, left);

    /// <summary>Turns the vehicle's nose forward and leans its roof toward the camera.</summary>
    private static void ShowFace(RearWheelDrive vehicle, Vector3 cameraPlace)
    {
        var body = vehicle.Rigid;
        var ahead = vehicle.Transform.Forward;
        var timeFactor = Math.Max(1, RealTimeShare / Time.Scale);
        body.MaxSpin = MaxSpin * timeFactor;
        var toCamera = Maths.Normalise((cameraPlace - body.Position) with { Y = 0 });
        // In the main edition, the camera is still behind the vehicle but is about to cut to its front, so use the direction to the
        // camera's next position.
        if (Levels.IsProduct && toCamera.Z < 0)
            toCamera = Standpoints.DirectionToWinner(body.Position);
        var toSide = Vector3.Cross(toCamera, Vector3.UnitY) * (Levels.IsProduct ? 0 : LeanToSide);
        var up = Maths.Normalise(Vector3.UnitY + toCamera * LeanToCamera + toSide);
        Turn(vehicle, up, UprightPull * timeFactor * timeFactor, CameraSpinDamping * timeFactor);
        if (Levelled(vehicle, up, MaxTilt, LevellingSpeed * timeFactor * Time.Delta) is { IsIdentity: false } level)
            body.Turn(level * body.Rotation);
        var heading = MathF.Atan2(ahead.X, ahead.Z);
        body.Spin -= Vector3.UnitY * ((heading * UprightPull * timeFactor + body.Spin.Y * CameraSpinDamping) * timeFactor * Time.Delta);
    }

    /// <summary>Turns a vehicle upright, step by step.</summary>
    public static void Right(RearWheelDrive vehicle, float pull, float damping) => Turn(vehicle, Vector3.UnitY, pull, damping);

    /// <param name="up">Wanted direction of the roof.</param>
    /// <param name="max">Maximum difference between the roof's direction and the wanted one, in degrees.</param>
    /// <param name="step">Largest turn in this step, in radians.</param>
    /// <returns>The turn that is needed to come within the allowed difference. Identity if no turn is needed.</returns>
    public static Quaternion Levelled(RearWheelDrive vehicle, Vector3 up, float max, float step)
    {
        var roof = vehicle.Transform.Up;
        var over = MathF.Acos(Maths.Clamp(Vector3.Dot(roof, up), -1, 1)) - max * Maths.ToRadians;
        var axis = Maths.Normalise(Vector3.Cross(roof, up));
        if (over <= 0 || axis == Vector3.Zero)
            return Quaternion.Identity;
        vehicle.Rigid.Spin -= axis * Math.Min(Vector3.Dot(vehicle.Rigid.Spin, axis), 0);
        return Quaternion.CreateFromAxisAngle(axis, Math.Min(over, step));
    }

    /// <param name="up">Wanted direction of the roof.</param>
    public static void Turn(RearWheelDrive vehicle, Vector3 up, float pull, float damping)
    {
        var spin = vehicle.Rigid.Spin;
        vehicle.Rigid.Spin = spin + (Vector3.Cross(vehicle.Transform.Up, up) * pull - spin with { Y = 0 } * damping) * Time.Delta;
    }
}
