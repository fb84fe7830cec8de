namespace Stage;

/// <summary>What fills a quad: a colour or a texture. The texture coordinates of a point are Origin + point * Scale.</summary>
internal struct Brush
{
    public QuadKind Kind;
    public Texture? Picture;
    public GlyphPage? Page;
    public Vector2 Origin;
    public Vector2 Scale;
    public Vector4 Shape;
    public uint Color;

    /// <summary>Stretches a part of the texture, given in texture coordinates, over a rectangle.</summary>
    public void Stretch(Rect over, Rect uv)
    {
        Scale = new Vector2(over.Width == 0 ? 0 : uv.Width / over.Width, over.Height == 0 ? 0 : uv.Height / over.Height);
        Origin = uv.Min - over.Min * Scale;
    }
}
