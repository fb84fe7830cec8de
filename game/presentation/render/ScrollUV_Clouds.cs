namespace Game;

/// <summary>Moves clouds at a steady speed.</summary>
public sealed class ScrollUV_Clouds : Component
{
    /// <summary>Slot of the material on the renderer.</summary>
    public int materialIndex;

    /// <summary>Horizontal speed, in texture widths per second.</summary>
    public float horizontalScrollSpeed = 0.25f;

    /// <summary>Vertical speed, in texture heights per second.</summary>
    public float verticalScrollSpeed = 0.25f;
    public bool scrollOnlyNormalTexture;
    public bool scroll = true;

    private Material? _mat;

    protected override void OnFirstFrame()
    {
        _mat = Get<Renderer>()?.Materials[materialIndex];
        Enabled = _mat != null;
    }

    protected override void PhysicsStep()
    {
        if (!scroll || _mat == null)
            return;
        var offset = new Vector2((float)(Time.Now * horizontalScrollSpeed), (float)(Time.Now * verticalScrollSpeed));
        _mat.SetTextureOffset(scrollOnlyNormalTexture ? "_BumpMap" : "_MainTex", offset);
    }

    /// <summary>Stops or continues the movement. Called by events that are set up in the scene.</summary>
    public void DoActivateTrigger() => scroll = !scroll;
}
