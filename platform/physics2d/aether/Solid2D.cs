using nkast.Aether.Physics2D.Dynamics;
using RawBody = nkast.Aether.Physics2D.Dynamics.Body;

namespace Stage;

/// <summary>
/// A body in the physics library. Each <see cref="Body2D"/> has one, and so has each collider without a <see cref="Body2D"/>.
/// </summary>
internal sealed class Solid2D
{
    /// <summary>A body is fast if it moves farther than this fraction of its own length in a step.</summary>
    private const float FarMovement = 0.3f;

    public readonly Simulation2D World;
    public readonly Body2D? Body;
    public readonly RawBody Raw;
    public readonly List<Form2D> Forms = [];

    /// <summary>Converts positions from the space of the body's object to the space of the simulated body.</summary>
    public Matrix4x4 Frame = Matrix4x4.Identity;

    /// <summary>Position of a kinematic body at the end of the last step.</summary>
    public Vector2 StoodAt;
    public float StoodTurned;

    /// <summary>Whether a kinematic body moves to a new pose in this step.</summary>
    public bool Sweeps;

    /// <summary>Pose before the current step.</summary>
    public Place2D Before { get; private set; }

    private Vector2 _velocityBefore, _centerBefore;
    private float _spinBefore;

    /// <summary>
    /// True until the body's first physics step. Colliders that are added later don't change its centre of mass and its inertia.
    /// </summary>
    private bool _isFresh = true;

    private float _unitInertia = 1;

    /// <summary>Smallest width and height of the solid shapes, in the body's own space.</summary>
    private Vector2 _minSize;

    public Solid2D(Simulation2D world, Body2D? body, Vector2 position, float angle)
    {
        World = world;
        Body = body;
        Raw = new RawBody { Tag = this, Position = position.Raw(), Rotation = angle, BodyType = BodyType.Static };
        StoodAt = position;
        StoodTurned = angle;
    }

    public bool IsDynamic => Raw.BodyType == BodyType.Dynamic;

    public bool IsStatic => Raw.BodyType == BodyType.Static;

    public bool IsAwake => Raw.Awake;

    public Vector2 Position => Raw.Position.Plain();

    /// <summary>The angle in radians. It also counts full turns, so it can be larger than one turn.</summary>
    public float Angle => Raw.Rotation;

    public Place2D Place
    {
        get
        {
            Raw.GetTransform(out var place);
            return new Place2D(place.p.Plain(), place.q.R, place.q.i);
        }
    }

    public Vector2 Center => Raw.WorldCenter.Plain();

    /// <summary>The centre of mass calculated from the colliders, in the body's own space.</summary>
    public Vector2 OwnCenter { get; private set; }

    /// <summary>Moment of inertia about the centre of mass.</summary>
    public float Inertia => _unitInertia * (Body?.Mass ?? 1);

    public Vector2 Velocity
    {
        get => Raw.LinearVelocity.Plain();
        set
        {
            Raw.LinearVelocity = value.Raw();
            Raw.Awake = true;
        }
    }

    /// <summary>Angular velocity in radians per second.</summary>
    public float Spin
    {
        get => Raw.AngularVelocity;
        set
        {
            Raw.AngularVelocity = value;
            Raw.Awake = true;
        }
    }

    /// <summary>Velocity of a point at the beginning of the step, before anything was hit.</summary>
    public Vector2 VelocityBefore(Vector2 point) => _velocityBefore + Plane2D.Cross(_spinBefore, point - _centerBefore);

    public void Wake() => Raw.Awake = true;

    /// <summary>Wakes the body and everything that it touches.</summary>
    public void Disturb()
    {
        Wake();
        for (var edge = Raw.ContactList; edge is not null; edge = edge.Next)
            edge.Other.Awake = true;
    }

    public void SetKind(BodyKind2D kind)
    {
        Raw.BodyType = kind switch
        {
            BodyKind2D.Dynamic => BodyType.Dynamic,
            BodyKind2D.Kinematic => BodyType.Kinematic,
            _ => BodyType.Static,
        };
        Raw.ResetDynamics();
        Sweeps = false;
        if (kind == BodyKind2D.Dynamic)
            Measure();
        Weigh();
    }

    public void SetDrag(float linear, float angular)
    {
        Raw.LinearDamping = linear;
        Raw.AngularDamping = angular;
    }

    /// <summary>Measures centre of mass and inertia from the solid colliders, or from the triggers if there are no solid ones.</summary>
    public void Measure()
    {
        if (!Measure(triggers: false) && !Measure(triggers: true))
        {
            OwnCenter = Vector2.Zero;
            _unitInertia = 1;
        }
    }

    private bool Measure(bool triggers)
    {
        var area = 0f;
        var inertia = 0f;
        var center = Vector2.Zero;
        foreach (var form in Forms)
        {
            if (form.IsTrigger != triggers)
                continue;
            foreach (var fixture in form.Fixtures)
            {
                var data = fixture.Shape.MassData;
                area += data.Mass;
                inertia += data.Inertia;
                center += data.Centroid.Plain() * data.Mass;
            }
        }
        if (area <= 0)
            return false;
        OwnCenter = center / area;
        _unitInertia = Math.Max(1e-6f, inertia / area - OwnCenter.LengthSquared());
        return true;
    }

    /// <summary>Sets the body's own mass again, because the physics library recalculates it whenever the shapes change.</summary>
    public void Weigh()
    {
        if (Body is null || !IsDynamic)
            return;
        Raw.FixedRotation = (Body.Constraints & Freeze2D.Rotation) != 0;
        var center = Body.FrameCenter ?? OwnCenter;
        Raw.Mass = Body.Mass;
        Raw.LocalCenter = center.Raw();
        // The physics library expects the inertia about the body's origin, not about its centre of mass.
        Raw.Inertia = Inertia + Body.Mass * center.LengthSquared();
    }

    public void FormsChanged()
    {
        _minSize = new Vector2(float.MaxValue);
        foreach (var form in Forms)
            if (!form.IsTrigger)
                _minSize = Vector2.Min(_minSize, form.MinSize);
        if (_isFresh)
            Measure();
        Weigh();
    }

    public void Push(Vector2 value, Vector2 point, bool atOnce)
    {
        if (atOnce)
            Raw.ApplyLinearImpulse(value.Raw(), point.Raw());
        else
            Raw.ApplyForce(value.Raw(), point.Raw());
    }

    public void Twist(float value, bool atOnce)
    {
        if (atOnce)
            Raw.ApplyAngularImpulse(value);
        else
            Raw.ApplyTorque(value);
    }

    public void SetPose(Vector2 position, float angle)
    {
        if (IsStatic)
            Disturb();
        Raw.SetTransform(position.Raw(), angle);
    }

    /// <summary>
    /// Moves a kinematic body from its old pose to the new one during the next step, so that it pushes everything in its way.
    /// </summary>
    public void Sweep(Vector2 position, float angle)
    {
        Raw.SetTransform(StoodAt.Raw(), StoodTurned);
        Raw.LinearVelocity = ((position - StoodAt) / Time.Step).Raw();
        Raw.AngularVelocity = (angle - StoodTurned) / Time.Step;
        Raw.Awake = true;
    }

    public void Stand(Vector2 position, float angle)
    {
        StoodAt = position;
        StoodTurned = angle;
        if (Position != position || Angle != angle)
            Raw.SetTransform(position.Raw(), angle);
        Raw.ResetDynamics();
    }

    /// <summary>
    /// Prepares the body for the next step. Returns true if the body is so fast that contacts must be searched for along its path, and not
    /// only where it is at the end of the step.
    /// </summary>
    public bool BeforeStep()
    {
        _isFresh = false;
        Before = Place;
        _velocityBefore = Velocity;
        _spinBefore = Spin;
        _centerBefore = Center;
        if (!IsDynamic || !IsAwake)
            return false;
        var scale = Body!.GravityScale;
        Raw.IgnoreGravity = scale != 1;
        if (scale is not (1 or 0))
            Push(PhysicsWorld2D.Gravity * (scale * Body.Mass), Center, atOnce: false);
        var isHasty = IsHasty;
        Raw.IsBullet = isHasty && Body.FastMotion;
        return Raw.IsBullet || isHasty && (Velocity * Time.Step).Length() > World.ThinnestGround / 2;
    }

    /// <summary>
    /// Whether the body moves so far in this step, compared with its length, that it could pass through something.
    /// </summary>
    private bool IsHasty
    {
        get
        {
            var movement = Vector2.Abs(Plane2D.Rotate(Velocity, -Angle)) * Time.Step;
            return movement.LengthSquared() > Vector2.Dot(movement, _minSize) * FarMovement;
        }
    }

    /// <summary>Undoes movement along frozen axes, because the physics library can't freeze them.</summary>
    public void HoldAxes()
    {
        var held = Body!.Constraints & (Freeze2D.X | Freeze2D.Y);
        if (held == 0 || !IsDynamic || !IsAwake)
            return;
        var position = Position;
        var velocity = Velocity;
        if ((held & Freeze2D.X) != 0)
        {
            position.X = Before.Origin.X;
            velocity.X = 0;
        }
        if ((held & Freeze2D.Y) != 0)
        {
            position.Y = Before.Origin.Y;
            velocity.Y = 0;
        }
        Raw.SetTransform(position.Raw(), Angle);
        Raw.LinearVelocity = velocity.Raw();
    }

    public bool Touches(int mask)
    {
        for (var edge = Raw.ContactList; edge is not null; edge = edge.Next)
        {
            var contact = edge.Contact;
            if (!contact.IsTouching || !contact.Enabled)
                continue;
            var other = Form2D.Of(contact.FixtureA.Body == Raw ? contact.FixtureB : contact.FixtureA);
            if ((mask & 1 << other.Collider.Owner.Layer) != 0)
                return true;
        }
        return false;
    }
}
