namespace GameContent;

/// <summary>
/// Shows flying panels and a star around a character who has burst through a wall of panels and comes toward the camera.
/// </summary>
internal sealed class Breakthrough : Component
{
    private const int BitCount = 40;

    /// <summary>How long the star behind the character is visible, in seconds.</summary>
    private const float StarTime = 0.5f;

    private const float StarSize = 3.4f;

    /// <summary>Height of the character's middle above his feet, in metres.</summary>
    private const float MiddleHeight = 0.9f;

    /// <summary>Distance between the character and the star behind him, in metres.</summary>
    private const float StarDistance = 1.6f;

    public FlyingDebris panels = null!;

    public ParticleSystem star = null!;
    public ParticleSystem bits = null!;

    private FallenWinner? _winner;

    /// <param name="wall">An object on the ground where the wall of panels stands.</param>
    /// <param name="colors">The colours of the panels.</param>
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
        burst.panels = FlyingDebris.Build(s, burst.Object, [panel], null);
        burst.star = EffectLooks.Impact(s.Object("Star", burst.Object), Palette.Yellow, StarSize);
        foreach (var part in burst.star.AllBelow<ParticleSystem>())
            part.Look = part.Look with { Life = StarTime };
        burst.bits = DebrisLooks.Chunks(s.Object("Bits", burst.Object), colors);
        return burst;
    }

    public void Play()
    {
        panels.Play(Transform.Position.Y);
        star.Play();
        bits.Emit(BitCount);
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
        if (_winner.OrNone() is not { } winner || Camera.Main is not { } camera)
            return;
        var at = winner.Feet + MiddleHeight * Vector3.UnitY;
        panels.Transform.Position = at;
        star.Transform.Position = camera.Behind(at, StarDistance);
    }
}
