namespace Game;

// What the scene's builder sets. Only the texts of the rewards are required.
public sealed partial class ResultScreenManager
{
    /// <summary>The level advances by its variants.</summary>
    public bool useNextLevelProgressAnim;

    /// <summary>The next level's picture fills with the way done.</summary>
    public bool useSimpleProgressImage;

    // Texts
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

    // What a win and a loss show
    public SceneObject? winObject;
    public SceneObject? failObject;

    /// <summary>Shown for vehicles that earn more.</summary>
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

    // The rows of the count; without the panel of the gems there are none
    public GuiRectAnim? distanceAnim;
    public GuiRectAnim? rewardAnim;
    public GuiRectAnim? bonusAnim;
    public GuiRectAnim? rewardGemsAnim;
    public GuiRectAnim? hiscoreAnim;

    // The bar of the way done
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

    // Buttons and what stands beside them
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

    // The next-level button
    public SceneObject?[] nextLevelNormalContents = [];
    public SceneObject?[] nextLevelVideoContents = [];
    public SceneObject?[] levelIconsObjects = [];
    public Image? nextImageButton;
    public Image? nextImageButtonBackground;
    public UiText? nextImageText;
    public UiText? nextLevelTxt;
    public string goLabelKey = "go";
    public string comingSoonLabelKey = "coming_soon";

    // The count, in seconds
    public bool showAnimations;

    /// <summary>The bar moves even when nothing else does.</summary>
    public bool forceShowProgressBarAnim;

    /// <summary>The needle and the video button come with the distance, not at the end.</summary>
    public bool showMultiplierWithDistance;

    /// <summary>Seconds in which the distance is counted, at most.</summary>
    public float distanceAnimDuration = 0.5f;

    /// <summary>Seconds in which the reward is counted, at most.</summary>
    public float rewardAnimDuration = 0.25f;

    /// <summary>Seconds in which the bonus is counted, at most.</summary>
    public float bonusAnimDuration = 0.25f;

    /// <summary>Seconds in which the gems are counted, at most.</summary>
    public float rewardGemsAnimDuration = 0.25f;

    /// <summary>Seconds from the offer of a video to the button without one.</summary>
    public float COLLECT_BUTTON_DELAY_DEFAULT = 0.75f;

    /// <summary>The share of the bar that fills in a second.</summary>
    public float nextImageButtonSpeed = 0.5f;

    /// <summary>Seconds until the pointer sets out.</summary>
    public float barPointerDelay;

    /// <summary>Seconds that the pointer rests at its end.</summary>
    public float barPointerEndDelay;
}
