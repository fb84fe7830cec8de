using System.Runtime.InteropServices;

namespace Stage;

/// <summary>Tells a collider what it touches in the current physics step, and where.</summary>
public sealed class Contact
{
    private readonly List<ContactPoint> _points = [];

    internal Contact(Collider own, Collider other)
    {
        OwnCollider = own;
        OtherCollider = other;
    }

    public Collider OwnCollider { get; }

    public Collider OtherCollider { get; }

    /// <summary>Body of the other collider. Null for level geometry.</summary>
    public Body? OtherBody => OtherCollider.Body;

    /// <summary>The other object: that of the body, or that of the collider if it has no body.</summary>
    public SceneObject Other => OtherBody?.Object ?? OtherCollider.Object;

    /// <summary>Velocity of the other collider relative to this one before the hit, at the first point of contact.</summary>
    public Vector3 RelativeVelocity { get; private set; }

    /// <summary>Points at which the colliders touch. Empty when the contact has ended.</summary>
    public ReadOnlySpan<ContactPoint> Points => CollectionsMarshal.AsSpan(_points);

    /// <summary>
    /// Fills in the contact for one of the two colliders. The normals are given for the collider that was created first. For the other one,
    /// they are reversed.
    /// </summary>
    internal void Describe(List<ContactPoint> points, Vector3 approach, bool isOlder)
    {
        _points.Clear();
        RelativeVelocity = isOlder ? approach : -approach;
        foreach (var point in points)
            _points.Add(isOlder ? point : new ContactPoint(point.Position, -point.Normal));
    }
}
