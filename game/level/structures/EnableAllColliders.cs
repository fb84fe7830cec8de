namespace Game;

/// <summary>
/// Lets pieces of a vehicle's body come off when the vehicle leaves the ramp or raises its nose. Groups of pieces can be
/// thrown up together and break apart a little later.
/// </summary>
public sealed class EnableAllColliders : Component
{
    private const float PartMass = 50;

    /// <summary>
    /// The colliders of a vehicle pass through each other, except those in this list. The list contains colliders of all vehicles.
    /// </summary>
    private static readonly List<Collider> colliders = [];

    /// <summary>Whether collisions between the vehicle and its own pieces don't count as hits.</summary>
    public bool ignoreHitWithCar;

    public bool canCheckVehicleRotation = true;

    /// <summary>Range of the vehicle's pitch in which the pieces come off, in degrees from 0 to 360.</summary>
    public Vector2 minMaxCheckVehicleRotation = new(270, 358);

    /// <summary>Minimum and maximum fraction of the vehicle's velocity that a piece gets when it comes off.</summary>
    public Vector2 addVelocityMinMaxRandom = new(0.8f, 1.2f);

    /// <summary>Minimum and maximum fraction of the vehicle's spin that a piece gets when it comes off.</summary>
    public Vector2 addRotateMinMaxRandom = new(0.9f, 1.1f);

    /// <summary>Time from take-off until the groups of pieces break apart, in seconds. If negative, they never do.</summary>
    public float invokeTimeToAddCustomKinematics = 1.5f;

    /// <summary>
    /// At take-off, the groups of the vehicle's pieces are pushed up with this acceleration for one physics step, in metres per second
    /// squared.
    /// </summary>
    public float addForceOnJumpToCustomKinematics = 575;

    /// <summary>Groups of the vehicle's pieces. Each group has a body, and its children have none.</summary>
    public List<SceneObject> parentWithCustomKinematicsAfterJump = [];

    public SceneEvent EnableRigidsEvent = new();

    private readonly List<Piece> _pieces = [];
    private readonly List<Group> _groups = [];
    private RearWheelDrive? vehicleScript;
    private bool isRigidEnabled;
    private bool checkVehicleRotation;

    private sealed record Piece(Body Body, Collider? Collider, float Velocity, float Spin);

    private sealed record Group(Body Body, Transform[] Children);

    /// <summary>Whether one of the colliders must keep colliding with its own vehicle.</summary>
    public static bool IsContainsCollider(params ReadOnlySpan<Collider> some)
    {
        foreach (var collider in some)
            if (IsContainsCollider(collider))
                return true;
        return false;
    }

    public static bool IsContainsCollider(Collider collider) => colliders.Contains(collider);

    public static void AddColliders(params ReadOnlySpan<Collider?> some)
    {
        foreach (var collider in some)
            if (collider != null)
                colliders.Add(collider);
    }

    public static void ClearColliders() => colliders.Clear();

    protected override void OnCreated()
    {
        vehicleScript = Above<RearWheelDrive>();
        foreach (var body in AllBelow<Body>(inactive: true))
            AddPiece(body);
        foreach (var group in parentWithCustomKinematicsAfterJump)
            if (group != null)
                AddGroup(group);
        if (vehicleScript == null)
            return;
        if (canCheckVehicleRotation)
            RearWheelDrive.AdditionalEvents.OnParametersSetEvent += WatchNose;
        RearWheelDrive.AdditionalEvents.OnCarJumpEvent += Jumped;
    }

    private void AddPiece(Body body)
    {
        var collider = body.Get<Collider>();
        body.Object.Tag = ignoreHitWithCar ? HitTags.IgnoreHitCar : HitTags.HitPointAdded;
        AddColliders(collider);
        body.Kinematic = true;
        collider.OrNone()?.Enabled = false;
        _pieces.Add(new Piece(body, collider, addVelocityMinMaxRandom.Random(), addRotateMinMaxRandom.Random()));
    }

    private void AddGroup(SceneObject group)
    {
        if (group.Get<Body>() is not { } body)
            return;
        var children = group.Transform.Children;
        if (ignoreHitWithCar)
            foreach (var child in children)
                child.Object.Tag = HitTags.IgnoreHitCar;
        _groups.Add(new Group(body, children));
    }

    protected override void OnDestroyed()
    {
        ClearColliders();
        RearWheelDrive.AdditionalEvents.OnParametersSetEvent -= WatchNose;
        RearWheelDrive.AdditionalEvents.OnCarJumpEvent -= Jumped;
    }

    private void WatchNose() => checkVehicleRotation = true;

    protected override void FrameStep()
    {
        if (!checkVehicleRotation || isRigidEnabled || vehicleScript == null)
            return;
        var pitch = vehicleScript.Transform.Euler.X;
        if (pitch >= minMaxCheckVehicleRotation.X && pitch <= minMaxCheckVehicleRotation.Y)
            EnableRigids();
    }

    private void Jumped()
    {
        EnableRigids();
        if (addForceOnJumpToCustomKinematics > 0)
            foreach (var group in _groups)
                group.Body.OrNone()?.AddForce(new Vector3(0, addForceOnJumpToCustomKinematics, 0), ForceMode.Acceleration);
        if (invokeTimeToAddCustomKinematics >= 0)
            CallLater(BreakUpGroups, invokeTimeToAddCustomKinematics);
    }

    /// <summary>Releases the pieces, each with a random fraction of the vehicle's velocity and spin. Has an effect only once.</summary>
    public void EnableRigids()
    {
        if (isRigidEnabled || vehicleScript == null)
            return;
        isRigidEnabled = true;
        Transform.SetParent(vehicleScript.Transform.Parent);
        var velocity = vehicleScript.rigid.Velocity;
        var spin = vehicleScript.rigid.Spin;
        foreach (var piece in _pieces)
        {
            if (piece.Body == null)
                continue;
            piece.Body.Kinematic = false;
            piece.Body.Interpolation = Interpolation.Interpolate;
            piece.Body.Velocity = velocity * piece.Velocity;
            piece.Body.Spin = spin * piece.Spin;
            if (piece.Collider.OrNone() is { } collider)
                collider.Enabled = true;
        }
        EnableRigidsEvent.Raise();
    }

    private void BreakUpGroups()
    {
        foreach (var group in _groups)
            if (group.Body != null)
                BreakUp(group);
    }

    private static void BreakUp(Group group)
    {
        var velocity = group.Body.Velocity * new Vector3(1, 1.1f, 1);
        var spin = group.Body.Spin * new Vector3(0.95f).Random(new Vector3(1.05f));
        Destroy(group.Body);
        foreach (var child in group.Children)
        {
            if (child == null)
                continue;
            child.SetParent(null);
            var body = child.Object.Add<Body>();
            body.Drag = 0.01f;
            body.AngularDrag = 0.05f;
            body.Mass = PartMass;
            body.Interpolation = Interpolation.Interpolate;
            body.Velocity = velocity;
            body.Spin = spin;
        }
    }
}
