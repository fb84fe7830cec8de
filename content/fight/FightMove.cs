namespace GameContent;

/// <summary>A punch or kick: its poses, its sound, and the limb that hits.</summary>
internal sealed record FightMove(string Name, ClipType Sound, int Limb, BodyPose WindUpPose, BodyPose HitPose)
{
    private const int LeftHand = 5;
    private const int LeftFoot = 8;
    private const int RightHand = 11;
    private const int RightFoot = 14;

    private static readonly BodyPose Guard = FightStance.Guard;

    /// <summary>The pose in which a fighter draws back for a slow hit. It is exaggerated, so that players see the hit coming.</summary>
    public BodyPose BigWindUpPose => Limb switch
    {
        LeftHand => WindUpPose with
        {
            HipsForward = -0.24f,
            Hips = new(-6, -34, 0),
            Chest = new(-16, -26, 0),
            Head = new(6, 52, 0),
            LeftArm = new(48, 0, -84),
            LeftForeArm = new(-104, 0, 0),
            RightArm = new(-30, 0, -6),
            RightForeArm = new(-44, 0, 0),
        },
        RightHand => WindUpPose with
        {
            HipsForward = -0.24f,
            Hips = new(-6, 76, 0),
            Chest = new(-16, 26, 0),
            Head = new(6, -86, 0),
            RightArm = new(48, 0, -84),
            RightForeArm = new(-104, 0, 0),
            LeftArm = new(-30, 0, -6),
            LeftForeArm = new(-44, 0, 0),
        },
        _ => WindUpPose with { HipsForward = -0.2f, Chest = new(-14, 0, 0) },
    };

    /// <summary>Time from the start of a quick hit until it lands, in seconds.</summary>
    public float HitTime => Limb is LeftFoot or RightFoot ? 0.32f : 0.24f;

    private static readonly BodyPose LeftWindUp = Guard with
    {
        HipsForward = -0.06f,
        Hips = new(4, 12, 0),
        Head = new(-6, -8, 0),
        LeftArm = new(-20, 0, -8),
        LeftForeArm = new(-124, 0, 10),
    };

    private static readonly BodyPose RightWindUp = Guard with
    {
        HipsForward = -0.06f,
        Hips = new(4, 58, 0),
        Head = new(-6, -48, 0),
        RightArm = new(8, 0, -10),
        RightForeArm = new(-124, 0, 10),
    };

    /// <summary>The pose with the right shoulder in front and the weight on the left foot.</summary>
    private static readonly BodyPose RightShoulderForward = Guard with
    {
        HipsForward = 0.3f,
        HipsDown = 0.08f,
        Hips = new(12, -24, 0),
        Chest = new(10, -22, 0),
        Head = new(-14, 40, 0),
        LeftArm = new(-30, 0, 4),
        LeftForeArm = new(-126, 0, 12),
        LeftLeg = new(-46, 18, -4),
        LeftTibia = new(34, 0, 0),
        RightLeg = new(34, 14, -6),
        RightTibia = new(14, 0, 0),
        RightFoot = new(24, 0, 0),
    };

    private static readonly BodyPose LeftShoulderForward = Guard with
    {
        HipsForward = 0.28f,
        HipsDown = 0.08f,
        Hips = new(10, 50, 0),
        Chest = new(10, 12, 0),
        Head = new(-10, -56, 0),
        RightArm = new(-30, 0, 4),
        RightForeArm = new(-126, 0, 12),
        LeftLeg = new(-46, -24, -4),
        LeftTibia = new(32, 0, 0),
        RightLeg = new(28, -16, -6),
        RightTibia = new(16, 0, 0),
        RightFoot = new(20, 0, 0),
    };

    /// <summary>The punches in the order in which the player's punch button uses them: left and right in turn.</summary>
    public static readonly FightMove[] Punches =
    [
        new(
            "jab",
            ClipType.slap,
            LeftHand,
            LeftWindUp,
            LeftShoulderForward with { LeftArm = new(-94, -62, 0), LeftForeArm = new(-3, 0, 0) }
        ),
        new(
            "cross",
            ClipType.ragdollHit1,
            RightHand,
            RightWindUp,
            RightShoulderForward with
            {
                RightArm = new(-94, -46, 0),
                RightForeArm = new(-3, 0, 0),
            }
        ),
        new(
            "left hook",
            ClipType.ragdollHit3,
            LeftHand,
            LeftWindUp with
            {
                LeftArm = new(-70, -80, 0),
                LeftForeArm = new(0, 0, 60),
            },
            LeftShoulderForward with
            {
                Hips = new(8, 66, 0),
                Head = new(-8, -70, 0),
                LeftArm = new(-96, -92, 0),
                LeftForeArm = new(0, 0, 52),
            }
        ),
        new(
            "uppercut",
            ClipType.ragdollHit2,
            RightHand,
            RightWindUp with
            {
                HipsDown = 0.2f,
                Hips = new(16, 56, 0),
                RightArm = new(20, 0, -6),
                RightForeArm = new(-80, 0, 0),
                LeftLeg = new(-66, 0, -8),
                LeftTibia = new(70, 0, 0),
                RightLeg = new(-18, 0, -12),
                RightTibia = new(74, 0, 0),
            },
            RightShoulderForward with
            {
                HipsDown = -0.03f,
                Chest = new(-8, -24, 0),
                RightArm = new(-100, -42, 0),
                RightForeArm = new(-62, 0, 0),
            }
        ),
    ];

    private static readonly BodyPose KneeUp = Guard with
    {
        Hips = new(-4, -10, 0),
        Chest = new(12, 0, 0),
        Head = new(-8, 8, 0),
        RightLeg = new(-100, 0, -4),
        RightTibia = new(104, 0, 0),
        LeftLeg = new(-6, 8, -4),
        LeftTibia = new(14, 0, 0),
    };

    public static readonly FightMove[] Kicks =
    [
        new(
            "front kick",
            ClipType.ragdollHit4,
            RightFoot,
            KneeUp,
            KneeUp with
            {
                HipsForward = 0.2f,
                Hips = new(-24, -14, 0),
                Chest = new(4, 0, 0),
                Head = new(14, 10, 0),
                RightLeg = new(-82, -12, 0),
                RightTibia = new(4, 0, 0),
                RightFoot = new(-14, 0, 0),
                LeftLeg = new(24, 8, -4),
                LeftTibia = new(8, 0, 0),
            }
        ),
        new(
            "high kick",
            ClipType.ragdollHit6,
            LeftFoot,
            Guard with
            {
                Hips = new(-4, 30, 0),
                LeftLeg = new(-104, -20, -6),
                LeftTibia = new(100, 0, 0),
                RightLeg = new(2, 0, -8),
                RightTibia = new(12, 0, 0),
            },
            Guard with
            {
                HipsForward = 0.16f,
                Hips = new(-34, 60, 0),
                Chest = new(-6, -10, 0),
                Head = new(24, -44, 0),
                LeftLeg = new(-90, -58, 0),
                LeftTibia = new(4, 0, 0),
                RightLeg = new(34, 0, -4),
                RightTibia = new(6, 0, 0),
                RightFoot = new(-8, 0, 0),
                LeftArm = new(-20, 0, -30),
                RightArm = new(-10, 0, -30),
            }
        ),
    ];
}
