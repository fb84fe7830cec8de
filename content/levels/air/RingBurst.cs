namespace GameContent;

/// <summary>
/// The flash of a ring that the vehicle has flown through. It moves along with the vehicle, closes around it and fades.
/// </summary>
internal sealed class RingBurst : Component
{
    private const float Duration = 0.16f;

    /// <summary>
    /// Final size of the flash relative to the ring. A flash that is wider than the frame would only be visible in pieces.
    /// </summary>
    private const float EndSize = 0.5f;

    /// <summary>Maximum opacity of the flash. The player can still see through it.</summary>
    private const float MaxOpacity = 0.5f;

    /// <summary>How fast the flash moves to the vehicle's middle, in metres per second for each metre that is left.</summary>
    private const float FollowRate = 14;

    public MeshRenderer seen = null!;
    public Color color;

    private Material _paint = null!;
    private Body? _flier;
    private float _size;
    private float _age;

    /// <param name="color">Colour of the flash, for meshes without colours of their own.</param>
    public static RingBurst Build(SceneBuilder s, Mesh ring, Color color)
    {
        // This object has no parent, because the ring may be removed before the flash ends.
        var burst = s.Object("RingBurst").Add<RingBurst>();
        burst.seen = burst.Object.Add<MeshRenderer>().Show(ring, Paints.Light);
        burst.seen.CastsShadow = false;
        burst.seen.Enabled = false;
        burst.color = color;
        return burst;
    }

    protected override void OnCreated() => _paint = seen.Material!;

    /// <param name="ring">The visible ring. The flash begins with its place and size.</param>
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
        var part = _age / Duration;
        seen.Enabled = part < 1;
        if (!seen.Enabled)
        {
            _flier = null;
            return;
        }
        Transform.Position = Maths.Lerp(
            Transform.Position + flier.Velocity * Time.Delta,
            flier.Position + Vector3.UnitZ * AirThrow.Ahead,
            FollowRate * Time.Delta
        );
        Transform.LocalScale = new Vector3(_size * Maths.Lerp(1, EndSize, 1 - (1 - part) * (1 - part)));
        _paint.Color = color.WithAlpha(MaxOpacity * (1 - part * part));
    }
}
