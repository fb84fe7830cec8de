namespace Game;

/// <summary>Activates objects that are inactive in the stored scene.</summary>
public sealed class EnableObjectAtStart : Component
{
    public bool atAwake;
    public SceneObject?[] sceneObjects = [];

    protected override void OnCreated()
    {
        if (atAwake)
            sceneObjects.SetActive(true);
    }

    protected override void OnFirstFrame()
    {
        if (!atAwake)
            sceneObjects.SetActive(true);
    }
}
