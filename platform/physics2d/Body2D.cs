namespace Stage;

/// <summary>
/// Moves its object in the xy plane by physics. The 2D colliders of the object and its children belong to the body, except those below
/// another 2D body.
/// </summary>
public sealed class Body2D : MovingBody
{
    internal readonly List<Collider2D> Owned = [];

    /// <summary>The body in the simulation, or null while it is not simulated.</summary>
    internal Solid2D? Solid;

    /// <summary>Poses at the end of the last two steps, angles in radians.</summary>
    internal Vector2 TruePosition, FormerPosition;
    internal float TrueAngle, FormerAngle;

    private Vector2? _wantedPosition;
    private float? _wantedAngle;

    /// <summary>Depth (z) and tilt of the object, which 2D physics does not change.</summary>
    private float _depth;
    private Quaternion _tilt = Quaternion.Identity;

    private BodyKind2D _kind;
    private bool _simulated = true;
    private float _mass = 1;
    private float _drag;
    private float _angularDrag = 0.05f;
    private float _gravityScale = 1;
    private Freeze2D _constraints;
    private Vector2 _velocity;
    private float _spin;
    private Vector2? _centerOfMass;

    public BodyKind2D Kind
    {
        get => _kind;
        set
        {
            if (_kind == value)
                return;
            TakeWrittenPose();
            _kind = value;
            _velocity = Vector2.Zero;
            _spin = 0;
            if (Solid is null)
                return;
            // Moves the object to the body's true pose first, because the object may be drawn at a pose between two physics steps.
            ShowTruePose();
            FormerPosition = TruePosition;
            FormerAngle = TrueAngle;
            PhysicsWorld2D.SwitchMotion(this);
        }
    }

    /// <summary>
    /// If true, forces don't move the body. It moves only by its own velocity, or when game code moves its object. Changing this value
    /// stops the body.
    /// </summary>
    public bool Kinematic
    {
        get => _kind == BodyKind2D.Kinematic;
        set => Kind = value ? BodyKind2D.Kinematic : _kind == BodyKind2D.Kinematic ? BodyKind2D.Dynamic : _kind;
    }

    /// <summary>Whether the body is simulated. If false, its colliders and joints have no effect.</summary>
    public bool Simulated
    {
        get => _simulated;
        set
        {
            if (_simulated == value)
                return;
            _simulated = value;
            Change(BodyChange.Presence);
        }
    }

    internal override bool TakesPart => Running && _simulated;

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

    /// <summary>Fraction of its speed that the body loses per second. Applied in each step.</summary>
    public float Drag
    {
        get => _drag;
        set
        {
            _drag = IsSound(value) ? Math.Max(0, value) : _drag;
            Solid?.SetDrag(_drag, _angularDrag);
        }
    }

    public float AngularDrag
    {
        get => _angularDrag;
        set
        {
            _angularDrag = IsSound(value) ? Math.Max(0, value) : _angularDrag;
            Solid?.SetDrag(_drag, _angularDrag);
        }
    }

    public float GravityScale
    {
        get => _gravityScale;
        set
        {
            if (_gravityScale == value || !IsSound(value))
                return;
            _gravityScale = value;
            Solid?.Wake();
        }
    }

    public Freeze2D Constraints
    {
        get => _constraints;
        set
        {
            if (_constraints == value)
                return;
            _constraints = value;
            Change(BodyChange.Mass);
        }
    }

    /// <summary>
    /// Whether this body also hits other moving bodies when it is so fast that it would pass through them within a step. Collisions with
    /// the level are always detected.
    /// </summary>
    public bool FastMotion { get; set; }

    /// <summary>Velocity in units per second.</summary>
    public Vector2 Velocity
    {
        get => Solid is { IsDynamic: true } solid ? solid.Velocity : _velocity;
        set
        {
            if (_kind == BodyKind2D.Static || !IsSound(value))
                return;
            if (_kind == BodyKind2D.Dynamic && Live is { } solid)
                solid.Velocity = value;
            else
                _velocity = value;
        }
    }

    /// <summary>Angular velocity in degrees per second, positive counter-clockwise.</summary>
    public float AngularVelocity
    {
        get => (Solid is { IsDynamic: true } solid ? solid.Spin : _spin) * Plane2D.Degrees;
        set
        {
            if (_kind == BodyKind2D.Static || !IsSound(value))
                return;
            if (_kind == BodyKind2D.Dynamic && Live is { } solid)
                solid.Spin = value * Plane2D.Radians;
            else
                _spin = value * Plane2D.Radians;
        }
    }

    /// <summary>Centre of mass in the object's space. Calculated from the colliders until it is set.</summary>
    public Vector2 CenterOfMass
    {
        get => _centerOfMass ?? FrameToObject(Live?.OwnCenter ?? Vector2.Zero);
        set
        {
            if (!IsSound(value) || _centerOfMass == value)
                return;
            _centerOfMass = value;
            Change(BodyChange.Mass);
        }
    }

    /// <summary>Centre of mass in the space of the simulated body, which has the object's position and angle but not its scale.</summary>
    internal Vector2? FrameCenter => _centerOfMass is { } center
        ? Plane2D.Flat(Vector3.Transform(new Vector3(center, 0), Collider2D.FrameOf(this)))
        : null;

    private Vector2 FrameToObject(Vector2 point) =>
        Matrix4x4.Invert(Collider2D.FrameOf(this), out var inverse)
            ? Plane2D.Flat(Vector3.Transform(new Vector3(point, 0), inverse))
            : point;

    /// <summary>
    /// The body's exact position after the last physics step. The object itself may be drawn between two steps. Setting the position moves
    /// the body there at once, and cancels an earlier <see cref="Move"/>.
    /// </summary>
    public Vector2 Position
    {
        get
        {
            if (Solid is null)
                return Plane2D.Flat(Transform.Position);
            TakeWrittenPose();
            return TruePosition;
        }
        set
        {
            if (!IsSound(value))
                return;
            _wantedPosition = null;
            Transform.Position = new Vector3(value, Solid is null ? Transform.Position.Z : _depth);
        }
    }

    /// <summary>
    /// Rotation in degrees, positive counter-clockwise. Setting it turns the body at once, and cancels an earlier <see cref="Turn"/>.
    /// </summary>
    public float Rotation
    {
        get
        {
            if (Solid is null)
                return Plane2D.AngleOf(Transform.Rotation) * Plane2D.Degrees;
            TakeWrittenPose();
            return TrueAngle * Plane2D.Degrees;
        }
        set
        {
            if (!IsSound(value))
                return;
            _wantedAngle = null;
            Transform.Rotation = Plane2D.Turn(value * Plane2D.Radians) * (Solid is null ? Plane2D.TiltOf(Transform.Rotation) : _tilt);
        }
    }

    /// <summary>All colliders that belong to this body, in a new array.</summary>
    public Collider2D[] Colliders => [.. Owned];

    /// <summary>Whether a solid collider of this body touches a collider on one of the layers in the mask.</summary>
    public bool Touches(int mask)
    {
        PhysicsWorld2D.Refresh();
        return Solid is { } solid && solid.Touches(mask);
    }

    /// <summary>The body in the simulation. Created immediately if the component is running.</summary>
    internal Solid2D? Live
    {
        get
        {
            if (Solid is null && TakesPart)
                PhysicsWorld2D.Refresh();
            return Solid;
        }
    }

    /// <summary>
    /// Moves the body to a position in the next step. Until then, the old position can be read. A kinematic body pushes everything in its
    /// way.
    /// </summary>
    public void Move(Vector2 position)
    {
        if (!IsSound(position))
            return;
        _wantedPosition = position;
        Change(BodyChange.Move);
    }

    /// <summary>Turns the body to the given rotation, in degrees, during the next physics step.</summary>
    public void Turn(float rotation)
    {
        if (!IsSound(rotation))
            return;
        _wantedAngle = rotation * Plane2D.Radians;
        Change(BodyChange.Move);
    }

    /// <summary>Returns the requested position and angle, and clears the request.</summary>
    internal (Vector2 Position, float Angle) TakeWantedPose()
    {
        var wanted = (_wantedPosition ?? TruePosition, _wantedAngle ?? TrueAngle);
        _wantedPosition = null;
        _wantedAngle = null;
        return wanted;
    }

    /// <summary>Applies a force at the centre of mass.</summary>
    public void AddForce(Vector2 value, ForceMode mode = ForceMode.Force, bool relative = false)
    {
        if (_kind != BodyKind2D.Dynamic || !IsSound(value) || value == Vector2.Zero)
            return;
        if (relative)
            value = Plane2D.Rotate(value, Rotation * Plane2D.Radians);
        if (mode is ForceMode.Acceleration or ForceMode.VelocityChange)
            value *= _mass;
        var atOnce = mode is ForceMode.Impulse or ForceMode.VelocityChange;
        if (Live is { } solid)
            solid.Push(value, solid.Center, atOnce);
        else if (atOnce)
            _velocity += value / _mass;
    }

    /// <summary>Applies a force at a world point. Away from the centre of mass, it also rotates the body.</summary>
    public void AddForceAt(Vector2 value, Vector2 point, ForceMode mode = ForceMode.Force)
    {
        if (_kind != BodyKind2D.Dynamic || !IsSound(value) || !IsSound(point) || value == Vector2.Zero || Live is not { } solid)
            return;
        if (mode is ForceMode.Acceleration or ForceMode.VelocityChange)
            value *= _mass;
        solid.Push(value, point, mode is ForceMode.Impulse or ForceMode.VelocityChange);
    }

    /// <summary>
    /// Applies a torque in newton metres. In modes that ignore the mass, the value is an angular acceleration or a change of the angular
    /// velocity, in degrees.
    /// </summary>
    public void AddTorque(float value, ForceMode mode = ForceMode.Force)
    {
        if (_kind != BodyKind2D.Dynamic || !IsSound(value) || value == 0 || Live is not { } solid)
            return;
        if (mode is ForceMode.Acceleration or ForceMode.VelocityChange)
            value *= Plane2D.Radians * solid.Inertia;
        solid.Twist(value, mode is ForceMode.Impulse or ForceMode.VelocityChange);
    }

    private bool IsSound(Vector2 value) => IsSound(value.X + value.Y);

    internal override bool IsSimulated => Solid is not null;

    private protected override bool IsDynamic => _kind == BodyKind2D.Dynamic;

    private protected override MovingBody? FindCarrier() => Transform.ParentRef?.Owner.Above<Body2D>();

    private protected override void Announce() => PhysicsWorld2D.Changed(this);

    private protected override void EnterWorld() => PhysicsWorld2D.Begin(this);

    private protected override void LeaveWorld() => PhysicsWorld2D.Lost(this);

    private protected override void Apply(BodyChange changes) => PhysicsWorld2D.Apply(this, Solid!, changes);

    private protected override bool TakeDrawnPose(PoseChange parts)
    {
        var position = TruePosition;
        var angle = TrueAngle;
        if ((parts & PoseChange.Position) != 0)
        {
            TruePosition = FormerPosition = Plane2D.Flat(DrawnPlace);
            _depth = DrawnPlace.Z;
        }
        if ((parts & PoseChange.Rotation) != 0)
        {
            // Angles that differ by full turns are equivalent. Uses the one nearest to the previous angle, because joints count full turns.
            TrueAngle = FormerAngle = angle + MathF.IEEERemainder(Plane2D.AngleOf(DrawnTurn) - angle, MathF.Tau);
            _tilt = Plane2D.TiltOf(DrawnTurn);
        }
        return position != TruePosition || angle != TrueAngle;
    }

    private void Show(Vector2 position, float angle) => Show(new Vector3(position, _depth), Plane2D.Turn(angle) * _tilt);

    internal override void ShowTruePose() => Show(TruePosition, TrueAngle);

    internal override void ShowBetween(float share) =>
        Show(Vector2.Lerp(FormerPosition, TruePosition, share), Maths.LerpUnclamped(FormerAngle, TrueAngle, share));

    internal override void ShowAhead(float seconds) =>
        Show(TruePosition + Velocity * seconds, TrueAngle + AngularVelocity * Plane2D.Radians * seconds);

    internal override void TakeStep()
    {
        if (!ShowsMove)
        {
            FormerPosition = TruePosition;
            FormerAngle = TrueAngle;
        }
        TruePosition = Solid!.Position;
        TrueAngle = Solid.Angle;
    }

    internal override void ComeToRest()
    {
        if (Solid is not { IsDynamic: true } solid)
            return;
        TruePosition = FormerPosition = solid.Position;
        TrueAngle = FormerAngle = solid.Angle;
        ShowTruePose();
    }

    /// <summary>Copies the pose of the object to the body before the body enters the simulation.</summary>
    internal void Stand()
    {
        var place = Transform.Position;
        TruePosition = FormerPosition = Plane2D.Flat(place);
        TrueAngle = FormerAngle = Plane2D.AngleOf(Transform.Rotation);
        _depth = place.Z;
        _tilt = Plane2D.TiltOf(Transform.Rotation);
    }

    internal void Begin(Solid2D solid)
    {
        Solid = solid;
        Joints2D.IsStale = true;
        WatchPose();
    }

    internal void End()
    {
        if (Solid is null)
            return;
        if (_kind == BodyKind2D.Dynamic)
        {
            _velocity = Solid.Velocity;
            _spin = Solid.Spin;
        }
        Solid = null;
        Joints2D.IsStale = true;
        LeavePose();
    }

    /// <summary>Returns velocities that were set while the body was not in the simulation.</summary>
    internal (Vector2 Velocity, float Spin) TakeKeptMotion()
    {
        var kept = (_velocity, _spin);
        _velocity = Vector2.Zero;
        _spin = 0;
        return kept;
    }

    internal override void Left()
    {
        if (Gone)
            PhysicsWorld2D.Lost(this);
        else
            Change(BodyChange.Presence);
    }

    internal override void Removed()
    {
        if (Solid is not null)
            PhysicsWorld2D.Lost(this);
        foreach (var collider in Colliders)
            collider.Rehome();
        if (!Owner.Gone)
            RehomeBelow(Transform);
    }

    internal override void CopySettings(Component original, CopyMap map)
    {
        base.CopySettings(original, map);
        var other = (Body2D)original;
        _kind = other._kind;
        _simulated = other._simulated;
        _mass = other._mass;
        _drag = other._drag;
        _angularDrag = other._angularDrag;
        _gravityScale = other._gravityScale;
        FastMotion = other.FastMotion;
        _constraints = other._constraints;
        _centerOfMass = other._centerOfMass;
    }
}
