namespace Stage;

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
}
