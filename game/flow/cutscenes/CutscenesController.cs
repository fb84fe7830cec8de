namespace Game;

/// <summary>A short scene between a won run and its result, with its own camera.</summary>
public sealed class CutscenesController : Component
{
    private const string EnabledKey = "GAME_CUTSCENES_ENABLED";
    private const string WavingClip = "Anim";
    private const float FigureHeight = 2;

    private static CutscenesController? _instance;

    public Camera? camera;
    public bool dontDisableCamera;

    /// <summary>Animations that start together with the cutscene.</summary>
    public List<ClipPlayer> animationsToEnable = [];

    /// <summary>Attaches a copy of the character to <see cref="springJoint"/>.</summary>
    public bool useRagdoll;

    public SpringJoint? springJoint;
    public Transform? startRagdollPosition;
    public float duration = 3;
    public float delay = 0.5f;

    /// <summary>Draws a rope from <see cref="startLine"/> to <see cref="endLine"/>.</summary>
    public bool useLine;

    public Transform? startLine;
    public Transform? endLine;
    public bool lookAtCamera;

    /// <summary>Shows a copy of the vehicle's cheering figure in the cutscene, at the position of <see cref="anchor"/>.</summary>
    public bool wavingAnimation;

    public Transform? anchor;

    private LookAtTarget? lookAtTarget;
    private LineRenderer? lineRender;

    /// <summary>The cutscene of the level that was loaded last.</summary>
    public static CutscenesController? Ins => _instance.OrNone();

    public static bool IsPlaying { get; private set; }

    public static bool IsAvailable => Ins is not null && RemoteValue.GetParameter(EnabledKey, true);

    public static bool IsAllowed => GameManager.win;

    protected override void OnCreated()
    {
        _instance = this;
        if (camera != null)
        {
            camera.Object.SetActive(false);
            lookAtTarget = camera.Get<LookAtTarget>();
        }
        foreach (var animation in animationsToEnable)
            animation.Enabled = false;
        if (useLine)
            lineRender = Get<LineRenderer>();
    }

    protected override void OnDestroyed()
    {
        // Don't end the next attempt's cutscene, which may already have replaced this one.
        if (ReferenceEquals(_instance, this))
            IsPlaying = false;
    }

    protected override void FrameStep()
    {
        if (lineRender != null && startLine != null && endLine != null)
            lineRender.SetPoints([startLine.Position, endLine.Position]);
    }

    public void PlayCutscene()
    {
        IsPlaying = true;
        StartRoutine(Play());
    }

    private IEnumerator Play()
    {
        yield return Wait.Seconds(delay);
        SetMainCamera(false);
        Initialize();
        camera.OrNone()?.Object.SetActive(true);
        foreach (var animation in animationsToEnable)
            animation.Enabled = true;
        yield return Wait.Seconds(duration);
        IsPlaying = false;
        if (!dontDisableCamera)
            camera.OrNone()?.Object.SetActive(false);
        SetMainCamera(true);
    }

    private static void SetMainCamera(bool on)
    {
        if (CameraMove.Instance is { } rig && rig.cam != null)
            rig.cam.Enabled = on;
    }

    public void Initialize()
    {
        if (useRagdoll)
            HangRagdoll();
        if (lookAtCamera && lookAtTarget != null)
            lookAtTarget.customTarget = RagdollController.Ins?.ragdollMainRigid.OrNone()?.Transform;
        if (wavingAnimation)
            ShowWavingFigure();
    }

    private void HangRagdoll()
    {
        if (CutscenesTarget.Ins is not { } template || template.ragdoll == null)
            return;
        var body = Copy(template.ragdoll);
        if (body.Below<CutscenesTarget>(inactive: true) is not { } copy)
            return;
        if (copy.pelvis != null && startRagdollPosition != null)
            copy.pelvis.Transform.Position = startRagdollPosition.Position;
        var parts = body.AllBelow<Body>(inactive: true);
        foreach (var part in parts)
            part.Kinematic = false;
        body.Transform.SetParent(null);
        body.SetActive(true);
        foreach (var part in parts)
            part.AddForce(Vector3.UnitY);
        if (springJoint != null)
        {
            springJoint.ConnectedBody = copy.rigidAnchor;
            springJoint.Anchor = Vector3.Zero;
        }
        endLine = copy.rigidAnchor.OrNone()?.Transform;
        HideRagdoll();
        HappyFigure?.SetActive(false);
    }

    private void ShowWavingFigure()
    {
        if (HappyFigure is not { } figure)
            return;
        var copy = Copy(figure, anchor);
        copy.SetActive(true);
        copy.Transform.LocalPosition = Vector3.Zero;
        copy.Transform.Rotation = Maths.LookRotation(-Vector3.UnitZ);
        copy.Get<ClipPlayer>()?.Queue(WavingClip);
        var head = new SceneObject("camera anchor", copy);
        head.Transform.Position = copy.Transform.Position + new Vector3(0, FigureHeight, 0);
        if (CameraMove.Instance is { } rig)
            rig.target = head.Transform;
        if (lookAtTarget != null && lookAtTarget.customTarget == null)
            lookAtTarget.customTarget = copy.Transform;
        figure.SetActive(false);
        HideRagdoll();
    }

    private static SceneObject? HappyFigure => NewCarCounterManager.Instance?.CarScript?.happyEndingObject.OrNone();

    private static void HideRagdoll()
    {
        if (RagdollController.Ins is not { } character)
            return;
        character.ragdollObject.OrNone()?.SetActive(false);
        character.Object.SetActive(false);
    }
}
