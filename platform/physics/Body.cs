namespace Stage;

/// <summary>
/// Makes its object move by physics. All colliders of the object and its descendants belong to the body, except those that have a body of
/// their own.
/// </summary>
public sealed class Body : MovingBody
{
    internal readonly List<Collider> Colliders = [];

    /// <summary>The body in the simulation, or null while the object is inactive.</summary>
    internal Solid? Solid;

    /// <summary>Positions and rotations at the end of the last two physics steps.</summary>
    internal Vector3 TruePosition, FormerPosition;
    internal Quaternion TrueRotation = Quaternion.Identity, FormerRotation = Quaternion.Identity;

    internal Vector3? WantedPosition;
    internal Quaternion? WantedRotation;

    private float _mass = 1;
    private float _drag;
    private float _angularDrag = 0.05f;
    private float _maxSpin = 7;
    private bool _useGravity = true;
    private bool _kinematic;
    private bool? _fastMotion;
    private int _constraints;
    private Vector3 _velocity;
    private Vector3 _spin;
    private Vector3? _centerOfMass;

    /// <summary>Centre and distribution of the mass, calculated from the colliders. Null until it is needed.</summary>
    private Substance? _substance;

    public float Mass
    {
        get => _mass;
        set
        {
            if (!IsSound(value) || value <= 0 || value == _mass)
                return;
            _mass = value;
            Change(BodyChange.Mass);
        }
    }

    /// <summary>Fraction of the speed that is lost per second.</summary>
    public float Drag
    {
        get => _drag;
        set => _drag = IsSound(value) ? Math.Max(0, value) : _drag;
    }

    public float AngularDrag
    {
        get => _angularDrag;
        set => _angularDrag = IsSound(value) ? Math.Max(0, value) : _angularDrag;
    }

    public bool UseGravity
    {
        get => _useGravity;
        set
        {
            if (_useGravity == value)
                return;
            _useGravity = value;
            Solid?.Wake();
        }
    }

    /// <summary>Whether the body is moved by code and not by physics. It pushes other bodies but can't be pushed.</summary>
    public bool Kinematic
    {
        get => _kinematic;
        set
        {
            if (_kinematic == value)
                return;
            TakeWrittenPose();
            _kinematic = value;
            _velocity = _spin = Vector3.Zero;
            _substance = null;
            if (Solid is null)
                return;
            // Moves the object to its true position first, because it may be drawn at a smoothed position between two physics steps.
            ShowTruePose();
            FormerPosition = TruePosition;
            FormerRotation = TrueRotation;
            PhysicsWorld.SwitchMotion(this);
        }
    }

    /// <summary>
    /// The directions in which the body can't move or turn, as a sum: 2, 4 and 8 for moving along x, y and z, and 16, 32 and 64 for turning
    /// about them.
    /// </summary>
    public int Constraints
    {
        get => _constraints;
        set
        {
            if (_constraints == value)
                return;
            _constraints = value;
            Solid?.Freeze(value);
        }
    }

    /// <summary>
    /// Whether a fast body also hits thin objects that it would otherwise pass through within one step. On by default for vehicles and for
    /// the limbs of riders.
    /// </summary>
    public bool FastMotion
    {
        get => _fastMotion ?? (Wheels.Count > 0 || Solid?.Joined.Count > 0);
        set => _fastMotion = value;
    }

    public float MaxSpin
    {
        get => _maxSpin;
        set => _maxSpin = IsSound(value) ? Math.Max(0, value) : _maxSpin;
    }

    /// <summary>Velocity in metres per second, along the world axes. It stays 0 while the body is kinematic.</summary>
    public Vector3 Velocity
    {
        get => Solid is { IsDynamic: true } solid ? solid.Velocity : _velocity;
        set
        {
            if (_kinematic || !IsSound(value))
                return;
            if (Live is { } solid)
                solid.SetVelocity(value);
            else
                _velocity = value;
        }
    }

    /// <summary>Angular velocity in radians per second, about the world axes. It stays 0 while the body is kinematic.</summary>
    public Vector3 Spin
    {
        get => Solid is { IsDynamic: true } solid ? solid.Spin : _spin;
        set
        {
            if (_kinematic || !IsSound(value))
                return;
            value = Maths.ClampLength(value, _maxSpin);
            if (Live is { } solid)
                solid.SetSpin(value);
            else
                _spin = value;
        }
    }

    /// <summary>Centre of mass in the object's local space. If it was not set, it is calculated from the colliders.</summary>
    public Vector3 CenterOfMass
    {
        get => _centerOfMass ?? FrameToObject(Substance.Center);
        set
        {
            if (!IsSound(value) || _centerOfMass == value)
                return;
            _centerOfMass = value;
            Change(BodyChange.Center);
        }
    }

    /// <summary>
    /// The body's true position. The object may be drawn at a smoothed position. Setting this property moves the body without touching
    /// anything on the way, and cancels an earlier <see cref="Move"/>.
    /// </summary>
    public Vector3 Position
    {
        get
        {
            if (Solid is null)
                return Transform.Position;
            TakeWrittenPose();
            return TruePosition;
        }
        set
        {
            if (!IsSound(value))
                return;
            WantedPosition = null;
            Transform.Position = value;
        }
    }

    public Quaternion Rotation
    {
        get
        {
            if (Solid is null)
                return Transform.Rotation;
            TakeWrittenPose();
            return TrueRotation;
        }
        set
        {
            if (!IsSound(new Vector3(value.X, value.Y, value.Z)) || !IsSound(value.W) || value.LengthSquared() < 1e-6f)
                return;
            WantedRotation = null;
            Transform.Rotation = Quaternion.Normalize(value);
        }
    }

    internal readonly List<WheelCollider> Wheels = [];

    internal void Own(Collider collider)
    {
        Colliders.Add(collider);
        if (collider is not WheelCollider wheel)
            return;
        Wheels.Add(wheel);
        WheelSolver.Add(this);
    }

    internal void Disown(Collider collider)
    {
        Colliders.Remove(collider);
        if (collider is WheelCollider wheel && Wheels.Remove(wheel) && Wheels.Count == 0)
            WheelSolver.Remove(this);
    }

    /// <summary>
    /// The body in the simulation. If the component is running but has no such body yet, reading this property creates it.
    /// </summary>
    internal Solid? Live
    {
        get
        {
            if (Solid is null && Running)
                PhysicsWorld.Refresh();
            return Solid;
        }
    }

    /// <summary>Centre and distribution of the mass, measured in metres from the object's position, along the object's axes.</summary>
    internal Substance Substance => _substance ??= MeasureSubstance();

    /// <summary>Centre of mass, measured in metres from the object's position, along the object's axes.</summary>
    internal Vector3 FrameCenter => _centerOfMass is { } center ? Vector3.Transform(center, Frames.ScaleOf(Transform)) : Substance.Center;

    private Vector3 FrameToObject(Vector3 point) =>
        Matrix4x4.Invert(Frames.ScaleOf(Transform), out var inverse) ? Vector3.Transform(point, inverse) : point;

    private Substance MeasureSubstance()
    {
        var scale = Frames.ScaleOf(Transform);
        var solid = default(Substance);
        var triggers = default(Substance);
        foreach (var collider in Colliders)
        {
            if (!collider.HasShape || !collider.Enabled || !IsActiveBelow(collider.Transform))
                continue;
            var part = collider.Measure().Through(Frames.Below(collider.Transform, Transform) * scale);
            if (collider.IsTrigger)
                triggers += part;
            else
                solid += part;
        }
        return solid.Volume > 0 ? solid : triggers;
    }

    private bool IsActiveBelow(Transform at)
    {
        for (; !ReferenceEquals(at, Transform) && at is not null; at = at.ParentRef!)
            if (!at.Owner.ActiveSelf)
                return false;
        return true;
    }

    /// <summary>Calculates the centre of mass from the current colliders again.</summary>
    public void ResetCenterOfMass()
    {
        _centerOfMass = null;
        _substance = null;
        Change(BodyChange.Center);
    }

    /// <summary>Velocity of a world point that moves with the body.</summary>
    public Vector3 VelocityAt(Vector3 point) => Solid is { IsDynamic: true } solid ? solid.VelocityAt(point) : Velocity;

    /// <summary>Position after the moves that wait for the next physics step.</summary>
    public Vector3 NextPosition => WantedPosition ?? Position;

    /// <summary>Moves the body to this position in the next physics step. A kinematic body pushes everything in its way.</summary>
    public void Move(Vector3 position)
    {
        if (!IsSound(position))
            return;
        WantedPosition = position;
        Change(BodyChange.Move);
    }

    public void Turn(Quaternion rotation)
    {
        if (!IsSound(rotation.X + rotation.Y + rotation.Z + rotation.W) || rotation.LengthSquared() < 1e-6f)
            return;
        WantedRotation = Quaternion.Normalize(rotation);
        Change(BodyChange.Move);
    }

    public void AddForce(Vector3 value, ForceMode mode = ForceMode.Force, bool relative = false)
    {
        if (_kinematic || !IsSound(value) || value == Vector3.Zero)
            return;
        if (relative)
            value = Vector3.Transform(value, Rotation);
        if (mode is ForceMode.Force or ForceMode.Impulse)
            value /= _mass;
        if (Live is not { } solid)
        {
            if (mode is ForceMode.Impulse or ForceMode.VelocityChange)
                _velocity += value;
            return;
        }
        if (mode is ForceMode.Impulse or ForceMode.VelocityChange)
            solid.SetVelocity(solid.Velocity + value);
        else
            solid.Gather(value * Time.Step, Vector3.Zero);
    }

    public void AddTorque(Vector3 value, ForceMode mode = ForceMode.Force, bool relative = false)
    {
        if (_kinematic || !IsSound(value) || value == Vector3.Zero)
            return;
        if (relative)
            value = Vector3.Transform(value, Rotation);
        if (Live is not { } solid)
            return;
        if (mode is ForceMode.Force or ForceMode.Impulse)
            value = solid.InverseInertia(value);
        if (mode is ForceMode.Impulse or ForceMode.VelocityChange)
            Spin = solid.Spin + value;
        else
            solid.Gather(Vector3.Zero, value * Time.Step);
    }

    /// <summary>
    /// Pushes the body away from the centre of an explosion. The force decreases with distance and acts on the nearest point of the body.
    /// </summary>
    public void AddExplosion(float force, Vector3 centre, float radius, float lift = 0)
    {
        if (_kinematic || !IsSound(force) || !IsSound(centre) || Live is not { } solid)
            return;
        PhysicsWorld.Refresh();
        var point = solid.NearestPoint(centre);
        var distance = Vector3.Distance(point, centre);
        if (distance >= radius)
            return;
        var away = Maths.Normalise(point - (centre - new Vector3(0, lift, 0)));
        if (away == Vector3.Zero)
            away = Vector3.UnitY;
        var push = away * (force * (1 - distance / radius) * Time.Step);
        solid.Gather(push / _mass, solid.InverseInertia(Vector3.Cross(point - solid.Center, push)));
    }

    internal override bool IsSimulated => Solid is not null;

    private protected override bool IsDynamic => !_kinematic;

    private protected override MovingBody? FindCarrier() => Transform.ParentRef?.Owner.Above<Body>();

    private protected override void Announce() => PhysicsWorld.Changed(this);

    private protected override void EnterWorld() => PhysicsWorld.Begin(this);

    private protected override void LeaveWorld() => PhysicsWorld.Lost(this);

    private protected override void Apply(BodyChange changes) => PhysicsWorld.Apply(this, Solid!, changes);

    private protected override bool TakeDrawnPose(PoseChange parts)
    {
        var position = TruePosition;
        var rotation = TrueRotation;
        if ((parts & PoseChange.Position) != 0)
            TruePosition = FormerPosition = DrawnPlace;
        if ((parts & PoseChange.Rotation) != 0)
            TrueRotation = FormerRotation = DrawnTurn;
        return position != TruePosition || rotation != TrueRotation;
    }

    internal override void ShowTruePose() => Show(TruePosition, TrueRotation);

    internal override void ShowBetween(float share) =>
        Show(Vector3.Lerp(FormerPosition, TruePosition, share), Quaternion.Slerp(FormerRotation, TrueRotation, share));

    internal override void ShowAhead(float seconds)
    {
        var spin = Spin;
        var angle = spin.Length() * seconds;
        var rotation = angle > 1e-6f
            ? Quaternion.Normalize(Quaternion.CreateFromAxisAngle(Vector3.Normalize(spin), angle) * TrueRotation)
            : TrueRotation;
        Show(TruePosition + Velocity * seconds, rotation);
    }

    internal override void TakeStep()
    {
        if (!ShowsMove)
        {
            FormerPosition = TruePosition;
            FormerRotation = TrueRotation;
        }
        TruePosition = Solid!.Position;
        TrueRotation = Solid.Rotation;
    }

    internal override void ComeToRest()
    {
        if (Solid is null)
            return;
        Solid.Rest();
        FormerPosition = TruePosition;
        FormerRotation = TrueRotation;
        ShowTruePose();
    }

    internal void Begin(Solid solid)
    {
        Solid = solid;
        Joints.IsStale = true;
        WatchPose();
    }

    internal void End()
    {
        if (Solid is null)
            return;
        if (!_kinematic)
        {
            _velocity = Solid.Velocity;
            _spin = Solid.Spin;
        }
        Solid = null;
        Joints.IsStale = true;
        LeavePose();
    }

    /// <summary>Returns the velocities that were set while the body was not in the simulation, and clears them.</summary>
    internal (Vector3 Velocity, Vector3 Spin) TakeKeptMotion()
    {
        var kept = (_velocity, _spin);
        _velocity = _spin = Vector3.Zero;
        return kept;
    }

    internal override void Left()
    {
        if (Gone)
            PhysicsWorld.Lost(this);
        else
            Change(BodyChange.Presence);
    }

    internal override void Removed()
    {
        if (Solid is not null)
            PhysicsWorld.Lost(this);
        foreach (var collider in Colliders.ToArray())
            collider.Rehome();
        if (!Owner.Gone)
            RehomeBelow(Transform);
    }

    internal override void CopySettings(Component original, CopyMap map)
    {
        base.CopySettings(original, map);
        var other = (Body)original;
        _mass = other._mass;
        _drag = other._drag;
        _angularDrag = other._angularDrag;
        _maxSpin = other._maxSpin;
        _useGravity = other._useGravity;
        _kinematic = other._kinematic;
        _fastMotion = other._fastMotion;
        _constraints = other._constraints;
        _centerOfMass = other._centerOfMass;
    }
}
