namespace Stage;

/// <summary>A contact of two solid colliders in one step. A is the collider that was created first, and normals point toward it.</summary>
internal struct PartTouch
{
    public Part A, B;

    /// <summary>Numbers of the two shapes. Contacts are sorted by them, so that their order is the same in every run.</summary>
    public ulong KeyA, KeyB;

    /// <summary>Index of this contact in the list of the physics library, only valid during the step.</summary>
    public int Index;

    /// <summary>Whether the colliders really touch and are not just close to each other.</summary>
    public bool Pressed;

    public float Bounciness;
    public int PointCount;
    public ContactPoint Point0, Point1, Point2, Point3;

    public void Add(ContactPoint point)
    {
        switch (PointCount++)
        {
            case 0:
                Point0 = point;
                break;
            case 1:
                Point1 = point;
                break;
            case 2:
                Point2 = point;
                break;
            default:
                Point3 = point;
                break;
        }
    }

    public readonly ContactPoint PointAt(int index) => index switch
    {
        0 => Point0,
        1 => Point1,
        2 => Point2,
        _ => Point3,
    };

    /// <summary>Velocity of B relative to A at a point, before the hit.</summary>
    public readonly Vector3 Approach(Vector3 point) => B.Solid.VelocityBeforeAt(point) - A.Solid.VelocityBeforeAt(point);
}
