namespace Stage;

/// <summary>A box around something that particles must not cover. Particles in front of it are not drawn.</summary>
public readonly struct Uncovered
{
    /// <summary>
    /// Smallest distance between the middle of a particle and the box, as a fraction of the particle's size. Only the faint edge of the
    /// particle may overlap the box.
    /// </summary>
    private const float Margin = 0.35f;

    private readonly Matrix4x4 _toBox;
    private readonly Vector3 _half;
    private readonly Vector3 _viewer;

    /// <param name="box">The box in the object's local space.</param>
    /// <param name="viewer">Position of the camera in world space.</param>
    public Uncovered(Transform thing, Bounds box, Vector3 viewer)
    {
        Matrix4x4.Invert(thing.WorldMatrix, out _toBox);
        _toBox *= Matrix4x4.CreateTranslation(-box.Center);
        _half = box.Extents;
        _viewer = Vector3.Transform(viewer, _toBox);
    }

    /// <summary>Whether a particle of the given size at this position hides a part of the box.</summary>
    internal bool IsHiddenBy(Vector3 place, float size)
    {
        var half = _half + new Vector3(size * Margin);
        // Finds where the line from the camera to the place enters the box and where it leaves it again, as fractions of that line.
        var offset = Vector3.Transform(place, _toBox) - _viewer;
        var one = (-half - _viewer) / offset;
        var other = (half - _viewer) / offset;
        var first = Vector3.Min(one, other);
        var last = Vector3.Max(one, other);
        var begin = Math.Max(first.X, Math.Max(first.Y, first.Z));
        var end = Math.Min(last.X, Math.Min(last.Y, last.Z));
        return end > Math.Max(begin, 1);
    }
}
