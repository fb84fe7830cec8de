namespace Game;

/// <summary>An object that exists only on some platforms.</summary>
public sealed class PlatformActivator : Component
{
    public bool iOS = true;
    public bool Android = true;

    protected override void OnFirstFrame() => Check();

    public void Check()
    {
        if (!Android)
            Destroy(Object);
    }
}
