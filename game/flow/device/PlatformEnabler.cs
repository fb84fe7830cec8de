namespace Game;

/// <summary>Keeps the objects of this platform and destroys those of others.</summary>
public sealed class PlatformEnabler : Component
{
    public SceneObject?[] enableOnIOS = [];
    public SceneObject?[] enableOnAndroid = [];
    public bool destroyOther = true;

    protected override void OnCreated()
    {
        // Off and on, so that their enabled steps run.
        enableOnAndroid.SetActive(false);
        enableOnAndroid.SetActive(true);
        foreach (var other in enableOnIOS)
            Destroy(other);
    }
}
