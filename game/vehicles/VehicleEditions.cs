namespace Game;

/// <summary>
/// Which editions follow which rule of the vehicle. The sets look alike and are not: each rule keeps its own.
/// </summary>
internal static class VehicleEditions
{
    // Set-up and start
    public static readonly EditionSet NoWaitingDrag = new(22);
    public static readonly EditionSet FrozenOnRamp = new(0, 1, 3, 15, 32);
    public static readonly EditionSet RollFrozenByMover = new(33);
    public static readonly EditionSet NoSuspension = new(4, 6, 11, 17, 20, 21, 23, 24, 25, 27, 28, 29, 31, 34, 36);
    public static readonly EditionSet CenterOfMassAtOrigin = new(13, 19, 30);
    public static readonly EditionSet NoDownforce = new(4, 6, 11, 17, 20, 21, 23, 24, 25, 27, 28, 29, 31, 34, 36);
    public static readonly EditionSet NoRiderAtStart = new(17, 20, 21, 23, 24, 25, 27, 28, 29, 31, 34, 36);
    public static readonly EditionSet JumpsAtStart = new(4, 6, 11, 17, 20, 21, 23, 24, 25, 27, 28, 29, 31, 34, 36);
    public static readonly EditionSet CustomCenterOfMass = new(9);
    public static readonly EditionSet BikeEngine = new(2, 7);
    public static readonly EditionSet WingsuitSounds = new(4, 6, 11, 17, 20, 21, 23, 24, 25, 27, 28, 29, 31, 33, 34, 35, 36);

    /// <summary>The rider does not count: distance, kick and hits are the vehicle's own.</summary>
    public static readonly EditionSet RiderIsCargo = new(9);

    // Driving
    public static readonly EditionSet SpeedOfRider = new(2, 4, 6, 7, 11, 17, 20, 21, 23, 24, 25, 27, 28, 29, 31, 33, 34, 35, 36);
    public static readonly EditionSet PitchWhileProtected = new(30);
    public static readonly EditionSet SoftSuspensionOnRamp = new(4, 6, 11, 17, 20, 21, 23, 24, 25, 27, 28, 29, 31, 32, 34, 36);
    public static readonly EditionSet RampRuleInAir = new(30, 32);
    public static readonly EditionSet NoRampAcceleration = new(32);
    public static readonly EditionSet TorqueByWheelCount = new(32);
    public static readonly EditionSet LongMarkLead = new(12, 14, 15, 18, 22, 26, 32);
    public static readonly EditionSet MarksEndAtWin = new(13, 30);
    public static readonly EditionSet DriftPoints = new(0, 1, 3);
    public static readonly EditionSet AccelerationByForce = new(4, 6);
    public static readonly EditionSet PlainAcceleration = new(2, 7);
    public static readonly EditionSet NoParametersAnimation = new(4, 6);
    public static readonly EditionSet NoCameraBeforeJump = new(4, 6, 11, 17, 20, 21, 23, 24, 25, 27, 28, 29, 31, 33, 34, 35, 36);

    // Steering
    public static readonly EditionSet AutoRotationEndsAlways = new(33, 35);
    public static readonly EditionSet AutoRotationStays = new(4, 6, 11, 12, 16, 17, 18, 22);
    public static readonly EditionSet SlowRoll = new(18);

    // Jump and flight
    public static readonly EditionSet DamageCollidersStayOff = new(2, 7);
    public static readonly EditionSet NoJumpKick = new(20, 21, 23, 24, 25, 27, 28, 29, 31, 34, 36);
    public static readonly EditionSet SpeedLinesInFlight = new(4, 6, 11, 17, 20, 21, 23, 24, 25, 27, 28, 29, 31, 33, 34, 35, 36);
    public static readonly EditionSet EarlyDamage = new(18);
    public static readonly EditionSet AirTimeFromJump = new(2, 4, 6, 7, 9, 11);
    public static readonly EditionSet QuietAirLoop = new(4);
    public static readonly EditionSet NoCustomJumpSound = new(4, 6);
    public static readonly EditionSet ForcedTouchEndsAtOnce = new(30);
    public static readonly EditionSet DistanceOnlyGrows = new(29, 36);
    public static readonly EditionSet AirLoopFades = new(2, 4, 6, 7, 11, 17, 20, 21, 23, 24, 25, 27, 28, 29, 31, 33, 34, 35, 36);
    public static readonly EditionSet NoKickInAir = new(0);
    public static readonly EditionSet EmptyBoostStarts = new(13, 30);
    public static readonly EditionSet BoostWhileBraking = new(2, 4, 6, 7, 9, 11, 12, 14, 15, 17, 18, 22, 26, 32);
    public static readonly EditionSet NoTouchInFlight = new(25);
    public static readonly EditionSet RiderKeepsSeat = new(9, 29, 36);
    public static readonly EditionSet BoostEndsOnRelease = new(4, 6, 11, 17);
    public static readonly EditionSet NoAirBoost = new(20, 21, 23, 24, 25, 27, 28, 29, 31, 34, 36);
    public static readonly EditionSet BoostSoundsWhenEmpty = new(4);
    public static readonly EditionSet ShortBoostSound = new(22);
    public static readonly EditionSet AirLoopEndsWithBoost = new(4, 6, 11, 17, 20, 21, 23, 24, 25, 27, 28, 29, 30, 31, 34, 36);
    public static readonly EditionSet LongRotationFreeze = new(0, 1, 3);
    public static readonly EditionSet SteadyPitchDown = new(2, 4, 6, 7, 9, 12, 14, 15, 18, 22, 26, 32, 33, 35);

    // Hits and landing
    public static readonly EditionSet LateHits = new(16);
    public static readonly EditionSet LandsOnlyBeforeBraking = new(12, 14, 15, 18, 22, 26, 32);
    public static readonly EditionSet AirTimeEndsAtHit = new(2, 7, 9);
    public static readonly EditionSet BodyHitSounds = new(0, 2, 4, 6, 7, 9, 11, 12, 14, 15, 17, 18, 20, 21, 22, 23, 24, 25, 26, 27, 28, 29, 31, 34, 36);
    public static readonly EditionSet RagdollHitSound = new(32);
    public static readonly EditionSet NoHitSound = new(33, 35);
    public static readonly EditionSet LandsOnWheels = new(15, 32);
    public static readonly EditionSet WaitsForRiderHits = new(17, 20, 21, 23, 24, 25, 27, 28, 29, 31, 33, 34, 35, 36);
    public static readonly EditionSet WaitsAfterLateHit = new(11);
    public static readonly EditionSet RollsOutByTouch = new(15);

    // End of the run
    public static readonly EditionSet NoFinishViewAtEnd = new(4, 6, 11, 17, 20, 21, 23, 24, 27, 28, 29, 31, 34, 36);
    public static readonly EditionSet NoFinishViewAtWin = new(4, 6, 9, 11, 17, 20, 21, 23, 24, 25, 27, 28, 29, 31, 34, 36);
    public static readonly EditionSet NoFinishViewAtSkip = new(4, 6, 11, 17, 20, 21, 23, 24, 25, 27, 28, 29, 31, 34, 36);
    public static readonly EditionSet HappyEndingBelowVehicle = new(17, 20, 21, 23, 24, 25, 27, 28, 29, 31, 33, 34, 35, 36);
    public static readonly EditionSet FlagBesideHappyEnding = new(2, 7);
    public static readonly EditionSet NoFlag = new(18, 22, 30);
    public static readonly EditionSet WinSkipsNotifications = new(11, 17, 20, 21, 23, 24, 25, 27, 28, 29, 31, 34, 36);
    public static readonly EditionSet AirTimeEndsAtSkip = new(2, 4, 6, 7, 9, 11, 17, 20, 21, 23, 24, 25, 27, 28, 29, 31, 34, 36);
    public static readonly EditionSet NoPausesAtEnd = new(11, 17, 20, 21, 23, 24, 25, 27, 28, 29, 31, 34, 36);
    public static readonly EditionSet EarlyFanfare = new(11);
    public static readonly EditionSet CutsceneAtEnd = new(17, 20, 21, 23, 24, 25, 27, 28, 29, 31, 33, 34, 35, 36);
    public static readonly EditionSet SkipFollowsWreck = new(30);
    public static readonly EditionSet SkipDestroys = new(0, 1, 3, 5, 8, 10, 13, 19, 30);
    public static readonly EditionSet ConfettiAtShredder = new(0);

    /// <summary>A fallen part moves smoothly between steps; elsewhere it runs ahead of them.</summary>
    public static readonly EditionSet PartsInterpolate = new(22);
}
