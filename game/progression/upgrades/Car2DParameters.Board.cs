/*
 * Keeps three upgrade buttons in step with the player's coins, levels and video offers, and sells
 * an upgrade when one is pressed. UpdateBoard repaints the buttons and first lets OfferVideos fill
 * videoAdMask. Press either starts a video or takes coins and calls Raise, which comes back
 * through UpdateBoard and Celebrate. Buttons, mask and SideViewUpgrade.All share one index, so
 * their order must agree. OnCreated must run before UpdateBoard, and OnDestroyed undoes the
 * subscriptions of OnCreated and OnFirstFrame.
 */
namespace Game;

// The upgrade buttons of the play menu.
public sealed partial class Car2DParameters
{
    public const string FORCE_UPGRADE_FOR_VIDEO = "_GAME_FORCE_UPGRADE_FOR_VIDEO";

    /// <summary>
    /// Coming back to the menu from one of these boards updates the buttons only if coins were
    /// earned meanwhile.
    /// </summary>
    private static readonly Board[] ignoreUpdateBoardList = [Board.offlineEarnings, Board.rateMe, Board.waitForPM];

    public UpgradeButton? engineUpgradeButton;
    public UpgradeButton? boostUpgradeButton;
    public UpgradeButton? earningsUpgradeButton;

    /// <summary>Label that appears beside an upgrade button when its level rises.</summary>
    public HitPointAnim? levelUpAnim;

    public bool hideUpgradesButtonsOnEveryNewLevel;

    private readonly bool[] videoAdMask = new bool[3];
    private UpgradeButton?[] _buttons = [];
    private UpgradeRow? _row;
    private BoardAnim? menuPlayBoard;
    /// <summary>
    /// While ShowMenu runs, this is still the board shown before the menu. The value none isn't in
    /// ignoreUpdateBoardList, so it doesn't hold back an update.
    /// </summary>
    private Board lastBoard = Board.none;

    /// <summary>Whether the player earned coins while another screen was open, so that the buttons must be updated.</summary>
    private bool _isRicher;

    protected override void OnCreated()
    {
        if (instance == null)
            instance = this;
        _buttons = [engineUpgradeButton, boostUpgradeButton, earningsUpgradeButton];
        _row = new UpgradeRow(_buttons, Press);
        if (BoardManager.Instance is { } boards)
            boards.OnBoardShow += HandleBoardShow;
        CoinsManager.CoinsChangedEvent += CoinsChanged;
    }

    protected override void OnFirstFrame()
    {
        menuPlayBoard = BoardManager.Instance?.GetBoard(Board.playMenu);
        menuPlayBoard.OrNone()?.AllVideoOnBoardAreCached += UpdateBoard;
        UpdateBoard();
    }

    protected override void OnDestroyed()
    {
        CoinsManager.CoinsChangedEvent -= CoinsChanged;
        if (BoardManager.Instance is { } boards)
            boards.OnBoardShow -= HandleBoardShow;
        menuPlayBoard.OrNone()?.AllVideoOnBoardAreCached -= UpdateBoard;
        _row?.Release();
    }

    public void UpdateBoard()
    {
        _isRicher = false;
        OfferVideos();
        for (var i = 0; i < _buttons.Length; i++)
        {
            if (_buttons[i].OrNone() is not { } button)
                continue;
            var upgrade = SideViewUpgrade.All[i];
            var canPay = CanPay(upgrade);
            var forVideo = !canPay && videoAdMask[i];
            // The button shows LevelHere, whereas its price follows Level; the two can differ.
            button.SetLevel(upgrade.LevelHere, false);
            button.SetState(forVideo ? UpgradeButton.State.forVideo : UpgradeButton.State.forCoins);
            // Gray means that neither way to pay is open; an unaffordable upgrade with a video
            // offer stays lit.
            button.SetGray(!canPay && !forVideo, false);
            button.SetPrice(GetPrice(upgrade.Level));
        }
    }

    private bool CanPay(SideViewUpgrade upgrade) => CoinsManager.Instance?.HasCoins(GetPrice(upgrade.Level), false, false) == true;

    /// <summary>Offers videos for upgrades that the player can't afford: for a random one, or for all if a remote value says so.</summary>
    private void OfferVideos()
    {
        // Offers start from nothing each time, so without ready ads none is left over from an
        // earlier update.
        Array.Clear(videoAdMask);
        if (!QvPluginsBinding.IsReady || QvPluginsBinding.Instance is not { } ads)
            return;
        var offers = 0;
        for (var i = 0; i < videoAdMask.Length; i++)
        {
            videoAdMask[i] =
                _buttons[i].OrNone() is not null && !CanPay(SideViewUpgrade.All[i]) && ads.IsVideoAvailable(SideViewUpgrade.All[i].Video);
            offers += videoAdMask[i] ? 1 : 0;
        }
        // With fewer than two offers there is nothing to choose: [true, false, false] stays, while
        // [true, false, true] goes on to KeepOne.
        if (offers < 2 || RemoteValue.GetParameter(FORCE_UPGRADE_FOR_VIDEO, false))
            return;
        UpgradeRow.KeepOne(videoAdMask);
    }

    private void Press(int index)
    {
        var upgrade = SideViewUpgrade.All[index];
        var button = _buttons[index]!;
        var sounds = SfxManager.Instance;
        if (upgrade.LevelHere >= MaxUpgradesLevels)
            return;
        if (button.state == UpgradeButton.State.forVideo)
        {
            sounds?.PlaySound(ClipType.buttonDown);
            // The level doesn't rise here but in AddVideoReward, once the video was watched.
            QvPluginsBinding.Instance?.ShowVideo(upgrade.Video);
            return;
        }
        if (button.state != UpgradeButton.State.forCoins)
        {
            sounds?.PlaySound(ClipType.buttonInactive);
            return;
        }
        if (CoinsManager.Instance is not { } wallets || !wallets.HasCoins(button.price, true, true))
        {
            sounds?.PlaySound(ClipType.buttonInactive);
            button.PlayDontEnoughCoinsAnim(false);
            return;
        }
        sounds?.PlaySound(ClipType.buttonDown);
        // Pay before Raise, because Raise calls UpdateBoard, which puts the next level's price on
        // the button.
        wallets.SpendCoins(button.price);
        Raise(upgrade);
        EventManager.LogEventUpgrade(upgrade.ForCoins, upgrade.Level + 1);
    }

    private void Celebrate(SideViewUpgrade upgrade)
    {
        // The upgrade must be an element of SideViewUpgrade.All: IndexOf would otherwise give -1,
        // which is no valid index.
        if (_buttons[Array.IndexOf(SideViewUpgrade.All, upgrade)].OrNone() is { } button)
            levelUpAnim.OrNone()?.Show(button.notificationPos);
        Vibration.PlayMediumVibe(false);
        SfxManager.Instance?.PlaySound(ClipType.upgrade);
    }

    private void CoinsChanged(uint oldCoins, uint newCoins)
    {
        // Spending is ignored here, as Press updates the buttons itself through Raise.
        if (newCoins <= oldCoins || engineUpgradeButton.OrNone() is { IsUpgradeAnimationCor: true } ||
            earningsUpgradeButton.OrNone() is { IsUpgradeAnimationCor: true })
        {
            return;
        }
        if (BoardManager.Instance is { CurrentBoard: Board.playMenu })
            UpdateBoard();
        else
            _isRicher = true;
    }

    private void HandleBoardShow(Board board)
    {
        // Gains during a run no longer reach CoinsChanged, and only OnCreated subscribes it.
        // Removing the handler a second time in OnDestroyed does nothing.
        if (board is Board.gamePlay or Board.gamePlayLO)
            CoinsManager.CoinsChangedEvent -= CoinsChanged;
        else if (board == Board.playMenu && GameManager.Instance is { } game)
            ShowMenu(game);
        // Set last, since ShowMenu needs the board that came before this one.
        lastBoard = board;
    }

    private void ShowMenu(GameManager game)
    {
        var isFirstRun = GameTutorial.IsTutorialOnScene ? game.AttemptsEndCounter < 2 : game.AttemptsCounter == 0;
        if (isFirstRun || hideUpgradesButtonsOnEveryNewLevel && game.AttemptsPerLevel == 0)
        {
            if (BoardManager.Instance is { CurrentBoard: Board.playMenu } boards)
                boards.HideControlls();
        }
        else if (_isRicher || !ignoreUpdateBoardList.Contains(lastBoard))
        {
            UpdateBoard();
        }
    }
}
