/*
 * Listens to screen changes and, on its own screens, flips the vehicle buttons through random
 * pictures until they stop on the vehicles that CarTypeController has chosen for the track. Screen
 * events lead to ShowBoard, which either replays the pictures of the current track or, through
 * PickNewLevels, creates a new track first. A draw is a pair of routines: PickerAnimationCor shows
 * random pictures and then starts PickerAnimationEndCor, which puts the final pictures in place.
 * isPickingAnim spans both routines, while shortAnim leaves out the random part. The buttons must
 * be collected in FirstFrameRoutine before a draw has anything to flip.
 */
namespace Game;

/// <summary>
/// Before a race, shows which vehicles the track needs, drawn at random as on a slot machine. The player can draw again for coins
/// or a video.
/// </summary>
public sealed class ChunkPicker : BehaviourSingleton<ChunkPicker>
{
    /// <summary>
    /// With fewer buttons than this, ShowBoard does not offer a choice. The panel on the menu stays
    /// hidden, and the other one goes straight on to the race.
    /// </summary>
    private const int FewestButtons = 3;
    private const int MaxDraws = 100;
    private const float RiseOfPrice = 0.125f;
    private const float Frame = 1 / 60f;

    /// <summary>Whether this panel selects a new track with other vehicles, at random, the next time it is shown.</summary>
    public static bool ForceShowPickerAnimation;

    public bool COINS_BUTTON_STATE_VALUE = true;

    /// <summary>Whether this panel is also shown on the play menu.</summary>
    public bool showOnMenu;

    public SceneObject? coinsButtonParent;
    public SceneObject? videoButtonParent;
    public Transform? buttonsParent;
    public AnimatedObject? blinkAnim;
    public UiText[] priceTexts = [];
    public GuiRectAnim[] panelAnims = [];

    /// <summary>Panels that stay visible during the race.</summary>
    public GuiRectAnim[] gameplayAnims = [];

    public int startPrice = 1000;
    public float buttonsAnimTime = 1;
    public float buttonsAnimDeltaTime = 0.075f;
    public float pitch = 1;
    public float pitchDelta = 0.01f;

    /// <summary>
    /// buttons and buttonsAnims are read with the same index, so each button needs an image with an
    /// AnimatedObject. One without it would shift the pairing for the buttons after it.
    /// </summary>
    private readonly List<CarTypeButton> buttons = [];
    private readonly List<AnimatedObject> buttonsAnims = [];
    /// <summary>
    /// Final pictures in the order of the buttons. There may be fewer of them than buttons;
    /// TargetOf covers the rest.
    /// </summary>
    private Sprite?[] buttonsSprites = [];
    private RectTransform? coinsButtonRect;
    private RectTransform? videoButtonRect;
    private Vector2 coinsRectSize;
    private int usedPrice;
    private bool isShowed;
    private bool isPickingAnim;
    /// <summary>
    /// When true, a draw skips the random pictures and only flips each button once to its final
    /// picture. IsDrawing is then false, so the buttons for another draw keep working.
    /// </summary>
    private bool shortAnim;
    private bool itsLegendaryVideo;
    private bool pitchMark;
    /// <summary>
    /// Screen shown before the current one, or none until the first screen event arrives.
    /// </summary>
    private Board lastBoard = Board.none;
    private BoardAnim? menuPlayBoard;
    private Routine? _picking;
    private Routine? _ending;

    /// <summary>Price of another draw. Rises with every draw bought in this scene.</summary>
    public int CoinsPrice => startPrice + Maths.Round(startPrice * RiseOfPrice * usedPrice * usedPrice);

    /// <summary>Whether pictures of random vehicles are changing quickly. The vehicles that the player gets appear afterwards.</summary>
    public bool IsDrawing => isPickingAnim && !shortAnim;

    protected override void OnCreated()
    {
        base.OnCreated();
        // The field is static and outlives this object, so a request left over from an earlier
        // scene is dropped here.
        ForceShowPickerAnimation = false;
        foreach (var panel in panelAnims)
            panel.HideImmediately();
        foreach (var panel in gameplayAnims)
            panel.HideImmediately();
        if (!showOnMenu)
            ListenToBoards();
    }

    private void ListenToBoards()
    {
        if (BoardManager.Instance is not { } boards)
            return;
        boards.OnBoardShow += BoardShown;
        boards.OnBoardHide += BoardHidden;
    }

    protected override void OnDestroyed()
    {
        if (BoardManager.Instance is { } boards)
        {
            boards.OnBoardShow -= BoardShown;
            boards.OnBoardHide -= BoardHidden;
        }
        StopWaitingForVideos();
    }

    protected override IEnumerator FirstFrameRoutine()
    {
        coinsButtonRect = coinsButtonParent.OrNone()?.Rect;
        videoButtonRect = videoButtonParent.OrNone()?.Rect;
        coinsRectSize = coinsButtonRect.OrNone()?.SizeDelta ?? Vector2.Zero;
        if (QvPluginsBinding.isInReview)
        {
            // During a review, the buttons are refreshed once more when the menu reports that its
            // videos are cached. VideosCached unsubscribes itself, so this happens only once.
            menuPlayBoard = BoardManager.Instance?.GetBoard(Board.playMenu);
            menuPlayBoard.OrNone()?.AllVideoOnBoardAreCached += VideosCached;
        }
        blinkAnim.OrNone()?.Object.SetActive(false);
        yield return null;
        ForceShowPickerAnimation = false;
        if (buttonsParent != null)
            buttons.AddRange(buttonsParent.AllBelow<CarTypeButton>());
        foreach (var button in buttons)
            if (button.image.OrNone()?.Get<AnimatedObject>() is { } anim)
                buttonsAnims.Add(anim);
        if (!showOnMenu)
            yield break;
        // The panel on the menu subscribes only now, because ShowBoard counts the buttons
        // collected above and would find none earlier.
        ListenToBoards();
        // Start to pick random vehicles only if a screen is already visible. Behind the splash screen, the player wouldn't see the
        // animation.
        if (BoardManager.Instance is { } boards && boards.GetBoard(boards.CurrentBoard) is { IsShowed: true })
            BoardShown(boards.CurrentBoard);
    }

    private void VideosCached()
    {
        StopWaitingForVideos();
        RefreshButtons();
    }

    private void StopWaitingForVideos()
    {
        menuPlayBoard.OrNone()?.AllVideoOnBoardAreCached -= VideosCached;
        menuPlayBoard = null;
    }

    private bool IsOwn(Board board) => board == Board.levelSelect || showOnMenu && board == Board.playMenu;

    private void BoardShown(Board board)
    {
        if (IsOwn(board))
            ShowBoard();
        else if (board == Board.gamePlay)
            Show(gameplayAnims, true);
        // Set after ShowBoard has run, because ShowBoard reads lastBoard as the previous screen.
        lastBoard = board;
    }

    private void BoardHidden(Board board)
    {
        if (isShowed && IsOwn(board))
            HideBoard();
    }

    private static void Show(GuiRectAnim[] panels, bool shown)
    {
        foreach (var panel in panels)
        {
            if (shown)
                panel.Show();
            else
                panel.Hide();
        }
    }

    public void ShowBoard()
    {
        if (isShowed)
            return;
        isShowed = true;
        var isWorthIt = buttons.Count >= FewestButtons;
        // On the menu, the long draw plays only if this is the first screen of the scene. Coming
        // back from another screen gives the short one. Without a menu panel and with too few
        // buttons, play is pressed on the player's behalf one frame later.
        if (showOnMenu)
            shortAnim = lastBoard != Board.none;
        else if (!isWorthIt)
            CallLater(ButtonPlay, Frame);
        if (isWorthIt || showOnMenu)
        {
            Show(gameplayAnims, isWorthIt);
            Show(panelAnims, isWorthIt);
        }
        if (!isWorthIt)
            return;
        RefreshButtons();
        RefreshPrices();
        if (ForceShowPickerAnimation)
        {
            // The request is used up here, so the next time the panel is shown it replays the same
            // track.
            ForceShowPickerAnimation = false;
            PickNewLevels();
        }
        else
        {
            ShowPickerAnimation();
        }
    }

    public void HideBoard()
    {
        isShowed = false;
        // The race panels are hidden along with the others. BoardShown brings them back when the
        // race screen appears.
        Show(gameplayAnims, false);
        Show(panelAnims, false);
    }

    public void RefreshButtons()
    {
        if (coinsButtonParent == null && videoButtonParent == null)
            return;
        var inReview = QvPluginsBinding.isInReview;
        // In review, the coins button takes the size of the video button, whose place it fills,
        // and is shown whatever the remote setting says. Otherwise it gets back the size stored in
        // the first frame.
        coinsButtonRect.OrNone()?.SizeDelta = inReview && videoButtonRect != null ? videoButtonRect.SizeDelta : coinsRectSize;
        coinsButtonParent
            .OrNone()
            ?.SetActive(inReview || RemoteValue.GetParameter("_GAME_PICKER_BUTTON_COINS_STATE", COINS_BUTTON_STATE_VALUE));
        // Hide the video button while the app store reviews the game, but only if the button for coins can replace it.
        videoButtonParent.OrNone()?.SetActive(!inReview || coinsButtonParent == null);
    }

    public void RefreshPrices()
    {
        foreach (var text in priceTexts)
            text.Text = AmountText.Of(CoinsPrice);
    }

    public void PickNewLevels()
    {
        if (blinkAnim != null)
        {
            blinkAnim.SetStartPosition();
            blinkAnim.Object.SetActive(true);
            blinkAnim.Enable();
        }
        shortAnim = false;
        // The track must exist before the animation starts, because the routine reads the final
        // pictures from CarTypeController.
        CarTypeController.Instance?.CreateLevel(itsLegendaryVideo);
        ShowPickerAnimation();
    }

    public void ShowPickerAnimation()
    {
        StopPicking();
        _picking = StartRoutine(PickerAnimationCor());
    }

    private void StopPicking()
    {
        // Both routines have to be stopped, since the first may already have handed over to the
        // second. isPickingAnim stays as it is, so the caller must start a routine that clears it.
        StopRoutine(_picking);
        StopRoutine(_ending);
    }

    public void ButtonCoins()
    {
        // A double press must not pay for two tracks.
        if (IsDrawing)
            return;
        if (CoinsManager.Instance is not { } wallet || !wallet.HasCoins(CoinsPrice, true, true))
        {
            SfxManager.Instance?.PlaySound(ClipType.buttonInactive);
            return;
        }
        PickNewLevels();
        // Paid before usedPrice rises, so the player is charged the price that was checked and
        // displayed, not the next one.
        wallet.SpendCoins(CoinsPrice);
        usedPrice++;
        RefreshPrices();
    }

    public void ButtonVideo() => AskForVideo(legendary: false);

    public void ButtonLegendaryVideo() => AskForVideo(legendary: true);

    private void AskForVideo(bool legendary)
    {
        if (IsDrawing)
            return;
        // Kept until the video has ended, when PickNewLevels passes it to CreateLevel.
        itsLegendaryVideo = legendary;
        QvPluginsBinding.Instance?.ShowVideo(BonusType.chunk_picker);
    }

    public void VideoSucces()
    {
        shortAnim = false;
        PickNewLevels();
    }

    public void VideoFail() => shortAnim = true;

    public void ButtonPlay()
    {
        // Pressing play during a draw cuts it short. The ending still runs, so that the buttons
        // show the vehicles of the track and not random pictures.
        if (isPickingAnim)
        {
            StopPicking();
            _ending = StartRoutine(PickerAnimationEndCor());
        }
        GameManager.Instance?.StartGameplay();
    }

    private IEnumerator PickerAnimationCor()
    {
        isPickingAnim = true;
        buttonsSprites = CarTypeController.Instance?.AvailableCarSprites ?? [];
        yield return Wait.Seconds(0.33);
        pitch = 1;
        if (buttonsAnims.Count == 0)
        {
            // No ending follows in this case, so the flag is cleared here. Otherwise IsDrawing
            // could stay true and block the buttons for coins and videos.
            isPickingAnim = false;
            yield break;
        }
        if (!shortAnim)
        {
            var pool = UnlockedPictures();
            foreach (var anim in buttonsAnims)
                anim.SetStartPosition();
            pitchMark = false;
            // The time is shortened by one delay per button to leave room for the ending. With
            // three buttons and the default values, the random part lasts about 0.775 seconds. The
            // limit is checked only between rounds, so a round that has begun is completed.
            var end = Math.Max(0.5, Time.Now + buttonsAnimTime - buttonsAnimDeltaTime * buttonsAnims.Count);
            while (Time.Now < end)
            {
                for (var i = 0; i < buttonsAnims.Count; i++)
                {
                    Flip(i, DrawPicture(pool, buttons[i].ButtonSprite, TargetOf(i)));
                    // The pause grows from button to button, so each round slows down towards its
                    // end. With three buttons and the default delay, the pauses are 0, 0.025 and
                    // 0.05 seconds.
                    yield return Wait.Seconds(buttonsAnimDeltaTime / buttonsAnims.Count * i);
                }
                yield return Wait.Seconds(buttonsAnimDeltaTime);
            }
        }
        _ending = StartRoutine(PickerAnimationEndCor());
    }

    private IEnumerator PickerAnimationEndCor()
    {
        if (!isPickingAnim)
            yield break;
        // Asks again if there were no pictures when the draw began.
        if (buttonsSprites.Length == 0)
            buttonsSprites = CarTypeController.Instance?.AvailableCarSprites ?? [];
        for (var i = 0; i < buttonsAnims.Count; i++)
        {
            Flip(i, TargetOf(i));
            yield return Wait.Seconds(buttonsAnimDeltaTime / buttonsAnims.Count * i);
        }
        isPickingAnim = false;
    }

    /// <summary>
    /// A button without a final picture keeps the one it shows.
    /// </summary>
    private Sprite? TargetOf(int button) => button < buttonsSprites.Length ? buttonsSprites[button] : buttons[button].ButtonSprite;

    private static List<Sprite> UnlockedPictures()
    {
        var pictures = new List<Sprite>();
        // Vehicles without a picture are left out. If none remain, the list is empty and
        // DrawPicture leaves the buttons unchanged.
        foreach (var entry in CarTypeController.Instance?.carParams ?? [])
            if (entry.isUnlocked && entry.sprite.OrNone() is { } picture)
                pictures.Add(picture);
        return pictures;
    }

    // Draws a random picture that is neither the visible one nor the final one. Gives up after some tries, because there may be no such
    // picture.
    private static Sprite? DrawPicture(List<Sprite> pool, Sprite? shown, Sprite? target)
    {
        for (var i = 0; i < MaxDraws && pool.Count > 0; i++)
        {
            var drawn = pool[Chance.Range(0, pool.Count)];
            // Leaving out the final picture keeps the result from appearing early. Leaving out the
            // visible one makes each flip a real change.
            if (drawn != shown && drawn != target)
                return drawn;
        }
        return shown;
    }

    private void Flip(int button, Sprite? picture)
    {
        // Back to the start first, so that the animation plays in full even if the previous flip
        // is still running.
        buttonsAnims[button].SetStartPosition();
        buttons[button].ButtonSprite = picture;
        buttonsAnims[button].Enable();
        Vibration.PlayMediumVibe(false);
        SfxManager.Instance?.PlaySound(pitchMark ? ClipType.resultPageTick : ClipType.resultPageTick2, 1, pitch, 0, false);
        pitchMark = !pitchMark;
        // Rises with each flip and is reset only when a draw begins, so the ending continues at
        // the pitch reached so far. Ten flips at the default step take it from 1 to 1.1.
        pitch += pitchDelta;
    }
}
