using System.Globalization;
using Palvane.Localization;

namespace Game;

/// <summary>Opens a level's mini-game from the play menu, shows its progress, and returns to the menu.</summary>
public sealed class MiniGameManager : BehaviourSingleton<MiniGameManager>
{
    private const int Unlocked = 5;
    private const float CoinHeight = 100;

    /// <summary>The patience bar shows a worried face when less than this fraction of the patience is left.</summary>
    private const float Worried = 0.6f;

    /// <summary>The patience bar shows an angry face when less than this fraction of the patience is left.</summary>
    private const float Angry = 0.35f;

    public RectTransform? mainGamePlayPanel;
    public GuiRectAnim miniGamePanel = null!;
    public Image patienceBar = null!;
    public Sprite? defaultPatienceSprite;
    public Sprite? orangePatienceSprite;
    public Sprite? redPatienceSprite;
    public AnimatedObject patienceBarAnimation = null!;
    public Label surgeryProgressLabel = null!;

    /// <summary>Shown while the player does not touch the screen.</summary>
    public SceneObject? fingerLoopAnimation;

    public SceneObject? buttonNotificationContent;
    public SceneObject? videoIconButton;

    // Icons of the mini-games, by level index.
    public List<SceneObject> miniGameIcons = [];
    public List<SceneObject> miniGameIcons2 = [];

    /// <summary>Labels that show how many coins the player has just earned. Each shows one amount at a time.</summary>
    public List<HitPointAnim> hitPoints = [];

    public Canvas canvas = null!;
    public SceneObject? minigameButton;
    public Label? buttonLabel;

    private int _shownPercent = -1;

    public bool gameStarted { get; private set; }

    public bool IsMiniGameUnlocked => Preferences.Get(UnlockKey, 0) == Unlocked;

    private static string UnlockKey => "Minigame_" + LevelSelectController.CurrentLevelIndex.ToString(CultureInfo.InvariantCulture);

    protected override void OnCreated()
    {
        base.OnCreated();
        fingerLoopAnimation.OrNone()?.SetActive(false);
        if (BoardManager.Instance is { } boards)
            boards.OnBoardShow += HandleBoardShow;
        LevelSelectController.LevelLoadedEvent += HandleLevelLoaded;
    }

    protected override void OnFirstFrame() => ShowButton();

    protected override void OnDestroyed()
    {
        if (BoardManager.Instance is { } boards)
            boards.OnBoardShow -= HandleBoardShow;
        LevelSelectController.LevelLoadedEvent -= HandleLevelLoaded;
    }

    private void HandleBoardShow(Board board)
    {
        if (board != Board.playMenu)
            return;
        ShowButton();
        buttonLabel.OrNone()?.LocalizedStringKey = IsMiniGameUnlocked ? "Play" : "Unlock";
    }

    private void HandleLevelLoaded(string level, bool isLoaded, SceneObject[]? rootObjects) => ShowIcons();

    private void ShowButton()
    {
        ShowIcons();
        var isLocked = !IsMiniGameUnlocked;
        buttonNotificationContent.OrNone()?.SetActive(isLocked);
        videoIconButton.OrNone()?.SetActive(isLocked);
        minigameButton.OrNone()?.SetActive(!QvPluginsBinding.isInReview);
    }

    private void ShowIcons()
    {
        var level = LevelSelectController.CurrentLevelIndex;
        if (level < miniGameIcons.Count)
            miniGameIcons[level].SetActive(true);
        if (level < miniGameIcons2.Count)
            miniGameIcons2[level].SetActive(true);
    }

    public void PlayMiniGameVideoButton()
    {
        if (IsMiniGameUnlocked)
        {
            OpenMinigame();
            return;
        }
        QvPluginsBinding.Instance?.ShowVideo(BonusType.live_ops_unlocked);
        BonusLevelPopup.Instance?.Hide();
    }

    public void OpenMinigame()
    {
        Preferences.Set(UnlockKey, Unlocked);
        BonusLevelPopup.Instance?.Hide();
        GameManager.liveOps = true;
        LevelSelectController.Instance?.LoadLiveOpsScene();
        if (BoardManager.Instance is { } boards)
        {
            if (boards.CurrentBoard == Board.playMenu)
                boards.HideControlls();
            boards.ShowBoard(Board.liveOps_playMenu);
        }
        ShowMiniGameUI();
        SfxManager.PlayClick();
        Vibration.PlayMediumVibe(false);
    }

    public void ShowMiniGameUI()
    {
        miniGamePanel.Object.SetActive(true);
        mainGamePlayPanel.OrNone()?.Object.SetActive(false);
        patienceBarAnimation.Object.SetActive(true);
        miniGamePanel.Show();
    }

    /// <summary>Starts the mini-game. Does nothing if its scene is still loading.</summary>
    public void StartMiniGame()
    {
        if (MiniGameBase.Instance is not { } game)
            return;
        game.StartMiniGame();
        GameManager.Instance?.EnableGameplayState();
        gameStarted = true;
    }

    public void MiniGameFinished(bool isWin)
    {
        GameManager.win = isWin;
        // End the run. If there is a vehicle, its method `SceneWin` does this.
        if (NewCarCounterManager.Instance?.CarScript is { } vehicle)
            vehicle.SceneWin();
        else
            GameManager.Instance?.EndGameplay();
        miniGamePanel.Hide();
        fingerLoopAnimation.OrNone()?.SetActive(false);
    }

    protected override void FrameStep()
    {
        if (gameStarted && MiniGameBase.Instance is { isEndGame: false })
            fingerLoopAnimation.OrNone()?.SetActive(!PlayerInput.PointerHeld);
    }

    public void SetTotalProgressBar(float progress)
    {
        var percent = (int)(progress * 100);
        if (percent == _shownPercent)
            return;
        _shownPercent = percent;
        surgeryProgressLabel.SetTextDirectly(string.Create(CultureInfo.InvariantCulture, $"{percent}%"));
    }

    /// <param name="left">Remaining patience, from 0 to 1.</param>
    public void SetPatienceBar(float left)
    {
        patienceBar.FillAmount = left;
        if (left < Worried)
        {
            patienceBar.Sprite = left < Angry ? redPatienceSprite : orangePatienceSprite;
            if (!patienceBarAnimation.isAnimating)
                patienceBarAnimation.Enable();
        }
        else if (left <= 1)
        {
            patienceBar.Sprite = defaultPatienceSprite;
        }
    }

    /// <summary>Shows the coins earned since the last call. If all labels are busy, the amount is kept until the next call.</summary>
    public void ShowCoin(Vector3 viewportPoint)
    {
        foreach (var label in hitPoints)
        {
            if (label.Object.Active)
                continue;
            var at = ViewportToCanvasPosition(canvas, viewportPoint);
            var coins = Math.Max(1, (int)MiniGameBase.tmpCollectedReward);
            label.Show(new Vector2(at.X, at.Y + CoinHeight), coins.ToString(CultureInfo.InvariantCulture), false, false);
            MiniGameBase.tmpCollectedReward = 0;
            return;
        }
    }

    public static Vector3 ViewportToCanvasPosition(Canvas canvas, Vector3 viewportPoint)
    {
        var size = ((RectTransform)canvas.Transform).Size;
        return new Vector3((viewportPoint.X - 0.5f) * size.X, (viewportPoint.Y - 0.5f) * size.Y, 0);
    }

    public static Vector2 WorldToCanvasPosition(RectTransform canvas, Camera camera, Vector3 point) => canvas.PlaceOf(point, camera);
}
