namespace Game;

/// <summary>
/// Lets bones of the character break: time slows down, the body turns transparent, and the broken bone blinks in the
/// skeleton inside it.
/// </summary>
public sealed partial class RagdollSkeleton : Component
{
    private const float MinTimeScale = 0.05f;
    private const float HoldTime = 1.5f;
    private const float BlinkTime = 2;
    private const int ManyInjuries = 4;

    /// <summary>Whether a slow motion has already run in this scene. Set by the code that starts slow motions.</summary>
    public static bool WasSlowMotion;

    // The renderer of the body. Its mesh has one or two material slots.
    public SkinnedMeshRenderer? bodyMesh;
    public Material? bodyStandardMaterial;
    public Material? bodyTransparentMaterial;
    public bool replace2Materials;
    public Material? bodyStandardMaterial2;
    public Material? bodyTransparentMateria2;

    /// <summary>Whether the bones are hidden unless one of them is blinking.</summary>
    public bool disableSkeleton1 = true;
    public Color boneColor = new(0.7830189f, 0.7627897f, 0.6389729f, 1);

    private readonly List<InjuryScript> injuries = [];
    private RagdollController? ragdollController;
    private int injuriesCounter;
    private int activeInjuries;
    private double injuriesDelay;

    public static event Action<BoneTypes>? BoneInjuredEvent;

    /// <summary>Whether broken bones are shown in the body at all.</summary>
    public static bool isSkeleton { get; set; }

    protected override void OnCreated()
    {
        WasSlowMotion = false;
        Object.AllBelow(injuries, inactive: true);
        ragdollController = Get<RagdollController>();
        isSkeleton = true;
        HideInReview();
        QvPluginsBinding.InitializationEvent += HideInReview;
    }

    protected override void OnDestroyed()
    {
        isSkeleton = false;
        QvPluginsBinding.InitializationEvent -= HideInReview;
    }

    private static void HideInReview()
    {
        if (CharacterEditions.SkeletonHiddenInReview.HasCurrent)
            isSkeleton = !QvPluginsBinding.isInReview;
    }

    public void WasInjury(InjuryScript bone)
    {
        if (!Object.Active || !IsAccepted())
            return;
        if (!WasSlowMotion && (!CharacterEditions.SlowMotionIsGranted.HasCurrent || AnimationBeginningGame.SlowMotionEnabled))
            StartSlowMotion();
        WasSlowMotion = true;
        if (bodyMesh == null || CharacterEditions.SkeletonHiddenInReview.HasCurrent && !isSkeleton)
            return;
        bone.isBlinking = true;
        bone.isBroken = true;
        StartRoutine(BlinkigCoro(bone));
        BoneInjuredEvent?.Invoke(bone.boneType);
    }

    /// <summary>Whether another bone may break now. The first few injuries need no minimum speed.</summary>
    private bool IsAccepted()
    {
        var limits = InjuryLimits.Current;
        if (Time.RealNow < injuriesDelay || injuriesCounter >= limits.InScene || activeInjuries == limits.AtOnce)
            return false;
        var speed = ragdollController.OrNone()?.ragdollMainRigid.OrNone()?.Velocity.Length() ?? 0;
        return speed >= limits.Speed || injuriesCounter < limits.AtOnce;
    }

    public void StartSlowMotion() => StartRoutine(SlowMotionCoro());

    private static IEnumerator SlowMotionCoro()
    {
        if (!GameManager.win)
            SfxManager.Instance?.PlaySound(Chance.Value < 0.5f ? ClipType.brokenBone1 : ClipType.brokenBone2);
        var zooms = CharacterEditions.ZoomsAtInjury.HasCurrent;
        if (zooms)
            CameraMove.ZoomIn = 0.4f;
        yield return TimeRamp.Down(MinTimeScale);
        yield return Wait.RealSeconds(HoldTime);
        if (zooms)
            CameraMove.ZoomIn = 1;
        yield return TimeRamp.Up();
    }

    private IEnumerator BlinkigCoro(InjuryScript bone)
    {
        if (!GameManager.win)
            SfxManager.Instance?.PlayRagdollHit(0.5f);
        injuriesCounter++;
        activeInjuries++;
        var look = bone.boneMesh.OrNone()?.Material;
        ShowBody(transparent: true);
        ShowBones(true);
        for (var left = BlinkTime; left > 0 && !GameManager.win;)
        {
            var interval = BlinkInterval(left);
            Paint(look, Color.Red);
            ShowBody(transparent: true);
            yield return Wait.RealSeconds(1.3f * interval);
            Paint(look, boneColor);
            if (GameManager.win)
                break;
            yield return Wait.RealSeconds(interval);
            left -= 2.2f * interval;
        }
        Paint(look, boneColor);
        activeInjuries--;
        if (activeInjuries <= 0)
        {
            ShowBody(transparent: false);
            if (disableSkeleton1)
                ShowBones(false);
        }
        bone.isBlinking = false;
        injuriesDelay = Time.RealNow + (injuriesCounter >= ManyInjuries ? 2 : 1);
    }

    /// <summary>Interval at which a broken bone blinks, in seconds. The bone blinks faster toward the end.</summary>
    internal static float BlinkInterval(float left) => 0.15f - 0.1f * Maths.Clamp01(1 - left / 3);

    private static void Paint(Material? look, Color color)
    {
        look.OrNone()?.Color = color;
    }

    private void ShowBody(bool transparent)
    {
        if (bodyMesh == null)
            return;
        bodyMesh.SharedMaterial = transparent ? bodyTransparentMaterial : bodyStandardMaterial;
        if (replace2Materials)
            SetSecondMaterial(bodyMesh, transparent ? bodyTransparentMateria2 : bodyStandardMaterial2);
    }

    private static void SetSecondMaterial(SkinnedMeshRenderer body, Material? material)
    {
        var slots = body.SharedMaterials;
        if (slots.Length < 2)
            return;
        slots[1] = material;
        body.SharedMaterials = slots;
    }

    private void ShowBones(bool shown)
    {
        foreach (var injury in injuries)
            if (injury != null && injury.boneMesh != null)
                injury.boneMesh.Enabled = shown;
    }
}
