/*
 * Runs the timed sequence that reveals the result page. ShowResultPage starts BoardAnimation once
 * the coins and progress are computed; that routine shows the reward panels, fills the progress
 * image through ImageAnimAdd, and brings in the video buttons and then the collect button.
 * Alongside it, CoinsVideoMultiplierCor copies the indicator's multiplier into the video offer
 * once per frame. Pressing a video button stops the sequence, and ShowAgain then takes over
 * showing the panels.
 */
namespace Game;

// The part of the result screen that shows its panels one after another.
public sealed partial class MatchRaceResultScreen
{
    private const float LongestReviewDelay = 0.5f;
    private const int FramesPerTick = 5;

    private IEnumerator BoardAnimation(CarTypeController race)
    {
        yield return Wait.Seconds(0.5);
        // Wait until the winner has stopped rolling, or until the player touches the screen.
        var end = Time.Now + 0.5;
        while ((race.IsFinishAnim || Time.Now < end) && !PlayerInput.AnyHeld)
            yield return null;
        Sounds?.PlaySound(ClipType.resultPageShow);
        multiplierIndicator.OrNone()?.StartCounter();
        FollowIndicator();
        panelAnims.Show();
        if (itsVictory)
            RateMeController.Instance?.TryForceRateMeOnNextAttempt();
        yield return Wait.Seconds(0.25);
        foreach (var panel in new[] { rewardAnim, totalRewardAnim })
        {
            if (panel == null)
                continue;
            panel.Show();
            yield return Wait.Seconds(0.25);
        }
        if (itsVictory && canUnlockAnyCar)
        {
            yield return ImageAnimAdd(currentLevelProgress, addLevelProgress);
            yield return Wait.Seconds(0.125);
        }
        else
        {
            // After a defeat the image appears with the unchanged progress that ShowResultPage
            // wrote.
            if (canUnlockAnyCar)
                unlockImageAnim.OrNone()?.Show();
            yield return Wait.Seconds(0.375);
        }
        LocalNotificationBinding.TryRegisterPush();
        if (CanOfferUnlockVideo)
        {
            SlideIn(videoButtonAnim);
            yield return Wait.Seconds(0.5);
        }
        SlideIn(coinsVideoButtonAnim);
        var delay = RemoteValue.GetParameter("_GAME_RESULT_COLLECT_DELAY", COLLECT_BUTTON_DELAY_DEFAULT);
        if (QvPluginsBinding.isInReview)
            delay = Math.Min(delay, LongestReviewDelay);
        // A remote value of zero or less brings in the collect button without a wait.
        if (delay > 0)
            yield return Wait.Seconds(delay);
        getButtonAnim.OrNone()?.Show();
    }

    private static void SlideIn(GuiRectAnim? panel)
    {
        panel.OrNone()?.Show();
        Sounds?.PlaySound(ClipType.buttonSlide);
    }

    private void FollowIndicator()
    {
        // Stops the earlier routine first, so that two never write the multiplier side by side.
        StopRoutine(_following);
        _following = StartRoutine(CoinsVideoMultiplierCor());
    }

    private IEnumerator CoinsVideoMultiplierCor()
    {
        while (multiplierIndicator != null)
        {
            SetCoinsVideoMultiplier(multiplierIndicator.GetCurrentMultiplier());
            yield return null;
        }
    }

    private IEnumerator ImageAnimAdd(float current, float add)
    {
        // The clamp ends the fill at 100% when the sum is larger: 0.9 plus 0.2 stops at 1.
        var target = Maths.Clamp01(current + add);
        var pitch = 1f;
        ShowProgress(current);
        unlockImageAnim.OrNone()?.Show();
        yield return Wait.Seconds(0.5);
        for (var frame = 0; current < target && !PlayerInput.AnyHeld; frame++)
        {
            current += Time.Delta * unlockImageButtonSpeed;
            ShowProgress(Math.Min(current, target));
            if (frame % FramesPerTick == 0)
            {
                Vibration.PlayMediumVibe(false);
                // The two sounds alternate per tick: frames 0 and 10 give resultPageTick2, frame 5
                // gives resultPageTick.
                var isFirst = frame / FramesPerTick % 2 == 0;
                Sounds?.PlaySound(isFirst ? ClipType.resultPageTick2 : ClipType.resultPageTick, 1, pitch, 0, false);
                pitch += 0.01f;
            }
            yield return null;
        }
        // A touch can end the loop early, so the final value is written here in either case.
        ShowProgress(target);
        if (target < 1)
            yield break;
        foreach (var anim in unlockImageDoneAnims)
            anim.Enable();
        Sounds?.PlaySound(ClipType.upgrade);
    }
}
