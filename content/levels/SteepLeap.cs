namespace GameContent;

/// <summary>
/// On the long road the way through the air is the higher the more somebody has bought for the level. Who starts again with the
/// same upgrades flies just as high. How fast he is does not depend on the level: nothing that was bought is ever taken back.
/// </summary>
internal sealed class SteepLeap : Component
{
    /// <summary>By the upgrades beyond those that the level is made for; who is far ahead or behind gains and loses less by each.</summary>
    private static readonly Curve OfUpgrades = Curve.Lines((-20, -1), (-8, -0.45f), (0, 0), (8, 0.45f), (20, 1));

    // Metres a second upward that each upgrade adds, where the engine decides and elsewhere. Who is behind loses half as much by
    // each, or he would fall off the ramp; far ahead there is no more to gain.
    private static readonly (float Engine, float Boost) ForEngine = (2.4f, 0.4f);
    private static readonly (float Engine, float Boost) ForBoost = (0.9f, 1.9f);
    private const int MostCounted = 6;
    private const float Behind = 0.5f;

    /// <summary>By the tries that were lost: nobody stays before a target for ever, but who changes nothing stays for long.</summary>
    private static readonly Curve OfTries = Curve.Lines((2, 0), (3, 0.5f), (4, 0.8f), (6, 1.1f), (10, 1.6f));

    /// <summary>How much the boost sinks, in metres a second squared, where the lowest flight is still too high.</summary>
    private const float Sinking = 4;

    /// <summary>Of the speed, which height alone can't make up for where nothing was bought.</summary>
    private static readonly Curve OfManyTries = Curve.Lines((3, 1), (4, 1.12f), (6, 1.35f), (10, 1.75f), (13, 2.2f));

    /// <summary>Size of the picture on the card that does most here.</summary>
    private static readonly Curve Beat = Curve.Flat((0, 1), (0.25f, 1.28f), (0.5f, 1), (0.9f, 1));

    /// <summary>How much more height makes up for speed.</summary>
    private const float ForSpeed = 2;

    /// <summary>Metres a second over which the way goes over into the lowest one: there, too, each upgrade leads a little higher.</summary>
    private const float Softly = 1.5f;

    /// <summary>Metres that are worth a word.</summary>
    private const float LeastTold = 1;

    // Of these metres what heaps, air and ground leave, and how many are told at most: nobody is to be promised what he does not get.
    private const float Left = 0.5f;
    private const float MostTold = 100;

    // In the air the boost carries half of the vehicle, and makes it faster on average.
    private const float Carried = 0.5f;
    private const float Boosted = 1.4f;

    /// <summary>Upward, as a share of the whole speed.</summary>
    private const float Steepest = 0.7f;

    /// <summary>The same of the lowest flight.</summary>
    public float flattest;

    /// <summary>Metres behind the ramp: before that a flatter way would lead into it.</summary>
    public float from;

    /// <summary>A better engine does more here than a better boost.</summary>
    public bool isForEngine;

    private float _push;
    private float _sinking;
    private bool _isToTurn;

    /// <summary>How much the vehicle is thrown up by, as a factor. What throws it up once more on its way does so as well.</summary>
    public static float Gain => GainBy(NewUpgrades.Now);

    /// <summary>In the run to come, as so many were lost before it.</summary>
    public static bool IsToHelp => HelpsAfter(GameManager.Instance?.AttemptsPerLevel ?? 0);

    /// <summary>The same, for the first time on this level.</summary>
    public static bool IsFirstHelp => IsToHelp && !HelpsAfter(GameManager.Instance!.AttemptsPerLevel - 1);

    protected override void OnFirstFrame()
    {
        var upgrades = CarParameterManager.Instance;
        var card = isForEngine ? upgrades?.engineUpgradeButton : upgrades?.tiresUpgradeButton;
        if (card?.Get<UpgradeButtonAnim>() is { shaftScale: { } picture })
        {
            picture.animCurve = Beat;
            picture.curveDuration = 0.9f;
        }
    }

    public void Leap() => (_push, _isToTurn) = (OfManyTries.At(Levels.LostTries), true);

    private static bool HelpsAfter(int tries) => OfTries.At(tries) > 0;

    private static float GainBy((int Engine, int Boost) upgrades)
    {
        var usual = Levels.UpgradesNow;
        return MathF.Exp(
            ForSpeed * MathF.Log(Levels.AskedOf(upgrades.Engine))
                + OfUpgrades.At(upgrades.Engine - usual)
                + OfUpgrades.At(upgrades.Boost - usual)
                + OfTries.At(Levels.LostTries)
        );
    }

    /// <summary>Metres a second upward.</summary>
    private float BoughtBy((int Engine, int Boost) upgrades)
    {
        var each = isForEngine ? ForEngine : ForBoost;
        // Where everything is lighter less of it does the same.
        return (each.Engine * Counted(upgrades.Engine) + each.Boost * Counted(upgrades.Boost))
            * PhysicsWorld.Gravity.Y
            / Course.EarthGravity;

        static float Counted(int upgrades)
        {
            var ahead = Math.Clamp(upgrades - Levels.UpgradesNow, -MostCounted, MostCounted);
            return ahead < 0 ? ahead * Behind : ahead;
        }
    }

    protected override void FrameStep()
    {
        if (NewCarCounterManager.Instance?.CarScript is not { afterJump: true, Rigid: var body } vehicle)
            return;
        if (vehicle.addFlyingBoost)
            body.Velocity -= new Vector3(0, _sinking * Time.Delta, 0);
        if (!_isToTurn || body.Position.Z < from)
            return;
        _isToTurn = false;
        TellWhatIsNew(body);
        var speed = body.Velocity.Length() * _push;
        var rise = RiseBy(NewUpgrades.Now, body, speed, body.Velocity.Y);
        _sinking = SinkingBy(NewUpgrades.Now, speed, body.Velocity.Y);
        body.Velocity = body.Velocity with { Y = rise, Z = MathF.Sqrt(speed * speed - rise * rise) };
        // Its boost pushes where it looks: how its wheels left the ramp is not to decide how far it flies.
        body.Spin = Vector3.Zero;
    }

    private float RiseBy((int Engine, int Boost) upgrades, Body body, float speed, float rise)
    {
        var most = Math.Clamp(EnoughFor(body, speed), speed * flattest, speed * Steepest);
        var above = rise * GainBy(upgrades) + BoughtBy(upgrades) - speed * flattest;
        return Math.Min(speed * flattest + Softly * MathF.Log(1 + MathF.Exp(above / Softly)), most);
    }

    private float SinkingBy((int Engine, int Boost) upgrades, float speed, float rise) =>
        Sinking * MathF.Log(Math.Max(speed * flattest / Math.Max(rise * GainBy(upgrades), 0.1f), 1));

    /// <summary>Who has bought something reads at once by how many metres he flies farther.</summary>
    private void TellWhatIsNew(Body body)
    {
        var before = NewUpgrades.Before;
        NewUpgrades.Use();
        var farther = WayBy(NewUpgrades.Now, 1) - WayBy(before, Levels.SpeedBy(before.Engine) / Levels.SpeedBy(NewUpgrades.Now.Engine));
        if (farther >= LeastTold)
            Search.First<SpeedGain>()?.ShowUpgrade(Math.Min(Left * farther, MostTold));

        float WayBy((int Engine, int Boost) upgrades, float pace)
        {
            var speed = body.Velocity.Length() * _push * pace;
            var rise = RiseBy(upgrades, body, speed, body.Velocity.Y * pace);
            var gravity = Carried * (SinkingBy(upgrades, speed, body.Velocity.Y * pace) - PhysicsWorld.Gravity.Y);
            return Boosted
                * MathF.Sqrt(speed * speed - rise * rise)
                * (rise + MathF.Sqrt(rise * rise + 2 * gravity * Math.Max(body.Position.Y, 0)))
                / gravity;
        }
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
