namespace Stage;

/// <summary>A shape that belongs to the nearest body above it, or else to the level.</summary>
public abstract class Collider : Component, IPoseWatcher, ITouching
{
    private bool _isTrigger;
    private PhysicsMaterial? _material;
    private bool _placed;
    private int _departures;
    private HashSet<Collider>? _ignored;

    /// <summary>The collider in the simulation.</summary>
    internal Part? Part;

    internal Body? NearestBody;

    internal ColliderChange Changes;

    /// <summary>Whether the collider only reports what is inside it, and stops nothing.</summary>
    public bool IsTrigger
    {
        get => _isTrigger;
        set
        {
            if (_isTrigger == value)
                return;
            _isTrigger = value;
            Change(ColliderChange.Kind);
        }
    }

    /// <summary>Material of the surface. Null means a friction of 0.6 and no bounce.</summary>
    public PhysicsMaterial? Material
    {
        get => _material;
        set
        {
            if (ReferenceEquals(_material, value))
                return;
            _material = value.OrNone();
            // Objects that lay still on a rough surface may start to slide.
            Part?.Solid.World.WakeAround(Part.Solid);
        }
    }

    /// <summary>The body to which the collider belongs. Null for level geometry.</summary>
    public Body? Body => _placed ? NearestBody.OrNone() : FindBody();

    /// <summary>Bounding box in world space. Empty while the collider is not in the simulation.</summary>
    public Bounds Bounds
    {
        get
        {
            PhysicsWorld.Refresh();
            return Part?.Bounds ?? new Bounds(Transform.Position, Vector3.Zero);
        }
    }

    /// <summary>The point of the shape nearest to the given one. A point inside the shape is returned unchanged.</summary>
    public Vector3 NearestPoint(Vector3 point)
    {
        PhysicsWorld.Refresh();
        return Part?.NearestPoint(point) ?? Transform.Position;
    }

    /// <summary>The point of the box around the shape that is nearest to another.</summary>
    public Vector3 NearestPointOfBounds(Vector3 point) => Bounds.Nearest(point);

    /// <summary>Whether a value is finite. If not, the caller keeps the old value.</summary>
    private protected bool IsSound(float value) => NearestBody?.IsSound(value) ?? float.IsFinite(value);

    /// <summary>Whether the collider takes part in contacts, triggers and casts.</summary>
    internal virtual bool HasShape => true;

    /// <summary>Volume, centre and second moments of the shape, in its own space.</summary>
    internal abstract Substance Measure();

    internal bool Ignores(Collider other) => _ignored is not null && _ignored.Contains(other);

    /// <summary>Ignores another collider, or stops ignoring it. Returns false if this changes nothing.</summary>
    internal bool Ignore(Collider other, bool on)
    {
        if (!on)
            return _ignored is not null && _ignored.Remove(other) | other._ignored!.Remove(this);
        (other._ignored ??= []).Add(this);
        return (_ignored ??= []).Add(other);
    }

    internal void Change(ColliderChange change)
    {
        if (!_placed || Gone)
            return;
        if (Changes == ColliderChange.None)
            PhysicsWorld.Changed(this);
        Changes |= change;
    }

    private protected void Reshape(ref Vector3 measure, Vector3 value)
    {
        if (IsSound(value.X + value.Y + value.Z))
            Reshape<Vector3>(ref measure, value);
    }

    private protected void Reshape(ref float measure, float value)
    {
        if (IsSound(value))
            Reshape<float>(ref measure, value);
    }

    private protected void Reshape<T>(ref T measure, T value) where T : IEquatable<T>
    {
        if (measure.Equals(value))
            return;
        measure = value;
        Change(ColliderChange.Place);
    }

    int ITouching.Departures => _departures;

    SceneObject? ITouching.BodyObject => NearestBody?.Owner;

    bool ITouching.CanBePushed => NearestBody is { Kinematic: false };

    void IPoseWatcher.PoseWritten(PoseChange change) => ObjectMoved(Owner);

    /// <summary>Updates the colliders of an object that has moved. They are level geometry and share one watcher.</summary>
    internal static void ObjectMoved(SceneObject target)
    {
        for (var i = 0; i < target.PartCount; i++)
        {
            if (target.Parts[i] is Collider collider)
                collider.Change(ColliderChange.Place);
            else if (target.Parts[i] is Collider2D flat)
                flat.Change(ColliderChange.Place);
        }
    }

    /// <summary>
    /// Makes a collider follow its object. An object with a body in 2D or 3D physics keeps its watcher, even if it is level geometry in
    /// the other.
    /// </summary>
    internal static void WatchLevel(Transform at, IPoseWatcher collider)
    {
        if (at.Watcher is not MovingBody)
            at.Watcher = collider;
    }

    internal Body? FindBody()
    {
        for (var at = Transform; at is not null; at = at.ParentRef)
            for (var i = 0; i < at.Owner.PartCount; i++)
                if (at.Owner.Parts[i] is Body { Gone: false } body)
                    return body;
        return null;
    }

    internal void Rehome()
    {
        if (!_placed || Gone)
            return;
        var body = FindBody();
        if (ReferenceEquals(body, NearestBody))
        {
            Change(ColliderChange.Place);
            return;
        }
        NearestBody?.Disown(this);
        NearestBody = body;
        body?.Own(this);
        Change(ColliderChange.Kind);
    }

    internal override void Placed()
    {
        _placed = true;
        NearestBody = FindBody();
        NearestBody?.Own(this);
    }

    internal override void ParentsChanged() => Rehome();

    internal override void Entered() => Change(ColliderChange.Kind);

    internal override void Left()
    {
        _departures++;
        if (Gone)
            PhysicsWorld.Lost(this);
        else
            Change(ColliderChange.Kind);
    }

    internal override void Removed()
    {
        NearestBody?.Disown(this);
        if (Part is not null)
            PhysicsWorld.Lost(this);
        if (_ignored is null)
            return;
        foreach (var other in _ignored)
            other._ignored!.Remove(this);
        _ignored = null;
    }

    internal override void CopySettings(Component original, CopyMap map)
    {
        base.CopySettings(original, map);
        var other = (Collider)original;
        _isTrigger = other._isTrigger;
        _material = other._material;
    }
}
