namespace GameContent;

/// <summary>Throws on whoever flies through it, and pays him.</summary>
internal sealed class AirRing : Component
{
    public const float Radius = 3.6f;
    private const float GoldSize = 0.75f;
    private const int Worth = 60;

    /// <summary>Metres a second upward, and a share of the speed forward.</summary>
    private const float Lift = 2.5f;
    private const float Push = 0.14f;

    /// <summary>Seconds for which the pipes spit fire.</summary>
    private const float Burning = 0.6f;

    /// <summary>Of the usual push.</summary>
    public float strength = 1;

    private RearWheelDrive? _thrown;
    private float _burnt;

    /// <param name="swings">To and fro, across the way.</param>
    public static void Build(SceneBuilder s, SceneObject parent, bool isGold, bool swings = false)
    {
        var ring = s.Object("Ring", parent);
        var size = isGold ? GoldSize : 1;
        ring.Transform.LocalScale = new Vector3(size);
        ring.AddZone(new Vector3(2 * Radius, 2 * Radius, 1.5f));
        ring.Add<AirRing>().strength = isGold ? 2 : 1;
        var seen = s.Put("Rim", isGold ? AirThings.GoldRing : AirThings.Ring, isGold ? Paints.Gold : Paints.Gloss, ring);
        var turn = seen.Add<RotateConstant>();
        (turn.axis1, turn.angleSpeed) = (Vector3.UnitZ, isGold ? 4 : 1.5f);
        var gain = ring.Add<CoinsTriggerAdd>();
        var worth = isGold ? 2 * Worth : Worth;
        gain.pointsToAdd = new PointsRange(worth, worth);
        gain.disableOnCollect = [seen];
        gain.showOnCollect = [EffectLooks.Glitter(s.Object("Glitter", ring)).Object.Add<ParticlesEnabler>()];
        if (!swings)
            return;
        var swing = ring.Add<Swaying>();
        (swing.way, swing.period, swing.phase) = (new Vector3(4, 0, 0), 2.4f, Chance.Value);
    }

    protected override void TriggerBegan(Collider other)
    {
        if (!Enabled || _thrown != null || other.Above<RearWheelDrive>() is not { afterFirstHit: false } vehicle)
            return;
        _thrown = vehicle;
        vehicle.Rigid.Velocity += new Vector3(0, Lift, vehicle.Rigid.Velocity.Z * Push) * strength;
        SfxManager.Instance?.PlaySound(ClipType.boostStart);
        Burn(true);
    }

    protected override void FrameStep()
    {
        if (_thrown == null)
            return;
        _burnt += Time.Delta;
        if (_burnt < Burning)
            return;
        Enabled = false;
        if (!_thrown.addFlyingBoost)
            Burn(false);
    }

    private void Burn(bool burns)
    {
        foreach (var flame in _thrown!.boostParticlesOnVehicle)
            flame.Emission = burns;
    }
}
