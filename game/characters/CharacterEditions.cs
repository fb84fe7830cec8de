using static Game.EditionSet;
using static Game.MultiProjectTypeEnum;

namespace Game;

/// <summary>The editions to which each rule of the character applies. Some sets are equal, but each rule keeps its own set.</summary>
internal static class CharacterEditions
{
    // The following sets contain the editions with special rules for setting up the character:
    public static readonly EditionSet MeasuresPoses = new(Thrown, Elmaric, Lussomar, Sarvedel);
    public static readonly EditionSet AlwaysChosen = Divers;

    /// <summary>Editions in which both the ragdoll and the animated body are always visible.</summary>
    public static readonly EditionSet TwoBodiesSeen = Balls;
    public static readonly EditionSet RagdollKeepsRotation = new(Balls, Brisolt);
    public static readonly EditionSet AllLimbsWakeProps = Thrown;
    public static readonly EditionSet ImpactsScore = new(Thrown, Divers, Sarvedel);
    public static readonly EditionSet HasConstantForce = new(Thrown, Heroes, Divers);
    public static readonly EditionSet EarlyInput = new(Thrown, Lussomar, Sarvedel);

    // The following sets contain the editions with special rules for riding a vehicle and being launched:
    public static readonly EditionSet FliesFromStart = Heroes;
    public static readonly EditionSet ForceOfVehicle = Winged;
    public static readonly EditionSet ForceOfHero = Lussomar;
    public static readonly EditionSet VelocityOfLevel = new(Thrown, Divers, Sarvedel);
    public static readonly EditionSet FullPowerOnFirstLevel = new(Yorvane, Estrago);
    public static readonly EditionSet IgnoresPower = Brisolt;
    public static readonly EditionSet JumpsFromRun = Sarvedel;
    public static readonly EditionSet JumpToldLater = Thrown;
    public static readonly EditionSet LaunchedAtJump = new(Thrown, Divers);
    public static readonly EditionSet WaitsForWeapon = Dreskal;
    public static readonly EditionSet LaunchedAwake = Divers;
    public static readonly EditionSet NoLaunchSpin = Balls;

    // The following sets contain the editions with special rules for the character's flight:
    public static readonly EditionSet TurnsInFlight = Heroes;
    public static readonly EditionSet FliesWithoutTurning = Divers;
    public static readonly EditionSet TurnsBeforeInput = Sarvedel;
    public static readonly EditionSet NoRiseLimit = Sarvedel;
    public static readonly EditionSet FallsForward = Lussomar;
    public static readonly EditionSet HasSpeedCap = new(Thrown, Divers, Sarvedel);

    // The following sets contain the editions with special rules for leaving the vehicle:
    public static readonly EditionSet Glides = new(Thrown, Heroes);
    public static readonly EditionSet CameraStaysOnVehicle = Olvane;
    public static readonly EditionSet IsSquashed = new(Thrown, Heroes);
    public static readonly EditionSet NoBoost = new(Thrown, Heroes);
    public static readonly EditionSet EndsAtMovingTarget = new(Thrown.Without(Fenwarl, Marquesh), Heroes);

    // The following sets contain the editions with special rules for hits and landings of the character:
    public static readonly EditionSet AirLoopEndsAtHit = Elmaric;
    public static readonly EditionSet OneHitCounts = new(Thrown, Divers, Olvane, Sarvedel);
    public static readonly EditionSet LandsAfterWin = new(Thrown, Divers, Sarvedel);
    public static readonly EditionSet MarksGround = Lussomar;

    // The following sets contain the editions with special rules for broken bones, voices and impacts:
    public static readonly EditionSet HeroBones = Lussomar;
    public static readonly EditionSet BonesBreakOnce = Thrown;
    public static readonly EditionSet ZoomsAtInjury = Thrown;
    public static readonly EditionSet SlowMotionIsGranted = new(Balls, Estrago);
    public static readonly EditionSet OutlineNeedsSkeleton = new(Balls, Estrago);
    public static readonly EditionSet SkeletonHiddenInReview = Ulvestra;
    public static readonly EditionSet RareImpacts = Divers;
    public static readonly EditionSet MetalAtFirstImpact = new(Lussomar, Sarvedel, Ulvestra, Varnoque, Yorvane, Brisolt, Estrago);
    public static readonly EditionSet QuietImpacts = new(Divers, Balls);
    public static readonly EditionSet ManyImpactSounds = new(Thrown.Without(Fenwarl, Marquesh), Sarvedel);
    public static readonly EditionSet VoiceAtImpact = Thrown.Without(Fenwarl, Marquesh);
}
