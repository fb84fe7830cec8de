namespace Game;

/// <summary>
/// Which editions follow which rule of the character. The sets look alike and are not: each rule keeps its own.
/// </summary>
internal static class CharacterEditions
{
    // Set-up
    public static readonly EditionSet MeasuresPoses = new(4, 11, 17, 20, 21, 23, 24, 25, 27, 28, 29, 31, 34, 36);
    public static readonly EditionSet AlwaysChosen = new(33, 35);

    /// <summary>Ragdoll and animated body are both seen all the time.</summary>
    public static readonly EditionSet TwoBodiesSeen = new(29, 36);
    public static readonly EditionSet RagdollKeepsRotation = new(25, 29, 36);
    public static readonly EditionSet AllLimbsWakeProps = new(20, 21, 23, 24, 25, 27, 28, 29, 31, 34, 36);
    public static readonly EditionSet ImpactsScore = new(17, 20, 21, 23, 24, 25, 27, 28, 29, 31, 33, 34, 35, 36);
    public static readonly EditionSet HasConstantForce = new(4, 6, 11, 17, 20, 21, 23, 24, 25, 27, 28, 29, 31, 33, 34, 35, 36);
    public static readonly EditionSet EarlyInput = new(11, 17, 20, 21, 23, 24, 25, 27, 28, 29, 31, 34, 36);

    // Riding and launch
    public static readonly EditionSet FliesFromStart = new(4, 6, 11, 17);
    public static readonly EditionSet ForceOfVehicle = new(4, 6);
    public static readonly EditionSet ForceOfHero = new(11);
    public static readonly EditionSet VelocityOfLevel = new(17, 20, 21, 23, 24, 25, 27, 28, 29, 31, 33, 34, 35, 36);
    public static readonly EditionSet FullPowerOnFirstLevel = new(23, 28);
    public static readonly EditionSet IgnoresPower = new(25);
    public static readonly EditionSet JumpsFromRun = new(17);
    public static readonly EditionSet JumpToldLater = new(20, 21, 23, 24, 25, 27, 28, 29, 31, 34, 36);
    public static readonly EditionSet LaunchedAtJump = new(20, 21, 23, 24, 25, 27, 28, 29, 31, 33, 34, 35, 36);
    public static readonly EditionSet WaitsForWeapon = new(27);
    public static readonly EditionSet LaunchedAwake = new(33, 35);
    public static readonly EditionSet NoLaunchSpin = new(29, 36);

    // Flight
    public static readonly EditionSet TurnsInFlight = new(4, 6, 11, 17);
    public static readonly EditionSet FliesWithoutTurning = new(33, 35);
    public static readonly EditionSet TurnsBeforeInput = new(17);
    public static readonly EditionSet NoRiseLimit = new(17);
    public static readonly EditionSet FallsForward = new(11);
    public static readonly EditionSet HasSpeedCap = new(17, 20, 21, 23, 24, 25, 27, 28, 29, 31, 33, 34, 35, 36);

    // Leaving the vehicle
    public static readonly EditionSet Glides = new(4, 6, 11, 17, 20, 21, 23, 24, 25, 27, 28, 29, 31, 34, 36);
    public static readonly EditionSet CameraStaysOnVehicle = new(9);
    public static readonly EditionSet IsSquashed = new(4, 6, 11, 17, 20, 21, 23, 24, 25, 27, 28, 29, 31, 34, 36);
    public static readonly EditionSet NoBoost = new(4, 6, 11, 17, 20, 21, 23, 24, 25, 27, 28, 29, 31, 34, 36);
    public static readonly EditionSet EndsAtMovingTarget = new(4, 6, 11, 17, 20, 21, 23, 24, 25, 27, 28, 31, 34);

    // Hits and landing
    public static readonly EditionSet AirLoopEndsAtHit = new(4);
    public static readonly EditionSet OneHitCounts = new(9, 17, 20, 21, 23, 24, 25, 27, 28, 29, 31, 33, 34, 35, 36);
    public static readonly EditionSet LandsAfterWin = new(17, 20, 21, 23, 24, 25, 27, 28, 29, 31, 33, 34, 35, 36);
    public static readonly EditionSet MarksGround = new(11);

    // Bones, voice and impacts
    public static readonly EditionSet HeroBones = new(11);
    public static readonly EditionSet BonesBreakOnce = new(20, 21, 23, 24, 25, 27, 28, 29, 31, 34, 36);
    public static readonly EditionSet ZoomsAtInjury = new(20, 21, 23, 24, 25, 27, 28, 29, 31, 34, 36);
    public static readonly EditionSet SlowMotionIsGranted = new(28, 29, 36);
    public static readonly EditionSet OutlineNeedsSkeleton = new(28, 29, 36);
    public static readonly EditionSet SkeletonHiddenInReview = new(20);
    public static readonly EditionSet RareImpacts = new(33, 35);
    public static readonly EditionSet MetalAtFirstImpact = new(11, 17, 20, 21, 23, 25, 28);
    public static readonly EditionSet QuietImpacts = new(29, 33, 35, 36);
    public static readonly EditionSet ManyImpactSounds = new(17, 20, 21, 23, 24, 25, 27, 28, 31, 34);
    public static readonly EditionSet VoiceAtImpact = new(20, 21, 23, 24, 25, 27, 28, 31, 34);
}
