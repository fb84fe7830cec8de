namespace GameContent;

/// <summary>Who has hit the target comes down on his wheels: nobody wants to see a winner from below.</summary>
internal sealed class ProudLanding : Component
{
    // Radians a second each second, toward standing upright.
    private const float Righting = 45;
    private const float Calm = 5;

    /// <summary>Metres behind the target from which on he is slowed down, and how soon: the fastest would roll away over the hills.</summary>
    private const float Outrun = 60;
    private const float Drag = 1.5f;

    protected override void PhysicsStep()
    {
        if (NewCarCounterManager.Instance?.CarScript is not { Rigid.Kinematic: false } vehicle)
            return;
        Right(vehicle, Righting, Calm);
        if (vehicle.Rigid.Position.Z > Transform.Position.Z + Outrun)
            vehicle.Rigid.Velocity *= MathF.Exp(-Drag * Time.Delta);
    }

    /// <summary>Turns a vehicle toward standing upright.</summary>
    public static void Right(RearWheelDrive vehicle, float righting, float calm) => Turn(vehicle, Vector3.UnitY, righting, calm);

    /// <param name="up">Where its roof is to look.</param>
    public static void Turn(RearWheelDrive vehicle, Vector3 up, float righting, float calm)
    {
        var spin = vehicle.Rigid.Spin;
        vehicle.Rigid.Spin = spin + (Vector3.Cross(vehicle.Transform.Up, up) * righting - spin with { Y = 0 } * calm) * Time.Delta;
    }
}
