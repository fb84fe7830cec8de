/*
 * Builds its outline from two circles joined by a rectangle, lying along whichever axis of the
 * size is longer.
 */
namespace Stage;

/// <summary>A box whose short ends are round.</summary>
public sealed class CapsuleCollider2D : Collider2D
{
    private Vector2 _size = new(1, 2);

    public Vector2 Size
    {
        get => _size;
        set => Reshape(ref _size, value);
    }

    internal override void Draw(Outline2D outline)
    {
        var size = Vector2.Abs(_size);
        var radius = Math.Min(size.X, size.Y) / 2;
        // Offset from the middle to a circle's centre, zero on the shorter axis: size (1, 2) gives
        // radius 0.5 and reach (0, 0.5).
        var reach = size / 2 - new Vector2(radius);
        // With equal sides both circles would coincide and the rectangle would have no area.
        if (reach == Vector2.Zero)
        {
            outline.AddCircle(Offset, radius);
            return;
        }
        outline.AddCircle(Offset - reach, radius);
        outline.AddCircle(Offset + reach, radius);
        var side = reach.X > 0 ? new Vector2(0, radius) : new Vector2(radius, 0);
        outline.AddConvex([Offset - reach - side, Offset + reach - side, Offset + reach + side, Offset - reach + side]);
    }

    internal override void CopySettings(Component original, CopyMap map)
    {
        base.CopySettings(original, map);
        _size = ((CapsuleCollider2D)original)._size;
    }
}
