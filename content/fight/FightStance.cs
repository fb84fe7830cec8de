namespace GameContent;

/// <summary>The fighters' poses between their hits.</summary>
internal static class FightStance
{
    /// <summary>The basic pose: left foot in front, fists in front of the chin.</summary>
    public static readonly BodyPose Guard = new()
    {
        HipsDown = 0.05f,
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

    public static readonly BodyPose Bounced = Guard with
    {
        HipsDown = 0.02f,
        Chest = new(4, -4, 0),
        LeftArm = new(-58, 0, 6),
        RightArm = new(-40, 0, 4),
        LeftLeg = new(-28, 0, -8),
        LeftTibia = new(18, 0, 0),
        RightLeg = new(10, 0, -12),
        RightTibia = new(22, 0, 0),
    };
}
