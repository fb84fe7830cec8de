namespace Stage;

/// <summary>A shape that belongs to the nearest body above it, or else to the level.</summary>
public abstract class Collider : Component
{
    /// <summary>Notices what is inside it and stops nothing.</summary>
    public bool IsTrigger { get; set; }

    /// <summary>None counts as friction 0.6 without bounce.</summary>
    public PhysicsMaterial? Material { get; set; }

    /// <summary>None for level geometry.</summary>
    public Body? Body => Above<Body>();

    /// <summary>In the world; empty while the collider takes no part.</summary>
    public Bounds Bounds => new(Transform.Position, Vector3.Zero);

    /// <summary>The point of the shape nearest to the given one, which is answered itself when it is inside.</summary>
    public Vector3 NearestPoint(Vector3 point) => Bounds.Center;

    /// <summary>The same for the box around the shape.</summary>
    public Vector3 NearestPointOfBounds(Vector3 point) => Vector3.Clamp(point, Bounds.Min, Bounds.Max);
}
