namespace Game;

/// <summary>Drives position, rotation, scale, alpha, an on-off state and an explosion from curves over one animation time.</summary>
public sealed class AnimatedObject : Component
{
    public bool delayInitForInstantiateObjects;
    public bool canDelayInitForInstantiateObjects = true;
    public float speed = 1;
    public float globalCurveMultiplier = 1;
    public bool showOnEnableDisable;
    public bool startOnlyWhenNotPlaying;
    public bool animateWhenDisabled;
    public float animDuration = 2;
    public bool useRandomDeltaStartTime;
    public float deltaStartTime;
    public bool loop;
    public bool useIndependentTime;
    public Transform?[] additionalTransforms = [];
    public AnimatedObject?[] animsToEnableDisable = [];

    public bool usePosition;
    public bool useOppositePosition;
    public Curve xPositionCurveAdd = Curve.Flat((0, 0), (2, 0));
    public Curve yPositionCurveAdd = Curve.Flat((0, 0), (2, 0));
    public float positionCurveMultiplier = 1;
    public Transform? lastLocalPositionPoint;

    public bool useRotation;
    public bool useRotateX;
    public bool useRotateY;
    public bool useRotateZ = true;
    public bool useOppositeRotation;
    public bool useRadomAxisRotation;
    public Curve rotationCurveAdd = Curve.Flat((0, 0), (2, 0));
    public float rotationCurveMultiplier = 1;
    public Vector3 axisRandomizer = Vector3.One;

    public bool useScale;
    public bool useOppositeScale;
    public bool useScaleX = true;
    public bool useScaleY = true;
    public bool useScaleZ = true;
    public Curve scaleCurve = Curve.Line(0, 0, 2, 1);
    public float scaleCurveMultiplier = 1;

    public bool useAlpha;
    public bool useOppositeAlpha;
    public Curve alphaCurve = Curve.EaseInOut(0, 0, 2, 1);
    public float alphaCurveMultiplier = 1;
    public Transform? spriteRenderersParent;
    public bool useCanvasGroup;

    public bool useObjectState;
    public SceneObject? stateObject;
    public SceneObject? stateObjectOpposite;
    public Curve stateCurve = Step();

    public bool useExplosionState;
    public Transform? explosionPositionObject;
    public bool explostionAlsoKinematics = true;
    public bool explostionUnparentObjects = true;
    public bool explostionSetConvex;
    public Body?[] explosionThrowObjects = [];
    public float explosionForce = 10000;
    public float explosionRadius = 10;
    public Curve explosionStateCurve = Step();

    public SceneEvent OnAnimationStartEvent = new();
    public SceneEvent OnAnimationEndEvent = new();
    public SceneEvent OnAnimationRevertStartEvent = new();
    public SceneEvent OnAnimationRevertEndEvent = new();

    public float Speed { get => speed; set => speed = value; }

    public float GlobalCurveMultiplier { get => globalCurveMultiplier; set => globalCurveMultiplier = value; }

    public bool ShowOnEnableDisable { get => showOnEnableDisable; set => showOnEnableDisable = value; }

    public bool AnimateWhenDisabled { get => animateWhenDisabled; set => animateWhenDisabled = value; }

    public float AnimDuration => animDuration;

    public float DeltaStartTime { get => deltaStartTime; set => deltaStartTime = value % animDuration; }

    public bool Loop { get => loop; set => loop = value; }

    public float PositionCurveMultiplier { get => positionCurveMultiplier * globalCurveMultiplier; set => positionCurveMultiplier = value; }

    public float RotationCurveMultiplier { get => rotationCurveMultiplier * globalCurveMultiplier; set => rotationCurveMultiplier = value; }

    public float ScaleCurveMultiplier { get => scaleCurveMultiplier * globalCurveMultiplier; set => scaleCurveMultiplier = value; }

    public float AlphaCurveMultiplier { get => alphaCurveMultiplier; set => alphaCurveMultiplier = value; }

    public bool isAnimating { get; set; }

    public bool isReversing { get; set; }

    public void Enable() => Enable(false, 0);

    public void Enable(float animTime) => Enable(false, animTime);

    public void Enable(bool revers) => Enable(revers, 0);

    public void EnableRewers() => Enable(true, 0);

    public void EnableRewers(float animTime) => Enable(true, animTime);

    public void Enable(bool revers, float startAnimTime)
    {
    }

    public void Disable() => Disable(false);

    public void Disable(bool setStartPos)
    {
    }

    public void SetStartPosition()
    {
    }

    public void SetEndPosition()
    {
    }

    public void EnableLoop() => loop = true;

    public void DisableLoop() => loop = false;

    public void ClampAnimTime()
    {
    }

    public void CollectAnimsToEnableDisableFromChilds()
    {
    }

    public void CollectObjectStateFromChilds()
    {
    }

    private static Curve Step() => Curve.Flat((0, 0), (0.5f, 0), (0.51f, 1), (2, 1));
}
