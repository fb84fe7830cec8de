namespace Game;

/// <summary>Turns an object of the level into a button.</summary>
public sealed class ColliderButton : Component, IColliderPointer
{
    private const float NoLimit = 0.00001f;

    private static EventSystem? eventSystem;

    /// <summary>Ignores presses on interface elements in front of the object.</summary>
    public bool useEventSystem;

    public bool disableObjectOnGameplay;

    /// <summary>Maximum duration of a press that counts as a click, in seconds, or 0 for no limit.</summary>
    public float maxTimeToClick = 0.5f;

    public SceneObject?[] onDownObjects = [];
    public SceneEvent OnButtonDown = new();

    /// <summary>Raised when a press that began on this object ends anywhere.</summary>
    public SceneEvent OnButtonUp = new();

    /// <summary>Raised when a press that began on this object also ends on it.</summary>
    public SceneEvent OnButtonUpAsButton = new();

    private bool canMouseUp;
    private bool canMouseUpAsButton;
    private double clickTime;

    public static bool IsPointerOverSceneObject
    {
        get
        {
            if (eventSystem == null)
                eventSystem = Search.First<EventSystem>();
            return eventSystem != null && EventSystem.IsPointerOverElement;
        }
    }

    private bool IsTooLate => maxTimeToClick > NoLimit && Time.Now - clickTime > maxTimeToClick;

    protected override void OnCreated()
    {
        if (disableObjectOnGameplay && GameManager.Instance is { } game)
            game.OnGameplayStart += Disappear;
        onDownObjects.SetActive(false);
    }

    protected override void OnDestroyed()
    {
        if (GameManager.Instance is { } game)
            game.OnGameplayStart -= Disappear;
    }

    private void Disappear()
    {
        Object.SetActive(false);
        onDownObjects.SetActive(false);
    }

    public void OnColliderDown()
    {
        canMouseUp = canMouseUpAsButton = !(useEventSystem && IsPointerOverSceneObject);
        if (!canMouseUp)
            return;
        onDownObjects.SetActive(true);
        clickTime = Time.Now;
        OnButtonDown.Raise();
    }

    public void OnColliderUp() => Release(ref canMouseUp, OnButtonUp);

    public void OnColliderClick() => Release(ref canMouseUpAsButton, OnButtonUpAsButton);

    private void Release(ref bool wasAccepted, SceneEvent released)
    {
        if (!wasAccepted)
            return;
        wasAccepted = false;
        onDownObjects.SetActive(false);
        if (!IsTooLate)
            released.Raise();
    }
}
