namespace GameContent;

/// <summary>The flight off a drawn ramp: as steep as its last part, and the faster the more parts it has.</summary>
internal sealed class DrawnFlight : Component
{
    // Metres a second of a first run, without a ramp and for each part of one.
    private const float Least = 20.5f;
    private const float ByPart = 0.9f;

    /// <summary>Degrees.</summary>
    private const float Steepest = 65;

    /// <summary>Degrees by which the nose goes down at most: lower, its boost would push the vehicle to the ground.</summary>
    private const float Nose = -12;

    /// <summary>How soon it follows the way, in shares a second.</summary>
    private const float Leaning = 5;

    /// <summary>Of the reckoned way, in seconds.</summary>
    private const float Step = 0.1f;

    // Shares of the speed, by the tries that were lost and by the engine's upgrades.
    private static readonly Curve OfTries = Curve.Lines((0, 0), (1, 0.05f), (3, 0.16f), (5, 0.3f), (10, 0.9f));
    private static readonly Curve OfEngine = Curve.Lines((0, 0), (10, 0.3f), (40, 0.7f));

    /// <summary>The first part of the ramp, on which all others hang.</summary>
    public Renderer first = null!;

    /// <summary>Metres a second.</summary>
    public float most;

    private static int LostTries => GameManager.inGameplay ? Levels.LostTries : GameManager.Instance?.AttemptsPerLevel ?? 0;

    /// <summary>Of what is drawn now.</summary>
    public (Vector3 End, float Angle, int Parts) Ramp
    {
        get
        {
            if (!first.Enabled)
                return (first.Transform.Position, 0, 0);
            var last = first.Transform;
            var parts = 1;
            for (; last.ChildCount > 0 && last.Child(0) is { Object.Active: true } next; parts++)
                last = next;
            return (
                last.ToWorld(new Vector3(0, 0, DrawnRamp.Length)),
                MathF.Asin(Maths.Clamp(last.Forward.Y, -1, 1)) / Maths.ToRadians,
                parts
            );
        }
    }

    /// <summary>Metres a second.</summary>
    public float SpeedOf(int parts)
    {
        var wind = 1 + OfTries.At(LostTries) + OfEngine.At(CarParameterManager.Instance?.engineUpgradeIndex ?? 0);
        return Math.Min((Least + ByPart * parts) * wind * (NewCarCounterManager.Instance?.SelectedCarSettings?.speedMultiplier ?? 1), most);
    }

    /// <summary>The way of who holds his finger down all the time, from step to step.</summary>
    /// <returns>How many of them are above the ground.</returns>
    public int Trace(Span<Vector3> way, Vector3 from, float angle, float speed)
    {
        var upgrades = CarParameterManager.Instance?.currentParameters;
        var boost = upgrades?.flyingBoost ?? 0;
        var left = upgrades?.flyingBoostTime ?? 0;
        var velocity = Along(angle) * speed;
        for (var i = 0; i < way.Length; i++)
        {
            way[i] = from;
            if (from.Y < 0)
                return i;
            var push = left > 0 ? Along(NoseOf(velocity)) * boost : Vector3.Zero;
            velocity += (push + PhysicsWorld.Gravity) * Step;
            from += velocity * Step;
            left -= Step;
        }
        return way.Length;
    }

    private static Vector3 Along(float angle)
    {
        var (sin, cos) = MathF.SinCos(Math.Min(angle, Steepest) * Maths.ToRadians);
        return new Vector3(0, sin, cos);
    }

    private static float NoseOf(Vector3 velocity) => Math.Max(MathF.Atan2(velocity.Y, velocity.Z) / Maths.ToRadians, Nose);

    public void Leap()
    {
        if (NewCarCounterManager.Instance?.CarScript is not { Rigid: var body })
            return;
        var (_, angle, parts) = Ramp;
        body.Velocity = Along(angle) * SpeedOf(parts) + new Vector3(body.Velocity.X, 0, 0);
        body.Turn(Quaternion.CreateFromAxisAngle(Vector3.UnitX, -Math.Min(angle, Steepest) * Maths.ToRadians));
        body.Spin = Vector3.Zero;
    }

    protected override void PhysicsStep()
    {
        if (
            NewCarCounterManager.Instance?.CarScript
                is not { afterJump: true, afterFirstHit: false, Rigid: { Kinematic: false } body } vehicle
            || GameManager.win
        )
            return;
        var high = MathF.Asin(Maths.Clamp(vehicle.Transform.Forward.Y, -1, 1)) / Maths.ToRadians - NoseOf(body.Velocity);
        body.Spin = body.Spin with { X = high * Maths.ToRadians * Leaning };
    }
}
