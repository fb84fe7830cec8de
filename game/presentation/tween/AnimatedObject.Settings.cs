namespace Game;

// The settings of an animation, made in the scene. All curves run over the time since its start, in seconds.
public sealed partial class AnimatedObject
{
    /// <summary>
    /// Waits one frame before it stores the object's original pose. Objects that are created during the game have no final position before
    /// that.
    /// </summary>
    public bool delayInitForInstantiateObjects;

    public bool canDelayInitForInstantiateObjects = true;

    public float speed = 1;

    /// <summary>Factor of the object's animated movement, rotation and scaling.</summary>
    public float globalCurveMultiplier = 1;
    public bool showOnEnableDisable;
    public bool startOnlyWhenNotPlaying;
    public bool animateWhenDisabled;

    /// <summary>Length of the animation in seconds. If it loops, it then starts again.</summary>
    public float animDuration = 2;
    public bool useRandomDeltaStartTime;

    /// <summary>Playback starts this many seconds into the animation.</summary>
    public float deltaStartTime;
    public bool loop;

    /// <summary>
    /// Ignores slow motion and pauses of the game while playing forward. Backward playback always follows the game's time.
    /// </summary>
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

    /// <summary>Rotation of the animated object about each axis over time, in degrees.</summary>
    public Curve rotationCurveAdd = Curve.Flat((0, 0), (2, 0));
    public float rotationCurveMultiplier = 1;

    /// <summary>Time offset of the rotation about each axis, so that the axes don't move together.</summary>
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

    /// <summary>Opacity of the animated object over time, from 0 to 1.</summary>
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

    /// <summary>Switches objects on and off over time. They are on while the value is at least 0.5.</summary>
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

    /// <summary>The explosion takes place when this curve reaches 0.5.</summary>
    public Curve explosionStateCurve = Step();

    public SceneEvent OnAnimationStartEvent = new();
    public SceneEvent OnAnimationEndEvent = new();
    public SceneEvent OnAnimationRevertStartEvent = new();
    public SceneEvent OnAnimationRevertEndEvent = new();
}
