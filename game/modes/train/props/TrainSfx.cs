namespace Game;

/// <summary>
/// Sounds and movement of a locomotive that the player drives: the noise of the rails, the rods, and a whistle after take-off.
/// </summary>
public sealed class TrainSfx : Component
{
    private const float HighestPitch = 1.2f;
    private const float PitchPerSpeed = 0.1f;
    private const float HornFrom = 0.5f;

    public AudioClip? trainLoopAtRails;
    public AudioClip?[] trainHorns = [];
    public ClipPlayer? locoAnim;

    /// <summary>Playback speed of the animated rods between the wheels, for each metre per second of the train's speed.</summary>
    public float locoAnimMultiplier = 0.1f;
    public ParticleSystem? hornParticle;

    /// <summary>
    /// Whether <see cref="hornParticleAnimPattern"/> sets when a horn emits steam. Otherwise, it does so during the whole sound.
    /// </summary>
    public bool useHornParticlePattern;

    /// <summary>Curves that set when each horn emits steam during its sound, one for each horn.</summary>
    public Curve[] hornParticleAnimPattern = [];

    public bool updatePlayingLoop = true;

    private RearWheelDrive? rwd;
    private AudioSource? trainLoopAtRailsAS;
    private AudioSource[] trainHornsAS = [];
    private ClipState? locoAnimState;
    private bool updateLocoAnim;

    public bool playingLoop { get; private set; }

    protected override void OnFirstFrame()
    {
        rwd = Get<RearWheelDrive>();
        trainLoopAtRailsAS = AddSource(trainLoopAtRails);
        trainLoopAtRailsAS.Loop = true;
        trainHornsAS = Array.ConvertAll(trainHorns, AddSource);
    }

    private AudioSource AddSource(AudioClip? clip)
    {
        var source = Object.Add<AudioSource>();
        source.Clip = clip;
        return source;
    }

    private static void Play(AudioSource source)
    {
        if (SfxManager.AudioEnabled)
            source.Play();
    }

    protected override void FrameStep()
    {
        if (rwd == null)
            return;
        var speed = rwd.rigid.Velocity.Length();
        if (updatePlayingLoop)
            UpdateLoop(rwd, speed);
        if (updateLocoAnim && locoAnimState is not null)
            locoAnimState.Speed = speed * locoAnimMultiplier;
    }

    private void UpdateLoop(RearWheelDrive vehicle, float speed)
    {
        var rails = trainLoopAtRailsAS!;
        if (!playingLoop)
        {
            if (!GameManager.inGameplay)
                return;
            playingLoop = true;
            Play(rails);
            if (locoAnim == null)
                return;
            locoAnim.Play();
            locoAnimState = locoAnim[RailcarController.ClipName];
            updateLocoAnim = true;
            return;
        }
        rails.Pitch = HighestPitch * Math.Min(speed * PitchPerSpeed, 1);
        if (vehicle.afterJump)
        {
            updatePlayingLoop = false;
            rails.Stop();
            StartRoutine(Whistle(Chance.Range(0.5f, 2f)));
        }
        else if (!rails.IsPlaying)
        {
            Play(rails);
        }
    }

    protected override void ContactBegan(Contact contact)
    {
        if (rwd.OrNone() is not { afterJumpWithDelay: true })
            return;
        updateLocoAnim = false;
        locoAnim.OrNone()?.Stop();
    }

    private IEnumerator Whistle(float delay)
    {
        yield return Wait.RealSeconds(delay);
        if (trainHornsAS.Length == 0)
            yield break;
        var index = Chance.Range(0, trainHornsAS.Length);
        Play(trainHornsAS[index]);
        if (hornParticleAnimPattern.Length == 0 || hornParticle == null)
            yield break;
        var length = trainHorns[index].OrNone()?.Length ?? 0;
        if (useHornParticlePattern)
        {
            var start = Time.Now;
            while (Time.Now - start < length)
            {
                SetSteam(hornParticleAnimPattern[index].At((float)(Time.Now - start)) > HornFrom);
                yield return null;
            }
        }
        else
        {
            SetSteam(true);
            yield return Wait.Seconds(length);
        }
        SetSteam(false);
    }

    private void SetSteam(bool on)
    {
        hornParticle.OrNone()?.Emission = on;
    }
}
