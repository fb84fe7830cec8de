namespace Game;

/// <summary>
/// A weapon that the player can select before the run. It is hidden until its button is pressed. At the start of the run, the selected
/// weapon shoots.
/// </summary>
public sealed class WeaponAnimationController : Component
{
    /// <summary>Effects and sounds of one action.</summary>
    public sealed class WeaponAnimationInfo
    {
        /// <summary>Indices of the weapon's animations that play one after another for this action.</summary>
        public int[] animSequence = [];

        public AudioClip[] sfxSequence = [];
        public ParticleSystem? particle;

        /// <summary>Delay before the effect, in seconds of real time.</summary>
        public float particleDelay;
    }

    private const double ChangeDelay = 0.3;

    /// <summary>Set to true at the start of a run. The selected weapon then shoots.</summary>
    public static bool playShoot;

    /// <summary>True until the first weapon has been shown.</summary>
    private static bool firstShow;

    /// <summary>Number of the button that selects this weapon.</summary>
    public int myIndex;

    /// <summary>Seconds by which this weapon delays the start of the run.</summary>
    public float startGameplayAdditionalDelay;

    /// <summary>Seconds between the shot and the character's launch.</summary>
    public float hitDelay;

    /// <summary>Index of the animation whose last frame shows the weapon at rest.</summary>
    public int awakeAnimLastFrame;

    public WeaponAnimationInfo showAnimInfo = new();
    public WeaponAnimationInfo hideAnimInfo = new();
    public WeaponAnimationInfo aimAnimInfo = new();
    public WeaponAnimationInfo shootAnimInfo = new();

    private ClipPlayer anim = null!;
    private string[] animNames = [];
    private AudioSource audioSource = null!;
    private List<Renderer> renderers = [];
    private bool showed;
    private Routine? pendingShow;

    public bool selected { get; private set; }

    protected override void OnCreated()
    {
        playShoot = false;
        anim = Get<ClipPlayer>()!;
        animNames = [.. anim.States.Select(static state => state.Name)];
        var rest = animNames[awakeAnimLastFrame];
        anim.Play(rest);
        anim[rest]!.NormalisedTime = 1;
        audioSource = Get<AudioSource>()!;
        PreGameplayBoard.OnButtonDownEvent += PreGameplayBoardButtonDown;
        firstShow = true;
        renderers = AllBelow<Renderer>(inactive: true);
        DisableRenderers();
    }

    protected override void OnDestroyed() => PreGameplayBoard.OnButtonDownEvent -= PreGameplayBoardButtonDown;

    public void PreGameplayBoardButtonDown(int buttonIndex)
    {
        selected = buttonIndex == myIndex;
        if (selected && !showed)
        {
            Show();
        }
        else if (!selected && showed)
        {
            PlayHideWeapon();
            showed = false;
        }
        else if (!selected && pendingShow is not null)
        {
            StopRoutine(pendingShow);
            pendingShow = null;
            DisableRenderers();
        }
    }

    private void Show()
    {
        // Don't hide a weapon that is selected again while it moves out. Otherwise it would vanish from the player's hands.
        CancelCall(DisableRenderers);
        EnableRenderers();
        StopRoutine(pendingShow);
        if (firstShow)
            ShowNow();
        else
            pendingShow = StartRoutine(ShowLater());
    }

    /// <summary>Shows this weapon once the previous one has moved out.</summary>
    private IEnumerator ShowLater()
    {
        yield return Wait.Seconds(ChangeDelay);
        ShowNow();
    }

    private void ShowNow()
    {
        firstShow = false;
        showed = true;
        pendingShow = null;
        PlayShowWeapon();
    }

    public void PlayShowWeapon() => PlayWeaponAnimationInfo(showAnimInfo);

    public void PlayHideWeapon() => PlayWeaponAnimationInfo(hideAnimInfo);

    public void PlayShoot() => PlayWeaponAnimationInfo(shootAnimInfo);

    public void PlayAiming() => PlayWeaponAnimationInfo(aimAnimInfo);

    public void PlayWeaponAnimationInfo(WeaponAnimationInfo animInfo)
    {
        StopAllRoutines();
        PlayAnimSequence(animInfo.animSequence, animInfo == hideAnimInfo);
        if (SfxManager.AudioEnabled)
            StartRoutine(PlaySounds(animInfo.sfxSequence));
        if (animInfo.particle.OrNone() is not { } particle)
            return;
        if (animInfo.particleDelay > 0)
            StartRoutine(PlayParticle(particle, animInfo.particleDelay));
        else
            particle.Play();
    }

    public void PlayAnimSequence(int[] animSequence, bool hideRenderersAtEnd)
    {
        var length = 0f;
        for (var i = 0; i < animSequence.Length; i++)
        {
            var clip = anim[animNames[animSequence[i]]]!;
            length += clip.Length;
            if (i == 0)
                anim.PlayNext(clip.Clip, again: false);
            else
                anim.Queue(clip.Name);
        }
        if (!hideRenderersAtEnd)
            return;
        CancelCall(DisableRenderers);
        CallLater(DisableRenderers, length);
    }

    private IEnumerator PlaySounds(AudioClip[] clips)
    {
        foreach (var clip in clips)
        {
            audioSource.Clip = clip;
            audioSource.Play();
            yield return Wait.Seconds(clip.Length);
        }
    }

    private static IEnumerator PlayParticle(ParticleSystem particle, float delay)
    {
        yield return Wait.RealSeconds(delay);
        particle.Play();
    }

    public void EnableRenderers() => SetVisible(true);

    public void DisableRenderers() => SetVisible(false);

    private void SetVisible(bool visible)
    {
        foreach (var renderer in renderers)
            renderer.Enabled = visible;
    }

    /// <summary>Starts the run after <see cref="startGameplayAdditionalDelay"/>. Called by events that are set up in the scene.</summary>
    public void StartGameplay() => CallLater(StartRun, startGameplayAdditionalDelay);

    private static void StartRun() => GameManager.Instance?.StartGameplay();

    protected override void FrameStep()
    {
        if (playShoot)
        {
            if (selected)
                PlayShoot();
            Enabled = false;
            return;
        }
        if (PlayerInput.KeyDown(KeyCode.S))
            PlayShowWeapon();
        if (PlayerInput.KeyDown(KeyCode.H))
            PlayHideWeapon();
        if (PlayerInput.KeyDown(KeyCode.Space))
            PlayShoot();
        if (PlayerInput.KeyDown(KeyCode.A))
            PlayAiming();
    }
}
