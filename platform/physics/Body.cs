namespace Stage;

/// <summary>Makes its object move by physics, with all colliders on it and below it up to the next body.</summary>
public sealed class Body : Component
{
    public float Mass { get; set; } = 1;

    /// <summary>The share of the speed that is lost in a second, step by step.</summary>
    public float Drag { get; set; }

    public float AngularDrag { get; set; } = 0.05f;

    public bool UseGravity { get; set; } = true;

    /// <summary>Follows its object and pushes others, and nothing pushes it.</summary>
    public bool Kinematic { get; set; }

    /// <summary>Frozen world axes: 2, 4, 8 for the position, 16, 32, 64 for the rotation about x, y, z.</summary>
    public int Constraints { get; set; }

    public Interpolation Interpolation { get; set; }

    /// <summary>Meets even what it would jump over within one step. On by default with wheels or character joints.</summary>
    public bool FastMotion { get; set; }

    public float MaxSpin { get; set; } = 7;

    /// <summary>Metres per second in world axes. A kinematic body reads 0.</summary>
    public Vector3 Velocity { get; set; }

    /// <summary>Radians per second about the world axes. A kinematic body reads 0.</summary>
    public Vector3 Spin { get; set; }

    /// <summary>In the object's space. Computed from the colliders until it is set.</summary>
    public Vector3 CenterOfMass { get; set; }

    /// <summary>The object's true place; its transform may show an interpolated one. Writing it is a teleport.</summary>
    public Vector3 Position
    {
        get => Transform.Position;
        set => Transform.Position = value;
    }

    public Quaternion Rotation
    {
        get => Transform.Rotation;
        set => Transform.Rotation = value;
    }

    public void ResetCenterOfMass()
    {
    }

    /// <summary>Velocity of a point that moves with the body.</summary>
    public Vector3 VelocityAt(Vector3 point) => Velocity;

    /// <summary>Carried out in the next step, until then the old pose is read. A kinematic body pushes what is in the way.</summary>
    public void Move(Vector3 position)
    {
    }

    public void Turn(Quaternion rotation)
    {
    }

    public void AddForce(Vector3 value, ForceMode mode = ForceMode.Force, bool relative = false)
    {
    }

    public void AddTorque(Vector3 value, ForceMode mode = ForceMode.Force, bool relative = false)
    {
    }

    /// <summary>Pushes the nearest point of the colliders away from the centre, weaker with the distance.</summary>
    public void AddExplosion(float force, Vector3 centre, float radius, float lift = 0)
    {
    }
}
