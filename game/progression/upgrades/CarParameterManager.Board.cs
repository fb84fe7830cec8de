/*
 * Shows the levels, prices and video offers of three upgrades and handles presses on their
 * buttons. SetUpBoard collects the buttons and must come before StartBoard, which subscribes to
 * both menu boards and paints for the first time; LeaveBoard removes the subscriptions.
 * UpdateBoard is the centre: it shows the levels, then renews videoAdMask, then sets states and
 * prices from it. Press spends coins or starts a video, while HandleBoardShow lets ShowMenu decide
 * how much of the menu is visible. Buttons, videoAdMask and UpgradeKind.All are matched by index,
 * so their order must agree.
 */
using System.Globalization;
using static Game.EditionSet;
using static Game.MultiProjectTypeEnum;

namespace Game;

// The upgrade buttons of the play menu: what each one shows, and what a press does.
public sealed partial class CarParameterManager
{
    public const string FORCE_UPGRADE_FOR_VIDEO = "_GAME_FORCE_UPGRADE_FOR_VIDEO";

    private const int NoButton = -1;

    private static readonly EditionSet SoundsByKind = new(Balls, Yorvane, Brisolt, Estrago);
    private static readonly EditionSet TicketSounds = Quenvoss;

    /// <summary>
    /// A new level hides the controls in these editions even if hideUpgradesButtonsOnEveryNewLevel
    /// is off.
    /// </summary>
    private static readonly EditionSet NewLevelHidesUpgrades = Nexilo;

    /// <summary>
    /// In these editions, hiding the upgrades on a new level doesn't start the pre-gameplay.
    /// </summary>
    private static readonly EditionSet NewLevelShowsMenu = Brisolt;
    /// <summary>
    /// A return to the menu from one of these boards doesn't by itself update the buttons, so a
    /// video offer stays on the button it was on.
    /// </summary>
    private static readonly Board[] ignoreUpdateBoardList = [Board.offlineEarnings, Board.rateMe, Board.waitForPM];

    public UpgradeButton? engineUpgradeButton;
    public UpgradeButton? tiresUpgradeButton;
    public UpgradeButton? offlineEarningsUpgradeButton;

    public UiText? engineVal;
    public UiText? tiresVal;
    public UiText? offlineEarningVal;

    /// <summary>Label that appears beside an upgrade button when its level rises.</summary>
    public HitPointAnim? levelUpAnim;

    /// <summary>Upgrade level from which the player can lower an upgrade and raise it again without paying twice.</summary>
    public int downgradeFromLevelIndex = 50;

    /// <summary>Number of finished runs up to which the menu shows only the upgrades.</summary>
    public int showPlayMenuWithOnlyUpgradeButtonsAtAttemptsEnd;

    /// <summary>
    /// Which upgrades may be offered for a video. ShowOffer checks the coins again, so an entry
    /// that is out of date can't hide a price the player can pay.
    /// </summary>
    private readonly bool[] videoAdMask = new bool[3];
    private UpgradeButton?[] _buttons = [];
    private UpgradeRow? _row;
    private BoardAnim? menuPlayBoard;
    private BoardAnim? menuPlayBoardLiveOps;
    /// <summary>
    /// Makes the next UpdateBoard run ShowFirstLevels once, then stays false until RefreshBoard
    /// sets it.
    /// </summary>
    private bool firstUpdateBoardAfterSceneLoad = true;
    private Board lastBoard = Board.none;

    /// <summary>Whether the player earned coins while another screen was open, so that the buttons must be updated.</summary>
    private bool _isRicher;

    private static bool MenuIsCurrent => BoardManager.Instance is { CurrentBoard: Board.playMenu or Board.liveOps_playMenu };

    private static bool MayOfferVideos => QvPluginsBinding.IsReady && !QvPluginsBinding.isInReview;

    private void SetUpBoard()
    {
        _buttons = [engineUpgradeButton, tiresUpgradeButton, offlineEarningsUpgradeButton];
        _row = new UpgradeRow(_buttons, Press);
        if (BoardManager.Instance is { } boards)
            boards.OnBoardShow += HandleBoardShow;
        CoinsManager.CoinsChangedEvent += CoinsChanged;
    }

    private void StartBoard()
    {
        menuPlayBoard = BoardManager.Instance?.GetBoard(Board.playMenu);
        menuPlayBoardLiveOps = BoardManager.Instance?.GetBoard(Board.liveOps_playMenu);
        menuPlayBoard.OrNone()?.AllVideoOnBoardAreCached += AllVideoOnMenuPlayAreCached;
        menuPlayBoardLiveOps.OrNone()?.AllVideoOnBoardAreCached += AllVideoOnMenuPlayAreCached;
        UpdateBoard(NoButton);
    }

    private void LeaveBoard()
    {
        CoinsManager.CoinsChangedEvent -= CoinsChanged;
        if (BoardManager.Instance is { } boards)
            boards.OnBoardShow -= HandleBoardShow;
        menuPlayBoard.OrNone()?.AllVideoOnBoardAreCached -= AllVideoOnMenuPlayAreCached;
        menuPlayBoardLiveOps.OrNone()?.AllVideoOnBoardAreCached -= AllVideoOnMenuPlayAreCached;
        _row?.Release();
    }

    /// <summary>
    /// A named method, so that LeaveBoard can remove the same handler that StartBoard added.
    /// </summary>
    public void AllVideoOnMenuPlayAreCached() => UpdateBoard(NoButton);

    /// <summary>Updates all upgrade buttons, as if the scene had just been loaded. Called when the game mode has changed.</summary>
    public void RefreshBoard()
    {
        firstUpdateBoardAfterSceneLoad = true;
        UpdateBoard(NoButton);
    }

    /// <param name="buttonDownIndex">Index of the button whose level has just changed, or -1 for none.</param>
    public void UpdateBoard(int buttonDownIndex)
    {
        _isRicher = false;
        // A press renews the offers only if the player can't pay for the next level of that
        // upgrade; otherwise a video offer stays in place while they keep buying. The cast turns a
        // negative index into a huge number, so one comparison checks both bounds before All is
        // indexed.
        var newOffer = buttonDownIndex == NoButton || (uint)buttonDownIndex < 3 && !CanPay(UpgradeKind.All[buttonDownIndex]);
        ShowText(engineVal, UpgradeKind.Engine);
        ShowText(tiresVal, UpgradeKind.Tires);
        ShowText(offlineEarningVal, UpgradeKind.OfflineEarning);
        if (firstUpdateBoardAfterSceneLoad)
        {
            firstUpdateBoardAfterSceneLoad = false;
            ShowFirstLevels(UpgradeKind.Engine, engineUpgradeButton);
            ShowFirstLevels(UpgradeKind.Tires, tiresUpgradeButton);
        }
        for (var i = 0; i < _buttons.Length; i++)
            if (_buttons[i] != null)
                ShowLevel(UpgradeKind.All[i], _buttons[i]!, buttonDownIndex == i);
        // Belongs between the two loops: ShowOffer reads both the mask and the Highest that
        // ShowLevel may have raised.
        OfferVideos(newOffer);
        for (var i = 0; i < _buttons.Length; i++)
            if (_buttons[i] != null)
                ShowOffer(UpgradeKind.All[i], _buttons[i]!, videoAdMask[i]);
    }

    private bool CountsHere(UpgradeKind kind) => useUpgradesPerLevel && kind.CanGoDown;

    private int ShownLevel(UpgradeKind kind) => CountsHere(kind) && !dontResetUpgradeLabel ? kind.LevelHere : kind.Level;

    private bool CanPay(UpgradeKind kind) => CoinsManager.Instance?.HasCoins(GetPrice(kind.Level), false, false) == true;

    private void ShowText(UiText? text, UpgradeKind kind)
    {
        text.OrNone()?.Text = ShownLevel(kind).ToString(CultureInfo.InvariantCulture);
    }

    private void ShowFirstLevels(UpgradeKind kind, UpgradeButton? button)
    {
        if (button == null)
            return;
        // SetLevel gets the highest level reached, and the next two calls put the current one on
        // the label and chunks: with Highest 60 and Level 55, the button is set to 60 but reads
        // 55.
        button.SetLevel(CountsHere(kind) ? ShownLevel(kind) : kind.Highest, false);
        button.SetLevelTxt(ShownLevel(kind));
        button.SetLevelChunks(ShownLevel(kind));
    }

    private void ShowLevel(UpgradeKind kind, UpgradeButton button, bool wasPressed)
    {
        // A Level above Highest is a new record and raises Highest. A lowered level goes on to the
        // lines below: with Highest 60, a press from 54 to 55 changes only text and chunks and
        // plays a click, while 60 to 61 gets the full level-up effect. Kinds that can't go down,
        // or that count per game level, take the full path regardless of Highest.
        if (!kind.CanGoDown || CountsHere(kind) || kind.Level > kind.Highest)
        {
            kind.Highest = kind.Level;
            button.SetLevel(ShownLevel(kind), wasPressed);
            if (!wasPressed)
                return;
            levelUpAnim.OrNone()?.Show(button.notificationPos);
            PlayLevelUpSound(kind, button);
            return;
        }
        button.SetLevelTxt(kind.Level);
        button.SetLevelChunks(kind.Level);
        if (wasPressed)
            SfxManager.PlayClick();
    }

    private static void PlayLevelUpSound(UpgradeKind kind, UpgradeButton button)
    {
        if (SfxManager.Instance is not { } sounds)
            return;
        // The button's own sound bypasses PlaySound, so sfxEnabled has to be checked here.
        if (button.overrideAudioEffect == null)
            sounds.PlaySound(LevelUpSound(kind));
        else if (sounds.sfxEnabled)
            button.overrideAudioEffect.Play();
    }

    private static ClipType LevelUpSound(UpgradeKind kind)
    {
        if (TicketSounds.HasCurrent)
            return Chance.Range(0, 2) == 0 ? ClipType.ticket1 : ClipType.ticket2;
        if (!SoundsByKind.HasCurrent || kind == UpgradeKind.Engine)
            return ClipType.upgrade;
        return kind == UpgradeKind.Tires ? ClipType.ticket1 : ClipType.ticket2;
    }

    /// <summary>Offers videos for upgrades that the player can't afford: for a random one, or for all if a remote value says so.</summary>
    private void OfferVideos(bool newOffer)
    {
        if (RemoteValue.GetParameter(FORCE_UPGRADE_FOR_VIDEO, false))
        {
            // Forced offers are worked out on every update, whatever newOffer says, and aren't cut
            // down to one.
            FindUnaffordable();
            for (var i = 0; i < videoAdMask.Length; i++)
                videoAdMask[i] = videoAdMask[i] && IsVideoAvailable(UpgradeKind.All[i]);
            return;
        }
        if (!newOffer)
            return;
        Array.Clear(videoAdMask);
        if (!MayOfferVideos || !Array.Exists(UpgradeKind.All, IsVideoAvailable))
            return;
        FindUnaffordable();
        // Equal indexes mean at most one offer: none gives -1 and -1, [false, true, false] gives 1
        // and 1. With [true, false, true] they are 0 and 2, and KeepOne picks.
        if (Array.IndexOf(videoAdMask, true) == Array.LastIndexOf(videoAdMask, true))
            return;
        UpgradeRow.KeepOne(videoAdMask);
    }

    private void FindUnaffordable()
    {
        for (var i = 0; i < videoAdMask.Length; i++)
            videoAdMask[i] = MayOfferVideos && !CanPay(UpgradeKind.All[i]) && UpgradeKind.All[i].Level < MaxEngineUpgradesLevels;
    }

    private static bool IsVideoAvailable(UpgradeKind kind) => QvPluginsBinding.Instance?.IsVideoAvailable(kind.Video) == true;

    private void ShowOffer(UpgradeKind kind, UpgradeButton button, bool mayBeVideo)
    {
        var canPay = CanPay(kind);
        var forVideo = !canPay && mayBeVideo;
        // At the default of 50 this holds from Highest 49 on. It tests Highest rather than Level,
        // so an upgrade lowered from 60 to 30 still qualifies.
        if (kind.CanGoDown && kind.Highest >= downgradeFromLevelIndex - 1)
        {
            button.SetState(
                forVideo ? UpgradeButton.State.customizeForVideo : UpgradeButton.State.customizeForCoins,
                useUpgradesPerLevel || kind.Level < kind.Highest);
        }
        else
        {
            button.SetState(forVideo ? UpgradeButton.State.forVideo : UpgradeButton.State.forCoins);
        }
        button.SetGray(!canPay && !forVideo, false);
        button.SetPrice(GetPrice(kind.Level));
    }

    private void Press(int index)
    {
        var kind = UpgradeKind.All[index];
        var button = _buttons[index]!;
        if (ShownLevel(kind) >= MaxEngineUpgradesLevels)
            return;
        // A video only starts here and the level stays the same; every other state goes on to the
        // coin check, gray buttons included.
        if (button.state is UpgradeButton.State.forVideo or UpgradeButton.State.customizeForVideo)
        {
            SfxManager.PlayClick();
            QvPluginsBinding.Instance?.ShowVideo(kind.Video);
            return;
        }
        if (CoinsManager.Instance is not { } wallets || !wallets.HasCoins(button.price, true, true))
        {
            SfxManager.Instance?.PlaySound(ClipType.buttonInactive);
            button.PlayDontEnoughCoinsAnim(false);
            return;
        }
        // Don't sell an upgrade level that the player has already paid for.
        if (kind.Level != kind.Highest && !CountsHere(kind))
            return;
        // Kept because UpdateBoard puts a new price on the button, and the log line below must
        // report the one paid.
        var price = button.price;
        wallets.SpendCoins(price);
        Change(kind, 1);
        EventLines.Write("upgrade.bought", ("kind", kind.Name), ("level", kind.Level), ("price", price));
        EventManager.LogEventUpgrade(kind.ForCoins, kind.Level + 1);
    }

    private void CoinsChanged(uint oldCoins, uint newCoins)
    {
        // Only gains matter, and an update during an upgrade animation would set the button's
        // level in the middle of it.
        if (newCoins <= oldCoins || Array.Exists(_buttons, static button => button != null && button.IsUpgradeAnimationCor))
            return;
        if (MenuIsCurrent)
            UpdateBoard(NoButton);
        else
            _isRicher = true;
    }

    private void HandleBoardShow(Board board)
    {
        if (board is Board.gamePlay or Board.gamePlayLO)
            CoinsManager.CoinsChangedEvent -= CoinsChanged;
        else if (board is Board.playMenu or Board.liveOps_playMenu && GameManager.Instance is { } game)
            ShowMenu(game);
        // Last, because ShowMenu compares against the board shown before this one.
        lastBoard = board;
    }

    private void ShowMenu(GameManager game)
    {
        if (QvPluginsBinding.isInReview)
            showPlayMenuWithOnlyUpgradeButtonsAtAttemptsEnd = 0;
        // During the tutorial the upgrades must be visible, because it waits until the player buys one.
        var levelIsNew = game.AttemptsPerLevel == 0 && !GameTutorial.IsThirdTutorialEnabled;
        // On a tutorial scene this stays true until two attempts have ended: with
        // AttemptsEndCounter 1 it still holds, with 2 it doesn't.
        var isFirstRun = GameTutorial.IsTutorialOnScene ? game.AttemptsEndCounter < 2 : game.AttemptsCounter == 0;
        // The order of the cases is their priority, and only the last one calls UpdateBoard. In
        // the others _isRicher stays set, so a later ordinary visit to the menu still catches up.
        if (hideUpgradesButtonsOnEveryNewLevel && levelIsNew)
        {
            HideControls();
            if (MenuIsCurrent && !NewLevelShowsMenu.HasCurrent)
                PreGameplayBoard.Instance?.StartPreGameplay();
        }
        else if (NewLevelHidesUpgrades.HasCurrent && levelIsNew)
        {
            HideControls();
        }
        else if (isFirstRun)
        {
            HideControls();
            if (MenuIsCurrent)
                PreGameplayBoard.Instance?.StartPreGameplay();
        }
        else if (game.AttemptsEndCounter <= showPlayMenuWithOnlyUpgradeButtonsAtAttemptsEnd)
        {
            ShowOnlyUpgrades();
        }
        else if (CanOverrideUpgrades)
        {
            ShowOnlyEngine();
        }
        else if (_isRicher || !ignoreUpdateBoardList.Contains(lastBoard))
        {
            UpdateBoard(NoButton);
        }
    }

    private static void HideControls()
    {
        if (MenuIsCurrent)
            BoardManager.Instance?.HideControlls();
    }

    private void ShowOnlyUpgrades()
    {
        // Hide everything first, or the panels shown below would vanish again.
        HideControls();
        if (!MenuIsCurrent || !DebugController.GetDebugValue(DebugValueType.HUD_ENABLED))
            return;
        foreach (var button in _buttons)
            button.OrNone()?.Get<GuiRectAnim>()?.Show();
    }

    private void ShowOnlyEngine()
    {
        HideControls();
        if (!MenuIsCurrent || engineUpgradeButton == null || engineUpgradeButton.Get<GuiRectAnim>() is not { } panel)
            return;
        panel.EditPositions(new Vector3(-panel.Transform.LocalPosition.X, 0, 0));
        panel.Show();
    }
}
