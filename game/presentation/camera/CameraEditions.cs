using static Game.EditionSet;
using static Game.MultiProjectTypeEnum;

namespace Game;

/// <summary>Which editions follow which rule of the follow camera. The sets look alike and are not: each rule keeps its own.</summary>
internal static class CameraEditions
{
    /// <summary>A character flies, not a vehicle.</summary>
    public static readonly EditionSet Character = Thrown;

    // Set-up
    public static readonly EditionSet StartsTurned = new(Thrown, Divers);
    public static readonly EditionSet LiftedFinish = new(Divers, Motorbikes, Jumpers);

    // Start
    public static readonly EditionSet StartsAsMission = Abrelo;

    /// <summary>Has a phase of its own between the press and the ramp.</summary>
    public static readonly EditionSet MovesAfterClick = Abrelo;

    // Every phase
    public static readonly EditionSet EndBlend = new(Heroes, Ulvestra);

    /// <summary>The phases move the holder themselves; elsewhere it follows a wanted offset.</summary>
    public static readonly EditionSet MovesHolder = new(Thrown, Heroes, Divers, Jumpers.Without(Sorvello), Riders);

    // In the air
    public static readonly EditionSet SteersPitch = Heroes;
    public static readonly EditionSet HolderStaysInAir = new(Divers, Jumpers.Without(Sorvello), Riders);
    public static readonly EditionSet FlightView = new(Heroes, Jumpers, Abrelo);
    public static readonly EditionSet RisesInAir = Nexilo;
    public static readonly EditionSet TurnsAsideFast = Abrelo;
    public static readonly EditionSet LevelAtJump = Winged;

    /// <summary>Out of the driver's seat: neither drifts about the vehicle nor leans with it.</summary>
    public static readonly EditionSet Steady = Sorvello;

    // Close to the target and at the finish
    public static readonly EditionSet CloseUp = new(Thrown, Heroes, Divers);
    public static readonly EditionSet OrbitsTarget = new(Thrown, Heroes, SeenFromAbove, Quenvoss);
    public static readonly EditionSet HolderLeavesAtFinish = new(Divers, Jumpers, Riders);
    public static readonly EditionSet KeepsTurning = SeenFromAbove;
    public static readonly EditionSet LooksDownAtFinish = Brisolt;

    // Avoiding scenery
    public static readonly EditionSet LevelsFast = Divers;
}
