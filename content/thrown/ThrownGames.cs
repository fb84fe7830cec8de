/*
 * Holds the settings of each edition as a static ThrownGame: its place, its suits, its two skills
 * and the options in which it differs from the defaults. Thrown.Register reads such a record to
 * set up scenes, characters, texts and levels. Pictures, cameras and equipment are given as
 * lambdas, so they are made only when Register's callbacks call them. Equip runs after the
 * character is built and before his flying figure is added. Three editions share SpreadOut for
 * that step.
 */
namespace GameContent;

/// <summary>The games in which a character is thrown, one for each edition.</summary>
internal static class ThrownGames
{
    /// <summary>
    /// The three suits belong to the three entries of Thrown.Cast by index, so a shorter array
    /// would throw in Register. The first suit is also the one on the splash screen. BreaksBones
    /// puts an XRay on each character, while Overlay shows its display during runs.
    /// </summary>
    public static readonly ThrownGame Bones = new(
        new StairsPlace(),
        [
            new("explorer", Palette.Cyan, Palette.White, Palette.Wood, Palette.Yellow) { Hat = static () => Hats.PushedBack },
            new("mummy", Palette.White, Palette.Sand, Palette.White, Palette.Steel),
            new("pharaoh", Palette.Gold, Palette.SteelBlue, Palette.SteelBlue, Palette.Gold) { Hat = static () => Hats.Crown },
        ],
        [("kick", static () => FightIcons.Boot), ("swing", static () => SkillIcons.Swing)]
    )
    {
        // Each choice is a name with a lambda for its picture. Editions that leave Hits null offer
        // no choice.
        Hits = new([
            ("Boot", static () => FightIcons.Boot),
            ("Hammer", static () => StrikerArt.HammerIcon),
            ("Ball", static () => StrikerArt.BallIcon),
        ]),
        BreaksBones = true,
        Onward = new(0, 1.2f),
        InAir = AirPoses.Hurled,
        Fires = Color.Hex("FFD23A"),
        Overlay = XRay.BuildHud,
        Aim = "tap_at_green_ring",
        BuildCamera = static s =>
            ThrownView.Build(
                s,
                wonFrom: 3,
                isMet: true,
                tilt: -6,
                waiting: new(new(-0.96f, 2, -5.5f), new(-0.15f, 0.5f, 0), 49, -5),
                duel: new(2.3f, 40)
            ),
    };

    /// <summary>
    /// Start is not set, so the text is the default "tap_to_fly". Fires works only together with
    /// InAir, because BuildCharacter adds flames to the flying figure and makes none without poses.
    /// </summary>
    public static readonly ThrownGame Film = new(
        new FilmSetPlace(),
        [
            new("double", Palette.CarRed, Palette.Yellow, Palette.White, Palette.CarRed),
            new("cowboy", Color.Hex("B5714A"), Palette.Sand, Palette.Wood, Palette.Yellow),
            new("starlet", Palette.Pink, Palette.Gold, Palette.Gold, Palette.Pink),
        ],
        [("engine", static () => Icons.Car(CarShapes.Rally)), ("speed", static () => SkillIcons.RunUp)]
    )
    {
        Hits = new([
            ("Pixie", static () => Icons.Car(CarShapes.Pixie)),
            ("Rally", static () => Icons.Car(CarShapes.Rally)),
            ("Brute", static () => Icons.Car(CarShapes.Brute)),
        ])
        {
            // The choices here are vehicles instead of things to strike with, and no other edition
            // replaces the default prefix.
            KeyPrefix = "vehicle_",
        },
        Aim = "tap_at_green_bomb",
        Onward = new(0, 1.2f),
        InAir = AirPoses.Hurled,
        Fires = Color.Hex("FF7A1A"),
        // The camera looks down from above, so that players see the bombs on the ground before the character reaches them.
        BuildCamera = static s =>
            ThrownView.Build(
                s,
                wonFrom: 3,
                isMet: true,
                tilt: -6,
                steepness: 24,
                room: 2.7f,
                view: 74,
                above: -1.2f,
                waiting: ThrownView.WaitsByVehicle
            ),
    };

    /// <summary>
    /// Onward is almost zero but must not be null: any value makes BuildCharacter add FallenWinner,
    /// here with a forward speed of just 1 cm per second.
    /// </summary>
    public static readonly ThrownGame Hockey = new(
        new IcePlace(),
        [
            new("forward", Palette.CarRed, Palette.White, Palette.White, Palette.CarRed),
            new("defender", Palette.SteelBlue, Palette.White, Palette.SteelBlue, Palette.White),
            new("goalie", Palette.Dark, Palette.Yellow, Palette.Yellow, Palette.Dark),
        ],
        [("strength", static () => SkillIcons.Stick), ("swing", static () => SkillIcons.Swing)])
    {
        // Start and Aim appear only in the first level. In later levels HasNeedle makes Register
        // show "stop_in_green" and "hold_to_steer" instead, and build the gauge with MinPower.
        // Sliding distance grows with the square of the speed, and 0.7 squared is 0.49.
        Start = "tap_and_hold",
        HasNeedle = true,
        // With 70% of the speed, the character slides only about half as far.
        MinPower = 0.7f,
        Aim = "steer_to_arrows",
        Onward = new(0, 0.01f),
        // The camera shows the sliding character together with the goal.
        BuildCamera = static s =>
        {
            var camera = ThrownView.Build(
                s,
                wonFrom: 3,
                isMet: true,
                tilt: -5,
                waiting: ThrownView.WaitsOnIce,
                duel: new(2.7f, 66, Below: 0.18f)
            );
            // The exclamation mark only quiets the compiler. If the camera had no such view, the
            // next line would throw.
            var duel = camera.Above<FlierAndTargetView>()!;
            duel.closeUp = FlierAndTargetView.OnGround;
            duel.aimRoomLeft = 0.185f;
            return camera;
        },
        Equip = static (s, plate) =>
        {
            // With less friction than 0.28, even weak throws would slide all the way to the goal.
            SpreadOut(s, plate, 0.28f, thick: 0.6f);
            // The puck hangs on the object that carries the character, so it moves along with him.
            // It must exist before PuckFires, which takes it as an argument.
            var puck = s.Put("Puck", IceThings.Puck, Paints.Gloss, plate.Object, new Vector3(0, GroundFollower.OutOfSight, 0));
            puck.Add<GroundFollower>().fires = IceThings.PuckFires(s, puck);
        },
        InAir = AirPoses.Surfing,
    };

    /// <summary>
    /// HasVillain adds the villain as a fourth character with his own suit, so three suits are
    /// still enough. It also forces the hero of level i to be Cast[i], so the place may have no
    /// more than three levels. Onward stays null, so FallenWinner is added only while there is a
    /// current giant.
    /// </summary>
    public static readonly ThrownGame Pirates = new(
        new HarbourPlace(),
        [
            new("sailor", Palette.Yellow, Palette.Navy, Palette.Yellow, Palette.Navy),
            new("captain hook", Palette.CarRed, Palette.Gold, Palette.Dark, Palette.Gold),
            new("lifeguard", Palette.ConeOrange, Palette.White, Palette.White, Palette.ConeOrange),
        ],
        [("slap", static () => StrikerArt.FishIcon), ("swing", static () => SkillIcons.Swing)]
    )
    {
        Hits = new([
            ("Fish", static () => StrikerArt.FishIcon),
            ("Anchor", static () => StrikerArt.AnchorIcon),
            ("Ball", static () => StrikerArt.BallIcon),
        ]),
        BuildCamera = static s =>
            ThrownView.Build(s, tilt: 6, waiting: new(new(-0.85f, 1.9f, -4.9f), new(-0.06f, 1, 0), 49, -5), duel: new(2.3f, 40, Apart: 19)),
        Start = "hit_villain",
        Aim = "tap_at_rings",
        HasVillain = true,
        MetreWorth = 4,
        InAir = AirPoses.Hurled,
        Fires = Color.Hex("FF7A1A"),
    };

    public static readonly ThrownGame Clinic = new(
        new ClinicPlace(),
        [
            new("dummy", DummyArt.Yellow, Palette.Dark, DummyArt.Yellow, Palette.Dark),
            new("patient", Color.Hex("9FD8D4"), Palette.White, Palette.White, Color.Hex("3CB9B2")),
            new("doctor", Palette.White, Color.Hex("3CB9B2"), Palette.White, Palette.CarRed),
        ],
        [("engine", static () => SkillIcons.Ambulance), ("speed", static () => SkillIcons.RunUp)]
    )
    {
        // Without a needle this text stays the same in all levels, unlike in the other editions
        // that use it.
        Start = "tap_and_hold",
        Aim = "catch_him",
        InAir = AirPoses.Hurled,
        Onward = new(0, 5),
        // Before the throw the camera is low, so that the character is seen against the sky, beside the clinic.
        BuildCamera = static s =>
            ThrownView.Build(
                s,
                wonFrom: 24,
                isMet: true,
                isCaught: true,
                steepness: 22,
                room: 2.7f,
                view: 78,
                above: -1.45f,
                waiting: new(new(-0.55f, 1.25f, -4.1f), new(0.26f, 0.72f, 0), 58, -4)
            ),
    };

    public static readonly ThrownGame FieldGoal = new(
        new PostsPlace(),
        [
            new("quarterback", Palette.SteelBlue, Palette.White, Palette.Gold, Palette.SteelBlue),
            new("tackle", Palette.Green, Palette.Yellow, Palette.Green, Palette.White),
            new("mascot", Palette.ConeOrange, Palette.Dark, Palette.ConeOrange, Palette.Dark),
        ],
        [("kick", static () => FightIcons.Boot), ("run_up", static () => SkillIcons.RunUp)])
    {
        // As in hockey, the needle's texts replace Start and Aim after the first level. The
        // weakest throw keeps 88% of the speed, which without air resistance is about 77% of the
        // distance.
        Start = "tap_and_hold",
        HasNeedle = true,
        Aim = "steer_to_drums",
        MetreWorth = 3,
        MinPower = 0.88f,
        Onward = new(0, 5),
        Equip = static (s, plate) => SpreadOut(s, plate, 0.6f),
        InAir = AirPoses.Hurled,
        Fires = Color.Hex("FF7A1A"),
        // In flight the camera also shows the target board, high up behind the goal posts.
        BuildCamera = static s =>
        {
            var camera = ThrownView.Build(
                s,
                wonFrom: 172,
                tilt: -8,
                waiting: new(new(-0.6f, 0.7f, -3.7f), new(0.34f, 0.95f, 0), 58, -4),
                duel: new(2.25f, 46, Below: 0.12f)
            );
            // These two values are set on the finished view, so this has to come after Build.
            // Hockey changes the view of flier and target instead.
            var wait = camera.Above<WaitingView>()!;
            wait.hitView = 54;
            wait.catchUpRate = 22;
            return camera;
        },
    };

    /// <summary>
    /// The start text speaks of a villain, but HasVillain is false, so nobody can choose him and no
    /// hero is forced on a level. Fires is not set either, so he flies in the Hurled poses without
    /// flames.
    /// </summary>
    public static readonly ThrownGame Roofs = new(
        new RoofsPlace(),
        [
            new("ninja", Palette.CarRed, Palette.Yellow, Palette.CarRed, Palette.Yellow),
            new("burglar", Palette.White, Palette.Dark, Palette.Dark, Palette.White),
            new("robot", Palette.Steel, Palette.Cyan, Palette.Steel, Palette.Cyan),
        ],
        [("slap", static () => StrikerArt.HandIcon), ("swing", static () => SkillIcons.Swing)]
    )
    {
        Hits = new([
            ("Hand", static () => StrikerArt.HandIcon),
            ("Pan", static () => StrikerArt.PanIcon),
            ("Hammer", static () => StrikerArt.HammerIcon),
        ])
        {
            // Of the editions with a choice of hits, only this one turns the power bar on. It is
            // separate from the needle's gauge, which depends on HasNeedle.
            HasPowerBar = true,
        },
        Start = "hit_villain",
        Aim = "steer_into_rings",
        Equip = static (s, plate) => SpreadOut(s, plate, 0.5f),
        InAir = AirPoses.Hurled,
        // The camera looks down from above, so that players see on which side of each roof a giant hand waits to slap the character
        // forward.
        BuildCamera = static s =>
        {
            var camera = ThrownView.Build(
                s,
                tilt: -8,
                waiting: new(new(-0.8f, 1.7f, -4.1f), new(0.02f, 0.9f, 0), 55, -4),
                duel: new(2, 70, Below: 0.05f, Apart: 20)
            );
            camera.Above<WaitingView>()!.catchUpRate = 18;
            return camera;
        },
    };

    /// <summary>Lets the character lie flat and slide while the player's finger is down. Otherwise he tumbles.</summary>
    public static void SpreadOut(SceneBuilder s, RearWheelDrive plate, float friction, float thick = 0.26f)
    {
        var character = plate.ragdollController!;
        // The friction is part of the key, so 0.28, 0.5 and 0.6 each name a material of their own,
        // and characters with equal friction ask for the same one. The bounciness is fixed at 0.3;
        // if it ever varied, it would have to go into the key too.
        var belly = ContentStore.Shared(
            $"belly {friction}",
            () => DataAsset.Create<PhysicsMaterial>(m => (m.Friction, m.Bounciness) = (friction, 0.3f))
        );
        // The ragdoll and its main body must exist by now, so SpreadOut can run only on a finished
        // character, as it does from Equip. Hockey passes a thick of 0.6, and the other callers
        // keep 0.26.
        StarPose.AddTo(s, character.ragdollObject!, character.ragdollMainRigid!, belly, thick);
    }
}
