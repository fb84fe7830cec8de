namespace Stage;

/// <summary>
/// Calls the methods OnCreated, OnEnabled and OnDisabled of components, and notifies the other parts of the platform layer.
/// </summary>
internal static class Lifecycle
{
    private static long _lastSerial;
    private static readonly Stack<List<SceneObject>> Spare = new();

    public static void Reset() => _lastSerial = 0;

    /// <summary>Adds an object and all its descendants to its scene. OnCreated is called only when all of them are there.</summary>
    public static void Place(SceneObject root)
    {
        Destruction.Made(root);
        Register(root, root.Transform.ParentRef?.Owner);
        var parent = root.Transform.ParentRef;
        if (root.ActiveSelf && (parent is null || parent.Owner.Active))
            Activate(root);
    }

    /// <summary>Adds all objects of a loaded scene to it. OnCreated is called only when all of them are there.</summary>
    public static void Place(Scene scene)
    {
        var roots = scene.RootList;
        for (var i = 0; i < roots.Count; i++)
            Register(roots[i], null);
        var all = Rent();
        for (var i = 0; i < roots.Count; i++)
            if (roots[i].ActiveSelf)
                MarkActive(roots[i], all);
        WakeAll(all);
    }

    private static void Register(SceneObject target, SceneObject? parent)
    {
        target.UnderConstruction = false;
        target.Placed = true;
        // The number depends on how many siblings were added before, including destroyed ones, so that no number is used twice.
        target.StableNumber = parent is null
            ? Number(Text(target.Scene.Name), target.Name, ++target.Scene.RootsEntered)
            : Number(parent.StableNumber, target.Name, ++parent.ChildrenEntered);
        Search.Entered(target);
        for (var i = 0; i < target.PartCount; i++)
        {
            var part = target.Parts[i];
            part.Serial = ++_lastSerial;
            Search.Entered(part);
            part.Placed();
        }
        var children = target.Transform.Kids;
        for (var i = 0; i < children.Count; i++)
            Register(children[i].Owner, target);
    }

    private static long Text(string text)
    {
        var hash = unchecked((long)0xcbf29ce484222325);
        foreach (var letter in text)
            hash = unchecked((hash ^ letter) * 0x100000001b3);
        return hash;
    }

    private static long Number(long above, string name, int place) =>
        unchecked(((above * 31 + Text(name)) ^ place) * 0x100000001b3);

    public static void Added(Component component)
    {
        component.Serial = ++_lastSerial;
        Search.Entered(component);
        component.Placed();
        if (component.Owner.Active)
            Wake(component);
    }

    public static void Activate(SceneObject root)
    {
        var all = Rent();
        MarkActive(root, all);
        WakeAll(all);
    }

    private static void MarkActive(SceneObject target, List<SceneObject> all)
    {
        target.Active = true;
        all.Add(target);
        var children = target.Transform.Kids;
        for (var i = 0; i < children.Count; i++)
            if (children[i].Owner.ActiveSelf)
                MarkActive(children[i].Owner, all);
    }

    private static void WakeAll(List<SceneObject> all)
    {
        for (var i = 0; i < all.Count; i++)
        {
            var target = all[i];
            for (var j = 0; j < target.PartCount && target.Active && !target.Gone; j++)
                Wake(target.Parts[j]);
        }
        Return(all);
    }

    /// <summary>Calls OnCreated if it was not called yet, and OnEnabled if the component is switched on.</summary>
    public static void Wake(Component part)
    {
        if (part.Gone || !part.Owner.Active || part.Owner.UnderConstruction)
            return;
        if (!part.Created)
        {
            part.Created = true;
            try
            {
                part.CallCreated();
            }
            catch (Exception error)
            {
                EngineLog.Failure(part, error);
            }
        }
        if (!part.Enabled || part.Running || part.Gone || !part.Owner.Active)
            return;
        part.Running = true;
        Scheduler.Enter(part);
        part.Entered();
        try
        {
            part.CallEnabled();
        }
        catch (Exception error)
        {
            EngineLog.Failure(part, error);
        }
    }

    /// <summary>Stops a component that was switched off or whose object became inactive.</summary>
    public static void Rest(Component part)
    {
        part.Running = false;
        Scheduler.Leave(part);
        part.Left();
        try
        {
            part.CallDisabled();
        }
        catch (Exception error)
        {
            EngineLog.Failure(part, error);
        }
    }

    public static void Deactivate(SceneObject root)
    {
        var all = Rent();
        MarkInactive(root, all);
        for (var i = 0; i < all.Count; i++)
        {
            var target = all[i];
            for (var j = 0; j < target.PartCount; j++)
            {
                var part = target.Parts[j];
                if (part.Running && !target.Active)
                    Rest(part);
                if (part.RoutineCount > 0 && !target.Active)
                    Routines.StopAll(part);
            }
        }
        Return(all);
    }

    private static void MarkInactive(SceneObject target, List<SceneObject> all)
    {
        if (!target.Active)
            return;
        target.Active = false;
        all.Add(target);
        var children = target.Transform.Kids;
        for (var i = 0; i < children.Count; i++)
            MarkInactive(children[i].Owner, all);
    }

    /// <summary>Updates an object that was moved to another parent. The new parent may make it active or inactive.</summary>
    public static void ParentChanged(SceneObject target)
    {
        if (target.UnderConstruction || target.Gone)
            return;
        var parent = target.Transform.ParentRef;
        var active = target.ActiveSelf && (parent is null || parent.Owner.Active);
        TellParts(target);
        if (active && !target.Active)
            Activate(target);
        else if (!active && target.Active)
            Deactivate(target);
    }

    private static void TellParts(SceneObject target)
    {
        for (var i = 0; i < target.PartCount; i++)
            target.Parts[i].ParentsChanged();
        var children = target.Transform.Kids;
        for (var i = 0; i < children.Count; i++)
            TellParts(children[i].Owner);
    }

    private static List<SceneObject> Rent() => Spare.Count > 0 ? Spare.Pop() : [];

    private static void Return(List<SceneObject> list)
    {
        list.Clear();
        Spare.Push(list);
    }
}
