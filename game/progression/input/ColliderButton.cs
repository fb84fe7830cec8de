namespace Game;

/// <summary>Makes a button of a thing in the world.</summary>
public sealed class ColliderButton : Component, IColliderPointer
{
    private const float NoLimit = 0.00001f;

    private static EventSystem? eventSystem;

    /// <summary>Elements of the screen in front of it keep the press.</summary>
    public bool useEventSystem;

    public bool disableObjectOnGameplay;

    /// <summary>A longer press is none. 0 for any.</summary>
    public float maxTimeToClick = 0.5f;

    public SceneObject?[] onDownObjects = [];
    public SceneEvent OnButtonDown = new();

    /// <summary>Released anywhere.</summary>
    public SceneEvent OnButtonUp = new();

    /// <summary>Released over the same thing.</summary>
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
