/*
 * Turns one table of railcar types and their cargo into scene templates and still pictures.
 * Register adds a template for each row of Kinds, and Build assembles the object for such a row:
 * body, collider, wheels, one load per kind of cargo and, for the locomotive, the engine's extras.
 * Picture and Poster need no scene objects; they merge the same RailcarArt meshes into a single
 * mesh through Add. Clips are fetched through SceneBuilder.Shared by name, so two clips that
 * differ must also have different names.
 */
using static Game.TrainGameManager;

namespace GameContent;

/// <summary>
/// Builds the railcars from which trains are put together, with rolling wheels and cargo that grows during loading. Also draws
/// pictures of them.
/// </summary>
internal static class Railcars
{
    /// <summary>Speed of a train without load or upgrades, in metres per second.</summary>
    public const float Speed = 14;

    /// <summary>Time that loading or unloading a railcar takes, in seconds.</summary>
    private const float WorkTime = 1.4f;

    /// <summary>
    /// Relative to the railcar's root. Steam and fire both start here, so moving it keeps them
    /// together.
    /// </summary>
    private static readonly Vector3 Chimney = new(0, 4.1f, 2.2f);

    private static readonly Vector3 IconRotation = new(-14, 128, 0);

    /// <summary>
    /// CargoOf uses the enum's value as an index into this table, so the rows must stay in the
    /// order of RailcarType. A row out of place would give a railcar the cargo of another.
    /// </summary>
    private static readonly (RailcarType Type, CargoType[] Cargo)[] Kinds =
    [
        (RailcarType.locomotive, []),
        (RailcarType.flatcar, [CargoType.wood]),
        (RailcarType.hopper, [CargoType.coal, CargoType.sand]),
        (RailcarType.cartransporter, [CargoType.car]),
        (RailcarType.tanker, [CargoType.fuel]),
        (RailcarType.passenger, [CargoType.passengers]),
        (RailcarType.gondola, [CargoType.sand, CargoType.coal]),
        (RailcarType.boxcar, [CargoType.wood, CargoType.sand]),
    ];

    public static void Register(ContentRegistry c)
    {
        // The loop variables are new in each round, so each lambda keeps the type and cargo of its
        // own row.
        foreach (var (type, cargo) in Kinds)
            c.Template(PathOf(type), s => Build(s, type, cargo));
    }

    /// <summary>
    /// The name of the enum member becomes part of the path, so renaming a member also renames its
    /// template.
    /// </summary>
    public static string PathOf(RailcarType type) => "Train/" + type;

    /// <summary>
    /// Hands out the table's own array, which Build also stores in the controllers. Callers must
    /// not change its elements.
    /// </summary>
    public static CargoType[] CargoOf(RailcarType type) => Kinds[(int)type].Cargo;

    public static Sprite Picture(RailcarType type) => Portrait.Of($"railcar {type}", IconRotation, mesh => Add(mesh, type));

    /// <summary>A short train, for the splash screen.</summary>
    public static Sprite Poster => Portrait.Of("train", IconRotation, static mesh =>
    {
        // The front end of the next railcar. The train starts at Z = 0 and extends toward -Z, so
        // each railcar's centre lies half its length behind this point, and 0.2 metres stay free
        // between two railcars.
        var at = 0f;
        foreach (var type in (ReadOnlySpan<RailcarType>)[RailcarType.locomotive, RailcarType.passenger])
        {
            var half = RailcarArt.Length(type) / 2;
            mesh.Push().Move(0, 0, at - half);
            Add(mesh, type);
            mesh.Pop();
            at -= 2 * half + 0.2f;
        }
    }, LevelPictures.Large);

    private static void Add(MeshBuilder mesh, RailcarType type)
    {
        mesh.Add(RailcarArt.Body(type));
        // Pictures get a single axle at each end, even for the locomotive, for which AddWheels
        // places two.
        foreach (var z in (ReadOnlySpan<float>)[-1, 1])
            mesh.Push().Move(0, RailcarArt.WheelRadius, z * RailcarArt.Wheelbase(type) / 2).Add(RailcarArt.Axle).Pop();
        // Only the first kind of cargo is shown, as all kinds would fill the same space. The
        // pattern doesn't match the locomotive's empty list, so nothing is drawn on it.
        if (CargoOf(type) is [var first, ..])
            mesh.Push().Move(0, RailcarArt.Floor, 0).Add(RailcarArt.Cargo(type, first)).Pop();
    }

    private static void Build(SceneBuilder s, RailcarType type, CargoType[] cargo)
    {
        var root = s.Object(type.ToString());
        var railcar = root.Add<RailcarController>();
        railcar.railcarType = type;
        railcar.cargoTypes = cargo;
        railcar.railcarLengthInMeters = RailcarArt.Length(type);
        railcar.additionalSpaceToPrevRailcar = 0.1f;

        var body = s.Put("Body", RailcarArt.Body(type), Paints.Gloss, root);
        railcar.railwayMeshTransform = body.Transform;
        // Other trains brake when their sensors hit this collider.
        body.AddSolid(new Vector3(0, 1.9f, 0), new Vector3(2.4f, 2.4f, RailcarArt.Length(type) - 0.4f));
        AddWheels(s, root, railcar, type);

        // Runs parallel to cargoTypes: the player at index i belongs to the cargo at index i. The
        // locomotive gets an empty array.
        railcar.loadUnloadAnims = new ClipPlayer?[cargo.Length];
        for (var i = 0; i < cargo.Length; i++)
        {
            var load = s.Put(
                cargo[i].ToString(),
                RailcarArt.Cargo(type, cargo[i]),
                Paints.Matte,
                root,
                new Vector3(0, RailcarArt.Floor, 0)
            );
            var work = load.Add<ClipPlayer>();
            work.PlayAutomatically = false;
            // The load starts almost flat instead of at zero height. Its object sits at floor
            // level, so scaling it to full size raises it from the floor.
            var none = new Vector3(0.9f, 0.03f, 0.9f);
            var all = Vector3.One;
            // The clips contain nothing that depends on the railcar or its cargo, so one pair
            // under fixed names serves all loads.
            work.AddClip(s.Shared("clip Load", () => new AnimationClip("Load").Grow("", (0, none), (WorkTime, all))));
            work.AddClip(s.Shared("clip Unload", () => new AnimationClip("Unload").Grow("", (0, all), (WorkTime, none))));
            railcar.loadUnloadAnims[i] = work;
        }
        if (type == RailcarType.locomotive)
        {
            AddEngine(s, root);
            // Sits on the body instead of the root. Wheels, steam and driver hang from the root,
            // so a movement of the body alone leaves them in place.
            body.Add<ImpatientBob>();
        }
    }

    private static void AddWheels(SceneBuilder s, SceneObject root, RailcarController railcar, RailcarType type)
    {
        var half = RailcarArt.Wheelbase(type) / 2;
        var isEngine = type == RailcarType.locomotive;
        // Index 0 is the front anchor at +Z and index 1 the rear one at -Z, each half a wheelbase
        // from the middle.
        railcar.railwayAnchorPoints = new Transform[2];
        for (var i = 0; i < 2; i++)
        {
            var anchor = s.Object(i == 0 ? "Front" : "Rear", root, new Vector3(0, 0, i == 0 ? half : -half));
            railcar.railwayAnchorPoints[i] = anchor.Transform;
            foreach (var (name, z) in isEngine ? (ReadOnlySpan<(string, float)>)[("Axle", 0.55f), ("Axle2", -0.55f)] : [("Axle", 0)])
                s.Put(name, RailcarArt.Axle, Paints.Matte, anchor, new Vector3(0, RailcarArt.WheelRadius, z));
        }
        // These paths start at the root, which holds the clip player, and must match the object
        // names given in the loop above. The number of axles is enough to tell the two shared
        // clips apart only because the lists differ in length.
        string[] axles = isEngine ? ["Front/Axle", "Rear/Axle", "Front/Axle2", "Rear/Axle2"] : ["Front/Axle", "Rear/Axle"];
        root.Add<ClipPlayer>().AddClip(s.Shared($"clip wheels {axles.Length}", () => MakeRolling(axles)));
    }

    /// <summary>
    /// Creates an animation in which the wheels roll for one second at full speed. The wheels make a whole number of turns, so that the
    /// animation loops without a jump.
    /// </summary>
    private static AnimationClip MakeRolling(string[] axles)
    {
        // Speed divided by the wheel's circumference gives turns per second, rounded to whole
        // turns. With a radius of 0.5, for example, 14 / 3.14 = 4.46 becomes 4 turns, or 1440
        // degrees.
        var turns = MathF.Round(Speed / (MathF.Tau * RailcarArt.WheelRadius));
        var clip = new AnimationClip("Anim", ClipWrap.Loop);
        foreach (var path in axles)
            clip.Track(path).Euler = VectorCurve.Through(false, (0, Vector3.Zero), (1, new Vector3(turns * 360, 0, 0)));
        return clip;
    }

    private static void AddEngine(SceneBuilder s, SceneObject root)
    {
        var sound = root.Add<AudioSource>();
        sound.Clip = TrainSounds.Engine;
        sound.Loop = true;
        sound.Volume = 0.35f;
        var steam = SmokeLooks.Steam(s.Object("Steam", root, Chimney, new Vector3(-90, 0, 0)));
        // Steam is invisible within 7 metres of the camera, which is in the middle of the steam when it follows the train.
        steam.Look = steam.Look with { Size = new(0.9f, 1.5f), Clear = 7 };
        root.Add<ChimneyFire>().flames = PipeLooks.AddJet(
            s.Object("Fire", root, Chimney, new Vector3(-90, 0, 0)),
            new(0.5f, 0.9f),
            new(5, 8),
            new(0.12f, 0.28f)
        );
        // The driver leans out on the side that the camera sees.
        var driver = s.Put("Driver", RailcarArt.Driver, Paints.Matte, root, new Vector3(-1, 1.75f, -1.7f), new Vector3(0, -30, 14));
        // The arm is a child of the driver, so its position is relative to him and it leans along.
        // The chain ends with Add, so the variable holds the Swaying component and not the arm's
        // object.
        var arm = s.Put("Arm", RailcarArt.WavingArm, Paints.Matte, driver, new Vector3(-0.26f, 0.85f, 0), new Vector3(0, 0, 38))
            .Add<Swaying>();
        arm.reach = default;
        arm.turn = new Vector3(0, 0, 26);
        arm.period = 0.8f;
    }
}
