namespace Stage;

/// <summary>Connects its object's 2D body to another one or to the world. The joint has no effect while either body is inactive.</summary>
public abstract class Joint2D : Component
{
    private Body2D? _connectedBody;
    private Vector2 _anchor;
    private Vector2? _connectedAnchor;
    private Vector2? _restAnchor;
    private bool _collides;

    /// <summary>The joint in the simulation, or null while it has no effect.</summary>
    internal Link2D? Link;

    /// <summary>The connected body. Null if the joint is attached to the world.</summary>
    public Body2D? ConnectedBody
    {
        get => _connectedBody.OrNone();
        set
        {
            if (ReferenceEquals(_connectedBody, value))
                return;
            _connectedBody = value;
            _restAnchor = null;
            Changed();
        }
    }

    /// <summary>The point at which the joint is attached to its own object, in the object's space.</summary>
    public Vector2 Anchor
    {
        get => _anchor;
        set
        {
            if (_anchor == value)
                return;
            _anchor = value;
            _restAnchor = null;
            Changed();
        }
    }

    /// <summary>
    /// The point at which the joint is attached to the connected body, in the space of that body's object. In world space if there is no
    /// connected body. By default, the point at which the two bodies were first joined.
    /// </summary>
    public Vector2 ConnectedAnchor
    {
        get => _connectedAnchor ?? _restAnchor ?? MeasuredAnchor;
        set
        {
            if (_connectedAnchor == value)
                return;
            _connectedAnchor = value;
            Changed();
        }
    }

    /// <summary>Whether the two connected bodies collide with each other.</summary>
    public bool CollidesConnected
    {
        get => _collides;
        set
        {
            if (_collides == value)
                return;
            _collides = value;
            Changed();
        }
    }

    /// <summary>Force in newtons above which the joint breaks.</summary>
    public float BreakForce { get; set; } = float.PositiveInfinity;

    /// <summary>Torque in newton metres above which the joint breaks.</summary>
    public float BreakTorque { get; set; } = float.PositiveInfinity;

    /// <summary>The force on the joint in the last step.</summary>
    public Vector2 ReactionForce => Link?.Force ?? Vector2.Zero;

    public float ReactionTorque => Link?.Torque ?? 0;

    internal Body2D? OwnBody => Owner.Get<Body2D>() is { Gone: false } body ? body : null;

    /// <summary>Whether the connected body has been destroyed.</summary>
    internal bool HasLostEnd => _connectedBody is { Gone: true };

    /// <summary>Angle of the connected body relative to the joint's own body when they were first joined, in radians.</summary>
    internal float RestAngle { get; private set; }

    private Vector2 MeasuredAnchor
    {
        get
        {
            var point = Transform.ToWorld(new Vector3(_anchor, 0));
            return Plane2D.Flat(ConnectedBody is { } other ? other.Transform.ToLocal(point) : point);
        }
    }

    /// <summary>
    /// Stores the anchor and the angle that the joint holds. A joint that was only disabled for a while keeps its original values.
    /// </summary>
    internal void Settle()
    {
        if (_restAnchor is not null)
            return;
        _restAnchor = MeasuredAnchor;
        var other = ConnectedBody is { } body ? Plane2D.AngleOf(body.Transform.Rotation) : 0;
        RestAngle = other - Plane2D.AngleOf(Transform.Rotation);
    }

    /// <summary>Called when the anchor or another setting has changed. The joint is created again in the simulation.</summary>
    private protected void Changed()
    {
        Link?.Drop();
        Joints2D.IsStale = true;
    }

    internal abstract Link2D Join(Solid2D own, Solid2D held);

    internal override void Entered() => Joints2D.Add(this);

    internal override void Left() => Joints2D.Remove(this);

    internal override void CopySettings(Component original, CopyMap map)
    {
        base.CopySettings(original, map);
        var other = (Joint2D)original;
        _connectedBody = map.Of(other._connectedBody);
        _anchor = other._anchor;
        _connectedAnchor = other._connectedAnchor;
        _collides = other._collides;
        if (_connectedBody is not null)
        {
            _restAnchor = other._restAnchor;
            RestAngle = other.RestAngle;
        }
        BreakForce = other.BreakForce;
        BreakTorque = other.BreakTorque;
    }
}
