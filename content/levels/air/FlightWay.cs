namespace GameContent;

/// <summary>
/// Things to steer for between the ramp's end and the target, with time enough to see what comes and to go there; at last
/// coins that lead back to the middle. They wait at the height at which the vehicle will come by, so that a strong one
/// finds them, too.
/// </summary>
internal sealed class FlightWay : Component
{
    // Seconds of a usual flight. The first thing is seen that long.
    private const float First = 1;
    private const float FirstAhead = 0.2f;
    private const float Pitch = 1.1f;
    private const float CoinPitch = 0.1f;

    /// <summary>Before the target nothing tempts anybody to the side.</summary>
    private const float Home = 0.95f;

    /// <summary>Metres that pass before the eye is behind the vehicle.</summary>
    private const float Leap = 32;

    // Metres aside.
    private const float Near = 4.5f;
    private const float Aside = 6.5f;
    private const float Far = 10;

    // Of the rings of a bow: metres by which the middle one hangs farther out, seconds between them, and the share of a ring that each is.
    private const float BowDepth = 2.5f;
    private const float BowPitch = 0.27f;
    private const float BowShare = 0.45f;

    /// <summary>Metres. What is so near stays where it is.</summary>
    private const float Close = 7;

    /// <summary>Metres. A ring that is nearer to the eye would fill the picture.</summary>
    private const float Eye = 8;

    private const float LeastHeight = 4;
    private const float Climb = 3;

    /// <summary>Of a middling flight, in metres a second.</summary>
    private const float UsualRise = 15;

    private readonly List<Transform> _stops = [];
    private float _speed;

    /// <param name="lip">The height of the ramp's end.</param>
    /// <param name="from">Nothing hangs before it.</param>
    /// <param name="target">How far out it stands.</param>
    /// <param name="gifts">From stop to stop, again and again.</param>
    public static void Build(SceneBuilder s, float lip, float from, float target, ReadOnlySpan<Gift> gifts)
    {
        var way = Begin(s, target);
        var speed = way._speed;
        var side = Chance.Range(0, 2) * 2 - 1;
        var number = 0;
        foreach (var z in way.Places(from, target, isAhead: gifts[0] == Gift.Gate))
        {
            way.AddGift(s, gifts[number++ % gifts.Length], new Vector3(0, lip, z), side);
            // Mostly to the other side, or one would only have to stay there.
            side = Chance.Value < 0.75f ? -side : side;
        }
        way.AddCoins(s, new Vector3(-side * 3, lip, target - Home * speed), side * 0.6f, 6, 7);
    }

    /// <summary>One after the other, with time enough between them.</summary>
    /// <param name="isAhead">Nobody has to steer for the first.</param>
    public IEnumerable<float> Places(float from, float target, bool isAhead = false)
    {
        for (var z = Math.Max(from, Leap + (isAhead ? FirstAhead : First) * _speed); z < target - Home * _speed; z += Pitch * _speed)
            yield return z;
    }

    /// <summary>Empty, for whatever else is to hang on the way.</summary>
    public static FlightWay Begin(SceneBuilder s, float target)
    {
        var way = s.Object("FlightWay").Add<FlightWay>();
        way._speed = SpeedTo(target);
        // What was not taken does not hide how the run ends.
        way.Object.Add<ClearView>().near = Eye;
        return way;
    }

    /// <summary>Metres a second of who flies so far.</summary>
    public static float SpeedTo(float target) => 30 + 0.11f * target;

    private void AddGift(SceneBuilder s, Gift gift, Vector3 at, int side)
    {
        var right = Vector3.UnitX * side;
        if (gift == Gift.Bow)
        {
            for (var i = -1; i <= 1; i++)
                AirRing.Build(s, AddStop(s, at + right * (Aside + (1 - i * i) * BowDepth) + Vector3.UnitZ * (i * BowPitch * _speed)), share: BowShare);
            return;
        }
        var ring = AddStop(s, at + right * (gift == Gift.Gate ? 1 : gift == Gift.Swing ? Aside + 1.5f : Aside + Chance.Range(-0.8f, 0.8f)));
        AirRing.Build(s, ring, swings: gift == Gift.Swing);
        if (gift == Gift.Coins)
            AddCoins(s, at + right * Near - Vector3.UnitZ * (6 * CoinPitch * _speed), side * 0.35f, 6, 14);
        else if (gift == Gift.Crates)
            AirCrates.Build(s, AddStop(s, at - right * Aside));
        else if (gift == Gift.Jet)
            AirJet.Build(s, Object, at with { X = -side * Aside, Y = 0 });
        else if (gift == Gift.Gold)
            AirRing.Build(s, AddStop(s, at - right * Far), isGold: true);
        else if (gift != Gift.Gate)
            AddCoins(s, at - right * Near, 0, 5, 6);
    }

    private void AddCoins(SceneBuilder s, Vector3 from, float aside, int count, int worth)
    {
        for (var i = 0; i < count; i++)
            AirCoins.Add(s, AddStop(s, from + new Vector3(aside * i, 0, i * CoinPitch * _speed)), default, AirCoins.Reach, worth, i);
    }

    /// <param name="at">Its height is that of the ramp's end.</param>
    public SceneObject AddStop(SceneBuilder s, Vector3 at)
    {
        var seconds = at.Z / _speed;
        var stop = s.Object("Stop", Object, at with { Y = Math.Max(LeastHeight, at.Y + Fall(UsualRise, seconds)) });
        _stops.Add(stop.Transform);
        return stop;
    }

    private static float Fall(float rise, float seconds) => (rise + PhysicsWorld.Gravity.Y / 2 * seconds) * seconds;

    protected override void FrameStep()
    {
        if (NewCarCounterManager.Instance?.CarScript is not { afterJump: true } vehicle)
            return;
        var flier = vehicle.ragdollController.OrNone() is { ragdollEnabled: true } character ? character : null;
        if (flier == null && vehicle.afterFirstHit)
            return;
        var (at, speed) = flier != null ? (flier.position, flier.velocity) : (vehicle.Rigid.Position, vehicle.Rigid.Velocity);
        foreach (var stop in _stops)
        {
            var place = stop.Position;
            if (place.Z < at.Z + Close)
                continue;
            var wanted = Math.Max(LeastHeight, at.Y + 1 + Fall(speed.Y, (place.Z - at.Z) / Math.Max(speed.Z, 1)));
            stop.Position = place with { Y = Maths.Lerp(place.Y, wanted, Climb * Time.Delta) };
        }
    }
}
