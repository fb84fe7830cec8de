namespace Game;

// The settings of the multiplier gauge, made in the scene. The gauge rotates a pointer if indicatorRotateTrans is set, slides a pointer if
// indicatorMoveTrans is set, and looks like a blender if indicatorBlenderTrans is set.
public sealed partial class MultiplierIndicator
{
    public int[] multiplierValues = [2, 3, 4, 5, 6];
    public int multiplierTypeID = 1;

    /// <summary>After this many starts of the gauge, its last multiplier is replaced by the special one. 0: never.</summary>
    public int specialMultiplierInterval;

    public int specialMultiplierValue = 10;

    /// <summary>Factor of the speed at which the gauge's pointer moves.</summary>
    public float globalAnimSpeed = 1;

    // Factor of the gauge pointer's speed, by its position.
    public Curve animSpeedMultiplierCurve =
        Curve.Flat((0, 1), (0.25f, 1), (0.375f, 2), (0.5f, 5), (0.625f, 2), (0.75f, 1), (1, 1));

    public Curve powerMultiplierIndexCurve = Curve.Flat(
        (0, 0), (0.125f, 1), (0.25f, 2), (0.375f, 3), (0.45f, 4), (0.55f, 3), (0.625f, 2), (0.75f, 1), (0.875f, 0), (1, 0));

    /// <summary>Angle of the gauge's pointer in degrees, by its progress from 0 to 1.</summary>
    public Curve indicatorRotateCurve = Curve.Flat((0, 90), (0.5f, -90), (1, 90));

    /// <summary>Horizontal position of the gauge's pointer, by its progress from 0 to 1.</summary>
    public Curve indicatorMoveCurve = Curve.Flat((0, -200), (0.5f, 200), (1, -200));

    /// <summary>Height of the pointer in a gauge that looks like a blender, by its progress from 0 to 1.</summary>
    public Curve indicatorBlenderMoveYCurve = Curve.Flat((0, 0), (0.5f, -450), (1, -900));

    /// <summary>Which field of the gauge is lit, by the pointer's progress. 0 is the first field, 1 the last.</summary>
    public Curve indicatorAlphaTargetCurve = Curve.Flat((0, 0), (0.5f, 1), (1, 0));

    /// <summary>Selects the multiplier by the pointer's position.</summary>
    public bool useSimplePositionToPowerIndexConversion;

    /// <summary>Selects the multiplier by the pointer's angle.</summary>
    public bool useSimpleRotationToPowerIndexConversion;

    public Transform? indicatorRotateTrans;
    public Transform? indicatorMoveTrans;
    public Transform? indicatorImagesParent;

    /// <summary>X is the opacity of the weakest field that still glows, Y that of the field at the pointer.</summary>
    public Vector2 minMaxAlpha = new(0.35f, 1);

    /// <summary>Number of fields behind the pointer that still glow.</summary>
    public int fadeOutCount = 3;

    public Transform? indicatorBlenderTrans;
    public bool blenderXAxis;

    /// <summary>For a gauge that looks like a blender: seconds until it appears.</summary>
    public float showBlenderTransDelay = 0.3f;

    /// <summary>For a gauge that looks like a blender: seconds until its strip of multipliers starts to move.</summary>
    public float blenderAnimationDelay;
    public Blender? blender;
    public EndScreenTrainAnim? train;
    public SceneEvent BlenderStartEvent = new();
    public SceneEvent BlenderStopEvent = new();

    /// <summary>Whether the gauge is on the screen that pays for the time away from the game, instead of the result screen.</summary>
    public bool isInofflineEarnings;

    /// <summary>
    /// One position for each multiplier. When the pointer has stopped, it slides to the position of the selected multiplier. If this list
    /// is empty, the pointer stays where it stopped.
    /// </summary>
    public float[] indicatorMoveFinallyPos = [];

    public bool indicatorMoveFinallyOnlyCenter;
    public bool indicatorMoveFinallyUseY;
    public bool dontRestartAnimationAfterCancelOrFailRV;

    /// <summary>Objects that block touches while a video is loading.</summary>
    public SceneObject?[] inputBlockers = [];

    /// <summary>Components that are enabled only while the gauge is switched off.</summary>
    public Component?[] behaviours = [];

    public SceneObject?[] defaultObjects = [];
    public SceneObject?[] indicatorObjects = [];
    public SceneObject?[] enableOnSpecialMultiplier = [];
    public SceneObject?[] disableOnSpecialMultiplier = [];

    public UiText?[] multiplierTexts = [];
    public AnimatedObject?[] multiplierAnims = [];
    public UIRadarTarget?[] radarTargets = [];

    public float multiplierAnimNormalSpeed = 1.5f;
    public AnimatedObject?[] collectAnims = [];
    public AnimatedObject?[] animationsToEnabledWithMultiplierAnim = [];
    public UiText? rewardValueText;
    public bool graduallyChangeRewardValueText;

    public bool useCustomBlenderSounds;
    public SfxPlayHandler? customSoundLoop;
    public ClipType[] customSoundAmbients = [];

    /// <summary>Volume of each of the gauge's sounds, from 0 to 1.</summary>
    public float[] customSoundVolumes = [];

    /// <summary>Minimum and maximum pause between two of the gauge's sounds, in seconds.</summary>
    public Vector2 customAmbientsOffsetMinMax = new(1, 3);

    /// <summary>Lowest and highest pitch of the sounds; 1 is as recorded.</summary>
    public Vector2 customAmbientsPitchMinMax = Vector2.One;
}
