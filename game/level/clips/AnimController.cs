using static Game.MultiProjectTypeEnum;

namespace Game;

/// <summary>
/// Plays a prop's clip when the level is loaded, when a run starts or when the player reaches the prop. Can also stop the clip.
/// </summary>
public sealed class AnimController : Component
{
    private const float DefaultRate = 3;
    private const float AsGoodAsThere = 0.005f;
    private const string SlowDownName = "SlowDown";

    private static readonly EditionSet SetsOffsetAtEveryPlay = Gorvatch;

    public string animName = "Anim";
    public string queuedAnimName = "";
    public bool playOnStart;
    public bool playQueuedAnim;

    /// <summary>Whether the prop takes the clip's first pose while it waits for the clip to start.</summary>
    public bool fixFirstFrameBug;

    public bool setSpeed;
    public float animSpeed = 1;
    public bool setOffset;

    /// <summary>Time in the clip at which playback starts, in seconds.</summary>
    public float animOffset;

    public bool setOffsetNormalized;

    /// <summary>Range for the random position in the clip at which playback starts: 0 is the clip's start, 1 its end.</summary>
    public Vector2 animOffsetNormalized;

    public bool playOnTrigger;
    public bool stopOnTrigger;

    /// <summary>How fast the clip slows down to a stop. At 0 or less it stops at once.</summary>
    public float stopOnTriggerSpeed = -1;

    /// <summary>Speed of the clip after it has slowed down.</summary>
    public float slowDownSpeed = -1;

    /// <summary>
    /// How fast the clip slows down to <see cref="slowDownSpeed"/>. Despite its name, this is not the speed that the clip reaches.
    /// </summary>
    public float slowDownTargetSpeed = -1;

    public bool playOnGameplayStart;
    public string onGameplayStartAnimName = "";
    public SceneEvent OnAnimationStartEvent = new();

    /// <summary>Raised when a clip that plays once has ended.</summary>
    public SceneEvent OnAnimationEndEvent = new();

    private bool isStopAnimCorTriggered;
    private bool isSlowDownCorTriggered;

    private ClipPlayer? Clips => Get<ClipPlayer>();

    protected override IEnumerator FirstFrameRoutine() => Begin(fixFirstFrameBug, playOnGameplayStart);

    private IEnumerator Begin(bool showsFirstPose, bool waitsForRun)
    {
        if (Clips is not { } clips)
            yield break;
        var main = clips[animName];
        if (setSpeed && main is not null)
            main.Speed = animSpeed;
        SetOffset(main);
        if (showsFirstPose)
            yield return ShowFirstPose(clips);
        if (playOnStart)
        {
            clips.Play(animName);
            OnAnimationStartEvent.Raise();
        }
        if (playQueuedAnim)
            clips.Queue(queuedAnimName);
        if (waitsForRun && onGameplayStartAnimName.Length > 0)
            yield return PlayWithRun(clips, main);
        if (main is { Wrap: ClipWrap.Once })
            yield return WatchEnd(clips, waitsForRun);
    }

    private void SetOffset(ClipState? main)
    {
        if (main is null)
            return;
        if (setOffset)
            main.Time = animOffset;
        if (setOffsetNormalized)
            main.NormalisedTime = animOffsetNormalized.Random();
    }

    private IEnumerator ShowFirstPose(ClipPlayer clips)
    {
        clips.Play(animName);
        yield return Wait.EndOfFrame;
        clips.Stop();
    }

    private IEnumerator PlayWithRun(ClipPlayer clips, ClipState? main)
    {
        while (!GameManager.inGameplay)
            yield return null;
        if (setSpeed && clips[onGameplayStartAnimName] is { } played)
            played.Speed = animSpeed;
        clips.Play(onGameplayStartAnimName);
        if (setOffset && main is not null)
            main.Time = animOffset;
        OnAnimationStartEvent.Raise();
    }

    private IEnumerator WatchEnd(ClipPlayer clips, bool onlyInRun)
    {
        // Wait until the clip starts. Otherwise a clip that still waits for its trigger would seem to have ended.
        while (!clips.IsPlaying)
            yield return null;
        do
        {
            while (clips.IsPlaying || onlyInRun && !GameManager.inGameplay)
                yield return null;
            yield return Wait.EndOfFrame;
        }
        while (clips.IsPlaying);
        OnAnimationEndEvent.Raise();
    }

    protected override void TriggerBegan(Collider other)
    {
        if (playOnTrigger && Clips is { IsPlaying: false })
        {
            if (IsPlayer(other))
            {
                PlayAnim();
                return;
            }
            if (other.Above<RagdollSoundController>() is not null)
                PlayAnim();
        }
        if (!stopOnTrigger || isStopAnimCorTriggered)
            return;
        if (stopOnTriggerSpeed > 0)
            StopAnimWithCor();
        else
            StopAnim();
    }

    /// <summary>
    /// Whether the collider belongs to the player's character or vehicle. A vehicle that has lost its character does not count.
    /// </summary>
    private static bool IsPlayer(Collider other) =>
        other.Above<RearWheelDrive>() is { } vehicle && !vehicle.HasLostRider()
        || other.Above<RagdollController>() is not null;

    public void PlayAnim()
    {
        if (Clips is not { } clips)
            return;
        if (SetsOffsetAtEveryPlay.HasCurrent)
            SetOffset(clips[animName]);
        playOnTrigger = false;
        clips.Play(animName);
    }

    public void StopAnim()
    {
        if (Clips is not { } clips)
            return;
        isStopAnimCorTriggered = true;
        playOnTrigger = false;
        clips.Stop();
    }

    /// <summary>Slows the clip down until it stops. Has an effect only once.</summary>
    public void StopAnimWithCor()
    {
        if (isStopAnimCorTriggered || Clips is not { } clips)
            return;
        isStopAnimCorTriggered = true;
        playOnTrigger = false;
        StopRoutines(SlowDownName);
        StartRoutine(RunOut(clips));
    }

    private IEnumerator RunOut(ClipPlayer clips)
    {
        yield return ChangeSpeed(clips, 0, stopOnTriggerSpeed);
        clips.Stop();
    }

    /// <summary>Continues the clip at a lower speed. Has an effect only once.</summary>
    public void SlowDownAnim()
    {
        if (isSlowDownCorTriggered || slowDownSpeed <= 0 || Clips is not { } clips)
            return;
        isSlowDownCorTriggered = true;
        StartRoutine(ChangeSpeed(clips, slowDownSpeed, slowDownTargetSpeed), SlowDownName);
    }

    private IEnumerator ChangeSpeed(ClipPlayer clips, float target, float rate)
    {
        if (clips[animName] is not { } main)
            yield break;
        if (rate < 0)
            rate = DefaultRate;
        while (main.Speed > target + AsGoodAsThere)
        {
            yield return Wait.EndOfFrame;
            main.Speed = Maths.Lerp(main.Speed, target, Time.Delta * rate);
        }
    }

    public void StartAnim_EDITOR()
    {
        Clips?.Stop();
        StartRoutine(Begin(showsFirstPose: false, waitsForRun: false));
        if (!playOnStart && !playQueuedAnim)
            Clips?.Play(animName);
    }

    public void StopAnim_EDITOR() => StopAnim();

    public void RewindAnim_EDITOR()
    {
        if (Clips is not { } clips)
            return;
        clips.Stop();
        StartRoutine(ShowFirstPose(clips));
    }
}
