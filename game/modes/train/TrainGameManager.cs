namespace Game;

/// <summary>
/// The root of the train scene: selects the level, moves on to the next one, and holds the assets that the other components share.
/// </summary>
public sealed class TrainGameManager : Component
{
    public const string LevelKey = "currentLevel";

    private static TrainGameManager? _instance;

    public enum RailcarType
    {
        notAssigned = -1,
        locomotive = 0,
        flatcar = 1,
        hopper = 2,
        cartransporter = 3,
        tanker = 4,
        passenger = 5,
        gondola = 6,
        boxcar = 7,
        _LENGTH = 8,
    }

    public enum CargoType
    {
        none = -1,
        coal = 0,
        sand = 1,
        wood = 2,
        car = 3,
        fuel = 4,
        passengers = 5,
        _LENGTH = 6,
    }

    /// <summary>Pictures of the railcars, by type.</summary>
    public Sprite?[] railcarSprites = [];

    /// <summary>Pictures of the cargoes, by type.</summary>
    public Sprite?[] cargoSprites = [];

    /// <summary>Models of the railcars, by type.</summary>
    public SceneObject?[] railcarTemplates = [];

    /// <summary>The player's train, which registers itself here.</summary>
    public TrainContainer? mainTrain;

    /// <summary>Roots of the levels. All are inactive in the scene.</summary>
    public SceneObject?[] levelsObject = [];

    public SceneObject?[] objectsToDisableWhenLoadingUnloading = [];
    public SceneObject?[] objectsToEnableAtLevel0 = [];
    public SceneObject?[] objectsToEnableAtLevel1 = [];
    public CustomIndicator? speedIndicator;
    public CustomIndicator? loadIndicator;
    public CustomIndicator? maxSpeedIndicator;

    /// <summary>Factor of the train's speed, by how heavily it is loaded.</summary>
    public Curve loadToSpeedFactor = Curve.Constant(1);

    public int currentLevelIndex;

    public event Action? OnLevelLoadedEvent;

    public static TrainGameManager? Instance => SceneSingleton.Find(ref _instance);

    private int NextLevelIndex => currentLevelIndex + 1 < levelsObject.Length ? currentLevelIndex + 1 : 0;

    protected override void OnCreated() => LoadLevel(Preferences.Get(LevelKey, 0));

    public void LoadLevel(int levelIndex)
    {
        // Start again at the first level if the saved data comes from a version with more levels.
        if (levelIndex < 0 || levelIndex >= levelsObject.Length)
            levelIndex = 0;
        currentLevelIndex = levelIndex;
        if (levelIndex < levelsObject.Length)
            levelsObject[levelIndex].OrNone()?.SetActive(true);
        if (levelIndex == 0)
            objectsToEnableAtLevel0.SetActive(true);
        else if (levelIndex == 1)
            objectsToEnableAtLevel1.SetActive(true);
        TrainLevelManager.Instance?.InitLevel();
        OnLevelLoadedEvent?.Invoke();
    }

    protected override void FrameStep()
    {
        if (PlayerInput.KeyDown(KeyCode.Escape))
            RestartScene();
    }

    public void CurrentLevelCompleted()
    {
        // Stored now, because the player may close the game before he presses the button that leads to the next level.
        Preferences.Set(LevelKey, NextLevelIndex);
        SfxManager.Instance?.PlaySound(ClipType.fanfare);
        TrainGameTutorial.Instance?.ShowLevelCompletedTutorial(currentLevelIndex);
    }

    public void GoToNextLevel()
    {
        currentLevelIndex = NextLevelIndex;
        RestartScene();
    }

    /// <summary>Starts the current level again, even if it is already completed.</summary>
    public void RestartScene()
    {
        Preferences.Set(LevelKey, currentLevelIndex);
        Scenes.Load(Object.Scene.Name);
    }

    /// <summary>Hides distracting objects while a station is served.</summary>
    public void SetLoadingUnloadingMode(bool state) => objectsToDisableWhenLoadingUnloading.SetActive(!state);

    public Sprite? GetCargoSprite(int cargoType) =>
        cargoType >= 0 && cargoType < cargoSprites.Length ? cargoSprites[cargoType] : null;

    public void RegisterAsMainTrain(TrainContainer train) => mainTrain = train;
}
