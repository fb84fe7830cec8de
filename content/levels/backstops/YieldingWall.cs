namespace GameContent;

/// <summary>
/// Holds whoever comes to the backstop below a target: he presses it in, the farther the higher and faster he comes, and is
/// paid by the blow. Only a jump leads over it.
/// </summary>
internal sealed class YieldingWall : Component
{
    /// <summary>Metres a second. What comes slower only leans against it.</summary>
    private const float Hard = 12;

    /// <summary>The same of who comes to rest by himself.</summary>
    private const float Slowest = 3;

    private const float PointsBySpeed = 2.5f;

    // Shares of the depth that a hit presses in.
    private const float LeastGiven = 0.1f;
    private const float UsualGiven = 0.85f;
    private const float MostGiven = 0.9f;

    // As a factor of that: the wall is never quite the same.
    private const float Firm = 0.5f;
    private const float Whim = 0.2f;

    /// <summary>Of the depth, by all upgrades of engine and boost, besides what a hit presses in.</summary>
    private static readonly Curve ForUpgrades = Curve.Lines((0, 0), (10, 0.15f), (20, 0.6f), (60, 0.8f));

    private const float HalfVehicle = 2;

    /// <summary>Metres in which somebody is stopped who comes steeply down to its end: nobody slips through below the target.</summary>
    private const float LeastWay = 0.8f;
    private const float Gravity = 9.81f;

    /// <summary>Metres below the target's foot that nobody is thrown higher than: only a jump leads over it.</summary>
    private const float Headroom = 2.6f;

    /// <summary>Metres above the ground: from there a vehicle may bounce up again, at so many metres a second.</summary>
    private const float Standing = 1;

    private const float Spring = 7;

    /// <summary>Metres behind the front: who comes to the ground so far on has jumped over it.</summary>
    private const float Thickness = 3;

    /// <summary>Metres around the eye, which follows him: there it is not seen any more.</summary>
    private const float BehindEye = 15;

    /// <summary>Metres a second: who hits what stands below the target is thrown back, the less the higher he comes.</summary>
    private const float LeastRebound = 6;
    private const float MostRebound = 15;
    private const float Hop = 4;

    /// <summary>How soon that is over.</summary>
    private const float Slide = 1;

    /// <summary>
    /// Metres that were missing for each that he has come on the ground: of two who slide up to it, he who has flown farther did
    /// better.
    /// </summary>
    private const float ByGround = 0.3f;

    private static readonly EditionSet Fliers = new(EditionSet.Motorbikes, EditionSet.Divers, EditionSet.Heroes);

    public Face face = null!;

    /// <summary>Holds who has come over that.</summary>
    public Face? last;

    /// <summary>Where it begins, and where what holds it is.</summary>
    public float front, back;

    /// <summary>Metres a second of who comes straight out of the air.</summary>
    public float fast;

    /// <summary>Whoever has bought more comes farther into it.</summary>
    public bool isForUpgrades;

    /// <summary>Metres a second that a vehicle is thrown up by.</summary>
    public float toss;

    public ClipType sound;

    /// <summary>Lets the eye follow.</summary>
    public SlowMotionTrigger blow = null!;

    private Body? _guest;
    private bool _isOver;

    /// <summary>How far out he came down, or is in the air.</summary>
    private float _flownTo;

    /// <summary>Of somebody who has come without his vehicle.</summary>
    private Body[] _limbs = [];
    private float _grip;

    /// <summary>
    /// Metres a second ahead that he has at least where that is so: what flies about is not to hold him before the end of his
    /// way.
    /// </summary>
    private float _pace;
    private float _rise;

    private float Depth => back - front;

    private static float Worn => Firm + Chance.Range(-Whim, Whim);

    public bool IsOpen => face.IsOpen;

    private Face Held => _isOver && last != null ? last : face;

    /// <summary>Where it now stands, so far to the right.</summary>
    public float FaceAt(float x) => Transform.Position.Z + face.FrontAt(x - Transform.Position.X);

    protected override void TriggerBegan(Collider other)
    {
        if (!GameManager.inGameplay)
            return;
        if (other.Above<RagdollSimpleController>() is { physicEnabled: true, canTriggerWin: true, mainRigid: { } body } passenger)
            Catch(body, passenger.Object);
        else if (_guest == null && other.Above<RearWheelDrive>() is { } vehicle)
            _guest = vehicle.Rigid;
    }

    protected override void PhysicsStep()
    {
        CatchFlier();
        FollowFlight();
        if (_guest.OrNone() is not { } guest || !IsInside(guest))
            return;
        if (_grip == 0)
        {
            if (!_isOver && _limbs.Length == 0 && (NoseOf(guest).Z > front + Thickness || HeightOf(guest) > face.top))
                PassOver();
            if (_isOver && !IsDown(guest))
                return;
            Meet(guest);
        }
        var left = MathF.Exp(-_grip * Time.Delta);
        // Whoever was caught comes down, however hard he is driven up.
        _rise = Transform.ToLocal(guest.Position).Y * Transform.Scale.Y < Standing ? Spring : _rise - Gravity * Time.Delta;
        var ahead = guest.Velocity.Z * left;
        _pace *= left;
        guest.Velocity = new Vector3(
            guest.Velocity.X * left,
            Math.Min(guest.Velocity.Y, _rise),
            _pace > Slowest ? Math.Max(ahead, _pace) : ahead
        );
        foreach (var limb in _limbs)
            limb.Velocity = guest.Velocity;
        Held.Hold(guest);
    }

    /// <summary>A rider who leaps off and flies. Before he touches anything zones do not notice him.</summary>
    private void CatchFlier()
    {
        if (
            _limbs.Length > 0
            || !GameManager.inGameplay
            || !Fliers.HasCurrent
            || RagdollController.Ins is not { ragdollEnabled: true, ragdollMainRigid: { } body } flier
        )
            return;
        if (!IsInside(flier.physicRagdollEnabled ? body : flier.Get<Body>()!))
            return;
        flier.EnablePhysicRagdoll();
        Catch(body, flier.ragdollObject!);
    }

    private void FollowFlight()
    {
        if (RagdollController.Ins is { ragdollEnabled: true } flier)
            _flownTo = flier.IsSteered ? flier.position.Z : _flownTo;
        else if (NewCarCounterManager.Instance?.CarScript is { braking: false, isOnWaterHit: false } vehicle)
            _flownTo = vehicle.Rigid.Position.Z;
    }

    /// <summary>He matters more than the vehicle that he has left.</summary>
    private void Catch(Body body, SceneObject whole)
    {
        if (_limbs.Length == 0)
        {
            _guest = body;
            _grip = 0;
            _limbs = [.. whole.AllBelow<Body>()];
        }
    }

    private void Meet(Body guest)
    {
        var speed = guest.Velocity.Z;
        _grip = Hard;
        if (speed >= Hard)
        {
            var room = RoomFor(guest);
            if (Held != face || room <= 0)
                ThrowBack(guest);
            else
                _grip = speed / Math.Min(GivenTo(guest, speed), room);
            if (isForUpgrades && Held == face)
                _pace = speed;
            blow.ForceSlowMotion();
            var below = Math.Max(Bullseye.Foot - Transform.ToLocal(guest.Position).Y, 1) * Transform.Scale.Y;
            SceneTarget.Ins.OrNone()?.MissedBy = new Vector2(0, -below - ByGround * Math.Max(guest.Position.Z - _flownTo, 0));
            // Who breaks nothing has nothing to be praised for.
            if (IsOpen)
                PointsManager.Instance?.ShowHitNotification(
                    guest.Position + new Vector3(0, 1, HalfVehicle),
                    (int)(speed * PointsBySpeed),
                    true,
                    Object
                );
            ThrowUp(guest);
        }
        SfxManager.Instance?.PlaySound(sound);
        var nose = NoseOf(guest);
        Held.Meet(nose, speed, nose.Z + guest.Velocity.Z / _grip);
    }

    /// <summary>Metres in which he has to stop. Nobody sees what holds the wall: who flies above that must not lie down on it.</summary>
    private float RoomFor(Body guest)
    {
        var at = Transform.ToLocal(guest.Position);
        return _limbs.Length > 0 && at.Y > Bullseye.Reach ? back - HalfVehicle - at.Z : Math.Max(-at.Z - HalfVehicle, LeastWay);
    }

    private void PassOver()
    {
        _isOver = true;
        if (last != null)
            foreach (var view in face.AllBelow<ClearView>())
                view.near = BehindEye;
    }

    /// <summary>Nobody is stopped in the air by what he has jumped over. He may still reach the target's lower edge.</summary>
    private bool IsDown(Body guest) =>
        Transform.ToLocal(guest.Position).Y < Bullseye.Reach
        && HeightOf(guest) < face.top
        && NoseOf(guest).Z > (last.OrNone()?.front ?? front);

    /// <summary>In metres, however large the wall is.</summary>
    private float HeightOf(Body guest) => guest.Position.Y - Transform.Position.Y;

    /// <summary>Metres by which the wall gives way to who comes out of the air.</summary>
    private float GivenTo(Body guest, float speed)
    {
        // Whoever came down earlier has left the more of his speed in what he smashed.
        var height = Maths.Lerp(0.2f, 1, Transform.ToLocal(guest.Position).Y / Bullseye.Foot);
        var bought = isForUpgrades ? ForUpgrades.At(NewUpgrades.Now.Engine + NewUpgrades.Now.Boost) : 0;
        return Maths.Clamp(UsualGiven * Worn * height * speed * speed / (fast * fast) + bought, LeastGiven, MostGiven) * Depth;
    }

    private void ThrowBack(Body guest)
    {
        _grip = Slide;
        var height = Transform.ToLocal(guest.Position).Y / Bullseye.Reach;
        _rise = Hop;
        guest.Velocity = new Vector3(guest.Velocity.X, Hop, -Maths.Lerp(MostRebound, LeastRebound, height));
    }

    private void ThrowUp(Body guest)
    {
        if (toss == 0)
            return;
        var room = Math.Max((Bullseye.Foot - Transform.ToLocal(guest.Position).Y) * Transform.Scale.Y - Headroom, 0);
        _rise = Math.Min(toss, MathF.Sqrt(2 * Gravity * room));
        guest.Velocity = guest.Velocity with { Y = _rise };
    }

    private Vector3 NoseOf(Body guest) => face.Transform.ToLocal(guest.Position) + new Vector3(0, 0, HalfVehicle);

    private bool IsInside(Body guest) =>
        Transform.ToLocal(guest.Position) is { Z: < 0 } at && at.Z + HalfVehicle > front && at.Y < Bullseye.Foot;

    protected override void FrameStep()
    {
        if (_guest.OrNone() is not { } guest)
            return;
        var nose = NoseOf(guest);
        Held.Press(nose with { Z = IsInside(guest) ? Math.Min(nose.Z, back) : front });
    }
}
