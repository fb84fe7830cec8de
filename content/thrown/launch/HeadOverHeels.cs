namespace GameContent;

/// <summary>
/// Turns the visible figure of a thrown character head over heels: once in the air after each bounce, and continuously while he
/// rolls over the ground.
/// </summary>
internal sealed class HeadOverHeels : Component
{
    /// <summary>Time that the character takes to turn head over heels in the air, in seconds.</summary>
    private const float TurnTime = 0.75f;

    /// <summary>Rotation for each metre rolled on the ground, in degrees.</summary>
    private const float DegreesPerMetre = 65;

    /// <summary>The character rolls when his middle is lower than this, in metres above the ground.</summary>
    private const float RollHeight = 0.9f;

    /// <summary>Height of the middle of a character who lies curled up on the ground, in metres.</summary>
    private const float RolledUpHeight = 0.5f;

    /// <summary>Minimum forward speed of a rolling character, in metres per second.</summary>
    private const float MinRollSpeed = 3;

    /// <summary>How fast the character curls up. With a value of 12, this takes about a quarter of a second.</summary>
    private const float CurlRate = 12;

    private static readonly Vector3[] CurledPose = new BodyPose
    {
        Chest = new(44, 0, 0), Head = new(38, 0, 0),
        LeftArm = new(-64, 0, -22), LeftForeArm = new(-70, 0, 0), LeftLeg = new(-112, 0, -12), LeftTibia = new(112, 0, 0),
        RightArm = new(-64, 0, -22), RightForeArm = new(-70, 0, 0), RightLeg = new(-112, 0, -12), RightTibia = new(112, 0, 0),
    }.Limbs;

    private float _secondsLeft;
    private float _curl;

    // Angles at the beginning and the end of a turn in the air, in degrees. The turn ends upright.
    private float _startAngle;
    private float _endAngle;

    /// <summary>Total forward rotation of the figure, in degrees.</summary>
    public float Turned { get; private set; }

    /// <summary>Minimum height of the figure's middle above the ground, in metres. 0 unless the character is curled up.</summary>
    public float Height => _curl * RolledUpHeight;

    public void Begin() => StartTurn(180);

    /// <param name="minTurn">Minimum angle of the turn, in degrees.</param>
    private void StartTurn(float minTurn) => (_secondsLeft, _startAngle, _endAngle) =
        (TurnTime, Turned, 360 * MathF.Ceiling((Turned + minTurn) / 360));

    protected override void FrameStep()
    {
        var body = Stuntman.Thrown?.ragdollMainRigid;
        var rolls = body != null && body.Position.Y < RollHeight && body.Velocity is { Y: < 1, Z: > MinRollSpeed };
        // After a bounce the character finishes the turn that he began on the ground.
        if (!rolls && _secondsLeft == 0 && Turned != _endAngle)
            StartTurn(0);
        _secondsLeft = rolls ? 0 : Math.Max(_secondsLeft - Time.Delta, 0);
        _curl = Maths.Lerp(_curl, rolls || _secondsLeft > TurnTime / 3 ? 1 : 0, Maths.Clamp01(CurlRate * Time.Delta));
        Turned = rolls
            ? Turned + DegreesPerMetre * body!.Velocity.Z * Time.Delta
            : Maths.Lerp(_endAngle, _startAngle, _secondsLeft * _secondsLeft / (TurnTime * TurnTime));
    }

    /// <summary>
    /// Blends the given pose with <see cref="CurledPose"/>. The more the character is curled up, the less remains of the given pose.
    /// </summary>
    public void Bend(Quaternion[] pose)
    {
        for (var i = 1; i < pose.Length; i++)
            pose[i] = Maths.Slerp(pose[i], Maths.FromEuler(CurledPose[i]), _curl);
    }
}
