namespace GameContent;

/// <summary>Lifts a driver over the bonnet once he is free, or he would go on sitting in the car that threw him.</summary>
internal sealed class Ejection : Component
{
    /// <summary>Metres a second that a vehicle loses at once when it hits something.</summary>
    private const float Blow = 8;

    /// <summary>The share of them that its rider flies on with.</summary>
    private const float Share = 0.4f;

    /// <summary>The share of his speed that he loses in a second, about: he is to lie where his vehicle does.</summary>
    private const float Air = 0.9f;

    /// <summary>He tumbles: radians a second.</summary>
    private static readonly Vector3 Tumble = new(-5, 1.5f, 2);

    /// <summary>
    /// Metres a second by which each limb flies away from him, for each metre that it is off already: nobody sits in the air.
    /// </summary>
    private const float Spread = 14;

    public Vector3 push;

    /// <summary>Metres by which he is above his seat at once: out of a closed vehicle, through its roof.</summary>
    public float lift;

    /// <summary>Nothing but his hands holds him: he goes on when the vehicle is stopped.</summary>
    public bool isAstride;

    /// <summary>He flies above it, where one sees him: its blow would leave him far ahead.</summary>
    public Body? over;

    // Metres beside and before its middle, how soon he is there, and the seconds in which he is kept there.
    private static readonly Vector3 Above = new(-0.9f, 0, 1.4f);
    private const float Closing = 4;
    private const float Firm = 12;
    private const float Kept = 1.6f;

    /// <summary>
    /// Without a win, where in the picture he is, from its middle to its edges: whole, between what is told there and the tail of his
    /// vehicle, and on the side where the target is not. He is there at once.
    /// </summary>
    private static readonly Vector2 BesideTarget = new(-0.46f, 0.34f);

    // Where the target is wide, he is farther aside: half his width, and the farthest.
    private const float HalfWidth = 0.24f;
    private const float Outermost = -0.63f;
    private const float Thrown = 22;
    private const float AtOnce = 50;
    private const float Slowest = 0.2f;

    /// <summary>The share of that way that he has behind him as soon as he is seen.</summary>
    private const float OutAtOnce = 0.6f;

    // In the slow picture of a hit, metres above its middle, and how soon he is there: higher up he would be behind the title.
    private const float BelowTitle = 1.9f;
    private const float Lifting = 10;

    // Seconds after which he flies up and away, out of the picture, and metres a second by each: what falls onto the vehicle last
    // is the end of the run, be it he or something else.
    private const float Aloft = 0.5f;
    private const float Rise = 60;

    // He holds himself as a star, and looks at the eye: whoever only tumbled would be a bundle. How soon his limbs are there, and
    // the degrees by which he leans, first to one side and at last to the other.
    private const float Stretching = 16;
    private const float Holding = 30;
    private static readonly (float First, float Last) Lean = (-14, 32);

    /// <summary>Seconds in which he is the one to look at.</summary>
    private const float Shown = 0.35f;

    private float _flown;
    private Body[] _bodies = [];
    private (Vector3 Off, Quaternion Turn)[] _star = [];
    private Collider[] _limbs = [];
    private RagdollSimpleController? _rider;
    private float _speed;

    /// <summary>He has just been thrown out, and nothing else is to come down yet.</summary>
    public bool IsShown => Enabled && _flown is > 0 and < Shown;

    protected override void OnFirstFrame()
    {
        _bodies = [.. AllBelow<Body>()];
        _star = Array.ConvertAll(
            _bodies,
            static body => DriverBody.IndexOf(body) is >= 0 and var limb ? OfStar(limb) : (default, Quaternion.Identity)
        );
        _limbs = [.. AllBelow<Collider>()];
        _rider = isAstride || over != null ? Get<RagdollSimpleController>() : null;
    }

    protected override void PhysicsStep()
    {
        if (_rider.OrNone() is { physicEnabled: false, myVehicleRigid: { } vehicle } rider)
        {
            if (over != null && Levels.IsHere && Above<RearWheelDrive>() is { braking: true } or { isOnWaterHit: true })
                ThrowOut(rider);
            else
                FeelBlow(rider, vehicle.Velocity.Z);
        }
        if (_bodies.Length == 0 || _bodies[0].Kinematic)
            return;
        if (_flown == 0)
            Begin();
        _flown += Time.Delta;
        Enabled = over != null && _flown < Kept;
        if (Enabled)
            StayOver(over!);
        else if (over != null)
            Vanish();
    }

    private void Begin()
    {
        var middle = _bodies[0].Position;
        var leap = Vector3.UnitY * lift;
        // The ground that stops the vehicle's fall would have him under it.
        foreach (var body in _bodies)
        {
            // All of them, or in the slow picture of a hit his hips would fly behind him.
            body.Interpolation = Interpolation.Interpolate;
            var off = body.Position - middle;
            body.Position += leap;
            body.Velocity = body.Velocity with { Y = Math.Max(0, body.Velocity.Y) } + push;
            body.Velocity += Vector3.Cross(Tumble, off);
            if (isAstride)
                body.Drag = Air;
            else
                body.Velocity += off * Spread;
        }
        if (over != null && Levels.IsHere && !GameManager.win && Camera.Main is { } camera)
            AppearAsStar(Vector3.Lerp(middle, InPicture(camera, over.Position), OutAtOnce), camera.Transform);
        // He flies where he is seen, and is not to push it on his way there.
        if (over != null)
            PhysicsWorld.SetLayersMeet(Object.Layer, RearWheelDrive.CarLayerValue, false);
        // Off the vehicle, whose targets would count him as a hit of its own.
        Transform.SetParent(null);
    }

    private void StayOver(Body vehicle)
    {
        var body = _bodies[0];
        var way = vehicle.Position + Above - body.Position;
        var wanted = vehicle.Velocity + way * Closing;
        var change = (wanted - body.Velocity) with { Y = 0 } * Math.Min(Firm * Time.Delta, 1);
        if (GameManager.win)
            change.Y = vehicle.Velocity.Y + (way.Y + BelowTitle) * Lifting - body.Velocity.Y;
        else if (Levels.IsHere && Camera.Main is { } camera)
            // The blow is seen in slow motion, and he does not wait for its end.
            change =
                (
                    vehicle.Velocity
                    + (InPicture(camera, vehicle.Position) - body.Position) * (Thrown / MathF.Sqrt(Math.Max(Time.Scale, Slowest)))
                    - body.Velocity
                ) * Math.Min(AtOnce * Time.Delta, 1);
        if (_flown > Aloft)
        {
            change.Y = Rise * Time.Delta;
            // Past a target that hangs there.
            foreach (var limb in _limbs)
                limb.Enabled = false;
        }
        foreach (var one in _bodies)
            one.Velocity += change;
        if (Levels.IsHere && !GameManager.win && Camera.Main is { } seenBy)
            BeStar(seenBy.Transform);
    }

    private static (Vector3 Off, Quaternion Turn) OfStar(int limb)
    {
        var place = DriverBody.PlaceOf(limb, DriverPose.Star);
        return (place.Translation - DriverBody.Limbs[DriverBody.Hips].Joint, Quaternion.CreateFromRotationMatrix(place));
    }

    private Quaternion OfStarSeen(Vector3 hips, Transform eye)
    {
        var toEye = Maths.Normalise(eye.Position - hips);
        var lean = Maths.Lerp(Lean.First, Lean.Last, Math.Min(_flown / Aloft, 1)) * Maths.ToRadians;
        return Quaternion.CreateFromAxisAngle(toEye, lean) * Maths.LookRotation(toEye);
    }

    /// <summary>The first picture of the blow shows all of him in the sky.</summary>
    private void AppearAsStar(Vector3 hips, Transform eye)
    {
        var turn = OfStarSeen(hips, eye);
        for (var i = 0; i < _bodies.Length; i++)
            (_bodies[i].Rotation, _bodies[i].Position, _bodies[i].Velocity, _bodies[i].Spin) = (
                turn * _star[i].Turn,
                hips + Vector3.Transform(_star[i].Off, turn),
                over!.Velocity,
                Vector3.Zero
            );
    }

    private void BeStar(Transform eye)
    {
        var hips = _bodies[0];
        var share = Math.Min(Holding * Time.Delta, 1);
        var turn = OfStarSeen(hips.Position, eye);
        for (var i = 1; i < _bodies.Length; i++)
        {
            var off = hips.Position + Vector3.Transform(_star[i].Off, turn) - _bodies[i].Position;
            _bodies[i].Velocity += (hips.Velocity + off * Stretching - _bodies[i].Velocity) * share;
        }
    }

    /// <summary>As far away as the vehicle.</summary>
    private static Vector3 InPicture(Camera camera, Vector3 vehicle)
    {
        var eye = camera.Transform;
        var away = Vector3.Dot(vehicle - eye.Position, eye.Forward);
        var place = BesideTarget;
        if (SceneTarget.Ins.OrNone() is { } target)
        {
            var rim = camera.PlaceOf(Bullseye.MiddleOf(target) - eye.Right * (Bullseye.Size / 2 * target.Transform.Scale.X));
            place.X = Maths.Clamp(rim.X - HalfWidth, Outermost, place.X);
        }
        return eye.Position + camera.WayTo(place) * away;
    }

    private void Vanish()
    {
        foreach (var look in AllBelow<Renderer>())
            look.Enabled = false;
        foreach (var one in _bodies)
            one.Kinematic = true;
    }

    /// <summary>
    /// Out of an open vehicle, too, he flies as soon as it is down. Its first hard blow is what is seen slowly, not that.
    /// </summary>
    private static void ThrowOut(RagdollSimpleController rider)
    {
        var wins = rider.canTriggerWin;
        rider.canTriggerWin = false;
        rider.HandleTriggerEnter();
        rider.canTriggerWin = wins;
    }

    private void FeelBlow(RagdollSimpleController rider, float speed)
    {
        var lost = _speed - speed;
        _speed = speed;
        // Who sits in a vehicle stays there as long as it is only slowed down.
        if (lost < Blow || !isAstride && Above<RearWheelDrive>() is { afterFirstHit: false })
            return;
        rider.HandleTriggerEnter();
        // On the ramp he keeps his seat.
        if (rider.physicEnabled)
            push.Z += lost * Share;
    }
}
