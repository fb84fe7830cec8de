namespace Game;

/// <summary>Turns objects into physics bodies and back when events that are set up in the scene call it.</summary>
public sealed class KinematicRigidHelper : Component
{
    /// <summary>Mass of the objects that become physics bodies, in kilograms.</summary>
    public float mass = 10;

    public List<SceneObject> addRigid = [];
    public List<SceneObject> removeRigid = [];
    public List<SceneObject> enableGO = [];
    public List<SceneObject> disableGO = [];
    public bool useChangeTorque;
    public Body? changeTorqueRigid;

    /// <summary>Force on the new physics bodies. It is not a torque, despite the name.</summary>
    public Vector3 changeTorqueValue;

    public void CallHelper()
    {
        foreach (var item in addRigid)
            if (item != null)
                BecomeBody(item);
        foreach (var item in removeRigid)
            if (item != null)
                BecomeScenery(item);
        enableGO.SetActive(true);
        disableGO.SetActive(false);
        if (useChangeTorque && changeTorqueRigid != null)
            changeTorqueRigid.AddForce(changeTorqueValue, ForceMode.VelocityChange);
    }

    private void BecomeBody(SceneObject item)
    {
        if (item.Get<Body>() is null)
        {
            var body = item.Add<Body>();
            body.Mass = mass;
            body.Interpolation = Interpolation.Interpolate;
        }
        if (item.Get<Collider>() is not null)
            return;
        var shape = item.Add<MeshCollider>();
        shape.Convex = true;
        shape.Mesh = item.Get<MeshRenderer>()?.Mesh;
    }

    private static void BecomeScenery(SceneObject item)
    {
        Destroy(item.Get<Body>());
        if (item.Get<Collider>() is { } collider)
            collider.IsTrigger = false;
    }
}
