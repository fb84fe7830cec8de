namespace Game;

public sealed partial class LevelSelectController
{
    /// <summary>One level in the list. Two levels can use the same scene with a different <see cref="levelVersion"/>.</summary>
    public sealed class LevelSettings
    {
        public string sceneName = "";
        public string editorSceneName = "";

        /// <summary>Identifies the level in all saved data, independent of its position in the list.</summary>
        public int prefsID;

        public Sprite? sprite;
        public float gravity = -9.81f;
        public SceneObject? customLightObject;
        public int levelVersion;
        public string? forcedHero;
        public SuperheroParameters superHeroParameters = new();
        public string? forcedHeroIOS;
        public Color ambientColor = new(0.6588235f, 0.6588235f, 0.6588235f);
        public Material? skyboxMaterial;
        public bool freezeRotationAtJump;
        public float freezeRotationDelay = 1;
        public float rotateAfterFreezeFactor = 1;
        public bool useWideRotateAfterFreezeFactor;
        public float wideRotateAfterFreezeFactor;

        /// <summary>Length of the level in units of 500 metres.</summary>
        public float progressBarScale = 1;

        public float disableAutorotationCameraFactor = 0.33f;
        public float upBoostScaleFactor = 1;
        public FogSettings fogSettings = new();
        public bool enableCarLights;
        public Curve allUpgradesMultiplier = Curve.Line(0, 1, 200, 1);
        public int predefinedEngineLevel;
        public int predefinedBoostLevel;
        public bool movingTarget;
        public bool useFovTargetCurve;
        public Curve fovTargetCurve = DefaultFovCurve();
        public bool useInputAngularVelocity;
        public float inputAngularVelocitySpeed = 0.033f;
        public float inputAngularVelocityLimit = 0.25f;
        public float inputMaxRot = 335;
        public float boostMultiplierPerLevel = 1;
        public float coinBonusMultiplierPerLevel = 1;

        public string GetSceneName() => sceneName;

        /// <summary>The vehicle's boost in this level is multiplied by this factor. A remote value can replace the factor.</summary>
        public float BoostMultiplierPerLevel
        {
            get
            {
                Instance?.ReadLevelSettingsRemoteValues();
                return boostMultiplierPerLevel;
            }
            set => boostMultiplierPerLevel = value;
        }

        /// <summary>The coins earned in this level are multiplied by this factor. A remote value can replace the factor.</summary>
        public float CoinBonusMultiplierPerLevel
        {
            get
            {
                Instance?.ReadLevelSettingsRemoteValues();
                return coinBonusMultiplierPerLevel;
            }
            set => coinBonusMultiplierPerLevel = value;
        }

        public static Curve DefaultFovCurve() => new(
            new CurveKey(0, 140, 0, 0, 0.33f, 0.66f),
            new CurveKey(0.6f, 120, -85, -85, 0.25f, 0.33f),
            new CurveKey(1, 90, -20, 0, 0.5f, 0.33f));
    }
}
