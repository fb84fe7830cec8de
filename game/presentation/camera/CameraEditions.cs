using static Game.EditionSet;
using static Game.MultiProjectTypeEnum;

namespace Game;

/// <summary>The editions to which each rule of the follow camera applies. Some sets are equal, but each rule keeps its own set.</summary>
internal static class CameraEditions
{
    /// <summary>Editions in which a character flies instead of a vehicle.</summary>
    public static readonly EditionSet Character = Thrown;

    // Editions with special rules for setting up the camera:
    public static readonly EditionSet StartsTurned = new(Thrown, Divers);
    public static readonly EditionSet LiftedFinish = new(Divers, Motorbikes, Jumpers);

    // Editions with special rules for the camera at the start of a run:
    public static readonly EditionSet StartsAsMission = Abrelo;

    /// <summary>Editions in which the camera has an additional movement between the player's first touch and the ramp.</summary>
    public static readonly EditionSet MovesAfterClick = Abrelo;

    // Editions with special rules for the camera during the whole run:
    public static readonly EditionSet EndBlend = new(Heroes, Ulvestra);

    /// <summary>
    /// Editions in which the camera's distance is set directly in each part of a run. In others, it approaches a target value gradually.
    /// </summary>
    public static readonly EditionSet MovesHolder = new(Thrown, Heroes, Divers, Jumpers.Without(Sorvello), Riders);

    // Editions with special rules for the camera while the vehicle flies:
    public static readonly EditionSet SteersPitch = Heroes;
    public static readonly EditionSet HolderStaysInAir = new(Divers, Jumpers.Without(Sorvello), Riders);
    public static readonly EditionSet FlightView = new(Heroes, Jumpers, Abrelo);
    public static readonly EditionSet RisesInAir = Nexilo;
    public static readonly EditionSet TurnsSidewaysFast = Abrelo;
    public static readonly EditionSet LevelAtJump = Winged;

    /// <summary>
    /// Editions in which the camera is at the driver's seat, so that it neither drifts around the vehicle nor leans with it.
    /// </summary>
    public static readonly EditionSet Steady = Sorvello;

    // Editions with special rules for the camera close to the target and at the end of a run:
    public static readonly EditionSet CloseUp = new(Thrown, Heroes, Divers);
    public static readonly EditionSet OrbitsTarget = new(Thrown, Heroes, SeenFromAbove, Quenvoss);
    public static readonly EditionSet HolderLeavesAtFinish = new(Divers, Jumpers, Riders);
    public static readonly EditionSet KeepsTurning = SeenFromAbove;
    public static readonly EditionSet LooksDownAtFinish = Brisolt;

    // Editions with special rules for keeping the camera out of the scenery:
    public static readonly EditionSet LevelsFast = Divers;
}
