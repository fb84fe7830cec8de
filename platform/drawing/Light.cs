namespace Stage;

/// <summary>A sun that shines along the object's forward axis, or a lamp with a range.</summary>
public sealed class Light : Component
{
    [Copied] private LightKind _kind;
    [Copied] private Color _color = Color.White;
    [Copied] private float _intensity = 1;
    [Copied] private float _range = 10;

    public LightKind Kind
    {
        get => _kind;
        set => _kind = value;
    }

    public Color Color
    {
        get => _color;
        set => _color = value;
    }

    /// <summary>Linear; may exceed 1.</summary>
    public float Intensity
    {
        get => _intensity;
        set => _intensity = value;
    }

    public float Range
    {
        get => _range;
        set => _range = value;
    }
}
