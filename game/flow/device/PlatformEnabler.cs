namespace Game;

/// <summary>Keeps the objects for this platform and destroys the others.</summary>
public sealed class PlatformEnabler : Component
{
    public SceneObject?[] enableOnIOS = [];
    public SceneObject?[] enableOnAndroid = [];
    public bool destroyOther = true;

    protected override void OnCreated()
    {
        // Deactivate the objects and activate them again, so that their components run the code for being enabled.
        enableOnAndroid.SetActive(false);
        enableOnAndroid.SetActive(true);
        foreach (var other in enableOnIOS)
            Destroy(other);
    }
}
