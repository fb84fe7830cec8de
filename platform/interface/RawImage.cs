namespace Stage;

/// <summary>Shows a texture: the whole image, a part of it, or several copies.</summary>
public sealed class RawImage : Graphic
{
    public Texture? Texture;

    /// <summary>The visible part in texture coordinates. A size above 1 repeats the texture.</summary>
    public Rect UvRect = new(0, 0, 1, 1);

    internal override void Draw(Painter painter, Rect rect)
    {
        // Leaves out a render texture that nothing was drawn into yet.
        if (Texture != null && Texture is not RenderTexture { Target: null })
            painter.Picture(Texture, rect, UvRect, Color);
    }
}
