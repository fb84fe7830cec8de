namespace Stage;

/// <summary>Holds the body of its object to another one, or to the world.</summary>
public abstract class BodyJoint : Component
{
    /// <summary>None holds to the world.</summary>
    public Body? ConnectedBody { get; set; }

    /// <summary>In the space of the own object.</summary>
    public Vector3 Anchor { get; set; }
}
