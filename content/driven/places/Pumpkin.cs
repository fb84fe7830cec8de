namespace GameContent;

/// <summary>
/// Soft and springy: whoever comes down on it is thrown on, and loses speed. One with a face gives him more; the last one throws
/// toward the target.
/// </summary>
internal sealed class Pumpkin : Component
{
    private const float Height = 4.4f;
    private const float Width = 10.5f;

    private const float SignHeight = 8.5f;

    /// <summary>What a bus pushes away that has come down before it: the faster it is, the farther.</summary>
    private const float Core = 3;
    private const float CoreMass = 2200;

    /// <summary>Metres a second upward.</summary>
    private const float Hop = 10;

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
        speed = speed with { Y = Hop, Z = speed.Z + gain };
        patch.faces += counts ? 1 : 0;
        vehicle.Rigid.Velocity = isLast ? ThrowToTarget(vehicle.Rigid.Position, speed) : speed;
        squash.Play();
        SfxManager.Instance?.PlaySound(ClipType.bounceCartoon);
        if (!counts)
            return;
        PipeFire.Feed(vehicle);
        Search.First<FaceScore>()?.Show(patch);
        if (!isLast)
            Search.First<SpeedGain>()?.Show(gain);
    }

    /// <summary>Who has not earned the whole way comes down before the target.</summary>
    private Vector3 ThrowToTarget(Vector3 from, Vector3 speed)
    {
        if (SceneTarget.Ins.OrNone() is not { } target)
            return speed;
        var way = Bullseye.MiddleOf(target) - from;
        var pull = -PhysicsWorld.Gravity.Y;
        var share = patch.Earned;
        patch.isShort = share < 1;
        var seconds = share < 1 ? (Hop + MathF.Sqrt(Hop * Hop + 2 * pull * from.Y)) / pull : way.Z / Math.Max(speed.Z, 1);
        return share < 1
            ? speed with { Z = Math.Min(speed.Z, share * way.Z / seconds) }
            : speed with { Y = way.Y / seconds + pull / 2 * seconds };
    }
}
