namespace Game;

/// <summary>What belongs to one screen and how it comes and goes.</summary>
public sealed class BoardAnim : Component
{
    public SceneEvent OnShowEvent = new();
    public SceneEvent OnHideEvent = new();
    public bool setZeroAtAwake;
    public bool dontHideOther;
    public bool dontInitAtAwake;
    public Transform?[] additionalControlAnimParent = [];
    public SceneObject?[] sceneObjects = [];
    public BonusType[] cacheBonusTypes = [];
    public bool forceShowImmediately;
    public bool dontSetDisableObjectOnHide;

    public event Action? ShowEvent;
    public event Action? HideEvent;
    public event Action? AllVideoOnBoardAreCached;

    public bool IsShowed { get; private set; }

    public bool IsAnimating => false;

    public void Init() => AllVideoOnBoardAreCached?.Invoke();

    public void Show() => ShowEvent?.Invoke();

    public void ShowWithoutAnim() => ShowEvent?.Invoke();

    public void Hide() => HideEvent?.Invoke();

    public void HideImmediately() => HideEvent?.Invoke();

    public void HideControls()
    {
    }

    public void HideControlsImmediately()
    {
    }

    public void HideWithoutDimmers()
    {
    }

    public void RefreshAdditionalContent(bool clearEmptySlots)
    {
    }
}
