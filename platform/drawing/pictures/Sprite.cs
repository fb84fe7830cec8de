namespace Stage;

/// <summary>A part of a texture with its size in the world: 100 pixels make one unit.</summary>
public sealed class Sprite : EngineObject
{
    public const float PixelsPerUnit = 100;

    /// <param name="pivot">Pivot as a fraction of the size, 0 to 1. Null uses the centre.</param>
    /// <param name="border">
    /// Width of the left, bottom, right and top edge in pixels. These edges keep their size when the sprite is stretched.
    /// </param>
    public Sprite(Texture texture, Vector4? rectangle = null, Vector2? pivot = null, Vector4 border = default)
    {
        Texture = texture;
        Rectangle = rectangle ?? new Vector4(0, 0, texture.Width, texture.Height);
        Pivot = pivot ?? new Vector2(0.5f);
        Border = border;
        Name = texture.Name;
        texture.Wrap = TextureWrap.Clamp;
    }

    public Texture Texture { get; }

    /// <summary>X, y, width and height in pixels, from the lower left corner of the texture.</summary>
    public Vector4 Rectangle { get; }

    public Vector2 Pivot { get; }

    public Vector4 Border { get; }

    /// <summary>Size in pixels.</summary>
    public Vector2 Size => new(Rectangle.Z, Rectangle.W);

    /// <summary>Lower left and upper right corner in texture coordinates.</summary>
    public Vector4 Frame => new(
        Rectangle.X / Texture.Width,
        Rectangle.Y / Texture.Height,
        (Rectangle.X + Rectangle.Z) / Texture.Width,
        (Rectangle.Y + Rectangle.W) / Texture.Height);
}
