using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Jitter2;
using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace Stage;

/// <summary>Runs the physics library, and adds what it lacks.</summary>
internal sealed class Simulation : IDisposable
{
    public const int Substeps = 4;

    /// <summary>A slow body in a heap keeps only this fraction of its speed per step. Otherwise, high heaps would sway and fall.</summary>
    private const float HeapKeep = 0.85f;

    private readonly World _world = SimulationMemory.TakeWorld();
    private readonly ulong _firstId = World.RequestId();
    private readonly List<Part?> _partsById;
    private readonly ContactPass _contacts;
    private readonly PairFilter _filter;
    private readonly List<Part> _changed = [];
    private readonly List<Arbiter> _ending = [];
    private ProxyList _found = new([]);
    private bool _begun;
    private int _step;

    /// <summary>
    /// Pairs of overlapping colliders in this step. At least one collider of each pair is a trigger. A pair can occur more than once.
    /// </summary>
    public readonly List<PartPair> TriggerPairs = [];

    /// <summary>Bodies that were pushed since the last step. The push changes their speed in the next step.</summary>
    public readonly List<Solid> Pushed = [];

    /// <summary>The dynamic bodies that moved in the last step.</summary>
    public readonly List<Solid> Awake = [];

    public Simulation()
    {
        _partsById = SimulationMemory.Take(_world.DynamicTree);
        _world.SubstepCount = Substeps;
        _world.SolverIterations = (3, 2);
        _world.SolveMode = SolveMode.Deterministic;
        _world.Gravity = JVector.Zero;
        _filter = new PairFilter(this);
        _world.BroadPhaseFilter = _filter;
        _contacts = new ContactPass(this, _world);
        FarGround = new FarGround(_world);
        Casting = new Casting(_world.DynamicTree, FarGround);
        Escapes = new Escapes(_world.DynamicTree);
        Outlines = new Outlines(_world.DynamicTree, FarGround, _contacts);
        _world.PreSubStep += BeforeSubstep;
        _world.PostSubStep += AfterSubstep;
    }

    public IEnumerable<Solid> Solids
    {
        get
        {
            foreach (var raw in _world.RigidBodies)
                if (raw.Tag is Solid solid)
                    yield return solid;
        }
    }

    public void Dispose()
    {
        _world.Dispose();
        SimulationMemory.GiveBack(_world.DynamicTree, _partsById);
    }

    public Casting Casting { get; }

    public FarGround FarGround { get; }

    public Escapes Escapes { get; }

    public Outlines Outlines { get; }

    public List<PartTouch> Touches => _contacts.Touches;

    public static Part PartOf(IDynamicTreeProxy proxy) => proxy is ConvexPart convex ? convex.Part : ((TrianglePart)proxy).Part;

    public Part? PartOf(ulong shapeId)
    {
        var at = (int)(shapeId - _firstId);
        return at < _partsById.Count ? _partsById[at] : null;
    }

    public Solid AddSolid(Body? body, Vector3 position, Quaternion rotation)
    {
        var raw = _world.CreateRigidBody();
        raw.MotionType = body is null ? MotionType.Static : MotionType.Kinematic;
        raw.Damping = (0, 0);
        raw.AffectedByGravity = false;
        raw.DeactivationThreshold = (Solid.RestSpeed, Solid.RestSpeed);
        raw.DeactivationTime = TimeSpan.Zero;
        var solid = new Solid(this, body, raw);
        solid.SetPose(position, rotation);
        solid.StoodAt = position;
        solid.StoodTurned = Quaternion.Normalize(rotation);
        return solid;
    }

    public void Remove(Solid solid)
    {
        foreach (var part in solid.Parts)
            Forget(part);
        foreach (var other in solid.Joined)
            other.Joined.Remove(solid);
        Escapes.Forget(solid);
        WakeNeighbours(solid);
        _world.Remove(solid.Raw);
    }

    public void AddShapes(Part part)
    {
        part.Solid.Parts.Add(part);
        foreach (var shape in part.Shapes)
            Enter(part, shape);
        part.Solid.MeasureThinness();
        NoteChange(part);
    }

    public void Enter(Part part, RigidBodyShape shape)
    {
        part.Solid.Raw.AddShape(shape, MassInertiaUpdateMode.Preserve);
        if (part.Solid.Body is null)
            _world.DynamicTree.DeactivateProxy(shape);
        var at = (int)(shape.ShapeId - _firstId);
        if (at >= _partsById.Count)
            CollectionsMarshal.SetCount(_partsById, at + 1);
        _partsById[at] = part;
    }

    public JointLink Join(CharacterJoint joint, Solid own, Solid? held) => new(_world, joint, own, held);

    public void RemoveShapes(Part part)
    {
        Forget(part);
        WakeNeighbours(part.Solid);
        foreach (var shape in part.Shapes)
            part.Solid.Raw.RemoveShape(shape, MassInertiaUpdateMode.Preserve);
        part.Solid.Parts.Remove(part);
    }

    private void Forget(Part part)
    {
        FarGround.Forget(part);
        foreach (var shape in part.Shapes)
            if ((int)(shape.ShapeId - _firstId) is var at && at < _partsById.Count)
                _partsById[at] = null;
    }

    /// <summary>Must be called after the shapes of a collider have moved.</summary>
    public void ShapesMoved(Part part)
    {
        foreach (var shape in part.Shapes)
            _world.DynamicTree.Update(shape);
        part.Solid.Raw.ClearContactCache();
        WakeNeighbours(part.Solid);
        if (part.Solid.Body is not null)
            part.Solid.Wake();
    }

    /// <summary>
    /// Increases when the ground changes. A resting vehicle compares this number to notice that the ground below it may be gone.
    /// </summary>
    public int GroundChanges { get; private set; }

    public void NoteGroundChange() => GroundChanges++;

    public void WakeAround(Solid solid)
    {
        WakeNeighbours(solid);
        if (solid.IsDynamic)
            solid.Wake();
    }

    public void WakeNeighbours(Solid solid)
    {
        if (solid.Body is null && solid.HasCarriedWheel)
            GroundChanges++;
        foreach (var other in solid.Raw.Connections)
            Wake(other);
        foreach (var contact in solid.Raw.Contacts)
            Wake(Other(contact, solid));
    }

    private static void Wake(RigidBody raw)
    {
        if (raw.Tag is Solid solid)
            solid.Wake();
    }

    /// <summary>Keeps all bodies awake in the next step.</summary>
    public void KeepAllAwake() => _world.AllowDeactivation = false;

    private static RigidBody Other(Arbiter contact, Solid solid) => contact.Body1 == solid.Raw ? contact.Body2 : contact.Body1;

    /// <summary>Removes the contacts of a collider, so that the physics library checks again what the collider may touch.</summary>
    public void DropContacts(Part part)
    {
        foreach (var contact in part.Solid.Raw.Contacts)
        {
            var key = contact.Handle.Data.Key;
            if (PartOf(key.Key1) == part || PartOf(key.Key2) == part)
                _ending.Add(contact);
        }
        foreach (var contact in _ending)
        {
            Wake(contact.Body1);
            Wake(contact.Body2);
            _world.Remove(contact);
        }
        _ending.Clear();
    }

    /// <summary>Makes sure that the collider is checked again in the next step, even if nothing moves.</summary>
    public void NoteChange(Part part)
    {
        if (part.IsChanged)
            return;
        part.IsChanged = true;
        _changed.Add(part);
    }

    public void Teleported(Solid solid)
    {
        foreach (var part in solid.Parts)
            NoteChange(part);
    }

    public void MotionChanged(Solid solid)
    {
        if (solid.IsDynamic)
            Escapes.Freed(solid);
        Teleported(solid);
    }

    public void LayerChanged(Part part, int layer)
    {
        part.Layer = layer;
        DropContacts(part);
        NoteChange(part);
    }

    public void LayersChanged(int a, int b)
    {
        NoteGroundChange();
        foreach (var solid in Solids)
            foreach (var part in solid.Parts)
                if (part.Layer == a || part.Layer == b)
                {
                    DropContacts(part);
                    if (solid.Body is not null)
                        NoteChange(part);
                }
    }

    public void PairChanged(Part a, Part b)
    {
        if (a.Solid.Raw.Contacts.Count > 0 && b.Solid.Raw.Contacts.Count > 0)
            DropContacts(a.Solid.Raw.Contacts.Count < b.Solid.Raw.Contacts.Count ? a : b);
        if (a.IsTrigger || b.IsTrigger)
            NoteChange(a);
    }

    public void BoundsChanged(Solid solid)
    {
        foreach (var part in solid.Parts)
            foreach (var shape in part.Shapes)
                _world.DynamicTree.Update(shape);
    }

    public void Touch(BoxPart a, BoxPart b, in BoxContacts contacts)
    {
        _world.GetOrCreateArbiter(a.ShapeId, b.ShapeId, a.RigidBody, b.RigidBody, out var arbiter);
        for (var i = 0; i < contacts.Count; i++)
            _world.RegisterContact(arbiter, contacts.PointA(i), contacts.PointB(i), contacts.Normal);
    }

    /// <summary>
    /// Whether two colliders overlap. This is compiled with full optimisation from the start, because even the first call may have to check
    /// thousands of triangles.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static bool Overlap(Part a, Part b)
    {
        foreach (var shapeA in a.Shapes)
            foreach (var shapeB in b.Shapes)
                if (
                    !JBoundingBox.Disjoint(shapeA.WorldBoundingBox, shapeB.WorldBoundingBox)
                    && PairFilter.Reaches(a.Solid, shapeA, b.Solid, shapeB)
                )
                    return true;
        return false;
    }

    public void BeginStep()
    {
        TriggerPairs.Clear();
        _step++;
    }

    /// <summary>Whether the triggers that the collider touches have already been searched for in this step.</summary>
    public bool IsTested(Part part) => part.TestedIn == _step;

    /// <summary>Finds the triggers that new or changed colliders touch, because the physics library only checks bodies that move.</summary>
    public void TestChangedTriggers()
    {
        foreach (var part in _changed)
        {
            part.IsChanged = false;
            if (!ReferenceEquals(part.Collider.Part, part) || part.IsMesh && part.Solid.Body is null)
                continue;
            foreach (var shape in part.Shapes)
            {
                if (part.Solid.Body is not null)
                    FarGround.EnterNear(shape.WorldBoundingBox, part.HearsTriggers);
                _found.Items.Clear();
                _world.DynamicTree.Query(ref _found, shape.WorldBoundingBox);
                foreach (var proxy in _found.Items)
                {
                    var other = PartOf(proxy);
                    if ((part.IsTrigger || other.IsTrigger) && !IsTested(other))
                        _filter.NoteTrigger(part, shape, other, (RigidBodyShape)proxy);
                }
            }
            part.TestedIn = _step;
        }
        _changed.Clear();
    }

    public void WakeAll()
    {
        foreach (var raw in _world.RigidBodies.Elements)
            if (raw.MotionType == MotionType.Dynamic)
                Wake(raw);
    }

    public void Step()
    {
        _begun = false;
        // Uses a single thread, because waiting for other threads would cost more time than they save.
        _world.Step(Time.Step, multiThread: false);
        _world.AllowDeactivation = true;
        _contacts.Bounce();
        foreach (var solid in Pushed)
            solid.ForgetPush();
        Pushed.Clear();
        foreach (var solid in Awake)
        {
            ref var data = ref solid.Raw.Data;
            var max = solid.Body!.MaxSpin;
            if (data.AngularVelocity.LengthSquared() > max * max)
                data.AngularVelocity *= max / data.AngularVelocity.Length();
            solid.CountRest();
            solid.ChooseDetection();
        }
    }

    private void BeforeSubstep(TimeStep step)
    {
        if (_begun)
            return;
        _begun = true;
        Awake.Clear();
        foreach (var raw in _world.RigidBodies.Active)
        {
            // Skips a fixed body that the physics library has created for itself.
            if (raw.Tag is not Solid solid)
                continue;
            ref var data = ref raw.Data;
            solid.VelocityBefore = data.Velocity;
            solid.SpinBefore = data.AngularVelocity;
            if (!solid.IsDynamic)
                continue;
            Awake.Add(solid);
            var body = solid.Body!;
            var keep = Math.Max(0, 1 - body.Drag * Time.Step);
            var keepSpin = Math.Max(0, 1 - body.AngularDrag * Time.Step);
            if (raw.Contacts.Count > 1 && solid.IsSlow)
            {
                keep *= HeapKeep;
                keepSpin *= HeapKeep;
            }
            data.Velocity *= keep;
            data.AngularVelocity *= keepSpin;
            var push = solid.Push;
            if (body.UseGravity)
                push += PhysicsWorld.Gravity * Time.Step;
            data.DeltaVelocity = push / Substeps;
            data.DeltaAngularVelocity = solid.Twist / Substeps;
        }
        _contacts.BeforeSubsteps();
    }

    private void AfterSubstep(TimeStep step) => _contacts.AfterSubstep();
}
