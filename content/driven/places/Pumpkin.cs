namespace GameContent;

/// <summary>
/// A giant pumpkin that vehicles bounce off. Pumpkins with a face make vehicles faster, the others make them slower. Pumpkins in the last
/// row throw vehicles higher, up to the target.
/// </summary>
internal sealed class Pumpkin : Component
{
    private const float Height = 4.4f;
    private const float Width = 10.5f;

    private const float SignHeight = 8.5f;

    /// <summary>
    /// Height of the solid lower part of a pumpkin, in metres. A bus that lands before the pumpkin pushes this part away.
    /// </summary>
    private const float CoreHeight = 3;

    /// <summary>Mass of the solid lower part of a pumpkin, in kilograms.</summary>
    private const float CoreMass = 2200;

    /// <summary>Upward speed of a vehicle that bounces off a pumpkin, in metres per second.</summary>
    private const float BounceSpeed = 10;

    /// <summary>Upward speed of a vehicle that bounces off a pumpkin in the last row, in metres per second.</summary>
    private const float LastBounceSpeed = 16;

    /// <summary>A vehicle that bounces off a pumpkin with a face gets faster by this fraction of its speed.</summary>
    private const float FaceGain = 0.03f;

    private const int Coins = 40;

    public bool hasFace;
    public bool isLast;

    public PumpkinPatch patch = null!;

    public ClipPlayer squash = null!;

    /// <summary>The share of its speed that a vehicle keeps when it bounces off a pumpkin without a face.</summary>
    public float speedKept;

    /// <summary>
    /// The pumpkins of the same row. A vehicle that lands between two touches both, but gains or loses speed only once.
    /// </summary>
    public Pumpkin[] row = [];

    private TrampolineTrigger _trampoline = null!;

    public static Pumpkin Put(SceneBuilder s, SceneObject parent, Vector3 at, int number, bool hasFace)
    {
        var pumpkin = s.Object("Pumpkin", parent, at);
        var core = s.Object("Core", pumpkin);
        SpringySkin.Put(s, core, hasFace ? HarvestThings.Lantern : HarvestThings.GreatPumpkin, hasFace ? 0 : number * 29 % 50 - 25, Width);
        core.AddSolid(new Vector3(0, CoreHeight / 2, 0), new Vector3(Width * 0.8f, CoreHeight, Width * 0.6f));
        core.AddBody(CoreMass);
        core.Add<KinematicRigid>().playSoundClips = [ClipType.bush1];
        var skin = s.Object("Bounce", pumpkin);
        skin.AddZone(new Vector3(0, (CoreHeight + Height) / 2, 0), new Vector3(Width, Height - CoreHeight, Width));
        // Add `Pumpkin` before `TrampolineTrigger`, because both react to the vehicle in this order. `Pumpkin` first sets how much speed
        // the trampoline gives or takes.
        var bounce = skin.Add<Pumpkin>();
        bounce._trampoline = skin.Add<TrampolineTrigger>();
        bounce._trampoline.trampolinePower = 0;
        bounce._trampoline.ragdollVelocityAfterBounce = new Vector3(0, BounceSpeed, BounceSpeed);
        bounce._trampoline.clipsOnTrigger = [ClipType.bounceCartoon];
        bounce.hasFace = hasFace;
        bounce.squash = core.Get<ClipPlayer>()!;
        if (hasFace)
        {
            var gain = skin.Add<CoinsTriggerAdd>();
            gain.pointsToAdd = new PointsRange(Coins, Coins);
            gain.disableOnCollect = [RoadBooster.PutSign(s, pumpkin, new Vector3(0, SignHeight, 0))];
        }
        return bounce;
    }

    protected override void TriggerBegan(Collider other)
    {
        if (!Enabled || other.Above<RearWheelDrive>() is not { afterJump: true, afterFirstHit: false } vehicle)
            return;
        var cost = Array.TrueForAll(row, static one => one.Enabled) ? 1 - speedKept : 0;
        var counts = hasFace && !Array.Exists(row, static one => one is { hasFace: true, Enabled: false });
        Enabled = false;
        var gain = vehicle.Rigid.Velocity.Z * (counts ? FaceGain : -cost);
        _trampoline.trampolineForwardFactor = gain;
        _trampoline.constantVelocityToAdd = isLast ? LastBounceSpeed : BounceSpeed;
        patch.faces += counts ? 1 : 0;
        squash.Play();
        if (gain != 0)
            Search.First<SpeedGain>()?.Show(gain);
        if (!counts)
            return;
        PipeFire.Feed(vehicle);
        Search.First<FaceScore>()?.Show(patch);
    }
}
