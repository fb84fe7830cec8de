namespace Stage;

/// <summary>Two solid colliders that touch, seen from one of them. Valid during the call.</summary>
public sealed class Contact
{
    internal Contact(Collider own, Collider other)
    {
        OwnCollider = own;
        OtherCollider = other;
    }

    public Collider OwnCollider { get; }

    public Collider OtherCollider { get; }

    /// <summary>None for level geometry.</summary>
    public Body? OtherBody => OtherCollider.Body;

    /// <summary>Object of the other body, or else of the other collider.</summary>
    public SceneObject Other => OtherBody.OrNone()?.Object ?? OtherCollider.Object;

    /// <summary>Other minus own at the first point, before the hit changed them.</summary>
    public Vector3 RelativeVelocity { get; internal set; }

    /// <summary>Empty when the contact has ended.</summary>
    public ReadOnlySpan<ContactPoint> Points => default;
}
