namespace Stage;

/// <summary>Settings for all 2D bodies. Every load that replaces all scenes restores the default values.</summary>
public static class PhysicsWorld2D
{
    /// <summary>
    /// A kinematic body that moves at most this far in one step pushes what is in its way. If it moves farther, it is teleported without
    /// pushing anything.
    /// </summary>
    private const float LongestSweep = 2;

    private static readonly Vector2 EarthGravity = new(0, -9.81f);

    private static readonly List<Body2D> ChangedBodies = [];
    private static readonly List<Collider2D> ChangedColliders = [];

    /// <summary>Kinematic bodies that have moved since the end of the last step.</summary>
    private static readonly List<Body2D> Moved = [];

    internal static readonly Poses Poses = new();

    private static readonly LayerPairs Colliding = new();
    private static Simulation2D? _simulation;
    private static Vector2 _gravity = EarthGravity;

    static PhysicsWorld2D() => Author();

    internal static Simulation2D Simulation => _simulation ??= new Simulation2D();

    /// <summary>Acceleration due to gravity. Changing it wakes all bodies.</summary>
    public static Vector2 Gravity
    {
        get => _gravity;
        set
        {
            if (_gravity == value || !float.IsFinite(value.X + value.Y))
                return;
            _gravity = value;
            _simulation?.WakeAll();
        }
    }

    /// <summary>Sets whether two layers collide, even for colliders that already touch. 3D physics has its own settings.</summary>
    public static void SetLayersMeet(int a, int b, bool on)
    {
        if (!Colliding.Switch(a, b, on) || _simulation is null)
            return;
        foreach (var form in _simulation.Forms)
        {
            var layer = form.Collider.Owner.Layer;
            if (layer != a && layer != b)
                continue;
            form.TakeLayer();
            form.Solid.Wake();
        }
    }

    /// <summary>Whether two layers collide. An unknown layer, -1, collides with nothing.</summary>
    public static bool LayersMeet(int a, int b) => Colliding.Meet(a, b);

    internal static uint MaskOf(int layer) => Colliding.MaskOf(layer);

    internal static bool MayMeet(Collider2D a, Collider2D b) => LayersMeet(a.Owner.Layer, b.Owner.Layer) && !a.Ignores(b);

    /// <summary>
    /// Makes two colliders ignore each other, or collide again. While they ignore each other, they don't raise events either.
    /// </summary>
    public static void Ignore(Collider2D? a, Collider2D? b, bool on = true)
    {
        if (a == null || b == null || ReferenceEquals(a, b) || a.Ignores(b) == on)
            return;
        a.Ignore(b, on);
        a.Form?.Refilter();
        b.Form?.Refilter();
    }

    public static bool IsIgnored(Collider2D? a, Collider2D? b) => a != null && b != null && a.Ignores(b);

    /// <summary>
    /// Restores the default collision rules: all layers collide, except that the layer "ignoreCarCollisions" ignores the car and its parts.
    /// </summary>
    private static void Author()
    {
        Colliding.SwitchAll();
        var passed = Layers.Index("ignoreCarCollisions");
        Colliding.Switch(passed, Layers.Index("car2D"), false);
        Colliding.Switch(passed, Layers.Index("carPart2D"), false);
        _gravity = EarthGravity;
    }

    /// <summary>
    /// Creates a new simulation, so that the physics of a level does not depend on earlier levels. Objects that survive a change of scenes
    /// are added to it.
    /// </summary>
    internal static void StartAnew()
    {
        var kept = _simulation;
        _simulation = null;
        Moved.Clear();
        Poses.Reset();
        Author();
        if (kept is null)
            return;
        Joints2D.LeaveWorld();
        foreach (var form in kept.Forms)
        {
            form.Collider.Form = null;
            form.Collider.Change(ColliderChange.Kind);
        }
        foreach (var solid in kept.Solids)
        {
            solid.Body!.End();
            solid.Body.Change(BodyChange.Presence);
        }
        ChangedBodies.RemoveAll(static body => body.Gone);
        ChangedColliders.RemoveAll(static collider => collider.Gone);
    }

    internal static void Reset()
    {
        StartAnew();
        ChangedBodies.Clear();
        ChangedColliders.Clear();
        ConstantForce2D.Working.Clear();
        Joints2D.Reset();
        Notifications2D.Reset();
    }

    internal static void Changed(Body2D body) => ChangedBodies.Add(body);

    internal static void Changed(Collider2D collider) => ChangedColliders.Add(collider);

    internal static void LayerChanged(SceneObject target)
    {
        for (var i = 0; i < target.PartCount; i++)
        {
            if (target.Parts[i] is not Collider2D { Form: { } form })
                continue;
            form.TakeLayer();
            form.Solid.Wake();
        }
    }

    internal static void Lost(Collider2D collider)
    {
        if (collider.Form is not { } form)
            return;
        collider.Form = null;
        form.Solid.World.Remove(form);
    }

    internal static void Lost(Body2D body)
    {
        if (body.Solid is not { } solid)
            return;
        foreach (var form in solid.Forms)
        {
            form.Collider.Form = null;
            form.Collider.Change(ColliderChange.Kind);
        }
        Joints2D.Leave(solid);
        body.End();
        solid.World.Remove(solid);
    }

    internal static void SwitchMotion(Body2D body)
    {
        var solid = body.Solid!;
        solid.SetKind(body.Kind);
        solid.Stand(body.TruePosition, body.TrueAngle);
        // Checks again what the body may touch, because it may have just started or stopped riding on another body.
        foreach (var form in solid.Forms)
            form.Refilter();
    }

    /// <summary>Applies all changes that the game has made to bodies and colliders to the simulation.</summary>
    internal static void Refresh()
    {
        if (ChangedBodies.Count > 0)
            RefreshBodies();
        if (ChangedColliders.Count > 0)
            RefreshColliders();
        Joints2D.Refresh();
    }

    internal static void KeepFromParents()
    {
        // Uses an index, because child bodies are added to the list during the loop.
        for (var i = 0; i < ChangedBodies.Count; i++)
            ChangedBodies[i].KeepFromParent();
    }

    private static void RefreshBodies()
    {
        for (var i = 0; i < ChangedBodies.Count; i++)
            ChangedBodies[i].Refresh();
        ChangedBodies.RemoveAll(static body => body.Changes == BodyChange.None || body.Gone);
    }

    internal static void Begin(Body2D body)
    {
        body.Stand();
        var solid = Simulation.AddSolid(body, body.TruePosition, body.TrueAngle);
        body.Begin(solid);
        solid.Frame = Collider2D.FrameOf(body);
        solid.SetDrag(body.Drag, body.AngularDrag);
        // Updates the shapes first, because they determine the centre of mass, on which the velocities depend.
        foreach (var collider in body.Owned)
        {
            collider.Changes = ColliderChange.None;
            Refresh(collider, ColliderChange.Kind);
        }
        solid.SetKind(body.Kind);
        if (body.Kind != BodyKind2D.Dynamic)
            return;
        var (velocity, spin) = body.TakeKeptMotion();
        solid.Velocity = velocity;
        solid.Spin = spin;
    }

    internal static void Apply(Body2D body, Solid2D solid, BodyChange changes)
    {
        if ((changes & BodyChange.Scale) != 0 && !MeshShape.IsSame(solid.Frame, Collider2D.FrameOf(body)))
        {
            // Removes the joints so that they are created again, because their anchors depend on the object's scale.
            solid.Frame = Collider2D.FrameOf(body);
            Joints2D.Leave(solid);
            Joints2D.IsStale = true;
        }
        if ((changes & (BodyChange.Scale | BodyChange.Colliders)) != 0)
            foreach (var collider in body.Owned)
                collider.Change(ColliderChange.Place);
        if ((changes & BodyChange.Mass) != 0)
        {
            solid.Weigh();
            solid.Wake();
        }
        if ((changes & BodyChange.Teleport) == 0)
            return;
        solid.SetPose(body.TruePosition, body.TrueAngle);
        solid.Wake();
        if (body.Kind != BodyKind2D.Kinematic || solid.Sweeps)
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
            if (changes != ColliderChange.None && !collider.Gone)
                Refresh(collider, changes);
        }
        ChangedColliders.Clear();
    }

    private static void Refresh(Collider2D collider, ColliderChange changes)
    {
        var body = collider.NearestBody;
        var takesPart = collider.Running && (body is null || body.Solid is not null);
        if (collider.Form is { } form)
        {
            if (takesPart && (changes & ColliderChange.Kind) == 0 && MeshShape.IsSame(form.Matrix, collider.Matrix))
            {
                if (body is null)
                    form.Solid.SetPose(Plane2D.Flat(collider.Transform.Position), 0);
                return;
            }
            Lost(collider);
        }
        if (!takesPart)
            return;
        collider.Form = Simulation.AddForm(collider, body?.Solid);
        Watch(collider);
    }

    private static void Watch(Collider2D collider)
    {
        if (collider.NearestBody is not { } body)
        {
            Collider.WatchLevel(collider.Transform, collider);
            return;
        }
        for (var at = collider.Transform; !ReferenceEquals(at, body.Transform); at = at.ParentRef!)
            at.Watcher = body.Watch;
    }

    /// <summary>Runs one physics step of 0.02 s and notifies components of contacts.</summary>
    internal static void Step()
    {
        Refresh();
        if (_simulation is not { } simulation || simulation.Forms.Count + simulation.Solids.Count == 0 && !Notifications2D.HasPairs)
            return;
        CarryOutMoves();
        Glide(simulation);
        SweepKinematic();
        foreach (var force in ConstantForce2D.Working)
            force.Push();
        simulation.Step();
        Poses.BeginStep();
        foreach (var solid in simulation.Solids)
            if (solid.IsDynamic && solid.IsAwake)
                Poses.Add(solid.Body!);
        Poses.EndStep();
        foreach (var body in Moved)
            Stand(body);
        Moved.Clear();
        simulation.FindTriggers();
        Joints2D.Break();
        Notifications2D.Send(simulation);
    }

    private static void CarryOutMoves()
    {
        if (ChangedBodies.Count == 0)
            return;
        for (var i = 0; i < ChangedBodies.Count; i++)
        {
            var body = ChangedBodies[i];
            if ((body.Changes & BodyChange.Move) == 0 || body.Kind == BodyKind2D.Kinematic || body.Solid is not { } solid)
                continue;
            body.Changes &= ~BodyChange.Move;
            var (position, angle) = body.TakeWantedPose();
            body.FormerPosition = body.TruePosition;
            body.FormerAngle = body.TrueAngle;
            body.TruePosition = position;
            body.TrueAngle = angle;
            body.ShowsMove = true;
            solid.SetPose(position, angle);
            body.ShowTruePose();
        }
        // Updates the simulation again, so that bodies carried by those that have just moved also move in this step.
        Refresh();
        foreach (var body in ChangedBodies)
        {
            body.Changes = BodyChange.None;
            // Clears the requested pose even if the body has left the simulation. Otherwise, the body would still move there when it
            // returns.
            var (position, angle) = body.TakeWantedPose();
            if (body.Solid is not null)
                MoveOn(body, position, angle);
        }
        ChangedBodies.Clear();
    }

    private static void MoveOn(Body2D body, Vector2 position, float angle)
    {
        body.FormerPosition = body.TruePosition;
        body.FormerAngle = body.TrueAngle;
        body.TruePosition = position;
        body.TrueAngle = angle;
        body.ShowsMove = true;
        if (!body.Solid!.Sweeps)
            Moved.Add(body);
        body.Solid.Sweeps = true;
    }

    /// <summary>Moves kinematic bodies by their own velocity.</summary>
    private static void Glide(Simulation2D simulation)
    {
        foreach (var solid in simulation.Solids)
        {
            var body = solid.Body!;
            if (body.Kind != BodyKind2D.Kinematic)
                continue;
            var velocity = body.Velocity;
            var spin = body.AngularVelocity * Plane2D.Radians;
            if (velocity != Vector2.Zero || spin != 0)
                MoveOn(body, body.TruePosition + velocity * Time.Step, body.TrueAngle + spin * Time.Step);
        }
    }

    private static void SweepKinematic()
    {
        foreach (var body in Moved)
        {
            if (body.Solid is not { IsDynamic: false } solid)
                continue;
            if (Vector2.DistanceSquared(solid.StoodAt, body.TruePosition) <= LongestSweep * LongestSweep)
                solid.Sweep(body.TruePosition, body.TrueAngle);
            else
                solid.SetPose(body.TruePosition, body.TrueAngle);
        }
    }

    /// <summary>Moves a kinematic body exactly to the pose that it should reach in this step.</summary>
    private static void Stand(Body2D body)
    {
        if (body.Solid is not { IsDynamic: false } solid)
            return;
        solid.Sweeps = false;
        solid.Stand(body.TruePosition, body.TrueAngle);
        if (body.ShowsMove)
            Poses.AddMoved(body);
        body.ShowsMove = false;
    }
}
