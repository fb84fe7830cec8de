namespace GameCore.Utils;

/// <summary>
/// Loads one scene in addition to the main one, and reports the result one frame later. Survives reloads of the main scene.
/// </summary>
public sealed class SceneLoader : Component
{
    private static SceneLoader? _instance;
    private static bool _instanceIsReady;

    private string _sceneName = "";
    private SceneOperation? _operation;
    private Action<SceneObject[]>? _actionOnSuccess;
    private Action? _actionOnFail;

    /// <summary>Number of requests whose callbacks have not been called yet.</summary>
    private int _checks;

    public static SceneLoader Instance
    {
        get
        {
            if (_instanceIsReady && _instance != null)
                return _instance;
            _instanceIsReady = true;
            _instance = Search.First<SceneLoader>();
            if (_instance == null)
            {
                var holder = new SceneObject("SceneLoader");
                _instance = holder.Add<SceneLoader>();
                holder.KeepAcrossScenes();
            }
            return _instance;
        }
    }

    /// <summary>The scene that was requested last, even if it has been unloaded since. Empty after a failure.</summary>
    public string LoadedScene => _sceneName;

    /// <summary>
    /// Loads a scene. Only one pair of callbacks is stored, so the callbacks of a new request replace those of the previous request.
    /// </summary>
    public void LoadScene(string name, Action<SceneObject[]>? onSuccess, Action? onFail, bool additive)
    {
        Remember(name, onSuccess, onFail);
        Ask(name, additive);
        StartRoutine(Check());
    }

    public void LoadSceneAsync(string name, Action<SceneObject[]>? onSuccess, Action? onFail, bool additive)
    {
        Remember(name, onSuccess, onFail);
        _operation = Ask(name, additive);
        Enabled = true;
    }

    public void UnloadCurrentScene()
    {
        if (_sceneName.Length > 0)
            Scenes.Unload(_sceneName);
    }

    public static void ReloadApplication()
    {
        var name = Scenes.Active.Name;
        if (name.Length > 0)
            Scenes.Load(name);
    }

    protected override void FrameStep()
    {
        if (_operation is null)
        {
            Enabled = false;
        }
        else if (_operation.Done)
        {
            _operation = null;
            StartRoutine(Check());
        }
    }

    protected override void OnDestroyed()
    {
        _instanceIsReady = false;
        _actionOnSuccess = null;
        _actionOnFail = null;
    }

    private void Remember(string name, Action<SceneObject[]>? onSuccess, Action? onFail)
    {
        _sceneName = name;
        _actionOnSuccess = onSuccess;
        _actionOnFail = onFail;
    }

    private static SceneOperation Ask(string name, bool additive) => additive ? Scenes.LoadAdding(name) : Scenes.Load(name);

    private IEnumerator Check()
    {
        _checks++;
        yield return null;
        var succeeded = _actionOnSuccess;
        var failed = _actionOnFail;
        // Removes the callbacks, because they would keep destroyed objects in memory.
        if (--_checks == 0)
            Remember(_sceneName, null, null);
        var roots = Scenes.Find(_sceneName).Roots;
        if (roots.Length > 0)
        {
            succeeded?.Invoke(roots);
            yield break;
        }
        _sceneName = "";
        failed?.Invoke();
    }
}
