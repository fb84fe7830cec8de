namespace Stage;

/// <summary>A queued load or unload of a scene. Routines can wait for it.</summary>
public sealed class SceneOperation
{
    public float Progress { get; internal set; }

    public bool Done { get; private set; }

    /// <summary>The loaded scene, or null after a failure.</summary>
    public Scene? Scene { get; internal set; }

    public event Action<SceneOperation>? Completed;

    internal void Finish(Scene? scene)
    {
        Scene = scene;
        Progress = 1;
        Done = true;
        try
        {
            Completed?.Invoke(this);
        }
        catch (Exception error)
        {
            EngineLog.Failure(null, error);
        }
    }
}
