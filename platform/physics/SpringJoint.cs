namespace Stage;

/// <summary>Pulls two points together, or apart, until they have their distance.</summary>
public sealed class SpringJoint : BodyJoint
{
    /// <summary>In the space of the connected body, or of the world.</summary>
    public Vector3 ConnectedAnchor { get; set; }

    /// <summary>N/m.</summary>
    public float Spring { get; set; } = 10;

    /// <summary>Ns/m.</summary>
    public float Damper { get; set; } = 0.2f;

    /// <summary>Distance of the anchors at which the spring rests.</summary>
    public float RestLength { get; set; }

    /// <summary>Pushes by as much as the spring and its damper would until the end of the step: stiff springs stay calm.</summary>
    internal void Pull()
    {
        var other = ConnectedBody;
        if (IsBroken || OwnBody is not { Solid: { } own } || other is { Solid: null })
            return;
        var held = other?.Solid;
        var at = Transform.ToWorld(Anchor);
        var end = other is null ? ConnectedAnchor : other.Transform.ToWorld(ConnectedAnchor);
        var length = Vector3.Distance(at, end);
        if (length < 1e-5f || !own.IsDynamic && held is not { IsDynamic: true })
            return;
        var way = (end - at) / length;
        var stretch = length - RestLength;
        var fromOwn = at - own.Center;
        var give = own.IsDynamic ? own.Give(fromOwn, way) : 0;
        var parting = -Vector3.Dot(own.VelocityAt(at) + own.Push, way);
        var fromHeld = Vector3.Zero;
        if (held is not null)
        {
            fromHeld = end - held.Center;
            give += held.IsDynamic ? held.Give(fromHeld, way) : 0;
            parting += Vector3.Dot(held.VelocityAt(end) + held.Push, way);
        }
        var strength = Time.Step * (Damper + Time.Step * Spring);
        var pull = (Time.Step * Spring * stretch + strength * parting) / (1 + strength * give);
        Push(own, fromOwn, way * pull);
        if (held is not null)
            Push(held, fromHeld, way * -pull);
    }

    private static void Push(Solid solid, Vector3 at, Vector3 impulse)
    {
        if (!solid.IsDynamic)
            return;
        solid.Push += solid.InverseMassAlong(impulse);
        solid.Twist += solid.InverseInertia(Vector3.Cross(at, impulse));
    }

    internal override void CopySettings(Component original, CopyMap map)
    {
        base.CopySettings(original, map);
        var other = (SpringJoint)original;
        ConnectedAnchor = other.ConnectedAnchor;
        Spring = other.Spring;
        Damper = other.Damper;
        RestLength = other.RestLength;
    }
}
