/*
 * Makes two scenes that belong together: Build creates the game with its managers, light and
 * camera, and BuildLevel creates the ramp and obstacles. They are joined by the level name, which
 * BuildGame stores in the LevelSelectController. BuildGame also serves CharacterYard, which passes
 * another level and its own vehicle list.
 */
namespace GameContent;

/// <summary>A bare ramp with crates, a wall and a long field behind it, for trying out vehicles.</summary>
internal static class VehicleYard
{
    public const string Name = "VehicleYard";
    public const string LevelName = "VehicleYardRamp";

    /// <summary>
    /// BuildGame returns the roster with no vehicles in it, and Vehicles.Fill adds them.
    /// </summary>
    public static void Build(SceneBuilder s) => Vehicles.Fill(BuildGame(s, LevelName));

    /// <summary>Builds everything that a run needs, without screens and scores. The caller has to fill the list of vehicles.</summary>
    public static NewCarCounterManager BuildGame(SceneBuilder s, string levelName)
    {
        s.Object("Reporter").Add<EventReporter>();
        s.Object("VehicleReporter").Add<VehicleReporter>();
        s.Object("QvPluginsBinding").Add<QvPluginsBinding>();
        s.Object("GameManager").Add<GameManager>();
        var boards = s.Object("Boards").Add<BoardManager>();
        // The index of a board is its Board value, and its object is named after that value. A
        // Board value of 14 or more would need a longer array.
        boards.boards = new BoardAnim[14];
        for (var i = 0; i < boards.boards.Length; i++)
            boards.boards[i] = s.Object(((Board)i).ToString(), boards.Object).Add<BoardAnim>();
        s.Object("Levels").Add<LevelSelectController>().levelParameters = [new() { sceneName = levelName }];
        var roster = s.Object("Roster").Add<NewCarCounterManager>();
        VehicleParameters.Fill(s.Object("Parameters").Add<CarParameterManager>());
        s.Object("Speedometer").Add<Speedometer>();
        s.Object("Starter").Add<StartOnPress>();
        var marks = s.Object("Skidmarks").Add<MeshRenderer>();
        marks.SharedMaterial = VehicleMaterials.SkidMarks;
        marks.Object.Add<Skidmarks>().defaultUp = Vector3.UnitY;
        // YardCamera adds the Camera itself and sets the main tag when it is created, so neither
        // is done here.
        s.Object("Camera").Add<YardCamera>();
        s.Scene.Lighting.Sky = new Material(Shaders.Sky);
        s.Object("Sun").Add<Light>().BecomeSun();
        return roster;
    }

    public static void BuildLevel(SceneBuilder s)
    {
        var ramp = new RampLine();
        var line = ramp.Points();
        var art = new RampArt(ramp, static (_, _) => 0);
        s.Object("Ramp").Add<MeshRenderer>().Show(art.Deck("yard"), Paints.Matte);
        s.Object("Legs").Add<MeshRenderer>().Show(art.Legs("yard"), Paints.Matte);
        s.Object("RampSolid").Add<MeshCollider>().Mesh = art.Solid("yard");
        AddSolid(s, "Ground", new MeshBuilder(6).Paint("7CC653").Box(new(0, -2, 250), new(300, 4, 900)).Build("yard ground"));
        s.Object("Start", at: art.Start).Add<StartingPlayerLocation>();
        // The triggers follow the course of the ramp. The ramp needs more than 28 points, or the
        // fourteenth from the end would not come after this one.
        Course.AddVolume<SetParametersTrigger>(s, line[14]);
        Course.AddVolume<ShowParticleTrigger>(s, line[^14]);
        Course.AddVolume<JumpTrigger>(s, line[^1]);
        var crate = new MeshBuilder(7).Paint("C98A4B").Box(default, new(1), 0.05f).Build("yard crate");
        for (var row = 0; row < 3; row++)
            for (var x = 0; x < 5; x++)
                AddCrate(s, crate, new(x * 1.1f - 2.2f, 0.5f + row * 1.01f, 125));
        for (var i = 0; i < 12; i++)
            AddCrate(s, crate, new(i * 5 % 9 - 4, 0.5f, 150 + i * 6));
        AddSolid(s, "Wall", new MeshBuilder(8).Paint("E9E4DA").Box(new(0, 2, 300), new(24, 4, 1.5f), 0.1f).Build("yard wall"));
        // The flag starts below the ground slab, which ends at y = -4, so it is out of sight
        // there.
        var flag = s.Object("Flag", at: new(0, -20, 0)).Add<FlagMarker>();
        flag.Object.Add<MeshRenderer>()
            .Show(
                new MeshBuilder(9)
                    .Paint("FFFFFF")
                    .Cylinder(default, 0.05f, 3, 6)
                    .Paint("E8323C")
                    .Plate([new(0, 2), new(0, 3), new(1.3f, 2.5f)], 0.04f)
                    .Build("yard flag"),
                Paints.Matte
            );
    }

    /// <summary>
    /// Shows and collides with the same mesh. It adds no Body, unlike AddCrate, so the object stays
    /// where its mesh was modelled.
    /// </summary>
    public static void AddSolid(SceneBuilder s, string name, Mesh mesh)
    {
        var made = s.Object(name);
        made.Add<MeshRenderer>().Show(mesh, Paints.Matte);
        made.Add<MeshCollider>().Mesh = mesh;
    }

    private static void AddCrate(SceneBuilder s, Mesh mesh, Vector3 at)
    {
        var crate = s.Object("Crate", at: at);
        crate.Add<MeshRenderer>().Show(mesh, Paints.Matte);
        crate.Add<BoxCollider>();
        crate.Add<Body>().Mass = 25;
    }
}
