namespace GameContent;

/// <summary>Works out where the drawn ramp ends, and how a vehicle flies on from there.</summary>
internal sealed class DrawnFlight : Component
{
    /// <summary>Length of a step of the calculated flight, in seconds.</summary>
    private const float Step = 0.1f;

    /// <summary>Kilometres per hour in one metre per second.</summary>
    private const float ToKmh = 3.6f;

    /// <summary>The first part of the drawn ramp. All other parts are its descendants in the scene.</summary>
    public Renderer first = null!;

    /// <summary>The end of the current drawing, the angle of its last part in degrees, and the number of parts.</summary>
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

    /// <summary>
    /// A vehicle's speed at the ramp's end, in metres per second. The catapult and the engine bring every vehicle to its speed limit.
    /// </summary>
    public static float Speed => (CarParameterManager.Instance?.currentParameters.speedLimit ?? 0) / ToKmh;

    /// <summary>Calculates points along the flight of a vehicle that uses its boost from take-off on.</summary>
    /// <param name="angle">Angle at which the vehicle leaves the ramp, in degrees. Its nose keeps that angle.</param>
    /// <returns>The number of steps until the vehicle comes down to the ground.</returns>
    public static int Trace(Span<Vector3> points, Vector3 from, float angle)
    {
        var upgrades = CarParameterManager.Instance?.currentParameters;
        var left = upgrades?.flyingBoostTime ?? 0;
        var (sin, cos) = MathF.SinCos(angle * Maths.ToRadians);
        var ahead = new Vector3(0, sin, cos);
        var velocity = ahead * Speed;
        for (var i = 0; i < points.Length; i++)
        {
            points[i] = from;
            if (from.Y < 0)
                return i;
            var push = left > 0 ? ahead * (upgrades?.flyingBoost ?? 0) : Vector3.Zero;
            var change = (push + PhysicsWorld.Gravity) * Step;
            from += (velocity + change / 2) * Step;
            velocity += change;
            left -= Step;
        }
        return points.Length;
    }

    /// <summary>Ends the speed limit, which is only for the ramp: in the air, the boost may add speed.</summary>
    public void EndSpeedLimit() => NewCarCounterManager.Instance?.CarScript.OrNone()?.useSpeedLimitClamp = false;
}
