/*
 * Turns button presses and the fighter's own decisions into moves. Do sets the state and hands the
 * move to PlayAnimationInfo, which starts the clip, records the move with its start time and runs
 * Act once actionDelay is over. Act shows a spark or a block effect and plays the sound. Strike
 * also notifies the opponent, who waits for the same delay and works out the loss of health
 * himself.
 */
namespace Game;

// The fighter's moves, with their effects and sounds.
public sealed partial class FighterController
{
    private AnimationInfo? currentAnimInfo;
    /// <summary>
    /// Besides timing the clip, this identifies a strike: TryToTakeHitCor compares the value before
    /// and after its wait to notice that another move has begun.
    /// </summary>
    private double startCurrentAnimInfo;
    private bool evenHit;
    private bool evenHit2;
    private int lastRandomParticleIndex = -1;

    /// <summary>The fighter's latest strike.</summary>
    public AnimationInfo? lastHitAnimInfo { get; private set; }

    /// <summary>Whether the fighter will start to block in the next frame.</summary>
    public bool forceQueueBlockAnim { get; private set; }

    /// <summary>
    /// Includes a block that is merely requested. A landing strike is checked against the state
    /// alone, so the block takes effect once FrameStep has carried out the request.
    /// </summary>
    public bool IsBlocking() => forceQueueBlockAnim || state == State.block;

    public bool Dodging() => Array.Exists(dodgeAnimInfo, info => info.animClip == currentAnimInfo?.animClip);

    /// <summary>
    /// False while there is no clip. With a clip of 0.8 seconds, a threshold of 0.5 is reached 0.4
    /// seconds after the move began.
    /// </summary>
    public bool IsCurrentAnimationProgressReached(float progressThreshold) =>
        currentAnimInfo?.animClip.OrNone() is { } clip
        && (Time.Now - startCurrentAnimInfo) / clip.Length >= Maths.Clamp01(progressThreshold);

    /// <summary>Strikes, alternating between left and right.</summary>
    public void Button_DoAHit()
    {
        // evenHit begins as false, so the first press asks for an even index and the second for an
        // odd one.
        var index = GetRandomIndex(!evenHit, hitAnimInfo.Length - 1);
        evenHit = !evenHit;
        DoAHit(index);
    }

    public void Button_DoAHit2()
    {
        if (hit2AnimInfo.Length == 0)
            return;
        var index = GetRandomIndex(!evenHit2, hit2AnimInfo.Length - 1);
        evenHit2 = !evenHit2;
        DoAHit2(index);
    }

    public void Button_DoASpecialHit() => DoASpecialHit();

    public void Button_DoABlockStart() => forceQueueBlockAnim = true;

    public void Button_DoABlockEnd()
    {
        // If the button is released before FrameStep has begun the block, the request is withdrawn
        // and no block clip is played.
        if (forceQueueBlockAnim)
        {
            forceQueueBlockAnim = false;
        }
        else if (state == State.block)
        {
            PlayAnimationInfo(blockDisableAnimInfo);
            DoIdle();
        }
    }

    /// <summary>Returns a random even or odd index from 0 to the maximum. If there is no such index, returns any.</summary>
    public static int GetRandomIndex(bool even, int maxIndex)
    {
        var first = even ? 0 : 1;
        // With maxIndex 4, even gives 0, 2 or 4, and odd gives 1 or 3. With maxIndex 0 there is no
        // odd index, so the result is 0.
        return first > maxIndex ? Chance.Range(0, maxIndex + 1) : first + 2 * Chance.Range(0, (maxIndex - first) / 2 + 1);
    }

    public void DoAHit(int hitIndex) => Strike(hitAnimInfo[hitIndex]);

    public void DoAHit2(int hitIndex) => Strike(hit2AnimInfo[hitIndex]);

    private void Strike(AnimationInfo blow)
    {
        if (!GameManager.inGameplay)
            return;
        // Must come before TryToTakeHit, which remembers the start time of this strike. With the
        // time of the previous move, a strike of the computer's fighter would look interrupted.
        Do(State.attacking, blow);
        targetOpponent.OrNone()?.TryToTakeHit(blow.actionDelay);
        if (forcedHit)
            StartRoutine(EndForcedHit(blow.actionDelay));
    }

    private IEnumerator EndForcedHit(float delay)
    {
        yield return Wait.RealSeconds(delay);
        forcedHit = false;
    }

    /// <summary>Plays the animation of the special strike, which never hits the opponent.</summary>
    public void DoASpecialHit() => Do(State.attacking, specialHitAnimInfo);

    public void DoIdle() => Do(State.idle, idleAnimInfo);

    public void DoWalking() => Do(State.walking, idleWalkAnimInfo);

    public void DoADodge(int dodgeIndex)
    {
        // FrameStep starts the celebration when no clip is playing, so another dodge would hold it
        // up.
        if (!forceWinAnim)
            Do(State.dodging, dodgeAnimInfo[dodgeIndex]);
    }

    /// <summary>Lets the fighter celebrate after his current move.</summary>
    public void QueueWinAnim() => forceWinAnim = true;

    private void Do(State next, AnimationInfo info)
    {
        state = next;
        PlayAnimationInfo(info);
    }

    public void PlayAnimationInfo(AnimationInfo info)
    {
        blockToKeepOptimalDistance = false;
        if (info.animClip.OrNone() is { } clip)
            anim.PlayNext(clip, again: info == currentAnimInfo);
        // Assigned after PlayNext, whose argument compares the new move with the previous one. If
        // set earlier, each move would count as a repeat.
        currentAnimInfo = info;
        if (info.isAHit)
            lastHitAnimInfo = info;
        startCurrentAnimInfo = Time.Now;
        if (info.actionDelay > 0)
            StartRoutine(ActAfterDelay(info));
        else
            Act(info);
    }

    private IEnumerator ActAfterDelay(AnimationInfo info)
    {
        // Wait in game time, so that the effect appears together with the strike even in slow motion.
        yield return Wait.Seconds(info.actionDelay);
        Act(info);
    }

    private void Act(AnimationInfo info)
    {
        var isBlocked = false;
        // Another move may have begun during the delay. If that one has no action position, the
        // effect is left out, but the sound still plays.
        if (currentAnimInfo?.actionPosition.OrNone() is not null && info.actionPosition.OrNone() is { } marker)
        {
            isBlocked = info.isAHit && targetOpponent.OrNone() is { state: State.block };
            if (isBlocked)
                ShowBlock(marker);
            else
                ShowSpark(marker);
        }
        PlaySound(info, isBlocked);
        if (info.isAHit)
            Vibration.PlayMediumVibe(false);
    }

    private void ShowBlock(Transform marker)
    {
        fighterHealthController.SuccessfullBlock();
        if (blockParticleTrans != null)
        {
            blockParticleTrans.SetPose(marker.Position, marker.Rotation);
            blockParticleTrans.Get<ParticleSystem>()?.Play();
        }
        Vibration.PlayLightVibe(false);
    }

    private void ShowSpark(Transform marker)
    {
        if (particlesContainer.Length == 0)
            return;
        lastRandomParticleIndex = AnotherIndex(lastRandomParticleIndex, particlesContainer.Length);
        var spark = particlesContainer[lastRandomParticleIndex];
        // Move the spark to the middle of the arena (x = 0), so that no fist hides it.
        spark.Transform.SetPose(marker.Position with { X = 0 }, marker.Rotation);
        spark.Get<ParticleSystem>()?.Play();
    }

    private void PlaySound(AnimationInfo info, bool isBlocked)
    {
        if (!SfxManager.AudioEnabled)
            return;
        // A blocked strike does not fall back on the move's own sound: without block clips it is
        // silent.
        var clip = !isBlocked ? info.sfxClip : blockClips.Length > 0 ? blockClips[Chance.Range(0, blockClips.Length)] : null;
        if (clip == null)
            return;
        audioSource.Clip = clip;
        audioSource.Pitch = info.isAHit && !isBlocked ? Chance.Range(0.85f, 1.05f) : 1;
        audioSource.Play();
    }

    /// <summary>Returns a random index, but not the previous one if there are others.</summary>
    private static int AnotherIndex(int last, int count)
    {
        if (last < 0 || count < 2)
            return Chance.Range(0, count);
        // Draws from one index fewer and skips over the previous one. With last 1 and count 4, the
        // draws 0, 1 and 2 become 0, 2 and 3.
        var index = Chance.Range(0, count - 1);
        return index < last ? index : index + 1;
    }
}
