namespace GameContent;

/// <summary>Poses and clips of a motorbike rider. He sits with his hands on the bars, and does tricks when he jumps.</summary>
internal static class BikeRider
{
    private static readonly BodyPose Riding = Symmetric(
        new(20, 0, 0),
        new(10, 0, 0),
        new(-26, 0, 0),
        new(-84, 0, -20),
        new(-26, 0, 0),
        new(-88, 0, -22),
        new(92, 0, 0)
    );

    /// <summary>The rider looks over his left shoulder into the camera, with a fist in the air.</summary>
    private static readonly BodyPose LookingBack = Riding with
    {
        Hips = new(6, 0, 0),
        Chest = new(0, -38, 0),
        Head = new(-4, -64, 0),
        LeftArm = new(-30, 0, -140),
        LeftForeArm = new(0, 0, -30),
    };

    private static readonly BodyPose Ducked = Symmetric(
        new(34, 0, 0),
        new(20, 0, 0),
        new(-44, 0, 0),
        new(-86, 0, -30),
        new(-58, 0, 0),
        new(-98, 0, -22),
        new(92, 0, 0)
    );

    /// <summary>The rider stands on the pegs, with his weight behind the saddle.</summary>
    private static readonly BodyPose Standing = Symmetric(
        new(26, 0, 0),
        new(6, 0, 0),
        new(-30, 0, 0),
        new(-98, 0, -14),
        new(-6, 0, 0),
        new(-62, 0, -20),
        new(58, 0, 0)
    ) with
    {
        HipsDown = -0.16f,
        HipsForward = -0.06f,
    };

    /// <summary>The rider holds on by his hands only, his legs stretched out behind him.</summary>
    private static readonly BodyPose Flag = Symmetric(
        new(72, 0, 0),
        new(0, 0, 0),
        new(-56, 0, 0),
        new(-150, 0, -10),
        new(-4, 0, 0),
        new(10, 0, -24),
        new(10, 0, 0)
    ) with
    {
        HipsDown = -0.42f,
        HipsForward = -0.3f,
    };

    private static readonly BodyPose Cheering = Symmetric(
        new(4, 0, 0),
        new(-8, 0, 0),
        new(-14, 0, 0),
        new(-150, 0, -30),
        new(-12, 0, 0),
        new(-84, 0, -26),
        new(86, 0, 0)
    );

    /// <summary>The rider has one hand on the bar and a fist in the air. His face is turned to the right, toward the camera.</summary>
    private static readonly BodyPose OneHanded = Riding with
    {
        Hips = new(8, 0, 0),
        Chest = new(0, 16, 0),
        Head = new(-8, 46, 0),
        LeftArm = new(-164, 0, -16),
        LeftForeArm = new(-8, 0, 0),
    };

    /// <summary>The rider hangs by one hand from his parasol.</summary>
    private static readonly BodyPose Hanging = new()
    {
        Hips = new(40, 0, 0),
        Chest = new(6, 0, 0),
        Head = new(-12, 0, 0),
        RightArm = new(-176, 0, -4),
        RightForeArm = new(-4, 0, 0),
        LeftArm = new(-24, 0, -50),
        LeftForeArm = new(-30, 0, 0),
        LeftLeg = new(-26, 0, -8),
        RightLeg = new(6, 0, -8),
        LeftTibia = new(54, 0, 0),
        RightTibia = new(28, 0, 0),
    };

    private static readonly BodyPose Swinging = Hanging with
    {
        Hips = new(54, 0, 0),
        LeftLeg = new(4, 0, -8),
        RightLeg = new(-22, 0, -8),
        LeftTibia = new(24, 0, 0),
        RightTibia = new(50, 0, 0),
    };

    /// <summary>The rider kicks the target with one foot.</summary>
    private static readonly BodyPose Kicking = Hanging with
    {
        Hips = new(8, 0, 0),
        Chest = new(14, -18, 0),
        Head = new(6, 0, 0),
        LeftArm = new(34, 0, -74),
        LeftForeArm = new(-70, 0, 0),
        LeftLeg = new(-88, 0, -4),
        LeftTibia = new(2, 0, 0),
        RightLeg = new(-66, 0, -30),
        RightTibia = new(122, 0, 0),
    };

    public static Vector3[] Seated => Riding.Limbs;

    public static Vector3[] Triumph => Cheering.Limbs;

    public static Vector3[] TriumphInSaddle => OneHanded.Limbs;

    public static Vector3[] InFlight => Flag.Limbs;

    /// <summary>Clips of a rider who stands up on the pegs of his flying bike and throws up his arms.</summary>
    public static void AddClips(ClipPlayer player) => AddClips(player, Cheering, Standing, 1.4f);

    /// <summary>Clips of a rider who floats under a parasol.</summary>
    public static void AddFloatingClips(ClipPlayer player)
    {
        AddClips(player, Hanging, Swinging, 1.6f);
        player.AddClip(
            PoseClips.Make(
                "biker " + SideSwing.Strike,
                ClipWrap.Loop,
                (0, Kicking),
                (0.2f, Kicking with { RightLeg = new(-58, 0, -30), LeftArm = new(26, 0, -88) }),
                (0.4f, Kicking)
            ),
            SideSwing.Strike
        );
    }

    private static void AddClips(ClipPlayer player, BodyPose free, BodyPose moved, float cycle)
    {
        var pumping = LookingBack with { LeftArm = new(-30, 0, -112), LeftForeArm = new(0, 0, -70) };
        Add(
            "Idle",
            ClipWrap.Once,
            (0, LookingBack),
            (0.25f, pumping),
            (0.5f, LookingBack),
            (0.75f, pumping),
            (1, LookingBack),
            (2.2f, LookingBack),
            (2.5f, Ducked),
            (2.8f, LookingBack),
            (3.4f, LookingBack)
        );
        Add("Start", ClipWrap.Once, (0, Riding), (0.25f, Ducked), (0.7f, Ducked));
        Add("RideLoop", ClipWrap.Loop, (0, Ducked), (0.3f, Riding), (0.6f, Ducked));
        Add("UpAndDown", ClipWrap.Once, (0, Ducked), (0.3f, Standing), (0.9f, Ducked));
        Add(
            "Jump",
            ClipWrap.Loop,
            (0, Ducked),
            (0.25f, Standing),
            (0.7f, Flag),
            (1.3f, Flag),
            (1.7f, Standing),
            (2.3f, Cheering),
            (2.9f, Cheering),
            (3.3f, Riding)
        );
        Add("JetpackStart", ClipWrap.Once, (0, Standing), (0.3f, free));
        Add("JetpackLoop", ClipWrap.Loop, (0, free), (cycle / 2, moved), (cycle, free));

        void Add(string name, ClipWrap wrap, params (float Time, BodyPose Pose)[] keys) =>
            player.AddClip(PoseClips.Make("biker " + name, wrap, keys), name);
    }

    private static BodyPose Symmetric(
        Vector3 hips,
        Vector3 chest,
        Vector3 head,
        Vector3 arm,
        Vector3 foreArm,
        Vector3 leg,
        Vector3 tibia
    ) =>
        new()
        {
            Hips = hips,
            Chest = chest,
            Head = head,
            LeftArm = arm,
            RightArm = arm,
            LeftForeArm = foreArm,
            RightForeArm = foreArm,
            LeftLeg = leg,
            RightLeg = leg,
            LeftTibia = tibia,
            RightTibia = tibia,
        };
}
