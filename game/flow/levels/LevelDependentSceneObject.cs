namespace Game;

/// <summary>An object that is visible only in some levels.</summary>
public sealed class LevelDependentSceneObject : Component
{
    /// <summary>Visibility in each level, starting with the first. In levels without an entry, the object is hidden.</summary>
    public List<bool> sceneObjectActivePerLevelIndex = [];

    protected override void OnFirstFrame()
    {
        var index = LevelSelectController.CurrentLevelIndex;
        Object.SetActive(index < sceneObjectActivePerLevelIndex.Count && sceneObjectActivePerLevelIndex[index]);
    }
}
