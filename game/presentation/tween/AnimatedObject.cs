namespace Game;

/// <summary>Drives position, rotation, scale, alpha, an on-off state and an explosion from curves over one animation time.</summary>
public sealed class AnimatedObject : Component
{
    private const float Soon = 0.001f;
    private const double OneFrame = 1 / 60.0;

    /// <summary>An object made at run time gets its place a frame later; its rest pose is taken then.</summary>
    public bool delayInitForInstantiateObjects;

    public bool canDelayInitForInstantiateObjects = true;

    /// <summary>Seconds of the animation in one second.</summary>
    public float speed = 1;

    /// <summary>Factor of all motion, turning and scaling.</summary>
    public float globalCurveMultiplier = 1;
    public bool showOnEnableDisable;
    public bool startOnlyWhenNotPlaying;
    public bool animateWhenDisabled;

    /// <summary>Seconds until it ends or begins again.</summary>
    public float animDuration = 2;
    public bool useRandomDeltaStartTime;

    /// <summary>Seconds into the animation at which it begins.</summary>
    public float deltaStartTime;
    public bool loop;

    /// <summary>Plays forward on unscaled time; reverse always follows the time scale.</summary>
    public bool useIndependentTime;

    public Transform?[] additionalTransforms = [];
    public AnimatedObject?[] animsToEnableDisable = [];

    public bool usePosition;
    public bool useOppositePosition;

    /// <summary>Way to the side over the seconds of the animation.</summary>
    public Curve xPositionCurveAdd = Curve.Flat((0, 0), (2, 0));

    /// <summary>Way up over the seconds of the animation.</summary>
    public Curve yPositionCurveAdd = Curve.Flat((0, 0), (2, 0));
    public float positionCurveMultiplier = 1;
    public Transform? lastLocalPositionPoint;

    public bool useRotation;
    public bool useRotateX;
    public bool useRotateY;
    public bool useRotateZ = true;
    public bool useOppositeRotation;
    public bool useRadomAxisRotation;

    /// <summary>Degrees about each axis over the seconds of the animation.</summary>
    public Curve rotationCurveAdd = Curve.Flat((0, 0), (2, 0));
    public float rotationCurveMultiplier = 1;

    /// <summary>Where in the turning each axis begins, so that they don't go together.</summary>
    public Vector3 axisRandomizer = Vector3.One;

    public bool useScale;
    public bool useOppositeScale;
    public bool useScaleX = true;
    public bool useScaleY = true;
    public bool useScaleZ = true;

    /// <summary>Size over the seconds of the animation.</summary>
    public Curve scaleCurve = Curve.Line(0, 0, 2, 1);
    public float scaleCurveMultiplier = 1;

    public bool useAlpha;
    public bool useOppositeAlpha;

    /// <summary>Opacity over the seconds of the animation, from 0 to 1.</summary>
    public Curve alphaCurve = Curve.EaseInOut(0, 0, 2, 1);
    public float alphaCurveMultiplier = 1;
    public Transform? spriteRenderersParent;
    public bool useCanvasGroup;
    public CanvasGroup? canvasGroup;
    public SpriteRenderer?[] spriteRenderers = [];
    public TextMesh?[] textMeshes = [];

    public bool useObjectState;
    public SceneObject? stateObject;
    public SceneObject? stateObjectOpposite;

    /// <summary>At least 0.5 while the objects are on, over the seconds of the animation.</summary>
    public Curve stateCurve = Step();
    public Graphic?[] graphics = [];

    public bool useExplosionState;
    public Transform? explosionPositionObject;
    public bool explostionAlsoKinematics = true;
    public bool explostionUnparentObjects = true;
    public bool explostionSetConvex;
    public Body2D?[] explosionThrowObjects2D = [];
    public Body?[] explosionThrowObjects = [];
    public CarPart?[] explosionThrowCarParts = [];

    /// <summary>Push in the middle of the explosion.</summary>
    public float explosionForce = 10000;

    /// <summary>Metres that the explosion reaches.</summary>
    public float explosionRadius = 10;

    /// <summary>At least 0.5 once it has gone off, over the seconds of the animation.</summary>
    public Curve explosionStateCurve = Step();

    public SceneEvent OnAnimationStartEvent = new();
    public SceneEvent OnAnimationEndEvent = new();
    public SceneEvent OnAnimationRevertStartEvent = new();
    public SceneEvent OnAnimationRevertEndEvent = new();

    private bool isReady;
    private Vector3 defPos;
    private Vector3 defRot;
    private Vector3 defScale;
    private int additionalTransformsLength;
    private bool wasReversing;
    private float animTime;
    private bool? lastObjectState;
    private bool? lastExplosionState;

    public float Speed { get => speed; set => speed = value; }

    public float GlobalCurveMultiplier { get => globalCurveMultiplier; set => globalCurveMultiplier = value; }

    public bool ShowOnEnableDisable { get => showOnEnableDisable; set => showOnEnableDisable = value; }

    public bool AnimateWhenDisabled { get => animateWhenDisabled; set => animateWhenDisabled = value; }

    public float AnimDuration => animDuration;

    public float DeltaStartTime { get => deltaStartTime; set => deltaStartTime = InCycle(value); }

    /// <summary>Switched off in mid-play, the running cycle goes to its end.</summary>
    public bool Loop
    {
        get => loop;
        set
        {
            if (loop == value)
                return;
            loop = value;
            if (!value)
                ClampAnimTime();
        }
    }

    public float PositionCurveMultiplier { get => positionCurveMultiplier * globalCurveMultiplier; set => positionCurveMultiplier = value; }

    public float RotationCurveMultiplier { get => rotationCurveMultiplier * globalCurveMultiplier; set => rotationCurveMultiplier = value; }

    public float ScaleCurveMultiplier { get => scaleCurveMultiplier * globalCurveMultiplier; set => scaleCurveMultiplier = value; }

    public float AlphaCurveMultiplier { get => alphaCurveMultiplier; set => alphaCurveMultiplier = value; }

    public bool isAnimating { get; set; }

    public bool isReversing { get; set; }

    private static Curve Step() => Curve.Flat((0, 0), (0.5f, 0), (0.51f, 1), (2, 1));

    private float InCycle(float time) => animDuration > 0 ? time % animDuration : 0;

    private void Init()
    {
        if (isReady)
            return;
        isReady = true;
        isAnimating = false;
        defPos = Transform.LocalPosition;
        defRot = Transform.LocalEuler;
        defScale = Transform.LocalScale;
        additionalTransformsLength = additionalTransforms.Length;
        axisRandomizer = new Vector3(RandomPhase(), RandomPhase(), RandomPhase());
        if (useRandomDeltaStartTime)
            deltaStartTime = Chance.Range(0, animDuration);
        if (lastLocalPositionPoint != null)
        {
            xPositionCurveAdd.SetLastValue(lastLocalPositionPoint.LocalPosition.X);
            yPositionCurveAdd.SetLastValue(lastLocalPositionPoint.LocalPosition.Y);
        }
        if (useAlpha)
            FindAlphaTargets();
        if (useObjectState)
            FindStateGraphics();
        SetAnimation(deltaStartTime);
    }

    private float RandomPhase() => Chance.Range(0.05f, 0.95f * animDuration);

    private void FindAlphaTargets()
    {
        if (spriteRenderersParent != null)
        {
            spriteRenderers = [.. spriteRenderersParent.AllBelow<SpriteRenderer>()];
            textMeshes = [.. spriteRenderersParent.AllBelow<TextMesh>()];
            useCanvasGroup = false;
        }
        else if (canvasGroup == null)
        {
            useCanvasGroup = true;
            canvasGroup = Get<CanvasGroup>() ?? Object.Add<CanvasGroup>();
        }
    }

    /// <summary>All below, without what the state objects show and hide by themselves.</summary>
    private void FindStateGraphics()
    {
        var found = AllBelow<Graphic>();
        found.RemoveAll(graphic => IsBelow(graphic, stateObject) || IsBelow(graphic, stateObjectOpposite));
        graphics = [.. found];
    }

    private static bool IsBelow(Graphic graphic, SceneObject? root) =>
        root != null && (graphic.Object == root || graphic.Transform.IsBelow(root.Transform));

    protected override void OnEnabled() => BecomeActive();

    private void BecomeActive()
    {
        if (delayInitForInstantiateObjects && canDelayInitForInstantiateObjects)
        {
            canDelayInitForInstantiateObjects = false;
            if (!isReady)
            {
                CallLater(BecomeActive, OneFrame);
                return;
            }
        }
        else
        {
            Init();
        }
        if (showOnEnableDisable)
            Enable();
    }

    protected override void OnDisabled()
    {
        if (showOnEnableDisable)
            Disable(!(useObjectState && (Object == stateObject || Object == stateObjectOpposite)));
        else if (isAnimating && !animateWhenDisabled)
            Disable(false);
    }

    public void Enable() => Enable(false, 0);

    public void Enable(float animTime) => Enable(false, animTime);

    public void Enable(bool revers) => Enable(revers, 0);

    public void EnableRewers() => Enable(true, 0);

    public void EnableRewers(float animTime) => Enable(true, animTime);

    public void Enable(bool revers, float startAnimTime)
    {
        Init();
        if (startOnlyWhenNotPlaying && isAnimating && isReversing == revers)
            return;
        if (useObjectState && !Object.ActiveSelf)
            Object.SetActive(true);
        var goesOn = isAnimating && startAnimTime < Soon;
        isReversing = revers;
        // Turned round in mid-play, the time is mirrored and the pose does not jump.
        if (goesOn && revers)
        {
            animTime = wasReversing ? 0 : animDuration - animTime;
        }
        else if (goesOn && wasReversing)
        {
            animTime = animDuration - animTime;
        }
        else
        {
            isAnimating = true;
            animTime = deltaStartTime + startAnimTime;
        }
        if (!revers)
            wasReversing = false;
        foreach (var child in animsToEnableDisable)
            child.OrNone()?.Enable(revers, 0);
        (revers ? OnAnimationRevertStartEvent : OnAnimationStartEvent).Raise();
        if (revers)
            wasReversing = true;
    }

    public void Disable() => Disable(false);

    public void Disable(bool setStartPos)
    {
        isAnimating = false;
        isReversing = false;
        foreach (var child in animsToEnableDisable)
            child.OrNone()?.Disable(false);
        if (setStartPos)
            SetStartPosition();
    }

    public void SetStartPosition() => Stand(deltaStartTime, true);

    public void SetEndPosition() => Stand(animDuration, false);

    private void Stand(float time, bool atStart)
    {
        Init();
        isAnimating = false;
        isReversing = false;
        wasReversing = false;
        animTime = deltaStartTime;
        // Setting up may have drawn another start offset.
        if (atStart)
            time = deltaStartTime;
        SetAnimation(time);
        foreach (var child in animsToEnableDisable)
            child.OrNone()?.Pose(time);
    }

    /// <summary>A child that was never active takes its rest pose first, or it would lose its place for good.</summary>
    private void Pose(float time)
    {
        Init();
        SetAnimation(time);
    }

    public void EnableLoop() => loop = true;

    public void DisableLoop()
    {
        ClampAnimTime();
        loop = false;
    }

    public void ClampAnimTime() => animTime = InCycle(animTime);

    public void CollectAnimsToEnableDisableFromChilds()
    {
        var found = AllBelow<AnimatedObject>();
        found.Remove(this);
        animsToEnableDisable = [.. found];
    }

    public void CollectObjectStateFromChilds()
    {
        if (Transform.ChildCount > 0)
            stateObject = Transform.Child(0).Object;
        if (Transform.ChildCount > 1)
            stateObjectOpposite = Transform.Child(1).Object;
    }

    protected override void FrameStep()
    {
        if (!isAnimating)
            return;
        animTime += (useIndependentTime && !isReversing ? Time.RealDelta : Time.Delta) * speed;
        if (animTime > animDuration)
        {
            if (!loop)
            {
                End();
                return;
            }
            ClampAnimTime();
        }
        SetAnimation(isReversing ? animDuration - animTime : animTime);
    }

    private void End()
    {
        if (isReversing)
        {
            SetAnimation(deltaStartTime);
            OnAnimationRevertEndEvent.Raise();
        }
        else
        {
            SetAnimation(animDuration);
            OnAnimationEndEvent.Raise();
        }
        Disable(false);
    }

    private void SetAnimation(float time)
    {
        if (usePosition)
            SetPosition(time);
        if (useRotation)
            SetRotation(time);
        if (useScale)
            SetScale(time);
        for (var i = 0; i < additionalTransformsLength; i++)
            CopyPoseTo(additionalTransforms[i]);
        if (useAlpha)
            SetAlpha(time);
        if (useObjectState)
            SetState(stateCurve.At(time) >= 0.5f);
        if (useExplosionState && explosionPositionObject != null)
            SetExplosion(explosionStateCurve.At(time) >= 0.5f);
    }

    private void SetPosition(float time)
    {
        var factor = useOppositePosition ? -PositionCurveMultiplier : PositionCurveMultiplier;
        Transform.LocalPosition = defPos + new Vector3(xPositionCurveAdd.At(time), yPositionCurveAdd.At(time), 0) * factor;
    }

    private void SetRotation(float time)
    {
        var factor = useOppositeRotation ? -RotationCurveMultiplier : RotationCurveMultiplier;
        var euler = defRot;
        if (useRotateX)
            euler.X += rotationCurveAdd.At(AxisTime(axisRandomizer.X, time)) * factor;
        if (useRotateY)
            euler.Y += rotationCurveAdd.At(AxisTime(axisRandomizer.Y, time)) * factor;
        if (useRotateZ)
            euler.Z += rotationCurveAdd.At(AxisTime(axisRandomizer.Z, time)) * factor;
        Transform.LocalEuler = euler;
    }

    private float AxisTime(float phase, float time) => useRadomAxisRotation ? InCycle(phase + time) : time;

    private void SetScale(float time)
    {
        var factor = scaleCurve.At(time) * ScaleCurveMultiplier;
        if (useOppositeScale)
            factor = -factor;
        Transform.LocalScale = new Vector3(
            useScaleX ? factor : defScale.X,
            useScaleY ? factor : defScale.Y,
            useScaleZ ? factor : defScale.Z);
    }

    private void CopyPoseTo(Transform? other)
    {
        if (other == null)
            return;
        if (usePosition)
            other.LocalPosition = Transform.LocalPosition;
        if (useRotation)
            other.LocalRotation = Transform.LocalRotation;
        if (useScale)
            other.LocalScale = Transform.LocalScale;
    }

    private void SetAlpha(float time)
    {
        var alpha = alphaCurve.At(time);
        if (useOppositeAlpha)
            alpha = 1 - alpha;
        alpha *= alphaCurveMultiplier;
        if (useCanvasGroup)
        {
            if (canvasGroup != null)
                canvasGroup.Alpha = alpha;
            return;
        }
        foreach (var sprite in spriteRenderers)
            if (sprite != null)
                sprite.Color = sprite.Color.WithAlpha(alpha);
        foreach (var text in textMeshes)
            if (text != null)
                text.Color = text.Color.WithAlpha(alpha);
    }

    private void SetState(bool on)
    {
        if (lastObjectState == on)
            return;
        lastObjectState = on;
        stateObject.OrNone()?.SetActive(on);
        stateObjectOpposite.OrNone()?.SetActive(!on);
        foreach (var graphic in graphics)
            if (graphic != null)
                graphic.Enabled = on;
    }

    /// <summary>In the side view the far ones get the stronger push.</summary>
    private void Throw(Body2D body, Vector2 centre)
    {
        if (explostionAlsoKinematics)
            body.Kinematic = false;
        if (explostionUnparentObjects)
            body.Transform.SetParent(null);
        body.Simulated = true;
        body.AddForceAt((body.Position - centre) * explosionForce, body.Position, ForceMode.Impulse);
    }

    private void SetExplosion(bool fired)
    {
        if (lastExplosionState == fired)
            return;
        lastExplosionState = fired;
        if (!fired)
            return;
        var centre = explosionPositionObject!.Position;
        foreach (var body in explosionThrowObjects2D)
            if (body != null)
                Throw(body, new Vector2(centre.X, centre.Y));
        foreach (var body in explosionThrowObjects)
        {
            if (body == null)
                continue;
            if (explostionAlsoKinematics)
                body.Kinematic = false;
            if (explostionUnparentObjects)
                body.Transform.SetParent(null);
            body.AddExplosion(explosionForce, centre, explosionRadius);
            if (!explostionSetConvex)
                continue;
            foreach (var collider in body.AllBelow<MeshCollider>(inactive: true))
                collider.Convex = true;
        }
        foreach (var part in explosionThrowCarParts)
        {
            if (part == null)
                continue;
            part.EnableAndGetRigid().OrNone()?.AddExplosion(explosionForce, centre, explosionRadius);
            if (explostionUnparentObjects)
                part.Transform.SetParent(null);
        }
    }
}
