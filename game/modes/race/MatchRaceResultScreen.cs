/*
 * Calculates a race's payout, offers videos that raise it or the vehicle progress, and restarts
 * the level. AddEarnedCoins collects the coins; when BoardManager first shows the result page,
 * ShowResultPage saves progress and level, fixes the total and starts the reveal. Later displays
 * go through ShowAgain, which picks panels by the two flags for used videos. Payment goes through
 * Pay, from ButtonGet or CoinsAddVideoReward, and needToAddResultCoins lets just the first call
 * through. The video callbacks either grant the reward or clear the matching flag.
 */
using System.Globalization;
using Utils.Localizations;

namespace Game;

/// <summary>
/// The result screen of a race. Shows the reward, which a video can multiply, and the progress toward the next vehicle. Pays only once.
/// </summary>
public sealed partial class MatchRaceResultScreen : Component
{
    /// <summary>
    /// Seconds between locking the multiplier and requesting the video, so that the chosen value
    /// stays in view for a moment.
    /// </summary>
    private const float StopTime = 1.25f;

    private static MatchRaceResultScreen? instance;

    /// <summary>
    /// Seconds before the collect button appears, used as the default for the remote value.
    /// </summary>
    public float COLLECT_BUTTON_DELAY_DEFAULT = 0.75f;
    public MultiplierIndicator? multiplierIndicator;
    public GuiRectAnim[] panelAnims = [];
    public SceneObject[] victoryObjects = [];
    public SceneObject[] gameOverObject = [];

    /// <summary>How fast the progress image fills, as a fraction per second.</summary>
    public float unlockImageButtonSpeed = 0.4f;

    /// <summary>Shows the progress to the next vehicle.</summary>
    public Image? unlockImageButton;
    public Image? unlockImageButtonBackground;
    public Image? unlockImageButtonOutline;
    public UiText? unlockImageText;
    public GuiRectAnim? unlockImageAnim;
    public AnimatedObject[] unlockImageDoneAnims = [];

    /// <summary>Badges that show the reward's multiplier. The first one stands for 1.</summary>
    public SceneObject[] rewardMultiplierObjects = [];
    public UiText? rewardMultiplierTxt;
    public UiText[] rewardTxts = [];
    public GuiRectAnim? rewardAnim;
    public GuiRectAnim? totalRewardAnim;
    public UiText[] getButtonTxts = [];
    public GuiRectAnim? getButtonAnim;
    public GuiRectAnim? continueButtonAnim;
    public GuiRectAnim? videoButtonAnim;
    public GuiRectAnim? videoAdRewardAnim;
    public GuiRectAnim? coinsVideoButtonAnim;
    public GuiRectAnim? coinsVideoAdRewardAnim;
    public UiText? coinsVideoRewardTxt;
    public UiText? coinsVideoMultiplierTxt;
    public UiText? coinsEarnedVideoRewardTxt;

    /// <summary>
    /// Starts at -1 so that the first call of SetCoinsVideoMultiplier sees a change and fills in
    /// the total and the texts.
    /// </summary>
    private int coinsCurrentVideoMultiplier = -1;
    /// <summary>
    /// The plain sum of earned coins until MultiplyCoins applies the perfect count. From then on it
    /// is the amount that ButtonGet pays.
    /// </summary>
    private int coinsTotal;
    private int coinsTotalVideoReward;
    private bool needToAddResultCoins;
    /// <summary>
    /// Set when the video is requested, not when it ends. The cancel callback clears it again.
    /// </summary>
    private bool videoAdWasUsed;
    private bool coinsVideoAdWasUsed;
    private int currentLevel;
    private float currentLevelProgress;
    private float addLevelProgress;
    /// <summary>
    /// True from the first frame until the page is first shown. After that, BoardShown only brings
    /// panels back, so the coins aren't multiplied and the level isn't advanced a second time.
    /// </summary>
    private bool showBoardAnimOnlyOnce;
    private bool itsVictory;
    private bool canUnlockAnyCar;
    private bool wasUnlockedCar;
    private Routine? _showing;
    private Routine? _following;

    public static MatchRaceResultScreen? Instance => SceneSingleton.Find(ref instance);

    private static SfxManager? Sounds => SfxManager.Instance;

    /// <summary>Whether to offer a video that adds to the progress to the next vehicle.</summary>
    private bool CanOfferUnlockVideo => videoButtonAnim != null && itsVictory && canUnlockAnyCar && !wasUnlockedCar;

    protected override void OnCreated()
    {
        foreach (var panel in panelAnims)
        {
            panel.disableObjectOnHide = true;
            panel.HideImmediately();
        }
    }

    protected override void OnFirstFrame()
    {
        if (BoardManager.Instance is { } boards)
        {
            boards.OnBoardShow += BoardShown;
            boards.OnBoardHide += BoardHidden;
        }
        foreach (
            var panel in (ReadOnlySpan<GuiRectAnim?>)
                [
                    getButtonAnim,
                    continueButtonAnim,
                    unlockImageAnim,
                    rewardAnim,
                    totalRewardAnim,
                    videoButtonAnim,
                    videoAdRewardAnim,
                    coinsVideoButtonAnim,
                    coinsVideoAdRewardAnim,
                ]
        )
            panel.OrNone()?.HideImmediately();
        showBoardAnimOnlyOnce = true;
    }

    protected override void OnDestroyed()
    {
        if (BoardManager.Instance is not { } boards)
            return;
        // The events hold references to this screen, so a manager that outlives it would otherwise
        // keep calling a destroyed component.
        boards.OnBoardShow -= BoardShown;
        boards.OnBoardHide -= BoardHidden;
    }

    /// <summary>
    /// Adds the size of the value, so a negative one raises the total too. Coins must arrive before
    /// the page is first shown, because MultiplyCoins runs once and later coins would miss the
    /// perfect multiplier.
    /// </summary>
    public void AddEarnedCoins(int val) => coinsTotal += Math.Abs(val);

    private void BoardShown(Board board)
    {
        if (board != Board.resultPage)
            return;
        if (showBoardAnimOnlyOnce)
        {
            showBoardAnimOnlyOnce = false;
            ShowResultPage();
        }
        else
        {
            ShowAgain();
        }
    }

    /// <summary>Shows the result screen again after a video.</summary>
    private void ShowAgain()
    {
        if (canUnlockAnyCar)
            Turn(unlockImageAnim, true);
        Turn(rewardAnim, true);
        Turn(totalRewardAnim, true);
        if (CanOfferUnlockVideo)
            Turn(videoButtonAnim, !videoAdWasUsed);
        // Once the coins video is used, the continue button and the video reward panel replace the
        // collect button and the offer.
        Turn(getButtonAnim, !coinsVideoAdWasUsed);
        Turn(coinsVideoButtonAnim, !coinsVideoAdWasUsed);
        Turn(continueButtonAnim, coinsVideoAdWasUsed);
        Turn(coinsVideoAdRewardAnim, coinsVideoAdWasUsed);
        Sounds?.PlaySound(ClipType.buttonSlide);
    }

    private void BoardHidden(Board board)
    {
        if (board != Board.resultPage)
            return;
        // Hides what depends on the video flags, so that ShowAgain can choose it anew. The reward
        // panels and the progress image stay as they are.
        foreach (
            var panel in (ReadOnlySpan<GuiRectAnim?>)
                [videoButtonAnim, videoAdRewardAnim, coinsVideoButtonAnim, coinsVideoAdRewardAnim, getButtonAnim, continueButtonAnim]
        )
            Turn(panel, false);
    }

    private static void Turn(GuiRectAnim? panel, bool shown)
    {
        if (panel == null)
            return;
        if (shown)
            panel.Show();
        else
            panel.Hide();
    }

    private void ShowResultPage()
    {
        if (CarTypeController.Instance is not { } race)
            return;
        // Opens the payment. Without a race controller the method has already returned, and Pay
        // does nothing.
        needToAddResultCoins = true;
        itsVictory = race.ItsVictory;
        canUnlockAnyCar = race.CanUnlockAnyCar();
        currentLevel = race.CurrentLevel;
        // Level and progress are read before the race is updated below, because the fill animation
        // has to start from the old progress.
        currentLevelProgress = race.CurrentProgress_0_1;
        addLevelProgress = CarTypeController.AddLevelProgress_0_1(currentLevel);
        // A full image leaves nothing for a video to add, so this withdraws that offer: 0.75 plus
        // 0.25 gives 1.
        wasUnlockedCar = currentLevelProgress + addLevelProgress >= 1;
        ShowNextVehicle(race.GetNextCarSprite());
        ShowProgress(currentLevelProgress);
        victoryObjects.SetActive(itsVictory);
        gameOverObject.SetActive(!itsVictory);
        if (itsVictory && canUnlockAnyCar)
            race.CurrentProgress_0_1 = currentLevelProgress + addLevelProgress;
        // Saves the next level now and not when the result appears, because the player may close the game right after the finish line.
        if (itsVictory)
            race.CurrentLevel = currentLevel + 1;
        MultiplyCoins(race.CurrentPerfects);
        // Has to follow MultiplyCoins, so that the kept prize equals what ButtonGet would pay. Pay
        // forgets it after adding the coins.
        OwedPrizes.Keep(new Prize(PrizeKind.Coins, coinsTotal));
        StopRoutine(_showing);
        _showing = StartRoutine(BoardAnimation(race));
    }

    private void ShowNextVehicle(Sprite? picture)
    {
        foreach (var image in (ReadOnlySpan<Image?>)[unlockImageButton, unlockImageButtonBackground, unlockImageButtonOutline])
            image.OrNone()?.Sprite = picture;
    }

    private void ShowProgress(float progress)
    {
        unlockImageText.OrNone()?.Text = string.Create(CultureInfo.InvariantCulture, $"{Maths.Round(progress * 100)}%");
        unlockImageButton.OrNone()?.FillAmount = progress;
    }

    private void MultiplyCoins(int perfects)
    {
        // Shows the sum before multiplication, while the collect button gets the multiplied one.
        // With 650 coins and 3 perfects, this writes 650, the button 1950, and the video offer
        // starts at 5850. With no perfects the factors are 1 and 2, which gives 650 on the button
        // and 1300 for the video.
        Write(rewardTxts, AmountText.Of(coinsTotal));
        var rewardMultiplier = Math.Max(perfects, 1);
        coinsTotal *= rewardMultiplier;
        rewardMultiplierTxt.OrNone()?.Text = Times(rewardMultiplier);
        // The badge at index i stands for i + 1, so with five badges a multiplier of 3 lights
        // index 2. A multiplier at or above the number of badges lights the last one.
        if (rewardMultiplier >= rewardMultiplierObjects.Length)
        {
            if (rewardMultiplierObjects.Length > 0)
                rewardMultiplierObjects[^1].SetActive(true);
        }
        else
        {
            for (var i = 0; i < rewardMultiplierObjects.Length; i++)
                rewardMultiplierObjects[i].SetActive(i == rewardMultiplier - 1);
        }
        SetCoinsVideoMultiplier(Math.Max(perfects, 2));
        Write(getButtonTxts, AmountText.Of(coinsTotal));
    }

    private static void Write(UiText[] texts, string text)
    {
        foreach (var entry in texts)
            entry.Text = text;
    }

    private static string Times(int multiplier) => string.Create(CultureInfo.InvariantCulture, $"X{multiplier}");

    private void SetCoinsVideoMultiplier(int multiplier)
    {
        // CoinsVideoMultiplierCor calls this every frame, so an unchanged value skips the text
        // work. Only the multiplier is compared, so coinsTotal must be final before the first
        // call.
        if (multiplier == coinsCurrentVideoMultiplier)
            return;
        coinsCurrentVideoMultiplier = multiplier;
        coinsTotalVideoReward = multiplier * coinsTotal;
        coinsVideoRewardTxt.OrNone()?.Text = AmountText.Of(coinsTotalVideoReward);
        coinsVideoMultiplierTxt.OrNone()?.Text = Times(multiplier);
        SetTextParameter.SetValueTxt(coinsEarnedVideoRewardTxt, AmountText.Of(coinsTotalVideoReward), "EARNED: ");
    }

    /// <summary>Called by the button for a video that adds to the progress toward the next vehicle.</summary>
    public void ButtonVideoAd()
    {
        // Ends the reveal, which would otherwise go on bringing in buttons during the request.
        StopRoutine(_showing);
        SfxManager.PlayClick();
        // Set before the request, because AskForVideo may call ShowAgain at once, and that reads
        // the flag.
        videoAdWasUsed = true;
        AskForVideo(BonusType.unlock_level);
    }

    /// <summary>
    /// Requests an advertising video. If no video starts, the buttons appear again at once. This happens if the player pays with a ticket
    /// or if no video is available.
    /// </summary>
    private void AskForVideo(BonusType reason)
    {
        if (QvPluginsBinding.Instance is not { } ads)
            return;
        ads.ShowVideo(reason);
        if (ads.bonusType == BonusType.none)
            ShowAgain();
    }

    public void AddVideoReward()
    {
        Turn(videoButtonAnim, false);
        if (CarTypeController.Instance is not { } race)
            return;
        // Read back from the race, because ShowResultPage has already added the share for the win
        // there. With 0.3 before the race and a share of 0.2, the image now fills from 0.5 to 0.7.
        var progress = race.CurrentProgress_0_1;
        race.CurrentProgress_0_1 = progress + addLevelProgress;
        StartRoutine(ImageAnimAdd(progress, addLevelProgress));
    }

    public void VideoAdCancelOrFail() => videoAdWasUsed = false;

    /// <summary>Called by the button for a video that multiplies the coins earned in the race.</summary>
    public void CoinsButtonVideoAd()
    {
        // Stops the copying first, so that the multiplier locked below isn't overwritten by a
        // later frame.
        StopRoutine(_following);
        StopRoutine(_showing);
        SfxManager.PlayClick();
        if (multiplierIndicator.OrNone() is not { MultiplierTypeID: > 0 } indicator)
        {
            AskForCoinsVideo();
            return;
        }
        indicator.StopCounter(true);
        SetCoinsVideoMultiplier(indicator.GetCurrentMultiplier());
        // Cancel an earlier request, so that a second press doesn't request a second video.
        CancelCall(AskForCoinsVideo);
        CallLater(AskForCoinsVideo, StopTime);
    }

    private void AskForCoinsVideo()
    {
        coinsVideoAdWasUsed = true;
        AskForVideo(BonusType.result_page);
    }

    public void CoinsAddVideoReward()
    {
        if (multiplierIndicator != null)
        {
            multiplierIndicator.StopCounter(true);
            multiplierIndicator.DisableInputBlockers();
        }
        Turn(coinsVideoButtonAnim, false);
        // Pays the total from the latest SetCoinsVideoMultiplier call instead of coinsTotal, not
        // on top of it.
        Pay(coinsTotalVideoReward, coinsCurrentVideoMultiplier, EventType.RESULT_MULTIPLIER, withAnim: true);
    }

    public void CoinsVideoAdCancelOrFail()
    {
        // Reopens the offer. The button press had stopped both the counter and the copying of its
        // value, so both start again.
        coinsVideoAdWasUsed = false;
        multiplierIndicator.OrNone()?.StartCounter(true);
        FollowIndicator();
    }

    private void Pay(int coins, int multiplier, EventType reason, bool withAnim)
    {
        if (!needToAddResultCoins)
            return;
        // Cleared before the coins are added, so that a further button press or callback pays
        // nothing.
        needToAddResultCoins = false;
        CoinsManager.Instance?.AddCoins(coins, true, withAnim);
        // Comes after AddCoins, so that the prize stays kept if adding the coins throws.
        OwedPrizes.Forget();
        EventManager.LogGetCoinsEvent(reason, coins, multiplier);
    }

    public void ButtonGet()
    {
        SfxManager.PlayClick();
        // Has no effect if the coins video has already paid.
        Pay(coinsTotal, 1, EventType.RESULT_GET, withAnim: false);
        // A cancelled video has cleared its flag, so it doesn't count here.
        if (videoAdWasUsed || coinsVideoAdWasUsed)
            QvPluginsBinding.showInterstitialAd = false;
        else
            GameManager.Instance?.PrepareRateMeOrInterstitial();
        GameManager.Instance?.RestartLevel();
    }

    /// <summary>
    /// Pays nothing itself. ShowAgain offers this button only when the coins video was used, and
    /// CoinsAddVideoReward makes that payment.
    /// </summary>
    public void ButtonContinue()
    {
        SfxManager.PlayClick();
        QvPluginsBinding.showInterstitialAd = false;
        GameManager.Instance?.RestartLevel();
    }
}
