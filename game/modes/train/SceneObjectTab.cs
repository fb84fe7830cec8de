namespace Game;

/// <summary>Scene objects that are shown and hidden together.</summary>
public sealed class SceneObjectTab
{
    public SceneObject?[] sceneObjects = [];
}
