namespace Stage;

/// <summary>
/// A shape that other objects can hit. It belongs to the body on its object or the nearest parent, or to the level if there is none.
/// </summary>
public abstract class Collider : Component, IPoseWatcher, ITouching
{
    private bool _isTrigger;
    private PhysicsMaterial? _material;
    private bool _placed;
    private int _departures;
    private HashSet<Collider>? _ignored;

    /// <summary>What stands for this collider in the physics simulation. Null while the collider takes no part in the simulation.</summary>
    internal Part? Part;

    internal Body? NearestBody;

    internal ColliderChange Changes;

    /// <summary>Whether other objects can pass through the collider. It then only reports what is inside it.</summary>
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
            // Wakes the objects nearby, because they may start to slide on the new material.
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

    public Vector3 NearestPointOfBounds(Vector3 point) => Bounds.Nearest(point);

    /// <summary>Whether a value is finite. If not, the caller keeps the old value.</summary>
    private protected bool IsSound(float value) => NearestBody?.IsSound(value) ?? float.IsFinite(value);

    /// <summary>Whether the collider takes part in contacts, triggers and casts.</summary>
    internal virtual bool HasShape => true;

    /// <summary>Returns the volume and the distribution of the mass, in the collider's local space.</summary>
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

    /// <summary>Updates all colliders of a level object that has moved.</summary>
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
    /// Makes a collider of the level follow its object. An object can only notify one watcher: if it already notifies a body in 2D or 3D
    /// physics, that body stays.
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
