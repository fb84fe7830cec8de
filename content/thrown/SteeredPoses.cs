namespace GameContent;

/// <summary>How those who are steered hold themselves: two poses each, between which they move.</summary>
internal static class SteeredPoses
{
    /// <summary>Belly down on the air, arms and legs spread, looking ahead.</summary>
    public static readonly (FighterPose, FighterPose) Gliding = (
        new()
        {
            Chest = new(-12, 0, 0),
            Head = new(-34, 0, 0),
            LeftArm = new(-24, 0, -104),
            LeftForeArm = new(-22, 0, 0),
            LeftLeg = new(14, 0, -26),
            LeftTibia = new(38, 0, 0),
            LeftFoot = new(20, 0, 0),
            RightArm = new(-24, 0, -104),
            RightForeArm = new(-22, 0, 0),
            RightLeg = new(14, 0, -26),
            RightTibia = new(58, 0, 0),
            RightFoot = new(20, 0, 0),
        },
        new()
        {
            Chest = new(-12, 0, 0),
            Head = new(-34, 0, 0),
            LeftArm = new(-24, 0, -120),
            LeftForeArm = new(-30, 0, 0),
            LeftLeg = new(14, 0, -30),
            LeftTibia = new(58, 0, 0),
            LeftFoot = new(20, 0, 0),
            RightArm = new(-24, 0, -120),
            RightForeArm = new(-30, 0, 0),
            RightLeg = new(14, 0, -30),
            RightTibia = new(38, 0, 0),
            RightFoot = new(20, 0, 0),
        });

    /// <summary>With bent knees, one foot before the other, arms out for his balance.</summary>
    public static readonly (FighterPose, FighterPose) Surfing = (
        new()
        {
            Chest = new(16, -14, 0),
            Head = new(-8, -30, 0),
            LeftArm = new(-16, 0, -88),
            LeftForeArm = new(-12, 0, 0),
            LeftLeg = new(-46, 0, -30),
            LeftTibia = new(62, 0, 0),
            LeftFoot = new(-16, 0, 0),
            RightArm = new(-16, 0, -88),
            RightForeArm = new(-12, 0, 0),
            RightLeg = new(-46, 0, -30),
            RightTibia = new(62, 0, 0),
            RightFoot = new(-16, 0, 0),
        },
        new()
        {
            Chest = new(16, -14, 7),
            Head = new(-8, -30, 0),
            LeftArm = new(-16, 0, -112),
            LeftForeArm = new(-26, 0, 0),
            LeftLeg = new(-46, 0, -30),
            LeftTibia = new(62, 0, 0),
            LeftFoot = new(-16, 0, 0),
            RightArm = new(-16, 0, -70),
            RightForeArm = new(-4, 0, 0),
            RightLeg = new(-46, 0, -30),
            RightTibia = new(62, 0, 0),
            RightFoot = new(-16, 0, 0),
        });

    /// <summary>Runs on in the air, and rows with his arms.</summary>
    public static readonly (FighterPose, FighterPose) Running = (
        new()
        {
            Chest = new(-6, 10, 0),
            Head = new(-6, 0, 0),
            LeftArm = new(-150, 0, -30),
            LeftForeArm = new(-20, 0, 0),
            LeftLeg = new(30, 0, -14),
            LeftTibia = new(56, 0, 0),
            LeftFoot = new(16, 0, 0),
            RightArm = new(-40, 0, -78),
            RightForeArm = new(-30, 0, 0),
            RightLeg = new(-74, 0, -14),
            RightTibia = new(60, 0, 0),
        },
        new()
        {
            Chest = new(-6, -10, 0),
            Head = new(-6, 0, 0),
            LeftArm = new(-40, 0, -78),
            LeftForeArm = new(-30, 0, 0),
            LeftLeg = new(-74, 0, -14),
            LeftTibia = new(60, 0, 0),
            RightArm = new(-150, 0, -30),
            RightForeArm = new(-20, 0, 0),
            RightLeg = new(30, 0, -14),
            RightTibia = new(56, 0, 0),
            RightFoot = new(16, 0, 0),
        });

    /// <summary>As he jumped for joy: nobody is seen more clearly from behind.</summary>
    public static readonly (FighterPose, FighterPose) Leaping = (
        new()
        {
            Chest = new(-10, 0, 5),
            Head = new(-14, 0, -5),
            LeftArm = new(-8, 0, -142),
            LeftForeArm = new(-10, 0, 0),
            LeftLeg = new(-4, 0, -36),
            LeftTibia = new(10, 0, 0),
            LeftFoot = new(24, 0, 0),
            RightArm = new(-8, 0, -112),
            RightForeArm = new(-16, 0, 0),
            RightLeg = new(14, 0, -26),
            RightTibia = new(34, 0, 0),
            RightFoot = new(24, 0, 0),
        },
        new()
        {
            Chest = new(-10, 0, -5),
            Head = new(-14, 0, 5),
            LeftArm = new(-8, 0, -112),
            LeftForeArm = new(-16, 0, 0),
            LeftLeg = new(14, 0, -26),
            LeftTibia = new(34, 0, 0),
            LeftFoot = new(24, 0, 0),
            RightArm = new(-8, 0, -142),
            RightForeArm = new(-10, 0, 0),
            RightLeg = new(-4, 0, -36),
            RightTibia = new(10, 0, 0),
            RightFoot = new(24, 0, 0),
        });
}
