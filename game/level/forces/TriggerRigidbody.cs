namespace Game;

/// <summary>When the vehicle first enters this volume, activates bodies and objects and changes the vehicle's velocity and drag.</summary>
public sealed class TriggerRigidbody : Component
{
    public Body?[] enableRigidbodies = [];

    /// <summary>Objects that turn into physics bodies.</summary>
    public SceneObject?[] addRigidbodies = [];

    public SceneObject?[] enableObjects = [];
    public SceneObject?[] disableObjects = [];
    public bool changeMass;
    public float newMass = 1;
    public bool changeVelocity;

    /// <summary>Velocity that is given to the vehicle, in metres per second.</summary>
    public Vector3 newVelocity = Vector3.UnitY;
    public bool changeDrag;
    public float newDrag;
    public bool changeAngularDrag;
    public float newAngularDrag = 0.05f;

    private bool triggered;

    protected override void TriggerBegan(Collider other)
    {
        if (triggered || other.Object.Layer != RearWheelDrive.CarLayerValue)
            return;
        triggered = true;
        foreach (var body in enableRigidbodies)
            body.OrNone()?.Kinematic = false;
        foreach (var item in addRigidbodies)
            if (item != null && item.Get<Body>() is null)
                item.Add<Body>().Interpolation = Interpolation.Interpolate;
        enableObjects.SetActive(true);
        disableObjects.SetActive(false);
        if (other.Body is { } entered)
            Change(entered);
    }

    private void Change(Body body)
    {
        if (changeMass)
            body.Mass = newMass;
        if (changeVelocity)
            body.Velocity = newVelocity;
        if (changeDrag)
            body.Drag = newDrag;
        if (changeAngularDrag)
            body.AngularDrag = newAngularDrag;
    }
}
