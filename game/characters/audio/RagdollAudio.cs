namespace Game;

/// <summary>Plays the voice of the thrown character or of the vehicle's driver at certain moments of a run.</summary>
public sealed class RagdollAudio : Component
{
    private const double StepTime = 0.3;

    /// <summary>True until the first level of this process has started.</summary>
    private static bool isStartingGame = true;

    public AudioEntity[] onStartLevelAnoyingTalkingAudio = [];
    public AudioEntity[] onStartLevelAudio = [];
    public AudioEntity[] onStartNextAttemptAudio = [];
    public AudioEntity[] onTapPlayAudio = [];
    public AudioEntity[] onLoseMiniGame = [];
    public AudioEntity[] onJumpAudio = [];
    public AudioEntity[] onJumpAlwaysAudio = [];
    public AudioEntity[] onHitAudio = [];
    public AudioEntity[] whenFlyingAudio = [];
    public AudioEntity[] gettingUpAudio = [];
    public AudioEntity[] gettingUpAudio2 = [];
    public AudioEntity[] winAudio = [];
    public AudioEntity[] loseAudio = [];
    public AudioEntity[] stepsAudio = [];

    /// <summary>Pitch of all voice lines. 1 is the recorded pitch.</summary>
    public float globalPitch = 1;

    /// <summary>
    /// Whether the voice reacts only to collisions of its own object, and not to those of the whole character or vehicle.
    /// </summary>
    public bool useOnlyOwnContacts;

    /// <summary>Whether the voice lines at the start of a level are repeated instead of played once.</summary>
    public bool LoopAndIntervalonStartLevelAnoying;
    public bool stopStartLevelAudio;
    public bool stepsAudioEnabled;
    public bool waitWhileLoading;
    public bool disableStartLevelAudioInReview;

    /// <summary>Minimum and maximum delay before a line of <see cref="gettingUpAudio2"/>, in seconds.</summary>
    public Vector2 gettingUp2Delay = new(1, 2);

    /// <summary>Minimum and maximum time between two cries of pain, in seconds.</summary>
    public Vector2 hitDelayRange = new(0.5f, 0.5f);

    private readonly List<AudioEntity> activeAudio = [];
    private readonly List<AudioEntity> playedAudio = [];
    private RagdollController? rc;
    private AudioSource? startAudio;
    private Routine? _talk;
    private bool win;
    private double hitInterval;
    private float runningTime;

    /// <summary>The instance that was created last.</summary>
    public static RagdollAudio? Ins { get; private set; }

    private AudioEntity[][] Sets =>
    [
        onStartLevelAnoyingTalkingAudio, onStartLevelAudio, onStartNextAttemptAudio, onTapPlayAudio, onLoseMiniGame, onJumpAudio,
        onJumpAlwaysAudio, onHitAudio, whenFlyingAudio, gettingUpAudio, gettingUpAudio2, winAudio, loseAudio, stepsAudio,
    ];

    protected override void OnCreated()
    {
        Ins = this;
        foreach (var set in Sets)
            foreach (var line in set)
                line.MakeSource(Object);
        Subscribe();
        if (waitWhileLoading)
            StartRoutine(StartAfterLogo());
        else
            PlayStartingSounds();
    }

    private void Subscribe()
    {
        if (!useOnlyOwnContacts)
        {
            rc = Get<RagdollController>();
            if (rc != null)
            {
                rc.onHitAction += Rc_onHitAction;
                rc.onStartJumpActon += Rc_onStartJumpActon;
            }
            else
            {
                RearWheelDrive.AdditionalEvents.OnCollisionEvent += HearVehicleHit;
                RearWheelDrive.AdditionalEvents.OnCarJumpEvent += Rc_onStartJumpActon;
            }
        }
        RearWheelDrive.AdditionalEvents.OnStartGameEvent += PlayTap;
        RearWheelDrive.AdditionalEvents.OnDoEndGameEvent += PlayEnd;
        SceneTarget.sceneWinEventStaticEvent += PlayWin;
        SfxManager.SwitchAudioStateEvent += FollowSwitch;
    }

    protected override void OnDestroyed()
    {
        RearWheelDrive.AdditionalEvents.OnCollisionEvent -= HearVehicleHit;
        RearWheelDrive.AdditionalEvents.OnCarJumpEvent -= Rc_onStartJumpActon;
        RearWheelDrive.AdditionalEvents.OnStartGameEvent -= PlayTap;
        RearWheelDrive.AdditionalEvents.OnDoEndGameEvent -= PlayEnd;
        SceneTarget.sceneWinEventStaticEvent -= PlayWin;
        SfxManager.SwitchAudioStateEvent -= FollowSwitch;
        if (ReferenceEquals(Ins, this))
            Ins = null;
    }

    private IEnumerator StartAfterLogo()
    {
        while (StartLogoController.IsShowed)
            yield return null;
        PlayStartingSounds();
    }

    private void PlayStartingSounds()
    {
        var isFirst = isStartingGame;
        isStartingGame = false;
        if (onStartLevelAnoyingTalkingAudio.Length > 0)
        {
            if (LoopAndIntervalonStartLevelAnoying)
                _talk = StartRoutine(Talk());
            else
                PlayRandomAudio(onStartLevelAnoyingTalkingAudio, false, true, 0);
            return;
        }
        var isNextAttempt = !isFirst && GameManager.Instance is { AttemptsPerLevel: > 0 } && onStartNextAttemptAudio.Length > 0;
        if (isNextAttempt && (onStartLevelAudio.Length == 0 || Chance.Value < 0.5f))
            PlayRandomAudio(onStartNextAttemptAudio, false, true, 0);
        else if (!disableStartLevelAudioInReview || !QvPluginsBinding.isInReview)
            PlayRandomAudio(onStartLevelAudio, false, true, 0);
    }

    private IEnumerator Talk()
    {
        while (true)
        {
            var line = onStartLevelAnoyingTalkingAudio[Chance.Range(0, onStartLevelAnoyingTalkingAudio.Length)];
            startAudio = line.source;
            if (SfxManager.AudioEnabled)
                line.source.OrNone()?.Play();
            yield return Wait.Seconds(line.clip.OrNone()?.Length ?? 0);
            yield return Wait.Seconds(Chance.Range(1f, 2f));
        }
    }

    /// <summary>
    /// Plays one random voice line of the set, if its probability and the sound setting allow it. The second parameter has no effect.
    /// </summary>
    public bool PlayRandomAudio(AudioEntity[]? set, bool unused, bool isStartLine, float delay)
    {
        if (!SfxManager.AudioEnabled || set is not { Length: > 0 })
            return false;
        var line = set[Chance.Range(0, set.Length)];
        if (!line.CanPlay || Chance.Value >= line.rand1)
            return false;
        if (line.playOnce)
            foreach (var other in set)
                other.wasPlayed = true;
        if (line.loop)
            activeAudio.Add(line);
        line.Play(globalPitch, delay);
        if (isStartLine)
            startAudio = line.source;
        if (!playedAudio.Contains(line))
            playedAudio.Add(line);
        return true;
    }

    private void Say(AudioEntity[] set, float delay = 0) => PlayRandomAudio(set, false, false, delay);

    private void PlayTap() => Say(onTapPlayAudio);

    public void PlayLoseMiniGame() => Say(onLoseMiniGame);

    private void PlayWin(SceneObject hitter)
    {
        Say(winAudio);
        win = true;
    }

    private void PlayEnd()
    {
        Say(win || loseAudio.Length == 0 ? gettingUpAudio : loseAudio);
        Say(gettingUpAudio2, gettingUp2Delay.Random());
    }

    public void Rc_onStartJumpActon()
    {
        Say(onJumpAudio);
        Say(onJumpAlwaysAudio);
        Say(whenFlyingAudio);
        if (stepsAudioEnabled)
            Say(stepsAudio);
        if (!stopStartLevelAudio)
            return;
        startAudio.OrNone()?.Stop();
        StopRoutine(_talk);
    }

    /// <summary>
    /// Makes the character cry out when the vehicle hits something. Ignores the contact with the ramp right after take-off.
    /// </summary>
    private void HearVehicleHit()
    {
        if (Get<RearWheelDrive>() is not { afterFirstHit: false })
            Rc_onHitAction();
    }

    /// <summary>
    /// Makes the character cry out at a hit, unless the last cry was only a moment ago. The first hit also ends his scream in the
    /// air.
    /// </summary>
    public void Rc_onHitAction()
    {
        if (!GameManager.win && Time.SinceLoad > hitInterval)
        {
            hitInterval = Time.SinceLoad + hitDelayRange.Random();
            Say(onHitAudio);
        }
        foreach (var line in activeAudio)
            line.source.OrNone()?.Stop();
        activeAudio.Clear();
    }

    protected override void ContactBegan(Contact contact)
    {
        if (useOnlyOwnContacts)
            Rc_onHitAction();
    }

    protected override void FrameStep()
    {
        if (!stepsAudioEnabled || rc.OrNone() is not { isRunning: true })
        {
            runningTime = 0;
            return;
        }
        runningTime += Time.Delta;
        if (runningTime <= StepTime)
            return;
        runningTime = 0;
        Say(stepsAudio);
    }

    private void FollowSwitch()
    {
        var muted = !SfxManager.AudioEnabled;
        foreach (var lines in (ReadOnlySpan<IEnumerable<AudioEntity>>)[playedAudio, onStartLevelAnoyingTalkingAudio])
            foreach (var line in lines)
                line.source.OrNone()?.Mute = muted;
    }

    /// <summary>A voice line.</summary>
    public sealed class AudioEntity
    {
        public AudioClip? clip;
        public bool loop;
        public float volume = 1;

        /// <summary>Probability that the line plays when it is picked, 0 to 1.</summary>
        public float rand1 = 1;

        /// <summary>
        /// Whether this voice line plays only once. After that, the other lines with this option in the same list don't play either.
        /// </summary>
        public bool playOnce;

        public AudioSource? source { get; private set; }

        public bool wasPlayed { get; internal set; }

        public bool CanPlay => !playOnce || !wasPlayed;

        internal void MakeSource(SceneObject parent)
        {
            source = parent.Add<AudioSource>();
            source.Clip = clip;
            source.Loop = loop;
            source.Volume = volume;
        }

        internal void Play(float pitch, float delay)
        {
            wasPlayed = true;
            if (source == null)
                return;
            source.Pitch = pitch;
            if (delay > 0)
                source.PlayDelayed(delay);
            else
                source.Play();
        }
    }
}
