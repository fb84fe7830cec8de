namespace Game;

// The settings of the result screen, made in the scene. Only the texts of the rewards are required.
public sealed partial class ResultScreenManager
{
    /// <summary>Whether the progress is the number of completed variants of the level, instead of the distance.</summary>
    public bool useNextLevelProgressAnim;

    /// <summary>Whether the picture of the next level also serves as a progress bar.</summary>
    public bool useSimpleProgressImage;

    public UiText? rewardTxt;
    public UiText? bonusTxt;
    public UiText? rewardGemsTxt;
    public UiText? distanceTxt;
    public UiText? hiscoreTxt;
    public UiText? titleTxt;
    public UiText? videoRewardTxt;
    public UiText? videoMultiplierTxt;
    public UiText? earnedVideoRewardTxt;
    public UiText?[] getButtonTxts = [];
    public UiText? distanceLeftText;

    public SceneObject? winObject;
    public SceneObject? failObject;

    /// <summary>Objects that are visible for vehicles that earn more.</summary>
    public SceneObject?[] bonusObjects = [];

    public GuiImageAnim? winImageAnimObject;
    public GuiImageAnim? levelWinBgAnim;
    public GuiRectAnim? startResultScreenAnimation;
    public SceneObject? slappingHero;
    public SceneObject? yellowBar;
    public SceneObject?[] starsReachedObjects = [];
    public AnimatedObject?[] starsAnims = [];
    public Window_Confetti? confetti;
    public SceneObject?[] additionalConfetti = [];
    public ResultPageParticleController? resultPageParticles;

    // Panels that show the amounts being counted up. Gems are shown only if there is a panel for them.
    public GuiRectAnim? distanceAnim;
    public GuiRectAnim? rewardAnim;
    public GuiRectAnim? bonusAnim;
    public GuiRectAnim? rewardGemsAnim;
    public GuiRectAnim? hiscoreAnim;

    public Image? progressBarImageFill;
    public Transform? barPointer;
    public Transform? barPointer0;
    public Transform? barPointer1;
    public SceneObject? barPointerNormal;
    public SceneObject? barPointerCrash;
    public AnimatedObject?[] barStartAnims = [];
    public AnimatedObject?[] barEndAnims = [];
    public Image? barTargetEnabled;
    public LevelVariantBar? levelVariantBar;

    public GuiRectAnim? getButtonAnim;
    public GuiRectAnim? videoButtonAnim;
    public GuiRectAnim? continueButtonAnim;
    public GuiRectAnim? nextLevelAnim;
    public GuiRectAnim? nextLevel2Anim;
    public GuiRectAnim? multiplierContentAnim;
    public GuiRectAnim? videoAdRewardAnim;
    public GuiRectAnim? downGradientAnim;
    public GuiRectAnim?[] superHeroGUI = [];
    public Transform? getButtonTransformDelta;
    public Transform? nextLevelButtonTransformDelta;
    public MultiplierIndicator? multiplierIndicator;
    public Image?[] resultPageGetButtonBgImage = [];

    // The parts of the button that opens the next level:
    public SceneObject?[] nextLevelNormalContents = [];
    public SceneObject?[] nextLevelVideoContents = [];
    public SceneObject?[] levelIconsObjects = [];
    public Image? nextImageButton;
    public Image? nextImageButtonBackground;
    public UiText? nextImageText;
    public UiText? nextLevelTxt;
    public string goLabelKey = "go";
    public string comingSoonLabelKey = "coming_soon";

    // Settings for counting up the amounts. Times are in seconds.
    public bool showAnimations;

    /// <summary>Animates the progress bar even if no other element is animated.</summary>
    public bool forceShowProgressBarAnim;

    /// <summary>
    /// If true, the multiplier gauge and the video button appear when the distance starts to count up. If false, they appear when all
    /// amounts have been counted up.
    /// </summary>
    public bool showMultiplierWithDistance;

    /// <summary>Maximum seconds for counting up the distance.</summary>
    public float distanceAnimDuration = 0.5f;

    /// <summary>Maximum seconds for counting up the reward.</summary>
    public float rewardAnimDuration = 0.25f;

    /// <summary>Maximum seconds for counting up the bonus.</summary>
    public float bonusAnimDuration = 0.25f;

    /// <summary>Maximum seconds for counting up the gems.</summary>
    public float rewardGemsAnimDuration = 0.25f;

    /// <summary>Seconds between the appearance of the video button and that of the button that pays without a video.</summary>
    public float COLLECT_BUTTON_DELAY_DEFAULT = 0.75f;

    /// <summary>How much of the next level's picture fills per second, as a fraction.</summary>
    public float nextImageButtonSpeed = 0.5f;

    /// <summary>Seconds until the pointer of the progress bar starts to move.</summary>
    public float barPointerDelay;

    /// <summary>Seconds that the pointer of the progress bar waits after it has arrived.</summary>
    public float barPointerEndDelay;
}
