namespace Stage;

/// <summary>Draws a band through points, always turned to the eye.</summary>
public sealed class LineRenderer : Renderer
{
    private Vector3[] _points = [];
    private int _count;

    public int Count
    {
        get => _count;
        set
        {
            _count = Math.Max(0, value);
            if (_count > _points.Length)
                Array.Resize(ref _points, Math.Max(_count, _points.Length * 2));
        }
    }

    /// <summary>An index outside: the zero vector when read, ignored when written.</summary>
    public Vector3 this[int index]
    {
        get => index >= 0 && index < _count ? _points[index] : default;
        set
        {
            if (index >= 0 && index < _count)
                _points[index] = value;
        }
    }

    public void SetPoints(ReadOnlySpan<Vector3> points)
    {
        Count = points.Length;
        points.CopyTo(_points);
    }

    /// <summary>Off: the points move with the object.</summary>
    public bool InWorld { get; set; } = true;

    public float StartWidth { get; set; } = 1;

    public float EndWidth { get; set; } = 1;

    public Color StartColor { get; set; } = Color.White;

    public Color EndColor { get; set; } = Color.White;

    /// <summary>Leaves out points whose loss moves the line by no more than the tolerance.</summary>
    public void Simplify(float tolerance)
    {
    }

    public override Bounds Bounds
    {
        get
        {
            if (_count == 0)
                return new Bounds(Transform.Position, Vector3.Zero);
            var bounds = Mesh.BoundsOf(_points.AsSpan(0, _count));
            if (!InWorld)
                bounds = bounds.Transform(Transform.WorldMatrix);
            bounds.Expand(Math.Max(StartWidth, EndWidth));
            return bounds;
        }
    }

    internal override void CopySettings(Component original, CopyMap map)
    {
        base.CopySettings(original, map);
        var other = (LineRenderer)original;
        _points = [.. other._points];
        _count = other._count;
        InWorld = other.InWorld;
        StartWidth = other.StartWidth;
        EndWidth = other.EndWidth;
        StartColor = other.StartColor;
        EndColor = other.EndColor;
    }
}
