/*
 * Runs the result screen as a chain of coroutines. BoardAnimation raises the page event, waits for
 * other animations, and then yields in turn to the distance count, the reward rows, the stars and
 * the buttons. The counts share targetVal and vibraCount, which must be zero before each count
 * starts, and skip, which CheckSkip sets on a new press to jump to the final amounts. With the HUD
 * switched off, GetByAnyPress takes the place of the counts, the stars and the buttons.
 */
using System.Globalization;
using Utils.Localizations;
using static Game.UiTexts;

namespace Game;

// The animation of the result screen: counts up the amounts and shows the buttons.
public sealed partial class ResultScreenManager
{
    private const int TicksPerSound = 5;
    private const int RowStep = 25;
    private const float DistanceStepPerSecond = 220;
    /// <summary>
    /// Frames per second that StepFor assumes. At another frame rate, a count takes longer or
    /// shorter than its duration.
    /// </summary>
    private const float ExpectedFrames = 60;

    private int targetVal;
    private int vibraCount;
    private bool skip;
    private bool waitForReleaseInput;
    private float pitch;
    /// <summary>
    /// CountDistance sets this value. CountRow resets pitch but reuses the increase, so the
    /// distance has to be counted first.
    /// </summary>
    private float pitchDelta;
    private bool pitchMark;

    /// <summary>Raised when the result screen appears. The argument is true if the level was completed.</summary>
    public static event Action<bool>? OnResultPageShowEvent;

    private static bool IsHeld => PlayerInput.PointerHeld || PlayerInput.AnyHeld;

    private IEnumerator BoardAnimation()
    {
        OnResultPageShowEvent?.Invoke(finishedLevel);
        SetPointerLook(crashed: false);
        slappingHero.OrNone()?.SetActive(finishedLevel);
        yellowBar.OrNone()?.SetActive(!finishedLevel);
        if (!finishedLevel)
            levelWinBgAnim.OrNone()?.HideImmediately();
        if (ResultEditions.LateCount.HasCurrent)
            yield return Wait.Seconds(1.5);
        if (slappingHero != null && finishedLevel)
            yield return Wait.Seconds(3.2);
        else
            yield return null;
        while (FinishTarget.IsShredding)
            yield return null;
        if (finishedLevel)
            levelWinBgAnim.OrNone()?.Show();
        var hasHud = DebugController.GetDebugValue(DebugValueType.HUD_ENABLED);
        if (hasHud)
            yield return ShowOpening();
        targetVal = vibraCount = 0;
        // Without a remote value, a screen with showAnimations off skips from the beginning.
        skip = RemoteValue.GetParameter("_GAME_END_ENABLED_AUTOSKIP", !showAnimations);
        waitForReleaseInput = PlayerInput.PointerHeld;
        ShowProgress(0, atStart: true);
        yield return null;
        if (!hasHud)
        {
            yield return GetByAnyPress();
            yield break;
        }
        CheckSkip();
        if (!skip)
            yield return Wait.Seconds(0.125);
        yield return CountDistance();
        yield return CountRewards();
        ShowStars();
        if (useNextLevelProgressAnim)
            yield return BringVariantButtons();
        else
            yield return BringButtons();
        yield return Wait.Seconds(0.45);
    }

    private IEnumerator ShowOpening()
    {
        if (finishedLevel && startResultScreenAnimation != null)
        {
            startResultScreenAnimation.Object.SetActive(true);
            startResultScreenAnimation.Show();
            yield return Wait.Seconds(ResultEditions.ShortOpening.HasCurrent ? 0.3 : 1.8);
            startResultScreenAnimation.Hide();
        }
        foreach (var panel in superHeroGUI)
        {
            panel.OrNone()?.Object.SetActive(true);
            Show(panel);
        }
    }

    /// <summary>Collects the reward at any press. Used when the interface is hidden and there are no buttons.</summary>
    private IEnumerator GetByAnyPress()
    {
        BoardManager.Instance?.HideBoard();
        while (waitForReleaseInput && IsHeld)
            yield return null;
        while (!PlayerInput.PointerDown)
            yield return null;
        ButtonGet();
    }

    /// <summary>Checks for a press that skips the animation. A finger still down from the run must be lifted first.</summary>
    private void CheckSkip()
    {
        // This method does not clear skip, so one press during a count also shortens the steps
        // that follow.
        if (!IsHeld)
            waitForReleaseInput = false;
        else if (!waitForReleaseInput)
            skip = true;
    }

    /// <summary>
    /// Called once per frame of a count. It acts on calls 0, 5, 10 and so on, so the first frame
    /// already makes a sound. The two clips alternate, and each sound is higher by pitchDelta: 1,
    /// 1.01, 1.02.
    /// </summary>
    private void Tick()
    {
        if (vibraCount++ % TicksPerSound != 0)
            return;
        Vibration.PlayMediumVibe(false);
        SfxManager.Instance?.PlaySound(pitchMark ? ClipType.resultPageTick : ClipType.resultPageTick2, 1, pitch, 0, false);
        pitchMark = !pitchMark;
        pitch += pitchDelta;
    }

    private IEnumerator CountDistance()
    {
        pitchMark = false;
        pitch = 1;
        pitchDelta = 0.01f;
        // The step is fixed once for the whole count. If Time.Step is 0.02, the plain step is 4.4,
        // which rounds to 4 unless the count would then exceed distanceAnimDuration.
        var step = StepFor(totalDistance, Time.Step * DistanceStepPerSecond, distanceAnimDuration);
        if (barPointerDelay > 0.001f)
            yield return Wait.RealSeconds(barPointerDelay);
        Enable(barStartAnims);
        if (showMultiplierWithDistance)
            ShowVideoOffer();
        if (distanceAnim != null)
        {
            distanceAnim.Show();
            // Here the bar has to move although animations are off. Skip is lifted for this loop
            // and set again after it, so that the reward rows still jump to their totals.
            var barOnly = forceShowProgressBarAnim && !showAnimations;
            if (barOnly)
                skip = false;
            while (true)
            {
                // The value is shown before it grows, so the loop ends without showing the last
                // one. With a total of 10 and a step of 4 it shows 0, 4 and 8; the call after the
                // loop shows 10, also after a skip or without distanceAnim.
                ShowDistance(targetVal);
                targetVal = Math.Min(totalDistance, targetVal + step);
                var progress = Progress01(targetVal);
                ShowProgress(progress);
                if (finishedLevel && progress >= 1 && barTargetEnabled != null)
                    barTargetEnabled.Enabled = true;
                Tick();
                yield return null;
                CheckSkip();
                if (skip || targetVal >= totalDistance)
                    break;
            }
            if (barOnly)
                skip = true;
        }
        ShowDistance(totalDistance);
        // Update the best distance, because a character who has hit the target may still slide while the amounts are counted up.
        if (BestScore < totalDistance)
            ShowBestDistance();
        ShowProgress(Progress01());
        if (finishedLevel)
        {
            barTargetEnabled.OrNone()?.Enabled = true;
            Enable(barEndAnims);
        }
        else
        {
            SetPointerLook(crashed: true);
        }
        if (barPointerEndDelay > 0.001f)
            yield return Wait.RealSeconds(barPointerEndDelay);
    }

    /// <summary>
    /// Returns how much an amount grows per frame while it is counted up. Large amounts grow faster, so that counting does not take too
    /// long.
    /// </summary>
    internal static int StepFor(int value, float plain, float duration)
    {
        // A plain step of 0.4 rounds to 0, and a count with step 0 would never advance.
        var step = Math.Max(1, Maths.Round(plain));
        var seconds = value / (float)step / ExpectedFrames;
        if (seconds <= duration)
            return step;
        // For 6000 with a plain step of 25, counting takes 240 frames, or 4 seconds. With duration
        // 1 the step becomes 4 / 1 * 25 = 100, which takes 60 frames. With duration 0 the whole
        // value is a single step.
        return duration > 0 ? Math.Max(1, Amount.Round(seconds / duration * plain)) : value;
    }

    private void ShowDistance(int value)
    {
        if (ResultEditions.CountsPercent.HasCurrent)
            SetText(distanceTxt, Percent(ShareDone(value)));
        else
            SetTextParameter.SetValueTxt(distanceTxt, value);
    }

    private void ShowProgress(float progress, bool atStart = false)
    {
        progressBarImageFill.OrNone()?.FillAmount = progress;
        if (barPointer == null || barPointer0 == null)
            return;
        // The start is copied as a world position, but later positions are blended in local space.
        // The pointer and both marks therefore need the same parent space to line up. Without
        // barPointer1, the pointer stays at the start.
        if (atStart)
            barPointer.Position = barPointer0.Position;
        else if (barPointer1 != null)
            barPointer.LocalPosition = Maths.Lerp(barPointer0.LocalPosition, barPointer1.LocalPosition, progress);
    }

    private void SetPointerLook(bool crashed)
    {
        // The two looks are switched only as a pair. If one is missing, the other stays as the
        // scene has it.
        if (barPointerNormal == null || barPointerCrash == null)
            return;
        barPointerNormal.SetActive(!crashed);
        barPointerCrash.SetActive(crashed);
    }

    private static void Enable(AnimatedObject?[] anims)
    {
        foreach (var anim in anims)
            anim.OrNone()?.Enable();
    }

    private IEnumerator CountRewards()
    {
        Show(downGradientAnim);
        yield return CountRow(rewardAnim, rewardTxt, _reward.totalReward, rewardAnimDuration, levelVariantBar.OrNone());
        yield return CountRow(bonusAnim, bonusTxt, _reward.totalBonus, bonusAnimDuration);
        // CountRow does not check for a missing panel: it would still wait and play sounds for a
        // row that nobody sees.
        if (rewardGemsAnim != null)
            yield return CountRow(rewardGemsAnim, rewardGemsTxt, _reward.totalGemsReward, rewardGemsAnimDuration);
        Show(hiscoreAnim);
    }

    private IEnumerator CountRow(GuiRectAnim? panel, UiText? text, int value, float duration, LevelVariantBar? targets = null)
    {
        // The distance count or the previous row has left its final values here.
        targetVal = vibraCount = 0;
        Show(panel);
        if (!skip)
            yield return Wait.RealSeconds(0.375);
        targets?.Show(0.75f);
        pitch = 1;
        var step = StepFor(value, RowStep, duration);
        while (true)
        {
            SetText(text, AmountText.Of(targetVal));
            // The sum is made as a long, because an amount near the int maximum plus the step
            // would wrap to a negative number and the count would not end properly. A value of 0
            // still takes one frame and one tick.
            targetVal = (int)Math.Min(value, (long)targetVal + step);
            Tick();
            yield return null;
            CheckSkip();
            if (skip || targetVal >= value)
                break;
        }
        SetText(text, AmountText.Of(value));
    }

    private void ShowStars()
    {
        if (finishedLevel && starsReachedObjects.Length > 0)
        {
            var reached = FinishFlag2D.ReachedStars;
            Levels?.SetReachedStars(reached);
            // With two of three stars reached, indexes 0 and 1 are switched on and index 2 is
            // switched off.
            for (var i = 0; i < starsReachedObjects.Length; i++)
                starsReachedObjects[i].OrNone()?.SetActive(reached > i);
            Enable(starsAnims);
        }
        if (useSimpleProgressImage && nextImageButton != null)
            nextImageButton.FillAmount = Progress01();
    }

    private void ShowVideoOffer()
    {
        Show(multiplierContentAnim);
        Show(videoButtonAnim);
        PlaySlide();
    }

    private static double CollectDelay(float standard) => RemoteValue.GetParameter("_GAME_RESULT_COLLECT_DELAY", standard);

    private IEnumerator BringButtons()
    {
        if (!skip)
            yield return Wait.Seconds(0.375);
        // In the other case, CountDistance has already shown the offer.
        if (!showMultiplierWithDistance)
            ShowVideoOffer();
        yield return Wait.Seconds(0.1);
        var collects = ResultEditions.CollectsAtUnlock.HasCurrent;
        // After a win that unlocks a level, the next button comes unless the collect button does
        // its work. After any other win it comes only if the scene has nextLevel2Anim. The result
        // also decides which remote delay applies.
        var nextComes = finishedLevel && (firstTimeLevelUnlocked ? !collects : nextLevel2Anim != null);
        var delay = nextComes
            ? RemoteValue.GetParameter("_GAME_NEXT_LEVEL2_BUTTON_DELAY", 1f)
            : CollectDelay(COLLECT_BUTTON_DELAY_DEFAULT);
        // With isInReview set, the button comes without delay, except that a collect button which
        // also continues to the unlocked level keeps up to 0.25 seconds.
        if (QvPluginsBinding.isInReview)
            delay = collects && finishedLevel && firstTimeLevelUnlocked ? Math.Min(delay, 0.25) : 0;
        // This wait ignores skip, so a press that shortens the counts does not bring the button
        // earlier.
        if (delay > 0)
            yield return Wait.Seconds(delay);
        if (finishedLevel && firstTimeLevelUnlocked)
        {
            BringUnlockButton(collects);
            yield break;
        }
        if (!finishedLevel)
        {
            Hide(nextLevel2Anim);
            Show(getButtonAnim);
        }
        else if (nextComes)
        {
            Hide(getButtonAnim);
            Show(nextLevel2Anim);
        }
        else
        {
            MoveTo(getButtonTransformDelta, GetBesideNext);
            Show(getButtonAnim);
        }
        PlaySlide();
    }

    private void BringUnlockButton(bool collects)
    {
        if (collects)
        {
            Hide(nextLevelAnim);
            Hide(nextLevel2Anim);
            Show(getButtonAnim);
        }
        else
        {
            // Takes the first of the three buttons that exists, so that a scene without the usual
            // one still offers a way on.
            Show(nextLevelAnim.OrNone() ?? nextLevel2Anim.OrNone() ?? getButtonAnim);
        }
        if (GivesMultiplierWithoutVideo)
            GiveMultiplierWithoutVideo();
    }

    private IEnumerator BringVariantButtons()
    {
        // The fill animation needs both the image and the text, and a level or variant still to
        // unlock. Otherwise a short pause takes its place.
        if (nextImageButton == null || nextImageText == null || allLevelsAndVariantsWasUnlocked)
        {
            if (!skip)
                yield return Wait.Seconds(0.375);
        }
        else
        {
            yield return FillNextLevel();
        }
        if (!showMultiplierWithDistance)
            ShowVideoOffer();
        var delay = CollectDelay(COLLECT_BUTTON_DELAY_DEFAULT);
        // Unlike in BringButtons, the delay is only capped here, at 0.5 seconds.
        if (QvPluginsBinding.isInReview)
            delay = Math.Min(delay, 0.5);
        if (delay > 0)
            yield return Wait.Seconds(delay);
        // This layout ends with the collect button after a win and after a loss alike.
        Hide(nextLevel2Anim);
        Show(getButtonAnim);
        PlaySlide();
    }

    private IEnumerator FillNextLevel()
    {
        // At least 1, because the count is the divisor below. With 4 variants and current variant
        // 1, the fill goes from 0.25 to 0.5.
        var count = Math.Max(1, LevelVariants.Instance?.VariantCount ?? 1);
        var current = LevelVariants.Instance?.CurrentVariant ?? 0;
        var progress = (float)current / count;
        var target = (current + 1f) / count;
        ShowNextLevelProgress(progress);
        Show(nextLevelAnim);
        if (!skip)
            yield return Wait.Seconds(0.375);
        // A lost run earns no progress, so the fill stays at the current variant.
        if (!finishedLevel)
        {
            if (!skip)
                yield return Wait.Seconds(0.375);
            yield break;
        }
        while (progress < target)
        {
            yield return null;
            // The cap makes progress land exactly on target, which ends the loop.
            // nextImageButtonSpeed must be above 0, or the loop would never end. Skip does not
            // shorten this step.
            progress = Math.Min(target, progress + Time.Delta * nextImageButtonSpeed);
            ShowNextLevelProgress(progress);
        }
    }

    private void ShowNextLevelProgress(float progress)
    {
        nextImageButton.OrNone()?.FillAmount = progress;
        SetText(nextImageText, progress.ToString("P0", CultureInfo.CurrentCulture));
    }
}
