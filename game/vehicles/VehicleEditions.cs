using static Game.EditionSet;
using static Game.MultiProjectTypeEnum;

namespace Game;

/// <summary>The editions to which each rule of the vehicle applies. Some sets are equal, but each rule keeps its own set.</summary>
internal static class VehicleEditions
{
    // Editions with special rules for setting up the vehicle and starting the run:
    public static readonly EditionSet NoWaitingDrag = Wendral;
    public static readonly EditionSet FrozenOnRamp = new(Drifters, Pellamar, Ithrane);
    public static readonly EditionSet RollFrozenByMover = Jastreva;
    public static readonly EditionSet NoSuspension = new(Thrown, Heroes);
    public static readonly EditionSet CenterOfMassAtOrigin = new(SeenFromAbove, Tavrinel);
    public static readonly EditionSet NoDownforce = new(Thrown, Heroes);
    public static readonly EditionSet NoRiderAtStart = new(Thrown, Sarvedel);
    public static readonly EditionSet JumpsAtStart = new(Thrown, Heroes);
    public static readonly EditionSet CustomCenterOfMass = Olvane;
    public static readonly EditionSet BikeEngine = Motorbikes;
    public static readonly EditionSet WingsuitSounds = new(Thrown, Heroes, Divers);

    /// <summary>Editions in which the character is only a passenger: distance, boosts and hits are those of the vehicle.</summary>
    public static readonly EditionSet RiderIsCargo = Olvane;

    // Editions with special rules for driving:
    public static readonly EditionSet SpeedOfRider = new(Thrown, Heroes, Divers, Motorbikes);
    public static readonly EditionSet PitchWhileProtected = Gorvatch;
    public static readonly EditionSet SoftSuspensionOnRamp = new(Thrown, Heroes, Ithrane);
    public static readonly EditionSet RampRuleInAir = new(Gorvatch, Ithrane);
    public static readonly EditionSet NoRampAcceleration = Ithrane;
    public static readonly EditionSet TorqueByWheelCount = Ithrane;
    public static readonly EditionSet LongMarkLead = Jumpers;
    public static readonly EditionSet MarksEndAtWin = SeenFromAbove;
    public static readonly EditionSet DriftPoints = Drifters;
    public static readonly EditionSet AccelerationByForce = Winged;
    public static readonly EditionSet PlainAcceleration = Motorbikes;
    public static readonly EditionSet NoParametersAnimation = Winged;
    public static readonly EditionSet NoCameraBeforeJump = new(Thrown, Heroes, Divers);

    // Editions with special rules for steering:
    public static readonly EditionSet AutoRotationEndsAlways = Divers;
    public static readonly EditionSet AutoRotationStays = new(Heroes, Morvalt, Quenvoss, Sorvello, Wendral);
    public static readonly EditionSet SlowRoll = Sorvello;

    // Editions with special rules for the jump and the flight:
    public static readonly EditionSet DamageCollidersStayOff = Motorbikes;
    public static readonly EditionSet NoJumpKick = Thrown;
    public static readonly EditionSet SpeedLinesInFlight = new(Thrown, Heroes, Divers);
    public static readonly EditionSet EarlyDamage = Sorvello;
    public static readonly EditionSet AirTimeFromJump = new(Winged, Riders, Lussomar);
    public static readonly EditionSet QuietAirLoop = Elmaric;
    public static readonly EditionSet NoCustomJumpSound = Winged;
    public static readonly EditionSet ForcedTouchEndsAtOnce = Gorvatch;
    public static readonly EditionSet DistanceOnlyGrows = Balls;
    public static readonly EditionSet AirLoopFades = new(Thrown, Heroes, Divers, Motorbikes);
    public static readonly EditionSet NoKickInAir = Abrelo;
    public static readonly EditionSet EmptyBoostStarts = SeenFromAbove;
    public static readonly EditionSet BoostWhileBraking = new(Heroes, Jumpers, Riders);
    public static readonly EditionSet NoTouchInFlight = Brisolt;
    public static readonly EditionSet RiderKeepsSeat = new(Balls, Olvane);
    public static readonly EditionSet BoostEndsOnRelease = Heroes;
    public static readonly EditionSet NoAirBoost = Thrown;
    public static readonly EditionSet BoostSoundsWhenEmpty = Elmaric;
    public static readonly EditionSet ShortBoostSound = Wendral;
    public static readonly EditionSet AirLoopEndsWithBoost = new(Thrown, Heroes, Gorvatch);
    public static readonly EditionSet LongRotationFreeze = Drifters;
    public static readonly EditionSet SteadyPitchDown = new(Winged, Divers, Jumpers, Riders);

    // Editions with special rules for hits and landings of the vehicle:
    public static readonly EditionSet LateHits = Quenvoss;
    public static readonly EditionSet LandsOnlyBeforeBraking = Jumpers;
    public static readonly EditionSet AirTimeEndsAtHit = Riders;
    public static readonly EditionSet BodyHitSounds = new(Thrown, Heroes, Jumpers.Without(Ithrane), Riders, Abrelo);
    public static readonly EditionSet RagdollHitSound = Ithrane;
    public static readonly EditionSet NoHitSound = Divers;
    public static readonly EditionSet LandsOnWheels = new(Pellamar, Ithrane);
    public static readonly EditionSet WaitsForRiderHits = new(Thrown, Divers, Sarvedel);
    public static readonly EditionSet WaitsAfterLateHit = Lussomar;
    public static readonly EditionSet RollsOutByTouch = Pellamar;

    // Editions with special rules for the end of a run:
    public static readonly EditionSet NoFinishViewAtEnd = new(Thrown.Without(Brisolt), Heroes);
    public static readonly EditionSet NoFinishViewAtWin = new(Thrown, Heroes, Olvane);
    public static readonly EditionSet NoFinishViewAtSkip = new(Thrown, Heroes);
    public static readonly EditionSet HappyEndingBelowVehicle = new(Thrown, Divers, Sarvedel);
    public static readonly EditionSet FlagBesideHappyEnding = Motorbikes;
    public static readonly EditionSet NoFlag = new(Sorvello, Wendral, Gorvatch);
    public static readonly EditionSet WinSkipsNotifications = new(Thrown, Lussomar, Sarvedel);
    public static readonly EditionSet AirTimeEndsAtSkip = new(Thrown, Heroes, Riders);
    public static readonly EditionSet NoPausesAtEnd = new(Thrown, Lussomar, Sarvedel);
    public static readonly EditionSet EarlyFanfare = Lussomar;
    public static readonly EditionSet CutsceneAtEnd = new(Thrown, Divers, Sarvedel);
    public static readonly EditionSet SkipFollowsWreck = Gorvatch;
    public static readonly EditionSet SkipDestroys = new(Drifters, SideView, SeenFromAbove, Kembrit, Tavrinel);
    public static readonly EditionSet ConfettiAtShredder = Abrelo;

    /// <summary>
    /// Editions that draw a fallen vehicle part between its last two physics positions. Other editions draw the part at its predicted
    /// next position.
    /// </summary>
    public static readonly EditionSet PartsInterpolate = Wendral;
}
