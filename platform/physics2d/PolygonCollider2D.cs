namespace Stage;

/// <summary>A filled outline of any shape that does not cross itself.</summary>
public sealed class PolygonCollider2D : Collider2D
{
    private Vector2[] _points = [new(0, 0.5f), new(-0.5f, -0.5f), new(0.5f, -0.5f)];

    /// <summary>The corners in the object's space. Write the whole array to change it.</summary>
    public Vector2[] Points
    {
        get => _points;
        set => Reshape(ref _points, value);
    }

    internal override void Draw(Outline2D outline) => outline.AddPolygon(_points, Offset);

    internal override void CopySettings(Component original, CopyMap map)
    {
        base.CopySettings(original, map);
        _points = ((PolygonCollider2D)original)._points;
    }
}
