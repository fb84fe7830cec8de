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

    /// <summary>Ends a build that nobody needs any more.</summary>
    private sealed class GivenUpException : Exception;

    private static readonly Queue<(string Scene, Action Before)> Waiting = [];
    private static readonly Queue<Renderer> Seen = [];
    private static Rehearsal? _current;

    /// <summary>The picture in which somebody asks is one of a new page, and takes long enough.</summary>
    private static bool _isJustAsked;

    /// <summary>When the last one is done: the load is to find room.</summary>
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

    /// <summary>This thread builds what is not loaded yet.</summary>
    public static bool IsHere => _own is not null;

    /// <summary>Pictures take longer meanwhile.</summary>
    public static bool IsUnderWay => _current is not null || _isToTidy || Seen.Count + Waiting.Count > 0;

    /// <summary>In the order in which they are asked for. Where all was made before it takes little time, and keeps it.</summary>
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
        // The load takes many of them off the card, and the first one in a session takes a millisecond.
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

    /// <summary>After each picture.</summary>
    public static void GoOn()
    {
        if (_current is { } current)
            current.GoOn(MostMilliseconds);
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
        while (Stopwatch.GetElapsedTime(start).TotalMilliseconds < MostMilliseconds && Seen.TryDequeue(out var renderer))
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
    /// Before objects go that it may be looking at. What it has made stays; the rest is made by the load, if that is the
    /// scene it wants, or by another rehearsal.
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

    /// <summary>Called by builders between two things that they make; never while anybody could wait for what they hold.</summary>
    public static void Pause()
    {
        if (_own is { } own && Stopwatch.GetElapsedTime(own._wentOn).TotalMilliseconds > own._milliseconds)
            own.Stand();
    }

    /// <summary>The same between two objects of a scene, where nothing is half made.</summary>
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
