namespace GameContent;

/// <summary>A course to a castle that a dragon guards, with sheep and bales of straw on the meadow in front of it.</summary>
internal sealed class CastleCourse() : SlopeCourse("Castle")
{
    private const string Spin = "Take001";

    /// <summary>Reward for flying through the ring near the dragon, in coins.</summary>
    private const int Courage = 300;

    private static readonly string[] Gestures = ["Wave", "Hop"];

    /// <summary>
    /// The side of the course where the dragon sits and guards the first ring: 1 is right, -1 is left. In the main edition, a button would
    /// cover him on the right.
    /// </summary>
    private static int DragonSide => Levels.IsProduct ? -1 : 1;

    /// <summary>True if a giant ape knocks the driver out of the vehicle, so that he flies alone.</summary>
    public bool DriverFlies { get; init; }

    public override float[] Targets { get; init; } = [530, 572, 646];

    /// <summary>A pink sky that is blue near the horizon. The moat reflects the blue.</summary>
    private static readonly Daylight Clear = Daylight.Rose with
    {
        Name = "clear rose",
        Horizon = Color.Hex("A9CCFF"),
        HazeStart = 260,
        HazeEnd = 5200,
    };

    public override Daylight Light => Clear;

    public override Islet Islet => new(
        Palette.Grass,
        Palette.Rock,
        (CastleThings.Tower(15), new(-0.3f, 0, 0.62f), 0.035f),
        (CastleThings.Tower(20), new(0.3f, 0, 0.68f), 0.035f),
        (CastleThings.Sheep, new(0.1f, 0, -0.55f), 0.13f),
        (CastleThings.Bale, new(0.45f, 0.08f, -0.45f), 0.1f));

    protected override RampLine Line => DriverFlies ? base.Line with { Reach = 0 } : base.Line;

    protected override CourseLook RampLook => RampLooks.Castle;

    protected override Vector3[] Billboards { get; } = [new(-36, 0, 18), new(36, 0, 30)];

    protected override Landscape Land { get; } =
        new()
        {
            Height = HeightAt,
            Paint = Landscape.Meadow,
            Lakes = new Lakes(-60, 690, static _ => 44),
            To = new Vector2(150, FarEnd),
        };

    protected override (GroundCover, float, float)[] Covers { get; } = [(Heath.CartRoad, -150, LevelEnd)];

    private static float HeightAt(float x, float z) =>
        (Relief.Rough(x * 0.014f, z * 0.014f, 91) * 5 + 2) * Maths.Clamp01((Math.Abs(x) - 54) / 40) + Rise(z);

    protected override Backstop Backstop => Backstop.Treasure;

    protected override Punchline Punchline => Punchline.Sheep;

    protected override RampFoot BelowRamp =>
        new() { HasPond = true, Large = [CastleThings.Sheep, CastleThings.Bale, CastleThings.Sheep, CastleThings.Tower(12)] };

    protected override Mesh[] BesideStart => [CastleThings.Bale, PileThings.Chest, CastleThings.WholeSheep];

    protected override void Dress(SceneBuilder s, SceneObject scenery)
    {
        Dressing.Ring(s, "castle", Land, scenery);
        Dressing.Wood(s, Name, Land, scenery, 900, 58);
        Dressing.Clouds(s, scenery, new Vector3(0, 0, 200));
        foreach (var z in (ReadOnlySpan<float>)[-92, -50])
            BoostPad.Put(s, scenery, OnSlope(z), OnSlope(z + 6));
        SpeechBubbles.Build(s);
        SpeechBubbles.AddPlayer(s, scenery);
        AddWalls(s, scenery);
        AddMills(s, scenery);
        if (!DriverFlies)
            AddFlock(s, scenery, 92, 3.6f);
        AddGuards(s, scenery);
        AddStatue(s, scenery);
        AddDragon(s, scenery);
        if (!DriverFlies)
            return;
        GiantApe.Build(s, scenery);
        BalloonRescue.Build(s, new Vector3(0, 0, Targets[0]));
    }

    private void AddWalls(SceneBuilder s, SceneObject scenery)
    {
        foreach (var (i, side, z) in SidesOfCourse(66, 40))
        {
            s.Put("Tower", CastleThings.Tower(15 + i / 2 % 2 * 5), Paints.Matte, scenery, new Vector3(side * 30, 0, z));
            for (var wall = 0; wall < 3; wall++)
                s.Put(
                    "Wall",
                    CastleThings.Wall,
                    Paints.Matte,
                    scenery,
                    new Vector3(side * 30, 0, z + 8 + wall * 12),
                    new Vector3(0, side * 90, 0)
                );
        }
        // A tower on the course, which only appears once the player has finished all levels and starts again.
        var keep = s.Put("Keep", CastleThings.Tower(12), Paints.Matte, scenery, new Vector3(9, 0, 120));
        keep.AddSolid(new Vector3(0, 7, 0), new Vector3(7.4f, 14, 7.4f));
        keep.Add<GameLoopActivator>();
    }

    /// <summary>Moves the first windmill onto the course once the player has finished all levels and starts again.</summary>
    private static void MoveLater(SceneObject mill)
    {
        var later = mill.Add<GameLoopEvent>();
        later.gameLoopTrans.Add(
            new GameLoopTrans
            {
                trans = mill.Transform,
                posForLoop = new Vector3(-11, 0, 58),
                rotForLoop = new Vector3(0, -20, 0),
                scaleForLoop = new Vector3(1.2f),
            }
        );
    }

    private static void AddMills(SceneBuilder s, SceneObject scenery)
    {
        foreach (var (x, z) in (ReadOnlySpan<(float, float)>)[(-33, 46), (25, 46)])
        {
            var mill = s.Put(
                "Mill",
                CastleThings.Mill,
                Paints.Matte,
                scenery,
                new Vector3(x, 0, z),
                new Vector3(0, x > 0 ? 25 : -25, 0),
                1.2f
            );
            if (x < 0)
                MoveLater(mill);
            var sails = s.Object("Axle", mill, new Vector3(0, 10, -3.1f));
            s.Put("Sails", CastleThings.Sails, Paints.Matte, sails);
            sails
                .Add<ClipPlayer>()
                .AddClip(
                    new AnimationClip(Spin, ClipWrap.Loop).Turn(
                        "Sails",
                        (0, default),
                        (2, new Vector3(0, 0, 120)),
                        (4, new Vector3(0, 0, 240)),
                        (6, new Vector3(0, 0, 360))
                    )
                );
            var wind = sails.Add<SimpleAnimationPlayer>();
            wind.randomNormalizeTime = true;
            wind.enableRandomSpeed = true;
            wind.randSpeed = new Vector2(1.2f, 2.4f);
            wind.stopOnGameplayEnd = true;
        }
    }

    /// <summary>Sheep and bales of straw. The vehicle pushes the bales, and the bales knock the sheep over.</summary>
    private static void AddFlock(SceneBuilder s, SceneObject scenery, float from, float apart)
    {
        var flock = s.Object("Flock", scenery);
        if (Levels.IsProduct)
        {
            flock.Add<ClearView>();
            flock.Add<ClearNumber>();
        }
        for (var i = 0; i < 14; i++)
        {
            var sheep = s.Put(
                "Sheep",
                CastleThings.Sheep,
                Paints.Matte,
                s.Object("Place", flock),
                new Vector3((i * 7 % 13 - 6) * 1.5f, 0, from + i * apart),
                new Vector3(0, i * 83, 0),
                1.25f
            );
            s.Put("Head", CastleThings.SheepHead, Paints.Matte, sheep, new Vector3(0, 1.4f, 0.95f));
            sheep.AddSolid(new Vector3(0, 0.9f, 0.1f), new Vector3(1.2f, 1.7f, 2.2f));
            sheep.AddBody(9);
            var clips = sheep.Add<ClipPlayer>();
            clips.PlayAutomatically = false;
            clips.AddClip(
                new AnimationClip("Graze")
                    .Turn("Head", (0, default), (0.6f, new Vector3(62, 0, 0)), (1.9f, new Vector3(56, 0, 0)), (2.5f, default))
                    .Move(
                        "Head",
                        (0, new Vector3(0, 1.4f, 0.95f)),
                        (0.6f, new Vector3(0, 0.75f, 1.2f)),
                        (1.9f, new Vector3(0, 0.75f, 1.2f)),
                        (2.5f, new Vector3(0, 1.4f, 0.95f))
                    )
            );
            clips.AddClip(
                new AnimationClip("Look").Turn(
                    "Head",
                    (0, default),
                    (0.4f, new Vector3(0, 48, 0)),
                    (1.1f, new Vector3(0, 48, 0)),
                    (1.6f, new Vector3(0, -40, 0)),
                    (2.3f, default)
                )
            );
            sheep.Add<Sheep>().animationsNames = ["Graze", "Look"];
            var thrown = sheep.Add<KinematicRigid>();
            thrown.addAffectOnKinematicRigidOnCollision = true;
            thrown.addCarVelocityMultiplier = 0.5f;
            thrown.playSoundClips = PropSounds.Straw;
        }
        for (var i = 0; i < 14; i += 2)
        {
            var bale = s.Put(
                "Bale",
                CastleThings.Bale,
                Paints.Matte,
                s.Object("Place", flock),
                new Vector3((i / 2 % 4 - 1.5f) * 3.4f, 1, from - 3 + i * apart),
                default,
                1.1f
            );
            bale.Add<SphereCollider>().Radius = 0.95f;
            bale.AddBody(8);
            var prop = bale.Add<KinematicRigid>();
            prop.addAffectOnKinematicRigidOnCollision = true;
            prop.addCarVelocityMultiplier = 0.8f;
            prop.playSoundClips = PropSounds.Straw;
        }
    }

    private static void AddGuards(SceneBuilder s, SceneObject scenery)
    {
        Color[] coats = [Palette.RailRed, Palette.SteelBlue, Palette.Yellow, Palette.Green];
        for (var i = 0; i < 12; i++)
        {
            var side = i % 2 * 2 - 1;
            var guard = FigureArt
                .Put(s, "Guard", coats[i % 4], new Vector3(side * 19, 0, 60 + i / 2 * 17), new Vector3(0, side * -90 - 90, 0), scenery)
                .Object.Parent!;
            guard.Transform.LocalScale = new Vector3(1.5f);
            var clips = guard.Add<ClipPlayer>();
            clips.PlayAutomatically = false;
            clips.AddClip(
                new AnimationClip("Anim").Turn(
                    "Hips/Chest/Head",
                    (0, default),
                    (0.5f, new Vector3(0, 35, 0)),
                    (1.2f, new Vector3(0, -35, 0)),
                    (1.6f, default)
                )
            );
            clips.AddClip(
                new AnimationClip("Wave").Turn(
                    "Hips/Chest/Right arm",
                    (0, default),
                    (0.25f, new Vector3(0, 0, 150)),
                    (0.5f, new Vector3(0, 0, 115)),
                    (0.75f, new Vector3(0, 0, 150)),
                    (1, new Vector3(0, 0, 115)),
                    (1.3f, default)
                )
            );
            clips.AddClip(
                new AnimationClip("Hop").Move(
                    "Hips",
                    (0, new Vector3(0, 0.92f, 0)),
                    (0.22f, new Vector3(0, 1.5f, 0)),
                    (0.44f, new Vector3(0, 0.92f, 0))
                )
            );
            if (i < 2)
            {
                // The first two guards salute when the run begins.
                var duty = guard.Add<AnimationController>();
                duty.firstAnimationDelay = 0.6f;
                duty.firstAnimation = "Anim";
                duty.animatonOnGameplay = "Wave";
            }
            else
            {
                var play = guard.Add<AnimationPlayer>();
                play.animationsNames = Gestures;
                play.doLoop = true;
            }
        }
    }

    /// <summary>A golden statue of the selected vehicle.</summary>
    private static void AddStatue(SceneBuilder s, SceneObject scenery)
    {
        var foot = s.Put(
            "Pedestal",
            s.Shared(
                "mesh pedestal",
                static () =>
                    new MeshBuilder(695) { Variation = 0.03f }
                        .Paint(Palette.Rock)
                        .Box(new(0, 1.5f, 0), new(6.6f, 3, 7.6f), 0.25f)
                        .Paint(Palette.White)
                        .Box(new(0, 3.2f, 0), new(5.6f, 0.5f, 6.6f), 0.12f)
                        .Build("pedestal")
            ),
            Paints.Matte,
            scenery,
            new Vector3(-13, 0, 30),
            new Vector3(0, 30, 0)
        );
        foot.AddSolid(new Vector3(0, 1.7f, 0), new Vector3(6.6f, 3.4f, 7.6f));
        foot.Add<PointsAddScript>();
        var statues = new List<SceneObject>();
        foreach (
            var (name, shape) in (ReadOnlySpan<(string, CarShape)>)
                [("Rally", CarShapes.Rally), ("Pixie", CarShapes.Pixie), ("Baron", CarShapes.Baron), ("Other", CarShapes.Breeze)]
        )
        {
            var mesh = s.Shared(
                "mesh statue " + name,
                () => new MeshBuilder { Variation = 0 }.Build("statue " + name, whole => Icons.AddCar(whole, shape))
            );
            var statue = s.Put(name, mesh, Paints.Gold, foot, new Vector3(0, 3.4f, 0), default, 1.4f);
            statue.Get<MeshRenderer>()!.SharedMaterials = [GoldLeaf, GoldLeaf];
            statues.Add(statue);
        }
        var activator = foot.Add<SuperheroActivator>();
        activator.childs = statues;
        foot.Add<VehicleStatue>().statues = activator;
    }

    private static Material GoldLeaf => ContentStore.Shared("gold leaf", static () => new Surface
    {
        Light = SurfaceLight.BlinnPhong,
        Colors = SurfaceColor.Material,
        Color = Palette.Gold,
        Shininess = 0.8f,
        Emission = new Color(0.25f, 0.15f, 0),
    }.Make("gold leaf"));

    private static void AddDragon(SceneBuilder s, SceneObject scenery)
    {
        // In the main edition, the dragon is visible above the walls beside the target until the vehicle passes him.
        var (at, to, size) = Levels.IsProduct
            ? (new Vector3(-47, 49, 310), new Vector3(-41, 45, 310), 3.3f)
            : (new Vector3(20, 34, 138), new Vector3(14.5f, 26, 128), 1.3f);
        var dragon = s.Put("Dragon", CastleThings.Dragon, Paints.Matte, scenery, at, new Vector3(0, 200, 0), size);
        s.Put("LeftWing", CastleThings.Wing, Paints.Matte, dragon, new Vector3(-1.3f, 0.9f, 0.6f)).Transform.LocalScale = new Vector3(
            -1,
            1,
            1
        );
        s.Put("RightWing", CastleThings.Wing, Paints.Matte, dragon, new Vector3(1.3f, 0.9f, 0.6f));
        var jaw = s.Put("Jaw", CastleThings.Jaw, Paints.Matte, dragon, new Vector3(0, 3.1f, 5));
        var fire = s.Object("Fire", jaw, new Vector3(0, 0.2f, 2.2f));
        fire.SetActive(false);
        // Give the speech bubbles to the dragon. From the slope, players couldn't see which of the guards is speaking.
        var voice = dragon.Add<BubbleEnemy>();
        voice.heads = [jaw.Transform];
        voice.emoji = SpeechBubbles.Cheers;
        voice.emojiStartGameplay = SpeechBubbles.Fears;
        voice.showOnTap = true;
        var breath = dragon.Add<CastleDragon>();
        var clips = dragon.Add<ClipPlayer>();
        clips.AddClip(Flap(new AnimationClip(breath.idleAnimName, ClipWrap.Loop)));
        clips.AddClip(
            Flap(new AnimationClip(breath.fireAnimName))
                .Turn("Jaw", (0, default), (0.2f, new Vector3(38, 0, 0)), (2.2f, new Vector3(38, 0, 0)), (2.6f, default))
        );
        var ball = dragon.Add<SphereCollider>();
        ball.Radius = 38;
        ball.IsTrigger = true;
        breath.jawFireParticle = FireLooks.DragonFire(fire);
        breath.gameplayTargetPos = to;
        // Coins for players who dare to fly past the dragon.
        Zone<CoinsTriggerAdd>(s, scenery, new Vector3(DragonSide * 12, 22, 128), new Vector3(11, 40, 3)).pointsToAdd = new PointsRange(
            Courage,
            Courage
        );
        // Hide the dragon when the camera passes below his wings.
        var view = dragon.Add<ClearView>();
        view.near = 32;
        view.room = 7;
        breath.startLookingDelay = 1;
        breath.fireParticlesDelay = 0.15f;
        breath.lerpRotationSpeed = 2;
    }

    private static AnimationClip Flap(AnimationClip clip)
    {
        ReadOnlySpan<(float, Vector3)> right =
        [
            (0, new(0, 0, 28)),
            (0.35f, new(0, 0, -24)),
            (0.9f, new(0, 0, 28)),
            (1.25f, new(0, 0, -24)),
            (1.8f, new(0, 0, 28)),
            (2.15f, new(0, 0, -24)),
            (2.7f, new(0, 0, 28)),
        ];
        var left = new (float, Vector3)[right.Length];
        for (var i = 0; i < left.Length; i++)
            left[i] = (right[i].Item1, -right[i].Item2);
        return clip.Turn("RightWing", right).Turn("LeftWing", left);
    }

    protected override void BuildGoal(SceneBuilder s, SceneObject goal)
    {
        AddPalisade(s, goal);
        AddFlock(s, goal, 20, 0.9f);
        AddDummies(s, goal);
        AddGate(s, goal);
        if (DriverFlies)
            return;
        LayHeaps(s, goal, 150);
        // Heaps behind the gate stop vehicles that have broken through it.
        LayHeaps(s, goal, Targets[LevelVersion] + 54, to: 124);
    }

    protected override string Aim => "aim_dragon";

    /// <summary>
    /// The player first chooses between two rings: a golden one near the dragon, and one on the other side of the course that adds less
    /// speed. All later rings except one hang on the side without the dragon.
    /// </summary>
    protected override Gift[] Gifts { get; } =
    [
        new()
        {
            Rings =
            [
                new(Gift.FarRingDistance) { IsGold = true }, new(-5.6f, 0, 0.3f),
                new(-Gift.RingDistance, 1.3f), new(-Gift.RingDistance, 1.7f),
                new(5.6f, 3.1f, 0.6f),
            ],
        },
    ];

    protected override int GiftSide => DragonSide;

    protected override Heap[] Heaps { get; } = [Heap.Bales, Heap.Barrels, Heap.Bales, Heap.Crates];

    protected override Heap[] Thrown { get; } =
    [new(static _ => CastleThings.WholeSheep, new(1.6f, 1.9f, 2.5f), 30) { Foot = 0 }, Heap.Bales];

    /// <summary>Straw dummies that the guards practise on.</summary>
    private static void AddDummies(SceneBuilder s, SceneObject goal)
    {
        for (var i = 0; i < 7; i++)
        {
            var place = s.Object("Place", goal, new Vector3((i - 3) * 2.6f, 0, 33 + i % 2 * 3));
            var dummy = s.Put("Dummy", CastleThings.Dummy(i), Paints.Matte, place);
            dummy.AddSolid(new Vector3(0, 1.6f, 0), new Vector3(1.2f, 3.2f, 0.8f));
            dummy.AddBody(8);
            var clips = place.Add<ClipPlayer>();
            clips.PlayAutomatically = false;
            clips.AddClip(
                new AnimationClip("Anim").Turn(
                    "Dummy",
                    (0, default),
                    (0.3f, new Vector3(0, 0, 14)),
                    (0.8f, new Vector3(0, 0, -12)),
                    (1.2f, new Vector3(0, 0, 6)),
                    (1.5f, default)
                )
            );
            clips.AddClip(
                new AnimationClip("Turn").Turn("Dummy", (0, default), (0.7f, new Vector3(0, 180, 0)), (1.4f, new Vector3(0, 360, 0)))
            );
            var play = dummy.Add<AnimationPlayer>();
            play.animationsNames = ["Anim", "Turn"];
            play.doLoop = true;
            play.collisionWithCarLayer = true;
            play.velocityMultiplier = 0.7f;
        }
    }

    /// <summary>A fence of wooden stakes. All stakes of a section come loose when the section is first hit.</summary>
    private static void AddPalisade(SceneBuilder s, SceneObject goal)
    {
        for (var part = 0; part < 3; part++)
        {
            var fence = s.Object("Palisade", goal, new Vector3((part - 1) * 8, 0, 18));
            for (var i = 0; i < 6; i++)
            {
                var stake = s.Put("Stake", CastleThings.Stake(i), Paints.Matte, fence, new Vector3((i - 2.5f) * 1.25f, 2, 0));
                stake.AddZone(new Vector3(0, 0.1f, 0), new Vector3(1, 4.2f, 1));
                stake.AddBody(6, kinematic: true);
            }
            fence.AddZone(new Vector3(0, 2.5f, 0), new Vector3(7.6f, 5, 2));
            var breaks = fence.Add<LevelShatterObstacle>();
            breaks.clipsOnTrigger = [ClipType.woodBreak1, ClipType.woodBreak2];
            // The pennants fall together with their part of the palisade.
            var pennants = fence.Add<KinematicRigidHelper>();
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                pennants.addRigid.Add(
                    s.Put("Pennant", Things.Flag(part), Paints.Matte, goal, new Vector3((part - 1) * 8 + side * 2.5f, 0, 20), default, 1.8f)
                );
            breaks.OnTriggered.Bind(pennants, static p => p.CallHelper());
        }
    }

    /// <summary>A drawbridge that falls in front of the vehicle, with a breakable gate behind it.</summary>
    private static void AddGate(SceneBuilder s, SceneObject goal)
    {
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            s.Put("Tower", CastleThings.Tower(16), Paints.Matte, goal, new Vector3(side * 10, 0, 46));
            for (var i = 0; i < 2; i++)
                s.Put("Wall", CastleThings.Wall, Paints.Matte, goal, new Vector3(side * (19 + i * 12), 0, 46));
        }
        var bridge = s.Object("Bridge", goal, new Vector3(0, 0.3f, 42));
        s.Put("Deck", CastleThings.Drawbridge, Paints.Matte, bridge);
        var clips = bridge.Add<ClipPlayer>();
        clips.PlayAutomatically = false;
        clips.AddClip(
            new AnimationClip("Anim").Turn(
                "Deck",
                (0, default),
                (0.5f, new Vector3(-90, 0, 0)),
                (0.62f, new Vector3(-84, 0, 0)),
                (0.75f, new Vector3(-90, 0, 0))
            )
        );
        bridge.AddZone(new Vector3(0, 10, -52), new Vector3(40, 24, 2));
        bridge.Add<ObstacleAnimation>();

        var gate = s.Object("Gate", goal, new Vector3(0, 0, 46));
        var whole = s.Object("Whole", gate);
        var pieces = s.Object("Pieces", gate);
        // Hide the gate when the camera is close. After a win, the camera flies through it ahead of the vehicle and looks back.
        foreach (var part in (ReadOnlySpan<SceneObject>)[bridge, whole, pieces])
        {
            var view = part.Add<ClearView>();
            view.near = 11;
            view.room = 5;
            view.middle = part == bridge ? 4 : 0;
        }
        for (var i = 0; i < 18; i++)
        {
            var at = new Vector3((i % 6 - 2.5f) * 1.8f, 1.5f + i / 6 * 3, 0);
            s.Put("Plank", Plank(i), Paints.Matte, whole, at);
            var piece = s.Put("Plank", Plank(i), Paints.Matte, pieces, at);
            piece.Add<MeshCollider>().Mesh = Plank(i);
            piece.Get<MeshCollider>()!.Convex = piece.Get<MeshCollider>()!.IsTrigger = true;
            piece.AddBody(8, kinematic: true);
        }
        gate.AddZone(new Vector3(0, 4.5f, 0), new Vector3(11, 9, 1.4f));
        var target = gate.Add<FinishTarget>();
        target.wholeObject = whole;
        target.shatterParent = pieces.Transform;
        target.clipsOnTrigger = [ClipType.woodBreak1];
        // Breaking the gate doesn't win the run. Otherwise a wheel that has come off a vehicle could win the run by rolling into the gate.
        target.onlyKill = true;
        target.addPointsRange = new PointsRange(100, 150);
    }

    private static Mesh Plank(int kind) =>
        ContentStore.Shared(
            $"mesh gate plank {kind % 3}",
            () =>
                new MeshBuilder(696) { Variation = 0.04f }
                    .Paint(
                        (kind % 3) switch
                        {
                            0 => Palette.Wood,
                            1 => Palette.WoodLight,
                            _ => Palette.RailRed,
                        }
                    )
                    .Box(Vector3.Zero, new(1.76f, 2.95f, 0.5f), 0.07f)
                    .Build("gate plank")
        );
}
