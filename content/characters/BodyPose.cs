namespace GameContent;

/// <summary>
/// How a fighter holds himself: Euler degrees for each limb. Both sides are given as if they were the left one; below 0
/// about x means forward. Hips that turn by more than 0 bring the left shoulder to the front.
/// </summary>
internal sealed record FighterPose
{
    /// <summary>Left foot in front, fists before the chin.</summary>
    public static readonly FighterPose Guard = new()
    {
        Low = 0.05f,
        Hips = new(6, 34, 0),
        Chest = new(8, -6, 0),
        Head = new(-6, -26, 0),
        LeftArm = new(-52, 0, 6),
        LeftForeArm = new(-92, 0, 14),
        RightArm = new(-34, 0, 4),
        RightForeArm = new(-118, 0, 18),
        LeftLeg = new(-34, 0, -8),
        LeftTibia = new(26, 0, 0),
        LeftFoot = new(2, 0, 0),
        RightLeg = new(8, 0, -12),
        RightTibia = new(30, 0, 0),
        RightFoot = new(-14, 0, 0),
    };

    public static readonly FighterPose Bounced = Guard with
    {
        Low = 0.02f,
        Chest = new(4, -4, 0),
        LeftArm = new(-58, 0, 6),
        RightArm = new(-40, 0, 4),
        LeftLeg = new(-28, 0, -8),
        LeftTibia = new(18, 0, 0),
        RightLeg = new(10, 0, -12),
        RightTibia = new(22, 0, 0),
    };

    /// <summary>How far the hips are below and before their place, and to the right of it.</summary>
    public float Low { get; init; }

    public float Ahead { get; init; }

    public float Aside { get; init; }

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

    public Vector3 HipsPlace => DriverBody.Limbs[DriverBody.Hips].Joint + new Vector3(Aside, -Low, Ahead);

    /// <summary>In the order of the bones.</summary>
    public Vector3[] Limbs =>
    [
        Hips, Chest, Head,
        LeftArm, LeftForeArm, default, LeftLeg, LeftTibia, LeftFoot,
        Mirror(RightArm), Mirror(RightForeArm), default, Mirror(RightLeg), Mirror(RightTibia), Mirror(RightFoot),
    ];

    private static Vector3 Mirror(Vector3 euler) => euler with { Y = -euler.Y, Z = -euler.Z };
}
