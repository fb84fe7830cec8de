namespace GameContent;

/// <summary>Throws on whoever flies through it, and pays him.</summary>
internal sealed class AirRing : Component
{
    public const float Radius = 3.6f;
    private const int Worth = 120;

    /// <summary>Metres a second.</summary>
    private static readonly Vector3 Push = new(0, 2, 7);

    public static void Build(SceneBuilder s, SceneObject parent)
    {
        var ring = s.Object("Ring", parent);
        ring.AddZone(new Vector3(2 * Radius, 2 * Radius, 1.5f));
        ring.Add<AirRing>();
        var seen = s.Put("Rim", AirThings.Ring, Paints.Gloss, ring);
        var turn = seen.Add<RotateConstant>();
        (turn.axis1, turn.angleSpeed) = (Vector3.UnitZ, 1.5f);
        var gain = ring.Add<CoinsTriggerAdd>();
        gain.pointsToAdd = new PointsRange(Worth, Worth);
        gain.disableOnCollect = [seen];
        gain.showOnCollect = [EffectLooks.Glitter(s.Object("Glitter", ring)).Object.Add<ParticlesEnabler>()];
    }

    protected override void TriggerBegan(Collider other)
    {
        if (!Enabled || other.Above<RearWheelDrive>() is not { afterFirstHit: false } vehicle)
            return;
        Enabled = false;
        vehicle.Rigid.Velocity += Push;
        SfxManager.Instance?.PlaySound(ClipType.boostStart);
    }
}
