namespace GameContent;

/// <summary>
/// A rider who races against the player. The player catches up, bumps into the rival for more speed and coins, and throws the rival off
/// course.
/// </summary>
internal abstract class Rival : Component
{
    private const int Reward = 30;

    /// <summary>
    /// Half width of the zone in which a player bumps into a rival, in metres. The zone is wide, because steering isn't precise.
    /// </summary>
    private const float BumpHalfWidth = 1.9f;

    /// <summary>
    /// Height of the zone in which a player bumps into a rival, in metres. The zone is high, so that it also includes a player who has
    /// jumped off his bike and flies above it.
    /// </summary>
    private const float BumpHeight = 7;

    /// <summary>When a rival is thrown off his bike, he flies up at this speed, in metres per second.</summary>
    protected const float ThrowUp = 8;

    /// <summary>When a rival is thrown off his bike, he flies sideways at this speed, in metres per second.</summary>
    private const float ThrowSideways = 6;

    /// <summary>Spin of a rival who is thrown off his bike, in degrees per second.</summary>
    private const float ThrowSpin = 400;

    /// <summary>How fast a thrown rival comes to rest on the ground, per second.</summary>
    private const float GroundDrag = 3;

    /// <summary>How far a thrown rival tilts to lie on its side, in degrees.</summary>
    private const float LyingRoll = 78;

    private Vector3 _speed;
    private float _spin, _roll;
    private bool _isOff;

    protected Transform Rider { get; private set; } = null!;

    /// <param name="size">How much larger than life the rival is drawn.</param>
    protected static T Put<T>(SceneBuilder s, SceneObject parent, Vector3 at, CarShape bike, Vector3[] pose, float size = 1)
        where T : Rival, new()
    {
        var rival = s.Object("Rival", parent, at);
        var seen = s.Object("Bike", rival, scale: new Vector3(size));
        seen.Add<MeshRenderer>().Show(Bikes.Whole(bike), Paints.Gloss, Paints.Glass);
        DriverSeat.AddFigure(s, seen, bike.Seat, bike.Rider with { Pose = pose });
        var bump = AirThrow.Put(s, rival, new Vector3(2 * BumpHalfWidth, BumpHeight, 2.6f));
        bump.lift = 0;
        bump.push = 0.05f;
        bump.min = 2;
        bump.sound = ClipType.carHit1;
        bump.AddRush(s, bike.Paint, 2);
        var gain = bump.Object.Add<CoinsTriggerAdd>();
        gain.pointsToAdd = new PointsRange(Reward, Reward);
        // A coin shows that it pays to bump into the rival.
        var coin = s.Put("Coin", Things.Coin, Paints.Gold, rival, new Vector3(0, 2.9f, 0), default, 1);
        coin.Add<RotateConstant>().axis1 = Vector3.UnitY;
        gain.disableOnCollect = [coin];
        return bump.Object.Add<T>();
    }

    /// <summary>Moves the rival until the player bumps into it.</summary>
    protected abstract void Ride(RearWheelDrive player);

    /// <summary>Speed at which a rival is thrown ahead, as a fraction of the player's speed.</summary>
    protected virtual float ThrowSpeedShare => 0.9f;

    protected virtual float GroundAt(float z) => 0;

    protected void ThrowOff(Vector3 speed, float spin = 0)
    {
        _isOff = true;
        _speed = speed;
        _spin = spin;
    }

    protected override void OnCreated() => Rider = Transform.Parent!;

    protected override void TriggerBegan(Collider other)
    {
        if (_isOff || AirThrow.FlierOf(other) is not { } player)
            return;
        var side = Math.Sign(Rider.Position.X - player.Position.X);
        ThrowOff(new Vector3(side * ThrowSideways, ThrowUp, player.Velocity.Z * ThrowSpeedShare), -side * ThrowSpin);
    }

    protected override void FrameStep()
    {
        if (NewCarCounterManager.Instance?.CarScript is not { } player)
            return;
        if (_isOff)
            Fall();
        else
            Ride(player);
    }

    private void Fall()
    {
        var at = Rider.Position + _speed * Time.Delta;
        _speed.Y += PhysicsWorld.Gravity.Y * Time.Delta;
        _roll += _spin * Time.Delta;
        var ground = GroundAt(at.Z);
        if (at.Y < ground)
        {
            at.Y = ground;
            _speed = (_speed with { Y = 0 }) * MathF.Exp(-GroundDrag * Time.Delta);
            _spin = 0;
            _roll = LyingRoll;
        }
        Rider.Position = at;
        Rider.Rotation = Maths.FromEuler(0, 0, _roll);
    }
}
