namespace Game;

/// <summary>A trailer in the scene: it settles, then rolls behind its tractor until the player's vehicle tears it off.</summary>
public sealed class TrailerPhysics : Component
{
    public SceneEvent OnTrailerDetached = new();
    public bool detachTrailerOnHit = true;
    public BodyJoint? joint;

    /// <summary>Props that are carried by the trailer.</summary>
    public KinematicRigid?[] relatedKinematics = [];

    protected override IEnumerator FirstFrameRoutine()
    {
        // Apply a small torque, because the trailer's wheels don't start to roll on their own.
        foreach (var wheel in AllBelow<WheelCollider>(inactive: true))
            wheel.MotorTorque = -1;
        yield return Wait.Seconds(1);
        if (Get<Body>() is { } body)
            body.Kinematic = false;
        Transform.SetParent(null);
    }

    protected override void ContactBegan(Contact contact)
    {
        if (contact.OtherCollider.Object.Layer == RearWheelDrive.CarLayerValue)
            DetachTrailer();
    }

    public void DetachTrailer()
    {
        if (!detachTrailerOnHit || joint == null)
            return;
        Destroy(joint);
        joint = null;
        OnTrailerDetached.Raise();
        foreach (var prop in relatedKinematics)
            if (prop != null)
                prop.EnableRigid(prop.Transform.Position);
    }
}
