namespace Game;

/// <summary>Offers a bonus level from time to time, in exchange for a video.</summary>
public sealed class BonusLevelPopup : BehaviourSingleton<BonusLevelPopup>
{
    /// <summary>Number of started runs until the first offer, or 0 for never.</summary>
    public int FIRST_ATTEMPT = 4;

    /// <summary>Number of started runs between offers, or 0 for a single offer.</summary>
    public int INTERVAL = 10;

    /// <summary>The animated panels. If none are set, all panels among the child objects are used.</summary>
    public GuiRectAnim?[] guiRectAnims = [];
    public GuiImageAnim?[] guiImageAnims = [];

    public static bool IsShowed { get; private set; }

    public bool CanShowPopup
    {
        get
        {
            if (QvPluginsBinding.isInReview || FIRST_ATTEMPT <= 0 || GameManager.Instance is not { } game ||
                EditionSet.MiniGames.HasCurrent && MiniGameManager.Instance is { IsMiniGameUnlocked: true })
            {
                return false;
            }
            var since = game.AttemptsCounter - FIRST_ATTEMPT;
            return since == 0 || since > 0 && INTERVAL > 0 && since % INTERVAL == 0;
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        IsShowed = false;
        if (guiRectAnims.Length == 0)
            guiRectAnims = [.. AllBelow<GuiRectAnim>()];
        if (guiImageAnims.Length == 0)
            guiImageAnims = [.. AllBelow<GuiImageAnim>()];
        guiRectAnims.HideImmediately();
        guiImageAnims.HideImmediately();
        Transform.LocalPosition = Vector3.Zero;
    }

    protected override IEnumerator FirstFrameRoutine()
    {
        QvPluginsBinding.WhenReady(Init);
        if (GameManager.PopupType != PopupTypeEnum.BonusLevel)
            yield break;
        while (NewCarCounterManager.Instance is { IsInitialized: false })
            yield return null;
        do
            yield return null;
        while (MysteryBoxPanel.IsShowed || ResultScreenLoopNotif.IsShowed);
        if (!GameManager.inGameplay && !GameManager.wasInGameplay)
            Show();
    }

    protected override void OnDestroyed() => QvPluginsBinding.InitializationEvent -= Init;

    public void Init()
    {
        QvPluginsBinding.InitializationEvent -= Init;
        FIRST_ATTEMPT = RemoteValue.GetParameter("_GAME_BONUS_LEVEL_FIRST_ATTEMPT", FIRST_ATTEMPT);
        INTERVAL = RemoteValue.GetParameter("_GAME_BONUS_LEVEL_INTERVAL", INTERVAL);
    }

    public void ForceShow() => Show();

    public void Show()
    {
        IsShowed = true;
        guiRectAnims.Show();
        guiImageAnims.Show();
    }

    public void Hide()
    {
        GameManager.PopupTypeShowed(PopupTypeEnum.BonusLevel);
        IsShowed = false;
        guiRectAnims.Hide();
        guiImageAnims.Hide();
    }

    public void ButtonOk()
    {
        if (EditionSet.MiniGames.HasCurrent)
            MiniGameManager.Instance?.PlayMiniGameVideoButton();
        else
            QvPluginsBinding.Instance?.ShowVideo(BonusType.live_ops_unlocked);
    }

    public void ButtonCancel()
    {
        Hide();
        SfxManager.PlayClick();
    }

    /// <summary>Called after the video was watched.</summary>
    public void OpenLiveOps()
    {
        Hide();
        // Reset the total number of coins. Otherwise a level without coins would still show the total of the last run.
        BonusLevelCoin.ResetTotals();
        GameManager.Instance?.ButtonLiveOps();
    }
}
