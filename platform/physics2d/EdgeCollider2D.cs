namespace Stage;

/// <summary>An open line. Wheels roll over its corners without a bump.</summary>
public sealed class EdgeCollider2D : Collider2D
{
    private Vector2[] _points = [new(-0.5f, 0), new(0.5f, 0)];
    private float _depth;

    /// <summary>The points of the line in the object's space. Write the whole array to change it.</summary>
    public Vector2[] Points
    {
        get => _points;
        set => Reshape(ref _points, value);
    }

    /// <summary>
    /// Thickness of the solid ground beside the line, on the right when looking from the first point to the last. 0 makes a line without
    /// ground. Ground saves memory: without it, the physics library allocates memory whenever a shape other than a circle touches the line.
    /// </summary>
    public float Depth
    {
        get => _depth;
        set => Reshape(ref _depth, value);
    }

    internal override void Draw(Outline2D outline)
    {
        if (_depth > 0)
            outline.AddGround(_points, Offset, _depth);
        outline.AddLine(_points, Offset);
    }

    internal override void CopySettings(Component original, CopyMap map)
    {
        base.CopySettings(original, map);
        _points = ((EdgeCollider2D)original)._points;
        _depth = ((EdgeCollider2D)original)._depth;
    }
}
