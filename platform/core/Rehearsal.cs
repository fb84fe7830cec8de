using System.Diagnostics;

namespace Stage;

/// <summary>
/// Builds a scene in advance, for a few milliseconds after each frame, and then drops its objects. Meshes, textures and collision shapes
/// are kept, so that the scene loads faster later. The build has its own thread, so that it can pause halfway and continue after the next
/// frame. The main thread waits while the build runs.
/// </summary>
internal sealed class Rehearsal
{
    private const double MaxMilliseconds = 3;

    /// <summary>Thrown inside the build of a scene to end it when it is no longer needed.</summary>
    private sealed class GivenUpException : Exception;

    private static readonly Queue<(string Scene, Action Before)> Waiting = [];
    private static readonly Queue<Renderer> Seen = [];
    private static Rehearsal? _current;

    /// <summary>
    /// Whether <see cref="Add"/> was called in this frame. The build of the scene begins in a later frame, because the current frame shows
    /// a new menu and already takes long.
    /// </summary>
    private static bool _isJustAsked;

    /// <summary>
    /// Whether <see cref="CalmPlay"/> must still reserve memory for loading the next level. It does this after all scenes were built in
    /// advance.
    /// </summary>
    private static bool _isToTidy;

    [ThreadStatic]
    private static Rehearsal? _own;

    private readonly SemaphoreSlim _mayGoOn = new(0);
    private readonly SemaphoreSlim _stands = new(0);
    private double _milliseconds;
    private long _wentOn;
    private bool _isGivenUp;
    private bool _isDone;

    private Rehearsal(Action build)
    {
        var thread = new Thread(() => Run(build)) { IsBackground = true, Name = "Rehearsal" };
        thread.Start();
    }

    /// <summary>Whether the current thread is building a scene in advance.</summary>
    public static bool IsHere => _own is not null;

    /// <summary>Whether frames take longer because a scene is being built in advance.</summary>
    public static bool IsUnderWay => _current is not null || _isToTidy || Seen.Count + Waiting.Count > 0;

    /// <summary>
    /// Adds a scene to the queue of scenes that are built in advance. Meshes and textures that already exist are not created again.
    /// </summary>
    public static void Add(string scene, Action before)
    {
        _isJustAsked = true;
        Waiting.Enqueue((scene, before));
    }

    private static void Begin(string scene, Action before)
    {
        if (!ContentStore.TryGetScene(scene, out var build, out var index))
            return;
        _isToTidy = true;
        CalmPlay.End();
        SimulationMemory.Prepare();
        // Deletes an empty mesh now, because the first deletion in a session takes a millisecond, which would delay the next load.
        if (Gpu.IsReady)
            new GpuMesh().Dispose();
        _current = new Rehearsal(() =>
        {
            before();
            foreach (var root in Construction.Run(() => build(new SceneBuilder(new Scene(scene, index)))))
            {
                foreach (var collider in root.AllBelow<MeshCollider>(inactive: true))
                {
                    PauseOrEnd();
                    ColliderShapes.Prepare(collider);
                }
                foreach (var renderer in root.AllBelow<Renderer>(inactive: true))
                    Seen.Enqueue(renderer);
            }
        });
    }

    /// <summary>Continues to build a scene in advance, for a few milliseconds. Must be called after each frame.</summary>
    public static void GoOn()
    {
        if (_current is { } current)
            current.GoOn(MaxMilliseconds);
        else if (Seen.Count > 0)
            PrepareSeen();
        else if (_isJustAsked)
            _isJustAsked = false;
        else if (Waiting.TryDequeue(out var next))
            Begin(next.Scene, next.Before);
        else if (_isToTidy)
            _isToTidy = !CalmPlay.TryPrepare();
    }

    private static void PrepareSeen()
    {
        var start = Stopwatch.GetTimestamp();
        while (Stopwatch.GetElapsedTime(start).TotalMilliseconds < MaxMilliseconds && Seen.TryDequeue(out var renderer))
        {
            try
            {
                SceneRenderer.Prepare(renderer);
            }
            catch (Exception error)
            {
                EngineLog.Failure(null, error);
            }
        }
    }

    /// <summary>
    /// Stops building scenes in advance. Call this before destroying objects, because the build may be using them. Finished meshes and
    /// textures are kept.
    /// </summary>
    public static void GiveUp()
    {
        Waiting.Clear();
        _isToTidy = false;
        if (_current is not { } current)
            return;
        current._isGivenUp = true;
        current.GoOn(double.PositiveInfinity);
    }

    public static void Reset()
    {
        GiveUp();
        Seen.Clear();
    }

    /// <summary>
    /// Pauses if a scene is being built in advance and has used up its time in this frame. Never call this while holding a lock.
    /// </summary>
    public static void Pause()
    {
        if (_own is { } own && Stopwatch.GetElapsedTime(own._wentOn).TotalMilliseconds > own._milliseconds)
            own.Stand();
    }

    /// <summary>
    /// Like <see cref="Pause"/>, but can also end the build. Call this only between two objects of a scene, when nothing is half built.
    /// </summary>
    public static void PauseOrEnd()
    {
        Pause();
        if (_own is { _isGivenUp: true })
            throw new GivenUpException();
    }

    private void GoOn(double milliseconds)
    {
        _milliseconds = milliseconds;
        _wentOn = Stopwatch.GetTimestamp();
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
            if (!_isGivenUp)
                build();
        }
        catch (GivenUpException)
        {
        }
        catch (Exception error)
        {
            EngineLog.Failure(null, error);
        }
        _isDone = true;
        _stands.Release();
    }
}
