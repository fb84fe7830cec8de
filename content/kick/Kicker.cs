namespace GameContent;

/// <summary>
/// Builds the character who kicks the ball, with his poses. In the run-up only his visible figure moves, not the object that the game
/// counts as the vehicle.
/// </summary>
internal static class Kicker
{
    /// <summary>
    /// Time until the kicker starts to run, in seconds. He steps back first, which gives the player time to aim.
    /// </summary>
    private const float RunUpStart = 0.75f;

    /// <summary>Time from the start of the run to the kick, in seconds.</summary>
    public const float KickTime = RunUpStart + 1.15f;

    /// <summary>Distance of the waiting kicker to the left of the ball, in metres.</summary>
    private const float WaitingOffset = 0.52f;

    /// <summary>
    /// Distance of the kicker to the left of the ball when he starts to run, in metres. The ball stays visible beside him.
    /// </summary>
    private const float RunUpOffset = 0.62f;

    /// <summary>Distance of the kicker to the left of the ball when he kicks it, in metres.</summary>
    private const float KickOffset = 0.52f;

    private static readonly BodyPose Standing = new()
    {
        Chest = new(-2, 0, 0),
        LeftArm = new(-6, 0, -16),
        LeftForeArm = new(-30, 0, 0),
        RightArm = new(-6, 0, -16),
        RightForeArm = new(-30, 0, 0),
        LeftLeg = new(0, 0, -7),
        RightLeg = new(0, 0, -7),
    };

    /// <summary>The kicker waits with his hands on his hips, facing the player.</summary>
    private static readonly BodyPose Proud = new()
    {
        Hips = new(0, -166, 0),
        Chest = new(-8, 0, 4),
        Head = new(-6, 0, -6),
        LeftArm = new(10, 0, -52),
        LeftForeArm = new(-20, 0, 96),
        RightArm = new(10, 0, -52),
        RightForeArm = new(-20, 0, 96),
        LeftLeg = new(0, 0, -13),
        RightLeg = new(0, 0, -13),
    };

    /// <summary>The kicker points over his shoulder at the goal.</summary>
    private static readonly BodyPose Pointing = Proud with
    {
        Chest = new(-6, 16, -5),
        Head = new(-4, -10, 8),
        LeftArm = new(-30, 0, -120),
        LeftForeArm = new(-14, 0, 0),
    };

    /// <summary>
    /// Angle of the kicker's body during his run-up, in degrees. He comes from the side, so that the camera behind the ball sees
    /// his face.
    /// </summary>
    private const float SideTurn = 104;

    /// <summary>Pose before the kick: high above the grass, with the kicking leg back and the arms spread.</summary>
    private static readonly BodyPose WindUp = new()
    {
        HipsDown = -0.34f,
        Hips = new(-12, SideTurn, 0),
        Chest = new(-14, -6, 0),
        Head = new(6, 26, 0),
        LeftArm = new(-70, 0, -84),
        LeftForeArm = new(-14, 0, 0),
        RightArm = new(34, 0, -104),
        RightForeArm = new(-14, 0, 0),
        LeftLeg = new(-46, 0, -8),
        LeftTibia = new(30, 0, 0),
        RightLeg = new(74, 0, -10),
        RightTibia = new(70, 0, 0),
    };

    private static readonly BodyPose Stride = WindUp.Mirrored() with
    {
        HipsDown = -0.12f,
        Hips = new(6, SideTurn, 0),
        Head = new(0, 26, 0),
    };

    /// <summary>The pose at the kick, with the boot at the ball.</summary>
    private static readonly BodyPose AtKick = WindUp with
    {
        HipsDown = -0.2f,
        Hips = new(-22, 76, -6),
        Chest = new(16, -10, 0),
        Head = new(4, 46, 0),
        LeftArm = new(40, 0, -110),
        RightArm = new(-60, 0, -96),
        LeftLeg = new(24, 0, -10),
        LeftTibia = new(40, 0, 0),
        RightLeg = new(-88, 0, -12),
        RightTibia = new(2, 0, 0),
    };

    private static readonly BodyPose Hoping = Standing with
    {
        Head = new(-10, 0, 0),
        LeftArm = new(-150, 0, 30),
        LeftForeArm = new(-70, 0, 0),
        RightArm = new(-150, 0, 30),
        RightForeArm = new(-70, 0, 0),
    };

    private static readonly BodyPose Sorry = Hoping with { Chest = new(8, 0, 0), Head = new(16, 0, 0) };

    /// <summary>Pose of the kicker running on the spot.</summary>
    private static readonly BodyPose WarmingUp = Pointing with
    {
        HipsDown = -0.06f,
        RightLeg = new(-78, 0, -12),
        RightTibia = new(84, 0, 0),
    };

    /// <summary>Pose of the kicker with the ball on his foot.</summary>
    private static readonly BodyPose JugglingPose = Proud with
    {
        HipsDown = -0.05f,
        HipsRight = -0.16f,
        Hips = new(0, -172, 7),
        Head = new(4, 0, 4),
        LeftLeg = new(-28, 0, -58),
        LeftTibia = new(18, 0, 0),
        RightArm = new(-10, 0, -96),
        RightForeArm = new(-70, 0, 0),
        RightLeg = new(-10, 0, -8),
        RightTibia = new(16, 0, 0),
    };

    /// <summary>The pose in the middle of a star jump.</summary>
    private static readonly BodyPose StarJump = new()
    {
        HipsDown = -0.5f,
        Hips = new(0, 0, -6),
        Chest = new(-14, 0, 6),
        Head = new(10, 0, 6),
        LeftArm = new(-20, 0, -128),
        RightArm = new(-20, 0, -112),
        LeftLeg = new(-24, 0, -62),
        LeftTibia = new(14, 0, 0),
        RightLeg = new(-18, 0, -52),
        RightTibia = new(70, 0, 0),
    };

    private static readonly BodyPose Crouched = Standing with
    {
        HipsDown = 0.22f,
        Chest = new(24, 0, 0),
        LeftArm = new(40, 0, -30),
        RightArm = new(40, 0, -30),
        LeftLeg = new(-50, 0, -8),
        LeftTibia = new(84, 0, 0),
        RightLeg = new(-50, 0, -8),
        RightTibia = new(84, 0, 0),
    };

    /// <param name="runs">True if the kicker runs with the ball for a long time instead of taking a short run-up.</param>
    public static RearWheelDrive Build(SceneBuilder s, string name, Suit suit, int[] balls, float rollingDrag, bool runs)
    {
        var root = s.Object(name);
        root.Layer = RearWheelDrive.CarLayerValue;
        root.Add<Body>().UseGravity = false;
        var place = root.Add<RearWheelDrive>();
        var kicker = DriverSeat.AddActor(
            s,
            place,
            DriverBody.Limbs[DriverBody.Hips].Joint,
            suit,
            Standing.Limbs,
            player => AddClips(player, runs)
        );
        var cheer = kicker.Object.Add<GoalCheer>();
        cheer.figure = kicker.anim!;
        cheer.holdsUp = runs;
        kicker.USEOnTapAnimation = true;
        kicker.noCopyPosToRagdoll = true;
        kicker.vibrateOnJump = true;
        var choice = Balls.Build(s, kicker.Object, balls, -DriverBody.Limbs[DriverBody.Hips].Joint + Pitch.BallPlace, rollingDrag);
        var perLevel = kicker.Object.Add<SelectedCharacterController>();
        for (var level = 0; level < LevelSelectController.Instance!.levelParameters.Length; level++)
            perLevel.settings.Add(
                new()
                {
                    onTapAnimationsPerLevel = runs ? "Run" : "Kick",
                    kickDelay = runs ? Dribble.RunTime : KickTime,
                    ballSelectionsPerLevel = choice,
                }
            );
        return place;
    }

    private static void AddClips(ClipPlayer player, bool runs)
    {
        // The kicker cheers upright, so that he doesn't hide the beaten keeper beside him.
        var up = StarJump with
        {
            HipsDown = -0.24f,
            LeftArm = new(-20, 0, -152),
            RightArm = new(-20, 0, -146),
            LeftLeg = new(-40, 0, -24),
            LeftTibia = new(70, 0, 0),
            RightLeg = new(-6, 0, -24),
        };
        var down = Crouched with
        {
            HipsDown = 0.1f,
            Chest = new(4, 0, 0),
            LeftArm = up.LeftArm,
            RightArm = up.RightArm,
            LeftLeg = new(-34, 0, -8),
            LeftTibia = new(58, 0, 0),
            RightLeg = new(-34, 0, -8),
            RightTibia = new(58, 0, 0),
        };
        player.AddClip(
            PoseClips.Make(
                "kicker cheer",
                ClipWrap.Loop,
                (0, down),
                (0.18f, up),
                (0.42f, up with { HipsDown = -0.34f, Hips = new(0, 0, 8) }),
                (0.66f, up),
                (0.84f, down)
            ),
            GoalCheer.Clip
        );
        var other = WarmingUp with
        {
            LeftLeg = WarmingUp.RightLeg,
            LeftTibia = WarmingUp.RightTibia,
            RightLeg = WarmingUp.LeftLeg,
            RightTibia = WarmingUp.LeftTibia,
        };
        var low = Crouched with { Hips = Proud.Hips };
        var high = StarJump with { Hips = Proud.Hips, HipsDown = -0.34f };
        if (runs)
            Add(
                "Idle",
                Juggling.Keys(
                    JugglingPose,
                    JugglingPose with
                    {
                        HipsDown = 0.06f,
                        Hips = new(0, -172, 0),
                        LeftLeg = new(-24, 0, -16),
                        LeftTibia = new(34, 0, 0),
                        RightArm = new(-10, 0, -66),
                        RightLeg = new(-24, 0, -10),
                        RightTibia = new(38, 0, 0),
                    }
                )
            );
        else
            Add(
                "Idle",
                (0, Proud),
                (0.3f, low),
                (0.5f, high),
                (0.7f, high),
                (0.9f, low),
                (1.1f, Proud),
                (1.3f, WarmingUp),
                (1.5f, other),
                (1.7f, WarmingUp),
                (1.9f, other),
                (2.1f, WarmingUp),
                (2.3f, other),
                (2.6f, Proud)
            );
        Add(
            GoalCheer.Regret,
            (0, Hoping),
            (0.5f, Sorry with { Head = new(16, 18, 0) }),
            (1, Sorry with { Head = new(16, -18, 0) }),
            (1.5f, Sorry),
            (9, Sorry)
        );
        if (runs)
        {
            const float beat = 0.17f;
            var count = (int)(Dribble.RunTime / beat) - 1;
            // The runner's body is turned sideways, to show his face.
            var steps = Enumerable.Range(0, count).Select(i => (i * beat, InRun(i % 2 == 1 ? GallopStep : LeadStep, 0)));
            Add(
                "Run",
                [
                    .. steps,
                    (Dribble.RunTime - 0.12f, InRun(GallopStep, 0.4f)),
                    (Dribble.RunTime + 0.05f, InRun(AtKick, 0.5f)),
                    (Dribble.RunTime + 0.4f, InRun(AtKick, 0.6f)),
                    (Dribble.RunTime + 0.8f, InRun(Hoping, 0.65f)),
                    (9, InRun(Hoping, 0.65f)),
                ]
            );
            return;

            BodyPose InRun(BodyPose pose, float ahead) => pose with { HipsRight = -RunOffset, HipsForward = ahead };
        }
        // Add a full turn to the pose in which the kicker faces the player, so that he turns back to the goal in the shorter direction.
        var start = Proud with { Hips = Proud.Hips + new Vector3(0, 360, 0) };
        var jump = StarJump with { Hips = new(0, 160, 0) };
        Add(
            "Kick",
            (0, start),
            (0.1f, jump with { HipsDown = 0.05f }),
            (0.26f, jump with { HipsForward = -0.1f }),
            (0.5f, jump with { HipsForward = -0.2f, Hips = new(0, 140, 8) }),
            (RunUpStart, Stride with { HipsForward = -0.2f }),
            (RunUpStart + 0.16f, Stride with { HipsForward = 0 }),
            (RunUpStart + 0.36f, WindUp with { HipsDown = 0, HipsForward = 0.3f }),
            (RunUpStart + 0.56f, WindUp with { HipsForward = 0.55f }),
            (KickTime - 0.1f, WindUp with { HipsDown = -0.26f, HipsForward = 0.85f }),
            (KickTime + 0.03f, AtKick with { HipsForward = 0.95f }),
            (KickTime + 0.4f, AtKick with { HipsDown = -0.3f, HipsForward = 1 }),
            (KickTime + 0.8f, Hoping with { HipsForward = 1.05f }),
            (6, Hoping with { HipsForward = 1.05f })
        );

        void Add(string name, params (float Time, BodyPose Pose)[] keys) =>
            player.AddClip(
                PoseClips.Make(
                    "kicker " + name,
                    ClipWrap.Once,
                    [
                        .. keys.Select(key =>
                            (
                                key.Time,
                                runs
                                    ? key.Pose
                                    : key.Pose with
                                    {
                                        HipsRight = OffsetAt(
                                            name switch
                                            {
                                                "Kick" => key.Time,
                                                GoalCheer.Regret => KickTime,
                                                _ => 0,
                                            }
                                        ),
                                    }
                            )
                        ),
                    ]
                ),
                name
            );
    }

    /// <summary>
    /// The runner is drawn this far to the left of his course, in metres, so that he hides neither the ball nor what is ahead.
    /// </summary>
    private const float RunOffset = 0.24f;

    /// <summary>Pose of the runner between two steps, when both feet are off the ground. His hands don't hide his face.</summary>
    private static readonly BodyPose GallopStep = WindUp with
    {
        HipsDown = -0.22f,
        RightArm = new(62, 0, -34),
        RightForeArm = new(-40, 0, 0),
    };

    /// <summary>Pose of the runner with a foot at the ball.</summary>
    private static readonly BodyPose LeadStep = Stride with { HipsDown = 0, RightArm = new(44, 0, -30), RightForeArm = new(-50, 0, 0) };

    /// <summary>
    /// Sideways distance between the kicker and the ball at a time of the run-up, in metres. He gets closer to it as he runs.
    /// </summary>
    private static float OffsetAt(float time) =>
        -(
            time < RunUpStart
                ? Maths.Lerp(WaitingOffset, RunUpOffset, time / RunUpStart)
                : Maths.Lerp(RunUpOffset, KickOffset, (time - RunUpStart) / (KickTime - RunUpStart))
        );
}
