/*
 * Describes a box by centre and size; its setters use Reshape, which ignores values that are not
 * finite or not new.
 */
namespace Stage;

public sealed class BoxCollider : Collider
{
    private Vector3 _center;
    private Vector3 _size = Vector3.One;

    public Vector3 Center
    {
        get => _center;
        set => Reshape(ref _center, value);
    }

    public Vector3 Size
    {
        get => _size;
        set => Reshape(ref _size, value);
    }

    /// <summary>
    /// Negative sizes count as positive: (-2, 4, 6) gives half extents (1, 2, 3).
    /// </summary>
    internal override Substance Measure() => Substance.Box(_center, Vector3.Abs(_size) / 2);

    internal override void CopySettings(Component original, CopyMap map)
    {
        base.CopySettings(original, map);
        var other = (BoxCollider)original;
        _center = other._center;
        _size = other._size;
    }
}
