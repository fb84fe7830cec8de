namespace GameContent;

/// <summary>
/// Holds the air boost back as soon as the flight leads into the target, and lets a vehicle sink that would fly over it
/// all the same: who buys more must never lose by it.
/// </summary>
internal sealed class EnoughBoost : Component
{
    private const float Slack = 4;

    /// <summary>Metres a second squared: less than what is seen as a pull.</summary>
    private const float UsualSinking = 9;

    // What the ramp's kick loses in a second, and how it divides into forward and up.
    private const float KickLoss = 2;
    private static readonly Vector3 KickWay = new(0, 0.89f, 0.45f);

    /// <summary>What the vehicle aims at, seen from this object.</summary>
    public Vector3 middle;

    /// <summary>Metres by which a vehicle may come too low for it and still hits it: nobody is to fall back from its lower edge.</summary>
    public float leeway;

    /// <summary>Seconds before the target in which he is lifted there, and how fast at most, in metres a second squared.</summary>
    private const float LiftedFor = 1;
    private const float MostLift = 30;

    /// <summary>Metres above its lower edge, where the wall below it does not hold him back.</summary>
    private const float RiderRoom = 1.2f;

    /// <summary>The eye is above the vehicle: at the edge itself it would seem to fly under it.</summary>
    private const float VehicleRoom = 3;

    /// <summary>Metres that each ring adds to the leeway: who steers well does not fail by a hand's breadth.</summary>
    private const float ByRing = 2;

    private float _flown;
    private float _fastest;
    private float _mostSinking = UsualSinking;
    private bool _holdsBack;

    /// <summary>A blow on the way that does not end the flight.</summary>
    /// <param name="speed">Metres a second that it has cost.</param>
    public void Allow(float speed) => _fastest -= speed;

    /// <summary>Who has come through a ring is lifted from farther below.</summary>
    /// <param name="share">Of a usual one.</param>
    public void AddRing(float share) => leeway += ByRing * share;

    /// <summary>The last leap to the target: what was lost before it was no blow.</summary>
    /// <param name="sinking">More than usual, as there is less time for it.</param>
    public void BeginAnew(float sinking) => (_fastest, _mostSinking) = (0, sinking);

    protected override void FrameStep()
    {
        LiftRider();
        if (NewCarCounterManager.Instance?.CarScript is not { afterJump: true, afterFirstHit: false, isOnWaterHit: false } vehicle)
            return;
        _flown += Time.Delta;
        var target = Transform.ToWorld(middle);
        if (vehicle.Rigid.Position.Z > target.Z)
            return;
        var height = HeightAt(target.Z, vehicle.Rigid, out var seconds);
        Lift(vehicle.Rigid, height, seconds, Levels.IsHere ? VehicleRoom : 0);
        _fastest = Math.Max(_fastest, vehicle.Rigid.Velocity.Z);
        // What stands before the target slows the vehicle before that counts as a hit.
        if (
            vehicle.ragdollController.OrNone() is not { ragdollEnabled: true }
            && vehicle.Rigid.Velocity.Z > _fastest - Slack
            && height > target.Y + Slack
            && seconds > 0
        )
            vehicle.Rigid.Velocity -= new Vector3(0, Math.Min(2 * (height - target.Y) / (seconds * seconds), _mostSinking) * Time.Delta, 0);
        _holdsBack &= PlayerInput.AnyHeld && !vehicle.addFlyingBoost;
        if (!_holdsBack && !vehicle.addFlyingBoost)
            return;
        if (!_holdsBack && height > target.Y)
        {
            vehicle.DisableBoost();
            _holdsBack = true;
        }
        else if (_holdsBack && height < target.Y - Slack && vehicle.boostTimeNormalized > 0)
        {
            vehicle.EnableBoost();
            _holdsBack = false;
        }
    }

    /// <summary>Who has leapt off falls, or sinks evenly if he floats.</summary>
    private void LiftRider()
    {
        if (leeway == 0 || RagdollController.Ins is not { IsSteered: true } free || free.Get<Body>() is not { } rider)
            return;
        var seconds = (Transform.ToWorld(middle).Z - rider.Position.Z) / Math.Max(rider.Velocity.Z, 1);
        var fall = free.Get<ParasolFlight>() is null ? PhysicsWorld.Gravity.Y / 2 * seconds * seconds : 0;
        Lift(rider, rider.Position.Y + rider.Velocity.Y * seconds + fall - RiderRoom, seconds);
    }

    /// <param name="room">Metres above the lower edge that he is lifted to, if he would come near enough to the edge itself.</param>
    private void Lift(Body body, float height, float seconds, float room = 0)
    {
        var missing = Transform.ToWorld(new Vector3(0, Bullseye.Foot, 0)).Y + room - height;
        if (seconds is > 0 and < LiftedFor && missing > 0 && missing < leeway + room)
            body.Velocity += new Vector3(0, Math.Min(2 * missing / (seconds * seconds), MostLift) * Time.Delta, 0);
    }

    /// <summary>Of the flight without any more boost.</summary>
    private float HeightAt(float z, Body body, out float seconds)
    {
        var kick = Math.Max(0, (CarParameterManager.Instance?.currentParameters.jumpBoost ?? 0) - KickLoss * _flown);
        // It comes once a frame: its sum is the larger, the shorter they are.
        var way = body.Velocity + KickWay * (kick * kick / (2 * KickLoss * Math.Max(Time.Delta, 0.001f)));
        seconds = (z - body.Position.Z) / Math.Max(way.Z, 1);
        return body.Position.Y + (way.Y + PhysicsWorld.Gravity.Y / 2 * seconds) * seconds;
    }
}
