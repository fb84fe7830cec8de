namespace Game;

// Settings of the scene. The curves are over the time of the animation, in seconds.
public sealed partial class AnimatedObject
{
    /// <summary>An object created at run time gets its position one frame later, so its rest pose is stored then.</summary>
    public bool delayInitForInstantiateObjects;

    public bool canDelayInitForInstantiateObjects = true;

    /// <summary>Playback speed.</summary>
    public float speed = 1;

    /// <summary>Factor of all movement, rotation and scaling.</summary>
    public float globalCurveMultiplier = 1;
    public bool showOnEnableDisable;
    public bool startOnlyWhenNotPlaying;
    public bool animateWhenDisabled;

    /// <summary>Length of the animation in seconds. A loop then starts again.</summary>
    public float animDuration = 2;
    public bool useRandomDeltaStartTime;

    /// <summary>Start time within the animation, in seconds.</summary>
    public float deltaStartTime;
    public bool loop;

    /// <summary>Ignores the time scale when playing forward. Backwards, the animation always follows the time scale.</summary>
    public bool useIndependentTime;

    public Transform?[] additionalTransforms = [];
    public AnimatedObject?[] animsToEnableDisable = [];

    public bool usePosition;
    public bool useOppositePosition;

    /// <summary>Horizontal offset over time.</summary>
    public Curve xPositionCurveAdd = Curve.Flat((0, 0), (2, 0));

    /// <summary>Vertical offset over time.</summary>
    public Curve yPositionCurveAdd = Curve.Flat((0, 0), (2, 0));
    public float positionCurveMultiplier = 1;
    public Transform? lastLocalPositionPoint;

    public bool useRotation;
    public bool useRotateX;
    public bool useRotateY;
    public bool useRotateZ = true;
    public bool useOppositeRotation;
    public bool useRadomAxisRotation;

    /// <summary>Rotation about each axis in degrees, over time.</summary>
    public Curve rotationCurveAdd = Curve.Flat((0, 0), (2, 0));
    public float rotationCurveMultiplier = 1;

    /// <summary>Start time of each axis's rotation, so that the axes don't move together.</summary>
    public Vector3 axisRandomizer = Vector3.One;

    public bool useScale;
    public bool useOppositeScale;
    public bool useScaleX = true;
    public bool useScaleY = true;
    public bool useScaleZ = true;

    /// <summary>Size over time.</summary>
    public Curve scaleCurve = Curve.Line(0, 0, 2, 1);
    public float scaleCurveMultiplier = 1;

    public bool useAlpha;
    public bool useOppositeAlpha;

    /// <summary>Opacity over time, from 0 to 1.</summary>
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

    /// <summary>State of the objects over time. They are on while the value is at least 0.5.</summary>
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

    /// <summary>Force at the centre of the explosion.</summary>
    public float explosionForce = 10000;

    /// <summary>Radius of the explosion, in metres.</summary>
    public float explosionRadius = 10;

    /// <summary>The explosion takes place when this reaches 0.5.</summary>
    public Curve explosionStateCurve = Step();

    public SceneEvent OnAnimationStartEvent = new();
    public SceneEvent OnAnimationEndEvent = new();
    public SceneEvent OnAnimationRevertStartEvent = new();
    public SceneEvent OnAnimationRevertEndEvent = new();
}
