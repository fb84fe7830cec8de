namespace GameContent;

/// <summary>
/// Things to steer for between the ramp and the target: rings, coins and more. They are spaced so that players have time to see
/// them and to steer there, and the last coins lead to the target. During the flight they move to the height at which
/// the vehicle will come by.
/// </summary>
internal sealed class FlightStops : Component
{
    /// <summary>Flight time until the vehicle reaches the first ring or other thing to steer for, in seconds.</summary>
    private const float FirstDelay = 1;

    /// <summary>
    /// Flight time until the vehicle reaches the first ring, in seconds, if that ring hangs straight ahead and needs no steering.
    /// </summary>
    private const float FirstNearDelay = 0.2f;

    /// <summary>
    /// Shortest flight time from one ring (or other thing to steer for) to the next, in seconds. The time is random, so that no two
    /// levels need the same steering at the same moment.
    /// </summary>
    private const float MinInterval = 0.9f;

    /// <summary>Longest flight time from one ring (or other thing to steer for) to the next, in seconds.</summary>
    private const float MaxInterval = 1.25f;

    /// <summary>
    /// The last part of the flight, in seconds, has no rings or coins, so that nothing leads the player away from the target.
    /// </summary>
    private const float FreeTime = 0.95f;

    /// <summary>Distance that the vehicle flies before the camera is behind it, in metres.</summary>
    private const float CameraTurnDistance = 32;

    /// <summary>Rings and other things to steer for are randomly moved to the side by at most this distance, in metres.</summary>
    private const float MaxOffset = 0.8f;

    /// <summary>Chance that the next ring (or other thing to steer for) hangs on the other side of the course.</summary>
    public const float SideChangeChance = 0.65f;

    /// <summary>
    /// Rings and other things in the air move up and down with the vehicle. They stop when the vehicle is this close to them, in metres.
    /// </summary>
    private const float FixedDistance = 7;

    /// <summary>Distance from the camera within which things are hidden, in metres. Otherwise they would fill the frame.</summary>
    private const float CameraRoom = 8;

    /// <summary>Distance from the camera within which things are hidden after a crash, in metres.</summary>
    private const float WreckCameraRoom = 18;

    /// <summary>A vehicle slower than this counts as crashed, in metres per second.</summary>
    private const float WreckSpeed = 15;

    /// <summary>
    /// Distance that all rings together are assumed to add to a flight, as a fraction of the distance to the target. Used to calculate how
    /// many coins the rings pay.
    /// </summary>
    private const float AllRingsShare = 0.62f;

    /// <summary>
    /// Maximum distance that a single ring is assumed to add to a flight, as a fraction of the distance to the target. Used to calculate
    /// how many coins the ring pays.
    /// </summary>
    private const float MaxRingShare = 0.37f;

    /// <summary>
    /// Coins paid for each metre that the rings add to a flight. A long row of small rings pays no more than a few large ones.
    /// </summary>
    private const float CoinsPerAddedMetre = 0.9f;

    /// <summary>In the main edition, only every third coin of a trail is visible. It is worth as much as all three together.</summary>
    private const int TrailStep = 3;

    /// <summary>Flight time between two coins of the line that leads through a whole flight, in seconds.</summary>
    private const float LineCoinInterval = 0.2f;

    /// <summary>The line of coins to the target begins this long before the first ring, in seconds of flight.</summary>
    private const float LineLeadTime = 0.75f;

    /// <summary>The line of coins to the target ends this long before the target, in seconds of flight.</summary>
    private const float LineEndTime = 0.3f;

    /// <summary>Size of the coins in the line that leads from the ramp to the target, relative to other coins.</summary>
    private const float LineCoinSize = 1.7f;

    /// <summary>Increase in the pitch of a ring's sound for each ring caught earlier in the same flight.</summary>
    private const float PitchStep = 0.12f;

    private const float MinHeight = 4;
    private const float HeightRate = 3;

    /// <summary>Upward speed at the beginning of an average flight, in metres per second.</summary>
    private const float UsualRiseSpeed = 15;

    private readonly List<(Transform Place, float Below)> _stops = [];
    // The rings, each with the additional coins that it pays for every ring caught earlier.
    private readonly List<(CoinsTriggerAdd Gain, float More)> _rings = [];
    private readonly List<SceneObject> _hiddenAtEnd = [];
    // Places of everything that the vehicle is meant to fly through.
    private readonly List<Vector3> _passages = [];
    private float _speed;
    private float _target;

    /// <param name="lip">Height of the ramp's end.</param>
    /// <param name="from">Z coordinate from which rings and other things to steer for may hang.</param>
    /// <param name="target">Z coordinate of the target.</param>
    /// <param name="gifts">
    /// What to offer the player at each place along the flight, repeated in this order. Editions other than the main edition begin with a
    /// random one.
    /// </param>
    /// <param name="side">Side of the course on which the first ring or other thing hangs: 1 is right, -1 is left.</param>
    /// <param name="sideways">Sideways position of the target.</param>
    public static void Build(SceneBuilder s, float lip, float from, float target, Gift[] gifts, int side, float sideways)
    {
        var flight = Begin(s, target);
        var speed = flight._speed;
        var isNear = gifts[0].IsNear;
        var next = isNear || Levels.IsProduct ? 0 : Chance.Range(0, gifts.Length);
        var end = target - FreeTime * speed;
        var last = side;
        for (var z = flight.FirstPlace(from, isNear); z < end; z += Chance.Range(MinInterval, MaxInterval) * speed)
        {
            var gift = gifts[next++ % gifts.Length];
            gift = z + gift.End.After * speed < end ? gift : Gift.Ring;
            flight.AddGift(s, gift, new Vector3(0, lip, z), side);
            if (!gifts[0].IsLed && gift.MovementIn is { } trail)
                flight.AddTrail(s, new Vector3(0, lip, z), side, trail);
            z += gift.End.After * speed;
            last = side * Math.Sign(gift.End.Sideways);
            // Change the side often. Otherwise the player could catch everything without steering back.
            side = Chance.Value < SideChangeChance ? -side : side;
        }
        if (gifts[0].IsLed)
            flight.LeadThrough(s, lip, new(sideways, target - LineEndTime * speed), gifts[0]);
        else
            // These coins lead from the last ring to the target.
            flight.AddTrail(s, new Vector3(0, lip, end), 1, new(3.2f * last, 0.15f * sideways - 0.4f * last, 9, 5));
        flight.SetRingPay();
    }

    /// <summary>Sets how many coins each ring pays. Call it when all rings are in place.</summary>
    public void SetRingPay()
    {
        if (!Levels.IsProduct)
            return;
        var rings = AllBelow<AirThrow>().ToArray();
        // Several rings side by side count as one, because a vehicle can only catch one of them.
        var all = rings
            .GroupBy(static ring => MathF.Round(ring.Transform.Position.Z))
            .Sum(static row => row.Max(static ring => ring.strength));
        for (var i = 0; i < _rings.Count; i++)
        {
            var gain = _rings[i].Gain;
            var worth = Math.Min(gain.Get<AirThrow>()!.strength / all * AllRingsShare, MaxRingShare) * _target * CoinsPerAddedMetre;
            gain.pointsToAdd = new PointsRange((int)worth, (int)worth);
            _rings[i] = (gain, worth / _rings.Count);
        }
    }

    /// <param name="isNear">True if the vehicle reaches the first ring without steering.</param>
    private float FirstPlace(float from, bool isNear = false) =>
        Math.Max(from, CameraTurnDistance + (isNear ? FirstNearDelay : FirstDelay) * _speed);

    /// <summary>Z coordinates for rings and other things to steer for, with enough flight time between them.</summary>
    public IEnumerable<float> Places(float target)
    {
        for (var z = FirstPlace(0); z < target - FreeTime * _speed; z += Chance.Range(MinInterval, MaxInterval) * _speed)
            yield return z;
    }

    /// <summary>Creates a flight path without rings and coins, for levels that add their own.</summary>
    public static FlightStops Begin(SceneBuilder s, float target)
    {
        var flight = s.Object("FlightWay").Add<FlightStops>();
        flight._speed = SpeedTo(target);
        flight._target = target;
        // Hide rings and other things that the vehicle has missed. Otherwise they could hide the vehicle at the end of the run.
        var view = flight.Object.Add<ClearView>();
        view.near = CameraRoom;
        view.untilPassed = true;
        return flight;
    }

    /// <summary>Average speed of a flight over this distance, in metres per second.</summary>
    public static float SpeedTo(float target) => 30 + 0.11f * target;

    private void AddGift(SceneBuilder s, Gift gift, Vector3 at, int side)
    {
        at.X += Chance.Range(-MaxOffset, MaxOffset);
        foreach (var place in gift.Rings)
        {
            _passages.Add(at + new Vector3(place.Sideways * side, 0, place.After * _speed));
            var stop = AddStop(s, _passages[^1]);
            _rings.Add((AirRing.Build(s, stop, place), AirRing.StreakBonus * place.Share));
        }
        if (gift.Trail is { } trail)
            AddTrail(s, at, side, trail);
        foreach (var other in gift.Others)
        {
            _passages.Add(at + new Vector3(other.Sideways * side, 0, other.After * _speed));
            other.Build(s, this, _passages[^1]);
        }
    }

    /// <summary>Adds coins that lead from the middle of the course to a place at the side.</summary>
    /// <param name="at">
    /// X and Z: where the row of coins begins. Y: height of the ramp's end, from which the height of each coin is calculated.
    /// </param>
    public void LeadInto(SceneBuilder s, Vector3 at, int side, float sideways) => AddTrail(s, at, side, AirTrail.Into(sideways, worth: 3));

    /// <summary>Adds large coins that lead from the ramp through the rings to the target. On the screen, they form an arc.</summary>
    private void LeadThrough(SceneBuilder s, float lip, Vector2 end, Gift gift)
    {
        var begin = _passages[0].Z - LineLeadTime * _speed;
        var line = Curve.Flat([(begin, 0), .. _passages.Skip(gift.LineFrom).Select(static at => (at.Z, at.X)), (end.Y, end.X)]);
        // Keep the rings small: the coins show the course, and large rings would cover them.
        foreach (var (gain, _) in _rings)
            gain.Get<RingLook>()!.farSize = 1;
        var bow = Object.Add<AirCoinArc>();
        bow.width = 2 * AirCoins.HalfSize * LineCoinSize;
        var count = (int)((end.Y - begin) / (LineCoinInterval * _speed));
        for (var i = 0; i < count; i++)
        {
            var z = begin + i * LineCoinInterval * _speed;
            var stop = AddStop(s, new Vector3(line.At(z), lip, z));
            bow.coins.Add(AirCoins.AddFacing(s, stop, (gift.Line + count / 2) / count, i, AirCoins.Size * LineCoinSize));
            HideAtEnd(stop);
        }
    }

    private void AddTrail(SceneBuilder s, Vector3 at, int side, AirTrail trail)
    {
        // Leave out most coins in the main edition. From behind, coins that are close together look like one golden lump.
        var step = Levels.IsProduct ? TrailStep : 1;
        for (var i = 0; i < trail.Count; i += step)
        {
            var stop = AddStop(s, at + new Vector3(trail.PlaceOf(i) * side, 0, (trail.After + i * AirTrail.CoinInterval) * _speed));
            AirCoins.Add(s, stop, default, AirCoins.Reach, trail.Worth * step, i);
            // Hide the coins after the landing, when they can't be reached any more and would hide the target.
            if (Levels.IsProduct)
                HideAtEnd(stop);
        }
    }

    /// <param name="at">X and Z: where the object hangs. Y: height of the ramp's end, from which the object's height is calculated.</param>
    public SceneObject AddStop(SceneBuilder s, Vector3 at) =>
        Hang(s, at with { Y = Math.Max(MinHeight, at.Y + Fall(UsualRiseSpeed, at.Z / _speed)) });

    /// <param name="at">Position of the new object until the vehicle takes off.</param>
    /// <param name="below">Distance below the vehicle's glide path, in metres.</param>
    public SceneObject Hang(SceneBuilder s, Vector3 at, float below = 0)
    {
        var stop = s.Object("Stop", Object, at);
        _stops.Add((stop.Transform, below));
        return stop;
    }

    /// <summary>After the vehicle has flown through a ring, makes the remaining rings pay more coins and sound higher.</summary>
    public void RaiseRings(float z)
    {
        foreach (var (gain, more) in _rings)
        {
            gain.Get<AirThrow>()!.pitch += PitchStep;
            var worth = gain.pointsToAdd.X + (gain.Transform.Position.Z > z ? (int)more : 0);
            gain.pointsToAdd = new PointsRange(worth, worth);
        }
    }

    /// <summary>Hides a thing once the vehicle has landed. Otherwise the thing would cover the target.</summary>
    public void HideAtEnd(SceneObject thing) => _hiddenAtEnd.Add(thing);

    private static float Fall(float rise, float seconds) => (rise + PhysicsWorld.Gravity.Y / 2 * seconds) * seconds;

    /// <summary>Removes rings and other things after the landing, when they have no effect and only hide the target.</summary>
    private void RemoveRings()
    {
        foreach (var (gain, _) in _rings)
            gain.Object.SetActive(false);
        _rings.Clear();
        foreach (var thing in _hiddenAtEnd)
            thing.SetActive(false);
        _hiddenAtEnd.Clear();
    }

    /// <summary>Hides coins around a wreck. The camera is so close there that they would otherwise look as large as the vehicle.</summary>
    private void HideAroundWreck()
    {
        Get<ClearView>()!.near = WreckCameraRoom;
        Enabled = false;
    }

    protected override void FrameStep()
    {
        if (NewCarCounterManager.Instance?.CarScript is not { afterJump: true } vehicle)
            return;
        if ((vehicle.braking || vehicle.isOnWaterHit) && _rings.Count + _hiddenAtEnd.Count > 0)
            RemoveRings();
        var flier = vehicle.ragdollController.OrNone() is { ragdollEnabled: true } character ? character : null;
        if (flier == null && vehicle.afterFirstHit)
        {
            if (vehicle.Rigid.Velocity.Length() < WreckSpeed)
                HideAroundWreck();
            return;
        }
        var isHero = flier is { IsSteered: true } && EditionSet.Heroes.HasCurrent;
        // In editions with a flying hero, players lift the finger to let him fall, so that he reaches or avoids something. Rings and coins
        // must not follow him down.
        if (isHero && !PlayerInput.PointerHeld)
            return;
        var glides = isHero || flier is { IsSteered: true } && flier.Get<ParasolFlight>() is not null;
        var (at, speed) = flier != null ? (flier.position, flier.velocity) : (vehicle.Rigid.Position, vehicle.Rigid.Velocity);
        foreach (var (stop, below) in _stops)
        {
            var place = stop.Position;
            if (place.Z < at.Z + FixedDistance)
                continue;
            var seconds = (place.Z - at.Z) / Math.Max(speed.Z, 1);
            var wanted = Math.Max(MinHeight, at.Y + 1 - below + (glides ? speed.Y * seconds : Fall(speed.Y, seconds)));
            stop.Position = place with { Y = Maths.Lerp(place.Y, wanted, HeightRate * Time.Delta) };
        }
    }
}
