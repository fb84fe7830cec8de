namespace Stage;

/// <summary>A line without inside, over whose corners wheels roll without a bump.</summary>
public sealed class EdgeCollider2D : Collider2D
{
    private Vector2[] _points = [new(-0.5f, 0), new(0.5f, 0)];
    private float _depth;

    /// <summary>In the object's space. Write the whole array to change it.</summary>
    public Vector2[] Points
    {
        get => _points;
        set => Reshape(ref _points, value);
    }

    /// <summary>
    /// Solid so far on its right, seen along the line. Much that is not round may lie there: each such touch of a bare line costs
    /// memory. 0: bare.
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
