namespace GameContent;

/// <summary>Who has hit the target comes down on his wheels: nobody wants to see a winner from below.</summary>
internal sealed class ProudLanding : Component
{
    // Radians a second each second, toward standing upright.
    private const float Righting = 45;
    private const float Calm = 5;

    /// <summary>
    /// Of the roof toward the eye, as a share of its height: over the bonnet one sees into the vehicle, and not under it.
    /// </summary>
    private const float Lean = 0.4f;

    /// <summary>The same to one side, for those who come out of a landmark.</summary>
    private const float Aslant = 0.3f;

    /// <summary>Metres: lower he comes down, and that is for his wheels.</summary>
    private const float High = 5;

    // In the slow picture of the hit he turns as fast as ever, but for so much: a share of time, and radians a second.
    private const float Steady = 0.5f;
    private const float Most = 7;

    /// <summary>He does not swing to and fro before the eye.</summary>
    private const float Firm = 11;

    // Who flies into it with his nose up shows his face at once, while the picture changes: degrees that are left to the way above,
    // and radians a second.
    private const float AtOnce = 12;
    private const float Flip = 40;

    /// <summary>
    /// Metres behind the target from which on he is slowed down, and how soon: the fastest would roll away over the hills.
    /// </summary>
    private const float Outrun = 60;
    private const float Drag = 1.5f;

    /// <summary>The editions in which one flies into what stands on the ground, and comes out of it high above that.</summary>
    private static readonly EditionSet HighUp = new(MultiProjectTypeEnum.Sorvello, MultiProjectTypeEnum.Tavrinel);

    private static bool ShowsFace => Levels.IsProduct || HighUp.HasCurrent;

    protected override void PhysicsStep()
    {
        if (NewCarCounterManager.Instance?.CarScript is not { Rigid.Kinematic: false } vehicle)
            return;
        if (ShowsFace && vehicle.Rigid.Position.Y > High && Camera.Main is { } camera)
            ShowFace(vehicle, camera.Transform.Position);
        else
            Right(vehicle, Righting, Calm);
        if (vehicle.Rigid.Position.Z > Transform.Position.Z + Outrun)
            Slow(vehicle.Rigid, MathF.Exp(-Drag * Time.Delta));
    }

    /// <summary>He still falls as fast as ever, or he would hang in the air.</summary>
    private static void Slow(Body body, float left) => body.Velocity *= new Vector3(left, 1, left);

    /// <summary>He flies on with his nose ahead, and leans to whoever looks.</summary>
    private static void ShowFace(RearWheelDrive vehicle, Vector3 eye)
    {
        var body = vehicle.Rigid;
        var ahead = vehicle.Transform.Forward;
        var hurry = Math.Max(1, Steady / Time.Scale);
        body.MaxSpin = Most * hurry;
        var way = Maths.Normalise((eye - body.Position) with { Y = 0 });
        // It is still behind him, and soon looks from ahead.
        if (Levels.IsProduct && way.Z < 0)
            way = Standpoints.DirectionToWinner(body.Position);
        var up = Maths.Normalise(Vector3.UnitY + way * Lean + Vector3.Cross(way, Vector3.UnitY) * (Levels.IsProduct ? 0 : Aslant));
        Turn(vehicle, up, Righting * hurry * hurry, Firm * hurry);
        if (Levelled(vehicle, up, AtOnce, Flip * hurry * Time.Delta) is { IsIdentity: false } level)
            body.Turn(level * body.Rotation);
        var aside = MathF.Atan2(ahead.X, ahead.Z);
        body.Spin -= Vector3.UnitY * ((aside * Righting * hurry + body.Spin.Y * Firm) * hurry * Time.Delta);
    }

    /// <summary>Turns a vehicle toward standing upright.</summary>
    public static void Right(RearWheelDrive vehicle, float righting, float calm) => Turn(vehicle, Vector3.UnitY, righting, calm);

    /// <param name="up">Where its roof is to look.</param>
    /// <param name="most">Degrees by which it may look elsewhere.</param>
    /// <param name="step">Radians.</param>
    /// <returns>What it turns by, if it is farther off.</returns>
    public static Quaternion Levelled(RearWheelDrive vehicle, Vector3 up, float most, float step)
    {
        var roof = vehicle.Transform.Up;
        var over = MathF.Acos(Maths.Clamp(Vector3.Dot(roof, up), -1, 1)) - most * Maths.ToRadians;
        var axis = Maths.Normalise(Vector3.Cross(roof, up));
        if (over <= 0 || axis == Vector3.Zero)
            return Quaternion.Identity;
        vehicle.Rigid.Spin -= axis * Math.Min(Vector3.Dot(vehicle.Rigid.Spin, axis), 0);
        return Quaternion.CreateFromAxisAngle(axis, Math.Min(over, step));
    }

    /// <param name="up">Where its roof is to look.</param>
    public static void Turn(RearWheelDrive vehicle, Vector3 up, float righting, float calm)
    {
        var spin = vehicle.Rigid.Spin;
        vehicle.Rigid.Spin = spin + (Vector3.Cross(vehicle.Transform.Up, up) * righting - spin with { Y = 0 } * calm) * Time.Delta;
    }
}
