/*
 * Advances positionFactor, the progress from which the lights, the pointer's place and the reward
 * text follow. FrameStep first draws the progress reached in the last frame, then takes one of
 * three ways: a train or a blender strip runs through once and ends at 1, while a plain pointer
 * starts over at 1. The two single runs wait for MayRunThrough and raise their events in
 * BeginRunThrough and StopRunThrough, where blenderStarted and blenderStoped keep each from
 * happening twice. StopMachine ends a run early and silences it.
 */
using static Game.EditionSet;
using static Game.MultiProjectTypeEnum;

namespace Game;

// The part of the multiplier gauge that moves its pointer each frame.
public sealed partial class MultiplierIndicator
{
    private const float CoinTossTime = 14;
    /// <summary>
    /// Progress from which no further ambient sound starts.
    /// </summary>
    private const float AmbientsEnd = 0.75f;

    private static readonly EditionSet SoundOnlyOnResultPage = Thrown.Without(Ulvestra);

    private Image[] _fan = [];
    private bool blenderStarted;
    private bool blenderStoped;
    /// <summary>
    /// Negative until the run is scheduled, then the value of Time.SinceLoad after which the strip
    /// moves.
    /// </summary>
    private double blenderDelay = -1;
    private bool allowCoinAudio = true;
    private double customSoundNextTime = -1;
    private int customSoundAmbientIndex = -1;
    private long _writtenReward = NoReward;

    private static bool IsOnResultPage => BoardManager.Instance is { CurrentBoard: Board.resultPage };

    /// <summary>
    /// Without a train, the gauge for offline earnings may run at once. In all other cases the run
    /// waits until the result screen shows its video button.
    /// </summary>
    private bool MayRunThrough =>
        isInofflineEarnings && train == null || ResultScreenManager.Instance?.videoButtonAnim.OrNone() is { show: true };

    protected override void FrameStep()
    {
        LightFan();
        Pose();
        if (train != null)
        {
            RunTrain(train);
        }
        else if (indicatorBlenderTrans != null)
        {
            if (!RunBlender())
                return;
        }
        else
        {
            // The modulo carries the excess into the next round: 0.99 plus a step of 0.02
            // continues at 0.01.
            ReadIndex();
            positionFactor = (positionFactor + Time.Delta * TotalAnimationSpeed) % 1;
        }
        for (var i = 0; i < radarTargets.Length; i++)
            radarTargets[i].OrNone()?.State(i == powerMultiplierIndex);
        ShowReward();
    }

    /// <summary>
    /// Lights the image that the pointer has reached and fades in the next one. Images that the pointer has passed fade out.
    /// </summary>
    private void LightFan()
    {
        // Example with 4 images, level 0.6, opacities 0.35 to 1 and fadeOutCount 3: each image
        // covers 0.25, so image 3 goes dark and image 2 is lit. Image 3 then gets (0.6 - 0.5) /
        // 0.25 = 0.4, image 1 about 0.78 and image 0 about 0.57.
        if (_fan.Length == 0)
            return;
        var level = indicatorAlphaTargetCurve.At(positionFactor);
        var steep = 1f / _fan.Length;
        var min = minMaxAlpha.X;
        var max = minMaxAlpha.Y;
        var lit = _fan.Length - 1;
        // Stops at image 0, so one image stays lit even at level 0.
        while (lit > 0 && level < lit * steep)
            SetAlpha(lit--, 0);
        SetAlpha(lit, max);
        if (lit + 1 < _fan.Length)
            SetAlpha(lit + 1, max * Maths.Clamp01((level - lit * steep) / steep));
        for (var behind = 1; behind <= fadeOutCount && behind <= lit; behind++)
            SetAlpha(lit - behind, Maths.Lerp(max, min, (float)behind / fadeOutCount));
    }

    private void SetAlpha(int image, float alpha)
    {
        if (_fan[image] != null)
            _fan[image].Color = _fan[image].Color.WithAlpha(alpha);
    }

    private void Pose()
    {
        indicatorRotateTrans.OrNone()?.LocalRotation = Maths.FromEuler(0, 0, indicatorRotateCurve.At(positionFactor));
        if (indicatorMoveTrans != null)
        {
            indicatorMovePos.X = indicatorMoveCurve.At(positionFactor);
            indicatorMoveTrans.LocalPosition = indicatorMovePos;
        }
        if (indicatorBlenderTrans == null)
            return;
        var height = indicatorBlenderMoveYCurve.At(positionFactor);
        // indicatorMovePos keeps its other coordinates between frames, so the curve changes one
        // axis only.
        if (blenderXAxis)
            indicatorMovePos.X = height;
        else
            indicatorMovePos.Y = height;
        indicatorBlenderTrans.LocalPosition = indicatorMovePos;
    }

    /// <summary>
    /// For a gauge that looks like a blender: moves its strip of multipliers. Returns false while the strip is still waiting to start.
    /// </summary>
    private bool RunBlender()
    {
        ReadIndex();
        // Counts the scene setting itself down. While it is above zero, FrameStep also leaves the
        // radar targets and the reward text untouched.
        blenderAnimationDelay -= Time.Delta;
        if (blenderAnimationDelay > 0)
            return false;
        if (blenderStoped || !MayRunThrough)
            return true;
        // Set once, in the first frame in which the run is allowed.
        if (blenderDelay < 0)
            blenderDelay = Time.SinceLoad + showBlenderTransDelay;
        if (Time.SinceLoad > blenderDelay)
        {
            BeginRunThrough();
            positionFactor += Time.Delta * TotalAnimationSpeed;
            PlayAmbient();
        }
        if (positionFactor >= 1)
        {
            StopRunThrough();
        }
        else if (blender != null)
        {
            // Reached even before blenderDelay has passed, so the blender mixes and sounds while
            // its strip still stands still.
            PlayBlender();
            blender.Mix();
        }
        return true;
    }

    private void RunTrain(EndScreenTrainAnim animated)
    {
        if (blenderStoped || !MayRunThrough)
            return;
        positionFactor += Time.Delta * TotalAnimationSpeed;
        // Called before the check for the end, so the train also gets the final progress of 1 or
        // slightly more.
        animated.UpdateAnim(positionFactor);
        if (positionFactor >= 1)
        {
            StopRunThrough();
            return;
        }
        BeginRunThrough();
        PlayAmbient();
        if (animated.allowLoopSound)
        {
            var isQuiet = ResultEditions.SilentBlender.HasCurrent || SoundOnlyOnResultPage.HasCurrent;
            SfxManager.Instance?.PlaySoundIfCan(ClipType.blender, isQuiet ? 0 : 0.66f, 1, 0, false);
        }
        blender.OrNone()?.Mix();
    }

    private void BeginRunThrough()
    {
        if (blenderStarted)
            return;
        blenderStarted = true;
        if (useCustomBlenderSounds)
            customSoundLoop.OrNone()?.InvokePlaySfx();
        BlenderStartEvent.Raise();
    }

    /// <summary>Stops the gauge at the end of its animation, or where the player has stopped it.</summary>
    private void StopRunThrough()
    {
        // A plain pointer has no run to end, so it raises no stop event and blenderStoped stays
        // false.
        if (blenderStoped || train == null && indicatorBlenderTrans == null)
            return;
        blenderStoped = true;
        blender.OrNone()?.StopMixer();
        if (useCustomBlenderSounds)
            customSoundLoop.OrNone()?.StopSfx();
        BlenderStopEvent.Raise();
    }

    private void StopMachine()
    {
        StopRunThrough();
        if (train == null && indicatorBlenderTrans == null)
            return;
        if (SfxManager.Instance is { } sounds)
        {
            // Asked before StopSound, which would make the answer false. If the loop has already
            // ended because the whole train fell, there is no stopping sound.
            if (train != null && sounds.IsPlaying(ClipType.blender))
                sounds.PlaySound(ClipType.resultPageMultiplierAnimStop);
            sounds.StopSound(ClipType.blender);
        }
        train.OrNone()?.Stop();
    }

    private void PlayBlender()
    {
        if (SfxManager.Instance is not { } sounds)
            return;
        // The first call with a sound manager is used up by the coins, and the blender's loop
        // starts with the next one.
        if (allowCoinAudio)
        {
            allowCoinAudio = false;
            if (!SoundOnlyOnResultPage.HasCurrent || !IsOnResultPage)
                sounds.PlayTossingCoins(CoinTossTime);
            return;
        }
        var volume = ResultEditions.SilentBlender.HasCurrent ? 0
            : !SoundOnlyOnResultPage.HasCurrent ? 0.5f
            : IsOnResultPage ? 1 : 0;
        sounds.PlaySoundIfCan(ClipType.blender, volume, 1, 0, false);
    }

    private void PlayAmbient()
    {
        if (!useCustomBlenderSounds || customSoundAmbients.Length == 0 || positionFactor >= AmbientsEnd)
            return;
        if (customSoundNextTime >= 0 && Time.Now < customSoundNextTime)
            return;
        // The first call only draws a pause, so no ambient sound plays right at the start. If it
        // draws 2 s at time 10, the first sound comes at 12, together with the draw of the next
        // pause.
        var isDue = customSoundNextTime >= 0;
        customSoundNextTime = Time.Now + customAmbientsOffsetMinMax.Random();
        if (!isDue)
            return;
        // Selects any sound except the one that was played before.
        var count = customSoundAmbients.Length;
        // With 4 sounds and number 2 played last, the step is 1 to 3 and leads to 3, 0 or 1. A
        // step of 4 would lead back to 2.
        var next = customSoundAmbientIndex < 0 ? Chance.Range(0, count) : (customSoundAmbientIndex + Chance.Range(1, count)) % count;
        customSoundAmbientIndex = next;
        var volume = next < customSoundVolumes.Length ? customSoundVolumes[next] : 1;
        SfxManager.Instance?.PlaySound(customSoundAmbients[next], volume, customAmbientsPitchMinMax.Random(), 0, false);
    }

    private void ShowReward()
    {
        // Multiplied as double, so a large reward cannot overflow an int.
        var product = (double)currentRewardValue * GetCurrentMultiplier();
        // Jumps to the exact product for the first value and at the end of a run. In between, each
        // frame closes a part of the gap, and Clamp01 keeps a long frame from overshooting.
        if (!graduallyChangeRewardValueText || tmpRewardValue == NoReward || positionFactor >= 1)
            tmpRewardValue = product;
        else
            tmpRewardValue += (product - tmpRewardValue) * Maths.Clamp01(Time.Delta * GradualRate);
        WriteReward();
    }

    private void ShowRewardAtOnce()
    {
        tmpRewardValue = (double)currentRewardValue * GetCurrentMultiplier();
        WriteReward();
    }

    private void WriteReward()
    {
        // The text is set only when the rounded number differs from the last one written, and not
        // at all before a reward is known.
        var value = (long)Math.Round(tmpRewardValue);
        if (rewardValueText == null || currentRewardValue == NoReward || value == _writtenReward)
            return;
        _writtenReward = value;
        rewardValueText.Text = AmountText.Of(value);
    }
}
