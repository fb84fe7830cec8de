namespace Game;

/// <summary>One target of the treatment: its progress, and what it shows during the treatment and at the end.</summary>
public sealed class DoctorMiniGameTarget : Component
{
    private const string Clip = "Anim";

    // Treatments shorter than this, in seconds, play no animations, because these would only flicker.
    private const float ShortWork = 0.4f;

    public float animSpeed = 1;
    public ClipPlayer[] anims = [];

    /// <summary>Whether the animations follow the progress of the treatment. Otherwise they play when it is finished.</summary>
    public bool animByProgress;

    public bool disableAfterAnimationEnd;

    /// <summary>Animations that play while it is this target's turn.</summary>
    public AnimatedObject[] animationWhenActive = [];

    public List<DoctorMiniGameTarget> neigborTargets = [];

    /// <summary>Vibrates only when all neighbouring targets are done too, instead of at every target.</summary>
    public bool vibrationWhenAllNeigh;

    public bool done;

    /// <summary>Progress of the treatment, 1 when finished.</summary>
    public float progress;

    public SceneObject? marker;
    public SceneObject[] objectsToEnable = [];
    public SceneObject[] objectsToDisableOnEnd = [];

    /// <summary>Point that the tool or the item must reach.</summary>
    public Transform target = null!;

    /// <summary>The item that is carried to the target or away from it.</summary>
    public Transform movableElement = null!;

    public SceneEvent OnDoneEvent = new();
    public float actionTime;
    public SpriteRenderer? movableSprite;
    public bool Use2DProgressAnim;
    public Animatrix? anim;

    public bool animCoroStarted { get; private set; }

    private bool ClipsFollowWork => animByProgress && actionTime > ShortWork;

    /// <summary>Called when the work on this target begins.</summary>
    public void BeginAnimations(float actionTime)
    {
        this.actionTime = actionTime;
        if (animCoroStarted || !ClipsFollowWork && !Use2DProgressAnim)
            return;
        animCoroStarted = true;
        StartRoutine(ClipsFollowWork ? MoveClips() : MoveAnimator());
    }

    private IEnumerator MoveClips()
    {
        do
        {
            foreach (var player in anims)
            {
                if (!player.IsClipPlaying(Clip))
                    player.Play(Clip);
                SetTime(player, progress);
            }
            yield return Wait.EndOfFrame;
        }
        while (progress < 1);
        foreach (var player in anims)
            SetTime(player, 1);
    }

    private static void SetTime(ClipPlayer player, float share)
    {
        if (player[Clip] is { } state)
            state.NormalisedTime = share;
    }

    private IEnumerator MoveAnimator()
    {
        do
        {
            SetAnimator();
            yield return Wait.EndOfFrame;
        }
        while (progress < 1);
        SetAnimator();
    }

    private void SetAnimator()
    {
        anim.OrNone()?.Progress = progress;
    }

    public void PlayFinishAnimations()
    {
        done = true;
        if (!ClipsFollowWork)
            PlayClips();
        objectsToEnable.SetActive(true);
        objectsToDisableOnEnd.SetActive(false);
        marker.OrNone()?.SetActive(false);
        if (!vibrationWhenAllNeigh)
            Vibration.PlayLightVibe(false);
        else if (neigborTargets.TrueForAll(static neighbor => neighbor.done))
            Vibration.PlayMediumVibe(false);
        OnDoneEvent.Raise();
        if (disableAfterAnimationEnd)
            StartRoutine(LeaveAfterClips());
    }

    private void PlayClips()
    {
        foreach (var player in anims)
        {
            player[Clip]?.SetSpeedInRealTime(animSpeed);
            player.Play(Clip);
        }
    }

    private IEnumerator LeaveAfterClips()
    {
        bool isPlaying;
        do
        {
            isPlaying = Array.Exists(anims, static player => player.IsClipPlaying(Clip));
            yield return Wait.EndOfFrame;
        }
        while (isPlaying);
        if (disableAfterAnimationEnd)
            Object.SetActive(false);
    }

    public void TargetIsActive()
    {
        foreach (var tween in animationWhenActive)
            if (!tween.isAnimating)
                tween.Enable();
    }
}
