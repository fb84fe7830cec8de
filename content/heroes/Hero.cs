namespace GameContent;

/// <summary>
/// Builds a hero who stands at the edge of a high place, flies while the finger is on the screen, and falls while it is not.
/// </summary>
internal static class Hero
{
    // The forces on a hero, including the sideways push when he rolls, are tuned for this mass.
    public const float Mass = 60;

    /// <summary>Air drag, as a fraction of the speed per second.</summary>
    public const float Drag = 0.25f;

    private static readonly BodyPose Standing = new()
    {
        Chest = new(-4, 0, 0),
        LeftArm = new(24, 0, -34),
        LeftForeArm = new(-84, 0, -40),
        RightArm = new(24, 0, -34),
        RightForeArm = new(-84, 0, -40),
        LeftLeg = new(0, 0, -9),
        RightLeg = new(0, 0, -9),
    };

    private static readonly BodyPose Crouching = new()
    {
        HipsDown = 0.24f,
        Chest = new(26, 0, 0),
        Head = new(-18, 0, 0),
        LeftArm = new(40, 0, -14),
        RightArm = new(40, 0, -14),
        LeftLeg = new(-66, 0, -6),
        LeftTibia = new(92, 0, 0),
        RightLeg = new(-66, 0, -6),
        RightTibia = new(92, 0, 0),
    };

    /// <summary>The pose of a hero who has landed: on one knee, with a fist on the ground.</summary>
    private static readonly BodyPose Kneeling = new()
    {
        HipsDown = 0.46f,
        Hips = new(14, 0, 0),
        Chest = new(34, 0, 0),
        Head = new(-26, 0, 0),
        LeftArm = new(70, 0, -50),
        LeftForeArm = new(-20, 0, 0),
        RightArm = new(-62, 0, -8),
        LeftLeg = new(-96, 0, -10),
        LeftTibia = new(88, 0, 0),
        RightLeg = new(6, 0, -12),
        RightTibia = new(104, 0, 0),
        RightFoot = new(40, 0, 0),
    };

    /// <summary>A superhero's landing on one knee.</summary>
    public static AnimationClip Landing => PoseClips.Make("hero lands", ClipWrap.Once, (0, Kneeling), (0.8f, Kneeling), (1.15f, Standing));

    public static AnimationClip TouchDown => PoseClips.Make("hero touches down", ClipWrap.Once, (0, Crouching), (0.3f, Standing));

    /// <summary>The pose in the middle of a stride, with both feet off the ground.</summary>
    private static readonly BodyPose Striding = new()
    {
        HipsDown = -0.1f,
        Hips = new(24, 0, 0),
        Chest = new(6, 22, 0),
        Head = new(-24, -16, 0),
        LeftArm = new(62, 0, -34),
        LeftForeArm = new(-84, 0, 0),
        RightArm = new(-78, 0, -20),
        RightForeArm = new(-76, 0, 0),
        LeftLeg = new(-104, 0, -6),
        LeftTibia = new(74, 0, 0),
        RightLeg = new(44, 0, -6),
        RightTibia = new(48, 0, 0),
        RightFoot = new(30, 0, 0),
    };

    private static readonly BodyPose StridingBack = Striding.Mirrored();

    /// <summary>The pose between two strides, with one heel up.</summary>
    private static readonly BodyPose Passing = Striding with
    {
        HipsDown = 0,
        Chest = new(8, 0, 0),
        Head = new(-24, 0, 0),
        LeftArm = new(6, 0, -30),
        RightArm = new(-6, 0, -30),
        LeftLeg = new(-18, 0, 0),
        LeftTibia = new(14, 0, 0),
        RightLeg = new(-40, 0, 0),
        RightTibia = new(112, 0, 0),
    };

    private static readonly BodyPose PassingBack = Passing.Mirrored();

    /// <summary>
    /// The pose of a falling hero. It differs little from the standing pose, because the whole falling body is tilted as well.
    /// </summary>
    private static readonly BodyPose Falling = new()
    {
        Hips = new(20, 0, 0),
        Head = new(-30, 0, 0),
        LeftArm = new(20, 0, -50),
        RightArm = new(20, 0, -50),
        LeftLeg = new(8, 0, -8),
        LeftTibia = new(24, 0, 0),
        RightLeg = new(2, 0, -8),
        RightTibia = new(14, 0, 0),
    };

    public static void Build(SceneBuilder s, HeroSettings one)
    {
        var root = s.Object(one.Name);
        root.Layer = RearWheelDrive.CarLayerValue;
        root.Add<Body>().UseGravity = false;
        var plate = root.Add<RearWheelDrive>();
        s.Put("Plate", one.Wings.Stand(), Paints.Matte, root);
        var at = DriverBody.Limbs[DriverBody.Hips].Joint + new Vector3(0, 0.12f, 0);
        Transform[]? visibleBones = null;
        var hero = DriverSeat.AddCharacter(
            s,
            plate,
            at,
            one.Suit,
            one.Wings.WaitingPose.Limbs,
            clips => AddClips(clips, one.Wings),
            (scene, bones) =>
            {
                one.Wings.Hang(scene, bones);
                // This code runs for two bodies: first for the visible one, then for the ragdoll. Remember the bones of the first.
                visibleBones ??= bones;
            }
        );
        // Coins in the air, and the triggers that end a run-up, react only to objects on the vehicle's layer.
        hero.Object.Layer = RearWheelDrive.CarLayerValue;
        SeatSlide.AddTo(s, hero.ragdollObject!, isStar: one.Wings.AreArms);
        var body = hero.Get<Body>()!;
        body.Mass = Mass;
        body.Drag = Drag;
        hero.fallingConstantForce = new Vector3(0, 0, one.Wings.Thrust * Mass);
        // Set the collider sizes of a stretched and of a curled-up body. In some editions these sizes are measured from the body instead.
        hero.colliderSizeFlying = new(0.5f, 0.9f, 0.5f);
        hero.colliderSizeFalling = new(0.35f, 0.9f, 0.5f);
        hero.delayInputAfterStart = 0;
        hero.delayRotationAfterStart = 0.3f;
        var gifts = hero.Object.Add<HeroParameterBoost>();
        gifts.flyingForceZMul = one.Speed;
        gifts.flyingForceYMul = one.Lift;
        gifts.maxUpYvelocityMul = one.Lift;
        hero.particlesOnInput = [.. one.Wings.Jets.SelectMany(jet => Flames(s, visibleBones![jet.Limb], jet.At))];
        hero.Object.Add<Headwind>();
        var glance = hero.Object.Add<LookBack>();
        glance.hero = hero;
        glance.head = visibleBones![DriverBody.Head];
        hero.Object.Add<HeroSteering>();
        one.Wings.AddTrick?.Invoke(hero.Object);
        hero.Object.Add<TargetDive>();
        hero.Object.Add<FallBehindTarget>();
        plate.happyEndingObject = Greeting.Put(s, root, one.Suit, one.Wings.Hang, one.Wings == Wings.Cape ? Landing : null);
        AddWinner(s, plate, one);
        if (one.SeesItself)
            AddEyes(s, hero);
        if (one.Runs)
            MakeRunner(hero);
        else
            DriverVoice.AddTo(root);
    }

    /// <summary>
    /// Adds the winner, who bursts out of the target toward the camera and lands in front of a cheering crowd.
    /// </summary>
    private static void AddWinner(SceneBuilder s, RearWheelDrive plate, HeroSettings one)
    {
        var winner = WinnersDouble.Put(s, plate, rides: false);
        winner.bones = DriverBody.Build(s, winner.look, one.Suit);
        one.Wings.Hang(s, winner.bones);
        winner.inAir = one.Wings.WinnerPose.Limbs;
        DriverPose.Take(winner.bones, winner.inAir);
        winner.fallingShot = new(new(0.73f, -0.36f, 3.15f), new(0, 0.46f, 0), 66, -8);
        winner.seenFrom = 12;
        HitCloud.Put(s, winner, one.Wings.Cloud);
    }

    /// <summary>
    /// Adds a camera that looks over the hero's shoulders. It is used while he flies, until he touches something.
    /// </summary>
    private static void AddEyes(SceneBuilder s, RagdollController hero)
    {
        var eyes = s.Object("Eyes", s.Object("Shoulders", hero.Object, new Vector3(0, 1.15f, -0.7f)));
        eyes.Tag = CameraMove.MainCameraTag;
        hero.cameraFPV = eyes.Add<Camera>();
        hero.cameraFPV.Far = 3000;
        hero.cameraFPV.FieldOfView = 78;
        eyes.Add<CameraMirror>();
        hero.cameraInputPositionFPV = new Vector3(0, 0.1f, -0.15f);
        eyes.SetActive(false);
    }

    private static void MakeRunner(RagdollController hero)
    {
        hero.isRunningStage = true;
        hero.Object.Add<RunningSpeed>();
        var voice = DriverVoice.AddTo(hero.Object);
        voice.stepsAudioEnabled = true;
        voice.stepsAudio = Array.ConvertAll([118f, 104f], static depth => new RagdollAudio.AudioEntity
        {
            clip = GameSounds.Clip($"step {depth}", () => HitSounds.Body(depth, 0.7f, (ulong)depth)),
            volume = 0.35f,
            rand1 = 1,
        });
    }

    /// <summary>Adds flames to a limb. They are short enough not to reach the camera behind the hero.</summary>
    private static ParticleSystem[] Flames(SceneBuilder s, Transform limb, Vector3 at) =>
        PipeLooks.AddJet(
            s.Object(RagdollController.EffectMark + " flame", limb.Object, at, new Vector3(90, 0, 0)),
            new(0.17f, 0.33f),
            new(5, 8),
            new(0.08f, 0.18f),
            clear: 0.8f
        );

    private static void AddClips(ClipPlayer player, Wings wings)
    {
        var flying = wings.Flying;
        var gliding = wings.Gliding;
        var beat = wings.WingBeat > 0 ? 0.22f : 0.5f;
        Add(
            "Running",
            ClipWrap.Loop,
            (0, Striding),
            (0.05f, Striding),
            (0.105f, Passing),
            (0.16f, StridingBack),
            (0.21f, StridingBack),
            (0.265f, PassingBack),
            (0.32f, Striding)
        );
        var waits = wings.WaitingPose;
        var moves = wings.MovingPose;
        Add(
            "Idle",
            ClipWrap.Once,
            (0, waits),
            (0.3f, moves),
            (0.6f, waits),
            (0.9f, moves),
            (1.2f, waits),
            (1.8f, waits with { Head = new(-4, 50, 0) }),
            (2.6f, waits with { Head = new(-4, 50, 0) }),
            (3, waits)
        );
        Add("Start", ClipWrap.Once, (0, Standing), (0.25f, Crouching));
        Add("FlyingLoop", ClipWrap.Loop, (0, flying), (beat, gliding), (2 * beat, flying));
        Add(
            "FallingLoop",
            ClipWrap.Loop,
            (0, Falling),
            (0.3f, Falling with { LeftArm = new(10, 0, -70), RightArm = new(30, 0, -40) }),
            (0.6f, Falling)
        );
        Add("ArmsOut", ClipWrap.Once, (0, Falling), (0.3f, flying));
        Add("ArmsIn", ClipWrap.Once, (0, flying), (0.3f, Falling));

        void Add(string name, ClipWrap wrap, params (float Time, BodyPose Pose)[] keys) =>
            player.AddClip(PoseClips.Make($"hero {wings.Name} {name}", wrap, keys), name);
    }
}
