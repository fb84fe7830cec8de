namespace GameContent;

/// <summary>
/// Soft and springy: a vehicle that comes down on it bounces on. One with a face adds speed, the others cost some. The last ones
/// bounce higher, up to the target.
/// </summary>
internal sealed class Pumpkin : Component
{
    private const float Height = 4.4f;
    private const float Width = 10.5f;

    private const float SignHeight = 8.5f;

    /// <summary>What a bus pushes away that has come down before it: the faster it is, the farther.</summary>
    private const float Core = 3;
    private const float CoreMass = 2200;

    // Metres a second upward.
    private const float Hop = 10;
    private const float LastHop = 16;

    /// <summary>Of the speed, from one with a face.</summary>
    private const float Gain = 0.03f;

    private const int Worth = 40;

    public bool hasFace, isLast;

    public PumpkinPatch patch = null!;

    public ClipPlayer squash = null!;

    /// <summary>The share of his speed that is left to whoever misses the face.</summary>
    public float kept;

    /// <summary>Side by side. Who comes down between two touches both, and loses or gains speed only once.</summary>
    public Pumpkin[] row = [];

    public static Pumpkin Put(SceneBuilder s, SceneObject parent, Vector3 at, int number, bool hasFace)
    {
        var pumpkin = s.Object("Pumpkin", parent, at);
        var core = s.Object("Core", pumpkin);
        SpringySkin.Put(s, core, hasFace ? HarvestThings.Lantern : HarvestThings.GreatPumpkin, hasFace ? 0 : number * 29 % 50 - 25, Width);
        core.AddSolid(new Vector3(0, Core / 2, 0), new Vector3(Width * 0.8f, Core, Width * 0.6f));
        core.AddBody(CoreMass);
        core.Add<KinematicRigid>().playSoundClips = [ClipType.bush1];
        var skin = s.Object("Bounce", pumpkin);
        skin.AddZone(new Vector3(0, (Core + Height) / 2, 0), new Vector3(Width, Height - Core, Width));
        var bounce = skin.Add<Pumpkin>();
        bounce.hasFace = hasFace;
        bounce.squash = core.Get<ClipPlayer>()!;
        if (hasFace)
        {
            var gain = skin.Add<CoinsTriggerAdd>();
            gain.pointsToAdd = new PointsRange(Worth, Worth);
            gain.disableOnCollect = [RoadThrow.PutSign(s, pumpkin, new Vector3(0, SignHeight, 0))];
        }
        return bounce;
    }

    protected override void TriggerBegan(Collider other)
    {
        if (!Enabled || other.Above<RearWheelDrive>() is not { afterJump: true, afterFirstHit: false } vehicle)
            return;
        var cost = Array.TrueForAll(row, static one => one.Enabled) ? 1 - kept : 0;
        var counts = hasFace && !Array.Exists(row, static one => one is { hasFace: true, Enabled: false });
        Enabled = false;
        var speed = vehicle.Rigid.Velocity;
        var gain = speed.Z * (counts ? Gain : -cost);
        speed = speed with { Y = isLast ? LastHop : Hop, Z = speed.Z + gain };
        patch.faces += counts ? 1 : 0;
        vehicle.Rigid.Velocity = speed;
        squash.Play();
        SfxManager.Instance?.PlaySound(ClipType.bounceCartoon);
        if (gain != 0)
            Search.First<SpeedGain>()?.Show(gain);
        if (!counts)
            return;
        PipeFire.Feed(vehicle);
        Search.First<FaceScore>()?.Show(patch);
    }
}
