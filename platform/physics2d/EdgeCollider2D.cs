namespace Stage;

/// <summary>A line without inside, over whose corners wheels roll without a bump.</summary>
public sealed class EdgeCollider2D : Collider2D
{
    private Vector2[] _points = [new(-0.5f, 0), new(0.5f, 0)];

    /// <summary>In the object's space. Write the whole array to change it.</summary>
    public Vector2[] Points
    {
        get => _points;
        set => Reshape(ref _points, value);
    }

    internal override void Draw(Outline2D outline) => outline.AddLine(_points, Offset);

    internal override void CopySettings(Component original, CopyMap map)
    {
        base.CopySettings(original, map);
        _points = ((EdgeCollider2D)original)._points;
    }
}
