namespace GameContent;

/// <summary>Coins, with a ring beside them, along the way that a good drawing leads to.</summary>
internal sealed class CoinArc : Component
{
    private const int Most = 60;

    /// <summary>From coin to coin, in steps of the reckoned way.</summary>
    private const int Pitch = 2;

    /// <summary>Metres above the ground. Lower down what stands there is in the way.</summary>
    private const float Lowest = 5;

    // Metres: the first one from the ramp, and before the target.
    private const float Begin = 14;
    private const float End = 14;

    /// <summary>Metres. It throws on who steers there; all others come down where the sketch has shown.</summary>
    private const float RingAside = 4;

    /// <summary>Of that drawing.</summary>
    private const int Parts = 6;

    /// <summary>Degrees of the last part of that drawing.</summary>
    public float angle;

    /// <summary>Where the drawing begins.</summary>
    public Vector3 lip;

    public Transform ring = null!;

    private readonly Vector3[] _way = new Vector3[Most];
    private Transform[] _coins = [];
    private float _speed;

    /// <param name="worth">Of each coin.</param>
    public static void Put(SceneBuilder s, Vector3 lip, float angle, int worth, AirPlace ring)
    {
        var arc = s.Object("CoinArc").Add<CoinArc>();
        arc.lip = lip;
        arc.angle = angle;
        arc.ring = s.Object("RingPlace", arc.Object).Transform;
        AirRing.Build(s, arc.ring.Object, ring);
        for (var i = 0; i < Most / Pitch; i++)
            AirCoins.Add(s, arc.Object, default, AirCoins.Reach, worth, i);
        var clear = arc.Object.Add<ClearView>();
        clear.near = 9;
        clear.untilPassed = true;
        clear.bySize = true;
    }

    protected override void OnFirstFrame() => _coins = [.. Transform.Children.Where(child => child != ring)];

    protected override void FrameStep()
    {
        // The shop is open until somebody sets out.
        if (GameManager.inGameplay && _speed > 0)
        {
            Enabled = false;
            return;
        }
        var speed = DrawnFlight.Speed;
        if (speed == _speed)
            return;
        _speed = speed;
        Lay();
    }

    private void Lay()
    {
        var from = lip;
        for (var i = 1; i <= Parts; i++)
        {
            var (sin, cos) = MathF.SinCos(angle * i / Parts * Maths.ToRadians);
            from += new Vector3(0, sin, cos) * DrawnRamp.Length;
        }
        var count = DrawnFlight.Trace(_way, from, angle);
        var end = SceneTarget.Ins.OrNone()?.Transform.Position.Z - End ?? float.MaxValue;
        var top = from;
        for (var i = 0; i < _coins.Length; i++)
        {
            var at = _way[i * Pitch];
            var isThere = i * Pitch < count && at.Z > from.Z + Begin && at.Z < end && at.Y > Lowest;
            _coins[i].Object.SetActive(isThere);
            _coins[i].Position = at;
            if (isThere && at.Y > top.Y)
                top = at;
        }
        ring.Position = top with { X = RingAside };
    }
}
