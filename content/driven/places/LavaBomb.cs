namespace GameContent;

/// <summary>
/// A burning rock that a volcano throws. Water puts it out, and the steam throws on who has sprayed it; who flies into one that
/// burns loses speed.
/// </summary>
internal sealed class LavaBomb : Component
{
    private const float Size = 2.2f;

    /// <summary>Of its flames: what flies next is seen between them.</summary>
    private const float Flames = 0.45f;

    /// <summary>Seconds that it takes the water, and the share of it that is left by then.</summary>
    private const float Delay = 0.3f;
    private const float Core = 0.55f;

    // Of a giant, as shares of others.
    private const float Giant = 2.3f;
    private const float GiantDelay = 3;

    private const int Worth = 100;

    /// <summary>On the ramp, where nobody is thrown on by it.</summary>
    private const int LeastWorth = 25;

    // Metres: how far off it is when it begins to fall and when it is in its place, and from how high it comes.
    private const float Far = 125;
    private const float Near = 55;
    private const float High = 34;

    public SceneObject hot = null!, cold = null!;
    public CoinsTriggerAdd thanks = null!;
    public ParticlesEnabler steam = null!;
    public AirThrow? blow;

    /// <summary>The share of its speed that a vehicle keeps when it hits a rock that has had no water.</summary>
    public float kept = 0.84f;

    /// <summary>In metres.</summary>
    public float size;

    private float _whole = Delay, _left = Delay;

    /// <summary>Where it burns.</summary>
    public Vector3 Fire => hot.Transform.Position;

    /// <summary>The share of the water that it has had: 1 puts it out.</summary>
    public float Quenched => 1 - _left / _whole;

    /// <summary>In the air.</summary>
    public static LavaBomb Put(SceneBuilder s, SceneObject stop, int number, bool isGiant)
    {
        var size = isGiant ? Size * Giant : Size;
        var bomb = Make(s, stop, number, size, Worth);
        bomb._whole = bomb._left = isGiant ? Delay * GiantDelay : Delay;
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

    /// <summary>On the ground.</summary>
    public static LavaBomb Lay(SceneBuilder s, SceneObject parent, Vector3 at, int number) =>
        Make(s, s.Object("Place", parent, at), number, Size * 0.5f, LeastWorth);

    private static LavaBomb Make(SceneBuilder s, SceneObject parent, int number, float size, int worth)
    {
        var rock = s.Object("Bomb", parent);
        var bomb = rock.Add<LavaBomb>();
        bomb.size = size;
        bomb.hot = s.Put("Hot", LavaThings.Bomb(true), Paints.Shining, rock, default, new Vector3(0, number * 70, 0), size);
        bomb.cold = s.Put("Cold", LavaThings.Bomb(false), Paints.Matte, rock, default, new Vector3(0, number * 70, 0), size * Core);
        bomb.cold.SetActive(false);
        FireLooks.Burning(s.Object("Fire", bomb.hot, default, default, new Vector3(Flames)), 1.9f);
        bomb.thanks = rock.Add<CoinsTriggerAdd>();
        bomb.thanks.pointsToAdd = new PointsRange(worth, worth);
        bomb.thanks.Enabled = false;
        bomb.steam = SmokeLooks.SteamCloud(s.Object("Steam", rock)).Object.Add<ParticlesEnabler>();
        return bomb;
    }

    /// <summary>As long as the water meets it.</summary>
    public void Quench(Body engine)
    {
        _left -= Time.Delta;
        hot.Transform.LocalScale = new Vector3(size * Maths.Lerp(1, Core, Quenched));
        if (_left > 0)
            return;
        Enabled = false;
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
        var left = Maths.Clamp01((Transform.Position.Z - RearWheelDrive.WorldPos.Z - Near) / (Far - Near));
        hot.Transform.LocalPosition = new Vector3(0, High * left * left, 0);
    }

    protected override void TriggerBegan(Collider other)
    {
        if (!Enabled || AirThrow.FlierOf(other) is not { } flier)
            return;
        Enabled = false;
        hot.SetActive(false);
        steam.EnableParticles();
        SfxManager.Instance?.PlaySound(ClipType.thunderShort);
        Setback.Strike(flier, Maths.Lerp(kept, 1, Quenched));
    }
}
