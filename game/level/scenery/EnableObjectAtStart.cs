namespace Game;

/// <summary>Switches objects on that level builders leave off.</summary>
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
