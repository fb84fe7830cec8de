namespace GameContent;

/// <summary>
/// The posture of a body: Euler angles in degrees for each limb. The angles of the right arm and leg are mirrored, so that equal angles on
/// both sides make a symmetrical posture. Negative angles about x bend forward. Hips that turn by a positive angle bring the left shoulder
/// to the front.
/// </summary>
internal sealed record BodyPose
{
    /// <summary>
    /// The driver stands and has turned round to the camera behind him. One hand is on his hip, and he waves with the other.
    /// </summary>
    public static readonly BodyPose Waving = new()
    {
        Hips = new(0, 158, 0),
        Chest = new(-6, -8, 5),
        Head = new(2, -10, -6),
        LeftArm = new(24, 0, -34),
        LeftForeArm = new(-84, 0, -40),
        RightArm = new(-10, 0, -138),
        RightForeArm = new(0, 0, -34),
        LeftLeg = new(0, 0, -9),
        RightLeg = new(0, 0, -9),
    };

    /// <summary>How far the hips are below their usual place, in metres.</summary>
    public float HipsDown { get; init; }

    /// <summary>How far the hips are in front of their usual place, in metres.</summary>
    public float HipsForward { get; init; }

    /// <summary>How far the hips are to the right of their usual place, in metres.</summary>
    public float HipsRight { get; init; }

    public Vector3 Hips { get; init; }
    public Vector3 Chest { get; init; }
    public Vector3 Head { get; init; }
    public Vector3 LeftArm { get; init; }
    public Vector3 LeftForeArm { get; init; }
    public Vector3 LeftLeg { get; init; }
    public Vector3 LeftTibia { get; init; }
    public Vector3 LeftFoot { get; init; }
    public Vector3 RightArm { get; init; }
    public Vector3 RightForeArm { get; init; }
    public Vector3 RightLeg { get; init; }
    public Vector3 RightTibia { get; init; }
    public Vector3 RightFoot { get; init; }

    public Vector3 HipsPlace => DriverBody.Limbs[DriverBody.Hips].Joint + new Vector3(HipsRight, -HipsDown, HipsForward);

    /// <summary>The angles of all limbs, in the order of the bones.</summary>
    public Vector3[] Limbs =>
    [
        Hips, Chest, Head,
        LeftArm, LeftForeArm, default, LeftLeg, LeftTibia, LeftFoot,
        Mirror(RightArm), Mirror(RightForeArm), default, Mirror(RightLeg), Mirror(RightTibia), Mirror(RightFoot),
    ];

    public BodyPose Mirrored() => this with
    {
        HipsRight = -HipsRight,
        Hips = Mirror(Hips),
        Chest = Mirror(Chest),
        Head = Mirror(Head),
        LeftArm = RightArm,
        LeftForeArm = RightForeArm,
        LeftLeg = RightLeg,
        LeftTibia = RightTibia,
        LeftFoot = RightFoot,
        RightArm = LeftArm,
        RightForeArm = LeftForeArm,
        RightLeg = LeftLeg,
        RightTibia = LeftTibia,
        RightFoot = LeftFoot,
    };

    private static Vector3 Mirror(Vector3 euler) => euler with { Y = -euler.Y, Z = -euler.Z };
}
