/*
 * Defines the fighters' body poses and strings them into timed animation clips. The poses are
 * variations of the guard stance or of a cheering stance, and PoseClips.Make turns lists of time
 * and pose into clips. Most clips start and end in Guard, so that they can follow one another;
 * blocking is split into two clips that meet in Covered, and the victory loop stays among the
 * cheering poses. Clips for hits take their key times from the moment the hit lands, which
 * Fighters also passes to the controller as the action delay. Flinch is different, because it
 * turns only the chest and the head.
 */
namespace GameContent;

internal static class FighterClips
{
    /// <summary>
    /// Must stay above the other poses. Static fields are initialized from top to bottom, and the
    /// poses below copy this one. For the same reason HeadBack comes before FlungOpen, and Cheering
    /// before Leaping and Crouching.
    /// </summary>
    private static readonly BodyPose Guard = FightStance.Guard;

    private static readonly BodyPose Covered = Guard with
    {
        HipsDown = 0.12f,
        HipsForward = -0.05f,
        Hips = new(10, 14, 0),
        Chest = new(20, 0, 0),
        Head = new(16, -12, 0),
        LeftArm = new(-92, 16, 14),
        LeftForeArm = new(-84, 0, 4),
        RightArm = new(-92, 10, 14),
        RightForeArm = new(-84, 0, 4),
        LeftLeg = new(-48, 0, -8),
        LeftTibia = new(48, 0, 0),
        RightLeg = new(-14, 0, -12),
        RightTibia = new(52, 0, 0),
    };

    private static readonly BodyPose Stepping = Guard with
    {
        HipsDown = 0.03f,
        LeftLeg = new(-50, 0, -8),
        LeftTibia = new(40, 0, 0),
        RightLeg = new(20, 0, -12),
        RightTibia = new(14, 0, 0),
    };

    private static readonly BodyPose LeanedBack = Guard with
    {
        HipsForward = -0.16f,
        HipsDown = 0.08f,
        Hips = new(-16, 30, 0),
        Chest = new(-26, -4, 0),
        Head = new(22, -22, 0),
        LeftLeg = new(-16, 0, -8),
        LeftTibia = new(12, 0, 0),
        RightLeg = new(-12, 0, -12),
        RightTibia = new(56, 0, 0),
    };

    /// <summary>
    /// HipsDown and the leg angles belong together: lowering the hips without bending the knees to
    /// match would push the feet through the floor. The head turns against the hips and chest, so
    /// that he keeps looking ahead.
    /// </summary>
    private static readonly BodyPose Ducked = Guard with
    {
        HipsDown = 0.3f,
        Hips = new(26, 20, 0),
        Chest = new(22, -10, 10),
        Head = new(-30, -10, 0),
        LeftLeg = new(-104, 0, -12),
        LeftTibia = new(106, 0, 0),
        RightLeg = new(-62, 0, -20),
        RightTibia = new(106, 0, 0),
    };

    private static readonly BodyPose HeadBack = Guard with
    {
        HipsForward = -0.2f,
        HipsDown = 0.04f,
        Hips = new(-18, 20, 0),
        Chest = new(-26, 0, 0),
        Head = new(-40, 0, 0),
        LeftArm = new(-70, 0, -46),
        LeftForeArm = new(-34, 0, 0),
        RightArm = new(-60, 0, -50),
        RightForeArm = new(-40, 0, 0),
        LeftLeg = new(-26, 0, -8),
        LeftTibia = new(8, 0, 0),
    };

    /// <summary>
    /// Keeps the hips, chest and legs of HeadBack and changes only the head and arms.
    /// </summary>
    private static readonly BodyPose FlungOpen = HeadBack with
    {
        Head = new(-10, -8, 14),
        LeftArm = new(36, 0, -58),
        LeftForeArm = new(-24, 0, 0),
        RightArm = new(-40, 0, -118),
        RightForeArm = new(-28, 0, 0),
    };

    private static readonly BodyPose BentOver = Guard with
    {
        HipsForward = -0.24f,
        HipsDown = 0.1f,
        Hips = new(24, 16, 0),
        Chest = new(34, 0, 0),
        Head = new(-22, 0, 0),
        LeftArm = new(-34, 20, 12),
        LeftForeArm = new(-96, 0, 40),
        RightArm = new(-34, 20, 12),
        RightForeArm = new(-96, 0, 40),
        LeftLeg = new(-62, 0, -8),
        LeftTibia = new(52, 0, 0),
        RightLeg = new(-34, 0, -12),
        RightTibia = new(60, 0, 0),
    };

    private static readonly BodyPose TurnedAway = Guard with
    {
        HipsForward = -0.14f,
        Hips = new(2, 70, 6),
        Chest = new(4, 34, -14),
        Head = new(0, 50, -14),
        LeftArm = new(-30, 0, -40),
        LeftForeArm = new(-60, 0, 0),
        RightArm = new(-44, 0, -30),
        RightForeArm = new(-70, 0, 0),
    };

    /// <summary>
    /// Starts from an empty pose instead of Guard, because both sides of the body are alike here.
    /// Leaping, Crouching and Whirl inherit whatever they don't set.
    /// </summary>
    private static readonly BodyPose Cheering = new()
    {
        Hips = new(-4, 0, 0),
        Chest = new(-10, 0, 0),
        Head = new(14, 0, 0),
        LeftArm = new(-168, 0, 16),
        LeftForeArm = new(-14, 0, 0),
        RightArm = new(-168, 0, 16),
        RightForeArm = new(-14, 0, 0),
        LeftLeg = new(-4, 0, -12),
        RightLeg = new(-4, 0, -12),
        LeftTibia = new(6, 0, 0),
        RightTibia = new(6, 0, 0),
    };

    /// <summary>
    /// A negative HipsDown lifts the body off the floor.
    /// </summary>
    private static readonly BodyPose Leaping = Cheering with
    {
        HipsDown = -0.42f,
        LeftArm = new(-20, 0, -140),
        RightArm = new(-20, 0, -140),
        LeftLeg = new(-16, 0, -44),
        LeftTibia = new(30, 0, 0),
        RightLeg = new(-16, 0, -44),
        RightTibia = new(30, 0, 0),
    };

    private static readonly BodyPose Crouching = Cheering with
    {
        HipsDown = 0.16f,
        Chest = new(14, 0, 0),
        LeftArm = new(-60, 0, -20),
        LeftForeArm = new(-100, 0, 0),
        RightArm = new(-60, 0, -20),
        RightForeArm = new(-100, 0, 0),
        LeftLeg = new(-52, 0, -12),
        LeftTibia = new(82, 0, 0),
        RightLeg = new(-52, 0, -12),
        RightTibia = new(82, 0, 0),
    };

    public static AnimationClip Idle =>
        PoseClips.Make(
            "idle",
            ClipWrap.Once,
            (0, Guard),
            (0.22f, FightStance.Bounced),
            (0.44f, Guard),
            (0.66f, FightStance.Bounced),
            (0.88f, Guard)
        );

    public static AnimationClip Walk => PoseClips.Make("walk", ClipWrap.Once, (0, Guard), (0.2f, Stepping), (0.4f, Guard));

    /// <summary>
    /// The first and last poses are the same, so the loop of 0.62 seconds has no jump. Two equal
    /// keys hold the leap for 0.08 seconds.
    /// </summary>
    public static AnimationClip Win =>
        PoseClips.Make("win", ClipWrap.Loop, (0, Cheering), (0.2f, Crouching), (0.4f, Leaping), (0.48f, Leaping), (0.62f, Cheering));

    /// <summary>
    /// Ends in Covered rather than Guard. BlockOff starts from that pose, so a change to it keeps
    /// both clips joined.
    /// </summary>
    public static AnimationClip BlockOn => PoseClips.Make("block on", ClipWrap.Once, (0, Guard), (0.1f, Covered), (0.16f, Covered));

    public static AnimationClip BlockOff => PoseClips.Make("block off", ClipWrap.Once, (0, Covered), (0.16f, Guard));

    /// <summary>The fighter spins with outstretched arms to impress the audience.</summary>
    public static AnimationClip Special =>
        PoseClips.Make(
            "special",
            ClipWrap.Once,
            (0, Guard),
            (0.16f, Crouching),
            (0.4f, Whirl(140)),
            (0.6f, Whirl(270)),
            (0.8f, Whirl(394)),
            (1.05f, Guard with { Hips = Guard.Hips + new Vector3(0, 360, 0) })
        );

    /// <summary>
    /// The turn is in degrees and counts on past 360 instead of starting again. Special uses 140,
    /// 270 and 394 and ends at the guard's angle plus 360, which looks like Guard but doesn't
    /// unwind the spin.
    /// </summary>
    private static BodyPose Whirl(float turn) =>
        Cheering with
        {
            HipsDown = -0.1f,
            Hips = new(0, turn, 0),
            LeftArm = new(-90, -80, 0),
            LeftForeArm = default,
            RightArm = new(-90, -80, 0),
            RightForeArm = default,
        };

    public static AnimationClip[] Dodges => [Dodge("lean back", LeanedBack), Dodge("duck", Ducked)];

    public static AnimationClip[] Damages =>
        [Damage("head back", HeadBack), Damage("bent over", BentOver), Damage("turned aside", TurnedAway)];

    /// <summary>
    /// The fighter is fully out of the way from 0.12 to 0.3 seconds.
    /// </summary>
    private static AnimationClip Dodge(string name, BodyPose pose) =>
        PoseClips.Make(name, ClipWrap.Once, (0, Guard), (0.12f, pose), (0.3f, pose), (0.5f, Guard));

    /// <summary>
    /// Faster into the pose than a dodge, in 0.07 seconds, and slower out of it, in 0.31.
    /// </summary>
    private static AnimationClip Damage(string name, BodyPose pose) =>
        PoseClips.Make(name, ClipWrap.Once, (0, Guard), (0.07f, pose), (0.24f, pose), (0.55f, Guard));

    /// <summary>How a fighter reacts to a quick hit.</summary>
    public static AnimationClip HitTaken(FightMove move)
    {
        // Chosen by the move's name, so a renamed or new move falls through to TurnedAway without
        // an error.
        var pose = move.Name switch { "uppercut" => HeadBack, "front kick" => BentOver, "jab" or "cross" => FlungOpen, _ => TurnedAway };
        // The times follow the striker's HitTime, so both clips must start together. With a
        // HitTime of 0.3 the victim starts to give way at 0.28, is thrown into the pose by 0.37,
        // holds it until 0.56 and is back in Guard at 0.76.
        return PoseClips.Make(
            $"{move.Name} taken",
            ClipWrap.Once,
            (0, Guard),
            (move.HitTime - 0.02f, FightStance.Bounced),
            (move.HitTime + 0.07f, pose),
            (move.HitTime + 0.26f, pose),
            (move.HitTime + 0.46f, Guard)
        );
    }

    /// <summary>A quick hit. The fade from the previous clip ends before the hit lands.</summary>
    public static AnimationClip QuickHit(FightMove move) => MakeHit(move, move.Name, holdTime: 0.08f);

    /// <summary>
    /// A quick hit that doesn't hurt. Fighters show off with it before the fight. The fist stays out until the other fighter has reacted.
    /// </summary>
    public static AnimationClip ShownHit(FightMove move) => MakeHit(move, move.Name + " shown", holdTime: 0.28f);

    /// <summary>
    /// The limb is fully out 0.04 seconds before the hit lands. HitTime must be above 0.1, or the
    /// keys are out of order. The hold of 0.28 in ShownHit just outlasts the 0.26 for which
    /// HitTaken keeps its pose.
    /// </summary>
    private static AnimationClip MakeHit(FightMove move, string name, float holdTime) =>
        PoseClips.Make(
            name,
            ClipWrap.Once,
            (0, Guard),
            (0.06f, move.WindUpPose),
            (move.HitTime - 0.04f, move.HitPose),
            (move.HitTime + holdTime, move.HitPose),
            (move.HitTime + holdTime + 0.22f, Guard)
        );

    /// <summary>
    /// A hit that the player can see coming and block: the fighter waits, leans far back, and strikes. Fighters can't be interrupted during
    /// the first half of a clip, so the hit lands in that half.
    /// </summary>
    public static AnimationClip SlowHit(FightMove move, float hitTime)
    {
        // HitWindUp.IsVisible uses the same WarningTime, so the warning appears as the fighter
        // starts to draw back. A hitTime of 1.1 gives a start of 0.25; at 0.85 or less the start
        // is 0 and the waiting part vanishes.
        var start = Math.Max(0, hitTime - HitWindUp.WarningTime);
        // With a hitTime of 1.1 he draws back until 0.96, strikes by 1.08 and is in Guard again at
        // 1.55. The last key only lengthens the clip to 2.3 seconds, which puts the hit before the
        // middle at 1.15. Removing it would move the hit into the second half.
        return PoseClips.Make(
            $"{move.Name} {hitTime}",
            ClipWrap.Once,
            (0, Guard),
            (start / 2, FightStance.Bounced),
            (start, Guard),
            (start + 0.16f, move.BigWindUpPose),
            (start + 0.3f, move.BigWindUpPose with { HipsDown = 0.12f }),
            (hitTime - 0.14f, move.BigWindUpPose),
            (hitTime - 0.02f, move.HitPose),
            (hitTime + 0.12f, move.HitPose),
            (hitTime + 0.45f, Guard),
            (2 * hitTime + 0.1f, Guard)
        );
    }

    /// <summary>A flinch of the upper body, played over another clip.</summary>
    public static AnimationClip Flinch(bool isHigh) => ContentStore.Shared($"clip flinch {isHigh}", () =>
    {
        // A negative angle tips backwards, so a high hit throws the head back and a low one bends
        // him forward.
        var back = isHigh ? new Vector3(-50, 0, 0) : new Vector3(40, 0, 0);
        // The angles are added to those of Guard, so the flinch starts and ends in the guard
        // stance. The chest gets 70 percent of the head's turn: -35 against -50 degrees for a high
        // hit.
        return new AnimationClip(isHigh ? "flinch high" : "flinch low")
            .Turn(DriverBody.Paths[DriverBody.Chest], (0, Guard.Chest), (0.06f, Guard.Chest + back * 0.7f), (0.2f, Guard.Chest))
            .Turn(DriverBody.Paths[DriverBody.Head], (0, Guard.Head), (0.06f, Guard.Head + back), (0.2f, Guard.Head));
    });
}
