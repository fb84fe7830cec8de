namespace Game;

// What a scene sets. Curves go over the seconds of the animation.
public sealed partial class AnimatedObject
{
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
}
