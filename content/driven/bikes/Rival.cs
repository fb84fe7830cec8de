namespace GameContent;

/// <summary>Rides down the same slope as the player, who catches up with him. Whoever bumps into him shoots on, and he is off his line.</summary>
internal sealed class Rival : Component
{
    private const int Worth = 30;

    /// <summary>Metres to each side: nobody steers to the hand's breadth.</summary>
    private const float Reach = 1.9f;

    /// <summary>Metres that he sways to each side, and the way on which he does so once.</summary>
    private const float Sway = 0.8f, Wave = 40;

    // How he is thrown off, in metres and degrees a second.
    private const float Up = 8, Aside = 6, Ahead = 0.9f, Spin = 400;

    /// <summary>How much faster he falls behind than he was caught: who looks back sees them all.</summary>
    private const float Behind = 3;

    /// <summary>How soon he comes to rest on the ground.</summary>
    private const float Drag = 3;

    /// <summary>Degrees that he lies on his side.</summary>
    private const float Lying = 78;

    /// <summary>From the start to the end of the ramp.</summary>
    public Vector3[] slope = [];

    /// <summary>Metres to the side, ahead of the player at the start, and of the way after which that is used up.</summary>
    public float lane, lead, caught;

    private Transform _rider = null!;
    private Vector3 _speed;
    private float _start, _spin, _roll;
    private bool _isOff;

    public static void Put(SceneBuilder s, SceneObject parent, Vector3[] slope, CarShape bike, float lane, float lead, float caught)
    {
        var rival = s.Object("Rival", parent, slope[0] + new Vector3(lane, 0, 0));
        var mesh = s.Shared("mesh rival " + bike.Name, () => new MeshBuilder().Build("rival " + bike.Name, mesh => Icons.AddCar(mesh, bike)));
        var seen = s.Object("Bike", rival);
        seen.Add<MeshRenderer>().Show(mesh, Paints.Gloss, Paints.Glass);
        DriverSeat.AddFigure(s, seen, bike.Seat, bike.Rider);
        var bump = AirThrow.Put(s, rival, new Vector3(2 * Reach, 3, 2.6f));
        (bump.lift, bump.push, bump.least, bump.sound) = (0, 0.05f, 2, ClipType.carHit1);
        bump.AddRush(s, bike.Paint, 2);
        var gain = bump.Object.Add<CoinsTriggerAdd>();
        gain.pointsToAdd = new PointsRange(Worth, Worth);
        // Tells that one wants to come to him.
        var coin = s.Put("Coin", Things.Coin, Paints.Gold, rival, new Vector3(0, 3.1f, 0), default, 1.5f);
        (coin.Add<RotateConstant>().axis1, gain.disableOnCollect) = (Vector3.UnitY, [coin]);
        var one = bump.Object.Add<Rival>();
        (one.slope, one.lane, one.lead, one.caught) = (slope, lane, lead, caught);
    }

    protected override void OnCreated() => _rider = Transform.Parent!;

    protected override void TriggerBegan(Collider other)
    {
        if (_isOff || AirThrow.FlierOf(other) is not { } player)
            return;
        var side = Math.Sign(_rider.Position.X - player.Position.X);
        ThrowOff(new Vector3(side * Aside, Up, player.Velocity.Z * Ahead), -side * Spin);
    }

    private void ThrowOff(Vector3 speed, float spin) => (_isOff, _speed, _spin) = (true, speed, spin);

    protected override void FrameStep()
    {
        if (NewCarCounterManager.Instance?.CarScript is not { } player)
            return;
        if (_isOff)
            Fly();
        else
            Ride(player);
    }

    private void Ride(RearWheelDrive player)
    {
        var (at, z) = (_rider.Position, player.Rigid.Position.Z);
        if (!GameManager.inGameplay)
            (_start, at.Z) = (z, z + lead);
        else if (player.afterJump)
            at.Z += _speed.Z * Time.Delta;
        else
        {
            var left = lead * (1 - (z - _start) / caught);
            (_speed, at.Z) = (player.Rigid.Velocity, Math.Max(at.Z, z + (left < 0 ? left * Behind : left)));
        }
        at.X = lane + Sway * MathF.Sin(at.Z * MathF.Tau / Wave);
        at.Y = HeightAt(at.Z);
        _rider.Position = at;
        _rider.Rotation = Maths.LookRotation(new Vector3(0, HeightAt(at.Z + 1) - HeightAt(at.Z - 1), 2));
        if (at.Z >= slope[^1].Z)
            ThrowOff(_speed with { X = 0, Y = Up }, 0);
    }

    private void Fly()
    {
        var at = _rider.Position + _speed * Time.Delta;
        _speed.Y += PhysicsWorld.Gravity.Y * Time.Delta;
        _roll += _spin * Time.Delta;
        var ground = at.Z < slope[^1].Z ? HeightAt(at.Z) : 0;
        if (at.Y < ground)
        {
            at.Y = ground;
            (_speed, _spin, _roll) = ((_speed with { Y = 0 }) * MathF.Exp(-Drag * Time.Delta), 0, Lying);
        }
        _rider.Position = at;
        _rider.Rotation = Maths.FromEuler(0, 0, _roll);
    }

    private float HeightAt(float z)
    {
        var way = Maths.Clamp((z - slope[0].Z) / (slope[1].Z - slope[0].Z), 0, slope.Length - 1.001f);
        return Maths.Lerp(slope[(int)way].Y, slope[(int)way + 1].Y, way % 1);
    }
}
