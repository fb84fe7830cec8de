namespace Stage;

/// <summary>The loaded scenes. Requests to load or unload a scene are carried out in order at the end of the frame.</summary>
public static class Scenes
{
    private enum Kind
    {
        Replace,
        Add,
        Unload,
    }

    private readonly record struct Request(Kind Kind, string Name, SceneOperation Operation);

    internal static readonly Scene None = new("", -1) { Valid = false };

    private static readonly List<Scene> Loaded = [];
    private static readonly Queue<Request> Waiting = new();
    private static Scene? _active;
    private static Scene? _main;

    /// <summary>The scene for root objects that are kept when other scenes are loaded.</summary>
    internal static Scene Persistent { get; private set; } = new("persistent", -1);

    /// <summary>Raised before the objects of a scene are destroyed. A handler can keep objects by moving them to another scene.</summary>
    public static event Action<Scene>? Unloading;

    /// <summary>Number of scenes loaded in this run.</summary>
    internal static int LoadCount { get; private set; }

    public static IReadOnlyList<Scene> All => Loaded;

    /// <summary>Whether all scenes will be replaced at the end of this frame.</summary>
    internal static bool IsReplaceAsked
    {
        get
        {
            foreach (var request in Waiting)
                if (request.Kind == Kind.Replace)
                    return true;
            return false;
        }
    }

    /// <summary>The active scene: new root objects are added to it, and its lighting is used.</summary>
    public static Scene Active
    {
        get => _active ?? Persistent;
        set
        {
            if (value.Valid && value.Loaded)
                _active = value;
        }
    }

    internal static IEnumerable<Scene> WithPersistent
    {
        get
        {
            foreach (var scene in Loaded)
                yield return scene;
            yield return Persistent;
        }
    }

    /// <summary>Replaces all scenes at the end of the frame. Until then, code still uses the old objects.</summary>
    public static SceneOperation Load(string name) => Ask(Kind.Replace, name);

    public static SceneOperation LoadAdding(string name) => Ask(Kind.Add, name);

    /// <summary>Prepares a scene that will be needed soon: creates its meshes and textures between frames, as far as time allows.</summary>
    /// <param name="before">Called before the scene is built, on the same thread.</param>
    public static void Prepare(string name, Action before)
    {
        if (Gpu.IsReady)
            Rehearsal.Add(name, before);
    }

    /// <summary>
    /// Unloads the newest scene with this name. The scene is looked up when the request is carried out, not when this is called.
    /// </summary>
    public static SceneOperation Unload(string name) => Ask(Kind.Unload, name);

    /// <summary>The newest loaded scene with this name. If there is none, the returned scene is not valid.</summary>
    public static Scene Find(string name)
    {
        for (var i = Loaded.Count - 1; i >= 0; i--)
            if (Loaded[i].Name == name)
                return Loaded[i];
        return None;
    }

    /// <summary>Creates an empty scene. The next load that replaces all scenes removes it.</summary>
    public static Scene Create(string name)
    {
        var scene = new Scene(name, -1) { Loaded = true };
        Loaded.Add(scene);
        return scene;
    }

    public static void Move(SceneObject root, Scene scene)
    {
        if (root != null && root.Transform.ParentRef is null && scene.Valid)
            scene.AddRoot(root);
    }

    private static SceneOperation Ask(Kind kind, string name)
    {
        var operation = new SceneOperation();
        Waiting.Enqueue(new Request(kind, name, operation));
        return operation;
    }

    internal static void RunQueue()
    {
        while (Waiting.TryDequeue(out var request))
        {
            switch (request.Kind)
            {
                case Kind.Replace:
                    Replace(request);
                    break;
                case Kind.Add:
                    request.Operation.Finish(Build(request.Name));
                    break;
                case Kind.Unload:
                    UnloadNow(Find(request.Name));
                    request.Operation.Finish(null);
                    break;
            }
        }
    }

    /// <summary>Loads the first requested scene immediately. Only used while the program starts.</summary>
    internal static void RunFirst()
    {
        if (Waiting.TryDequeue(out var request))
            Replace(request);
    }

    private static void Replace(Request request)
    {
        if (!ContentStore.HasScene(request.Name))
        {
            EngineLog.Error($"Scene \"{request.Name}\" is not registered.");
            request.Operation.Finish(null);
            return;
        }
        Preferences.Store();
        Clear();
        Time.RestartLoad();
        Subsystems.AllScenesReplaced();
        ContentStore.BeginLoad();
        CalmPlay.Begin();
        request.Operation.Finish(Build(request.Name));
    }

    /// <summary>Destroys all objects that are not persistent, including those that are created while others are being destroyed.</summary>
    internal static void Clear()
    {
        Rehearsal.GiveUp();
        while (Loaded.Any(static s => s.RootList.Count > 0))
        {
            foreach (var scene in Loaded.ToArray())
                DestroyRoots(scene);
            Destruction.RunSteps();
        }
        foreach (var scene in Loaded)
            Forget(scene);
        Loaded.Clear();
        _active = null;
        _main = null;
        ForgetGone();
    }

    internal static void ClearPersistent()
    {
        while (Persistent.RootList.Count > 0)
        {
            DestroyRoots(Persistent);
            Destruction.RunSteps();
        }
    }

    private static void DestroyRoots(Scene scene)
    {
        foreach (var root in scene.Roots)
            EngineObject.Destroy(root);
    }

    private static Scene? Build(string name)
    {
        if (!ContentStore.TryGetScene(name, out var build, out var index))
        {
            EngineLog.Error($"Scene \"{name}\" is not registered.");
            return null;
        }
        return Build(name, index, build);
    }

    internal static Scene? Build(string name, int index, Action<SceneBuilder> build)
    {
        Rehearsal.GiveUp();
        var scene = new Scene(name, index);
        List<SceneObject> roots = [];
        try
        {
            roots = Construction.Run(() => build(new SceneBuilder(scene)));
        }
        catch (Exception error)
        {
            EngineLog.Error($"Scene \"{name}\" could not be built: {error}");
            return null;
        }
        foreach (var root in roots)
            scene.AddRoot(root);
        Loaded.Add(scene);
        LoadCount++;
        scene.Loaded = true;
        _main ??= scene;
        _active ??= scene;
        Lifecycle.Place(scene);
        EventLines.Write("scene.loaded", ("name", name));
        return scene;
    }

    private static void UnloadNow(Scene scene)
    {
        if (!scene.Valid)
            return;
        try
        {
            Unloading?.Invoke(scene);
        }
        catch (Exception error)
        {
            EngineLog.Failure(null, error);
        }
        DestroyRoots(scene);
        Destruction.RunSteps();
        Loaded.Remove(scene);
        Forget(scene);
        ForgetGone();
        if (ReferenceEquals(_main, scene))
            _main = Loaded.Count > 0 ? Loaded[0] : null;
        if (ReferenceEquals(_active, scene))
            _active = _main;
    }

    /// <summary>Removes all references to destroyed objects. A single remaining reference would keep a whole scene in memory.</summary>
    private static void ForgetGone()
    {
        Search.ForgetGone();
        ComponentType.ForgetGone();
        DelayedCalls.ForgetGone();
        Routines.ForgetGone();
        Scheduler.ForgetGone();
    }

    private static void Forget(Scene scene)
    {
        scene.Loaded = false;
        scene.Valid = false;
        EventLines.Write("scene.unloaded", ("name", scene.Name));
    }

    internal static void Reset()
    {
        Waiting.Clear();
        Loaded.Clear();
        _active = null;
        _main = null;
        Persistent = new Scene("persistent", -1);
        Unloading = null;
    }
}
