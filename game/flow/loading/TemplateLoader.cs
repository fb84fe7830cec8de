namespace GameCore.Utils;

/// <summary>Loads one template, copies it below a parent and reports the result in the next frame.</summary>
public class TemplateLoader : Component
{
    /// <summary>Path of the template. The owner sets it before loading.</summary>
    public string templatePath = "";

    public Transform? templateParent;

    private TemplateRequest? _request;
    private bool _waitForCallAction;
    private Action<SceneObject>? _onCompletedAction;
    private Action? _onFailAction;

    public SceneObject? LoadedObject { get; private set; }

    public bool IsLoading { get; private set; }

    public bool IsLoaded { get; private set; }

    public virtual string TemplatePath => templatePath;

    /// <summary>
    /// Parent of the loaded object. By default, this is the loader itself. A new parent only applies to objects that are loaded later.
    /// </summary>
    public Transform TemplateParent
    {
        get
        {
            if (templateParent == null)
                templateParent = Transform;
            return templateParent;
        }
        set => templateParent = value;
    }

    public float LoadingProgress => IsLoading ? _request?.Progress ?? 0 : IsLoaded ? 1 : 0;

    public void Load() => Load(null, null);

    /// <summary>Loads the template. Does nothing, and calls no callback, if a template is already loading or loaded.</summary>
    public void Load(Action<SceneObject>? onCompleted, Action? onFail)
    {
        if (IsLoaded || IsLoading)
            return;
        if (string.IsNullOrEmpty(TemplatePath))
        {
            EngineLog.Error($"There isn't any object: {TemplatePath}");
            onFail?.Invoke();
            return;
        }
        _waitForCallAction = true;
        _onCompletedAction = onCompleted;
        _onFailAction = onFail;
        Enabled = true;
        _request = ContentStore.LoadTemplate(TemplatePath);
        IsLoading = true;
    }

    public void Unload()
    {
        Enabled = false;
        IsLoading = false;
        IsLoaded = false;
        _waitForCallAction = false;
        DropCallbacks();
        _request = null;
        Destroy(LoadedObject);
        LoadedObject = null;
    }

    protected override void FrameStep()
    {
        if (IsLoading)
        {
            if (_request is not { Done: true })
                return;
            IsLoading = false;
            IsLoaded = true;
            if (_request.Result is { } template)
                LoadedObject = Copy(template, TemplateParent);
            _request = null;
        }
        else if (_waitForCallAction)
        {
            Report();
        }
    }

    protected override void OnDestroyed() => DropCallbacks();

    private void Report()
    {
        Enabled = false;
        _waitForCallAction = false;
        if (LoadedObject == null)
        {
            _onFailAction?.Invoke();
            Unload();
            return;
        }
        // Clears the callback before calling it, because the owner may load the next template within the call.
        var completed = _onCompletedAction;
        DropCallbacks();
        completed?.Invoke(LoadedObject);
    }

    private void DropCallbacks()
    {
        _onCompletedAction = null;
        _onFailAction = null;
    }
}
