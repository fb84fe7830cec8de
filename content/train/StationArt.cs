/*
 * Builds the meshes of freight and passenger stations from simple shapes: the crane and its tool,
 * the scenery around the building and the pile of delivered goods. The four public methods fetch
 * their mesh from ContentStore.Shared under a name made from the cargo and, where it matters, the
 * direction of work; the lambda describes how to build it. Works picks one scene method for each
 * pair of cargo and direction, and these scenes share helpers for halls, windows, heaps, logs and
 * tanks. Paint sets the colour for the shapes that follow, so the order of calls matters. Scene
 * parts drawn around their own origin are placed between Push and Pop.
 */
using static Game.TrainGameManager;

namespace GameContent;

/// <summary>
/// The meshes of stations. The origin of a station's building is on the ground beside the track; the rails run along Z, a few
/// metres away toward -X.
/// </summary>
internal static class StationArt
{
    /// <summary>The colour of each type of cargo, in the order of <see cref="CargoType"/>.</summary>
    public static readonly Color[] Colors =
        [Palette.RampLight, Palette.Yellow, Color.Hex("B8713A"), Palette.RailRed, Palette.Green, Palette.SteelBlue];

    private static readonly Color Wall = Color.Hex("FFF3DC");
    private static readonly Color Glass = Color.Hex("7FCBF0");
    /// <summary>
    /// Coal and Sand colour the goods themselves, in heaps and stockpiles. The entries in Colors
    /// mark the cargo on cranes and tools instead.
    /// </summary>
    private static readonly Color Coal = Color.Hex("34343F");
    private static readonly Color Sand = Color.Hex("F4CF7C");

    /// <summary>
    /// A crane in the colour of the cargo. It stands beside the station's building and reaches over the track. The rails are at height
    /// 0.
    /// </summary>
    public static Mesh Gantry(CargoType cargo) => ContentStore.Shared(
        $"mesh gantry {cargo}", () => new MeshBuilder((ulong)(561 + (int)cargo)) { Variation = 0.03f }.Build($"gantry {cargo}", mesh =>
    {
        var color = Colors[(int)cargo];
        // The foot reaches from 0.75 below the rails to 0.05 above them, so that it also meets
        // ground that lies lower than the track.
        mesh.Paint(Palette.White).Box(new Vector3(2.9f, -0.35f, 0), new Vector3(1.5f, 0.8f, 2.6f), 0.1f);
        // The legs lean toward each other: they stand 1.7 apart at the bottom and 0.85 apart at
        // the top, where they end inside the arm.
        foreach (var z in (ReadOnlySpan<float>)[-0.85f, 0.85f])
            mesh.Paint(color).Beam(new Vector3(3, 0, z), new Vector3(2.8f, 6.6f, z * 0.5f), 0.36f, 0.36f, 0.05f);
        for (var i = 0; i < 3; i++)
            mesh.Paint(Palette.White).Beam(new Vector3(2.95f, 0.8f + i * 1.7f, -0.75f), new Vector3(2.9f, 2.3f + i * 1.7f, 0.65f), 0.14f);
        mesh.Paint(color).Box(new Vector3(1.3f, 6.8f, 0), new Vector3(4.4f, 0.6f, 1), 0.12f);
        mesh.Paint(Palette.Yellow).Beam(new Vector3(2.8f, 5, 0), new Vector3(1.1f, 6.6f, 0), 0.24f);
        // Five stripes of 0.8 cover the underside of the arm from x = -0.8 to 3.2. They are 0.06
        // wider than the arm and reach below it, so they don't share a surface with it.
        for (var i = 0; i < 5; i++)
            mesh.Paint(i % 2 == 0 ? Palette.Yellow : Palette.Dark)
                .Box(new Vector3(-0.4f + i * 0.8f, 6.46f, 0), new Vector3(0.8f, 0.14f, 1.06f));
    }));

    /// <summary>The crane's tool, which comes down for work: a chute that loads, or a claw that unloads.</summary>
    public static Mesh Head(CargoType cargo, bool loads) =>
        ContentStore.Shared(
            $"mesh gantry head {cargo} {loads}",
            () =>
                new MeshBuilder((ulong)(571 + (int)cargo)) { Variation = 0.03f }.Build(
                    $"gantry head {cargo}",
                    mesh =>
                    {
                        mesh.Paint(Palette.Steel).Box(new Vector3(0, 1.5f, 0), new Vector3(0.3f, 2.4f, 0.3f), 0.05f);
                        // Stays in force for whichever tool is drawn next. The chute is a cone
                        // with its wide end down; the claw has two mirrored arms that go outward
                        // and then bend back in.
                        mesh.Paint(Colors[(int)cargo]);
                        if (loads)
                            mesh.Cylinder(new Vector3(0, -0.2f, 0), 0.7f, 0.7f, 8, 0.35f);
                        else
                            foreach (var x in (ReadOnlySpan<float>)[-1, 1])
                                mesh.Beam(new Vector3(x * 0.15f, 0.45f, 0), new Vector3(x * 0.8f, 0.15f, 0), 0.24f, 0.7f, 0.05f)
                                    .Beam(new Vector3(x * 0.8f, 0.2f, 0), new Vector3(x * 0.6f, -0.45f, 0), 0.2f, 0.7f, 0.05f);
                    }
                )
        );

    /// <summary>
    /// The direction is part of the name because the two scenes of a cargo differ entirely: a
    /// loading station shows where the cargo comes from, an unloading one where it is used. The
    /// builder's number also differs for each pair, for example 581 and 582 for the cargo with
    /// value 0.
    /// </summary>
    public static Mesh Works(CargoType cargo, bool loads) =>
        ContentStore.Shared(
            $"mesh works {cargo} {loads}",
            () =>
                new MeshBuilder((ulong)(581 + (int)cargo * 2 + (loads ? 1 : 0))) { Variation = 0.05f }.Build(
                    $"works {cargo} {loads}",
                    mesh =>
                    {
                        switch (cargo, loads)
                        {
                            case (CargoType.coal, true):
                                AddMine(mesh);
                                break;
                            case (CargoType.coal, false):
                                AddPowerPlant(mesh);
                                break;
                            case (CargoType.sand, true):
                                AddQuarry(mesh);
                                break;
                            case (CargoType.sand, false):
                                AddBuildingSite(mesh);
                                break;
                            case (CargoType.wood, true):
                                AddLumberYard(mesh);
                                break;
                            case (CargoType.wood, false):
                                AddSawmill(mesh);
                                break;
                            case (CargoType.car, true):
                                AddFactory(mesh);
                                break;
                            case (CargoType.car, false):
                                AddCarMarket(mesh);
                                break;
                            case (CargoType.fuel, true):
                                AddOilField(mesh);
                                break;
                            case (CargoType.fuel, false):
                                AddFuelStation(mesh);
                                break;
                            // Passengers arrive here in both directions. A cargo type without
                            // cases of its own would also get a platform, without any error.
                            default:
                                AddPlatform(mesh, loads);
                                break;
                        }
                    }
                )
        );

    /// <summary>The pile of delivered cargo beside an unloading station. It grows with every delivery.</summary>
    public static Mesh Stockpile(CargoType cargo) => ContentStore.Shared($"mesh store {cargo}", () =>
    {
        var mesh = new MeshBuilder((ulong)(601 + (int)cargo)) { Variation = 0.08f };
        var color = cargo switch
        {
            CargoType.coal => Coal,
            CargoType.sand => Sand,
            CargoType.wood => Palette.WoodLight,
            _ => Colors[(int)cargo],
        };
        // Loose cargo forms a cone, other cargo six square layers that shrink from 2.9 to 1.4.
        // Each layer is 0.44 high at a spacing of 0.5, which leaves a visible gap. Both shapes
        // stand on height 0, so scaling the pile keeps it on the ground.
        if (cargo is CargoType.coal or CargoType.sand)
            mesh.Paint(color).Cone(Vector3.Zero, 2.6f, 2.8f, 9);
        else
            for (var i = 0; i < 6; i++)
                mesh.Paint(color).Box(new Vector3(0, 0.25f + i * 0.5f, 0), new Vector3(2.9f - i * 0.3f, 0.44f, 2.9f - i * 0.3f), 0.08f);
        return mesh.Build($"store {cargo}");
    });

    /// <summary>
    /// Draws a hall with a gable roof whose ridge runs along Z. The position is the middle of the
    /// floor, and the size covers the walls only: the roof rises above it and extends 0.4 beyond
    /// the walls on all sides.
    /// </summary>
    private static void AddHall(MeshBuilder mesh, Vector3 at, Vector3 size, Color wall, Color roof)
    {
        mesh.Paint(wall).Box(at + new Vector3(0, size.Y / 2, 0), size, 0.06f);
        var w = size.X / 2 + 0.4f;
        var d = size.Z / 2 + 0.4f;
        // The eaves lie 0.1 below the top of the walls, so no gap opens there. The ridge height
        // follows the width: the mine's hall, 5 wide and 3.4 high, has its eaves at 3.3 and its
        // ridge at 4.9.
        var y = size.Y - 0.1f;
        var top = y + size.X * 0.32f;
        Vector3 P(float x, float h, float z) => at + new Vector3(x, h, z);
        mesh.Paint(roof)
            .Quad(P(-w, y, -d), P(-w, y, d), P(0, top, d), P(0, top, -d))
            .Quad(P(0, top, -d), P(0, top, d), P(w, y, d), P(w, y, -d));
        // The underside of the roof, with corners in the opposite order to the slopes so that it
        // faces down. Without it the overhang would have no surface seen from below.
        mesh.Quad(P(-w, y, d), P(-w, y, -d), P(0, y, -d), P(0, y, d)).Quad(P(0, y, d), P(0, y, -d), P(w, y, -d), P(w, y, d));
        // The gables stand 0.05 outside the end walls, as 0.4 - 0.35 remains of the overhang. The
        // first point passed to Face lies within the hall and tells it which side is outside, so
        // the same order of corners serves both ends.
        foreach (var z in (ReadOnlySpan<float>)[-d + 0.35f, d - 0.35f])
            mesh.Paint(wall).Face(at + new Vector3(0, y, 0), P(-w + 0.35f, y, z), P(w - 0.35f, y, z), P(0, top - 0.1f, z));
    }

    /// <summary>
    /// Places windows in a row along Z, on a wall that faces the track. Callers pass an x that is
    /// 0.05 outside the wall, so that the panes stand out from it.
    /// </summary>
    private static void AddWindows(MeshBuilder mesh, float x, float y, float from, float to, int count)
    {
        mesh.Paint(Glass);
        // The range is divided into equal cells with a window in the middle 60 percent of each.
        // For the mine, -5.5 to -1.5 with 3 windows gives cells of 1.33, centres at -4.83, -3.5
        // and -2.17, and panes 0.8 wide.
        for (var i = 0; i < count; i++)
            mesh.Box(
                new Vector3(x, y, from + (to - from) * (i + 0.5f) / count),
                new Vector3(0.12f, 1.1f, (to - from) / count * 0.6f),
                0.03f
            );
    }

    private static void AddMine(MeshBuilder mesh)
    {
        AddHall(mesh, new Vector3(1, 0, -3.5f), new Vector3(5, 3.4f, 5), Wall, Palette.RailRed);
        AddWindows(mesh, -1.55f, 2, -5.5f, -1.5f, 3);
        // A mine's winding tower with its wheel.
        foreach (var (x, z) in (ReadOnlySpan<(float, float)>)[(-1.4f, 2), (-1.4f, 4.6f), (1.4f, 2), (1.4f, 4.6f)])
            mesh.Paint(Palette.RailRed).Beam(new Vector3(x + 0.6f, 0, z), new Vector3(x * 0.4f + 0.6f, 9, 3.3f + (z - 3.3f) * 0.4f), 0.36f);
        // The decks lie at heights 2.2, 4.4 and 6.6 and shrink by 0.45 each time, to follow the
        // legs, which close in to 40 percent of their spread at the top.
        for (var i = 1; i < 4; i++)
            mesh.Paint(Palette.White).Box(new Vector3(0.6f, i * 2.2f, 3.3f), new Vector3(3 - i * 0.45f, 0.2f, 3 - i * 0.45f));
        mesh.Paint(Palette.Dark).Rod(new Vector3(0.45f, 9.4f, 3.3f), new Vector3(0.75f, 9.4f, 3.3f), 1.5f, 14);
        // Smaller than the dark wheel but 0.05 longer at both ends, so it shows as a disc on
        // either face.
        mesh.Paint(Palette.Yellow).Rod(new Vector3(0.4f, 9.4f, 3.3f), new Vector3(0.8f, 9.4f, 3.3f), 1.05f, 14);
        AddHeaps(mesh, Coal);
    }

    /// <summary>
    /// The three places are fixed and shared by the mine and the quarry, so a change here has to
    /// suit both scenes.
    /// </summary>
    private static void AddHeaps(MeshBuilder mesh, Color color)
    {
        foreach (var (x, z, size) in (ReadOnlySpan<(float, float, float)>)[(5.5f, 3, 1.5f), (6.5f, -0.5f, 1.1f), (4.5f, 6.8f, 1)])
            mesh.Paint(color).Blob(new Vector3(x, 0, z), new Vector3(2.2f, 2, 2) * size, 0.13f);
    }

    private static void AddPowerPlant(MeshBuilder mesh)
    {
        // The outline of a cooling tower as pairs of radius and height. It narrows up to 5.6,
        // widens to the rim at 8.6, then turns inward and goes down to 7 to form the inner wall.
        // The colours below are chosen by ring number, so adding or removing a point shifts them.
        Vector2[] tower = [new(3.1f, 0), new(2.4f, 3), new(2.05f, 5.6f), new(2.15f, 7.4f), new(2.35f, 8.6f), new(1.9f, 8.6f), new(1.8f, 7)];
        foreach (var (x, z) in (ReadOnlySpan<(float, float)>)[(4, -5), (7.5f, 0.6f)])
            mesh.Push()
                .Move(x, 0, z)
                .Lathe(
                    tower,
                    14,
                    static (ring, _) =>
                        ring == 3 ? Palette.RailRed
                        : ring > 4 ? Color.Hex("B9BDCB")
                        : Palette.White
                )
                .Pop();
        AddHall(mesh, new Vector3(1, 0, 4), new Vector3(4.6f, 4.2f, 7), Color.Hex("E9EDF6"), Palette.SteelBlue);
        AddWindows(mesh, -1.35f, 2.4f, 1, 7, 4);
        // Five sections of 2.2 make a chimney 11 high. Each is 0.05 narrower than the one below,
        // and the odd count puts white at both ends.
        for (var i = 0; i < 5; i++)
            mesh.Paint(i % 2 == 0 ? Palette.White : Palette.RailRed).Cylinder(new Vector3(5, i * 2.2f, 6), 0.7f - i * 0.05f, 2.2f, 10);
    }

    private static void AddQuarry(MeshBuilder mesh)
    {
        AddHeaps(mesh, Sand);
        mesh.Paint(Sand).Cone(new Vector3(1.5f, 0, -5), 3.2f, 3.4f, 9);
        mesh.Paint(Palette.Yellow);
        foreach (var (x, z) in (ReadOnlySpan<(float, float)>)[(-0.8f, 0.8f), (-0.8f, 3.2f), (1.6f, 0.8f), (1.6f, 3.2f)])
            mesh.Box(new Vector3(x, 1.5f, z), new Vector3(0.34f, 3, 0.34f));
        // The funnel widens from 0.8 to 1.9 and ends at 2.8 + 1.3 = 4.1, exactly where the silo
        // begins with the same radius. The silo ends at 7.1, where the roof sits. Change these
        // heights together.
        mesh.Cylinder(new Vector3(0.4f, 2.8f, 2), 0.8f, 1.3f, 10, 1.9f).Cylinder(new Vector3(0.4f, 4.1f, 2), 1.9f, 3, 10);
        mesh.Paint(Palette.White).Cylinder(new Vector3(0.4f, 5, 2), 1.94f, 0.7f, 10).Cone(new Vector3(0.4f, 7.1f, 2), 2.1f, 1.1f, 10);
        // The conveyor starts at the heap near x = 5.5, z = 3 from AddHeaps and ends in the silo's
        // roof.
        mesh.Paint(Palette.Dark).Beam(new Vector3(6, 0.6f, 3), new Vector3(1.4f, 7.5f, 2), 0.7f, 0.3f);
    }

    private static void AddBuildingSite(MeshBuilder mesh)
    {
        mesh.Push().Move(5, 0, -4).Turn(0, 150, 0).Scale(0.42f).Add(SiteThings.Crane).Pop();
        // Three slabs, but columns only on the lower two, so the top floor looks unfinished. The
        // whole-number operations i % 2 and i / 2 spread six columns over two rows in X and three
        // in Z. Their ends sink slightly into the slabs above and below.
        for (var floor = 0; floor < 3; floor++)
        {
            mesh.Paint(Color.Hex("D8D2CC")).Box(new Vector3(2.5f, 0.2f + floor * 2.6f, 3), new Vector3(6, 0.35f, 7), 0.04f);
            for (var i = 0; i < 6 && floor < 2; i++)
                mesh.Paint(Color.Hex("C9C2BC"))
                    .Box(new Vector3(i % 2 * 4.6f + 0.2f, 1.5f + floor * 2.6f, i / 2 * 2.9f + 0.1f), new Vector3(0.4f, 2.4f, 0.4f));
        }
        mesh.Paint(Palette.ConeOrange);
        for (var i = 0; i < 4; i++)
            mesh.Box(new Vector3(4.6f, 1.2f, 0.6f + i * 1.5f), new Vector3(0.2f, 1.9f, 1.35f));
    }

    /// <summary>
    /// Stacks logs that lie along Z in a triangle: each row has one log fewer than the row below,
    /// so 4 rows take 4 + 3 + 2 + 1 = 10 logs. Zero rows draw nothing.
    /// </summary>
    private static void AddLogPile(MeshBuilder mesh, Vector3 at, int rows)
    {
        for (var row = 0; row < rows; row++)
            for (var i = 0; i < rows - row; i++)
            {
                // Centres each row, which shifts it by half a log against its neighbours. The
                // division must be by 2f: with 4 logs the middle is 1.5, and whole-number division
                // would give 1. A row height of 0.82 for a spacing of 0.95 lets the logs rest in
                // the hollows below.
                var place = at + new Vector3((i - (rows - row - 1) / 2f) * 0.95f, 0.5f + row * 0.82f, 0);
                mesh.Paint(Palette.Wood).Rod(place - Vector3.UnitZ * 2.6f, place + Vector3.UnitZ * 2.6f, 0.47f, 7);
                // Thin pale discs just beyond both ends show the cut wood. They are narrower than
                // the log, so a ring of bark stays visible.
                mesh.Paint(Color.Hex("F0C98E"))
                    .Rod(place - Vector3.UnitZ * 2.64f, place - Vector3.UnitZ * 2.6f, 0.38f, 7)
                    .Rod(place + Vector3.UnitZ * 2.6f, place + Vector3.UnitZ * 2.64f, 0.38f, 7);
            }
    }

    private static void AddLumberYard(MeshBuilder mesh)
    {
        AddLogPile(mesh, new Vector3(1.8f, 0, 3.6f), 4);
        AddLogPile(mesh, new Vector3(6.4f, 0, 2.6f), 3);
        AddHall(mesh, new Vector3(3, 0, -4.4f), new Vector3(4.4f, 2.8f, 4.6f), Palette.WoodLight, Palette.Pine);
        AddWindows(mesh, 0.75f, 1.7f, -6.2f, -2.6f, 2);
        for (var i = 0; i < 5; i++)
            mesh.Paint(Color.Hex("F0C98E")).Cylinder(new Vector3(8 + i % 2 * 1.6f, 0, -6 + i * 1.7f), 0.5f, 0.5f, 7);
    }

    private static void AddSawmill(MeshBuilder mesh)
    {
        AddHall(mesh, new Vector3(3, 0, -2), new Vector3(5.4f, 3.4f, 9), Color.Hex("F0C98E"), Palette.RailRed);
        AddWindows(mesh, 0.25f, 2, -6, 2, 4);
        // The blade's centre is 1.1 in front of the hall's end wall and its radius is 1.5, so it
        // seems to come out of the building. The hub is thicker than the blade and shows on both
        // sides.
        mesh.Paint(Palette.Steel).Rod(new Vector3(2.9f, 2.2f, 3.6f), new Vector3(3.1f, 2.2f, 3.6f), 1.5f, 16);
        mesh.Paint(Palette.RailRed).Rod(new Vector3(2.8f, 2.2f, 3.6f), new Vector3(3.2f, 2.2f, 3.6f), 0.5f, 10);
        mesh.Paint(Palette.WoodLight);
        // Seven boards alternate between two stacks, so the first gets four and the second three.
        // The whole-number division i / 2 gives the layer.
        for (var i = 0; i < 7; i++)
            mesh.Box(new Vector3(1.4f + i % 2 * 3, 0.2f + i / 2 * 0.36f, 6), new Vector3(2.3f, 0.28f, 3), 0.04f);
    }

    private static void AddFactory(MeshBuilder mesh)
    {
        // The saw-tooth roof of a factory, with windows on one side.
        mesh.Paint(Color.Hex("E9EDF6")).Box(new Vector3(4, 1.9f, 0), new Vector3(7, 3.8f, 12), 0.06f);
        // Four teeth of depth 3 cover the building's length of 12 from z = -6 to 6. Each has an
        // upright glass front at z, a roof that slopes down to z + 3 and a triangle on either
        // side.
        for (var i = 0; i < 4; i++)
        {
            var z = -6 + i * 3f;
            Vector3 a = new(0.4f, 3.8f, z);
            Vector3 b = new(7.6f, 3.8f, z);
            Vector3 c = new(7.6f, 5.4f, z);
            Vector3 d = new(0.4f, 5.4f, z);
            Vector3 e = new(0.4f, 3.8f, z + 3);
            Vector3 f = new(7.6f, 3.8f, z + 3);
            // Face needs a point within the tooth to turn the surfaces outward. At z + 1 the roof
            // is still about 4.87 high, so a height of 4.2 lies inside.
            var inside = new Vector3(4, 4.2f, z + 1);
            mesh.Paint(Glass).Face(inside, a, b, c, d);
            mesh.Paint(Palette.RailRed).Face(inside, d, c, f, e);
            mesh.Paint(Palette.White).Face(inside, a, d, e).Face(inside, b, c, f);
        }
        AddWindows(mesh, 0.45f, 2, -5.5f, 5.5f, 5);
        Color[] colors = [Palette.CarRed, Palette.Cyan, Palette.Yellow];
        for (var i = 0; i < 3; i++)
        {
            mesh.Push().Move(-1.2f, 0, -4 + i * 3.9f);
            RailcarArt.AddToyCar(mesh, colors[i]);
            mesh.Pop();
        }
    }

    private static void AddCarMarket(MeshBuilder mesh)
    {
        mesh.Paint(Color.Hex("C9CFDE")).Box(new Vector3(2.5f, 0.05f, 0), new Vector3(9, 0.3f, 13), 0.05f);
        mesh.Paint(Glass).Box(new Vector3(4.8f, 1.7f, 0), new Vector3(3.6f, 3, 7), 0.05f);
        mesh.Paint(Palette.RailRed).Box(new Vector3(4.4f, 3.4f, 0), new Vector3(5.4f, 0.5f, 8), 0.1f);
        Color[] colors = [Palette.Yellow, Palette.SteelBlue, Palette.Pink, Palette.Green];
        for (var i = 0; i < 4; i++)
        {
            // The height of 0.2 is the top of the paved ground, so the cars stand on it. The
            // loop's count must not exceed the number of colours.
            mesh.Push().Move(0.4f, 0.2f, -4.8f + i * 3.2f).Turn(0, 70, 0);
            RailcarArt.AddToyCar(mesh, colors[i]);
            mesh.Pop();
        }
        foreach (var z in (ReadOnlySpan<float>)[-6.2f, 6.2f])
            mesh.Push().Move(-1.6f, 0, z).Add(Signs.Banner(z < 0 ? 0 : 1)).Pop();
    }

    private static void AddOilField(MeshBuilder mesh)
    {
        foreach (var (x, z) in (ReadOnlySpan<(float, float)>)[(2, -4.4f), (6.4f, 0.6f)])
        {
            mesh.Push().Move(x, 0, z);
            mesh.Paint(Color.Hex("C9C2BC")).Box(new Vector3(0, 0.2f, 0), new Vector3(2, 0.4f, 4.6f), 0.05f);
            mesh.Paint(Palette.Dark)
                .Beam(new Vector3(-0.6f, 0.3f, -0.4f), new Vector3(0, 3.4f, 0), 0.24f)
                .Beam(new Vector3(0.6f, 0.3f, -0.4f), new Vector3(0, 3.4f, 0), 0.24f);
            // The tilted beam passes z = 0 at a height of 3.35, close to the point at 3.4 where
            // the two legs meet, so it seems to rest on them.
            mesh.Paint(Palette.Green)
                .Beam(new Vector3(0, 2.6f, -2), new Vector3(0, 4.1f, 2), 0.42f, 0.55f, 0.08f)
                .Box(new Vector3(0, 3.9f, 2.2f), new Vector3(0.7f, 1.7f, 0.8f), 0.15f);
            mesh.Paint(Palette.Steel).Rod(new Vector3(0, 0.3f, 2.3f), new Vector3(0, 3.4f, 2.3f), 0.08f, 5);
            mesh.Pop();
        }
        // The tanks come after the last Pop, so their positions are relative to the station and
        // not to a pump.
        AddTank(mesh, new Vector3(1.6f, 0, 4), 2.1f, 3.6f);
        AddTank(mesh, new Vector3(6, 0, 6), 1.7f, 4.6f);
    }

    /// <summary>
    /// Draws a tank that stands on the given point. The coloured band covers 55 to 75 percent of
    /// the height, which is 1.98 to 2.7 for a height of 3.6, and is 0.05 wider than the tank so
    /// that it covers the white. The lid adds 0.5 to the height.
    /// </summary>
    private static void AddTank(MeshBuilder mesh, Vector3 at, float radius, float height)
    {
        mesh.Paint(Palette.White).Cylinder(at, radius, height, 14);
        mesh.Paint(Palette.Green).Cylinder(at + new Vector3(0, height * 0.55f, 0), radius + 0.05f, height * 0.2f, 14);
        mesh.Paint(Palette.Steel).Cylinder(at + new Vector3(0, height, 0), radius * 0.96f, 0.5f, 14, radius * 0.3f);
    }

    private static void AddFuelStation(MeshBuilder mesh)
    {
        mesh.Paint(Color.Hex("C9CFDE")).Box(new Vector3(3, 0.05f, 0), new Vector3(8, 0.3f, 12), 0.05f);
        mesh.Paint(Palette.White);
        foreach (var z in (ReadOnlySpan<float>)[-3, 3])
            mesh.Box(new Vector3(1.6f, 2.1f, z), new Vector3(0.5f, 4.2f, 0.5f), 0.05f);
        mesh.Paint(Palette.Green).Box(new Vector3(1.6f, 4.4f, 0), new Vector3(4.4f, 0.6f, 9), 0.12f);
        // The stripe is 0.05 larger than the canopy on all four sides; at equal size the two
        // surfaces would coincide and flicker.
        mesh.Paint(Palette.Yellow).Box(new Vector3(1.6f, 4.4f, 0), new Vector3(4.5f, 0.2f, 9.1f));
        foreach (var z in (ReadOnlySpan<float>)[-1.8f, 1.8f])
        {
            mesh.Paint(Palette.RailRed).Box(new Vector3(1.6f, 1, z), new Vector3(0.7f, 1.7f, 0.9f), 0.1f);
            // The display stands out from the side of the pump that faces the track, at x = 1.25.
            mesh.Paint(Palette.White).Box(new Vector3(1.22f, 1.4f, z), new Vector3(0.08f, 0.5f, 0.6f));
        }
        AddHall(mesh, new Vector3(6, 0, -2.5f), new Vector3(3.6f, 2.8f, 5), Wall, Palette.Green);
        AddTank(mesh, new Vector3(6, 0, 4), 1.6f, 3);
    }

    private static void AddPlatform(MeshBuilder mesh, bool loads)
    {
        // Only the roof colour tells boarding from arrival; the rest of the scene is the same.
        var roof = loads ? Palette.SteelBlue : Palette.ConeOrange;
        mesh.Paint(Color.Hex("D5CFC6")).Box(new Vector3(-1.2f, 0.5f, 0), new Vector3(3, 1, 16), 0.08f);
        mesh.Paint(Palette.Yellow).Box(new Vector3(-2.5f, 1.02f, 0), new Vector3(0.25f, 0.06f, 16));
        AddHall(mesh, new Vector3(3, 0, 0), new Vector3(4.6f, 4, 9), Wall, roof);
        AddWindows(mesh, 0.65f, 2.6f, -4, 4, 4);
        mesh.Paint(Wall).Box(new Vector3(2.4f, 3.4f, 5.6f), new Vector3(2.6f, 6.8f, 2.6f), 0.08f);
        // A cone with four sides is a pyramid. The turn of 45 degrees lines its edges up with the
        // square tower.
        mesh.Paint(roof).Push().Move(2.4f, 6.8f, 5.6f).Turn(0, 45, 0).Cone(Vector3.Zero, 2.3f, 2.2f, 4).Pop();
        // The clock stands out from the tower's wall at x = 1.1, on the side facing the track. The
        // hands reach a little further out than the face, or they would be hidden in it.
        mesh.Paint(Palette.White).Rod(new Vector3(1.02f, 5.6f, 5.6f), new Vector3(1.12f, 5.6f, 5.6f), 0.85f, 14);
        mesh.Paint(Palette.Dark)
            .Box(new Vector3(1, 5.85f, 5.6f), new Vector3(0.06f, 0.55f, 0.12f))
            .Box(new Vector3(1, 5.6f, 5.8f), new Vector3(0.06f, 0.12f, 0.45f));
        Color[] shirts = [Palette.Pink, Palette.Cyan, Palette.Yellow, Palette.Green, Palette.CarRed, Palette.White];
        for (var i = 0; i < 6; i++)
        {
            // The people stand on the platform's top at height 1, in two staggered rows. Scale
            // comes after Move, so it shrinks the person but not the distances.
            mesh.Push().Move(-1.5f + i % 2 * 0.9f, 1, -6.6f + i * 2.4f).Scale(0.85f);
            RailcarArt.AddToyPerson(mesh, shirts[i], i);
            mesh.Pop();
        }
    }
}
