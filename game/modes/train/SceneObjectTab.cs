namespace Game;

/// <summary>Scene objects that are shown together.</summary>
public sealed class SceneObjectTab
{
    public SceneObject?[] sceneObjects = [];
}
