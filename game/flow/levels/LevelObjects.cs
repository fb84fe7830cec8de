namespace Game;

/// <summary>Objects that a level shows and hides. An object in both lists is hidden.</summary>
public sealed class LevelObjects
{
    /// <summary>Number of the level, for people who read the list. The game uses the position in the list.</summary>
    public int levelIndex;

    public SceneObject?[] enableObjs = [];
    public SceneObject?[] disableObjs = [];
}
