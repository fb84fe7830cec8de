namespace Game;

/// <summary>Shows and hides objects of the main scene for the current level.</summary>
public sealed class LevelObjectsController : Component
{
    /// <summary>Settings of each level, starting with the first. Levels without an entry change nothing.</summary>
    public LevelObjects[] levelObjects = [];

    protected override void OnCreated() => LevelSelectController.LevelLoadedEvent += HandleLevelLoaded;

    protected override void OnDestroyed() => LevelSelectController.LevelLoadedEvent -= HandleLevelLoaded;

    protected override void OnFirstFrame() => Apply();

    private void HandleLevelLoaded(string levelName, bool success, SceneObject[]? rootObjects) => Apply();

    private void Apply()
    {
        var index = LevelSelectController.CurrentLevelIndex;
        if (index >= levelObjects.Length)
            return;
        levelObjects[index].enableObjs.SetActive(true);
        levelObjects[index].disableObjs.SetActive(false);
    }
}
