/*
 * Lays out the buttons of the result screen and carries out their presses. The first
 * HandleBoardShow opens the screen through ShowResultPage; a later one picks a layout from what
 * has happened since, and a used video takes priority over an interstitial. Presses that leave the
 * screen pay what is still due, except for the continue button, then select the next level in
 * Advance and end in Restart. The video button first stops the gauge, reads its factor and waits.
 * ShowResultPage sets the flags that allow payment and level change, so it must run before the
 * presses.
 */
using Palvane.Localization;
using static Game.UiTexts;

namespace Game;

// The buttons of the result screen: which ones are shown, what they pay and where they lead.
public sealed partial class ResultScreenManager
{
    /// <summary>
    /// Seconds between stopping the gauge and the video, so that the player can see the selected
    /// factor. A free reward waits half as long.
    /// </summary>
    private const float NeedleStopTime = 1.25f;
    private const float FreeNeedleStopTime = 0.625f;

    private static readonly Vector3 GetBesideNext = new(-275, 0, 0);
    private static readonly Vector3 NextBelowGet = new(-275, -190, 0);

    private BoardManager? _boards;
    /// <summary>
    /// Colors from before the first change, at the same indexes as the images. They are needed to
    /// undo the transparent look.
    /// </summary>
    private Color[]? resultPageGetButtonBgImageDefaultColors;
    private bool showBoardAnimOnlyOnce = true;
    /// <summary>
    /// Set when a video is requested, not when it has been watched. VideoAdCancelOrFail takes it
    /// back.
    /// </summary>
    private bool videoAdWasUsed;
    /// <summary>
    /// Tells AddVideoReward whether the board was hidden after the video was requested. If it
    /// wasn't, AddVideoReward has to redo the layout itself.
    /// </summary>
    private bool videoWasHidePopup;
    /// <summary>
    /// The answer of the last TryShowInterstitialAd in ButtonGet. While it is true, a returning
    /// board offers the continue button, because the run's reward has already been collected.
    /// </summary>
    private bool interstitialWasTryShowing;

    /// <summary>
    /// True from the press on the video button until the video starts. Other presses are ignored during this time. Otherwise they could
    /// request a second video, or leave the screen without the reward.
    /// </summary>
    private bool _needleStops;

    private static QvPluginsBinding? Ads => QvPluginsBinding.Instance;

    private bool HasNextLevelButton => nextLevelAnim != null || nextLevel2Anim != null;

    public void HandleBoardShow(Board board)
    {
        if (board != Board.resultPage)
            return;
        if (showBoardAnimOnlyOnce)
        {
            // Cleared first, so that a later show restores a layout instead of calculating a new
            // reward and making it payable again.
            showBoardAnimOnlyOnce = false;
            ShowResultPage();
        }
        else if (videoAdWasUsed)
        {
            LayOutAfterVideo();
        }
        else if (interstitialWasTryShowing)
        {
            ShowContinueButtonAfterInterstitial(false, true);
        }
        else
        {
            LayOut();
        }
    }

    public void HandleBoardHide(Board board)
    {
        if (board != Board.resultPage)
            return;
        videoWasHidePopup = true;
        HideResultPage();
    }

    public void HideResultPage()
    {
        // The opening animation must end before the elements are hidden, or it could go on working
        // on a hidden page.
        StopRoutines(nameof(BoardAnimation));
        Hide(multiplierContentAnim);
        Hide(videoButtonAnim);
        Hide(getButtonAnim);
        Hide(nextLevelAnim);
        Hide(nextLevel2Anim);
        Hide(continueButtonAnim);
        SfxManager.Instance?.StopTossingCoinsAudio();
        if (multiplierIndicator == null)
            return;
        multiplierIndicator.StopCounter(false);
        multiplierIndicator.DisableInputBlockers();
    }

    /// <summary>
    /// Chooses what is left to press once the video has been used. The get button goes in all
    /// cases; a lost run leaves just the continue button, and a newly unlocked level with
    /// nextLevelAnim leaves just that one. Otherwise nextLevel2Anim is preferred, with the continue
    /// button as its substitute.
    /// </summary>
    private void LayOutAfterVideo()
    {
        Hide(getButtonAnim);
        if (useNextLevelProgressAnim)
        {
            Show(nextLevelAnim);
            Show(continueButtonAnim);
        }
        else if (!finishedLevel)
        {
            Show(continueButtonAnim);
            Hide(nextLevelAnim);
            Hide(nextLevel2Anim);
        }
        else if (firstTimeLevelUnlocked && nextLevelAnim != null)
        {
            Hide(continueButtonAnim);
            Show(nextLevelAnim);
            Hide(nextLevel2Anim);
        }
        else
        {
            if (!firstTimeLevelUnlocked)
            {
                MoveTo(getButtonTransformDelta, GetBesideNext);
                MoveTo(nextLevelButtonTransformDelta, NextBelowGet);
                Hide(nextLevelAnim);
            }
            if (nextLevel2Anim != null)
                Hide(continueButtonAnim);
            Show(nextLevel2Anim.OrNone() ?? continueButtonAnim);
        }
        Show(multiplierContentAnim);
        ShowEarnedInPlaceOfVideo();
    }

    private static void MoveTo(Transform? holder, Vector3 place)
    {
        holder.OrNone()?.LocalPosition = place;
    }

    private void ShowEarnedInPlaceOfVideo()
    {
        Hide(videoButtonAnim);
        Show(videoAdRewardAnim);
        PlaySlide();
    }

    /// <summary>
    /// Restores the choice between collecting and watching a video, for a screen on which neither a
    /// video nor an interstitial has been used. The continue button stays hidden, because it would
    /// leave without paying.
    /// </summary>
    private void LayOut()
    {
        if (useNextLevelProgressAnim)
        {
            Show(nextLevelAnim);
            Show(getButtonAnim);
        }
        else if (!finishedLevel)
        {
            Hide(nextLevelAnim);
            Hide(nextLevel2Anim);
            Show(getButtonAnim);
        }
        else if (firstTimeLevelUnlocked)
        {
            LayOutUnlock();
            if (GivesMultiplierWithoutVideo)
            {
                GiveMultiplierWithoutVideo();
                PlaySlide();
                Hide(continueButtonAnim);
                // The lines below would bring back the gauge and the video button and hide the
                // earned amount, although the multiplied reward has just been paid.
                return;
            }
        }
        else
        {
            Hide(nextLevelAnim);
            if (nextLevel2Anim != null)
                Hide(getButtonAnim);
            Show(nextLevel2Anim.OrNone() ?? getButtonAnim);
        }
        Show(multiplierContentAnim);
        Show(videoButtonAnim);
        Hide(videoAdRewardAnim);
        PlaySlide();
        Hide(continueButtonAnim);
    }

    /// <summary>
    /// Picks one button for a newly unlocked level. nextLevelAnim wins over nextLevel2Anim, and the
    /// get button steps in if neither exists or if the edition collects at the unlock.
    /// </summary>
    private void LayOutUnlock()
    {
        if (!HasNextLevelButton)
        {
            Show(getButtonAnim);
        }
        else if (nextLevelAnim != null)
        {
            Hide(getButtonAnim);
            Show(nextLevelAnim);
            Hide(nextLevel2Anim);
        }
        else if (ResultEditions.CollectsAtUnlock.HasCurrent)
        {
            Hide(nextLevel2Anim);
            Show(getButtonAnim);
        }
        else
        {
            Hide(getButtonAnim);
            Show(nextLevel2Anim);
        }
    }

    private static bool GivesMultiplierWithoutVideo =>
        ResultEditions.GivesMultiplierAtUnlock.HasCurrent && LevelSelectController.CurrentLevelIndex > 1;

    private void GiveMultiplierWithoutVideo()
    {
        // Pays at most once, even if the layout is repeated, because AddCoinsForVideo clears its
        // flag. It also shows the gauge, so the hiding has to come after it.
        AddVideoReward();
        Hide(multiplierContentAnim);
        Hide(videoButtonAnim);
        Show(videoAdRewardAnim);
    }

    /// <summary>Selects the next level after a win, only once.</summary>
    private void Advance()
    {
        // The flag keeps repeated presses from skipping levels: from index 3, the first call
        // selects 4 and a second call leaves it at 4. With useNextLevelProgressAnim, the index is
        // not changed here.
        if (!useNextLevelProgressAnim && finishedLevel && needToIncreaseCurrentLevelIndex)
        {
            needToIncreaseCurrentLevelIndex = false;
            Levels?.SetCurrentLevel(LevelSelectController.CurrentLevelIndex + 1);
        }
        QvPluginsBinding.showInterstitialAd = false;
    }

    private static void Prepare() => GameManager.Instance?.PrepareRateMeOrInterstitial();

    private static void Restart() => GameManager.Instance?.RestartLevel();

    public void ButtonGet()
    {
        if (_needleStops)
            return;
        if (videoAdWasUsed)
            Ads?.ResetResultScreenVideoCounter();
        SfxManager.PlayClick();
        // The payment comes before the interstitial, so the coins don't depend on how the ad ends.
        AddResultCoins(EventType.RESULT_GET, false);
        Prepare();
        Advance();
        // If no ad could be tried, the level restarts at once. Otherwise the screen stays, and
        // ButtonContinue does the restart.
        interstitialWasTryShowing = Ads is { } ads && ads.TryShowInterstitialAd(true);
        if (interstitialWasTryShowing)
            ShowContinueButtonAfterInterstitial(true, true);
        else
            Restart();
    }

    /// <summary>
    /// Replaces the collecting buttons with a continue button. The video may still be offered after
    /// the run's reward was collected, because the two payments have separate flags.
    /// </summary>
    public void ShowContinueButtonAfterInterstitial(bool withDelay, bool canShowVideoContent)
    {
        if (canShowVideoContent)
        {
            Show(multiplierContentAnim);
            Show(videoButtonAnim);
        }
        else
        {
            Hide(multiplierContentAnim);
            Hide(videoButtonAnim);
        }
        Hide(getButtonAnim);
        Hide(nextLevelAnim);
        Hide(nextLevel2Anim);
        // A delayed call may still be waiting when the board returns and asks for the button
        // without delay. The newer request replaces it.
        StopRoutines(nameof(ShowContinueButtonAfterInterstitialCor));
        StartRoutine(ShowContinueButtonAfterInterstitialCor(withDelay), nameof(ShowContinueButtonAfterInterstitialCor));
    }

    private IEnumerator ShowContinueButtonAfterInterstitialCor(bool withDelay)
    {
        if (withDelay)
            yield return Wait.Seconds(1);
        Show(continueButtonAnim);
    }

    /// <summary>Stops the pointer of the multiplier gauge, then offers a video that multiplies the reward by the selected value.</summary>
    public void ButtonVideoAd()
    {
        if (_needleStops)
            return;
        StopRoutines(nameof(BoardAnimation));
        SfxManager.PlayClick();
        // Without a usable gauge there is nothing to stop or wait for, so the factor drawn in
        // ShowResultPage stays valid.
        if (multiplierIndicator == null || multiplierIndicator.MultiplierTypeID <= 0)
        {
            ButtonVideoAdAction();
            return;
        }
        multiplierIndicator.StopCounter(true);
        // The pointer must be stopped before it is read, so that the factor paid is the one the
        // player sees. ShowVideoReward then has to rewrite the texts, which still show the drawn
        // factor.
        _reward.Multiply(multiplierIndicator.GetCurrentMultiplier());
        ShowVideoReward();
        _needleStops = true;
        CallLater(ButtonVideoAdAction, itsFreeRewardVideo ? FreeNeedleStopTime : NeedleStopTime);
    }

    /// <summary>
    /// Ends in one of two ways. A real video only starts here, and AddVideoReward pays after it; a
    /// free reward is paid at once and the level restarts without returning to this screen.
    /// </summary>
    public void ButtonVideoAdAction()
    {
        _needleStops = false;
        videoWasHidePopup = false;
        if (!itsFreeRewardVideo)
        {
            // Set before the video starts, so that a board shown during or after it already gets
            // the layout for a used video.
            videoAdWasUsed = true;
            Ads?.ShowVideo(BonusType.result_page);
            return;
        }
        AddCoinsForVideo(EventType.RESULT_GET, false);
        Prepare();
        Advance();
        Ads?.ResetResultScreenVideoCounter();
        Restart();
    }

    public void VideoAdCancelOrFail()
    {
        // The video may fail while another board is open. Its buttons must not be covered by those
        // of the result page.
        if (BoardManager.Instance is { CurrentBoard: Board.resultPage })
        {
            Show(multiplierContentAnim);
            Show(videoButtonAnim);
        }
        // Lets the next show offer the video again. needToAddResultCoinsForVideo is untouched, so
        // a second attempt can still pay.
        videoAdWasUsed = false;
        multiplierIndicator.OrNone()?.StartCounter(true);
    }

    public void ButtonNextLevel()
    {
        if (_needleStops)
            return;
        // If the next level has to be unlocked by a video, nothing is paid or loaded yet.
        // ButtonNextLevelForVideoSuccess continues after the video.
        if (Levels is { CanShowVideoContentForUnlockNextLevel: true } levels)
            levels.TryUnlockNextLevelByVideo();
        else
            LoadNextLevel();
    }

    /// <summary>Called after the video for the next level was watched.</summary>
    public void ButtonNextLevelForVideoSuccess() => LoadNextLevel();

    public void LoadNextLevel()
    {
        SfxManager.PlayClick();
        Ads?.ResetResultScreenVideoCounter();
        // A free reward pays the multiplied amount without a press on the video button. Otherwise
        // the run's own reward is paid, even after a watched video; an amount that was already
        // collected is skipped by its flag.
        if (itsFreeRewardVideo)
            AddCoinsForVideo(EventType.RESULT_GET, false);
        else
            AddResultCoins(EventType.RESULT_GET, false);
        Advance();
        Prepare();
        // Prepare runs after Advance here, so the flag is cleared once more to be false at the
        // restart, whatever Prepare has done.
        QvPluginsBinding.showInterstitialAd = false;
        Restart();
    }

    /// <summary>Continues without paying, because the player has already been paid.</summary>
    public void ButtonContinue()
    {
        if (_needleStops)
            return;
        if (videoAdWasUsed)
            Ads?.ResetResultScreenVideoCounter();
        SfxManager.PlayClick();
        Prepare();
        QvPluginsBinding.showInterstitialAd = false;
        // Changes the level after a video, but not after ButtonGet, which has already used up the
        // flag.
        Advance();
        Restart();
    }

    public void UpdateGetButtonBg()
    {
        if (resultPageGetButtonBgImage.Length == 0)
            return;
        // Read only on the first call, because later the images may already be transparent. A
        // missing image gets white as a filler, which keeps the indexes aligned.
        resultPageGetButtonBgImageDefaultColors ??=
            Array.ConvertAll(resultPageGetButtonBgImage, static image => image.OrNone()?.Color ?? Color.White);
        var transparent = !QvPluginsBinding.isInReview && RemoteValue.GetParameter("_GAME_END_USE_TRANSPARENT_GET_BUTTON", false);
        for (var i = 0; i < resultPageGetButtonBgImage.Length; i++)
            if (resultPageGetButtonBgImage[i].OrNone() is { } image)
                image.Color = transparent ? Color.White.WithAlpha(0) : resultPageGetButtonBgImageDefaultColors[i];
        // The larger size is meant for a visible background, so a transparent button keeps its
        // scale and speed.
        if (transparent || !ResultEditions.LargeCollectButton.HasCurrent)
            return;
        if (getButtonAnim != null)
        {
            getButtonAnim.Transform.LocalScale = new Vector3(1.5f);
            getButtonAnim.speed = 2;
        }
        videoButtonAnim.OrNone()?.Transform.LocalScale = new Vector3(0.9f);
    }

    public void SetNextLevelButtonContents()
    {
        var forVideo = Levels is { CanShowVideoContentForUnlockNextLevel: true };
        nextLevelNormalContents.SetActive(!forVideo);
        nextLevelVideoContents.SetActive(forVideo);
    }

    public void UpdateNextLevelButton()
    {
        if (Levels is not { } levels)
            return;
        var next = levels.CurrentSelectedLevelIndex + 1;
        // Wraps around after the last level: with 10 levels and index 9 selected, 10 becomes 0.
        // The length check prevents a division by zero.
        if (levels.loopLevels && levels.levelParameters.Length > 0)
            next %= levels.levelParameters.Length;
        for (var i = 0; i < levelIconsObjects.Length; i++)
            levelIconsObjects[i].OrNone()?.SetActive(i == next);
        var picture = levels.GetNextLevelSprite();
        SetPicture(nextImageButton, picture);
        SetPicture(nextImageButtonBackground, picture);
        if (nextLevelAnim == null)
            return;
        SetPicture(nextLevelAnim.Get<Image>(), picture);
        var isLast = levels.ItsLastAvailableLevel;
        // A Label is given a key to translate; any other text gets fixed English words.
        if (nextLevelTxt.OrNone() is Label label)
            label.SetText(isLast ? comingSoonLabelKey : goLabelKey);
        else
            SetText(nextLevelTxt, isLast ? "COMING\nSOON" : "GO");
    }

    private static void SetPicture(Image? image, Sprite? picture)
    {
        image.OrNone()?.Sprite = picture;
    }
}
