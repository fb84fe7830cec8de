namespace Game;

/// <summary>A bystander who idles until the vehicle hits him, and then collapses. Hidden when far from the player.</summary>
public sealed class RagdollAnimatedController : HeldRagdoll
{
    public ClipPlayer? animationComponent;
    public string[] animationsName = [];

    /// <summary>Physics body of the standing figure. It is removed when the figure falls and becomes a ragdoll.</summary>
    public Body? rigidBody;
    public BoxCollider? triggerCollider;

    /// <summary>The body from which the distance to the player is measured.</summary>
    public Body? ragdollPelvisRigid;
    public bool useAnimation = true;

    /// <summary>
    /// Hides a distant figure from the first frame on. Otherwise, the figure is visible until the first check of its distance.
    /// </summary>
    public bool checkVisibility = true;

    /// <summary>Distance in metres beyond which the figure is hidden.</summary>
    public float visibilityDistance = 150;

    /// <summary>Triggers that are active until the figure falls.</summary>
    public List<Collider> activeTriggers = [];

    private string lastAnimationName = "";
    private double checkVisibilityInterval;
    private double animInterval;

    public bool isVisibled { get; private set; }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (useAnimation)
            AddAnimation();
        DisableRagdoll();
    }

    protected override void OnFirstFrame()
    {
        if (checkVisibility)
        {
            CheckVisibility();
            return;
        }
        isVisibled = true;
        ragdollContainer.OrNone()?.SetActive(true);
    }

    /// <summary>Plays a random idle animation after the current one, starting at a random time of the clip.</summary>
    public void AddAnimation()
    {
        if (animationsName.Length == 0 || animationComponent == null)
            return;
        lastAnimationName = animationsName[Chance.Range(0, animationsName.Length)];
        // Don't restart a clip that already plays, because the figure would twitch.
        if (animationComponent[lastAnimationName] is { } clip && !animationComponent.IsClipPlaying(lastAnimationName))
            clip.NormalisedTime = Chance.Value;
        animationComponent.Queue(lastAnimationName, 0.5f);
    }

    public void DisableRagdoll()
    {
        Hold();
        foreach (var trigger in activeTriggers)
            trigger.OrNone()?.Enabled = true;
    }

    public void CheckVisibility()
    {
        if (ragdollPelvisRigid == null || CameraMove.Instance?.target.OrNone() is not { } target)
            return;
        isVisibled = Vector3.Distance(target.Position, ragdollPelvisRigid.Position) < visibilityDistance;
        ragdollContainer.OrNone()?.SetActive(isVisibled);
    }

    protected override void FrameStep()
    {
        var now = Time.SinceLoad;
        if (useAnimation && !ragdollActivated && now > animInterval && NeedsClip())
        {
            AddAnimation();
            animInterval = now + 0.3;
        }
        if (now <= checkVisibilityInterval)
            return;
        checkVisibilityInterval = now + 1 + Chance.Range(0, 0.2f);
        CheckVisibility();
    }

    private bool NeedsClip() =>
        animationComponent != null
        && (!animationComponent.IsPlaying || animationComponent[lastAnimationName] is { NormalisedTime: < 0.5f });

    protected override void TriggerBegan(Collider other)
    {
        if (!ragdollActivated && other.Object.Layer == RearWheelDrive.CarLayerValue)
            TryActivateRagdoll();
    }

    public void TryActivateRagdoll()
    {
        if (ragdollActivated)
            return;
        EnableRagdoll();
        if (useAnimation)
            animationComponent.OrNone()?.Stop();
        Destroy(rigidBody);
        Destroy(triggerCollider);
        OnRagdollActivated.Raise();
    }

    public void EnableRagdoll() => Release();
}
