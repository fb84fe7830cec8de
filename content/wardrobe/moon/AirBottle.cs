namespace GameContent;

/// <summary>A bottle of air that throws an astronaut up and forward when he takes it.</summary>
internal sealed class AirBottle : Component
{
    private const float Size = 2.5f;

    /// <summary>Radius of the ring of light around an air bottle, in metres.</summary>
    private const float HaloRadius = 2;

    /// <summary>The ring of light around an air bottle is hidden when the camera is nearer than this, in metres.</summary>
    private const float HaloHideDistance = 17;

    /// <summary>
    /// Distance within which an astronaut takes the bottle, in metres. It is large, so that a bottle that seems to be touched counts.
    /// </summary>
    private const float TakeDistance = 3.8f;

    /// <summary>Velocity that a bottle adds to the astronaut who takes it, in metres per second.</summary>
    private static readonly Vector3 Push = new(0, 4, 3.5f);

    private CoinsTriggerAdd _gain = null!;

    public static AirBottle Put(SceneBuilder s, SceneObject parent, Vector3 at)
    {
        var bottle = s.Object("AirBottle", parent, at);
        var seen = s.Put("Model", MoonThings.Bottle(0), Paints.Gloss, bottle, default, new Vector3(0, 0, 24), Size).WithoutShadow();
        var swing = seen.Add<Swaying>();
        swing.turn = new Vector3(0, 24, 10);
        swing.period = 1.8f;
        var halo = s.Put("Halo", NightThings.Hoop(HaloRadius, 0.16f), NightThings.Neon(Palette.Cyan), bottle).WithoutShadow();
        // Hides the ring near the camera: otherwise it would cover the astronaut and the bottle.
        halo.Add<ClearView>().near = HaloHideDistance;
        var gain = bottle.Add<CoinsTriggerAdd>();
        gain.pointsToAdd = new PointsRange(20, 20);
        gain.disableOnCollect = [seen, halo];
        gain.showOnCollect = [EffectLooks.Glitter(s.Object("Glitter", bottle)).Object.Add<ParticlesEnabler>()];
        return bottle.Add<AirBottle>();
    }

    protected override void OnCreated() => _gain = Get<CoinsTriggerAdd>()!;

    protected override void FrameStep()
    {
        if (RagdollController.Ins is not { isAloft: true } flier || Vector3.Distance(flier.position, Transform.Position) > TakeDistance)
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
