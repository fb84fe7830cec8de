namespace Game;

/// <summary>A part of the vehicle that falls off after enough hits or a deep enough dent.</summary>
public sealed class CarPart : Component
{
    private const int AnyDent = -1;

    public CarPartEnum partType;

    /// <summary>Minimum number of hits until the part falls off.</summary>
    public int minCollisionCounter;

    /// <summary>Maximum number of hits until the part falls off. If this is negative, the maximum is the minimum plus three.</summary>
    public int maxCollisionCounter = -1;
    public SkinnedMeshRenderer? dependentBlendMesh;
    public int dependentBlendMeshID;

    /// <summary>Depth of a dent at which the part falls off, from 0 to 1.</summary>
    public float fallOffTrigger = 0.5f;
    public bool disableOnFallOff;
    public CarPart[] dependentCarParts = [];

    /// <summary>Parts behind this part. They can be hit only after this part has fallen off.</summary>
    public CarPart[] enableCarPartsColliderOnFallOff = [];
    public Component[] disableScriptOnFallOff = [];
    public SceneEvent FallOffEvent = new();

    /// <summary>The body whose velocity and spin a fallen part keeps.</summary>
    public Body? carRigid;

    private int _collisionCounter;
    private CarDamageController? _myCdc;

    public Body rigid { get; private set; } = null!;

    public MeshCollider MyCollider { get; private set; } = null!;

    public Body Rigid => rigid;

    private bool IsAttached => rigid.Kinematic;

    protected override void OnCreated()
    {
        rigid = Get<Body>()!;
        MyCollider = Get<MeshCollider>()!;
        _myCdc = Above<CarDamageController>();
        rigid.Kinematic = true;
        MyCollider.Convex = true;
        MyCollider.IsTrigger = true;
        if (carRigid == null)
            carRigid = FindCarRigid();
        _collisionCounter = Chance.Range(
            minCollisionCounter,
            (maxCollisionCounter < 0 ? minCollisionCounter + 3 : maxCollisionCounter) + 1
        );
        CarDamageController.DamageChangedEvent += DamageChangedEvent;
    }

    private Body? FindCarRigid()
    {
        if (Search.First<RagdollController>() is { } rider)
            return rider.ragdollMainRigid;
        if (Search.First<RagdollSimpleController>() is { } passenger)
            return passenger.mainRigid;
        return Above<RearWheelDrive>()?.Get<Body>();
    }

    protected override void OnFirstFrame() => SetColliders(false);

    protected override void OnDestroyed() => CarDamageController.DamageChangedEvent -= DamageChangedEvent;

    private void SetColliders(bool on)
    {
        foreach (var part in enableCarPartsColliderOnFallOff)
            part.OrNone()?.SetCarPartState(on);
    }

    public void SetCarPartState(bool state) => Get<MeshCollider>()!.Enabled = state;

    protected override void TriggerBegan(Collider other)
    {
        if (!Counts(other))
            return;
        if (_collisionCounter <= 0)
            EnableRigid();
        else
            _collisionCounter--;
    }

    protected override void TriggerStays(Collider other)
    {
        if (dependentBlendMesh == null || dependentBlendMeshID == AnyDent || !Counts(other))
            return;
        var weight = dependentBlendMesh.GetWeight(dependentBlendMeshID);
        if (_myCdc != null)
            weight = weight / _myCdc.blendValueMultiplier * 0.01f;
        if (weight > fallOffTrigger)
            EnableRigid();
    }

    private bool Counts(Collider other) =>
        Enabled
        && IsAttached
        && !other.IsTrigger
        && other.Object.Layer != RearWheelDrive.CarLayerValue
        && other.Object.Tag != HitTags.IgnoreHitCar;

    public void DamageChangedEvent(SkinnedMeshRenderer blendMesh, int blendMeshID, float damageValue_0_1)
    {
        if (dependentBlendMesh == null || !Enabled || !IsAttached || !Object.Active || damageValue_0_1 <= fallOffTrigger)
            return;
        if (dependentBlendMeshID == AnyDent || blendMesh == dependentBlendMesh && blendMeshID == dependentBlendMeshID)
            EnableRigid();
    }

    /// <summary>Detaches the part from the vehicle. Further calls do nothing.</summary>
    public void EnableRigid()
    {
        if (!MyCollider.IsTrigger)
            return;
        MyCollider.IsTrigger = false;
        if (disableOnFallOff)
            Object.SetActive(false);
        else
            FlyOff();
        foreach (var part in dependentCarParts)
            part.OrNone()?.EnableRigidIfCan();
        FallOffEvent.Raise();
        foreach (var script in disableScriptOnFallOff)
            script.OrNone()?.Enabled = false;
        SetColliders(true);
    }

    private void FlyOff()
    {
        Transform.SetParent(null);
        rigid.Kinematic = false;
        rigid.Interpolation = VehicleEditions.PartsInterpolate.HasCurrent ? Interpolation.Interpolate : Interpolation.Extrapolate;
        MyCollider.Enabled = true;
        if (carRigid == null)
            return;
        rigid.Velocity = carRigid.Velocity * Chance.Range(0.85f, 1.15f);
        rigid.Spin = carRigid.Spin * Chance.Range(0.85f, 1.15f);
    }

    public bool EnableRigidIfCan()
    {
        if (!Object.Active)
            return false;
        EnableRigid();
        return true;
    }

    /// <summary>Detaches the part and returns its body, or null if the part could not fall off or had already fallen off.</summary>
    public Body? EnableAndGetRigid()
    {
        // Do nothing if the part was never active, because such a part hasn't looked up its collider yet.
        if (!Object.Active || !MyCollider.IsTrigger)
            return null;
        EnableRigid();
        return rigid;
    }
}
