namespace GameContent;

/// <summary>
/// On the long road the way through the air is the higher the more somebody has bought for the level. Who starts again with the
/// same upgrades flies just as high. How fast he is does not depend on the level: nothing that was bought is ever taken back.
/// </summary>
internal sealed class SteepLeap : Component
{
    // By the upgrades beyond those that the level is made for; who is far ahead or behind gains and loses less by each. The
    // boost lifts by so many metres a second squared.
    private static readonly Curve OfEngine = Curve.Lines((-20, -1), (-8, -0.45f), (0, 0), (8, 0.45f), (20, 1));
    private static readonly Curve OfBoost = Curve.Lines((-20, -3.6f), (-8, -1.8f), (0, 0), (8, 2.4f), (20, 6));

    /// <summary>By the upgrades that were bought after a loss: what the shop sells is felt in the next flight.</summary>
    private static readonly Curve OfBought = Curve.Lines((0, 0), (1, 0.46f), (2, 0.72f), (4, 0.95f), (10, 1.1f));

    /// <summary>By the tries that were lost: nobody stays before a target for ever, but who changes nothing stays for long.</summary>
    private static readonly Curve OfTries = Curve.Lines((4, 0), (10, 1.5f));

    /// <summary>How much less the boost lifts, in metres a second squared, where the lowest flight is still too high.</summary>
    private const float Sinking = 4;

    /// <summary>Of the speed, which height alone can't make up for where nothing was bought.</summary>
    private static readonly Curve OfManyTries = Curve.Lines((4, 1), (10, 1.7f), (13, 2.2f));

    /// <summary>How much more height makes up for speed.</summary>
    private const float ForSpeed = 2;

    /// <summary>Upward, as a share of the whole speed.</summary>
    private const float Steepest = 0.7f;

    /// <summary>The same of the lowest flight.</summary>
    public float flattest;

    /// <summary>Metres behind the ramp: before that a flatter way would lead into it.</summary>
    public float from;

    private float _gain;
    private float _push;
    private float _lift;
    private bool _isToTurn;

    /// <summary>How much the vehicle is thrown up by, as a factor. What throws it up once more on its way does so as well.</summary>
    public static float Gain
    {
        get
        {
            var engine = CarParameterManager.Instance?.engineUpgradeIndex ?? 0;
            var afterLoss = OfBought.At(Levels.BoughtSinceFirstTry) + OfTries.At(Levels.LostTries);
            return MathF.Exp(ForSpeed * MathF.Log(Levels.AskedOf(engine)) + OfEngine.At(engine - Levels.UpgradesNow) + afterLoss);
        }
    }

    public void Leap()
    {
        if (CarParameterManager.Instance is not { } upgrades)
            return;
        Levels.Try();
        (_gain, _push) = (Gain, OfManyTries.At(Levels.LostTries));
        // Where everything is lighter less of it does the same.
        _lift = OfBoost.At(upgrades.tiresUpgradeIndex - Levels.UpgradesNow) * PhysicsWorld.Gravity.Y / Course.EarthGravity;
        _isToTurn = true;
    }

    protected override void FrameStep()
    {
        if (NewCarCounterManager.Instance?.CarScript is not { afterJump: true, Rigid: var body } vehicle)
            return;
        if (vehicle.addFlyingBoost)
            body.Velocity += new Vector3(0, _lift * Time.Delta, 0);
        if (!_isToTurn || body.Position.Z < from)
            return;
        _isToTurn = false;
        var speed = body.Velocity.Length() * _push;
        var most = Math.Clamp(EnoughFor(body, speed), speed * flattest, speed * Steepest);
        var rise = Math.Min(Math.Max(body.Velocity.Y * _gain, speed * flattest), most);
        _lift -= Sinking * MathF.Log(Math.Max(speed * flattest / Math.Max(body.Velocity.Y * _gain, 0.1f), 1));
        body.Velocity = body.Velocity with { Y = rise, Z = MathF.Sqrt(speed * speed - rise * rise) };
        // Its boost pushes where it looks: how its wheels left the ramp is not to decide how far it flies.
        body.Spin = Vector3.Zero;
    }

    /// <summary>Metres a second upward that lead into the target without any boost: who buys more must never fly over it.</summary>
    private static float EnoughFor(Body body, float speed)
    {
        if (SceneTarget.Ins.OrNone() is not { } target)
            return speed;
        // Of the two ways that lead there the flatter one. Where there is none, he can't fly too far.
        var way = Bullseye.MiddleOf(target) - body.Position;
        var fall = -PhysicsWorld.Gravity.Y / 2 * way.Z * way.Z / (speed * speed);
        var root = way.Z * way.Z - 4 * fall * (fall + way.Y);
        var slope = root < 0 ? 1 : (way.Z - MathF.Sqrt(root)) / (2 * fall);
        return speed * slope / MathF.Sqrt(1 + slope * slope);
    }
}
