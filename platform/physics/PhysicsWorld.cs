namespace Stage;

/// <summary>The 3D physics of the game. Its settings return to their default values when all scenes are replaced.</summary>
public static class PhysicsWorld
{
    /// <summary>If a kinematic body moves farther than this in one step, in metres, it does not push what is in its way.</summary>
    private const float LongestSweep = 3;

    private static readonly Vector3 EarthGravity = new(0, -9.81f, 0);

    private static readonly List<Body> ChangedBodies = [];
    private static readonly List<Collider> ChangedColliders = [];

    /// <summary>Kinematic bodies that have moved since the end of the last step.</summary>
    private static readonly List<Body> Moved = [];

    private static readonly List<Part> LeavingParts = [];
    private static readonly List<Solid> LeavingSolids = [];

    internal static readonly Poses Poses = new();

    private static readonly LayerPairs Colliding = new();
    private static Simulation? _simulation;
    private static Vector3 _gravity = EarthGravity;
    private static float _bounceThreshold = 1;

    static PhysicsWorld() => Author();

    internal static Simulation Simulation => _simulation ??= new Simulation();

    /// <summary>Acceleration due to gravity. Changing it wakes all bodies.</summary>
    public static Vector3 Gravity
    {
        get => _gravity;
        set
        {
            if (_gravity == value || !float.IsFinite(value.X + value.Y + value.Z))
                return;
            _gravity = value;
            _simulation?.WakeAll();
        }
    }

    /// <summary>Objects only bounce off each other if they meet at more than this speed.</summary>
    public static float BounceThreshold
    {
        get => _bounceThreshold;
        set => _bounceThreshold = float.IsFinite(value) ? Math.Max(0, value) : _bounceThreshold;
    }

    /// <summary>Draws the outlines of colliders and their contacts over the image.</summary>
    public static bool ShowsColliders { get; set; }

    /// <summary>Sets whether two layers collide. Takes effect immediately, even for colliders that already touch.</summary>
    public static void SetLayersMeet(int a, int b, bool on)
    {
        if (Colliding.Switch(a, b, on))
            _simulation?.LayersChanged(a, b);
    }

    /// <summary>Whether two layers collide. An unknown layer, -1, collides with nothing.</summary>
    public static bool LayersMeet(int a, int b) => Colliding.Meet(a, b);

    /// <summary>Makes two colliders ignore each other, or collide again. An ignored pair neither collides nor raises events.</summary>
    public static void Ignore(Collider? a, Collider? b, bool on = true)
    {
        if (a == null || b == null || ReferenceEquals(a, b) || a.Ignores(b) == on)
            return;
        a.Ignore(b, on);
        if (a.Part is { } first && b.Part is { } second)
            _simulation?.PairChanged(first, second);
        else if (a is WheelCollider || b is WheelCollider)
            _simulation?.NoteGroundChange();
    }

    public static bool IsIgnored(Collider? a, Collider? b) => a != null && b != null && a.Ignores(b);

    /// <summary>
    /// Lets all layers collide. Only the objects of the layer "Car" ignore each other: the parts of the vehicle, its wheels and the riders.
    /// </summary>
    private static void Author()
    {
        Colliding.SwitchAll();
        var car = Layers.Index("Car");
        Colliding.Switch(car, car, false);
        _gravity = EarthGravity;
        _bounceThreshold = 1;
    }

    /// <summary>
    /// Creates a new simulation when all scenes are replaced, so that the physics of a level does not depend on earlier levels. Objects
    /// that are kept are added to it.
    /// </summary>
    internal static void StartAnew()
    {
        var kept = _simulation;
        _simulation = null;
        Moved.Clear();
        LeavingParts.Clear();
        LeavingSolids.Clear();
        Poses.Reset();
        Author();
        if (kept is null)
            return;
        Joints.LeaveWorld();
        foreach (var solid in kept.Solids)
        {
            foreach (var part in solid.Parts)
            {
                part.Collider.Part = null;
                part.Collider.Change(ColliderChange.Kind);
            }
            solid.Body?.End();
            solid.Body?.Change(BodyChange.Presence);
        }
        kept.Dispose();
        ChangedBodies.RemoveAll(static body => body.Gone);
        ChangedColliders.RemoveAll(static collider => collider.Gone);
    }

    internal static void Reset()
    {
        StartAnew();
        ShowsColliders = false;
        ChangedBodies.Clear();
        ChangedColliders.Clear();
        Joints.Reset();
        Notifications.Reset();
    }

    internal static void Changed(Body body) => ChangedBodies.Add(body);

    internal static void Changed(Collider collider) => ChangedColliders.Add(collider);

    internal static void LayerChanged(SceneObject target)
    {
        for (var i = 0; i < target.PartCount; i++)
        {
            if (target.Parts[i] is Collider { Part: { } part })
                _simulation?.LayerChanged(part, target.Layer);
            else if (target.Parts[i] is WheelCollider)
                _simulation?.NoteGroundChange();
        }
    }

    /// <summary>Removes a collider from the simulation. Its shapes stay in the physics library until the library's next use.</summary>
    internal static void Lost(Collider collider)
    {
        if (collider.Part is not { } part)
            return;
        collider.Part = null;
        if (part.Solid.Body is null)
            LeavingSolids.Add(part.Solid);
        else
            LeavingParts.Add(part);
    }

    internal static void Lost(Body body)
    {
        if (body.Solid is not { } solid)
            return;
        foreach (var part in solid.Parts)
        {
            part.Collider.Part = null;
            part.Collider.Change(ColliderChange.Kind);
        }
        body.End();
        LeavingSolids.Add(solid);
    }

    private static void RemoveLeft()
    {
        foreach (var part in LeavingParts)
            part.Solid.World.RemoveShapes(part);
        LeavingParts.Clear();
        foreach (var solid in LeavingSolids)
            solid.World.Remove(solid);
        LeavingSolids.Clear();
    }

    internal static void SwitchMotion(Body body)
    {
        var solid = body.Solid!;
        solid.SetDynamic(!body.Kinematic);
        solid.StoodAt = body.TruePosition;
        solid.StoodTurned = body.TrueRotation;
        body.Change(BodyChange.Mass | BodyChange.Center);
        foreach (var part in solid.Parts)
            if (part.Collider is MeshCollider)
                part.Collider.Change(ColliderChange.Kind);
        // Sets mass and inertia first, because velocities and impulses that were set in the same frame depend on them.
        if (solid.IsDynamic)
            Weigh(body);
        solid.World.MotionChanged(solid);
    }

    private static void Weigh(Body body)
    {
        var solid = body.Solid!;
        if (!solid.IsDynamic)
            return;
        solid.SetMass(body.Mass, body.Substance);
        solid.Wake();
        solid.SetCenter(body.FrameCenter);
    }

    /// <summary>Updates the simulation with all changes that the game has made to bodies and colliders.</summary>
    internal static void Refresh()
    {
        if (ChangedBodies.Count > 0)
            RefreshBodies();
        if (ChangedColliders.Count > 0)
            RefreshColliders();
        if (LeavingParts.Count + LeavingSolids.Count > 0)
            RemoveLeft();
        Joints.Refresh();
    }

    internal static void KeepFromParents()
    {
        // Loops by index, because child bodies are added to the list meanwhile.
        for (var i = 0; i < ChangedBodies.Count; i++)
            ChangedBodies[i].KeepFromParent();
    }

    private static void RefreshBodies()
    {
        for (var i = 0; i < ChangedBodies.Count; i++)
            ChangedBodies[i].Refresh();
        ChangedBodies.RemoveAll(static body => body.Changes == BodyChange.None || body.Gone);
    }

    internal static void Begin(Body body)
    {
        var transform = body.Transform;
        body.TruePosition = body.FormerPosition = transform.Position;
        body.TrueRotation = body.FormerRotation = transform.Rotation;
        var solid = Simulation.AddSolid(body, body.TruePosition, body.TrueRotation);
        body.Begin(solid);
        solid.Freeze(body.Constraints);
        if (!body.Kinematic)
        {
            solid.SetDynamic(true);
            Weigh(body);
            var (velocity, spin) = body.TakeKeptMotion();
            solid.SetVelocity(velocity);
            solid.SetSpin(spin);
            solid.World.Escapes.Freed(solid);
        }
        foreach (var collider in body.Colliders)
            collider.Change(ColliderChange.Kind);
    }

    internal static void Apply(Body body, Solid solid, BodyChange changes)
    {
        if ((changes & (BodyChange.Scale | BodyChange.Colliders)) != 0)
            foreach (var collider in body.Colliders)
                collider.Change(ColliderChange.Place);
        if ((changes & (BodyChange.Mass | BodyChange.Center)) != 0)
            Weigh(body);
        if ((changes & BodyChange.Teleport) == 0)
            return;
        solid.SetPose(body.TruePosition, body.TrueRotation);
        solid.World.Teleported(solid);
        if (!body.Kinematic || solid.Sweeps)
            return;
        solid.Sweeps = true;
        Moved.Add(body);
    }

    private static void RefreshColliders()
    {
        for (var i = 0; i < ChangedColliders.Count; i++)
        {
            var collider = ChangedColliders[i];
            var changes = collider.Changes;
            collider.Changes = ColliderChange.None;
            if (collider.Gone || !collider.HasShape)
                continue;
            var body = collider.NearestBody;
            var takesPart = collider.Running && (body is null || body.Solid is not null);
            if (collider.Part is { } part && (!takesPart || (changes & ColliderChange.Kind) != 0 && !ColliderShapes.Fits(part)))
                Lost(collider);
            if (!takesPart)
                continue;
            if (collider.Part is null)
                ColliderShapes.Make(collider, body?.Solid);
            else
                ColliderShapes.Update(collider.Part);
        }
        ChangedColliders.Clear();
    }

    /// <summary>Runs one step of 0.02 s, including its notifications.</summary>
    internal static void Step()
    {
        Refresh();
        Simulation.BeginStep();
        CarryOutMoves();
        SweepKinematic();
        Simulation.FarGround.BeforeStep();
        Simulation.TestChangedTriggers();
        Simulation.Escapes.BeforeStep();
        ConstantForces.Push();
        Joints.BeforeStep();
        WheelSolver.Run(Simulation);
        Simulation.Step();
        Joints.AfterStep();
        Poses.BeginStep();
        foreach (var solid in Simulation.Awake)
            Poses.Add(solid.Body!);
        Poses.EndStep();
        foreach (var body in Moved)
            Stand(body);
        Moved.Clear();
        Notifications.Send(Simulation);
    }

    private static void CarryOutMoves()
    {
        if (ChangedBodies.Count == 0)
            return;
        for (var i = 0; i < ChangedBodies.Count; i++)
        {
            var body = ChangedBodies[i];
            if ((body.Changes & BodyChange.Move) == 0 || body.Solid is not { IsDynamic: true } solid)
                continue;
            body.Changes &= ~BodyChange.Move;
            TakeMove(body);
            solid.Shift(body.TruePosition, body.TrueRotation);
            body.ShowTruePose();
        }
        // Updates again, so that bodies whose parents have just moved are moved in the same step.
        Refresh();
        foreach (var body in ChangedBodies)
        {
            body.Changes = BodyChange.None;
            if (body.Solid is not { } solid)
            {
                // Clears the position to which the body should move. Otherwise, the body would still move there when it returns to the
                // simulation.
                body.WantedPosition = null;
                body.WantedRotation = null;
                continue;
            }
            TakeMove(body);
            if (!solid.Sweeps)
                Moved.Add(body);
            solid.Sweeps = true;
        }
        ChangedBodies.Clear();
    }

    private static void TakeMove(Body body)
    {
        body.FormerPosition = body.TruePosition;
        body.FormerRotation = body.TrueRotation;
        body.TruePosition = body.WantedPosition ?? body.TruePosition;
        body.TrueRotation = body.WantedRotation ?? body.TrueRotation;
        body.WantedPosition = null;
        body.WantedRotation = null;
        body.ShowsMove = true;
    }

    private static void SweepKinematic()
    {
        foreach (var body in Moved)
        {
            if (body.Solid is not { IsDynamic: false } solid)
                continue;
            if (Vector3.DistanceSquared(solid.StoodAt, body.TruePosition) <= LongestSweep * LongestSweep)
                solid.Sweep(body.TruePosition, body.TrueRotation);
            else
                solid.SetPose(body.TruePosition, body.TrueRotation);
        }
    }

    /// <summary>Moves a kinematic body exactly to the position that it should have reached in this step.</summary>
    private static void Stand(Body body)
    {
        if (body.Solid is not { IsDynamic: false } solid)
            return;
        solid.Sweeps = false;
        solid.Stand(body.TruePosition, body.TrueRotation);
        if (body.ShowsMove)
            Poses.AddMoved(body);
        body.ShowsMove = false;
    }
}
