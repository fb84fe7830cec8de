namespace Game;

/// <summary>Moves the texture of a track or belt.</summary>
public sealed class TrackScroll : Component
{
    /// <summary>Horizontal speed, in texture widths per second.</summary>
    public float scrollspeed = 0.5f;

    private Material? _material;

    protected override void OnFirstFrame() => _material = Get<Renderer>()?.Material;

    protected override void FrameStep()
    {
        if (_material == null)
            return;
        var offset = new Vector2((float)(-scrollspeed * Time.Now), 0);
        _material.SetTextureOffset("_MainTex", offset);
        _material.SetTextureOffset("_BumpMap", offset);
    }
}
