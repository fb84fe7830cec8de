namespace GameContent;

/// <summary>Hangs on the way of an astronaut, and fills his pack again when he takes it.</summary>
internal sealed class AirBottle : Component
{
    private const float Size = 3;

    /// <summary>Metres: who seems to touch it has it.</summary>
    private const float Reach = 3.8f;

    private CoinsTriggerAdd _gain = null!;

    public static void Put(SceneBuilder s, SceneObject way, Vector3 at)
    {
        var bottle = s.Object("AirBottle", way, at);
        var seen = s.Put("Model", MoonThings.Bottle(0), Paints.Gloss, bottle, default, new Vector3(0, 0, 24), Size).WithoutShadow();
        var turn = seen.Add<RotateConstant>();
        (turn.axis1, turn.angleSpeed) = (Vector3.UnitY, 2.5f);
        var gain = bottle.Add<CoinsTriggerAdd>();
        (gain.pointsToAdd, gain.disableOnCollect) = (new PointsRange(20, 20), [seen]);
        gain.showOnCollect = [EffectLooks.Glitter(s.Object("Glitter", bottle)).Object.Add<ParticlesEnabler>()];
        bottle.Add<AirBottle>();
    }

    protected override void OnCreated() => _gain = Get<CoinsTriggerAdd>()!;

    protected override void FrameStep()
    {
        if (_gain.Enabled && RagdollController.Ins is { isAloft: true } flier && Vector3.Distance(flier.position, Transform.Position) < Reach)
            _gain.Collect(Transform.Position);
        if (_gain.Enabled)
            return;
        Enabled = false;
        RagdollController.Ins?.Get<Jets>()?.Refill();
    }
}
