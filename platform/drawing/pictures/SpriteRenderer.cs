/*
 * Draws a sprite as one quad and reports its bounds in the world. Bounds and Paint both scale the
 * pixel size to units, put the pivot at the object's origin and apply the world matrix, so they
 * must change together. Flipping only exchanges texture coordinates and leaves the bounds alone.
 */
namespace Stage;

/// <summary>Draws a sprite in the object's xy plane, visible from both sides.</summary>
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
            // The centre relative to the pivot: 200 x 100 pixels with the pivot at (0, 0) give a
            // size of (2, 1) and a centre of (1, 0.5).
            var middle = (new Vector2(0.5f) - sprite.Pivot) * size;
            return new Bounds(new Vector3(middle, 0), new Vector3(size, 0)).Transform(Transform.WorldMatrix);
        }
    }

    internal override void Paint(SoftPass pass, Material? material)
    {
        if (Sprite is not { } sprite || sprite.Texture == null)
            return;
        var look = material is null ? null : MaterialLook.Of(material);
        pass.Begin(look?.Kind ?? ShaderKind.Picture, GpuCopies.Of(sprite.Texture));
        var size = sprite.Size / Sprite.PixelsPerUnit;
        var low = -sprite.Pivot * size;
        var high = low + size;
        var frame = sprite.Frame;
        // Mirrors the picture within the quad, which stays in place even if the pivot is not
        // central.
        if (FlipX)
            (frame.X, frame.Z) = (frame.Z, frame.X);
        if (FlipY)
            (frame.Y, frame.W) = (frame.W, frame.Y);
        ref readonly var world = ref Owner.Transform.WorldRef;
        // The corners go from lower left to upper left, upper right and lower right.
        pass.Quad(
            Vector3.Transform(new Vector3(low, 0), world),
            Vector3.Transform(new Vector3(low.X, high.Y, 0), world),
            Vector3.Transform(new Vector3(high, 0), world),
            Vector3.Transform(new Vector3(high.X, low.Y, 0), world),
            frame,
            Texture.Pack(look is null ? Color : Color * look.Color));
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
