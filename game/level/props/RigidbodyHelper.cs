namespace Game;

/// <summary>
/// Gives a prop a random velocity and spin when it starts to move. Events of the scene can also make it move, by calling
/// <see cref="ReleaseKinematicRigid"/>.
/// </summary>
public sealed class RigidbodyHelper : Component
{
    public bool addForceOnKinematicRigidRelease;

    /// <summary>Minimum velocity that the prop gets, in metres per second along each axis.</summary>
    public Vector3 minRandForce;

    /// <summary>Maximum velocity that the prop gets, in metres per second along each axis.</summary>
    public Vector3 maxRandForce;

    /// <summary>Minimum spin that the prop gets, in radians per second about each axis.</summary>
    public Vector3 minAngularVelocity;

    /// <summary>Maximum spin that the prop gets, in radians per second about each axis.</summary>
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
