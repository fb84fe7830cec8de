namespace GameContent;

/// <summary>Races against the player, who catches up with him. Whoever bumps into him shoots on, and he is off his line.</summary>
internal abstract class Rival : Component
{
    private const int Worth = 30;

    /// <summary>Metres to each side: nobody steers to the hand's breadth.</summary>
    private const float Reach = 1.9f;

    /// <summary>Metres: who has leapt off his bike is above it, and bumps into them like those who ride.</summary>
    private const float High = 7;

    // How he is thrown off, in metres and degrees a second.
    protected const float Up = 8;
    private const float Aside = 6, Spin = 400;

    /// <summary>How soon he comes to rest on the ground.</summary>
    private const float Drag = 3;

    /// <summary>Degrees that he lies on his side.</summary>
    private const float Lying = 78;

    private Vector3 _speed;
    private float _spin, _roll;
    private bool _isOff;

    protected Transform Rider { get; private set; } = null!;

    /// <param name="size">How much larger he is seen than he is.</param>
    protected static T Put<T>(SceneBuilder s, SceneObject parent, Vector3 at, CarShape bike, Vector3[] pose, float size = 1)
        where T : Rival, new()
    {
        var rival = s.Object("Rival", parent, at);
        var seen = s.Object("Bike", rival, scale: new Vector3(size));
        seen.Add<MeshRenderer>().Show(Bikes.Whole(bike), Paints.Gloss, Paints.Glass);
        DriverSeat.AddFigure(s, seen, bike.Seat, bike.Rider with { Pose = pose });
        var bump = AirThrow.Put(s, rival, new Vector3(2 * Reach, High, 2.6f));
        bump.lift = 0;
        bump.push = 0.05f;
        bump.least = 2;
        bump.sound = ClipType.carHit1;
        bump.AddRush(s, bike.Paint, 2);
        var gain = bump.Object.Add<CoinsTriggerAdd>();
        gain.pointsToAdd = new PointsRange(Worth, Worth);
        // Tells that one wants to come to him.
        var coin = s.Put("Coin", Things.Coin, Paints.Gold, rival, new Vector3(0, 2.9f, 0), default, 1);
        coin.Add<RotateConstant>().axis1 = Vector3.UnitY;
        gain.disableOnCollect = [coin];
        return bump.Object.Add<T>();
    }

    /// <summary>As long as nobody has bumped into him.</summary>
    protected abstract void Ride(RearWheelDrive player);

    /// <summary>Of the player's speed, what he keeps when he is thrown off.</summary>
    protected virtual float Ahead => 0.9f;

    protected virtual float GroundAt(float z) => 0;

    protected void ThrowOff(Vector3 speed, float spin = 0) => (_isOff, _speed, _spin) = (true, speed, spin);

    protected override void OnCreated() => Rider = Transform.Parent!;

    protected override void TriggerBegan(Collider other)
    {
        if (_isOff || AirThrow.FlierOf(other) is not { } player)
            return;
        var side = Math.Sign(Rider.Position.X - player.Position.X);
        ThrowOff(new Vector3(side * Aside, Up, player.Velocity.Z * Ahead), -side * Spin);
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
            _speed = (_speed with { Y = 0 }) * MathF.Exp(-Drag * Time.Delta);
            _spin = 0;
            _roll = Lying;
        }
        Rider.Position = at;
        Rider.Rotation = Maths.FromEuler(0, 0, _roll);
    }
}
