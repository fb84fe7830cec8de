namespace Stage;

/// <summary>All registered scenes, templates and assets, and the objects that were created from them.</summary>
public static class ContentStore
{
    private const double SecondsBeforeRelease = 1;

    private static readonly Dictionary<string, (Action<SceneBuilder> Build, int Index)> SceneBuilders = [];
    private static readonly Dictionary<string, Action<SceneBuilder>> TemplateBuilders = [];
    private static readonly Dictionary<string, Func<object?>> AssetMakers = [];
    private static readonly Dictionary<string, SceneObject> Templates = [];
    private static readonly Dictionary<string, object> Assets = [];
    private static readonly Dictionary<string, SharedThing> SharedThings = [];
    private static int _loads;
    private static double _releasesAt = double.PositiveInfinity;

    /// <summary>
    /// Returns the asset with this path, the same object each time until it is destroyed. Returns null if there is none of this type.
    /// </summary>
    public static T? Load<T>(string? path) where T : class
    {
        if (path is null)
            return null;
        if (typeof(T).IsAssignableTo(typeof(SceneObject)) || typeof(T).IsAssignableTo(typeof(Component)))
        {
            var template = Template(path);
            return template as T ?? template?.Get<T>();
        }
        if (Assets.TryGetValue(path, out var known) && known is not EngineObject { Gone: true })
            return known as T;
        if (!AssetMakers.TryGetValue(path, out var make) || make() is not { } made)
            return null;
        Assets[path] = made;
        return made as T;
    }

    /// <summary>
    /// Returns the mesh, material, texture, sound or clip with this name. It is created at the first request and kept as long as scenes ask
    /// for it.
    /// </summary>
    public static T Shared<T>(string name, Func<T> make) where T : class
    {
        if (KnownShared(name) is { } known)
            return (T)known;
        var made = make();
        // If a scene is being built in advance, creating the object can pause until the next frame. If other code has created the same
        // object meanwhile, use that one.
        if (KnownShared(name) is { } used)
            return (T)used;
        SharedThings[name] = new SharedThing(made, _loads);
        return made;
    }

    private static object? KnownShared(string name) => SharedThings.TryGetValue(name, out var known) ? known.Ask(_loads) : null;

    /// <summary>Releases meshes that no scene has requested recently. Must be called before a scene is loaded.</summary>
    internal static void BeginLoad()
    {
        _loads++;
        foreach (var thing in SharedThings.Values)
            thing.Age(_loads);
    }

    internal static IEnumerable<T> AllShared<T>() where T : class => SharedThings.Values.Select(static thing => thing.Held).OfType<T>();

    internal static IEnumerable<SceneObject> BuiltTemplates => Templates.Values.Where(static root => !root.Gone);

    /// <summary>Requests a template, which is ready in the next frame. The caller can then copy it.</summary>
    public static TemplateRequest LoadTemplate(string path) => new(path);

    /// <summary>
    /// Starts the garbage collector soon, but not while the player is driving or flying, because it briefly stops all threads.
    /// </summary>
    public static void ReleaseUnused() => _releasesAt = Time.RealNow + SecondsBeforeRelease;

    /// <summary>
    /// Starts the garbage collector if <see cref="ReleaseUnused"/> has asked for it and the time has come. Must be called at the end of
    /// each frame.
    /// </summary>
    internal static void ReleaseWhenDue()
    {
        if (Time.RealNow < _releasesAt || CalmPlay.Holds)
            return;
        _releasesAt = double.PositiveInfinity;
        Task.Run(static () => GC.Collect(GC.MaxGeneration, GCCollectionMode.Optimized, blocking: false));
    }

    /// <summary>Makes a template and its collision shapes in advance, so that the first copy is made as quickly as later ones.</summary>
    public static void PrepareTemplate(string path)
    {
        foreach (var collider in Template(path)?.AllBelow<MeshCollider>(inactive: true) ?? [])
            ColliderShapes.Prepare(collider);
    }

    internal static SceneObject? Template(string path)
    {
        if (KnownTemplate(path) is { } known)
            return known;
        if (!TemplateBuilders.TryGetValue(path, out var build))
            return null;
        var name = path[(path.LastIndexOf('/') + 1)..];
        SceneObject? root = null;
        try
        {
            var roots = Construction.Run(() => build(new SceneBuilder(Scenes.None)));
            root = roots.Count == 1 ? roots[0] : null;
            if (root is null)
                EngineLog.Error($"The template \"{path}\" has {roots.Count} roots instead of one.");
        }
        catch (Exception error)
        {
            EngineLog.Error($"The template \"{path}\" could not be built: {error}");
        }
        if (root is null)
            return null;
        // If other code has built the same template meanwhile, use that one.
        if (KnownTemplate(path) is { } used)
            return used;
        if (root.Name.Length == 0)
            root.Name = name;
        Templates[path] = root;
        return root;
    }

    private static SceneObject? KnownTemplate(string path) => Templates.TryGetValue(path, out var known) && !known.Gone ? known : null;

    internal static bool HasScene(string name) => SceneBuilders.ContainsKey(name);

    /// <summary>The names of all scenes, in order of registration.</summary>
    public static IReadOnlyCollection<string> SceneNames => SceneBuilders.Keys;

    internal static bool TryGetScene(string name, out Action<SceneBuilder> build, out int index)
    {
        var found = SceneBuilders.TryGetValue(name, out var entry);
        (build, index) = entry;
        return found;
    }

    internal static void AddScene(string name, Action<SceneBuilder> build) =>
        SceneBuilders[name] = (build, SceneBuilders.TryGetValue(name, out var old) ? old.Index : SceneBuilders.Count);

    internal static void AddTemplate(string path, Action<SceneBuilder> build) => TemplateBuilders[path] = build;

    internal static void AddAsset(string path, Func<object?> make) => AssetMakers[path] = make;

    internal static TextAsset? ReadPackaged(string path, string file)
    {
        file = Path.Combine(Folders.Packaged, file);
        return File.Exists(file) ? new TextAsset(path, File.ReadAllBytes(file)) : null;
    }

    internal static void Reset()
    {
        SceneBuilders.Clear();
        TemplateBuilders.Clear();
        AssetMakers.Clear();
        Templates.Clear();
        Assets.Clear();
        SharedThings.Clear();
        _releasesAt = double.PositiveInfinity;
    }
}
