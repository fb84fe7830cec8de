/*
 * Stores points in an array that can be longer than the line; only the first _count entries are
 * valid. Paint converts them to world space, blends width and colour from start to end, and passes
 * them to Band. The buffer for this is shared by all lines, so one Paint must finish before
 * another begins.
 */
namespace Stage;

/// <summary>Draws a band through points, with its flat side toward the camera.</summary>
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
            // Grows to at least double the length, so adding points one by one rarely reallocates.
            // A lower count keeps the array, and old points reappear if the count rises again.
            if (_count > _points.Length)
                Array.Resize(ref _points, Math.Max(_count, _points.Length * 2));
        }
    }

    /// <summary>The points of the line. Reading an invalid index returns the zero vector, and writing to it has no effect.</summary>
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
        // Must come first, as it makes the array long enough for the copy.
        Count = points.Length;
        points.CopyTo(_points);
    }

    /// <summary>Whether the points are positions in the world. If false, they move with the object.</summary>
    public bool InWorld { get; set; } = true;

    public float StartWidth { get; set; } = 1;

    public float EndWidth { get; set; } = 1;

    public Color StartColor { get; set; } = Color.White;

    public Color EndColor { get; set; } = Color.White;

    /// <summary>Removes points that are no farther than the tolerance from the line through the remaining points.</summary>
    public void Simplify(float tolerance)
    {
        if (_count < 3)
            return;
        var kept = new bool[_count];
        kept[0] = kept[_count - 1] = true;
        Keep(kept, 0, _count - 1, tolerance);
        var left = 0;
        // Moves the kept points forward in place, which works because left never overtakes i.
        for (var i = 0; i < _count; i++)
            if (kept[i])
                _points[left++] = _points[i];
        _count = left;
    }

    /// <summary>
    /// Marks the point farthest from the segment between two kept points, then treats both halves
    /// the same way until no point exceeds the tolerance.
    /// </summary>
    private void Keep(bool[] kept, int from, int to, float tolerance)
    {
        var farthest = tolerance;
        var at = -1;
        var direction = _points[to] - _points[from];
        var length = direction.LengthSquared();
        for (var i = from + 1; i < to; i++)
        {
            // The length is squared, so this is the fraction of the segment at which the point
            // lies. From (0,0) to (4,0), the point (1,2) gives 4 / 16 = 0.25 and a distance of 2.
            // If both ends coincide, the distance to that place counts.
            var along = length == 0 ? 0 : Maths.Clamp01(Vector3.Dot(_points[i] - _points[from], direction) / length);
            var distance = Vector3.Distance(_points[i], _points[from] + direction * along);
            if (distance > farthest)
            {
                farthest = distance;
                at = i;
            }
        }
        if (at < 0)
            return;
        kept[at] = true;
        Keep(kept, from, at, tolerance);
        Keep(kept, at, to, tolerance);
    }

    private static Band.Point[] _band = new Band.Point[64];

    internal override void Paint(SoftPass pass, Material? material)
    {
        if (_count < 2)
            return;
        var tint = Band.Begin(pass, material);
        if (_band.Length < _count)
            _band = new Band.Point[_points.Length];
        ref readonly var world = ref Owner.Transform.WorldRef;
        for (var i = 0; i < _count; i++)
        {
            // Goes by index, not by distance: the second of five points gets 0.25.
            var along = i / (_count - 1f);
            _band[i] = new Band.Point(
                InWorld ? _points[i] : Vector3.Transform(_points[i], world),
                Maths.Lerp(StartWidth, EndWidth, along),
                Texture.Pack(Color.Lerp(StartColor, EndColor, along) * tint));
        }
        Band.Paint(pass, _band.AsSpan(0, _count));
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
            // Added after the transform, because Paint does not scale the width with the object.
            bounds.Expand(Math.Max(StartWidth, EndWidth));
            return bounds;
        }
    }

    internal override void CopySettings(Component original, CopyMap map)
    {
        base.CopySettings(original, map);
        var other = (LineRenderer)original;
        // Copies the array, so that later changes to one line don't affect the other.
        _points = [.. other._points];
        _count = other._count;
        InWorld = other.InWorld;
        StartWidth = other.StartWidth;
        EndWidth = other.EndWidth;
        StartColor = other.StartColor;
        EndColor = other.EndColor;
    }
}
