namespace GameContent;

/// <summary>
/// Coins along the flight of a vehicle that leaves a well drawn ramp. Beside the coins is a ring that speeds up vehicles.
/// </summary>
internal sealed class CoinArc : Component
{
    private const int MaxSteps = 60;

    /// <summary>Coins hang at every second step of the calculated flight.</summary>
    private const int StepsPerCoin = 2;

    /// <summary>Coins hang at least this high above the ground, in metres. Lower down, other things are in the way.</summary>
    private const float Lowest = 5;

    /// <summary>Distance from the end of the ramp to the first coin, in metres.</summary>
    private const float FromRamp = 14;

    /// <summary>Distance from the last coin to the target, in metres.</summary>
    private const float BeforeTarget = 14;

    /// <summary>
    /// Sideways distance from the coins to a ring that speeds up vehicles, in metres. The ring would change the flight that the player has
    /// planned, so it only affects vehicles that are steered to it.
    /// </summary>
    private const float RingOffset = 4;

    /// <summary>
    /// The player draws the ramp as a chain of straight parts. The coins hang where a vehicle flies if the ramp has this many parts.
    /// </summary>
    private const int Parts = 6;

    /// <summary>The coins hang where a vehicle flies if the last part of the drawn ramp has this angle, in degrees.</summary>
    public float angle;

    /// <summary>The end of the fixed ramp, where the player's drawing begins.</summary>
    public Vector3 lip;

    public Transform ring = null!;

    private readonly Vector3[] _path = new Vector3[MaxSteps];
    private Transform[] _coins = [];
    private float _speed;

    /// <param name="worth">Value of each coin.</param>
    public static void Put(SceneBuilder s, Vector3 lip, float angle, int worth, AirPlace ring)
    {
        var arc = s.Object("CoinArc").Add<CoinArc>();
        arc.lip = lip;
        arc.angle = angle;
        arc.ring = s.Object("RingPlace", arc.Object).Transform;
        AirRing.Build(s, arc.ring.Object, ring);
        for (var i = 0; i < MaxSteps / StepsPerCoin; i++)
            AirCoins.Add(s, arc.Object, default, AirCoins.Reach, worth, i);
        var clear = arc.Object.Add<ClearView>();
        clear.near = 9;
        clear.untilPassed = true;
        clear.bySize = true;
    }

    protected override void OnFirstFrame() => _coins = [.. Transform.Children.Where(child => child != ring)];

    protected override void FrameStep()
    {
        // Keep calculating the flight until the run starts, because upgrades that the player buys change the flight.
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
        var count = DrawnFlight.Trace(_path, from, angle);
        var end = SceneTarget.Ins.OrNone()?.Transform.Position.Z - BeforeTarget ?? float.MaxValue;
        var top = from;
        for (var i = 0; i < _coins.Length; i++)
        {
            var at = _path[i * StepsPerCoin];
            var isThere = i * StepsPerCoin < count && at.Z > from.Z + FromRamp && at.Z < end && at.Y > Lowest;
            _coins[i].Object.SetActive(isThere);
            _coins[i].Position = at;
            if (isThere && at.Y > top.Y)
                top = at;
        }
        ring.Position = top with { X = RingOffset };
    }
}
