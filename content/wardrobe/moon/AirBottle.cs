namespace GameContent;

/// <summary>Hangs on the way of an astronaut, and fills his pack again when he takes it.</summary>
internal sealed class AirBottle : Component
{
    private const float Size = 2.5f;

    /// <summary>Of the ring of light around it.</summary>
    private const float Halo = 2;

    /// <summary>Metres from the eye in which it has none.</summary>
    private const float Far = 17;

    /// <summary>Metres: who seems to touch it has it.</summary>
    private const float Reach = 3.8f;

    // Metres a second: how steeply who is below it can rise to it, with and without fuel, and how fast it comes down to where he
    // can, not lower than that many metres.
    private const float Climb = 4.5f;
    private const float EmptyClimb = 2.5f;
    private const float Descent = 7;
    private const float Lowest = 5;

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
        if (_gain.Enabled && RagdollController.Ins is { isAloft: true } flier)
        {
            ComeWithinReach(flier);
            if (Vector3.Distance(flier.position, Transform.Position) < Reach)
                _gain.Collect(Transform.Position);
        }
        if (_gain.Enabled)
            return;
        Enabled = false;
        RagdollController.Ins?.Get<Jets>()?.Refill();
    }

    private void ComeWithinReach(RagdollController flier)
    {
        var at = Transform.Position;
        var isEmpty = flier.Get<Jets>() is { IsEmpty: true };
        // Who only holds learns nothing from it.
        if (isEmpty && PlayerInput.PointerHeld)
            return;
        var climb = isEmpty ? EmptyClimb : Climb;
        var highest = Math.Max(flier.position.Y + climb * (at.Z - flier.position.Z) / Math.Max(flier.velocity.Z, 1), Lowest);
        if (at.Z > flier.position.Z + Reach && at.Y > highest)
            Transform.Position = at with { Y = Math.Max(at.Y - Descent * Time.Delta, highest) };
    }
}
