namespace GameContent;

/// <summary>Takes a run at the ball and kicks it. He himself stays where he is.</summary>
internal static class Kicker
{
    /// <summary>Beats of what he shows as he runs.</summary>
    private const int Figure = 8;

    /// <summary>He steps back first: that leaves time to aim.</summary>
    private const float Starts = 0.75f;

    /// <summary>Seconds from the start of the run to the kick.</summary>
    public const float Meets = Starts + 1.15f;

    /// <summary>Metres that he waits to the left of where he kicks.</summary>
    private const float Beside = 0.52f;

    /// <summary>The same as he kicks: the ball is seen past him.</summary>
    private const float BesideBall = 0.34f;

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

    /// <summary>Before he kicks he looks at the player, and makes himself large.</summary>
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

    /// <summary>Over his shoulder to the goal.</summary>
    private static readonly BodyPose Pointing = Proud with { Chest = new(-6, 16, -5), Head = new(-4, -10, 8), LeftArm = new(-30, 0, -120), LeftForeArm = new(-14, 0, 0) };

    private static readonly BodyPose LeftStep = new()
    {
        Low = 0.05f,
        Chest = new(10, 0, 0),
        LeftArm = new(36, 0, -10),
        LeftForeArm = new(-70, 0, 0),
        RightArm = new(-46, 0, -10),
        RightForeArm = new(-70, 0, 0),
        LeftLeg = new(-44, 0, 0),
        LeftTibia = new(40, 0, 0),
        RightLeg = new(28, 0, 0),
        RightTibia = new(46, 0, 0),
    };

    private static readonly BodyPose RightStep = LeftStep.Mirrored();

    private static readonly BodyPose Drawn = new()
    {
        Low = 0.06f,
        Hips = new(-8, -24, 0),
        Chest = new(-12, 20, 0),
        LeftArm = new(-40, 0, -80),
        RightArm = new(40, 0, -50),
        LeftLeg = new(-16, 0, -4),
        LeftTibia = new(20, 0, 0),
        RightLeg = new(52, 0, -6),
        RightTibia = new(84, 0, 0),
    };

    private static readonly BodyPose Through = new()
    {
        Low = -0.3f,
        Hips = new(-24, 20, -14),
        Chest = new(12, -14, 0),
        Head = new(10, 0, 8),
        LeftArm = new(-10, 0, -126),
        RightArm = new(-20, 0, -96),
        LeftLeg = new(26, 0, -16),
        LeftTibia = new(52, 0, 0),
        RightLeg = new(-84, 0, -18),
        RightTibia = new(4, 0, 0),
    };

    private static readonly BodyPose Hoping = Standing with { Head = new(-10, 0, 0), LeftArm = new(-150, 0, 30), LeftForeArm = new(-70, 0, 0), RightArm = new(-150, 0, 30), RightForeArm = new(-70, 0, 0) };

    private static readonly BodyPose Sorry = Hoping with { Chest = new(8, 0, 0), Head = new(16, 0, 0) };

    /// <summary>He shows everybody what he can do: high off the ground, all limbs away from him.</summary>
    private static readonly BodyPose Star = new()
    {
        Low = -0.5f,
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

    private static readonly BodyPose Crouched = Standing with { Low = 0.22f, Chest = new(24, 0, 0), LeftArm = new(40, 0, -30), RightArm = new(40, 0, -30), LeftLeg = new(-50, 0, -8), LeftTibia = new(84, 0, 0), RightLeg = new(-50, 0, -8), RightTibia = new(84, 0, 0) };

    /// <summary>Over the grass in one stride, the leg that will kick behind him.</summary>
    private static readonly BodyPose Leaping = new()
    {
        Low = -0.42f,
        Hips = new(6, -22, -6),
        Chest = new(2, 20, 0),
        Head = new(-8, 0, 0),
        LeftArm = new(-60, 0, -76),
        RightArm = new(20, 0, -104),
        LeftLeg = new(-84, 0, -20),
        LeftTibia = new(26, 0, 0),
        RightLeg = new(58, 0, -26),
        RightTibia = new(74, 0, 0),
    };

    /// <summary>Half turned aside: from behind one sees how far his legs are apart.</summary>
    private static readonly BodyPose Bounding = Leaping with { Low = -0.36f, Hips = new(8, -50, -8), Chest = new(4, 26, 0), Head = new(-8, 20, 0), LeftArm = new(-70, 0, -70), LeftLeg = new(-82, 0, -14), LeftTibia = new(34, 0, 0), RightLeg = new(56, 0, -16), RightTibia = new(66, 0, 0) };

    /// <param name="runs">All the way to where he kicks, in place of taking a short run.</param>
    public static RearWheelDrive Build(SceneBuilder s, string name, Suit suit, int[] balls, float grip, bool runs)
    {
        var root = s.Object(name);
        root.Layer = RearWheelDrive.CarLayerValue;
        root.Add<Body>().UseGravity = false;
        var place = root.Add<RearWheelDrive>();
        var kicker = DriverSeat.AddActor(s, place, DriverBody.Limbs[DriverBody.Hips].Joint, suit, Standing.Limbs, player => AddClips(player, runs));
        var cheer = kicker.Object.Add<GoalCheer>();
        (cheer.figure, cheer.fromNet) = (kicker.anim!, !runs);
        (kicker.USEOnTapAnimation, kicker.noCopyPosToRagdoll, kicker.vibrateOnJump) = (true, true, true);
        var choice = Balls.Build(s, kicker.Object, balls, -DriverBody.Limbs[DriverBody.Hips].Joint + Pitch.Spot, grip);
        var perLevel = kicker.Object.Add<SelectedCharacterController>();
        for (var level = 0; level < LevelSelectController.Instance!.levelParameters.Length; level++)
            perLevel.settings.Add(new() { onTapAnimationsPerLevel = runs ? "Run" : "Kick", kickDelay = runs ? Dribble.Run : Meets, ballSelectionsPerLevel = choice });
        return place;
    }

    private static void AddClips(ClipPlayer player, bool runs)
    {
        var up = Star with { Low = -0.24f };
        var down = Crouched with { Low = 0.1f, Chest = new(4, 0, 0), LeftArm = up.LeftArm, RightArm = up.RightArm, LeftLeg = new(-34, 0, -8), LeftTibia = new(58, 0, 0), RightLeg = new(-34, 0, -8), RightTibia = new(58, 0, 0) };
        player.AddClip(PoseClips.Make("kicker cheer", ClipWrap.Loop, (0, down), (0.18f, up), (0.42f, up with { Low = -0.34f, Hips = new(0, 0, 8) }), (0.66f, up), (0.84f, down)), GoalCheer.Clip);
        var (low, high) = (Crouched with { Hips = Proud.Hips }, Star with { Hips = Proud.Hips, Low = -0.34f });
        Add("Idle", (0, Proud), (0.3f, low), (0.5f, high), (0.7f, high), (0.9f, low), (1.1f, Proud), (1.36f, Pointing), (1.4f, Pointing with { LeftArm = new(-30, 0, -104) }), (1.6f, Pointing), (1.8f, Pointing with { LeftArm = new(-30, 0, -104) }), (2.2f, Pointing), (2.6f, Proud));
        Add(GoalCheer.Regret, (0, Hoping), (0.5f, Sorry with { Head = new(16, 18, 0) }), (1, Sorry with { Head = new(16, -18, 0) }), (1.5f, Sorry), (9, Sorry));
        if (runs)
        {
            const float beat = 0.17f;
            var count = (int)(Dribble.Run / beat) - 1;
            var steps = Enumerable.Range(0, count).Select(i => (i * beat, Dribbling(i, i / Figure * Figure + Figure < count)));
            Add("Run", [.. steps, ((count - 1) * beat + 0.001f, RightStep), (Dribble.Run - 0.08f, Drawn with { Ahead = 0.5f }), (Dribble.Run + 0.05f, Through with { Ahead = 0.6f }), (Dribble.Run + 0.3f, Through with { Ahead = 0.65f }), (Dribble.Run + 0.6f, Hoping with { Ahead = 0.65f }), (9, Hoping with { Ahead = 0.65f })]);
            return;
        }
        Add("Kick", (0, Proud), (0.08f, Crouched), (0.2f, Star with { Ahead = -0.15f }), (0.46f, Star with { Ahead = -0.35f, Hips = new(0, 0, 8) }), (0.66f, Crouched with { Ahead = -0.5f }),
            (Starts + 0.06f, Star with { Ahead = -0.4f }), (Starts + 0.24f, Star with { Ahead = -0.3f }), (Starts + 0.34f, Crouched with { Ahead = -0.1f }), (Starts + 0.42f, Leaping with { Ahead = 0.05f }), (Starts + 0.6f, Leaping with { Ahead = 0.3f }), (Starts + 0.78f, LeftStep with { Ahead = 0.5f }), (Starts + 0.94f, RightStep with { Ahead = 0.8f }),
            (Meets - 0.08f, Drawn with { Ahead = 0.95f }), (Meets + 0.05f, Through with { Ahead = 1 }), (Meets + 0.3f, Through with { Ahead = 1.05f }), (Meets + 0.6f, Hoping with { Ahead = 1.05f }), (6, Hoping with { Ahead = 1.05f }));

        void Add(string name, params (float Time, BodyPose Pose)[] keys) =>
            player.AddClip(PoseClips.Make("kicker " + name, ClipWrap.Once, [.. keys.Select(key => (key.Time, runs ? key.Pose : key.Pose with { Aside = AsideAt(name switch { "Kick" => key.Time, GoalCheer.Regret => Meets, _ => 0 }) }))]), name);
    }

    /// <summary>Strides, in each of which he is in the air, and a leap once around: one sees his face.</summary>
    /// <param name="turns">There is time for all of that.</param>
    private static BodyPose Dribbling(int beat, bool turns)
    {
        var pose = (beat % Figure) switch
        {
            0 or 4 => LeftStep,
            1 => Bounding,
            2 => RightStep,
            3 => Bounding.Mirrored(),
            var late when turns => Star with { Low = late == 6 ? -0.3f : -0.2f, Hips = new(0, -110 - 85 * (late - 5), 0) },
            var late => late == 6 ? RightStep : Bounding,
        };
        return pose with { Hips = pose.Hips - new Vector3(0, beat / Figure * 360, 0) };
    }

    /// <summary>Beside the ball he hides neither it nor what is behind it. In his run he comes to it.</summary>
    private static float AsideAt(float time) => -Maths.Lerp(BesideBall, Beside, (Meets - time) / (Meets - Starts));
}
