namespace Game;

/// <summary>
/// The player's character. It rides the vehicle, is thrown off or launched, and ends as a ragdoll. It has two bodies: the
/// animated one, which has this component, and the ragdoll. The other files of this class contain the stages of a run.
/// </summary>
public sealed partial class RagdollController : Component
{
    /// <summary>Text in the names of effects that are attached to a character's bones but are not bones themselves.</summary>
    public const string EffectMark = "CFXM";

    private readonly List<Transform> ragdollChilds = new(32);
    private readonly List<Transform> animationChilds = new(32);
    private readonly List<Body> ragdollChildsRigids = new(16);
    private readonly List<TrailRenderer> trails = [];

    private Body rigid = null!;
    private Collider? collider;
    private Transform? target;
    private ConstantForce? constantForce;
    private bool playJumpAnim;
    private bool playRideLoopAnim;

    private ClipPlayer? Clips => anim.OrNone();

    private static bool IsMarketingBuild => DebugController.GetDebugValue(DebugValueType.MARKETING_BUILD);

    private static bool ShowsTrails => QualityManager.HqEnabledStatic && !IsMarketingBuild;

    protected override void OnCreated()
    {
        _last = this;
        firstHitDone = false;
        rigid = _flier = Get<Body>()!;
        target = Transform;
        if (Clips is { } clips)
            clips.PlayAutomatically = false;
    }

    protected override void OnDestroyed() => CharacterManager.CharacterLoadedEvent -= CharacterLoaded;

    protected override void OnFirstFrame()
    {
        playJumpAnim = HasClip("Jump");
        playRideLoopAnim = HasClip("RideLoop");
        SetUpCameraFPV();
        StopEffects();
        InitKiwaDoGraczaInterval();
        SetPoses();
        collider = Get<BoxCollider>() ?? Get<Collider>();
        if (collider.OrNone() is BoxCollider box && CharacterEditions.MeasuresPoses.HasCurrent)
        {
            colliderSizeFlying = box.Size;
            colliderSizeFalling = box.Size * new Vector3(0.7f, 1, 1);
        }
        SetSolid(false);
        if (CharacterEditions.AlwaysChosen.HasCurrent)
            useCharacterManager = true;
        if (useCharacterManager)
            CharacterManager.CharacterLoadedEvent += CharacterLoaded;
        else
            StartInvoked();
    }

    private void StopEffects()
    {
        Object.AllBelow(trails);
        foreach (var trail in trails)
            trail.Emitting = false;
        SetEmission(particlesAfterJump, false);
        SetEmission(particlesOnInput, false);
    }

    private static void SetEmission(ParticleSystem?[] systems, bool on)
    {
        foreach (var system in systems)
            system.OrNone()?.Emission = on;
    }

    private void SetSolid(bool solid)
    {
        collider.OrNone()?.IsTrigger = !solid;
    }

    public void CharacterLoaded(CharacterContaigner container)
    {
        ragdollObject = container.ragdollObject;
        ragdollMainRigid = container.ragdollMainRigid;
        ragdollChest = container.ragdollChest;
        ragdollHead = container.ragdollHead;
        rearWheelDrive.OrNone()?.GrabAllColliders();
        StartInvoked();
    }

    private void StartInvoked()
    {
        ragdollChilds.Clear();
        animationChilds.Clear();
        ragdollChildsRigids.Clear();
        if (ragdollObject != null)
            CollectChildren(ragdollChilds, ragdollObject.Transform);
        if (Clips is { } clips)
            CollectChildren(animationChilds, clips.Transform);
        rigid.Interpolation = IsMovedByInput ? Interpolation.None : Interpolation.Interpolate;
        foreach (var child in ragdollChilds)
        {
            if (child.Get<Body>() is not { } body)
                continue;
            ragdollChildsRigids.Add(body);
            body.Kinematic = true;
        }
        if (ragdollObject != null && !CharacterEditions.TwoBodiesSeen.HasCurrent)
            ragdollObject.SetActive(false);
        if (ragdollMainRigid != null)
            SetUpMainRigid(ragdollMainRigid);
        if (CharacterEditions.EarlyInput.HasCurrent)
            delayInputAfterStart = 0.5f;
        if (anim == null)
            Enabled = false;
        if (ignoreConstantForce || !CharacterEditions.HasConstantForce.HasCurrent)
            return;
        constantForce = Get<ConstantForce>() ?? Object.Add<ConstantForce>();
        constantForce.Enabled = true;
    }

    /// <summary>
    /// Whether the player's input sets the character's position in every frame. Interpolation by the physics would interfere
    /// with that.
    /// </summary>
    private bool IsMovedByInput =>
        rearWheelDrive.OrNone() is { CanUseRotateOnInput: true } || MathMultiplierController.IsInstanceNotNull || RigidMoveOnInput.CanMove;

    private void SetUpMainRigid(Body main)
    {
        if (vehicleRigid != null && !CharacterEditions.RagdollKeepsRotation.HasCurrent)
            main.Rotation = vehicleRigid.Rotation;
        main.FastMotion = true;
        if (main.Get<AffectOnKinematicRigids>() is null)
        {
            main.Object.Add<AffectOnKinematicRigids>();
            if (CharacterEditions.AllLimbsWakeProps.HasCurrent)
                foreach (var child in ragdollChilds)
                    if (child.Get<AffectOnKinematicRigids>() is null)
                        child.Object.Add<AffectOnKinematicRigids>();
        }
        var sounds = main.Get<RagdollSoundController>() ?? main.Object.Add<RagdollSoundController>();
        sounds.MyRagdollController = this;
        sounds.addHitPoints = CharacterEditions.ImpactsScore.HasCurrent;
    }

    /// <summary>
    /// Collects all descendants of an object, depth first, except effects. Two bodies with the same structure give matching lists.
    /// </summary>
    public void CollectChildren(List<Transform> list, Transform parent)
    {
        for (var i = 0; i < parent.ChildCount; i++)
        {
            var child = parent.Child(i);
            if (IsEffect(child))
                continue;
            list.Add(child);
            CollectChildren(list, child);
        }
    }

    internal static bool IsEffect(Transform child) =>
        child.Name.Contains(EffectMark, StringComparison.Ordinal) || child.Object.Tag.EndsWith(EffectMark, StringComparison.Ordinal);

    protected override void FrameStep()
    {
        if (GameManager.inGameplay)
        {
            if (CharacterEditions.TurnsInFlight.HasCurrent)
                FlyByTouch(Time.Delta);
            else if (CharacterEditions.FliesWithoutTurning.HasCurrent)
                SwitchForcesByTouch();
        }
        else
        {
            PassTime();
        }
        if (CharacterEditions.HasSpeedCap.HasCurrent)
            CapSpeed();
    }

    private bool HasClip(string name) => Clips?[name] is not null;

    private void SetClipSpeed(string name, float speed) => Clips?[name]?.SetSpeedInRealTime(speed);

    /// <summary>Sets the clip to its normal speed in game time, whereas <see cref="SetClipSpeed"/> refers to real time.</summary>
    private void SetPlainClipSpeed(string name)
    {
        if (Clips?[name] is { } clip)
            clip.Speed = 1;
    }

    private void RaiseStartJump()
    {
        onStartJumpActon?.Invoke();
        OnStartJumpEvent?.Invoke();
    }
}
