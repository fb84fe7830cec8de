namespace Game;

/// <summary>What a level shows and hides. An object in both lists ends hidden.</summary>
public sealed class LevelObjects
{
    /// <summary>For the reader of the list; the place in it decides.</summary>
    public int levelIndex;

    public SceneObject?[] enableObjs = [];
    public SceneObject?[] disableObjs = [];
}
