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
    private const float FirstNear = 0.2f;

    // From one stop to the next: no two levels ask for the same at the same moment.
    private const float LeastPitch = 0.9f;
    private const float MostPitch = 1.25f;

    /// <summary>Before the target nothing tempts anybody to the side.</summary>
    private const float Home = 0.95f;

    /// <summary>Metres that pass before the eye is behind the vehicle.</summary>
    private const float Leap = 32;

    /// <summary>Metres by which a stop may hang beside its place.</summary>
    private const float Stray = 0.8f;

    /// <summary>How often the next stop is on the other side.</summary>
    public const float Turns = 0.65f;

    /// <summary>Metres. What is so near stays where it is.</summary>
    private const float Close = 7;

    /// <summary>Metres. A ring that is nearer to the eye would fill the picture.</summary>
    private const float Eye = 8;

    /// <summary>The same where somebody has crashed and comes to none any more, and how fast he is then at most.</summary>
    private const float WreckView = 18;
    private const float Slow = 15;

    /// <summary>Of the way to the target, what all rings together add: who takes none has to make up for it by what he buys.</summary>
    private const float ByRings = 0.62f;

    /// <summary>The same for the strongest ring: nobody flies over the target by it.</summary>
    private const float MostByRing = 0.37f;

    /// <summary>Coins for each of its metres: a long row of small rings pays no more than a few large ones.</summary>
    private const float ByMetre = 0.9f;

    /// <summary>Of the coins of a trail, every so many hangs there, and pays for the others.</summary>
    private const int Spaced = 3;

    // Of the line through a whole flight: seconds from coin to coin, how long before the first ring it begins and before the
    // target it ends, and times the size of a usual coin.
    private const float LinePitch = 0.2f;
    private const float LineBegin = 0.75f;
    private const float LineEnd = 0.3f;
    private const float LineSize = 1.7f;

    /// <summary>Of a sound, by each ring that was caught before in the same flight.</summary>
    private const float PitchStep = 0.12f;

    private const float LeastHeight = 4;
    private const float Climb = 3;

    /// <summary>Of a middling flight, in metres a second.</summary>
    private const float UsualRise = 15;

    /// <summary>How far out somebody was at his first blow, or is.</summary>
    public float FlownTo { get; private set; }

    private readonly List<(Transform Place, float Below)> _stops = [];
    // With the coins that each pays more for every one that was caught before it.
    private readonly List<(CoinsTriggerAdd Gain, float More)> _rings = [];
    private readonly List<SceneObject> _others = [];
    // Where somebody is to fly through something.
    private readonly List<Vector3> _hung = [];
    private float _speed;
    private float _target;

    /// <param name="lip">The height of the ramp's end.</param>
    /// <param name="from">Nothing hangs before it.</param>
    /// <param name="target">How far out it stands.</param>
    /// <param name="gifts">From stop to stop, again and again. Elsewhere than on the long road tries do not always begin with the
    /// first.</param>
    /// <param name="side">To which the first one counts.</param>
    /// <param name="aside">Where the target hangs.</param>
    public static void Build(SceneBuilder s, float lip, float from, float target, Gift[] gifts, int side, float aside)
    {
        var way = Begin(s, target);
        var speed = way._speed;
        var isNear = gifts[0].IsNear;
        var next = isNear || Levels.IsProduct ? 0 : Chance.Range(0, gifts.Length);
        var end = target - Home * speed;
        var last = side;
        for (var z = way.FirstPlace(from, isNear); z < end; z += Chance.Range(LeastPitch, MostPitch) * speed)
        {
            var gift = gifts[next++ % gifts.Length];
            gift = z + gift.End.After * speed < end ? gift : Gift.Ring;
            way.AddGift(s, gift, new Vector3(0, lip, z), side);
            if (!gifts[0].IsLed && gift.MovementIn is { } trail)
                way.AddTrail(s, new Vector3(0, lip, z), side, trail);
            z += gift.End.After * speed;
            last = side * Math.Sign(gift.End.Aside);
            // Mostly to the other side, or one would only have to stay there.
            side = Chance.Value < Turns ? -side : side;
        }
        if (gifts[0].IsLed)
            way.LeadThrough(s, lip, new(aside, target - LineEnd * speed), gifts[0]);
        else
            way.AddTrail(s, new Vector3(0, lip, end), last, new(3.2f, -0.4f, 9, 5));
        way.ShareThrow();
    }

    /// <summary>Once all hangs there.</summary>
    public void ShareThrow()
    {
        if (!Levels.IsProduct)
            return;
        var rings = AllBelow<AirThrow>().ToArray();
        // Of those that hang side by side nobody catches more than one.
        var all = rings
            .GroupBy(static ring => MathF.Round(ring.Transform.Position.Z))
            .Sum(static row => row.Max(static ring => ring.strength));
        for (var i = 0; i < _rings.Count; i++)
        {
            var gain = _rings[i].Gain;
            var worth = Math.Min(gain.Get<AirThrow>()!.strength / all * ByRings, MostByRing) * _target * ByMetre;
            gain.pointsToAdd = new PointsRange((int)worth, (int)worth);
            _rings[i] = (gain, worth / _rings.Count);
        }
    }

    /// <param name="isNear">Nobody has to steer for it first.</param>
    private float FirstPlace(float from, bool isNear = false) => Math.Max(from, Leap + (isNear ? FirstNear : First) * _speed);

    /// <summary>One after the other, with time enough between them.</summary>
    public IEnumerable<float> Places(float target)
    {
        for (var z = FirstPlace(0); z < target - Home * _speed; z += Chance.Range(LeastPitch, MostPitch) * _speed)
            yield return z;
    }

    /// <summary>Empty, for whatever else is to hang on the way.</summary>
    public static FlightWay Begin(SceneBuilder s, float target)
    {
        var way = s.Object("FlightWay").Add<FlightWay>();
        way._speed = SpeedTo(target);
        way._target = target;
        // What was not taken does not hide how the run ends.
        var view = way.Object.Add<ClearView>();
        view.near = Eye;
        view.untilPassed = true;
        return way;
    }

    /// <summary>Metres a second of who flies so far.</summary>
    public static float SpeedTo(float target) => 30 + 0.11f * target;

    private void AddGift(SceneBuilder s, Gift gift, Vector3 at, int side)
    {
        at.X += Chance.Range(-Stray, Stray);
        foreach (var place in gift.Rings)
        {
            _hung.Add(at + new Vector3(place.Aside * side, 0, place.After * _speed));
            var stop = AddStop(s, _hung[^1]);
            _rings.Add((AirRing.Build(s, stop, place), AirRing.Streak * place.Share));
        }
        if (gift.Trail is { } trail)
            AddTrail(s, at, side, trail);
        foreach (var other in gift.Others)
        {
            _hung.Add(at + new Vector3(other.Aside * side, 0, other.After * _speed));
            other.Build(s, this, _hung[^1]);
        }
    }

    /// <summary>Coins out of the middle into what hangs there.</summary>
    /// <param name="at">Its height is that of the ramp's end.</param>
    public void LeadInto(SceneBuilder s, Vector3 at, int side, float aside) => AddTrail(s, at, side, AirTrail.Into(aside, worth: 3));

    /// <summary>One calm line of large coins, seen as a bow, from the leap through all rings and on to the target.</summary>
    private void LeadThrough(SceneBuilder s, float lip, Vector2 end, Gift gift)
    {
        var begin = _hung[0].Z - LineBegin * _speed;
        var line = Curve.Flat([(begin, 0), .. _hung.Skip(gift.LineFrom).Select(static at => (at.Z, at.X)), (end.Y, end.X)]);
        // The coins show the way there: larger ones would cover them.
        foreach (var (gain, _) in _rings)
            gain.Get<RingLook>()!.farSize = 1;
        var bow = Object.Add<CoinBow>();
        bow.width = 2 * AirCoins.HalfSize * LineSize;
        var count = (int)((end.Y - begin) / (LinePitch * _speed));
        for (var i = 0; i < count; i++)
        {
            var z = begin + i * LinePitch * _speed;
            var stop = AddStop(s, new Vector3(line.At(z), lip, z));
            bow.coins.Add(AirCoins.AddFacing(s, stop, (gift.Line + count / 2) / count, i, AirCoins.Size * LineSize));
            HideAtEnd(stop);
        }
    }

    private void AddTrail(SceneBuilder s, Vector3 at, int side, AirTrail trail)
    {
        // Seen from behind, coins that hang close to each other are one golden lump.
        var step = Levels.IsProduct ? Spaced : 1;
        for (var i = 0; i < trail.Count; i += step)
        {
            var stop = AddStop(s, at + new Vector3(trail.AsideOf(i) * side, 0, (trail.After + i * AirTrail.Pitch) * _speed));
            AirCoins.Add(s, stop, default, AirCoins.Reach, trail.Worth * step, i);
            // Who has come down does not reach them, and sees the target behind them.
            if (Levels.IsProduct)
                HideAtEnd(stop);
        }
    }

    /// <param name="at">Its height is that of the ramp's end.</param>
    public SceneObject AddStop(SceneBuilder s, Vector3 at) =>
        Hang(s, at with { Y = Math.Max(LeastHeight, at.Y + Fall(UsualRise, at.Z / _speed)) });

    /// <param name="at">Where it waits until somebody flies.</param>
    /// <param name="below">Metres below the way of who only glides.</param>
    public SceneObject Hang(SceneBuilder s, Vector3 at, float below = 0)
    {
        var stop = s.Object("Stop", Object, at);
        _stops.Add((stop.Transform, below));
        return stop;
    }

    /// <summary>Who has caught a ring finds more in the next ones.</summary>
    public void RaiseRings(float z)
    {
        foreach (var (gain, more) in _rings)
        {
            gain.Get<AirThrow>()!.pitch += PitchStep;
            var worth = gain.pointsToAdd.X + (gain.Transform.Position.Z > z ? (int)more : 0);
            gain.pointsToAdd = new PointsRange(worth, worth);
        }
    }

    /// <summary>For what would stand before the target then.</summary>
    public void HideAtEnd(SceneObject thing) => _others.Add(thing);

    private static float Fall(float rise, float seconds) => (rise + PhysicsWorld.Gravity.Y / 2 * seconds) * seconds;

    /// <summary>They throw nobody on who has come down, and would stand before the target.</summary>
    private void RemoveRings()
    {
        foreach (var (gain, _) in _rings)
            gain.Object.SetActive(false);
        _rings.Clear();
        foreach (var thing in _others)
            thing.SetActive(false);
        _others.Clear();
    }

    /// <summary>Around a wreck a coin is as large as a vehicle.</summary>
    private void EndNearEye()
    {
        Get<ClearView>()!.near = WreckView;
        Enabled = false;
    }

    protected override void FrameStep()
    {
        if (NewCarCounterManager.Instance?.CarScript is not { afterJump: true } vehicle)
            return;
        if ((vehicle.braking || vehicle.isOnWaterHit) && _rings.Count + _others.Count > 0)
            RemoveRings();
        var flier = vehicle.ragdollController.OrNone() is { ragdollEnabled: true } character ? character : null;
        if (flier == null && vehicle.afterFirstHit)
        {
            if (vehicle.Rigid.Velocity.Length() < Slow)
                EndNearEye();
            return;
        }
        FlownTo = vehicle.Rigid.Position.Z;
        var isHero = flier is { IsSteered: true } && EditionSet.Heroes.HasCurrent;
        // Who lets himself fall does so to come to something, or to leave it out.
        if (isHero && !PlayerInput.PointerHeld)
            return;
        var glides = isHero || flier is { IsSteered: true } && flier.Get<ParasolFlight>() is not null;
        var (at, speed) = flier != null ? (flier.position, flier.velocity) : (vehicle.Rigid.Position, vehicle.Rigid.Velocity);
        foreach (var (stop, below) in _stops)
        {
            var place = stop.Position;
            if (place.Z < at.Z + Close)
                continue;
            var seconds = (place.Z - at.Z) / Math.Max(speed.Z, 1);
            var wanted = Math.Max(LeastHeight, at.Y + 1 - below + (glides ? speed.Y * seconds : Fall(speed.Y, seconds)));
            stop.Position = place with { Y = Maths.Lerp(place.Y, wanted, Climb * Time.Delta) };
        }
    }
}
