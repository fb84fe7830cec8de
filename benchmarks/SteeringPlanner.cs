using Game;
using GameContent;

namespace Bench;

/// <summary>Finds the most valuable pickups ahead of a vehicle and decides where to steer.</summary>
internal sealed class SteeringPlanner
{
    /// <summary>Minimum flight time to a pickup, in seconds. The vehicle can no longer reach nearer pickups.</summary>
    private const float Soonest = 0.25f;

    /// <summary>Maximum flight time to a pickup, in seconds. Pickups farther away are ignored for now.</summary>
    private const float Latest = 1.5f;

    /// <summary>Flight time to the target, in seconds, below which the player ignores pickups and steers only to the target.</summary>
    private const float TargetTime = 1.1f;

    /// <summary>
    /// Heroes begin to aim at the target this many seconds before they reach it, because they can't steer during the final dive.
    /// </summary>
    private const float HeroTargetTime = 3.5f;

    /// <summary>Maximum sideways distance at which a vehicle catches a pickup, in metres.</summary>
    private const float CatchWidth = 2.4f;

    /// <summary>How fast a vehicle can move sideways, in metres per second. Pickups out of reach are ignored.</summary>
    private const float SidewaysSpeed = 10;

    private const float MinHeight = 3.5f;

    /// <summary>The value, in coins, of pickups that do more than give coins.</summary>
    private const float GiftWorth = 30;

    /// <summary>The value, in coins, of arrows that only speed the vehicle up.</summary>
    private const float ArrowWorth = 10;

    private readonly List<(Component Thing, float Worth)> _things = [];

    /// <summary>Collects all pickups and obstacles worth hitting. Called at the start of a run and at take-off.</summary>
    public void Open()
    {
        _things.Clear();
        foreach (var gain in Search.All<CoinsTriggerAdd>())
            _things.Add((gain, gain.pointsToAdd.X));
        foreach (var rack in Search.All<PinRack>())
            _things.Add((rack, GiftWorth));
        foreach (var arrow in Search.All<IceArrow>())
            _things.Add((arrow, ArrowWorth));
        foreach (var gate in Search.All<MathWall>())
            if (gate.mathActionParams?.mathAction == MathMultiplierController.MathActionEnum.add)
                _things.Add((gate, GiftWorth));
        foreach (var prop in Search.All<KinematicRigid>())
            // Leaves out objects on the ramp, which are only obstacles.
            if (prop.Transform.Position is { Y: > MinHeight, Z: > 0 })
                _things.Add((prop, 12));
    }

    /// <summary>Whether a hero should dive, because a valuable pickup ahead is lower than the flight path.</summary>
    public bool IsToDive { get; private set; }

    public void Close() => _things.Clear();

    /// <returns>The sideways position to steer to, in metres from the middle of the course.</returns>
    public float Aim(RearWheelDrive vehicle)
    {
        var hero = RagdollController.Ins is { } flier && (flier.IsSteered || flier.physicRagdollEnabled) ? flier : null;
        var at = hero?.position ?? vehicle.rigid.Position;
        var speed = Math.Max(hero?.velocity.Z ?? vehicle.rigid.Velocity.Z, 10);
        var targetTime = EditionSet.Heroes.HasCurrent ? HeroTargetTime : TargetTime;
        if (SceneTarget.Ins is { } target && target != null && target.Transform.Position.Z - at.Z < speed * targetTime)
            return target.Transform.Position.X;
        // Lets the hero dive to pickups that are lower than the hero will be when reaching them.
        IsToDive = hero != null && EditionSet.Heroes.HasCurrent && _things.Exists(one => one.Worth >= GiftWorth && IsAhead(one.Thing)
            && (one.Thing.Transform.Position.Z - at.Z) / speed < Latest / 2
            && one.Thing.Transform.Position.Y < at.Y + hero.velocity.Y * (one.Thing.Transform.Position.Z - at.Z) / speed - CatchWidth);
        var best = 0f;
        var aim = 0f;
        foreach (var (thing, _) in _things)
        {
            if (!IsAhead(thing))
                continue;
            var x = thing.Transform.Position.X;
            var worth = 0f;
            foreach (var (other, value) in _things)
                if (IsAhead(other) && Math.Abs(other.Transform.Position.X - x) < CatchWidth)
                    worth += value / (1 + (other.Transform.Position.Z - at.Z) / speed);
            worth /= 1 + Math.Abs(x - at.X) * 0.05f;
            if (worth > best)
            {
                best = worth;
                aim = x;
            }
        }
        return aim;

        bool IsAhead(Component thing) => thing != null && thing.Enabled
            && (thing.Transform.Position.Z - at.Z) / speed is > Soonest and < Latest
            && Math.Abs(thing.Transform.Position.X - at.X) < CatchWidth + SidewaysSpeed * (thing.Transform.Position.Z - at.Z) / speed;
    }
}
