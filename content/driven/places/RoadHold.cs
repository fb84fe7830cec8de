namespace GameContent;

/// <summary>Helps the steering of whoever comes down on a road: he stays on his wheels, and what he runs into does not push him off it.</summary>
internal sealed class RoadHold : Component
{
    /// <summary>Seconds to the place that he steers for.</summary>
    private const float Foresight = 0.6f;

    /// <summary>To the side, in metres a second each second.</summary>
    private const float Push = 32;

    private const float LeastSpeed = 4;

    // Radians a second each second, toward standing upright.
    private const float Righting = 70;
    private const float Calm = 7;

    /// <summary>From there on gravel lies on the road. It takes so many metres a second each second.</summary>
    public float gravelFrom, gravel;

    protected override void PhysicsStep()
    {
        if (NewCarCounterManager.Instance?.CarScript is not { braking: true } vehicle || RacePath.Ins is not { } road || vehicle.Rigid.Kinematic || vehicle.Rigid.Velocity.Z <= 0)
            return;
        ProudLanding.Right(vehicle, Righting, Calm);
        if (!vehicle.IsGrounded())
            return;
        var (at, speed) = (vehicle.Rigid.Position, vehicle.Rigid.Velocity);
        var wanted = speed.Z < LeastSpeed ? speed.X : (MiddleAt(road.wayPoints, at.Z + speed.Z * Foresight) - at.X) / Foresight;
        var ahead = at.Z > gravelFrom ? Math.Max(speed.Z - gravel * Time.Delta, 0) : speed.Z;
        vehicle.Rigid.Velocity = new Vector3(Maths.MoveTowards(speed.X, wanted, Push * Time.Delta), speed.Y, ahead);
    }

    private static float MiddleAt(List<Vector3> line, float z)
    {
        var at = Maths.Clamp((z - line[0].Z) / (line[1].Z - line[0].Z), 0, line.Count - 1.01f);
        return Maths.Lerp(line[(int)at].X, line[(int)at + 1].X, at % 1);
    }
}
