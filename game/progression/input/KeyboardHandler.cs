namespace Game;

/// <summary>Notifies objects of the scene when a key, or the button on the screen that stands for it, is pressed.</summary>
public sealed class KeyboardHandler : BehaviourSingleton<KeyboardHandler>
{
    /// <summary>The key that counts as pressed when the scene starts.</summary>
    public KeyCode startKeyCode = KeyCode.Q;

    public bool enableOnDown = true;
    public bool enableOnUp;

    private readonly List<KeyInputHandler> keys = [];

    public delegate void KeyInputDelegate(KeyCode key);

    public static event KeyInputDelegate? DownKeyCodeEvent;
    public static event KeyInputDelegate? HeldKeyCodeEvent;
    public static event KeyInputDelegate? UpKeyCodeEvent;

    public static bool IsKeyDown { get; private set; }

    public bool EnableOnDown => enableOnDown;

    public bool EnableOnUp => enableOnUp;

    protected override void OnCreated()
    {
        base.OnCreated();
        DeviceFacts.TargetFrameRate = 60;
        Time.Scale = 1;
    }

    protected override void OnFirstFrame()
    {
        if (startKeyCode == KeyCode.None)
            return;
        OnDownKeyCodeEvent(startKeyCode);
        OnUpKeyCodeEvent(startKeyCode);
    }

    protected override void OnDestroyed() => IsKeyDown = false;

    protected override void FrameStep()
    {
        for (var i = 0; i < keys.Count; i++)
            keys[i].OrNone()?.OnUpdate();
    }

    public void AddKey(KeyInputHandler key) => keys.Add(key);

    public static void OnDownKeyCodeEvent(KeyCode key)
    {
        IsKeyDown = true;
        DownKeyCodeEvent?.Invoke(key);
    }

    public static void OnHeldKeyCodeEvent(KeyCode key)
    {
        IsKeyDown = true;
        HeldKeyCodeEvent?.Invoke(key);
    }

    public static void OnUpKeyCodeEvent(KeyCode key)
    {
        IsKeyDown = false;
        UpKeyCodeEvent?.Invoke(key);
    }

    public void ReloadApplication() => SceneLoader.ReloadApplication();
}
