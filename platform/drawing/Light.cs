namespace Stage;

/// <summary>A sun that shines along the object's forward axis, or a lamp with limited range.</summary>
public sealed class Light : Component
{
    /// <summary>Colour of the sun on a clear day. Use it with <see cref="SunIntensity"/>.</summary>
    public static readonly Color Sunshine = new(1, 0.952f, 0.868f);

    public const float SunIntensity = 2.25f;

    /// <summary>
    /// Direction of the sun's light. When the camera looks down the course, the sun is behind it and a little to the right.
    /// </summary>
    public static readonly Vector3 SunDirection = new(-0.55f, -0.80f, 0.42f);

    [Copied] private LightKind _kind;
    [Copied] private Color _color = Color.White;
    [Copied] private float _intensity = 1;
    [Copied] private float _range = 10;
    [Copied] private float _radius;
    [Copied] private float _apart = 25;

    /// <summary>Makes this the sun of a clear day.</summary>
    public Light BecomeSun()
    {
        _kind = LightKind.Directional;
        _color = Sunshine;
        _intensity = SunIntensity;
        Transform.Rotation = Maths.LookRotation(SunDirection);
        return this;
    }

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

    /// <summary>Brightness in linear light. It can exceed 1.</summary>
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

    /// <summary>
    /// Radius of a ring-shaped lamp around the z axis. The ring is visible as a reflection on wet ground. 0 for all other lamps.
    /// </summary>
    public float Radius
    {
        get => _radius;
        set => _radius = value;
    }

    /// <summary>Distance between two lamps of a row.</summary>
    public float Apart
    {
        get => _apart;
        set => _apart = value;
    }

    internal override void Entered() => Lights.Add(this);

    internal override void Left() => Lights.Remove(this);
}
