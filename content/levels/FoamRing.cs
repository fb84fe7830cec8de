namespace GameContent;

/// <summary>Rings of foam that run outward from a vehicle that fell into the sea, and weaker ones after them while that rocks.</summary>
internal sealed class FoamRing : Component
{
    /// <summary>Seconds.</summary>
    private const float Life = 1.1f;

    // Across, in metres: wider ones would run behind the number that counts the metres.
    private const float First = 2.3f;
    private const float Last = 3.1f;

    /// <summary>Each ring has so much of the strength of the one before it.</summary>
    private const float Kept = 0.86f;

    /// <summary>Metres: water has fewer corners than foam.</summary>
    private const float AboveWaves = 0.3f;

    private const float Least = 0.3f;

    private MeshRenderer _ring = null!;
    private Material _paint = null!;
    private float _age;
    private float _strength;

    private static Material Paint => ContentStore.Shared("foam ring", static () => SeaThings.FoamPaint(SplashPictures.Ring));

    public static FoamRing Build(SceneBuilder s, SceneObject parent)
    {
        var ring = s.Object("FoamRing", parent, new Vector3(0, AboveWaves, 0));
        var renderer = ring.Add<MeshRenderer>();
        renderer.Show(SeaThings.FoamSheet, Paint);
        (renderer.CastsShadow, renderer.Enabled) = (false, false);
        return ring.Add<FoamRing>();
    }

    public void Play() => Begin(0.75f);

    private void Begin(float strength)
    {
        (_age, _strength) = (0, strength);
        Transform.Position = RearWheelDrive.WorldPos with { Y = Transform.Position.Y };
    }

    protected override void OnCreated()
    {
        _paint = Paint;
        _ring = Get<MeshRenderer>()!;
    }

    protected override void FrameStep()
    {
        _ring.Enabled = _strength > Least;
        if (!_ring.Enabled)
            return;
        var part = _age / Life;
        // Fast at first, as water runs.
        Transform.LocalScale = new Vector3(Maths.Lerp(First, Last, 1 - (1 - part) * (1 - part)));
        _paint.Color = Color.White.WithAlpha(_strength * (1 - part * part));
        if ((_age += Time.Delta) >= Life)
            Begin(_strength * Kept);
    }
}
