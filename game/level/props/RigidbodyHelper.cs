namespace Game;

/// <summary>Gives a prop a random push and spin when it wakes, and lets events of the scene wake it.</summary>
public sealed class RigidbodyHelper : Component
{
    public bool addForceOnKinematicRigidRelease;

    /// <summary>Minimum push, in metres per second along each axis.</summary>
    public Vector3 minRandForce;

    /// <summary>Maximum push, in metres per second along each axis.</summary>
    public Vector3 maxRandForce;

    /// <summary>Minimum spin, in radians per second about each axis.</summary>
    public Vector3 minAngularVelocity;

    /// <summary>Maximum spin, in radians per second about each axis.</summary>
    public Vector3 maxAngularVelocity;

    protected override void OnCreated()
    {
        if (addForceOnKinematicRigidRelease)
            Get<KinematicRigid>()?.TriggerEnteredEvent.Add(AddForce);
    }

    public void AddForce()
    {
        if (Get<Body>() is not { } body)
            return;
        body.AddForce(minRandForce.Random(maxRandForce), ForceMode.VelocityChange);
        body.AddTorque(minAngularVelocity.Random(maxAngularVelocity), ForceMode.VelocityChange);
    }

    public void ReleaseKinematicRigid() => Get<KinematicRigid>()?.EnableRigid();
}
