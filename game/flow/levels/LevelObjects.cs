namespace Game;

/// <summary>What a level shows and hides. An object in both lists ends hidden.</summary>
public sealed class LevelObjects
{
    /// <summary>Only tells who reads the list which level it is; the place in the list decides.</summary>
    public int levelIndex;

    public SceneObject?[] enableObjs = [];
    public SceneObject?[] disableObjs = [];
}
