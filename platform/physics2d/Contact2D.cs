using System.Runtime.InteropServices;

namespace Stage;

/// <summary>Describes how two solid 2D colliders touch in the current step, from the viewpoint of one of them.</summary>
public sealed class Contact2D
{
    private readonly List<ContactPoint2D> _points = [];

    internal Contact2D(Collider2D own, Collider2D other)
    {
        OwnCollider = own;
        OtherCollider = other;
    }

    public Collider2D OwnCollider { get; }

    public Collider2D OtherCollider { get; }

    /// <summary>Body of the other collider. Null for level geometry.</summary>
    public Body2D? OtherBody => OtherCollider.Body;

    /// <summary>The object of the other body. If the other collider has no body, the object of that collider.</summary>
    public SceneObject Other => OtherBody?.Object ?? OtherCollider.Object;

    /// <summary>Velocity of the other collider relative to this one at the first point, before the hit changed it.</summary>
    public Vector2 RelativeVelocity { get; private set; }

    /// <summary>Points at which the colliders touch. Empty when the contact has ended.</summary>
    public ReadOnlySpan<ContactPoint2D> Points => CollectionsMarshal.AsSpan(_points);

    /// <summary>
    /// Describes the contact from the viewpoint of one of its colliders. The given directions are those for the older collider. For the
    /// younger one, they are reversed.
    /// </summary>
    internal void Describe(List<ContactPoint2D> points, Vector2 approach, bool isOlder)
    {
        _points.Clear();
        RelativeVelocity = isOlder ? approach : -approach;
        foreach (var point in points)
            _points.Add(isOlder ? point : new ContactPoint2D(point.Position, -point.Normal));
    }
}
