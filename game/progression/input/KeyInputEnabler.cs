namespace Game;

/// <summary>Shows its objects when the player presses their key. Any other key hides them.</summary>
public sealed class KeyInputEnabler : Component
{
    // These events are raised for every key, not only for this object's own key.
    public SceneEvent OnDownEvent = new();
    public SceneEvent OnHeldEvent = new();
    public SceneEvent OnUpEvent = new();

    public KeyCode keyCode;
    public SceneObject?[] enableSceneObjects = [];

    /// <summary>How far the parent is raised each time the objects are shown, in metres.</summary>
    public float addHeightOnIput;

    public Transform? parentToHeight;

    protected override void OnCreated()
    {
        KeyboardHandler.DownKeyCodeEvent += Down;
        KeyboardHandler.HeldKeyCodeEvent += Held;
        KeyboardHandler.UpKeyCodeEvent += Up;
    }

    protected override void OnDestroyed()
    {
        KeyboardHandler.DownKeyCodeEvent -= Down;
        KeyboardHandler.HeldKeyCodeEvent -= Held;
        KeyboardHandler.UpKeyCodeEvent -= Up;
    }

    public void SetKeyCode(KeyCode key) => keyCode = key;

    private void Down(KeyCode key)
    {
        if (key == KeyCode.None)
            return;
        if (KeyboardHandler.Instance is { EnableOnDown: true })
            SetObjectsState(key == keyCode);
        OnDownEvent.Raise();
    }

    private void Held(KeyCode key)
    {
        if (key != KeyCode.None)
            OnHeldEvent.Raise();
    }

    private void Up(KeyCode key)
    {
        if (key == KeyCode.None)
            return;
        if (KeyboardHandler.Instance is { EnableOnUp: true })
            SetObjectsState(key == keyCode);
        OnUpEvent.Raise();
    }

    public void SetObjectsState(bool state)
    {
        if (state && parentToHeight != null)
            parentToHeight.Position += new Vector3(0, addHeightOnIput, 0);
        Object.SetActive(state);
        enableSceneObjects.SetActive(state);
    }
}
