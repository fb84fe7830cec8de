namespace Game;

/// <summary>Which editions follow which rule of the follow camera. The sets look alike and are not: each rule keeps its own.</summary>
internal static class CameraEditions
{
    /// <summary>A character flies, not a vehicle.</summary>
    public static readonly EditionSet Character = new(20, 21, 23, 24, 25, 27, 28, 29, 31, 34, 36);

    // Set-up
    public static readonly EditionSet StartsTurned = new(20, 21, 23, 24, 25, 27, 28, 29, 31, 33, 34, 35, 36);
    public static readonly EditionSet LiftedFinish = new(2, 7, 12, 14, 15, 18, 22, 26, 32, 33, 35);

    // Every phase
    public static readonly EditionSet EndBlend = new(4, 6, 11, 17, 20);

    /// <summary>The phases move the holder themselves; elsewhere it follows a wanted offset.</summary>
    public static readonly EditionSet MovesHolder =
        new(2, 4, 6, 7, 9, 11, 12, 14, 15, 17, 20, 21, 22, 23, 24, 25, 26, 27, 28, 29, 31, 32, 33, 34, 35, 36);

    // In the air
    public static readonly EditionSet SteersPitch = new(4, 6, 11, 17);
    public static readonly EditionSet HolderStaysInAir = new(2, 7, 9, 12, 14, 15, 22, 26, 32, 33, 35);
    public static readonly EditionSet FlightView = new(0, 4, 6, 11, 12, 14, 15, 17, 18, 22, 26, 32);

    // Close to the target and at the finish
    public static readonly EditionSet CloseUp = new(4, 6, 11, 17, 20, 21, 23, 24, 25, 27, 28, 29, 31, 33, 34, 35, 36);
    public static readonly EditionSet OrbitsTarget = new(4, 6, 11, 13, 16, 17, 20, 21, 23, 24, 25, 27, 28, 29, 30, 31, 34, 36);
    public static readonly EditionSet HolderLeavesAtFinish = new(2, 7, 9, 12, 14, 15, 18, 22, 26, 32, 33, 35);
    public static readonly EditionSet KeepsTurning = new(13, 30);

    // Scenery in the way
    public static readonly EditionSet LevelsFast = new(33, 35);
}
