namespace Game;

/// <summary>
/// A figure on the course that stands and idles, and falls when the vehicle reaches it. It is hidden while it is far away.
/// </summary>
public sealed class RagdollObstacle : HeldRagdoll
{
    private const float AlwaysSeen = -1;

    /// <summary>The body of the standing figure.</summary>
    public Body? rigid;
    public BoxCollider? trigger;

    /// <summary>Whether the figure falls only when an event of the scene lets it fall, and not when the vehicle reaches it.</summary>
    public bool disableTrigger;
    public SceneObject? render;

    /// <summary>Distance in metres beyond which the figure is hidden.</summary>
    public float renderDistance2 = 150;
    public ClipPlayer? anim;
    public string[] animationsName = [];

    /// <summary>Index of the idle animation to play. If negative, a random one plays.</summary>
    public int forceAnimId = -1;
    public bool useAnimation = true;
    public bool shiftAnimationRandomly;
    public ClipType[] useTriggerSounds = [];

    private string currAnimationName = "";
    private double animInterval;
    private double visibilityInterval;

    public bool isVisibled { get; private set; }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (disableTrigger && trigger != null)
            trigger.Object.SetActive(false);
        DisableRagdol();
    }

    protected override void OnFirstFrame()
    {
        if (renderDistance2 == AlwaysSeen)
            Show(true);
        else
            CheckVisibility();
    }

    private void Show(bool shown)
    {
        isVisibled = shown;
        render.OrNone()?.SetActive(shown);
        ragdollContainer.OrNone()?.SetActive(shown);
    }

    /// <summary>Shows the figure once it is near enough. It stays visible after that.</summary>
    public void CheckVisibility()
    {
        if (!isVisibled && rigid != null && CameraMove.Instance?.target.OrNone() is { } target)
            Show(Vector3.Distance(target.Position, rigid.Position) < renderDistance2);
    }

    protected override void FrameStep()
    {
        var now = Time.SinceLoad;
        if (
            useAnimation
            && !ragdollActivated
            && now > animInterval
            && anim.OrNone() is { IsPlaying: false } clips
            && animationsName.Length > 0
        )
        {
            Idle(clips);
            animInterval = now + 0.3;
        }
        if (isVisibled || now <= visibilityInterval)
            return;
        visibilityInterval = now + 1 + Chance.Range(0, 0.2f);
        CheckVisibility();
    }

    private void Idle(ClipPlayer clips)
    {
        currAnimationName = animationsName[forceAnimId >= 0 ? forceAnimId : Chance.Range(0, animationsName.Length)];
        clips.Queue(currAnimationName, 0.2f);
        if (shiftAnimationRandomly && clips[currAnimationName] is { } clip)
            clip.NormalisedTime = Chance.Range(0, 0.2f);
    }

    protected override void TriggerBegan(Collider other)
    {
        if (!ragdollActivated && other.Object.Layer == RearWheelDrive.CarLayerValue)
            CallTrigger();
    }

    public void CallTrigger()
    {
        if (ragdollActivated)
            return;
        EnableRagdol();
        if (useTriggerSounds.Length > 0)
            SfxManager.Instance?.PlaySound(
                useTriggerSounds[Chance.Range(0, useTriggerSounds.Length)],
                1,
                Chance.Range(0.85f, 1.15f),
                0,
                false
            );
        if (useAnimation)
            anim.OrNone()?.Stop();
        Destroy(rigid);
        Destroy(trigger.OrNone()?.Object);
    }

    public void DisableRagdol() => Hold();

    public void EnableRagdol()
    {
        if (Release())
            OnRagdollActivated.Raise();
    }
}
