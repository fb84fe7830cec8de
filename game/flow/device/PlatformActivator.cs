namespace Game;

/// <summary>An object that only some platforms have.</summary>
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
