namespace GameContent;

/// <summary>
/// A burning rock thrown by the volcano. Water puts it out, and the steam throws the fire engine forward. Vehicles that fly into a burning
/// rock lose speed.
/// </summary>
internal sealed class LavaBomb : Component
{
    private const float Size = 2.2f;

    /// <summary>Scale of the flames. They are small, so that players see the next rock behind them.</summary>
    private const float FlameScale = 0.45f;

    /// <summary>How long the water has to hit a burning rock to put it out, in seconds.</summary>
    private const float QuenchTime = 0.3f;

    /// <summary>Size of a rock after it was put out, as a fraction of its size before.</summary>
    private const float QuenchedSize = 0.55f;

    /// <summary>Size of a giant rock, as a multiple of the size of other rocks.</summary>
    private const float GiantSize = 2.3f;

    /// <summary>Time to put out a giant rock, as a multiple of the time for other rocks.</summary>
    private const float GiantQuenchTime = 3;

    private const int Coins = 100;

    /// <summary>Coins for extinguishing a burning rock on the ramp. Such a rock doesn't throw the vehicle forward.</summary>
    private const int CoinsOnRamp = 25;

    /// <summary>A rock begins to fall when the vehicle is this far away, in metres.</summary>
    private const float FallFrom = 125;

    /// <summary>A rock stops falling when the vehicle is this far away, in metres.</summary>
    private const float FallTo = 55;

    /// <summary>Height from which a rock falls, in metres.</summary>
    private const float FallHeight = 34;

    public SceneObject hot = null!;
    public SceneObject cold = null!;
    public CoinsTriggerAdd thanks = null!;
    public ParticlesEnabler steam = null!;
    public AirThrow? blow;

    /// <summary>The share of its speed that a vehicle keeps when it hits a burning rock that the player hasn't sprayed.</summary>
    public float kept = 0.84f;

    /// <summary>The rock's size, in metres.</summary>
    public float size;

    private Setback _setback = null!;

    /// <summary>How long the rock has to be sprayed, in seconds.</summary>
    private float _quenchTime = QuenchTime;

    /// <summary>How much longer the rock has to be sprayed, in seconds.</summary>
    private float _timeLeft = QuenchTime;

    public Vector3 Fire => hot.Transform.Position;

    /// <summary>How much of the fire has been put out, from 0 to 1.</summary>
    public float Quenched => 1 - _timeLeft / _quenchTime;

    /// <summary>Puts a rock in the air.</summary>
    public static LavaBomb Put(SceneBuilder s, SceneObject stop, int number, bool isGiant)
    {
        var size = isGiant ? Size * GiantSize : Size;
        var bomb = Make(s, stop, number, size, Coins);
        bomb._quenchTime = isGiant ? QuenchTime * GiantQuenchTime : QuenchTime;
        bomb._timeLeft = bomb._quenchTime;
        var rock = bomb.Object;
        var ball = rock.Add<SphereCollider>();
        ball.Radius = size * 0.8f;
        ball.IsTrigger = true;
        bomb.blow = rock.Add<AirThrow>();
        bomb.blow.Enabled = false;
        bomb.blow.lift = 0.6f;
        bomb.blow.push = 0.025f;
        bomb.blow.sound = ClipType.waterSplash;
        bomb.blow.AddRush(s, Palette.White, Size);
        var turn = bomb.hot.Add<RotateConstant>();
        turn.axis1 = Vector3.Normalize(new Vector3(1, 0.4f, 0));
        turn.angleSpeed = 1.4f;
        return bomb;
    }

    /// <summary>Puts a small rock on the ground.</summary>
    public static LavaBomb Lay(SceneBuilder s, SceneObject parent, Vector3 at, int number) =>
        Make(s, s.Object("Place", parent, at), number, Size * 0.5f, CoinsOnRamp);

    private static LavaBomb Make(SceneBuilder s, SceneObject parent, int number, float size, int worth)
    {
        var rock = s.Object("Bomb", parent);
        var bomb = rock.Add<LavaBomb>();
        bomb.size = size;
        bomb._setback = Setback.Put(rock);
        bomb.hot = s.Put("Hot", LavaThings.Bomb(true), Paints.Shining, rock, default, new Vector3(0, number * 70, 0), size);
        bomb.cold = s.Put("Cold", LavaThings.Bomb(false), Paints.Matte, rock, default, new Vector3(0, number * 70, 0), size * QuenchedSize);
        bomb.cold.SetActive(false);
        FireLooks.Burning(s.Object("Fire", bomb.hot, default, default, new Vector3(FlameScale)), 1.9f);
        bomb.thanks = rock.Add<CoinsTriggerAdd>();
        bomb.thanks.pointsToAdd = new PointsRange(worth, worth);
        bomb.thanks.Enabled = false;
        bomb.steam = SmokeLooks.SteamCloud(s.Object("Steam", rock)).Object.Add<ParticlesEnabler>();
        return bomb;
    }

    /// <summary>Call this in each frame in which the water hits the rock.</summary>
    public void Quench(Body engine)
    {
        _timeLeft -= Time.Delta;
        hot.Transform.LocalScale = new Vector3(size * Maths.Lerp(1, QuenchedSize, Quenched));
        if (_timeLeft > 0)
            return;
        Enabled = false;
        // Fires on the ramp don't count as lessons. Otherwise the hand would be gone before the flight, where the fires matter.
        if (blow != null)
            TapHint.Learn();
        hot.SetActive(false);
        cold.SetActive(true);
        steam.EnableParticles();
        thanks.AddPoints(Transform.Position);
        blow.OrNone()?.Throw(engine);
    }

    protected override void FrameStep()
    {
        if (blow == null)
            return;
        var left = Maths.Clamp01((Transform.Position.Z - RearWheelDrive.WorldPos.Z - FallTo) / (FallFrom - FallTo));
        hot.Transform.LocalPosition = new Vector3(0, FallHeight * left * left, 0);
    }

    protected override void TriggerBegan(Collider other)
    {
        if (!Enabled || AirThrow.FlierOf(other) is not { } flier)
            return;
        Enabled = false;
        hot.SetActive(false);
        steam.EnableParticles();
        SfxManager.Instance?.PlaySound(ClipType.thunderShort);
        _setback.Strike(flier, (1 - kept) * (1 - Quenched));
    }
}
