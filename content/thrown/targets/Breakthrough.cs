namespace GameContent;

/// <summary>
/// Who bursts through a wall of panels has some of them around him, large, and a star behind him as he comes toward the eye.
/// </summary>
internal sealed class Breakthrough : Component
{
    private const int Bits = 40;

    /// <summary>Of the star, and seconds for which it is there.</summary>
    private const float Size = 3.4f;
    private const float Lasts = 0.5f;

    /// <summary>Metres from his feet to his middle, and from there to the star, away from the eye.</summary>
    private const float Middle = 0.9f;
    private const float Behind = 1.6f;

    public FlyingThings panels = null!;

    public ParticleSystem star = null!;
    public ParticleSystem bits = null!;

    private FallenWinner? _winner;

    /// <param name="wall">On the ground.</param>
    /// <param name="colors">Of the panels.</param>
    public static Breakthrough Put(SceneBuilder s, SceneObject wall, Color[] colors)
    {
        var burst = s.Object("Breakthrough", wall).Add<Breakthrough>();
        var panel = new Heap(
            i =>
                s.Shared(
                    $"mesh flying panel {colors[i % colors.Length]}",
                    () => new MeshBuilder().Paint(colors[i % colors.Length]).Box(default, new(1, 1, 0.4f), 0.08f).Build("flying panel")
                ),
            new(1, 1, 0.4f),
            1
        );
        burst.panels = FlyingThings.Build(s, burst.Object, [panel], null);
        burst.star = EffectLooks.Impact(s.Object("Star", burst.Object), Palette.Yellow, Size);
        foreach (var part in burst.star.AllBelow<ParticleSystem>())
            part.Look = part.Look with { Life = Lasts };
        burst.bits = DebrisLooks.Chunks(s.Object("Bits", burst.Object), colors);
        return burst;
    }

    public void Play()
    {
        panels.Play(Transform.Position.Y);
        star.Play();
        bits.Emit(Bits);
        Follow();
    }

    protected override void LateStep()
    {
        if (GameManager.win)
            Follow();
    }

    private void Follow()
    {
        if (_winner == null)
            _winner = Search.First<FallenWinner>();
        if (_winner.OrNone() is not { } winner || Camera.Main is not { } eye)
            return;
        var at = winner.Feet + Middle * Vector3.UnitY;
        panels.Transform.Position = at;
        star.Transform.Position = eye.Behind(at, Behind);
    }
}
