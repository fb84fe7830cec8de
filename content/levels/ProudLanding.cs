namespace GameContent;

/// <summary>Who has hit the target comes down on his wheels: nobody wants to see a winner from below.</summary>
internal sealed class ProudLanding : Component
{
    // Radians a second each second, toward standing upright.
    private const float Righting = 45;
    private const float Calm = 5;

    /// <summary>Of the roof toward the eye, as a share of its height: over the bonnet one sees into the vehicle, and not under it.</summary>
    private const float Lean = 0.4f;

    /// <summary>Metres: lower he comes down, and that is for his wheels.</summary>
    private const float High = 5;

    // In the slow picture of the hit he turns as fast as ever, but for so much: a share of time, and radians a second.
    private const float Steady = 0.5f;
    private const float Most = 7;

    /// <summary>He does not swing to and fro before the eye.</summary>
    private const float Firm = 11;

    /// <summary>Metres behind the target from which on he is slowed down, and how soon: the fastest would roll away over the hills.</summary>
    private const float Outrun = 60;
    private const float Drag = 1.5f;

    protected override void PhysicsStep()
    {
        if (NewCarCounterManager.Instance?.CarScript is not { Rigid.Kinematic: false } vehicle)
            return;
        if (Levels.IsHere && vehicle.Rigid.Position.Y > High && Camera.Main is { } camera)
            ShowFace(vehicle, camera.Transform.Position);
        else
            Right(vehicle, Righting, Calm);
        if (vehicle.Rigid.Position.Z > Transform.Position.Z + Outrun)
            vehicle.Rigid.Velocity *= MathF.Exp(-Drag * Time.Delta);
    }

    /// <summary>He flies on with his nose ahead, and leans to whoever looks.</summary>
    private static void ShowFace(RearWheelDrive vehicle, Vector3 eye)
    {
        var (body, ahead) = (vehicle.Rigid, vehicle.Transform.Forward);
        var hurry = Math.Max(1, Steady / Time.Scale);
        body.MaxSpin = Most * hurry;
        Turn(vehicle, Maths.Normalise(Vector3.UnitY + Maths.Normalise((eye - body.Position) with { Y = 0 }) * Lean), Righting * hurry * hurry, Firm * hurry);
        var aside = MathF.Atan2(ahead.X, ahead.Z);
        body.Spin -= Vector3.UnitY * ((aside * Righting * hurry + body.Spin.Y * Firm) * hurry * Time.Delta);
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
