namespace Game;

/// <summary>Activates objects that level builders leave switched off.</summary>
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
