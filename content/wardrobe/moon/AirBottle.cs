namespace GameContent;

/// <summary>Hangs on the way of an astronaut, and throws him up and on when he takes it.</summary>
internal sealed class AirBottle : Component
{
    private const float Size = 2.5f;

    /// <summary>Of the ring of light around it.</summary>
    private const float Halo = 2;

    /// <summary>Metres from the camera in which it has none.</summary>
    private const float Far = 17;

    /// <summary>Metres: who seems to touch it has it.</summary>
    private const float Reach = 3.8f;

    /// <summary>Metres a second that a bottle gives.</summary>
    private static readonly Vector3 Push = new(0, 3, 1.5f);

    private CoinsTriggerAdd _gain = null!;

    public static AirBottle Put(SceneBuilder s, SceneObject way, Vector3 at)
    {
        var bottle = s.Object("AirBottle", way, at);
        var seen = s.Put("Model", MoonThings.Bottle(0), Paints.Gloss, bottle, default, new Vector3(0, 0, 24), Size).WithoutShadow();
        var swing = seen.Add<Swaying>();
        swing.turn = new Vector3(0, 24, 10);
        swing.period = 1.8f;
        var halo = s.Put("Halo", NightThings.Hoop(Halo, 0.16f), NightThings.Neon(Palette.Cyan), bottle).WithoutShadow();
        // From near he is to be seen, and what he reaches for.
        halo.Add<ClearView>().near = Far;
        var gain = bottle.Add<CoinsTriggerAdd>();
        gain.pointsToAdd = new PointsRange(20, 20);
        gain.disableOnCollect = [seen, halo];
        gain.showOnCollect = [EffectLooks.Glitter(s.Object("Glitter", bottle)).Object.Add<ParticlesEnabler>()];
        return bottle.Add<AirBottle>();
    }

    protected override void OnCreated() => _gain = Get<CoinsTriggerAdd>()!;

    protected override void FrameStep()
    {
        if (RagdollController.Ins is not { isAloft: true } flier || Vector3.Distance(flier.position, Transform.Position) > Reach)
            return;
        Enabled = false;
        if (_gain.Enabled)
            _gain.Collect(Transform.Position);
        flier.SetWholeRagdollVelocity(flier.velocity with { Y = Math.Max(flier.velocity.Y, 0) } + Push);
        flier.Get<Jets>()?.Count();
        Search.First<SpeedGain>()?.Show(Push.Z);
        SfxManager.Instance?.PlaySound(ClipType.boostStart);
    }
}
