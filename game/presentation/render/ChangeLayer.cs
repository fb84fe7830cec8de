namespace Game;

/// <summary>Moves its object to another layer after a while.</summary>
public sealed class ChangeLayer : Component
{
    public string newLayer = "";
    public bool unparent;
    public float delay;

    protected override IEnumerator FirstFrameRoutine()
    {
        yield return Wait.Seconds(delay);
        Object.Layer = Layers.Index(newLayer);
        if (unparent)
            Transform.SetParent(null);
    }
}
