namespace Game;

/// <summary>
/// The wheel of fortune: one spin is free from time to time, for others the player watches a video or pays coins or gems.
/// </summary>
public sealed partial class FortuneWheelPopup : BehaviourSingleton<FortuneWheelPopup>
{
    private const double ButtonsSettle = 0.035;
    private const int AttemptsUntilWheel = 3;

    private static readonly EditionSet KeptFromBeginners = MultiProjectTypeEnum.Abrelo;
    private static readonly EditionSet BrakesLate = MultiProjectTypeEnum.Abrelo;

    public SceneEvent OnShowEvent = new();
    public SceneEvent OnHideEvent = new();
    public int coinsSpinCost = 300;
    public UiText?[] coinsSpinCostText = [];
    public int gemsSpinCost = 10;
    public UiText?[] gemsSpinCostText = [];
    public GuiImageAnim?[] guiImageAnims = [];
    public GuiRectAnim?[] guiRectAnims = [];

    /// <summary>The buttons for a free spin, coins and gems.</summary>
    public GuiRectAnim?[] spinButtonAnims = [];

    /// <summary>The object that turns. The slots are its children.</summary>
    public Transform? rotateObject;

    /// <summary>A second picture that turns with the wheel.</summary>
    public Transform? rotateObject2;

    /// <summary>Full speed of the wheel, in degrees per second.</summary>
    public float rotateSpeed = 500;

    /// <summary>Pitch of the wheel's sound, by its speed as a fraction of full speed.</summary>
    public Curve rotateSoundPitchFactor = Curve.Line(0, 0.25f, 1, 1);

    public bool slotsAlwaysUp;

    /// <summary>Whether the player gets a free spin from time to time.</summary>
    public bool canUseTimer = true;

    /// <summary>Objects that are shown while the player has to watch a video for the next spin.</summary>
    public SceneObject?[] videoEnableContent = [];

    public SceneObject?[] videoDisableContent = [];

    /// <summary>Minimum reward of a slot with coins.</summary>
    public int minCoinsReward = 500;

    /// <summary>Indices of the slots at which the wheel can stop.</summary>
    public int[] indexToRandom = [0, 1, 2, 3, 5];

    public AnimatedObject?[] claimAnims = [];
    public UiText?[] claimRewardTexts = [];

    /// <summary>Parent of the prizes' pictures. The pictures are in the order of the wheel's slots.</summary>
    public Transform? claimObjectsParent;

    public RotateEvents OnRotateEvents = new();

    /// <summary>Seconds until the next free spin, by the number of spins so far.</summary>
    public int[] _timeIntervalSeconds = [30, 180, 21600, 43200, 86400];

    private SceneObject[] claimRewardObjects = [];
    private Transform[] slotObjects = [];
    private UiText?[] slotsRewardTxt = [];
    private AnimatedObject?[] slotAnims = [];
    private int slotCounts;
    private float slotAngle;
    private bool? _cip;

    public delegate void StateDelegate();

    public delegate void TimerDelegate(int secondsLeft);

    public static event StateDelegate? ShowEvent;
    public static event StateDelegate? HideEvent;

    public static bool IsShowed { get; private set; }

    public bool CanUseTimer => canUseTimer;

    public bool CanUseForCoins => CoinsManager.Instance?.HasCoins(coinsSpinCost, false, false) == true;

    public bool CanUseForGems => CoinsManager.Instance?.HasGems(gemsSpinCost, false, false) == true;

    /// <summary>Whether the player may use the wheel. Decided once each time the scene is loaded.</summary>
    public bool CanInitPopup => _cip ??=
        !KeptFromBeginners.HasCurrent || GameManager.Instance is { AttemptsCounter: >= AttemptsUntilWheel };

    /// <summary>Whether the wheel may open automatically.</summary>
    public bool CanShowPopup => canUseTimer && !QvPluginsBinding.isInReview && CanInitPopup && PopupWasUnlockedWhenOffline;

    protected override void OnCreated()
    {
        base.OnCreated();
        IsShowed = false;
        if (!CanInitPopup)
        {
            Object.SetActive(false);
            return;
        }
        foreach (var text in coinsSpinCostText)
            UiTexts.SetText(text, AmountText.Of(coinsSpinCost));
        foreach (var text in gemsSpinCostText)
            UiTexts.SetText(text, AmountText.Of(gemsSpinCost));
        FindSlots();
        guiRectAnims.HideImmediately();
        guiImageAnims.HideImmediately();
        spinButtonAnims.HideImmediately();
        Transform.LocalPosition = Vector3.Zero;
    }

    private void FindSlots()
    {
        slotObjects = rotateObject.OrNone()?.Children ?? [];
        slotCounts = slotObjects.Length;
        slotAngle = 360f / Math.Max(slotCounts, 1);
        slotsRewardTxt = Array.ConvertAll(slotObjects, static slot => slot.Below<UiText>(inactive: true));
        slotAnims = Array.ConvertAll(slotObjects, static slot => slot.Get<AnimatedObject>());
        rewardValues = new int[slotCounts];
        if (claimObjectsParent != null)
            claimRewardObjects = Array.ConvertAll(claimObjectsParent.Children, static child => child.Object);
    }

    protected override IEnumerator? FirstFrameRoutine()
    {
        if (canUseTimer)
            StartTimer();
        if (GameManager.PopupType != PopupTypeEnum.FortuneWheel)
            yield break;
        do
            yield return null;
        while (MysteryBoxPanel.IsShowed || ResultScreenLoopNotif.IsShowed);
        // The wheel belongs to the play menu. In the bonus mode it waits until the player returns to that menu.
        if (!GameManager.inGameplay && !GameManager.wasInGameplay && !GameManager.liveOps)
            Show();
    }

    public void Show()
    {
        IsShowed = true;
        foreach (var anim in slotAnims)
            anim.OrNone()?.SetStartPosition();
        for (var i = 0; i < slotCounts; i++)
        {
            if (slotsAlwaysUp)
                slotObjects[i].Rotation = Quaternion.Identity;
            else
                slotObjects[i].LocalEuler = new Vector3(0, 0, -i * slotAngle);
        }
        SetRewardValues();
        ShowPriceOfSpin();
        guiRectAnims.Show();
        guiImageAnims.Show();
        spinButtonAnims.Show();
        GameManager.PopupTypeShowed(PopupTypeEnum.FortuneWheel);
        InvokedOnShowEvent();
    }

    private void ShowPriceOfSpin()
    {
        var costsVideo = !PopupWasUnlockedWhenOffline;
        videoEnableContent.SetActive(costsVideo);
        videoDisableContent.SetActive(!costsVideo);
        // Ask whether a video is available. The return value is not needed, because the call also stores the answer for the button.
        if (costsVideo)
            QvPluginsBinding.Instance?.IsVideoAvailable(BonusType.fortune_Wheel);
    }

    public void InvokedOnShowEvent()
    {
        OnShowEvent.Raise();
        ShowEvent?.Invoke();
    }

    /// <summary>Hides the wheel, which keeps turning.</summary>
    public void Hide()
    {
        IsShowed = false;
        guiRectAnims.Hide();
        guiImageAnims.Hide();
        HideSpinButtons();
        OnHideEvent.Raise();
        HideEvent?.Invoke();
    }

    private void HideSpinButtons()
    {
        spinButtonAnims.Hide();
    }

    public void ButtonClose()
    {
        SfxManager.PlayClick();
        Hide();
    }

    public void ButtonGo()
    {
        SfxManager.PlayClick();
        if (HasPrize)
            return;
        HideSpinButtons();
        if (videoEnableContent is [{ ActiveSelf: true }, ..] || !PopupWasUnlockedWhenOffline)
        {
            EventManager.LogButtonEvent(EventType.FORTUNE_WHEEL_VIDEO);
            QvPluginsBinding.Instance?.ShowVideo(BonusType.fortune_Wheel);
            return;
        }
        EventManager.LogButtonEvent(EventType.FORTUNE_WHEEL);
        DoWheelSpin();
    }

    public void ButtonGoByCoins()
    {
        SfxManager.PlayClick();
        if (HasPrize || CoinsManager.Instance is not { } wallets || !wallets.HasCoins(coinsSpinCost, true, true))
            return;
        HideSpinButtons();
        wallets.SpendCoins(coinsSpinCost);
        SpinAndAnnounce();
    }

    public void ButtonGoByGems()
    {
        SfxManager.PlayClick();
        if (HasPrize || CoinsManager.Instance is not { } wallets || !wallets.HasGems(gemsSpinCost, true, true))
            return;
        HideSpinButtons();
        wallets.SpendGems(gemsSpinCost);
        SpinAndAnnounce();
    }

    public void VideoSucces() => SpinAndAnnounce();

    public void VideoFail()
    {
        Show();
        CallLater(InvokedOnShowEvent, ButtonsSettle);
    }

    private void SpinAndAnnounce()
    {
        DoWheelSpin();
        CallLater(InvokedOnShowEvent, ButtonsSettle);
    }
}
