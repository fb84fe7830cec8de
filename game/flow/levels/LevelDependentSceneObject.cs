namespace Game;

/// <summary>An object that only some levels have.</summary>
public sealed class LevelDependentSceneObject : Component
{
    /// <summary>Whether the object is there, for each level from the first on; later levels do not have it.</summary>
    public List<bool> sceneObjectActivePerLevelIndex = [];

    protected override void OnFirstFrame()
    {
        var index = LevelSelectController.CurrentLevelIndex;
        Object.SetActive(index < sceneObjectActivePerLevelIndex.Count && sceneObjectActivePerLevelIndex[index]);
    }
}
