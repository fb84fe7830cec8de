/*
 * Holds a sprite with its colour and flips, and derives from the sprite's size and pivot a flat
 * box in world space. Without a sprite the box shrinks to the object's position.
 */
namespace Stage;

/// <summary>Draws a sprite upright in the own xy plane, seen from both sides.</summary>
public sealed class SpriteRenderer : Renderer
{
    private Sprite? _sprite;

    public Sprite? Sprite
    {
        get => _sprite.OrNone();
        set => _sprite = value;
    }

    public Color Color { get; set; } = Color.White;

    public bool FlipX { get; set; }

    public bool FlipY { get; set; }

    public override Bounds Bounds
    {
        get
        {
            if (Sprite is not { } sprite)
                return new Bounds(Transform.Position, Vector3.Zero);
            var size = sprite.Size / Sprite.PixelsPerUnit;
            // The pivot lies at the local origin. For a sprite of 2 by 4 units, pivot (0.5, 0)
            // puts the middle at (0, 2).
            var middle = (new Vector2(0.5f) - sprite.Pivot) * size;
            return new Bounds(new Vector3(middle, 0), new Vector3(size, 0)).Transform(Transform.WorldMatrix);
        }
    }

    internal override void CopySettings(Component original, CopyMap map)
    {
        base.CopySettings(original, map);
        var other = (SpriteRenderer)original;
        _sprite = other._sprite;
        Color = other.Color;
        FlipX = other.FlipX;
        FlipY = other.FlipY;
    }
}
