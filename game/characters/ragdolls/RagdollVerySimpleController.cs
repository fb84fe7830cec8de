namespace Game;

/// <summary>A hidden passenger who is thrown out when the vehicle hits something for the first time after take-off.</summary>
public sealed class RagdollVerySimpleController : Component
{
    /// <summary>Objects that replace the passenger until he is thrown out.</summary>
    public SceneObject?[] objectsToDisable = [];
    public Body? myVehicleRigid;
    public Body? mainRigid;

    private readonly List<Body> rigids = [];
    private RearWheelDrive? rearWheelDrive;

    protected override void OnCreated()
    {
        RearWheelDrive.AdditionalEvents.OnFirstCollisionEvent += HandleRWDFirstCollision;
        rearWheelDrive = Above<RearWheelDrive>();
        Passengers.LetWakeProps(mainRigid);
        PhysicsWorld.SetLayersMeet(Object.Layer, RearWheelDrive.CarLayerValue, false);
        Object.AllBelow(rigids);
        Object.SetActive(false);
    }

    protected override void OnDestroyed() => RearWheelDrive.AdditionalEvents.OnFirstCollisionEvent -= HandleRWDFirstCollision;

    public void HandleRWDFirstCollision()
    {
        // Throw the passenger out only once, and only after take-off. This method runs twice if the vehicle hits both water and land.
        if (rearWheelDrive.OrNone() is { afterJump: false } || Object.ActiveSelf)
            return;
        objectsToDisable.SetActive(false);
        Object.SetActive(true);
        mainRigid.OrNone()?.Interpolation = Interpolation.Interpolate;
        Passengers.Throw(rigids, myVehicleRigid);
    }
}
