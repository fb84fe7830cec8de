namespace Game;

/// <summary>Keeps the objects for this platform and destroys the others.</summary>
public sealed class PlatformEnabler : Component
{
    public SceneObject?[] enableOnIOS = [];
    public SceneObject?[] enableOnAndroid = [];
    public bool destroyOther = true;

    protected override void OnCreated()
    {
        // Switches the object off and on again, so that its components run their enabled steps.
        enableOnAndroid.SetActive(false);
        enableOnAndroid.SetActive(true);
        foreach (var other in enableOnIOS)
            Destroy(other);
    }
}
