namespace Stage;

/// <summary>
/// A 2D collision shape. It belongs to the nearest 2D body on its object or the object's parents. Without such a body, it is part of the
/// level.
/// </summary>
public abstract class Collider2D : Component, IPoseWatcher, ITouching
{
    private bool _isTrigger;
    private PhysicsMaterial2D? _material;
    private Vector2 _offset;
    private bool _placed;
    private int _departures;
    private HashSet<Collider2D>? _ignored;

    /// <summary>The collider in the simulation.</summary>
    internal Form2D? Form;

    internal Body2D? NearestBody;

    internal ColliderChange Changes;

    /// <summary>Whether the collider only reports what is inside it and lets everything pass through.</summary>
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

    /// <summary>Material of the surface. Null means a friction of 0.4 and no bounce.</summary>
    public PhysicsMaterial2D? Material
    {
        get => _material;
        set
        {
            if (ReferenceEquals(_material, value))
                return;
            _material = value.OrNone();
            // Wakes the objects that touch this collider, because they may start to slide on the new material.
            Form?.Solid.Disturb();
        }
    }

    /// <summary>Centre of the shape in the object's space.</summary>
    public Vector2 Offset
    {
        get => _offset;
        set => Reshape(ref _offset, value);
    }

    /// <summary>The body to which the collider belongs. Null for level geometry.</summary>
    public Body2D? Body => _placed ? NearestBody.OrNone() : FindBody();

    /// <summary>Bounding box in world space. Empty while the collider is not in the simulation.</summary>
    public Bounds Bounds
    {
        get
        {
            PhysicsWorld2D.Refresh();
            return Form?.Bounds ?? new Bounds(Transform.Position, Vector3.Zero);
        }
    }

    /// <summary>The point of the shape nearest to the given one. A point inside the shape is returned unchanged.</summary>
    public Vector2 NearestPoint(Vector2 point)
    {
        PhysicsWorld2D.Refresh();
        return Form?.NearestPoint(point) ?? Plane2D.Flat(Transform.Position);
    }

    /// <summary>Adds the collider's shape to the outline, in the object's own space.</summary>
    internal abstract void Draw(Outline2D outline);

    internal bool Ignores(Collider2D other) => _ignored is not null && _ignored.Contains(other);

    internal void Ignore(Collider2D other, bool on)
    {
        if (on)
        {
            (other._ignored ??= []).Add(this);
            (_ignored ??= []).Add(other);
            return;
        }
        _ignored?.Remove(other);
        other._ignored?.Remove(this);
    }

    internal void Change(ColliderChange change)
    {
        if (!_placed || Gone)
            return;
        if (Changes == ColliderChange.None)
            PhysicsWorld2D.Changed(this);
        Changes |= change;
    }

    private protected void Reshape(ref Vector2 measure, Vector2 value)
    {
        if (!float.IsFinite(value.X + value.Y) || measure == value)
            return;
        measure = value;
        Change(ColliderChange.Kind);
    }

    private protected void Reshape(ref float measure, float value)
    {
        if (!float.IsFinite(value) || measure == value)
            return;
        measure = value;
        Change(ColliderChange.Kind);
    }

    private protected void Reshape(ref Vector2[] points, Vector2[] value)
    {
        points = value;
        Change(ColliderChange.Kind);
    }

    int ITouching.Departures => _departures;

    SceneObject? ITouching.BodyObject => NearestBody?.Owner;

    bool ITouching.CanBePushed => NearestBody is { Kind: BodyKind2D.Dynamic };

    void IPoseWatcher.PoseWritten(PoseChange change) => Collider.ObjectMoved(Owner);

    /// <summary>Converts positions from the collider's space to the space of its body in the simulation.</summary>
    internal Matrix4x4 Matrix
    {
        get
        {
            if (NearestBody is { } body)
                return Frames.Below(Transform, body.Transform) * FrameOf(body);
            var matrix = Transform.WorldMatrix;
            matrix.Translation = Vector3.Zero;
            return matrix;
        }
    }

    /// <summary>
    /// Returns the matrix from the space of the body's object to the space of the simulated body, which has the object's position and angle
    /// but not its scale.
    /// </summary>
    internal static Matrix4x4 FrameOf(Body2D body) =>
        Frames.ScaleOf(body.Transform) * Matrix4x4.CreateFromQuaternion(Plane2D.TiltOf(body.Transform.Rotation));

    internal Body2D? FindBody()
    {
        for (var at = Transform; at is not null; at = at.ParentRef)
            for (var i = 0; i < at.Owner.PartCount; i++)
                if (at.Owner.Parts[i] is Body2D { Gone: false } body)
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
        NearestBody?.Owned.Remove(this);
        NearestBody = body;
        body?.Owned.Add(this);
        Change(ColliderChange.Kind);
    }

    internal override void Placed()
    {
        _placed = true;
        NearestBody = FindBody();
        NearestBody?.Owned.Add(this);
    }

    internal override void ParentsChanged() => Rehome();

    internal override void Entered() => Change(ColliderChange.Kind);

    internal override void Left()
    {
        _departures++;
        if (Gone)
            PhysicsWorld2D.Lost(this);
        else
            Change(ColliderChange.Kind);
    }

    internal override void Removed()
    {
        NearestBody?.Owned.Remove(this);
        PhysicsWorld2D.Lost(this);
        if (_ignored is null)
            return;
        foreach (var other in _ignored)
            other._ignored!.Remove(this);
        _ignored = null;
    }

    internal override void CopySettings(Component original, CopyMap map)
    {
        base.CopySettings(original, map);
        var other = (Collider2D)original;
        _isTrigger = other._isTrigger;
        _offset = other._offset;
        _material = other._material;
    }
}
