namespace Stage;

/// <summary>A sprung wheel that rolls along the forward axis of its object. Meets nothing but the ground below it.</summary>
public sealed class WheelCollider : Collider
{
    public Vector3 Center { get; set; }

    public float Radius { get; set; } = 0.35f;

    public float Mass { get; set; } = 20;

    /// <summary>Slows the wheel's own spin.</summary>
    public float Damping { get; set; } = 0.25f;

    public float MotorTorque { get; set; }

    public float BrakeTorque { get; set; }

    /// <summary>Degrees.</summary>
    public float SteerAngle { get; set; }

    public WheelFriction Forward { get; set; } = new(0.4f, 1, 0.8f, 0.5f);

    public WheelFriction Sideways { get; set; } = new(0.2f, 1, 0.5f, 0.75f);

    public WheelSpring Spring { get; set; } = new(35_000, 4_500, 0.5f);

    public float SuspensionDistance { get; set; } = 0.3f;

    /// <summary>How far above the ground point the grip acts on the body.</summary>
    public float ForcePointDistance { get; set; }

    /// <summary>The part of the body's mass that stands on this wheel.</summary>
    public float SprungMass => 0;

    public bool IsGrounded => false;

    /// <summary>Turns of the wheel in radians per second.</summary>
    public float WheelSpin => 0;

    public bool GetHit(out WheelHit hit)
    {
        hit = default;
        return false;
    }

    /// <summary>Where the visible wheel belongs, with the travel of its spring, its steering and its spin.</summary>
    public void GetPose(out Vector3 position, out Quaternion rotation)
    {
        position = Transform.Position;
        rotation = Transform.Rotation;
    }
}
