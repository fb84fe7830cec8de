using System.Diagnostics;

namespace Stage;

/// <summary>
/// Builds a scene before it is loaded, a few milliseconds after each picture, and drops its objects. What they share -
/// meshes, pictures, collision shapes - is kept, so that the load finds it made. The build has a thread of its own only to
/// be able to stop halfway: the main thread stands still meanwhile, and builders do all that they do in a load.
/// </summary>
internal sealed class Rehearsal
{
    private const double MostMilliseconds = 3;

    private static readonly HashSet<string> Known = [];
    private static readonly Queue<Mesh> Meshes = [];
    private static Rehearsal? _current;

    [ThreadStatic]
    private static Rehearsal? _own;

    private readonly SemaphoreSlim _mayGoOn = new(0);
    private readonly SemaphoreSlim _stands = new(0);
    private double _milliseconds;
    private long _wentOn;
    private bool _isDone;

    private Rehearsal(Action build)
    {
        var thread = new Thread(() => Run(build)) { IsBackground = true, Name = "Rehearsal" };
        thread.Start();
    }

    /// <summary>This thread builds what is not loaded yet.</summary>
    public static bool IsHere => _own is not null;

    /// <summary>Pictures take longer meanwhile.</summary>
    public static bool IsUnderWay => _current is not null || Meshes.Count > 0;

    /// <summary>Each scene once, and none that was loaded.</summary>
    public static void Begin(string scene, Action before)
    {
        if (!ContentStore.TryGetScene(scene, out var build, out var index) || !Known.Add(scene))
            return;
        Finish();
        _current = new Rehearsal(() =>
        {
            before();
            foreach (var root in Construction.Run(() => build(new SceneBuilder(new Scene(scene, index)))))
            {
                foreach (var collider in root.AllBelow<MeshCollider>(inactive: true))
                {
                    Pause();
                    ColliderShapes.Prepare(collider);
                }
                foreach (var renderer in root.AllBelow<MeshRenderer>(inactive: true))
                    if (renderer.Mesh is { } mesh)
                        Meshes.Enqueue(mesh);
            }
        });
    }

    public static void Loaded(string scene) => Known.Add(scene);

    /// <summary>After each picture.</summary>
    public static void GoOn()
    {
        if (_current is { } current)
            current.GoOn(MostMilliseconds);
        else
            GpuCopies.PrepareNext(Meshes);
    }

    /// <summary>Before objects go that it may be looking at.</summary>
    public static void Finish() => _current?.GoOn(double.PositiveInfinity);

    public static void Reset()
    {
        Finish();
        Known.Clear();
        Meshes.Clear();
    }

    /// <summary>Called by builders between two things that they make; never while anybody could wait for what they hold.</summary>
    public static void Pause()
    {
        if (_own is { } own && Stopwatch.GetElapsedTime(own._wentOn).TotalMilliseconds > own._milliseconds)
            own.Stand();
    }

    private void GoOn(double milliseconds)
    {
        (_milliseconds, _wentOn) = (milliseconds, Stopwatch.GetTimestamp());
        _mayGoOn.Release();
        _stands.Wait();
        if (_isDone)
            _current = null;
    }

    private void Stand()
    {
        _stands.Release();
        _mayGoOn.Wait();
    }

    private void Run(Action build)
    {
        _own = this;
        _mayGoOn.Wait();
        try
        {
            build();
        }
        catch (Exception error)
        {
            EngineLog.Failure(null, error);
        }
        _isDone = true;
        _stands.Release();
    }
}
