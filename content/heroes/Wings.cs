namespace GameContent;

/// <summary>The wings, cape or jets that a hero flies with, and his poses in the air.</summary>
internal sealed record Wings(string Name)
{
    public const string PartName = "Wing";

    /// <summary>Index of the left arm in `DriverBody.Limbs`.</summary>
    private const int LeftArm = 3;

    /// <summary>Index of the right arm in `DriverBody.Limbs`.</summary>
    private const int RightArm = 9;

    /// <summary>Index of the left lower leg in `DriverBody.Limbs`.</summary>
    private const int LeftTibia = 7;

    /// <summary>Index of the right lower leg in `DriverBody.Limbs`.</summary>
    private const int RightTibia = 13;

    /// <summary>Distance of each jet from the middle of the back, in metres. Its flame passes beside the legs.</summary>
    private const float JetOffset = 0.52f;

    /// <summary>Offset from the knee to a point below the foot, in metres.</summary>
    private static readonly Vector3 SoleDown = new(0, -0.4f, 0);

    private static readonly BodyPose Lying = new() { Hips = new(82, 0, 0), Chest = new(-8, 0, 0), Head = new(-58, 0, 0) };

    /// <summary>The pose of a floating hero: one fist raised, one knee drawn up.</summary>
    private static readonly BodyPose Floating = BodyPose.Waving with
    {
        Head = new(6, 4, -4),
        LeftArm = new(30, 0, -40),
        LeftForeArm = new(-70, 0, -30),
        RightArm = new(-14, 0, -164),
        RightForeArm = default,
        LeftLeg = new(-56, 0, -12),
        LeftTibia = new(84, 0, 0),
        RightLeg = new(14, 0, -8),
        RightTibia = new(16, 0, 0),
    };

    /// <summary>A superhero's cape. The hero flies with one fist ahead.</summary>
    public static readonly Wings Cape = new("cape")
    {
        Flying = Lying with
        {
            LeftArm = new(14, 0, -12),
            RightArm = new(-172, 0, -4),
            LeftLeg = new(4, 0, -3),
            RightLeg = new(14, 0, -3),
            RightTibia = new(20, 0, 0),
        },
        Stand = static () => HeroStands.Star,
        Jets = [(LeftTibia, SoleDown), (RightTibia, SoleDown)],
        Hang = Clothes.HangCape,
    };

    /// <summary>A wingsuit: cloth between the arms, the body and the legs. The hero spreads his arms and legs.</summary>
    public static readonly Wings Cloth = new("cloth")
    {
        Flying = Lying with
        {
            Chest = new(-4, 0, 0),
            LeftArm = new(4, 0, -80),
            RightArm = new(4, 0, -80),
            LeftLeg = new(8, 0, -24),
            RightLeg = new(8, 0, -24),
        },
        AddTrick = static hero => hero.Add<Slalom>(),
        Cloud = [Palette.White, Color.Hex("BFF0FF"), Color.Hex("5CC4F8")],
        Stand = static () => HeroStands.Gate,
        AreArms = true,
        Hang = HangCloth,
    };

    /// <summary>Feathers on the arms. The hero flaps his arms.</summary>
    public static readonly Wings Feathers = new("feathers")
    {
        Flying = Lying with
        {
            LeftArm = new(0, 0, -62),
            RightArm = new(0, 0, -62),
            LeftLeg = new(20, 0, -6),
            RightLeg = new(20, 0, -6),
            LeftTibia = new(30, 0, 0),
            RightTibia = new(30, 0, 0),
        },
        WingBeat = 50,
        Cloud = [Palette.White, Color.Hex("FBF6EC"), Color.Hex("B79AEA")],
        Stand = static () => HeroStands.Nest,
        AreArms = true,
        Hang = HangFeathers,
    };

    /// <summary>Stiff wings with jets on the back; the arms lie at the sides.</summary>
    public static readonly Wings Jet = new("jet")
    {
        Flying = Lying with { LeftArm = new(16, 0, -16), RightArm = new(16, 0, -16), LeftLeg = new(6, 0, -3), RightLeg = new(6, 0, -3) },
        Thrust = 4,
        Cloud = [Palette.White, Color.Hex("A8F2FF"), Color.Hex("28B8EE")],
        Jets = [(DriverBody.Chest, new(-JetOffset, -0.22f, -0.2f)), (DriverBody.Chest, new(JetOffset, -0.22f, -0.2f))],
        Hang = HangJet,
    };

    public required BodyPose Flying { get; init; }

    /// <summary>Positions of the jets' flames: the limb, and the offset from its joint. The flames point down along the body.</summary>
    public (int Limb, Vector3 At)[] Jets { get; init; } = [];

    /// <summary>Forward acceleration of the hero while the player doesn't hold the screen, in m/s².</summary>
    public float Thrust { get; init; }

    /// <summary>How far the arms flap upward, in degrees.</summary>
    public float WingBeat { get; init; }

    /// <summary>Adds the component for the hero's trick, such as the slalom. Null if he has none.</summary>
    public Action<SceneObject>? AddTrick { get; init; }

    /// <summary>The object on which the hero stands before he flies.</summary>
    public Func<Mesh> Stand { get; init; } = static () => HeroStands.Plate;

    /// <summary>Adds the wings or the cape to the bones of a body. Called for the visible body and for the ragdoll.</summary>
    public required Action<SceneBuilder, Transform[]> Hang { get; init; }

    /// <summary>The pose that alternates with the flying pose, so that the hero always moves a little in the air.</summary>
    public BodyPose Gliding => Flying with
    {
        Chest = Flying.Chest + new Vector3(5, 0, 0),
        LeftArm = Flying.LeftArm - new Vector3(0, 0, WingBeat),
        RightArm = Flying.RightArm - new Vector3(0, 0, WingBeat),
        LeftLeg = Flying.LeftLeg + new Vector3(6, 0, 0),
        RightLeg = Flying.RightLeg - new Vector3(6, 0, 0),
    };

    /// <summary>Whether the wings are on the hero's arms.</summary>
    public bool AreArms { get; init; }

    /// <summary>The pose of a hero who floats above his stand and faces the camera.</summary>
    public BodyPose WaitingPose =>
        AreArms
            ? Floating with
            {
                LeftArm = new(-10, 0, -72),
                RightArm = new(-10, 0, -80),
                RightLeg = new(14, 0, -20),
                RightTibia = new(20, 0, 0),
            }
            : Floating;

    /// <summary>The pose that alternates with the waiting pose: the hero flaps or waves.</summary>
    public BodyPose MovingPose => AreArms
        ? WaitingPose with { LeftArm = new(-10, 0, -72 - WingBeat), RightArm = new(-10, 0, -80 - WingBeat) }
        : Floating with { RightArm = new(-18, 0, -156), LeftLeg = new(-48, 0, -12) };

    /// <summary>Colours of the burst cloud where the hero hits the target, from the middle outward.</summary>
    public Color[] Cloud { get; init; } = [Palette.White, Color.Hex("C4F6FF"), Color.Hex("2CCBEE")];

    /// <summary>The pose in which a winner flies toward the camera: turned so that his chest and his wings are seen.</summary>
    public BodyPose WinnerPose => Flying with { Hips = Maths.ToEuler(Maths.FromEuler(-30, -24, 38) * Maths.FromEuler(Flying.Hips)) };

    private static SceneObject Put(SceneBuilder s, Transform bone, Mesh mesh)
    {
        var part = s.Put(PartName, mesh, Paints.Matte, bone.Object);
        part.Layer = bone.Object.Layer;
        return part;
    }

    private static Mesh Shape(string name, Action<MeshBuilder> add) =>
        ContentStore.Shared("mesh wings " + name, () => new MeshBuilder(921) { Variation = 0.03f }.Build(name, add));

    private static void HangCloth(SceneBuilder s, Transform[] bones)
    {
        foreach (var (arm, side) in (ReadOnlySpan<(int, int)>)[(LeftArm, 1), (RightArm, -1)])
        {
            // Add the wingsuit's cloth between the arm and the body.
            Put(s, bones[arm], Shape($"arm cloth {side}", mesh =>
            {
                Sail(
                    mesh,
                    Palette.Yellow,
                    new(side * 0.02f, 0.02f, -0.05f),
                    new(-side * 0.02f, -0.52f, -0.05f),
                    new(side * 0.3f, -0.36f, -0.06f),
                    new(side * 0.56f, 0.02f, -0.08f)
                );
                Sail(
                    mesh,
                    Palette.RailRed,
                    new(-side * 0.02f, -0.52f, -0.045f),
                    new(-side * 0.05f, -0.62f, -0.05f),
                    new(side * 0.36f, -0.42f, -0.06f),
                    new(side * 0.3f, -0.36f, -0.055f)
                );
            }));
        }
        Put(
            s,
            bones[DriverBody.Hips],
            Shape(
                "leg cloth",
                static mesh =>
                    Sail(
                        mesh,
                        Palette.Yellow,
                        new(-0.12f, -0.05f, -0.06f),
                        new(0.12f, -0.05f, -0.06f),
                        new(0.3f, -0.62f, -0.1f),
                        new(-0.3f, -0.62f, -0.1f)
                    )
            )
        );
    }

    private static void HangFeathers(SceneBuilder s, Transform[] bones)
    {
        foreach (var (arm, side) in (ReadOnlySpan<(int, int)>)[(LeftArm, 1), (RightArm, -1)])
        {
            Put(s, bones[arm], Shape($"feathers {side}", mesh =>
            {
                // Cover the roots of the long feathers with short ones.
                Sail(
                    mesh,
                    Palette.RailRed,
                    new(0, 0.06f, -0.05f),
                    new(0, -0.6f, -0.05f),
                    new(side * 0.3f, -0.72f, -0.09f),
                    new(side * 0.46f, 0.08f, -0.07f)
                );
                for (var i = 0; i < 7; i++)
                {
                    var root = new Vector3(0, -0.02f - i * 0.09f, -0.03f - i * 0.005f);
                    // The closer a feather is to the hand, the more it points toward the hand.
                    var direction = Maths.Normalise(new Vector3(side * (1 - i * 0.12f), -i * 0.13f, -0.12f));
                    Feather(mesh, Palette.Yellow, Palette.SteelBlue, root, direction * (0.78f + i * 0.07f), new Vector3(0, 0.17f, 0));
                }
            }));
        }
        Put(s, bones[DriverBody.Hips], Shape("tail feathers", static mesh =>
        {
            for (var i = -2; i <= 2; i++)
                Feather(
                    mesh,
                    Palette.Yellow,
                    Palette.RailRed,
                    new Vector3(i * 0.03f, 0, -0.1f),
                    new Vector3(i * 0.16f, -0.5f, -0.3f),
                    new Vector3(0.07f, 0, 0)
                );
        }));
        Put(s, bones[DriverBody.Head], Shape("beak", static mesh =>
        {
            mesh.Push().Move(0, 0.13f, 0.2f).Turn(100, 0, 0).Paint(Palette.ConeOrange).Cone(default, 0.09f, 0.24f, 8).Pop();
            for (var i = 0; i < 3; i++)
                mesh.Push()
                    .Move(0, 0.36f - i * 0.03f, 0.08f - i * 0.1f)
                    .Turn(-20 - i * 22, 0, 0)
                    .Paint(Palette.RailRed)
                    .Cone(default, 0.05f, 0.2f, 5)
                    .Pop();
        }));
    }

    private static void HangJet(SceneBuilder s, Transform[] bones) => Put(s, bones[DriverBody.Chest], Shape("jet", static mesh =>
    {
        mesh.Paint(Palette.Steel).Box(new(0, 0.2f, -0.2f), new(0.26f, 0.42f, 0.14f), 0.04f);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            mesh.Paint(Palette.ConeOrange)
                .Face(
                    new(side * 0.5f, 0.1f, -0.3f),
                    new(side * 0.08f, 0.42f, -0.24f),
                    new(side * 1.15f, -0.06f, -0.24f),
                    new(side * 1.15f, -0.2f, -0.24f),
                    new(side * 0.08f, -0.02f, -0.24f)
                );
            mesh.Face(
                new(side * 0.5f, 0.1f, -0.1f),
                new(side * 0.08f, 0.42f, -0.22f),
                new(side * 1.15f, -0.06f, -0.22f),
                new(side * 1.15f, -0.2f, -0.22f),
                new(side * 0.08f, -0.02f, -0.22f)
            );
            mesh.Paint(Palette.White).Box(new(side * 1.12f, -0.14f, -0.24f), new(0.07f, 0.2f, 0.14f), 0.01f);
            mesh.Paint(Palette.RailRed).Rod(new(side * JetOffset, 0.34f, -0.2f), new(side * JetOffset, -0.1f, -0.2f), 0.12f, 10);
            mesh.Paint(Palette.Dark).Rod(new(side * JetOffset, -0.1f, -0.2f), new(side * JetOffset, -0.2f, -0.2f), 0.1f, 10);
        }
    })).Add<FoldedWings>();

    /// <summary>Adds a surface with four corners that is visible from both sides, such as a piece of cloth.</summary>
    private static void Sail(MeshBuilder mesh, Color color, Vector3 a, Vector3 b, Vector3 c, Vector3 d) =>
        mesh.Paint(color).Quad(a, b, c, d).Quad(d, c, b, a);

    /// <summary>Adds a feather. Use the same `end` colour for the tips of all feathers, so that a wing looks like one shape.</summary>
    private static void Feather(MeshBuilder mesh, Color color, Color end, Vector3 root, Vector3 direction, Vector3 half)
    {
        mesh.Paint(color).Triangle(root, At(0.6f, 1), At(0.6f, -1)).Triangle(At(0.6f, -1), At(0.6f, 1), root);
        // Add a rounded tip to the feather.
        Sail(mesh, end, At(0.6f, 1), At(0.86f, 0.9f), At(0.86f, -0.9f), At(0.6f, -1));
        Sail(mesh, end, At(0.86f, 0.9f), At(1, 0.4f), At(1, -0.4f), At(0.86f, -0.9f));

        Vector3 At(float along, float across) => root + direction * along + half * across;
    }
}
