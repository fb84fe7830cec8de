using Game;
using GameContent;

namespace Bench;

/// <summary>Looks ahead in a flight and says where to be.</summary>
internal sealed class SteeringEye
{
    // Seconds of flight: what is nearer is missed or had already, what is farther can wait.
    private const float Soonest = 0.25f;
    private const float Latest = 1.5f;

    /// <summary>Before the target only that counts. A hero lets himself fall into it, and cannot steer meanwhile.</summary>
    private const float Home = 1.1f, HeroHome = 3.5f;

    /// <summary>To each side of what is flown for.</summary>
    private const float Width = 2.4f;

    /// <summary>Metres a second to the side. What is farther off would only be missed.</summary>
    private const float Drift = 10;

    private const float LeastHeight = 3.5f;

    /// <summary>Coins of what does more than pay.</summary>
    private const float GiftWorth = 30;

    /// <summary>The same of what makes faster alone.</summary>
    private const float ArrowWorth = 10;

    private readonly List<(Component Thing, float Worth)> _things = [];

    /// <summary>Once for each run.</summary>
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
            // What lies on a ramp is in the way.
            if (prop.Transform.Position is { Y: > LeastHeight, Z: > 0 })
                _things.Add((prop, 12));
    }

    /// <summary>Something is worth it for a hero to let himself fall to it.</summary>
    public bool IsToDive { get; private set; }

    public void Close() => _things.Clear();

    /// <summary>Metres from the middle.</summary>
    public float Aim(RearWheelDrive vehicle)
    {
        var hero = RagdollController.Ins is { } flier && (flier.IsSteered || flier.physicRagdollEnabled) ? flier : null;
        var at = hero?.position ?? vehicle.rigid.Position;
        var speed = Math.Max(hero?.velocity.Z ?? vehicle.rigid.Velocity.Z, 10);
        if (
            SceneTarget.Ins is { } target
            && target != null
            && target.Transform.Position.Z - at.Z < speed * (EditionSet.Heroes.HasCurrent ? HeroHome : Home)
        )
            return target.Transform.Position.X;
        // What hangs lower than he will be there.
        IsToDive = hero != null && EditionSet.Heroes.HasCurrent && _things.Exists(one => one.Worth >= GiftWorth && IsAhead(one.Thing)
            && (one.Thing.Transform.Position.Z - at.Z) / speed < Latest / 2
            && one.Thing.Transform.Position.Y < at.Y + hero.velocity.Y * (one.Thing.Transform.Position.Z - at.Z) / speed - Width);
        var best = 0f;
        var aim = 0f;
        foreach (var (thing, _) in _things)
        {
            if (!IsAhead(thing))
                continue;
            var x = thing.Transform.Position.X;
            var worth = 0f;
            foreach (var (other, value) in _things)
                if (IsAhead(other) && Math.Abs(other.Transform.Position.X - x) < Width)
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
            && Math.Abs(thing.Transform.Position.X - at.X) < Width + Drift * (thing.Transform.Position.Z - at.Z) / speed;
    }
}
