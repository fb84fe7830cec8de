namespace GameContent;

/// <summary>
/// How who is thrown is seen to turn over forward: once in the air after each bounce, and on and on as he comes down on the
/// ground.
/// </summary>
internal sealed class HeadOverHeels : Component
{
    /// <summary>Seconds in the air.</summary>
    private const float Once = 0.75f;

    /// <summary>Degrees on the ground, for each metre.</summary>
    private const float Rolling = 65;

    /// <summary>Metres of his middle above the ground, from which on he rolls; and of who is rolled up, at least.</summary>
    private const float Low = 0.9f;
    private const float Round = 0.5f;

    /// <summary>Metres a second: who is slower sits up.</summary>
    private const float Slow = 3;

    /// <summary>How soon he draws in his limbs, each second.</summary>
    private const float Rate = 12;

    private static readonly Vector3[] RolledUp = new BodyPose
    {
        Chest = new(44, 0, 0), Head = new(38, 0, 0),
        LeftArm = new(-64, 0, -22), LeftForeArm = new(-70, 0, 0), LeftLeg = new(-112, 0, -12), LeftTibia = new(112, 0, 0),
        RightArm = new(-64, 0, -22), RightForeArm = new(-70, 0, 0), RightLeg = new(-112, 0, -12), RightTibia = new(112, 0, 0),
    }.Limbs;

    private float _left;
    private float _share;

    // Degrees: where he was when he left the ground, and the full turn at which he stops.
    private float _from;
    private float _to;

    /// <summary>Degrees.</summary>
    public float Turned { get; private set; }

    /// <summary>Metres above the ground at least.</summary>
    public float Height => _share * Round;

    public void Begin() => TurnOn(180);

    /// <param name="least">Degrees.</param>
    private void TurnOn(float least) => (_left, _from, _to) = (Once, Turned, 360 * MathF.Ceiling((Turned + least) / 360));

    protected override void FrameStep()
    {
        var body = Stuntman.Thrown?.ragdollMainRigid;
        var rolls = body != null && body.Position.Y < Low && body.Velocity is { Y: < 1, Z: > Slow };
        // Off the grass he turns on as he has rolled.
        if (!rolls && _left == 0 && Turned != _to)
            TurnOn(0);
        _left = rolls ? 0 : Math.Max(_left - Time.Delta, 0);
        _share = Maths.Lerp(_share, rolls || _left > Once / 3 ? 1 : 0, Maths.Clamp01(Rate * Time.Delta));
        Turned = rolls ? Turned + Rolling * body!.Velocity.Z * Time.Delta : Maths.Lerp(_to, _from, _left * _left / (Once * Once));
    }

    /// <summary>Draws in the limbs of a pose as far as he is rolled up.</summary>
    public void Bend(Quaternion[] pose)
    {
        for (var i = 1; i < pose.Length; i++)
            pose[i] = Maths.Slerp(pose[i], Maths.FromEuler(RolledUp[i]), _share);
    }
}
