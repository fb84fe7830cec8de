namespace GameContent;

/// <summary>
/// Things to steer for between the ramp's end and the target: at each stop something good on one side and a few coins on
/// the other, at last coins that lead back to the middle. They wait at the height at which the vehicle will come by, so
/// that a strong one finds them, too.
/// </summary>
internal sealed class FlightWay : Component
{
    /// <summary>Time enough to see what comes and to go there.</summary>
    private const float Pitch = 36;

    private const float First = 44;

    /// <summary>Before the target nothing tempts anybody to the side.</summary>
    private const float Last = 58;

    private const float Safe = 4.5f;
    private const float Risky = 8.5f;

    /// <summary>Metres. What is so near stays where it is.</summary>
    private const float Near = 7;

    private const float LeastHeight = 4;
    private const float Climb = 3;

    // Of a middling flight, in metres and metres a second.
    private const float UsualRise = 15;
    private const float UsualSpeed = 48;

    private readonly List<Transform> _stops = [];

    /// <param name="lip">The height of the ramp's end.</param>
    /// <param name="target">How far out it stands.</param>
    /// <param name="gifts">From stop to stop, again and again.</param>
    public static void Build(SceneBuilder s, float lip, float target, ReadOnlySpan<Gift> gifts)
    {
        var way = Begin(s);
        var side = Chance.Range(0, 2) * 2 - 1;
        var number = Chance.Range(0, gifts.Length);
        var z = First;
        for (; z < target - Last; z += Pitch)
        {
            var gift = gifts[number++ % gifts.Length];
            var better = way.AddStop(s, new Vector3(side * (gift == Gift.Ring ? Risky : Chance.Range(Safe + 1, Risky)), lip, z));
            if (gift == Gift.Ring)
                AirRing.Build(s, better);
            else if (gift == Gift.Crates)
                AirCrates.Build(s, better);
            else
                way.AddCoins(s, new Vector3(side * Safe, lip, z), side * 1.1f, 5, 20);
            if (gift != Gift.Coins)
                way.AddCoins(s, new Vector3(-side * Safe, lip, z), 0, 3, 10);
            // Mostly to the other side, or one would only have to stay there.
            side = Chance.Value < 0.75f ? -side : side;
        }
        way.AddCoins(s, new Vector3(-side * 3, lip, z - Pitch / 3), side, 4, 10);
    }

    /// <summary>Empty, for whatever else is to hang on the way.</summary>
    public static FlightWay Begin(SceneBuilder s)
    {
        var way = s.Object("FlightWay").Add<FlightWay>();
        // What was not taken does not hide how the run ends.
        way.Object.Add<ClearView>();
        return way;
    }

    private void AddCoins(SceneBuilder s, Vector3 from, float aside, int count, int worth)
    {
        for (var i = 0; i < count; i++)
            AirCoins.Add(s, AddStop(s, from + new Vector3(aside * i, 0, i * 4.5f)), default, AirCoins.Reach, worth, i);
    }

    /// <param name="at">Its height is that of the ramp's end.</param>
    public SceneObject AddStop(SceneBuilder s, Vector3 at)
    {
        var seconds = at.Z / UsualSpeed;
        var stop = s.Object("Stop", Object, at with { Y = Math.Max(LeastHeight, at.Y + Fall(UsualRise, seconds)) });
        _stops.Add(stop.Transform);
        return stop;
    }

    private static float Fall(float rise, float seconds) => (rise + PhysicsWorld.Gravity.Y / 2 * seconds) * seconds;

    protected override void FrameStep()
    {
        if (NewCarCounterManager.Instance?.CarScript is not { afterJump: true, afterFirstHit: false } vehicle)
            return;
        var (at, speed) = (vehicle.Rigid.Position, vehicle.Rigid.Velocity);
        foreach (var stop in _stops)
        {
            var place = stop.Position;
            if (place.Z < at.Z + Near)
                continue;
            var wanted = Math.Max(LeastHeight, at.Y + 1 + Fall(speed.Y, (place.Z - at.Z) / Math.Max(speed.Z, 1)));
            stop.Position = place with { Y = Maths.Lerp(place.Y, wanted, Climb * Time.Delta) };
        }
    }
}
