namespace Game;

/// <summary>
/// Turns crashes into damage: dents in a few fixed directions, smaller colliders, broken headlights and lost wheels. Crashes cause no
/// damage until some time after take-off.
/// </summary>
public sealed class CarDamageController : Component
{
    private const int Front = 0;
    private const int Rear = 2;
    private const float MinDot = 0.1f;
    private const float MaxDamage = 3;
    private const float WholeAxleFactor = 1.5f;
    private const float ThrowForce = 7000;
    private const float ThrowRadius = 10;

    public bool DEBUG;

    /// <summary>
    /// Whether the vehicle can collide with its own parts after they have fallen off. Attached parts never collide with it.
    /// </summary>
    public bool useCarCollisions;

    /// <summary>Whether collisions dent the body. Otherwise they only tear off wheels.</summary>
    public bool useBlendShapes;

    /// <summary>Depth of a dent for each unit of the hit's force.</summary>
    public float collisionForceFactor = 0.0075f;
    public PhysicsMaterial? iceMaterial;

    /// <summary>Multiplies the visible depth of dents.</summary>
    public float blendValueMultiplier = 1;

    // Meshes with dents, one for each direction. The first is for dents at the front, the third for dents at the rear.
    public SkinnedMeshRenderer[] blendedMesh = [];
    public int[] blendedMeshID = new int[3];

    /// <summary>Direction of the hits that cause each dent, in the vehicle's axes.</summary>
    public Vector3[] blendDirection = [];

    /// <summary>How strongly a hit deepens each dent. The larger, the deeper.</summary>
    public float[] blendForceMultiplier = [];
    public bool useAdditionalBlendID;
    public ClassBlendID[] blendedMeshAdditionalIDs = [new(), new(), new()];
    public Transform?[] collidersTrans = [];

    /// <summary>For each entry of <see cref="collidersTrans"/>, its scale when the dent on that side is at its deepest.</summary>
    public Vector3[] colliderMinScale = [];

    public WheelCollider[] frontWheelColliders = [];
    public WheelCollider[] rearWheelColliders = [];

    /// <summary>Force of a hit from ahead that tears a front wheel off.</summary>
    public float frontWheelDetachFactor;

    /// <summary>Force of a hit from behind that tears a rear wheel off.</summary>
    public float rearWheelDetachFactor;
    public bool addForceToDetachedWheels;

    /// <summary>Minimum time between two dents, in seconds.</summary>
    public float collisionBlendInterval = 0.33f;
    public bool checkHeadlights = true;
    public SceneObject[] headlights = [];
    public AdditionalWheelEvents additionalWheelEvents = new();

    private readonly List<PhysicMaterialHelper> _materials = [];
    private readonly List<Collider> _bodyColliders = new(16);
    private Vector3[] _colliderMaxScale = [];
    private Collider[] _allColliders = [];
    private CarPart[] _carParts = [];
    private Transform _space = null!;
    private Body? _vehicleRigid;
    private double _allowNextCollisionBlendTime;

    /// <summary>Raised when a dent gets deeper, with the body's mesh, the number of the dent and its depth.</summary>
    public static event Action<SkinnedMeshRenderer, int, float>? DamageChangedEvent;

    /// <summary>Raised with the name of a wheel that has come off.</summary>
    public event Action<string>? WheelDetachEvent;

    public int WheelsCount => frontWheelColliders.Length + rearWheelColliders.Length;

    protected override void OnFirstFrame()
    {
        _space = Transform.Parent ?? Transform;
        _colliderMaxScale = new Vector3[colliderMinScale.Length];
        for (var i = 0; i < _colliderMaxScale.Length; i++)
            _colliderMaxScale[i] =
                i < collidersTrans.Length && collidersTrans[i] is { } shrinking && shrinking != null ? shrinking.LocalScale : Vector3.One;
        var root = _space.Object.Layer == RearWheelDrive.CarLayerValue ? _space : Transform;
        if (useCarCollisions)
            SeparateOwnColliders(root);
        _carParts = [.. root.AllBelow<CarPart>(inactive: true)];
        foreach (var part in _carParts)
        {
            part.Enabled = false;
            if (useCarCollisions)
                part.FallOffEvent.Add(() => EnableCollisionForPart(part.MyCollider));
        }
        foreach (var collider in AllBelow<Collider>(inactive: true))
            if (!collider.IsTrigger && collider.Object.Layer == RearWheelDrive.CarLayerValue && collider.Material != null)
                _materials.Add(new PhysicMaterialHelper(collider, iceMaterial));
        CollectBodyColliders();
        IgnorePairs(_bodyColliders);
        Enabled = false;
        _vehicleRigid = Above<Body>();
    }

    private void SeparateOwnColliders(Transform root)
    {
        _allColliders = [.. root.AllBelow<Collider>(inactive: true)];
        for (var i = 0; i < _allColliders.Length; i++)
            for (var j = i + 1; j < _allColliders.Length; j++)
                if (!EnableAllColliders.IsContainsCollider(_allColliders[i], _allColliders[j]))
                    PhysicsWorld.Ignore(_allColliders[i], _allColliders[j]);
        PhysicsWorld.SetLayersMeet(RearWheelDrive.CarLayerValue, RearWheelDrive.CarLayerValue, true);
    }

    private void CollectBodyColliders()
    {
        _bodyColliders.Clear();
        foreach (var shrinking in collidersTrans)
            shrinking.OrNone()?.Object.AllBelow(_bodyColliders, inactive: true);
    }

    private static void IgnorePairs(List<Collider> colliders)
    {
        for (var i = 0; i < colliders.Count; i++)
            for (var j = i + 1; j < colliders.Count; j++)
                PhysicsWorld.Ignore(colliders[i], colliders[j]);
    }

    /// <summary>Adds the damage of one collision. The vector is the relative velocity of the two objects in world space.</summary>
    public void AddCollisionVector(Vector3 vector)
    {
        if (_allowNextCollisionBlendTime > Time.Now)
            return;
        _allowNextCollisionBlendTime = Time.Now + collisionBlendInterval;
        var local = _space.DirectionToLocal(vector * collisionForceFactor);
        for (var i = 0; i < blendedMesh.Length; i++)
        {
            var dot = Vector3.Dot(local, blendDirection[i]);
            if (DEBUG)
                EngineLog.Info(string.Create(System.Globalization.CultureInfo.InvariantCulture, $"___---^^^ i = {i}, dot = {dot}"), this);
            if (dot < MinDot)
                continue;
            var force = dot * blendForceMultiplier[i];
            if (useBlendShapes)
                Dent(i, force);
            else
                TearOneWheel(i, force);
        }
    }

    private void Dent(int direction, float force)
    {
        var mesh = blendedMesh[direction];
        var id = blendedMeshID[direction];
        var damage = Math.Min(MaxDamage, force + mesh.GetWeight(id) / blendValueMultiplier * 0.01f);
        var weight = blendValueMultiplier * damage * 100;
        mesh.SetWeight(id, weight);
        if (useAdditionalBlendID)
            foreach (var more in blendedMeshAdditionalIDs[direction].blendID)
                mesh.SetWeight(more, weight);
        if (direction < collidersTrans.Length && collidersTrans[direction] is { } shrinking && shrinking != null)
            shrinking.LocalScale = Maths.Lerp(_colliderMaxScale[direction], colliderMinScale[direction], damage);
        DamageChangedEvent?.Invoke(mesh, id, damage);
        if (direction == Front)
        {
            BreakHeadlights();
            TearWheels(frontWheelColliders, damage, frontWheelDetachFactor);
        }
        else if (direction == Rear)
        {
            TearWheels(rearWheelColliders, damage, rearWheelDetachFactor);
        }
    }

    private void BreakHeadlights()
    {
        if (!checkHeadlights)
            return;
        checkHeadlights = false;
        foreach (var lamp in headlights)
            lamp.OrNone()?.SetActive(false);
    }

    private void TearWheels(WheelCollider[] axle, float damage, float factor)
    {
        if (damage > factor * WholeAxleFactor)
            DetachAxle(axle);
        else if (damage > factor)
            DetachRandom(axle, interpolate: true);
    }

    private void TearOneWheel(int direction, float force)
    {
        if (direction == Front && force > frontWheelDetachFactor)
            DetachRandom(frontWheelColliders, interpolate: false);
        else if (direction == Rear && force > rearWheelDetachFactor)
            DetachRandom(rearWheelColliders, interpolate: false);
    }

    private void DetachAxle(WheelCollider[] axle)
    {
        for (var i = 0; i < axle.Length; i++)
            if (axle[i].Enabled)
                Detach(axle, i, true, addForceToDetachedWheels);
    }

    private void DetachRandom(WheelCollider[] axle, bool interpolate)
    {
        var left = 0;
        foreach (var wheel in axle)
            if (wheel.Enabled)
                left++;
        if (left == 0)
            return;
        var pick = Chance.Range(0, left);
        for (var i = 0; i < axle.Length; i++)
        {
            if (!axle[i].Enabled || pick-- > 0)
                continue;
            Detach(axle, i, interpolate, addForceToDetachedWheels);
            return;
        }
    }

    private void Detach(WheelCollider[] axle, int index, bool interpolate, bool addForce)
    {
        var collider = axle[index];
        collider.Enabled = false;
        if (collider.Transform.ChildCount < 2)
            return;
        var wheel = collider.Transform.Child(1);
        if (wheel.Get<MeshCollider>() is { } shape)
            shape.Enabled = true;
        wheel.SetParent(null);
        wheel.Object.Layer = RearWheelDrive.DefaultLayerValue;
        var body = wheel.Get<Body>();
        if (body is not null)
        {
            body.Kinematic = false;
            if (interpolate)
                body.Interpolation = Interpolation.Interpolate;
        }
        if (axle == frontWheelColliders)
            additionalWheelEvents.OnFrontWheel(index);
        else
            additionalWheelEvents.OnRearWheel(index);
        WheelDetachEvent?.Invoke(collider.Name);
        if (addForce)
            AddForceToWheel(body, _vehicleRigid);
    }

    /// <summary>Lets a lost wheel roll on at the vehicle's speed, with a random spin.</summary>
    public static void AddForceToWheel(Body? wheel, Body? vehicle)
    {
        if (wheel == null || vehicle == null)
            return;
        var velocity = vehicle.Velocity;
        wheel.Velocity = Maths.Normalise(velocity with { Y = 0 }) * velocity.Length();
        wheel.Spin = Maths.Normalise(Chance.InUnitSphere) * vehicle.Spin.Length();
    }

    /// <summary>
    /// Tears off a wheel with the given probability. The index counts the front wheels first and the rear wheels after them.
    /// </summary>
    public bool DetachWheel(int index, float propability, bool addForce)
    {
        if (Chance.Value > propability)
            return false;
        var axle = frontWheelColliders;
        if (index >= axle.Length)
        {
            index -= axle.Length;
            axle = rearWheelColliders;
        }
        if (!axle[index].Enabled)
            return false;
        Detach(axle, index, true, addForce || addForceToDetachedWheels);
        return true;
    }

    public void DetachAllWheels(bool front, bool rear)
    {
        if (front)
            DetachAxle(frontWheelColliders);
        if (rear)
            DetachAxle(rearWheelColliders);
    }

    public void DetachAllWheels() => DetachAllWheels(true, true);

    public void DetachAllFrontWheels() => DetachAllWheels(true, false);

    public void DetachAllRearWheels() => DetachAllWheels(false, true);

    /// <summary>Detaches all parts and blows them away from the given position.</summary>
    public void DetachAllParts(Vector3 pos)
    {
        foreach (var part in _carParts)
            if (part != null && part.EnableAndGetRigid() is { } body)
                body.AddExplosion(ThrowForce, pos, ThrowRadius);
    }

    public void EnableColliders() => SetBodySolid(true);

    public void DisableColliders() => SetBodySolid(false);

    private void SetBodySolid(bool solid)
    {
        foreach (var collider in _bodyColliders)
            collider.OrNone()?.IsTrigger = !solid;
    }

    /// <summary>Lets crashes damage the vehicle from now on.</summary>
    public void EnableCollislions() => SetDamage(true);

    public void DisableCollislions() => SetDamage(false);

    private void SetDamage(bool live)
    {
        foreach (var material in _materials)
            material.PhysicMaterialEnabled = live;
        foreach (var part in _carParts)
            part.OrNone()?.Enabled = live;
        Enabled = live;
    }

    /// <summary>Makes the vehicle collide with this part again.</summary>
    public void EnableCollisionForPart(Collider partCollider)
    {
        if (!useCarCollisions)
            return;
        foreach (var collider in _allColliders)
            if (collider != null && collider != partCollider)
                PhysicsWorld.Ignore(collider, partCollider, false);
    }
}
