namespace Stage;

/// <summary>A spring between two points. Pulls them together or pushes them apart until their distance is the rest length.</summary>
public sealed class SpringJoint : BodyJoint
{
    private Vector3 _connectedAnchor;
    private float _spring = 10;
    private float _restLength;
    private Solid? _held;

    /// <summary>
    /// The point at which the joint is attached to the connected body, in that body's space. In world space if there is no connected body.
    /// </summary>
    public Vector3 ConnectedAnchor
    {
        get => _connectedAnchor;
        set
        {
            _connectedAnchor = value;
            Changed();
        }
    }

    /// <summary>Stiffness of the spring in N/m.</summary>
    public float Spring
    {
        get => _spring;
        set
        {
            _spring = value;
            Changed();
        }
    }

    /// <summary>Damping in Ns/m.</summary>
    public float Damper { get; set; } = 0.2f;

    /// <summary>Distance between the anchors at which the spring exerts no force.</summary>
    public float RestLength
    {
        get => _restLength;
        set
        {
            _restLength = value;
            Changed();
        }
    }

    /// <summary>Wakes the body after a setting has changed. A body that hangs at rest would not react otherwise.</summary>
    internal override void Changed()
    {
        if (Owner is not null)
            OwnBody?.Solid?.Wake();
    }

    internal override void Left()
    {
        base.Left();
        Changed();
    }

    /// <summary>Applies the force that spring and damper will have at the end of the step, which keeps stiff springs stable.</summary>
    internal void Pull()
    {
        if (OwnBody is not { Solid: { } own })
            return;
        var other = ConnectedBody;
        var held = other?.Solid;
        if (held != _held || held is { IsAwake: true })
            own.Wake();
        _held = held;
        if (IsBroken || other is { Solid: null })
            return;
        var at = Transform.ToWorld(Anchor);
        var end = other is null ? ConnectedAnchor : other.Transform.ToWorld(ConnectedAnchor);
        var length = Vector3.Distance(at, end);
        if (length < 1e-5f || !own.IsDynamic && held is not { IsDynamic: true })
            return;
        var offset = (end - at) / length;
        var stretch = length - RestLength;
        var fromOwn = at - own.Center;
        var give = own.IsDynamic ? own.Give(fromOwn, offset) : 0;
        var parting = -Vector3.Dot(own.VelocityAt(at) + own.Push, offset);
        var fromHeld = Vector3.Zero;
        if (held is not null)
        {
            fromHeld = end - held.Center;
            give += held.IsDynamic ? held.Give(fromHeld, offset) : 0;
            parting += Vector3.Dot(held.VelocityAt(end) + held.Push, offset);
        }
        var strength = Time.Step * (Damper + Time.Step * Spring);
        var pull = (Time.Step * Spring * stretch + strength * parting) / (1 + strength * give);
        Push(own, fromOwn, offset * pull);
        if (held is not null)
            Push(held, fromHeld, offset * -pull);
    }

    private static void Push(Solid solid, Vector3 at, Vector3 impulse)
    {
        if (!solid.IsDynamic)
            return;
        solid.Add(solid.InverseMassAlong(impulse), solid.InverseInertia(Vector3.Cross(at, impulse)));
    }

    internal override void CopySettings(Component original, CopyMap map)
    {
        base.CopySettings(original, map);
        var other = (SpringJoint)original;
        _connectedAnchor = other._connectedAnchor;
        _spring = other._spring;
        _restLength = other._restLength;
        Damper = other.Damper;
    }
}
