/*
 * Outlines a rectangle centred on Offset, while Reshape ignores non-finite or unchanged sizes and
 * reports others as a shape change.
 */
namespace Stage;

public sealed class BoxCollider2D : Collider2D
{
    private Vector2 _size = Vector2.One;

    public Vector2 Size
    {
        get => _size;
        set => Reshape(ref _size, value);
    }

    internal override void Draw(Outline2D outline)
    {
        // Size may be negative: (-2, 1) gives the same corners as (2, 1).
        var half = Vector2.Abs(_size) / 2;
        outline.AddConvex([Offset - half, Offset + new Vector2(half.X, -half.Y), Offset + half, Offset + new Vector2(-half.X, half.Y)]);
    }

    internal override void CopySettings(Component original, CopyMap map)
    {
        base.CopySettings(original, map);
        _size = ((BoxCollider2D)original)._size;
    }
}
