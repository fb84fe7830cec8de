namespace Game;

/// <summary>Shows the next material when the space key is pressed. For developers.</summary>
public sealed class MaterialSW3 : Component
{
    /// <summary>The materials that are shown in turn. Needs at least one entry.</summary>
    public Material?[] mats = [];

    private Renderer? _renderer;
    private int _nextMat;

    protected override void OnFirstFrame() => _renderer = Get<Renderer>();

    protected override void FrameStep()
    {
        if (PlayerInput.KeyDown(KeyCode.Space))
            nextMaterial();
    }

    public void nextMaterial()
    {
        _renderer.OrNone()?.SharedMaterial = mats[_nextMat];
        _nextMat = (_nextMat + 1) % mats.Length;
    }
}
