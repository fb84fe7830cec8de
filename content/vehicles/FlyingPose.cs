namespace GameContent;

/// <summary>
/// Draws a flying vehicle as if it glided on the wind: rolled and turned to show its side and wheels to the camera, and swaying. Its nose
/// follows the curve of the flight. Physics and steering are not affected.
/// </summary>
internal sealed class FlyingPose : Component
{
    /// <summary>How far a flying vehicle sways around each axis, in degrees.</summary>
    private static readonly Vector3 Sway = new(2, 4, 8);

    /// <summary>
    /// Speeds of the swaying around each axis, in radians per second. The ratios are uneven, so the movement never repeats
    /// in a flight.
    /// </summary>
    private static readonly Vector3 SwaySpeed = new(2.9f, 1.7f, 2.2f);

    /// <summary>The flying pose begins to fade when the steered vehicle leans by this angle, in degrees.</summary>
    private const float FadeStart = 5;

    /// <summary>The flying pose has disappeared when the steered vehicle leans by this angle, in degrees.</summary>
    private const float FadeEnd = 24;

    /// <summary>
    /// Extra rotation, in degrees, when steering to the camera's side. The nose turns toward the camera, and the vehicle leans less than in
    /// physics; otherwise only its roof would be seen.
    /// </summary>
    private static readonly Vector3 TowardCamera = new(0, 20, 26);

    /// <summary>Extra rotation, in degrees, after a barrel roll: the vehicle stays half on its side.</summary>
    private static readonly Vector3 Rolled = new(0, 4, 18);

    /// <summary>
    /// The flying pose begins to fade this many seconds before the vehicle hits something. It is gone when the vehicle hits.
    /// </summary>
    private const float ReturnTime = 0.6f;

    /// <summary>
    /// After a barrel roll, the vehicle stays half on its side. It stands upright again this many seconds before it falls into water.
    /// Otherwise only its floor would be seen.
    /// </summary>
    private const float UprightBeforeWater = 0.25f;

    /// <summary>The lower ray that looks for obstacles starts this far above the vehicle's floor, in metres.</summary>
    private const float RayHeight = 0.1f;

    /// <summary>How far the nose follows the direction of flight, as a fraction of its angle.</summary>
    private const float NoseShare = 0.5f;

    /// <summary>
    /// How fast the drawn vehicle turns toward the direction of flight, in degrees per second for each degree that is left. After a hit, it
    /// turns back to its rotation in physics just as fast.
    /// </summary>
    private const float AttitudeRate = 8;

    /// <summary>
    /// After a hit, the drawn vehicle turns back to its rotation in physics. The pose ends when less than this angle is left, in degrees.
    /// </summary>
    private const float SmallestAngle = 0.5f;

    /// <summary>Approximate time that a vehicle takes to get into the flying pose, in seconds.</summary>
    private const float EnterTime = 0.22f;

    /// <summary>Approximate time that a vehicle takes to leave the flying pose, in seconds.</summary>
    private const float LeaveTime = 0.08f;

    /// <summary>Rotation of the pose, in degrees, for a camera behind the vehicle and to its right. The nose is slightly up.</summary>
    public Vector3 tilt = new(-4, 14, 17);

    /// <summary>
    /// The pose turns the vehicle's side toward the camera. If the player steers away from the camera, the vehicle is turned less, but at
    /// least by this fraction of the usual angle.
    /// </summary>
    public float minTurn;

    /// <summary>Whether something carries the vehicle without touching its wheels. A carried vehicle isn't drawn in this pose.</summary>
    public bool isCarried;

    private RearWheelDrive _vehicle = null!;
    private AirSteering _hand = null!;
    private BarrelRoll _roll = null!;
    private Closeups? _view;
    private Bounds _shape;
    private float _time;
    private Share _rolls;
    private Share _turns;
    private Share _toward;
    private Share _rolled;

    /// <summary>Rotation added to the vehicle's rotation in physics, so that the drawn nose follows the flight.</summary>
    private Quaternion _attitude = Quaternion.Identity;

    protected override void OnCreated()
    {
        _vehicle = Get<RearWheelDrive>()!;
        _hand = Get<AirSteering>()!;
        _roll = Get<BarrelRoll>()!;
        _vehicle.additionalEvents.CarJumpEvent.Bind(this, static pose => pose.SetOut());
    }

    private void SetOut()
    {
        _view = CameraMove.Instance?.Get<Closeups>();
        _shape = VehicleOutline.Of(_vehicle.Rigid);
        // Turns the pose off in the cockpit view, where the camera would otherwise turn with the vehicle.
        Enabled = Get<CockpitView>() is null;
    }

    protected override void LateStep()
    {
        if (_vehicle.inputRotationTrans.OrNone() is not { } seen)
        {
            Enabled = false;
            return;
        }
        if (_vehicle.afterFirstHit || _vehicle.isOnWaterHit)
        {
            _attitude = Maths.Slerp(_attitude, Quaternion.Identity, AttitudeRate * Time.Delta);
            Enabled = Maths.Angle(_attitude, Quaternion.Identity) > SmallestAngle;
            if (Enabled)
                Show(seen, _attitude * seen.LocalRotation);
            return;
        }
        _time += Time.Delta;
        if (_view.OrNone() is { Now: Moment.Slope })
        {
            // While the camera still shows the ramp, the vehicle isn't drawn in the flying pose. Prepare the complete pose meanwhile, so
            // that the camera's next view begins with it.
            _rolls.Now = _turns.Now = 1;
            _attitude = AlongFlight();
            return;
        }
        _attitude = Maths.Slerp(_attitude, AlongFlight(), AttitudeRate * Time.Delta);
        var side = SideOfCamera();
        var free = Maths.Clamp01(FreeTime() / ReturnTime);
        // If the player steers toward the side on which the camera is, turn the nose toward the camera.
        var lean = _vehicle.targetInputRotation;
        var turn = _vehicle.targetInputRotation * side;
        _rolls.Follow((1 - Maths.InverseLerp(FadeStart, FadeEnd, Math.Abs(lean))) * free);
        _turns.Follow(Math.Max(1 - Maths.InverseLerp(FadeStart, FadeEnd, turn), minTurn) * free);
        _toward.Follow(Maths.InverseLerp(FadeStart, FadeEnd, -turn) * free);
        _rolled.Follow(_roll.HasBegun && !_roll.Enabled ? free * Maths.InverseLerp(UprightBeforeWater, ReturnTime, TimeToWater()) : 0);
        var sway =
            Rolled * _rolled.Now
            + TowardCamera * _toward.Now
            + (tilt - Sway * new Vector3(MathF.Cos(_time * SwaySpeed.X), MathF.Cos(_time * SwaySpeed.Y), MathF.Cos(_time * SwaySpeed.Z)))
                * new Vector3(_rolls.Now, _turns.Now, _rolls.Now);
        var pose = Maths.FromEuler(sway.X, side * sway.Y, side * sway.Z);
        Show(seen, _attitude * pose * seen.LocalRotation * Maths.FromEuler(0, 0, _roll.Angle));
    }

    /// <summary>Draws the vehicle with this rotation around its middle.</summary>
    private void Show(Transform seen, Quaternion rotation)
    {
        var middle = Vector3.Transform(_shape.Center, seen.LocalRotation);
        seen.ShowAt(middle - Vector3.Transform(_shape.Center, rotation), rotation);
    }

    /// <summary>
    /// Returns the rotation that turns the drawn vehicle's nose along the curve of the flight. Physics is not affected. In the main
    /// edition, vehicles keep the rotation in which they left the ramp. Without this method, they would seem to come down on their tails.
    /// </summary>
    private Quaternion AlongFlight()
    {
        if (!Levels.IsProduct || !_hand.Enabled || !_vehicle.allWheelsInAir)
            return Quaternion.Identity;
        var velocity = _vehicle.Rigid.Velocity;
        var nose = new Vector3(0, velocity.Y * NoseShare, velocity.Z);
        return Quaternion.Inverse(Transform.Rotation) * Maths.LookRotation(Maths.Normalise(nose), Vector3.UnitY);
    }

    /// <summary>Time until the vehicle hits something, in seconds. 0 if it isn't flying freely.</summary>
    private float FreeTime()
    {
        if (isCarried || !_hand.Enabled || !_vehicle.allWheelsInAir)
            return 0;
        var ahead = Math.Min(TimeToHit(_shape.Center), TimeToHit(_shape.Center with { Y = _shape.Min.Y + RayHeight }));
        return Math.Min(ahead, RingLook.Coming);
    }

    /// <summary>Time until a point of the vehicle hits something, in seconds. At most <see cref="ReturnTime"/>.</summary>
    private float TimeToHit(Vector3 point)
    {
        var from = _vehicle.Rigid.Position + point;
        var velocity = _vehicle.Rigid.Velocity;
        var speed = Math.Max(velocity.Length(), 1);
        var nose = _shape.Extents.Z;
        return Casts.Ray(
            from,
            velocity / speed,
            out var hit,
            speed * ReturnTime + nose,
            RearWheelDrive.WaterAndDefaultLayerMask,
            triggers: false
        )
            ? (hit.Distance - nose) / speed
            : ReturnTime;
    }

    /// <summary>Time until the vehicle reaches the water's surface, in seconds. This is calculated, because rays don't hit water.</summary>
    private float TimeToWater() => _vehicle.Rigid is { Velocity.Y: < 0 } body ? body.Position.Y / -body.Velocity.Y : float.PositiveInfinity;

    /// <summary>
    /// 1 for the usual pose, and -1 to mirror it when the camera is in front of the vehicle and to its right, as in closeups of the
    /// take-off.
    /// </summary>
    private int SideOfCamera()
    {
        var camera = (Camera.Main?.Transform.Position ?? default) - Transform.Position;
        return camera.Z > 0 && camera.X > 0 ? -1 : 1;
    }

    /// <summary>A smoothed fraction from 0 to 1.</summary>
    private struct Share
    {
        public float Now;

        private float _velocity;

        public void Follow(float wanted) =>
            Now = Maths.SmoothDamp(Now, wanted, ref _velocity, wanted < Now ? LeaveTime : EnterTime, Time.Delta);
    }
}
