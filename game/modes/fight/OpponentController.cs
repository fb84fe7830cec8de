/*
 * Drives one fighter as a state machine. OnFirstFrame registers the clips and starts the idle
 * move. After that, FrameStep turns the fighter to his opponent, corrects the distance and lets
 * StepState handle keys, reactions and the return to idle. Each move goes through
 * PlayAnimationInfo, which cancels what the previous move left running and records the start time.
 * Fighters don't call each other: in ReactTo, each reads the other's state and start time and
 * picks his own reaction.
 */
using System.Globalization;

namespace Game;

/// <summary>
/// A simpler fighter for testing moves. It has no health and no buttons, and needs only an opponent of the same type. It writes its
/// moves to the log.
/// </summary>
public sealed partial class OpponentController : Component
{
    public enum State
    {
        none = 0,
        idle = 1,
        walking = 2,
        attacking = 3,
        takingDamage = 4,
        dodging = 5,
    }

    private const int Blows = 6;
    private const int Dodges = 3;
    private const string PushBackName = "DamageTranslate";

    public ClipPlayer anim = null!;
    public AudioSource? audioSource;
    public OpponentController? targetOpponent;

    /// <summary>The strikes. Needs six entries.</summary>
    public AnimationInfo[] hitAnimInfo = [];

    /// <summary>The ways to dodge. Needs at least three entries.</summary>
    public AnimationInfo[] dodgeAnimInfo = [];

    /// <summary>The reactions to a hit. Needs at least two entries.</summary>
    public AnimationInfo[] damageAnimInfo = [];

    public AnimationInfo specialHitAnimInfo = new();
    public AnimationInfo idleAnimInfo = new();
    public AnimationInfo idleWalkAnimInfo = new();
    public bool autoPlay;

    /// <summary>Distance in metres below which the fighter steps back.</summary>
    public float optimalDistanceMin = 1.6f;

    /// <summary>Distance in metres above which the fighter steps closer.</summary>
    public float optimalDistanceMax = 2.1f;

    /// <summary>Speed of the fighter's steps, in metres per second.</summary>
    public float optimalDistanceShiftSpeed = 1;

    /// <summary>Reach of the fighter's strikes, in metres.</summary>
    public float distanceRange = 2.3f;

    /// <summary>How fast a hit pushes the fighter back, in metres per second.</summary>
    public float damageShiftSpeed = 1;

    /// <summary>How far a hit pushes the fighter back, in metres.</summary>
    public float damageShiftDistance = 0.3f;
    public SkinnedMeshRenderer? skinnedMesh;
    public bool useBlendShapes = true;
    public float currentBlendFactor;
    public bool movingByKeys;
    public bool controlsByKeys;
    public bool shapeByKeys;

    /// <summary>How much a key press changes the fighter's body shape, in percent.</summary>
    public float changeShapeFactor = 10;

    private AnimationInfo currentAnimInfo = new();
    /// <summary>
    /// Time at which the current move began. It also identifies a strike: the opponent compares it
    /// with lastOpponentHitStartTime, so that he reacts to the same strike only once.
    /// </summary>
    private double startCurrentAnimInfo;
    private double lastOpponentHitStartTime = -1;
    private double allowNextAutoPlay;
    private bool blockToKeepOptimalDistance;
    /// <summary>
    /// True from the moment a strike is noticed until ReactTo finds it in reach or finds that the
    /// opponent has started another move.
    /// </summary>
    private bool waitForHit;

    public State state { get; private set; }

    /// <summary>
    /// Needs a targetOpponent. FrameStep checks for one first; code that calls OpponentIsInRange or
    /// KeepOptimalDistance directly must do the same.
    /// </summary>
    private float DistanceToTarget => Vector3.Distance(Transform.Position, targetOpponent!.Transform.Position);

    /// <summary>Whether the current strike has reached the moment at which it can hit the opponent.</summary>
    private bool HasActed => Time.Now >= startCurrentAnimInfo + currentAnimInfo.actionDelay;

    protected override void OnFirstFrame()
    {
        AnimationInfo[] all = [.. hitAnimInfo, .. dodgeAnimInfo, .. damageAnimInfo, specialHitAnimInfo, idleAnimInfo, idleWalkAnimInfo];
        foreach (var info in all)
            if (info.animClip.OrNone() is { } clip)
                anim.AddClip(clip);
        if (useBlendShapes && skinnedMesh != null)
            currentBlendFactor = skinnedMesh.GetWeight(0);
        DoIdle();
    }

    public void DoIdle() => Do(State.idle, idleAnimInfo);

    public void DoWalking() => Do(State.walking, idleWalkAnimInfo);

    public void DoAHit(int hitIndex) => Do(State.attacking, hitAnimInfo[hitIndex]);

    public void DoASpecialHit() => Do(State.attacking, specialHitAnimInfo);

    public void DoADodge(int dodgeIndex) => Do(State.dodging, dodgeAnimInfo[dodgeIndex]);

    public void DoADamage(int damageIndex)
    {
        Do(State.takingDamage, damageAnimInfo[damageIndex]);
        // Must come after Do, because PlayAnimationInfo stops all routines and would end the push
        // at once.
        StartRoutine(DamageTranslate(), PushBackName);
    }

    private void Do(State next, AnimationInfo info)
    {
        state = next;
        PlayAnimationInfo(info);
    }

    public void PlayAnimationInfo(AnimationInfo animInfo)
    {
        // The next line may stop DamageTranslate before it clears this flag. The fighter would
        // then no longer keep his distance.
        blockToKeepOptimalDistance = false;
        StopAllRoutines();
        // Must run before currentAnimInfo is replaced. The comparison is by reference, so another
        // info object with the same clip doesn't count as a repeat.
        if (animInfo.animClip.OrNone() is { } clip)
            anim.PlayNext(clip, again: animInfo == currentAnimInfo);
        currentAnimInfo = animInfo;
        startCurrentAnimInfo = Time.Now;
        if (SfxManager.AudioEnabled && animInfo.sfxClip.OrNone() is { } sound && audioSource != null)
        {
            audioSource.Clip = sound;
            audioSource.Play();
        }
        if (animInfo.particle.OrNone() is not { } particle)
            return;
        // The next move stops this routine, so a move that is interrupted before its actionDelay
        // doesn't show its effect.
        if (animInfo.actionDelay > 0)
            StartRoutine(PlayAnimInfoParticle(particle, animInfo.actionDelay));
        else
            particle.Play();
    }

    private static IEnumerator PlayAnimInfoParticle(ParticleSystem particle, float delay)
    {
        yield return Wait.RealSeconds(delay);
        particle.Play();
    }

    private IEnumerator DamageTranslate()
    {
        var start = Transform.Position;
        blockToKeepOptimalDistance = true;
        EngineLog.Error(string.Create(
            CultureInfo.InvariantCulture,
            $"DamageTranslate {Name}; trans.forward = {Transform.Forward}; Translate vector = {BackStep}"));
        // Each step follows the direction the fighter faces in that frame. At 1 m/s and a distance
        // of 0.3 m, the push takes about 0.3 seconds. The speed must be above zero, or the loop
        // runs until the next move stops it.
        do
        {
            Transform.Position += BackStep;
            yield return null;
        }
        while (Vector3.Distance(start, Transform.Position) < damageShiftDistance);
        // Holds the fighter at his new place for a moment before KeepOptimalDistance may move him
        // again.
        yield return Wait.RealSeconds(0.5);
        blockToKeepOptimalDistance = false;
    }

    private Vector3 BackStep => -Transform.Forward * (Time.Delta * damageShiftSpeed);

    public bool OpponentIsInRange() => DistanceToTarget <= distanceRange;

    protected override void FrameStep()
    {
        if (shapeByKeys && PlayerInput.KeyDown(KeyCode.Z))
            ChangeBlendShape(-changeShapeFactor);
        if (shapeByKeys && PlayerInput.KeyDown(KeyCode.X))
            ChangeBlendShape(changeShapeFactor);
        // Without an opponent, only the shape keys work: the state isn't stepped, so a finished
        // clip isn't followed by idle.
        if (targetOpponent == null)
            return;
        Transform.LookAt(targetOpponent.Transform.Position);
        if (!blockToKeepOptimalDistance)
            KeepOptimalDistance();
        StepState(targetOpponent);
    }

    private void StepState(OpponentController target)
    {
        switch (state)
        {
            case State.idle:
                HandleControlls();
                if (MoveByKeys())
                    DoWalking();
                ReactTo(target);
                if (!anim.IsPlaying)
                    PlayAnimationInfo(idleAnimInfo);
                break;
            case State.walking:
                // Comes before the controls, so that a strike key pressed in the frame in which
                // the walk ends replaces the idle move, and not the reverse.
                if (!MoveByKeys())
                    DoIdle();
                HandleControlls();
                if (!anim.IsPlaying)
                    DoIdle();
                break;
            // Until the clip ends, StepState ignores keys and strikes, so it can't cut these moves
            // short.
            case State.attacking or State.takingDamage or State.dodging when !anim.IsPlaying:
                DoIdle();
                break;
        }
    }

    /// <summary>Reacts once to each strike of the opponent, at the moment when it can hit.</summary>
    private void ReactTo(OpponentController target)
    {
        if (waitForHit)
        {
            // If the opponent is out of reach, wait until his strike is over.
            waitForHit = target.startCurrentAnimInfo == lastOpponentHitStartTime && !OpponentIsInRange();
            // No reaction while the strike is still out of reach, nor when the opponent has
            // already gone on to another move. In the second case, waitForHit is now false and the
            // next strike can be noticed.
            if (waitForHit || target.startCurrentAnimInfo != lastOpponentHitStartTime)
                return;
            if (Chance.Value > 0.5f)
                DoADamage(Chance.Range(0, damageAnimInfo.Length));
            else
                DoADodge(Chance.Range(0, dodgeAnimInfo.Length));
        }
        else if (target.state == State.attacking && target.startCurrentAnimInfo != lastOpponentHitStartTime && target.HasActed)
        {
            // Only notes the strike; a later call checks the reach. If a strike starts at 12 s
            // with an actionDelay of 0.3 s, it can be noticed from 12.3 s on. A fighter who was
            // busy then can still notice it when he is idle again, if the opponent is still in
            // that strike.
            waitForHit = true;
            lastOpponentHitStartTime = target.startCurrentAnimInfo;
        }
    }

    private bool MoveByKeys() => movingByKeys && Transform.MoveByKeys(1);

    public void KeepOptimalDistance()
    {
        var distance = DistanceToTarget;
        // A positive step means too far away and moves the fighter forward, a negative one moves
        // him back. With the default limits, he steps closer at 3 m and back at 1 m.
        var step = FightMoves.StepFor(distance, optimalDistanceMin, optimalDistanceMax);
        if (step == 0)
            return;
        EngineLog.Error(string.Create(
            CultureInfo.InvariantCulture,
            $"KeepOptimalDistance [{(step > 0 ? "ZA daleko" : "zbyt BLISKO")}] {Name}, current distance = {distance}"));
        Transform.Position += Transform.Forward * (step * Time.Delta * optimalDistanceShiftSpeed);
    }

    public void ChangeBlendShape(float delta)
    {
        if (!useBlendShapes || skinnedMesh == null)
            return;
        EngineLog.Error(string.Create(
            CultureInfo.InvariantCulture, $"ChangeBlendShape ::: delta = {delta}, currentBlendFactor = {currentBlendFactor}"));
        currentBlendFactor += delta;
        skinnedMesh.SetWeight(0, currentBlendFactor);
    }

    public void HandleControlls()
    {
        if (autoPlay && Time.Now > allowNextAutoPlay && OpponentIsInRange())
        {
            DoAHit(Chance.Range(0, Blows));
            // DoAHit has just set the start time, so the pause counts from the start of this
            // strike: after one at 10 s, the next comes no earlier than a random time between 10.2
            // and 14 s.
            allowNextAutoPlay = startCurrentAnimInfo + Chance.Range(0.2f, 4f);
        }
        if (controlsByKeys)
            HandleKeys();
    }

    private void HandleKeys()
    {
        if (PlayerInput.KeyDown(KeyCode.Q))
            autoPlay = !autoPlay;
        // Restarts the idle clip but, unlike DoIdle, leaves the state as it is.
        if (PlayerInput.KeyDown(KeyCode.Digit0))
            PlayAnimationInfo(idleAnimInfo);
        for (var i = 0; i < Blows; i++)
            if (PlayerInput.KeyDown(KeyCode.Digit1 + i))
                DoAHit(i);
        for (var i = 0; i < Dodges; i++)
            if (PlayerInput.KeyDown(KeyCode.Digit7 + i))
                DoADodge(i);
        if (PlayerInput.KeyDown(KeyCode.R))
            DoASpecialHit();
        if (PlayerInput.KeyDown(KeyCode.T))
            DoADamage(0);
        if (PlayerInput.KeyDown(KeyCode.Y))
            DoADamage(1);
    }
}
