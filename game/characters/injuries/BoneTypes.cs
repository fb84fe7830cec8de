namespace Game;

/// <summary>The bones that can break. The numbers are stored in templates.</summary>
public enum BoneTypes
{
    None = 0,
    Skull = 1,
    Chest = 2,
    Pelvis = 3,
    LeftUpperArm = 4,
    LeftForeArm = 5,
    RightUpperArm = 6,
    RightForeArm = 7,
    LeftLeg = 8,
    LeftTibia = 9,
    RightLeg = 10,
    RightTibia = 11,
}
