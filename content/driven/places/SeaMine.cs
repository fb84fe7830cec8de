namespace GameContent;

/// <summary>Hangs in the water. Whoever runs into it loses speed in the blow.</summary>
internal sealed class SeaMine : Component
{
    private const float Radius = 2.4f, Small = 1.7f;

    /// <summary>Nobody is hit who only seems to be.</summary>
    private const float Reach = 1.8f;

    /// <summary>The share of the speed that is left. The first level has fewer of them.</summary>
    private static float Kept => LevelSelectController.CurrentLevelIndex == 0 ? 0.83f : 0.88f;

    /// <summary>Of a usual blast. The eye is near by, and the next ring is to be seen.</summary>
    private const float Puff = 0.45f;

    public SceneObject seen = null!;
    public float size;
    public ParticlesEnabler blast = null!;

    /// <param name="isFirst">Of those above or below a gap: the others are as blue as the water, and one sees at once where it is.</param>
    public static void Put(SceneBuilder s, SceneObject place, bool isFirst)
    {
        var ball = place.Add<SphereCollider>();
        ball.Radius = Reach;
        ball.IsTrigger = true;
        var mine = place.Add<SeaMine>();
        mine.size = isFirst ? Radius : Small;
        mine.seen = s.Put("Mine", ReefThings.Mine(isFirst), Paints.Gloss, place, size: mine.size);
        var turn = mine.seen.Add<RotateConstant>();
        turn.axis1 = Vector3.UnitY;
        turn.angleSpeed = 0.8f;
        mine.blast = FireLooks.Blast(s.Object("Blast", place, default, default, new Vector3(Puff))).Object.Add<ParticlesEnabler>();
    }

    /// <summary>It is only seen smaller.</summary>
    /// <param name="part">Of its size.</param>
    public void Grow(float part) => seen.Transform.LocalScale = new Vector3(part * size);

    protected override void TriggerBegan(Collider other)
    {
        if (!seen.Active || AirThrow.FlierOf(other) is not { } flier)
            return;
        seen.SetActive(false);
        blast.EnableParticles();
        SfxManager.Instance?.PlaySound(ClipType.thunderShort);
        Setback.Strike(flier, Kept);
    }
}
