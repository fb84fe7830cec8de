namespace Game;

/// <summary>
/// Switches all input of the screens on and off. Input is switched off during a video, and on again whenever the player returns to the
/// game.
/// </summary>
public sealed class EventSystemController : Component
{
    private static EventSystemController? instance;

    /// <summary>Whether to check in every frame if the pointer is over an element of the interface.</summary>
    public bool checkPointerFlag;

    public SceneEvent<bool> EventSystemStateChanged = new();

    private bool isInited;
    private bool? eventState;
    private PointerModule? inputModule;

    /// <summary>The controller. It is added to the event system's object if the scene has none.</summary>
    public static EventSystemController Instance
    {
        get
        {
            var found = SceneSingleton.Find(ref instance) ?? EventSystem.Ensure().Object.Add<EventSystemController>();
            found.Init();
            return found;
        }
    }

    /// <summary>Whether the pointer was over an element of the interface at the last check.</summary>
    public bool currentPointerFlag { get; private set; }

    protected override void OnCreated() => ApplicationPauseHelper.ApplicationPausedEvent += ApplicationPaused;

    protected override void OnDestroyed() => ApplicationPauseHelper.ApplicationPausedEvent -= ApplicationPaused;

    public void Init()
    {
        if (isInited)
            return;
        isInited = true;
        instance = this;
        inputModule = Get<PointerModule>();
    }

    protected override void FrameStep()
    {
        if (checkPointerFlag)
            currentPointerFlag = IsPointerOverSceneObject();
    }

    public void SetEventSystem(bool state)
    {
        if (eventState == state)
            return;
        eventState = state;
        inputModule.OrNone()?.Enabled = state;
        EventSystemStateChanged.Raise(state);
    }

    public bool IsPointerOverSceneObject() => EventSystem.IsPointerOverElement;

    public void ApplicationPaused(bool paused)
    {
        if (!paused && isInited)
            SetEventSystem(true);
    }
}
