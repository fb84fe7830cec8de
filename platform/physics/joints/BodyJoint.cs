namespace Stage;

/// <summary>Connects its object's body to another body or to the world. The joint has no effect while either body is inactive.</summary>
public abstract class BodyJoint : Component
{
    private Body? _connectedBody;
    private Vector3 _anchor;

    /// <summary>The connected body. Null if the joint is attached to the world.</summary>
    public Body? ConnectedBody
    {
        get => _connectedBody.OrNone();
        set
        {
            if (ReferenceEquals(_connectedBody, value))
                return;
            _connectedBody = value;
            Changed();
        }
    }

    /// <summary>The point at which the joint is attached to its own object, in the object's space.</summary>
    public Vector3 Anchor
    {
        get => _anchor;
        set
        {
            if (_anchor == value)
                return;
            _anchor = value;
            Changed();
        }
    }

    internal Body? OwnBody => Owner.Get<Body>() is { Gone: false } body ? body : null;

    /// <summary>Whether the connected body has been destroyed.</summary>
    internal bool IsBroken => _connectedBody is { Gone: true };

    internal virtual void Changed()
    {
    }

    internal override void Entered() => Joints.Add(this);

    internal override void Left() => Joints.Remove(this);

    internal override void CopySettings(Component original, CopyMap map)
    {
        base.CopySettings(original, map);
        var other = (BodyJoint)original;
        _connectedBody = map.Of(other._connectedBody);
        _anchor = other._anchor;
    }
}
