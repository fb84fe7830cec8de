namespace Game;

/// <summary>
/// One of two fighters: an animated body, and a ragdoll that takes over after a knock-out. The player controls one fighter with buttons and
/// can upgrade him. The other strikes on his own.
/// </summary>
public sealed partial class FighterController : Component
{
    public enum State
    {
        none = 0,
        idle = 1,
        walking = 2,
        attacking = 3,
        takingDamage = 4,
        dodging = 5,
        block = 6,
    }

    public enum Skin
    {
        bright = 0,
        dark = 1,
        glove_or_shoe = 2,
    }

    private const float PlayerShiftSpeed = 2.1f;
    private const float OpponentShiftSpeed = 2.3f;

    /// <summary>The animated body.</summary>
    public ClipPlayer anim = null!;

    // Strikes of this fighter. The player's buttons alternate between strikes with an even and an odd index, so that left and right punches
    // take turns.
    public AnimationInfo[] hitAnimInfo = [];
    public AnimationInfo[] hit2AnimInfo = [];
    public AnimationInfo[] dodgeAnimInfo = [];
    public AnimationInfo[] damageAnimInfo = [];
    public AnimationInfo specialHitAnimInfo = new();
    public AnimationInfo idleAnimInfo = new();
    public AnimationInfo idleWalkAnimInfo = new();
    public AnimationInfo winAnimInfo = new();
    public AnimationInfo blockEnableAnimInfo = new();
    public AnimationInfo blockDisableAnimInfo = new();

    /// <summary>The fighter's opponent. If none is set, he is searched for at the start.</summary>
    public FighterController? targetOpponent;

    /// <summary>Settings of the player's fighter. Not set for the opponent.</summary>
    public FighterParameters? fighterParameters;

    public FighterLifeController fighterHealthController = null!;
    public Skin fighterSkin;

    /// <summary>Whether the fighter strikes without the player's input.</summary>
    public bool autoPlay;

    /// <summary>Seconds until the first strike of a fighter who strikes on his own.</summary>
    public float startAutoPlayDelay = 1.5f;

    /// <summary>
    /// Chance that this fighter dodges, from 0 to 1. <see cref="FighterParameters"/> changes this value for the player's opponent,
    /// depending on the player's upgrades.
    /// </summary>
    public float autoDodgeChance = 0.5f;

    /// <summary>Distance in metres below which the fighter steps back.</summary>
    public float optimalDistanceMin = 1.6f;

    /// <summary>Distance in metres above which the fighter steps closer.</summary>
    public float optimalDistanceMax = 2.1f;

    /// <summary>Speed of the fighter's steps, in metres per second.</summary>
    public float optimalDistanceShiftSpeed = 2.2f;

    /// <summary>Reach of the fighter's strikes, in metres.</summary>
    public float distanceRange = 2.3f;

    // How fast a hit pushes the fighter back.
    public float damageShiftSpeed = 1;
    public float damageShiftDistance = 0.3f;

    /// <summary>Effects that appear when a strike hits, each with a particle system.</summary>
    public SceneObject[] particlesContainer = [];

    public Transform? blockParticleTrans;
    public AudioClip[] blockClips = [];

    /// <summary>Makes a fighter flinch when he is hit, while his current move continues.</summary>
    public bool useHitShakeAnim = true;

    public AnimationClip? hitShake1AnimClip;

    /// <summary>Animation of a fighter who was hit higher than <see cref="hitShakeSeparationPositionY"/>.</summary>
    public AnimationClip? hitShake2AnimClip;

    /// <summary>Height in metres above which a strike hits the head, and below which it hits the body.</summary>
    public float hitShakeSeparationPositionY = 2.4f;

    /// <summary>The ragdoll, with the same structure as the animated body.</summary>
    public SceneObject ragdollObject = null!;

    public Body ragdollMainRigid = null!;
    public SkinnedMeshRenderer? skinnedMesh;
    public bool useBlendShapes = true;
    public float currentBlendFactor;

    // Moves the fighter with the keys, for testing.
    public bool movingByKeys;
    public bool controlsByKeys;
    public bool shapeByKeys;

    /// <summary>Speed of the fighter when he is moved with the keyboard, in metres per second.</summary>
    public float moveSpeed = 5;

    /// <summary>How much a key press changes the fighter's body shape, in percent.</summary>
    public float changeShapeFactor = 10;

    private readonly List<Transform> ragdollChilds = [];
    private readonly List<Transform> animationChilds = [];
    private readonly List<Body> ragdollChildsRigids = [];
    private AudioSource audioSource = null!;
    private bool isSetUp;
    private bool bypassFirstAutoHit = true;
    private double allowNextAutoPlay;
    private bool forceWinAnim;

    public State state { get; private set; }

    public Transform Trans => Transform;

    public bool IsPlayer => fighterParameters != null;

    /// <summary>The player's fighter, or null in a scene without fights.</summary>
    public static FighterController? FindPlayer() => Search.All<FighterController>().Find(static fighter => fighter.IsPlayer);

    public bool OpponentIsInRange() => targetOpponent != null && DistanceToTarget <= distanceRange;

    private float DistanceToTarget => Vector3.Distance(Trans.Position, targetOpponent!.Trans.Position);

    protected override void OnCreated() => StartRoutine(SetUp());

    private IEnumerator SetUp()
    {
        do
        {
            FindTarget();
            yield return null;
        }
        while (targetOpponent == null);
        ragdollObject.SetActive(false);
        audioSource = Object.Add<AudioSource>();
        AddClips();
        if (useBlendShapes && skinnedMesh != null)
            currentBlendFactor = skinnedMesh.GetWeight(0);
        Collect(ragdollChilds, ragdollObject.Transform);
        Collect(animationChilds, anim.Transform);
        foreach (var limb in ragdollChilds)
        {
            if (limb.Get<Body>() is not { } body)
                continue;
            body.Kinematic = true;
            ragdollChildsRigids.Add(body);
        }
        optimalDistanceShiftSpeed = IsPlayer ? PlayerShiftSpeed : OpponentShiftSpeed;
        isSetUp = true;
        DoIdle();
    }

    private void FindTarget()
    {
        if (targetOpponent == null)
            targetOpponent = Search.All<FighterController>().FindLast(other => other != this);
    }

    private void AddClips()
    {
        foreach (var list in (AnimationInfo[][])[hitAnimInfo, hit2AnimInfo, dodgeAnimInfo, damageAnimInfo])
            foreach (var info in list)
                AddClip(info.animClip);
        AddClip(specialHitAnimInfo.animClip);
        AddClip(idleAnimInfo.animClip);
        AddClip(idleWalkAnimInfo.animClip);
        AddClip(winAnimInfo.animClip);
        AddClip(blockEnableAnimInfo.animClip);
        AddClip(blockDisableAnimInfo.animClip);
        if (!useHitShakeAnim)
            return;
        AddClip(hitShake1AnimClip);
        AddClip(hitShake2AnimClip);
    }

    private void AddClip(AnimationClip? clip)
    {
        if (clip != null)
            anim.AddClip(clip);
    }

    private static void Collect(List<Transform> list, Transform parent)
    {
        for (var i = 0; i < parent.ChildCount; i++)
        {
            var child = parent.Child(i);
            if (child.Name.Contains(RagdollController.EffectMark, StringComparison.Ordinal))
                continue;
            list.Add(child);
            Collect(list, child);
        }
    }

    protected override void FrameStep()
    {
        if (forceWinAnim && !anim.IsPlaying)
        {
            PlayAnimationInfo(winAnimInfo);
            Enabled = false;
            return;
        }
        if (!GameManager.inGameplay || !isSetUp)
            return;
        if (forceQueueBlockAnim)
        {
            forceQueueBlockAnim = false;
            Do(State.block, blockEnableAnimInfo);
        }
        if (shapeByKeys)
            ChangeShape();
        if (targetOpponent == null)
        {
            FindTarget();
            return;
        }
        Trans.LookAt(targetOpponent.Trans.Position);
        if (!blockToKeepOptimalDistance)
            KeepOptimalDistance();
        StepState();
    }

    private void StepState()
    {
        switch (state)
        {
            case State.idle:
                HandleControls();
                if (MoveByKeys())
                    DoWalking();
                else if (!anim.IsPlaying)
                    PlayAnimationInfo(idleAnimInfo);
                break;
            case State.walking:
                if (!MoveByKeys())
                    DoIdle();
                HandleControls();
                if (!anim.IsPlaying)
                    DoIdle();
                break;
            case State.attacking or State.takingDamage or State.dodging when !anim.IsPlaying:
                DoIdle();
                break;
        }
    }

    private void HandleControls()
    {
        if (autoPlay)
            StrikeByItself();
        if (!controlsByKeys)
            return;
        if (PlayerInput.KeyDown(KeyCode.H))
            Button_DoAHit();
        if (PlayerInput.KeyDown(KeyCode.U))
            Button_DoAHit2();
        if (PlayerInput.KeyDown(KeyCode.B))
            Button_DoABlockStart();
        if (PlayerInput.KeyUp(KeyCode.B))
            Button_DoABlockEnd();
    }

    private void StrikeByItself()
    {
        if (forcedHit)
            allowNextAutoPlay = 0;
        if (allowNextAutoPlay >= Time.Now)
            return;
        if (bypassFirstAutoHit)
        {
            bypassFirstAutoHit = false;
            allowNextAutoPlay = Time.Now + startAutoPlayDelay;
            return;
        }
        DoAHit(Chance.Range(0, hitAnimInfo.Length));
        allowNextAutoPlay = startCurrentAnimInfo + Chance.Range(0.01f, 0.15f);
    }

    private bool MoveByKeys() => movingByKeys && Trans.MoveByKeys(moveSpeed);

    private void ChangeShape()
    {
        if (PlayerInput.KeyDown(KeyCode.Z))
            ChangeShape(-changeShapeFactor);
        if (PlayerInput.KeyDown(KeyCode.X))
            ChangeShape(changeShapeFactor);
    }

    private void ChangeShape(float delta)
    {
        if (!useBlendShapes || skinnedMesh == null)
            return;
        currentBlendFactor += delta;
        skinnedMesh.SetWeight(0, currentBlendFactor);
    }

    private void KeepOptimalDistance()
    {
        var step = FightMoves.StepFor(DistanceToTarget, optimalDistanceMin, optimalDistanceMax);
        if (step != 0)
            Trans.Position += Trans.Forward * (step * Time.Delta * optimalDistanceShiftSpeed);
    }
}
