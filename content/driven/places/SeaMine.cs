namespace GameContent;

/// <summary>A mine in the water. Boats that hit it lose speed.</summary>
internal sealed class SeaMine : Component
{
    /// <summary>Radius of the mines directly above and below the gap that boats pass through, in metres.</summary>
    private const float Radius = 2.4f;

    /// <summary>Radius of the mines that are not next to a gap, in metres.</summary>
    private const float SmallRadius = 1.7f;

    /// <summary>
    /// Radius of the area that counts as a hit, in metres. It is smaller than the mine looks, so that near misses don't count.
    /// </summary>
    private const float HitRadius = 1.8f;

    /// <summary>
    /// The share of its speed that a boat loses when it hits a mine. The boat loses more speed in the first level, because that level has
    /// fewer mines.
    /// </summary>
    private static float SpeedLoss => LevelSelectController.CurrentLevelIndex == 0 ? 0.17f : 0.12f;

    /// <summary>Scale of the explosion. It is small, because it is close to the camera and must not hide the next ring.</summary>
    private const float BlastScale = 0.45f;

    public SceneObject seen = null!;
    public float size;
    public ParticlesEnabler blast = null!;
    public Setback setback = null!;

    /// <param name="isFirst">
    /// Boats pass through a gap between the mines. True for the two mines at the gap: the lowest above it and the highest below it. These
    /// two are dark with a red band. All others are as blue as the water, so that players see at once where the gap is.
    /// </param>
    public static void Put(SceneBuilder s, SceneObject place, bool isFirst)
    {
        var ball = place.Add<SphereCollider>();
        ball.Radius = HitRadius;
        ball.IsTrigger = true;
        var mine = place.Add<SeaMine>();
        mine.size = isFirst ? Radius : SmallRadius;
        mine.seen = s.Put("Mine", ReefThings.Mine(isFirst), Paints.Gloss, place, size: mine.size);
        var turn = mine.seen.Add<RotateConstant>();
        turn.axis1 = Vector3.UnitY;
        turn.angleSpeed = 0.8f;
        mine.setback = Setback.Put(place);
        mine.blast = FireLooks.Blast(s.Object("Blast", place, default, default, new Vector3(BlastScale))).Object.Add<ParticlesEnabler>();
    }

    /// <summary>Changes the mine's visible size. Its collider stays as it is.</summary>
    /// <param name="part">The share of the mine's full size, from 0 to 1.</param>
    public void Grow(float part) => seen.Transform.LocalScale = new Vector3(part * size);

    protected override void TriggerBegan(Collider other)
    {
        if (!seen.Active || AirThrow.FlierOf(other) is not { } flier)
            return;
        seen.SetActive(false);
        blast.EnableParticles();
        SfxManager.Instance?.PlaySound(ClipType.thunderShort);
        setback.Strike(flier, SpeedLoss);
    }
}
