namespace GameContent;

/// <summary>
/// Stops vehicles in the obstacle below a target. The harder and higher a vehicle hits the obstacle, the farther it pushes the front in.
/// The hit pays coins. Vehicles can only get past the obstacle by flying over its top.
/// </summary>
internal sealed class YieldingWall : Component
{
    /// <summary>Minimum speed of a hit that counts, in metres per second. Slower vehicles only come to rest against the wall.</summary>
    private const float HardImpact = 12;

    private const float PointsPerSpeed = 2.5f;

    /// <summary>How far the weakest hit pushes the wall in, as a fraction of its depth.</summary>
    private const float MinGive = 0.1f;

    /// <summary>How far the hardest hit pushes the wall in, as a fraction of its depth.</summary>
    private const float MaxGive = 0.4f;

    private const float VehicleHalfLength = 2;

    /// <summary>Smallest distance in which the wall stops a vehicle, in metres.</summary>
    private const float MinStopDistance = 0.8f;
    private const float Gravity = 9.81f;

    /// <summary>Vehicles that the wall throws up stay at least this far below the target's lower edge, in metres.</summary>
    private const float RoomBelowTarget = 2.6f;

    /// <summary>A vehicle that the wall has caught may only bounce up again if it is lower than this, in metres above the ground.</summary>
    private const float BounceHeight = 1;

    /// <summary>Upward speed of a vehicle that bounces, in metres per second.</summary>
    private const float BounceSpeed = 7;

    /// <summary>
    /// A vehicle that first touches the wall more than this far behind the wall's front, in metres, has jumped over the front.
    /// </summary>
    private const float FrontDepth = 3;

    /// <summary>
    /// When a vehicle jumps over the wall's front, the camera follows it. Parts of the wall are then hidden if they are closer to the
    /// camera than this, in metres.
    /// </summary>
    private const float CameraRoom = 15;

    /// <summary>Backward speed of a vehicle that bounces off the top of the wall, in metres per second.</summary>
    private const float MinRebound = 6;

    /// <summary>Backward speed of a vehicle that bounces off the foot of the wall, in metres per second.</summary>
    private const float MaxRebound = 15;

    /// <summary>Upward speed of a vehicle that bounces off the wall, in metres per second.</summary>
    private const float ReboundHop = 4;

    /// <summary>How fast a vehicle that bounced off loses its speed, as a multiple of its current speed per second.</summary>
    private const float ReboundDecay = 1;

    private static readonly EditionSet Fliers = new(EditionSet.Motorbikes, EditionSet.Divers, EditionSet.Heroes);

    public Face face = null!;

    /// <summary>The second, lower backstop, which stops vehicles that have jumped over the first one.</summary>
    public Face? last;

    /// <summary>Z coordinate of the wall's front, relative to the target.</summary>
    public float front;

    /// <summary>Z coordinate of the solid support behind the wall's front, relative to the target.</summary>
    public float back;

    /// <summary>Typical speed of a vehicle that hits the wall straight from the air, in metres per second.</summary>
    public float fast;

    /// <summary>Upward speed that a vehicle gets from the wall, in metres per second.</summary>
    public float toss;

    public ClipType sound;

    /// <summary>Starts the slow motion in which the camera follows the hit.</summary>
    public SlowMotionTrigger blow = null!;

    private Body? _guest;
    private bool _hasPassedFront;

    /// <summary>The limbs of a character who arrived without a vehicle.</summary>
    private Body[] _limbs = [];
    private float _grip;

    private float _maxRise;

    private float Depth => back - front;

    public bool IsOpen => face.IsOpen;

    private Face CurrentFace => _hasPassedFront && last != null ? last : face;

    /// <summary>Current Z coordinate of the wall's front at this sideways position.</summary>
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
        if (_guest.OrNone() is not { } guest || !IsInside(guest))
            return;
        if (_grip == 0)
        {
            if (!_hasPassedFront && _limbs.Length == 0 && (NoseOf(guest).Z > front + FrontDepth || HeightOf(guest) > face.top))
                PassOver();
            if (_hasPassedFront && !IsDown(guest))
                return;
            Meet(guest);
        }
        var left = MathF.Exp(-_grip * Time.Delta);
        // Limit the upward speed, so that a caught vehicle always comes down.
        _maxRise = HeightOf(guest) < BounceHeight ? BounceSpeed : _maxRise - Gravity * Time.Delta;
        guest.Velocity = new Vector3(guest.Velocity.X * left, Math.Min(guest.Velocity.Y, _maxRise), guest.Velocity.Z * left);
        foreach (var limb in _limbs)
            limb.Velocity = guest.Velocity;
    }

    /// <summary>
    /// Catches a rider who has jumped off and is still flying. The wall's trigger zone only detects riders who have already hit something.
    /// </summary>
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

    /// <summary>Catches a character who has left his vehicle. From now on, the wall gives way to him and not to the vehicle.</summary>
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
        // The flight is over, so don't pause the game when a new player lifts the finger.
        TutorialScreen.EndHand();
        var speed = guest.Velocity.Z;
        _grip = HardImpact;
        if (speed >= HardImpact)
        {
            if (SceneTarget.Ins.OrNone() is { } target)
                target.MissedBy = new Vector2(0, -LownessOf(guest, target));
            var room = RoomFor(guest);
            if (CurrentFace != face || room <= 0)
                ThrowBack(guest);
            else
                _grip = speed / Math.Min(GivenTo(guest, speed), room);
            blow.ForceSlowMotion();
            // Only walls that vehicles break through give points.
            if (IsOpen)
                PointsManager.Instance?.ShowHitNotification(
                    guest.Position + new Vector3(0, 1, VehicleHalfLength),
                    (int)(speed * PointsPerSpeed),
                    true,
                    Object
                );
            ThrowUp(guest);
        }
        SfxManager.Instance?.PlaySound(sound);
        SfxManager.Instance?.SetSoundVolume(ClipType.boostLoop, RearWheelDrive.BoostVolumeInCrash, forceInGameplay: false);
        var nose = NoseOf(guest);
        CurrentFace.Meet(nose, speed, nose.Z + guest.Velocity.Z / _grip);
    }

    /// <summary>
    /// How low the guest flew, in metres. In the main game, a vehicle can also fly over the wall and pass below the target, and is measured
    /// there. The wall's guests are measured at the target, too. Otherwise, a better flight could seem lower.
    /// </summary>
    private float LownessOf(Body guest, SceneTarget target)
    {
        if (!Levels.IsProduct)
            return Math.Max((Bullseye.Foot - Transform.ToLocal(guest.Position).Y) * Transform.Scale.Y, 1);
        var place = Bullseye.MiddleOf(target);
        var halfWidth = Bullseye.Size / 2 * target.Transform.Scale.X;
        place.X = Math.Clamp(guest.Position.X, place.X - halfWidth, place.X + halfWidth);
        var ground = face.Transform.Position.Y;
        // A vehicle that has hit something before the wall has already come down.
        var isFlying = NewCarCounterManager.Instance?.CarScript is { afterFirstHit: false };
        place.Y = isFlying && Bullseye.HitBy(guest, target) is { } pass ? Math.Max(place.Y + pass.Y, ground) : ground;
        return Bullseye.MissOf(target.Transform, place).Length();
    }

    /// <summary>
    /// The wall has to stop a vehicle or character within this distance. For a character who flies in high up, the distance ends at the
    /// invisible block at the wall's back. Otherwise, he would come to rest on top of that block.
    /// </summary>
    private float RoomFor(Body guest)
    {
        var at = Transform.ToLocal(guest.Position);
        return _limbs.Length > 0 && at.Y > Bullseye.Reach
            ? back - VehicleHalfLength - at.Z
            : Math.Max(-at.Z - VehicleHalfLength, MinStopDistance);
    }

    private void PassOver()
    {
        _hasPassedFront = true;
        if (last != null)
            foreach (var view in face.AllBelow<ClearView>())
                view.near = CameraRoom;
    }

    /// <summary>
    /// True if a vehicle that has jumped over the wall's front has come down behind it and is too low to reach the target.
    /// </summary>
    private bool IsDown(Body guest) =>
        Transform.ToLocal(guest.Position).Y < Bullseye.Reach
        && HeightOf(guest) < face.top
        && NoseOf(guest).Z > (last.OrNone()?.front ?? front);

    /// <summary>Height of the vehicle above the ground, in metres.</summary>
    private float HeightOf(Body guest) => guest.Position.Y - face.Transform.Position.Y;

    /// <summary>Distance by which a vehicle that hits the wall from the air pushes it in, in metres.</summary>
    private float GivenTo(Body guest, float speed)
    {
        // The wall gives way more easily higher up, where fewer things lie on top.
        var height = HeightOf(guest) / (Bullseye.Foot * Transform.Scale.Y + Transform.Position.Y);
        return Maths.Clamp(height * speed * speed / (fast * fast), MinGive, MaxGive) * Depth;
    }

    private void ThrowBack(Body guest)
    {
        _grip = ReboundDecay;
        var height = Transform.ToLocal(guest.Position).Y / Bullseye.Reach;
        _maxRise = Math.Min(ReboundHop, RiseWithin((1 - height) * Bullseye.Reach * Transform.Scale.Y));
        guest.Velocity = new Vector3(guest.Velocity.X, _maxRise, -Maths.Lerp(MaxRebound, MinRebound, height));
    }

    private void ThrowUp(Body guest)
    {
        if (toss == 0)
            return;
        var room = (Bullseye.Foot - Transform.ToLocal(guest.Position).Y) * Transform.Scale.Y - RoomBelowTarget;
        _maxRise = Math.Min(toss, RiseWithin(room));
        guest.Velocity = guest.Velocity with { Y = _maxRise };
    }

    /// <summary>Upward speed with which a vehicle rises at most by this height, in metres per second.</summary>
    private static float RiseWithin(float height) => MathF.Sqrt(2 * Gravity * Math.Max(height, 0));

    private Vector3 NoseOf(Body guest) => face.Transform.ToLocal(guest.Position) + new Vector3(0, 0, VehicleHalfLength);

    private bool IsInside(Body guest) =>
        Transform.ToLocal(guest.Position) is { Z: < 0 } at && at.Z + VehicleHalfLength > front && at.Y < Bullseye.Foot;

    protected override void FrameStep()
    {
        if (_guest.OrNone() is not { } guest)
            return;
        var nose = NoseOf(guest);
        CurrentFace.Press(nose with { Z = IsInside(guest) ? Math.Min(nose.Z, back) : front });
    }
}
