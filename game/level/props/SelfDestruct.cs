namespace Game;

public sealed class SelfDestruct : Component
{
    /// <summary>Lifetime of the object in seconds, or 0 for no limit.</summary>
    public float selfdestruct_in = 4;

    protected override void OnFirstFrame()
    {
        if (selfdestruct_in != 0)
            Destroy(Object, selfdestruct_in);
    }
}
