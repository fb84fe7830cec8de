namespace Game;

// What the scene's builder sets. Which of the transforms are there decides the presentation.
public sealed partial class MultiplierIndicator
{
    public int[] multiplierValues = [2, 3, 4, 5, 6];
    public int multiplierTypeID = 1;

    /// <summary>Takes the last value's place at every so many starts of an indicator; 0 for never.</summary>
    public int specialMultiplierInterval;

    public int specialMultiplierValue = 10;
    public float globalAnimSpeed = 1;

    // By the pointer's place
    public Curve animSpeedMultiplierCurve =
        Curve.Flat((0, 1), (0.25f, 1), (0.375f, 2), (0.5f, 5), (0.625f, 2), (0.75f, 1), (1, 1));

    public Curve powerMultiplierIndexCurve = Curve.Flat(
        (0, 0), (0.125f, 1), (0.25f, 2), (0.375f, 3), (0.45f, 4), (0.55f, 3), (0.625f, 2), (0.75f, 1), (0.875f, 0), (1, 0));

    public Curve indicatorRotateCurve = Curve.Flat((0, 90), (0.5f, -90), (1, 90));
    public Curve indicatorMoveCurve = Curve.Flat((0, -200), (0.5f, 200), (1, -200));
    public Curve indicatorBlenderMoveYCurve = Curve.Flat((0, 0), (0.5f, -450), (1, -900));
    public Curve indicatorAlphaTargetCurve = Curve.Flat((0, 0), (0.5f, 1), (1, 0));

    /// <summary>The index follows the moved pointer's coordinate.</summary>
    public bool useSimplePositionToPowerIndexConversion;

    /// <summary>The index follows the needle's angle.</summary>
    public bool useSimpleRotationToPowerIndexConversion;

    public Transform? indicatorRotateTrans;
    public Transform? indicatorMoveTrans;
    public Transform? indicatorImagesParent;
    public Vector2 minMaxAlpha = new(0.35f, 1);
    public int fadeOutCount = 3;

    public Transform? indicatorBlenderTrans;
    public bool blenderXAxis;
    public float showBlenderTransDelay = 0.3f;
    public float blenderAnimationDelay;
    public Blender? blender;
    public EndScreenTrainAnim? train;
    public SceneEvent BlenderStartEvent = new();
    public SceneEvent BlenderStopEvent = new();

    /// <summary>The page of the offline earnings, which has no video button of the result page.</summary>
    public bool isInofflineEarnings;

    /// <summary>Where a stopped pointer rests, for each value; empty: where it stopped.</summary>
    public float[] indicatorMoveFinallyPos = [];

    public bool indicatorMoveFinallyOnlyCenter;
    public bool indicatorMoveFinallyUseY;
    public bool dontRestartAnimationAfterCancelOrFailRV;

    /// <summary>Catch touches while a video is fetched.</summary>
    public SceneObject?[] inputBlockers = [];

    /// <summary>On only while the indicator is off.</summary>
    public Component?[] behaviours = [];

    public SceneObject?[] defaultObjects = [];
    public SceneObject?[] indicatorObjects = [];
    public SceneObject?[] enableOnSpecialMultiplier = [];
    public SceneObject?[] disableOnSpecialMultiplier = [];

    // One for each value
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
    public float[] customSoundVolumes = [];
    public Vector2 customAmbientsOffsetMinMax = new(1, 3);
    public Vector2 customAmbientsPitchMinMax = Vector2.One;
}
