namespace GameContent;

/// <summary>What is left of a ring that somebody has come through: it goes along with him, closes around him and fades.</summary>
internal sealed class RingBurst : Component
{
    private const float Seconds = 0.16f;

    /// <summary>Times its size. Whatever is wider than the picture would only be seen in pieces.</summary>
    private const float Closed = 0.5f;

    /// <summary>What lies behind it is seen through it.</summary>
    private const float Strength = 0.5f;

    /// <summary>Of the way to his middle, each second.</summary>
    private const float Rate = 14;

    public MeshRenderer seen = null!;
    public Color color;

    private Material _paint = null!;
    private Body? _flier;
    private float _size;
    private float _age;

    /// <param name="color">Of a mesh that has none; others are white.</param>
    public static RingBurst Build(SceneBuilder s, Mesh ring, Color color)
    {
        // Not below the ring, which may be gone before it.
        var burst = s.Object("RingBurst").Add<RingBurst>();
        burst.seen = burst.Object.Add<MeshRenderer>().Show(ring, Paints.Light);
        burst.seen.CastsShadow = false;
        burst.seen.Enabled = false;
        burst.color = color;
        return burst;
    }

    protected override void OnCreated() => _paint = seen.Material!;

    /// <param name="ring">As it was seen.</param>
    public void Begin(Transform ring, Body flier)
    {
        _flier = flier;
        _size = ring.Scale.X;
        _age = 0;
        Transform.Position = ring.Position;
        seen.Enabled = true;
    }

    protected override void FrameStep()
    {
        if (_flier.OrNone() is not { } flier)
            return;
        _age += Time.Delta;
        var part = _age / Seconds;
        seen.Enabled = part < 1;
        if (!seen.Enabled)
        {
            _flier = null;
            return;
        }
        Transform.Position = Maths.Lerp(
            Transform.Position + flier.Velocity * Time.Delta,
            flier.Position + Vector3.UnitZ * AirThrow.Ahead,
            Rate * Time.Delta
        );
        Transform.LocalScale = new Vector3(_size * Maths.Lerp(1, Closed, 1 - (1 - part) * (1 - part)));
        _paint.Color = color.WithAlpha(Strength * (1 - part * part));
    }
}
