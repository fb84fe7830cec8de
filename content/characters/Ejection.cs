namespace GameContent;

/// <summary>Lifts a driver out of his car once he is thrown off. Otherwise he would stay sitting in it.</summary>
internal sealed class Ejection : Component
{
    /// <summary>A vehicle that suddenly loses this much speed has hit something, in metres per second.</summary>
    private const float HitSpeedLoss = 8;

    /// <summary>Share of the vehicle's lost speed that its rider keeps, from 0 to 1.</summary>
    private const float CarriedShare = 0.4f;

    /// <summary>Drag in the air. It slows the rider down, so that he lands near his vehicle.</summary>
    private const float AirDrag = 0.9f;

    /// <summary>How fast the driver tumbles, in radians per second.</summary>
    private static readonly Vector3 TumbleSpin = new(-5, 1.5f, 2);

    /// <summary>
    /// How fast the driver's limbs fly apart, in metres per second for each metre from his hips. Without this, he would keep his sitting
    /// pose in the air.
    /// </summary>
    private const float SpreadSpeed = 14;

    /// <summary>Speed that the driver gets when he is thrown out, in metres per second.</summary>
    public Vector3 push;

    /// <summary>How far the driver is lifted at once, in metres. This takes him through the roof of a closed vehicle.</summary>
    public float lift;

    /// <summary>Whether the driver sits on a saddle. Only his hands hold him, so he flies on when the vehicle is stopped.</summary>
    public bool isAstride;

    /// <summary>The vehicle above which the driver stays in view. If this is null, he flies wherever the hit throws him.</summary>
    public Body? over;

    /// <summary>Where the driver stays after he was thrown out, in metres from the vehicle's middle.</summary>
    private static readonly Vector3 PlaceOverVehicle = new(-0.9f, 0, 1.4f);

    /// <summary>How fast the driver gets to his place above the vehicle, per second.</summary>
    private const float ApproachRate = 4;

    /// <summary>How fast the driver's velocity adapts on the way to his place above the vehicle, per second.</summary>
    private const float SteerRate = 12;

    /// <summary>How long the driver stays above the vehicle, in seconds.</summary>
    private const float TimeOverVehicle = 1.6f;

    /// <summary>
    /// If the player hasn't won, a thrown driver flies to this place on the screen. The middle is 0, the edges are -1 and 1. Neither the
    /// texts nor the vehicle hide him there.
    /// </summary>
    private static readonly Vector2 BesideTarget = new(-0.46f, 0.34f);

    /// <summary>
    /// Half the driver's width on the screen, where half the screen's width is 1. He stays this far to the left of the target's edge.
    /// </summary>
    private const float HalfWidthOnScreen = 0.24f;

    /// <summary>The farthest to the left that the driver may be on the screen, from -1 (left) to 1 (right).</summary>
    private const float Outermost = -0.63f;

    /// <summary>How fast the driver gets to his place on the screen, per second.</summary>
    private const float ScreenApproachRate = 22;

    /// <summary>Smoothing rate of the driver's velocity while he flies to his place beside the target on the screen, per second.</summary>
    private const float ScreenSteerRate = 50;

    /// <summary>Smallest time scale with which the driver's speed is calculated in slow motion.</summary>
    private const float MinTimeScale = 0.2f;

    /// <summary>When the driver appears, he has already covered this fraction of the distance to his place on the screen.</summary>
    private const float InitialProgress = 0.6f;

    /// <summary>How far above the vehicle the driver flies after a win, in metres. Any higher, the title would hide him.</summary>
    private const float HeightBelowTitle = 1.9f;

    /// <summary>How fast the driver reaches his place above the vehicle after a win, per second.</summary>
    private const float LiftRate = 10;

    /// <summary>
    /// After this time in the air, in seconds, the driver flies up and out of view. If he fell back, he would still be falling when the run
    /// ends.
    /// </summary>
    private const float LeaveAfter = 0.5f;

    /// <summary>Upward acceleration with which the driver flies out of view, in metres per second squared.</summary>
    private const float LeaveAcceleration = 60;

    /// <summary>How fast the driver spreads his limbs like a star, per second. A tumbling body would look like a bundle.</summary>
    private const float StretchRate = 16;

    /// <summary>Smoothing rate with which the driver's limbs return to the star pose, per second.</summary>
    private const float HoldRate = 30;

    /// <summary>
    /// How far the driver leans to the side above the vehicle, in degrees: when he has just been thrown out, and when he flies out of view.
    /// </summary>
    private static readonly (float First, float Last) Lean = (-14, 32);

    /// <summary>How long players should see the thrown driver before broken pieces fall around the vehicle, in seconds.</summary>
    private const float ShownTime = 0.35f;

    private float _flown;
    private Body[] _bodies = [];
    private (Vector3 Off, Quaternion Turn)[] _star = [];
    private Collider[] _limbs = [];
    private RagdollSimpleController? _rider;
    private float _speed;

    /// <summary>Whether the driver has just been thrown out. As long as this is true, nothing else should fall down.</summary>
    public bool IsShown => Enabled && _flown is > 0 and < ShownTime;

    protected override void OnFirstFrame()
    {
        _bodies = [.. AllBelow<Body>()];
        _star = Array.ConvertAll(
            _bodies,
            static body => DriverBody.IndexOf(body) is >= 0 and var limb ? LimbInStarPose(limb) : (default, Quaternion.Identity)
        );
        _limbs = [.. AllBelow<Collider>()];
        _rider = isAstride || over != null ? Get<RagdollSimpleController>() : null;
    }

    protected override void PhysicsStep()
    {
        if (_rider.OrNone() is { physicEnabled: false, myVehicleRigid: { } vehicle } rider)
        {
            if (over != null && Levels.IsProduct && Above<RearWheelDrive>() is { braking: true } or { isOnWaterHit: true })
                ThrowOut(rider);
            else
                FeelHit(rider, vehicle.Velocity.Z);
        }
        if (_bodies.Length == 0 || _bodies[0].Kinematic)
            return;
        if (_flown == 0)
            Begin();
        _flown += Time.Delta;
        Enabled = over != null && _flown < TimeOverVehicle;
        if (Enabled)
            StayOver(over!);
        else if (over != null)
            Vanish();
    }

    private void Begin()
    {
        var middle = _bodies[0].Position;
        var rise = Vector3.UnitY * lift;
        // Stops the driver's fall. Otherwise he would keep falling when the ground stops the vehicle, and end up below it.
        foreach (var body in _bodies)
        {
            // All bodies are interpolated. Otherwise the driver's hips would lag behind in slow motion.
            body.Interpolation = Interpolation.Interpolate;
            var off = body.Position - middle;
            body.Position += rise;
            body.Velocity = body.Velocity with { Y = Math.Max(0, body.Velocity.Y) } + push;
            body.Velocity += Vector3.Cross(TumbleSpin, off);
            if (isAstride)
                body.Drag = AirDrag;
            else
                body.Velocity += off * SpreadSpeed;
        }
        if (over != null && Levels.IsProduct && !GameManager.win && Camera.Main is { } camera)
            TakeStarPose(Vector3.Lerp(middle, PlaceOnScreen(camera, over.Position), InitialProgress), camera.Transform);
        // Let the driver pass through the vehicle. He flies to where he is visible, and must not push the vehicle on the way.
        if (over != null)
            PhysicsWorld.SetLayersMeet(Object.Layer, RearWheelDrive.CarLayerValue, false);
        // Detaches the driver from the vehicle. Otherwise, targets that he touches would count as hit by the vehicle.
        Transform.SetParent(null);
    }

    private void StayOver(Body vehicle)
    {
        var body = _bodies[0];
        var offset = vehicle.Position + PlaceOverVehicle - body.Position;
        var wanted = vehicle.Velocity + offset * ApproachRate;
        var change = (wanted - body.Velocity) with { Y = 0 } * Math.Min(SteerRate * Time.Delta, 1);
        if (GameManager.win)
            change.Y = vehicle.Velocity.Y + (offset.Y + HeightBelowTitle) * LiftRate - body.Velocity.Y;
        else if (Levels.IsProduct && Camera.Main is { } camera)
        {
            // The hit is shown in slow motion. Make the driver faster, so that he still reaches his place on the screen quickly.
            var rate = ScreenApproachRate / MathF.Sqrt(Math.Max(Time.Scale, MinTimeScale));
            change =
                (vehicle.Velocity + (PlaceOnScreen(camera, vehicle.Position) - body.Position) * rate - body.Velocity)
                * Math.Min(ScreenSteerRate * Time.Delta, 1);
        }
        if (_flown > LeaveAfter)
        {
            change.Y = LeaveAcceleration * Time.Delta;
            // Lets the driver pass through a target that hangs above the vehicle.
            foreach (var limb in _limbs)
                limb.Enabled = false;
        }
        foreach (var one in _bodies)
            one.Velocity += change;
        if (Levels.IsProduct && !GameManager.win && Camera.Main is { } seenBy)
            HoldStarPose(seenBy.Transform);
    }

    private static (Vector3 Off, Quaternion Turn) LimbInStarPose(int limb)
    {
        var place = DriverBody.PlaceOf(limb, DriverPose.Star);
        return (place.Translation - DriverBody.Limbs[DriverBody.Hips].Joint, Quaternion.CreateFromRotationMatrix(place));
    }

    private Quaternion TurnToCamera(Vector3 hips, Transform view)
    {
        var toCamera = Maths.Normalise(view.Position - hips);
        var lean = Maths.Lerp(Lean.First, Lean.Last, Math.Min(_flown / LeaveAfter, 1)) * Maths.ToRadians;
        return Quaternion.CreateFromAxisAngle(toCamera, lean) * Maths.LookRotation(toCamera);
    }

    /// <summary>Puts the driver into the star pose at once, so that his whole body is visible in the first frame of the hit.</summary>
    private void TakeStarPose(Vector3 hips, Transform view)
    {
        var turn = TurnToCamera(hips, view);
        for (var i = 0; i < _bodies.Length; i++)
        {
            _bodies[i].Rotation = turn * _star[i].Turn;
            _bodies[i].Position = hips + Vector3.Transform(_star[i].Off, turn);
            _bodies[i].Velocity = over!.Velocity;
            _bodies[i].Spin = Vector3.Zero;
        }
    }

    private void HoldStarPose(Transform view)
    {
        var hips = _bodies[0];
        var share = Math.Min(HoldRate * Time.Delta, 1);
        var turn = TurnToCamera(hips.Position, view);
        for (var i = 1; i < _bodies.Length; i++)
        {
            var off = hips.Position + Vector3.Transform(_star[i].Off, turn) - _bodies[i].Position;
            _bodies[i].Velocity += (hips.Velocity + off * StretchRate - _bodies[i].Velocity) * share;
        }
    }

    /// <summary>
    /// Returns the point to which a thrown driver flies. On the screen, this point is to the left of the target, so that he is visible. It
    /// is as far from the camera as the vehicle.
    /// </summary>
    private static Vector3 PlaceOnScreen(Camera camera, Vector3 vehicle)
    {
        var view = camera.Transform;
        var away = Vector3.Dot(vehicle - view.Position, view.Forward);
        var place = BesideTarget;
        if (SceneTarget.Ins.OrNone() is { } target)
        {
            var rim = camera.PlaceOf(Bullseye.MiddleOf(target) - view.Right * (Bullseye.Size / 2 * target.Transform.Scale.X));
            place.X = Maths.Clamp(rim.X - HalfWidthOnScreen, Outermost, place.X);
        }
        return view.Position + camera.DirectionTo(place) * away;
    }

    private void Vanish()
    {
        foreach (var look in AllBelow<Renderer>())
            look.Enabled = false;
        foreach (var one in _bodies)
            one.Kinematic = true;
    }

    /// <summary>Throws the driver out when the vehicle has landed, without the slow motion of the vehicle's first hard hit.</summary>
    private static void ThrowOut(RagdollSimpleController rider)
    {
        var wins = rider.canTriggerWin;
        rider.canTriggerWin = false;
        rider.HandleTriggerEnter();
        rider.canTriggerWin = wins;
    }

    private void FeelHit(RagdollSimpleController rider, float speed)
    {
        var lost = _speed - speed;
        _speed = speed;
        // A driver inside a vehicle stays there as long as the vehicle only slows down and hits nothing.
        if (lost < HitSpeedLoss || !isAstride && Above<RearWheelDrive>() is { afterFirstHit: false })
            return;
        rider.HandleTriggerEnter();
        // On the ramp, hits don't throw the driver out, so he gets no push.
        if (rider.physicEnabled)
            push.Z += lost * CarriedShare;
    }
}
