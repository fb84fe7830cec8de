namespace Stage;

/// <summary>Quads that are drawn in one call.</summary>
internal struct QuadBatch
{
    public Texture? Picture;
    public GlyphPage? Page;

    /// <summary>Clipping rectangle in screen units.</summary>
    public Rect Clip;

    public int FirstQuad;
    public int Count;
}
