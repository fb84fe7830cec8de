namespace Game;

/// <summary>
/// Shows the content of a mystery box. One box contains a vehicle that the player would otherwise have to wait for. All others contain
/// coins.
/// </summary>
public sealed class MysteryBoxPanel : BehaviourSingleton<MysteryBoxPanel>
{
    /// <summary>A second tap within this many seconds belongs to a double tap. It must not start a run behind the closing panel.</summary>
    private const double DoubleTapTime = 0.5;

    private const string SkinsKey = "MysteryUnlockedSkinsCount";

    public SceneObject? inputBlocker;
    public GuiRectAnim?[] popupRectAnims = [];
    public GuiImageAnim?[] popupImageAnims = [];

    /// <summary>Object that is visible when the box contains a vehicle.</summary>
    public SceneObject? rewardsContent;

    public SceneObject? coinsContent;
    public Image? rewardImage;
    public UiText? rewardCoinsText;
    public SceneObject?[] chunksObjects = [];
    public UiText? chunkIndexText;

    private int coinsRewardValue;
    private bool inited;

    /// <summary>Raised when the box is shown. The argument is true if it contains coins, and false if it contains a vehicle.</summary>
    public static event Action<bool>? OnShowEvent;
    public static event Action<bool>? OnCloseEvent;

    public static bool IsShowed { get; private set; }

    public int UnlockedSkinsCount
    {
        get => Preferences.Get(SkinsKey, 0);
        set => Preferences.Set(SkinsKey, value);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        // Forget a panel that was open when its scene was unloaded. Otherwise other panels would wait for it forever.
        IsShowed = false;
        Init();
    }

    protected override void OnDestroyed()
    {
        if (GameManager.Instance is { } game)
            game.OnGameInited -= ShowWhenReady;
        NewCarCounterManager.CarManagerInitialized -= ShowWhenReady;
    }

    private void Init()
    {
        if (inited)
            return;
        inited = true;
        popupRectAnims.HideImmediately();
        popupImageAnims.HideImmediately();
        Transform.LocalPosition = Vector3.Zero;
    }

    public void ShowPanel()
    {
        if (IsShowed)
            return;
        Init();
        IsShowed = true;
        inputBlocker.OrNone()?.SetActive(true);
        ShowWhenReady();
    }

    private void ShowWhenReady()
    {
        if (GameManager.Instance is { } game)
        {
            game.OnGameInited -= ShowWhenReady;
            if (!game.IsInited)
            {
                game.OnGameInited += ShowWhenReady;
                return;
            }
        }
        NewCarCounterManager.CarManagerInitialized -= ShowWhenReady;
        if (NewCarCounterManager.Instance is { IsInitialized: false })
            NewCarCounterManager.CarManagerInitialized += ShowWhenReady;
        else
            PrepareAndShow();
    }

    private void PrepareAndShow()
    {
        var needed = MysteryBox.Instance?.chunksPerVideoCount ?? MysteryBox.VideosNeeded;
        UiTexts.SetText(chunkIndexText, MysteryBox.CounterText(needed, needed));
        for (var i = 0; i < chunksObjects.Length; i++)
            chunksObjects[i].OrNone()?.SetActive(i < needed);
        var isVehicle = UnlockedSkinsCount == 0 && NewCarCounterManager.Instance is { } roster &&
            (roster.AnyCarIsWaitingForUnlock() || roster.NextCarIsWaitingForUnlock());
        if (isVehicle)
            GiveVehicle(NewCarCounterManager.Instance!);
        else
            PrepareCoins();
        rewardsContent.OrNone()?.SetActive(isVehicle);
        coinsContent.OrNone()?.SetActive(!isVehicle);
        popupRectAnims.Show();
        popupImageAnims.Show();
        OnShowEvent?.Invoke(coinsRewardValue > 0);
    }

    private void GiveVehicle(NewCarCounterManager roster)
    {
        UnlockedSkinsCount = 1;
        coinsRewardValue = 0;
        var isNext = roster.NextCarIsWaitingForUnlock();
        rewardImage.OrNone()?.Sprite = isNext ? roster.NextWaitingCarSprite() : roster.CurrentWaitingCarSprite();
        if (isNext)
            roster.UnlockNextFirstWaitingCar(true);
        else
            roster.UnlockFirstWaitingCar(true);
    }

    private void PrepareCoins()
    {
        coinsRewardValue = Amount.Round(Chance.Range(3f, 4.5f) * UpgradeReward.HighestPrice);
        UiTexts.SetText(rewardCoinsText, AmountText.Of(coinsRewardValue));
    }

    private void Unblock() => inputBlocker.OrNone()?.SetActive(false);

    public void ClaimRewardAndClose()
    {
        // Ignores a second press while the panel is closing.
        if (!IsShowed)
            return;
        CallLater(Unblock, DoubleTapTime);
        if (coinsRewardValue > 0)
            CoinsManager.Instance?.AddCoins(coinsRewardValue, true, true);
        popupRectAnims.Hide();
        popupImageAnims.Hide();
        IsShowed = false;
        OnCloseEvent?.Invoke(coinsRewardValue > 0);
        coinsRewardValue = 0;
    }
}
