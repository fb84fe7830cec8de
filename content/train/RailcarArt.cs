/*
 * Builds railcars, their loads, the driver, waving people and axles out of painted primitives. The
 * public meshes go through ContentStore.Shared, under keys that name what they depend on. Body
 * draws the frame that the types have in common and then the part for the type. Cargo is a
 * separate mesh whose heights count from the railcar's floor and not from the rails, so its
 * numbers must agree with the body that carries it. The Add methods draw into the builder they are
 * given. A colour set by Paint stays in force until the next one, so the order of their statements
 * matters.
 */
using static Game.TrainGameManager;

namespace GameContent;

/// <summary>The meshes of toy railcars. They point toward +Z and stand on rails at height 0.</summary>
internal static class RailcarArt
{
    /// <summary>
    /// An axle is drawn around its own origin, so it has to be placed at this height for its wheels
    /// to stand on the rails.
    /// </summary>
    public const float WheelRadius = 0.46f;
    /// <summary>
    /// Height of the floor above the rails, just over the wheels, which reach 2 * 0.46 = 0.92.
    /// Loads count their heights from here: y = 1.2 in a cargo mesh belongs 2.15 above the rails.
    /// </summary>
    public const float Floor = 0.95f;

    /// <summary>
    /// Half the length of a railcar's body without buffers. The locomotive has its own measures.
    /// Length adds 0.5 to the doubled value, so the buffers stick out by 0.25 at each end.
    /// </summary>
    private const float Half = 3;

    /// <summary>Length of a railcar including its buffers, so that coupled cars touch.</summary>
    public static float Length(RailcarType type) => type == RailcarType.locomotive ? 7.4f : 2 * Half + 0.5f;

    public static float Wheelbase(RailcarType type) => type == RailcarType.locomotive ? 4.3f : 3.9f;

    public static Mesh Body(RailcarType type) => ContentStore.Shared(
        $"mesh railcar {type}", () => new MeshBuilder((ulong)(521 + (int)type)) { Variation = 0.03f }.Build($"railcar {type}", mesh =>
    {
        // The frame gets half of the full length, so that its buffers end exactly where Length
        // says: at 3.25 for a railcar and at 3.7 for the locomotive.
        AddFrame(mesh, Length(type) / 2);
        // A type without a case, such as notAssigned, results in a bare frame.
        switch (type)
        {
            case RailcarType.locomotive:
                AddLocomotive(mesh);
                break;
            case RailcarType.flatcar:
                AddFlatcar(mesh);
                break;
            case RailcarType.hopper:
                AddHopper(mesh);
                break;
            case RailcarType.cartransporter:
                AddTransporter(mesh);
                break;
            case RailcarType.tanker:
                AddTanker(mesh);
                break;
            case RailcarType.passenger:
                AddCoach(mesh);
                break;
            case RailcarType.gondola:
                AddGondola(mesh);
                break;
            case RailcarType.boxcar:
                AddBoxcar(mesh);
                break;
        }
    }));

    private static void AddFrame(MeshBuilder mesh, float half)
    {
        // The box ends 0.25 before each end of the car. With a half of 3.25 it is 6 long, the same
        // as the body above it.
        mesh.Paint(Palette.Dark).Box(new Vector3(0, Floor - 0.2f, 0), new Vector3(1.9f, 0.32f, 2 * half - 0.5f), 0.08f);
        foreach (var end in (ReadOnlySpan<float>)[-1, 1])
        {
            // The cross beam sits 0.3 before the end. The two buffers start inside it and stop at
            // the end of the car.
            mesh.Paint(Palette.RailRed).Box(new Vector3(0, Floor - 0.2f, end * (half - 0.3f)), new Vector3(2.3f, 0.34f, 0.16f), 0.05f);
            mesh.Paint(Palette.Steel);
            foreach (var x in (ReadOnlySpan<float>)[-0.75f, 0.75f])
                mesh.Rod(new Vector3(x, Floor - 0.2f, end * (half - 0.3f)), new Vector3(x, Floor - 0.2f, end * half), 0.14f, 8);
        }
    }

    private static void AddLocomotive(MeshBuilder mesh)
    {
        // This colour is a red, whatever its name says: its red part is E5, its green part only
        // 20. The footplate, the front of the boiler and the cab use it.
        var green = Color.Hex("E5202B");
        var dark = Color.Hex("2B3040");
        mesh.Paint(green).Box(new Vector3(0, Floor + 0.12f, 0), new Vector3(2.5f, 0.3f, 6.7f), 0.1f);
        // The locomotive's boiler with golden rings, and a tall chimney.
        Ring(mesh, dark, 0.92f, -0.6f, 3.0f);
        // The rings have a radius of 0.97 around a boiler of 0.92. With equal radii their surfaces
        // would coincide and flicker.
        foreach (var z in (ReadOnlySpan<float>)[0.1f, 1.25f, 2.4f])
            Ring(mesh, Palette.Gold, 0.97f, z, z + 0.16f);
        Ring(mesh, green, 0.95f, 2.85f, 3.12f);
        // A cylinder stands along Y, so a quarter turn about X lays it along the boiler. Push and
        // Pop keep the turn away from the parts that follow.
        mesh.Paint(Palette.Gold).Push().Move(0, 2, 3.1f).Turn(90, 0, 0).Cylinder(Vector3.Zero, 0.42f, 0.1f, 10).Pop();
        // Each point is a radius and a height. The outline starts at 2.7, below the top of the
        // boiler at 2 + 0.92 = 2.92, so that no gap shows. The last two points share the height
        // 4.1 and form a flat rim.
        Vector2[] chimney = [new(0.3f, 2.7f), new(0.28f, 3.3f), new(0.52f, 3.85f), new(0.56f, 4.1f), new(0.36f, 4.1f)];
        mesh.Push().Move(0, 0, 2.2f).Lathe(chimney, 10, (ring, _) => ring == 2 ? Palette.Gold : dark).Pop();
        // At 0.42 from its middle, the round boiler is only about 2.82 high. The dome therefore
        // starts at 2.75, or its edge would float.
        Vector2[] dome = [new(0.42f, 2.75f), new(0.42f, 3.1f), new(0.24f, 3.35f), new(0.02f, 3.42f)];
        mesh.Push().Move(0, 0, 0.75f).Paint(Palette.Gold).Lathe(dome, 10).Pop();
        // The locomotive's cab.
        mesh.Paint(green).Box(new Vector3(0, 1.85f, -1.9f), new Vector3(2.4f, 1.4f, 2.5f), 0.08f);
        // The pillars keep the colour of the cab. They reach from 2.4 to 3.5, so they enter both
        // the cab, which ends at 2.55, and the roof, which begins at 3.48.
        foreach (var x in (ReadOnlySpan<float>)[-1.06f, 1.06f])
            foreach (var z in (ReadOnlySpan<float>)[-3, -0.8f])
                mesh.Box(new Vector3(x, 2.95f, z), new Vector3(0.22f, 1.1f, 0.24f));
        mesh.Paint(Color.Hex("8FD3F2")).Box(new Vector3(0, 2.9f, -0.85f), new Vector3(1.95f, 0.85f, 0.08f));
        mesh.Paint(Palette.Yellow).Box(new Vector3(0, 3.6f, -1.9f), new Vector3(2.8f, 0.24f, 3.1f), 0.1f);
        // This stripe is 0.06 wider and longer than the cab, so it stands out by 0.03 on each side
        // instead of vanishing in the walls.
        mesh.Paint(Palette.Yellow).Box(new Vector3(0, 1.62f, -1.9f), new Vector3(2.46f, 0.2f, 2.56f), 0.04f);
        // The locomotive's lamp and cowcatcher.
        mesh.Paint(Palette.Gold).Box(new Vector3(0, 3.05f, 2.95f), new Vector3(0.5f, 0.5f, 0.4f), 0.08f);
        // The glass begins at 3.13, inside the housing that ends at 3.15, and shows 0.04 in front
        // of it.
        mesh.Paint(Color.Hex("FFF0C0")).Box(new Vector3(0, 3.05f, 3.16f), new Vector3(0.34f, 0.34f, 0.06f), 0.02f);
        mesh.Paint(Palette.RailRed);
        // Seven bars run forward and down and draw together: the outermost goes from x = 0.96 to x
        // = 0.6. They end at z = 3.68, just short of the buffers at 3.7.
        for (var i = -3; i <= 3; i++)
            mesh.Beam(new Vector3(i * 0.32f, 0.78f, 3.25f), new Vector3(i * 0.2f, 0.2f, 3.68f), 0.13f);
    }

    /// <summary>
    /// The axis of the boiler, at height 2, is fixed here. Callers choose only the radius and the
    /// range along Z, so their parts stay centred on one another.
    /// </summary>
    private static void Ring(MeshBuilder mesh, Color color, float radius, float from, float to) =>
        mesh.Paint(color).Rod(new Vector3(0, 2, from), new Vector3(0, 2, to), radius, 12);

    private static void AddFlatcar(MeshBuilder mesh)
    {
        // The planks are 0.6 apart but 0.57 long, which leaves joints of 0.03. Their centres run
        // from -2.7 to 2.7, so the row fits on the 6 metres of the body.
        for (var i = 0; i < 10; i++)
            mesh.Paint(i % 2 == 0 ? Palette.WoodLight : Color.Hex("B87B42"))
                .Box(new Vector3(0, Floor + 0.1f, (i - 4.5f) * 0.6f), new Vector3(2.5f, 0.22f, 0.57f), 0.03f);
        mesh.Paint(Palette.SteelBlue);
        // The inner faces of the stakes are at 1.2 - 0.08 = 1.12. The outer logs from AddLogs
        // reach 0.75 + 0.36 = 1.11, so there is no room to move either.
        foreach (var x in (ReadOnlySpan<float>)[-1.2f, 1.2f])
            for (var i = 0; i < 4; i++)
                mesh.Box(new Vector3(x, Floor + 0.85f, (i - 1.5f) * 1.8f), new Vector3(0.16f, 1.5f, 0.16f), 0.03f);
    }

    private static void AddHopper(MeshBuilder mesh)
    {
        var color = Palette.SteelBlue;
        var light = Color.Hex("6E97EE");
        // The ends of this railcar slope down to the chute through which it is emptied.
        Open(mesh, color, light, new Vector2(2, 3.6f), new Vector2(2.6f, 2 * Half), Floor + 1.9f);
        mesh.Paint(light);
        // The ribs follow the slanted walls and stay just outside them: the wall goes from 1 to
        // 1.3 in half width, the ribs from 1.03 to 1.34. They also spread along Z, because the box
        // is longer at the top.
        foreach (var x in (ReadOnlySpan<float>)[-1, 1])
            for (var i = -2; i <= 2; i++)
                mesh.Beam(new Vector3(x * 1.03f, Floor + 0.05f, i * 0.8f), new Vector3(x * 1.34f, Floor + 1.85f, i * 1.3f), 0.14f);
    }

    private static void AddGondola(MeshBuilder mesh)
    {
        // The foot is as long as the top and only 0.1 narrower, so these walls stand almost
        // upright.
        Open(mesh, Palette.Yellow, Color.Hex("FFE36B"), new Vector2(2.5f, 2 * Half), new Vector2(2.6f, 2 * Half), Floor + 1.15f);
        mesh.Paint(Palette.GoldDark);
        foreach (var x in (ReadOnlySpan<float>)[-1.32f, 1.32f])
            for (var i = -3; i <= 3; i++)
                mesh.Box(new Vector3(x, Floor + 0.55f, i * 0.9f), new Vector3(0.1f, 1.05f, 0.16f));
    }

    /// <summary>Adds an open box with a thick rim, in which a railcar carries its cargo.</summary>
    private static void Open(MeshBuilder mesh, Color color, Color rim, Vector2 foot, Vector2 top, float height)
    {
        const float wall = 0.14f;
        // The sizes hold the width along X and the length along Z.
        var low = Corners(foot, Floor);
        var high = Corners(top, height);
        // The size shrinks by twice the wall thickness, once for each side: a foot 2.5 wide leaves
        // 2.22 inside.
        var inLow = Corners(foot - new Vector2(2 * wall), Floor + 0.15f);
        var inHigh = Corners(top - new Vector2(2 * wall), height);
        for (var i = 0; i < 4; i++)
        {
            // After the last corner comes the first again, so that the four sides close.
            var next = (i + 1) % 4;
            mesh.Paint(color).Quad(low[i], low[next], high[next], high[i]);
            // Compared with the outer face, the two corners are swapped, so that this face looks
            // into the box. The darker colour makes the inside seem shaded.
            mesh.Paint(color * 0.7f).Quad(inLow[next], inLow[i], inHigh[i], inHigh[next]);
            mesh.Paint(rim).Quad(high[i], high[next], inHigh[next], inHigh[i]);
        }
        mesh.Paint(color * 0.6f).Quad(inLow[3], inLow[2], inLow[1], inLow[0]);
        mesh.Paint(rim);
        foreach (var x in (ReadOnlySpan<float>)[-top.X / 2, top.X / 2])
            mesh.Box(new Vector3(x, height, 0), new Vector3(0.2f, 0.18f, top.Y + 0.1f), 0.04f);

        // The corners are listed clockwise as seen from above, so that the outer faces point outward.
        static Vector3[] Corners(Vector2 size, float y) =>
            [
                new(-size.X / 2, y, -size.Y / 2),
                new(size.X / 2, y, -size.Y / 2),
                new(size.X / 2, y, size.Y / 2),
                new(-size.X / 2, y, size.Y / 2),
            ];
    }

    private static void AddTransporter(MeshBuilder mesh)
    {
        // The tops of the two decks lie 0.18 and 1.83 above the floor. AddCars puts its two rows
        // of cars at exactly these heights, so change them together.
        mesh.Paint(Palette.ConeOrange).Box(new Vector3(0, Floor + 0.08f, 0), new Vector3(2.5f, 0.2f, 2 * Half), 0.05f);
        mesh.Box(new Vector3(0, Floor + 1.75f, 0), new Vector3(2.5f, 0.16f, 2 * Half), 0.05f);
        foreach (var x in (ReadOnlySpan<float>)[-1.18f, 1.18f])
        {
            // The posts choose their colour again on each pass, because the braces below leave
            // white behind. The handrail after them relies on that white.
            for (var i = -1; i <= 1; i++)
                mesh.Paint(Palette.ConeOrange).Box(new Vector3(x, Floor + 1.3f, i * 2.85f), new Vector3(0.16f, 2.5f, 0.18f));
            mesh.Paint(Palette.White)
                .Beam(new Vector3(x, Floor + 0.2f, -2.8f), new Vector3(x, Floor + 1.7f, 0), 0.1f)
                .Beam(new Vector3(x, Floor + 0.2f, 2.8f), new Vector3(x, Floor + 1.7f, 0), 0.1f);
            mesh.Box(new Vector3(x, Floor + 2.5f, 0), new Vector3(0.1f, 0.1f, 2 * Half));
        }
    }

    private static void AddTanker(MeshBuilder mesh)
    {
        // AddBands repeats the height of this axis, 1.2 above the floor, and the 14 sides, and
        // uses a slightly larger radius. Change them together.
        mesh.Paint(Palette.White).Rod(new Vector3(0, Floor + 1.2f, -2.8f), new Vector3(0, Floor + 1.2f, 2.8f), 1.15f, 14);
        mesh.Paint(Palette.Steel);
        foreach (var end in (ReadOnlySpan<float>)[-1, 1])
            mesh.Rod(new Vector3(0, Floor + 1.2f, end * 2.8f), new Vector3(0, Floor + 1.2f, end * 3), 1.15f, 14, 0.8f);
        // The blocks reach 0.5 above the floor and the underside of the tank is at 0.05, so the
        // tank lies in them and doesn't hover.
        foreach (var z in (ReadOnlySpan<float>)[-2, 2])
            mesh.Paint(Palette.Dark).Box(new Vector3(0, Floor + 0.25f, z), new Vector3(2, 0.5f, 0.4f), 0.05f);
        // The hatch starts 0.1 below the top of the tank, which is 2.35 above the floor, so that
        // its flat base is hidden in the curve.
        mesh.Paint(Palette.RailRed).Cylinder(new Vector3(0, Floor + 2.25f, 0), 0.45f, 0.35f, 10);
        mesh.Paint(Palette.Dark).Box(new Vector3(0, Floor + 2.35f, 0), new Vector3(0.5f, 0.08f, 4.6f));
    }

    /// <summary>A coach with open sides, so that its passengers are seen.</summary>
    private static void AddCoach(MeshBuilder mesh)
    {
        var green = Color.Hex("1FA86A");
        var cream = Color.Hex("FFF0CF");
        mesh.Paint(cream).Box(new Vector3(0, Floor + 0.08f, 0), new Vector3(2.5f, 0.2f, 2 * Half), 0.05f);
        mesh.Paint(green);
        foreach (var x in (ReadOnlySpan<float>)[-1.2f, 1.2f])
        {
            mesh.Box(new Vector3(x, Floor + 0.55f, 0), new Vector3(0.14f, 0.9f, 2 * Half), 0.04f);
            // The handrail switches back to green at the end, because the posts, the second side
            // and the end walls don't choose a colour themselves.
            mesh.Paint(cream).Box(new Vector3(x, Floor + 1.03f, 0), new Vector3(0.2f, 0.12f, 2 * Half)).Paint(green);
            // The posts are 1.46 apart. The benches and the rows of passengers use the same
            // distance, so that each row appears between two posts.
            for (var i = 0; i < 5; i++)
                mesh.Box(new Vector3(x, Floor + 1.7f, (i - 2) * 1.46f), new Vector3(0.14f, 1.4f, 0.16f));
        }
        foreach (var z in (ReadOnlySpan<float>)[-2.95f, 2.95f])
            mesh.Box(new Vector3(0, Floor + 0.75f, z), new Vector3(2.5f, 1.3f, 0.14f), 0.04f);
        mesh.Paint(Palette.WoodLight);
        // The seats end 0.52 above the floor. AddPassengers places its figures at 0.5, so they
        // sink in slightly and no gap shows.
        for (var i = 0; i < 4; i++)
            mesh.Box(new Vector3(0, Floor + 0.42f, (i - 1.5f) * 1.46f - 0.2f), new Vector3(2.1f, 0.2f, 0.6f), 0.04f);
        // The coach's striped roof.
        for (var i = 0; i < 8; i++)
            mesh.Paint(i % 2 == 0 ? green : cream).Box(new Vector3(0, Floor + 2.45f, (i - 3.5f) * 0.78f), new Vector3(2.75f, 0.16f, 0.78f));
    }

    private static void AddBoxcar(MeshBuilder mesh)
    {
        var brown = Color.Hex("C4552D");
        var dark = Color.Hex("9C3F22");
        mesh.Paint(brown);
        // Each closed half is 2.1 long and reaches from 0.9 to 3. Between them stays a doorway of
        // 1.8, in which the crates of AddCrates are visible.
        foreach (var z in (ReadOnlySpan<float>)[-1.95f, 1.95f])
        {
            // The colour is set on each pass, because the ribs of the first half leave the dark
            // one behind.
            mesh.Paint(brown).Box(new Vector3(0, Floor + 1.25f, z), new Vector3(2.5f, 2.4f, 2.1f), 0.06f);
            mesh.Paint(dark);
            for (var i = -1; i <= 1; i++)
                mesh.Box(new Vector3(0, Floor + 1.25f, z + i * 0.62f), new Vector3(2.58f, 2.3f, 0.1f));
        }
        // The floor of the doorway is 2 long, so it reaches 0.1 into each half.
        mesh.Paint(dark).Box(new Vector3(0, Floor + 0.1f, 0), new Vector3(2.4f, 0.2f, 2), 0.03f);
        mesh.Paint(Palette.White).Box(new Vector3(0, Floor + 2.55f, 0), new Vector3(2.75f, 0.22f, 6.1f), 0.09f);
    }

    /// <summary>
    /// The key needs both values, because the same cargo looks different in different railcars:
    /// coal is a high heap in a hopper, a lower one in a gondola, and crates in a boxcar.
    /// </summary>
    public static Mesh Cargo(RailcarType type, CargoType cargo) =>
        ContentStore.Shared(
            $"mesh cargo {type} {cargo}",
            () =>
                new MeshBuilder((ulong)(541 + (int)cargo)) { Variation = 0.12f }.Build(
                    $"cargo {type} {cargo}",
                    mesh =>
                    {
                        switch (cargo)
                        {
                            // The condition applies to coal and to sand. In a boxcar, both end up
                            // in the default case as crates.
                            case CargoType.coal or CargoType.sand when type != RailcarType.boxcar:
                                AddHeap(
                                    mesh,
                                    cargo == CargoType.coal ? Color.Hex("34343F") : Color.Hex("F4CF7C"),
                                    type == RailcarType.hopper ? 1.95f : 1.2f
                                );
                                break;
                            // Wood on any other railcar also becomes crates.
                            case CargoType.wood when type == RailcarType.flatcar:
                                AddLogs(mesh);
                                break;
                            case CargoType.car:
                                AddCars(mesh);
                                break;
                            case CargoType.fuel:
                                AddBands(mesh);
                                break;
                            case CargoType.passengers:
                                AddPassengers(mesh);
                                break;
                            default:
                                AddCrates(mesh, cargo == CargoType.sand ? Palette.Sand : Palette.WoodLight);
                                break;
                        }
                    }
                )
        );

    private static void AddHeap(MeshBuilder mesh, Color color, float rim)
    {
        // The rim is 0.05 above the edge of the box: 1.95 for the hopper's 1.9, 1.2 for the
        // gondola's 1.15. A mound is centred 0.3 below it and 0.85 high to each side, so it rises
        // about 0.55 above the rim.
        mesh.Paint(color);
        // The mounds are 1.7 apart and reach 1.25 to each side, so they merge into one heap.
        for (var i = -1; i <= 1; i++)
            mesh.Blob(new Vector3(0, rim - 0.3f, i * 1.7f), new Vector3(1.15f, 0.85f, 1.25f), 0.13f);
    }

    private static void AddLogs(MeshBuilder mesh)
    {
        // Three logs, then two, then one. Neighbours are 0.75 apart with a diameter of 0.72, so
        // they don't cut into each other, and each upper log lies over the gap below.
        foreach (
            var (x, y) in (ReadOnlySpan<(float, float)>)
                [(-0.75f, 0.55f), (0, 0.55f), (0.75f, 0.55f), (-0.38f, 1.2f), (0.38f, 1.2f), (0, 1.85f)]
        )
        {
            mesh.Paint(Palette.Wood).Rod(new Vector3(x, y, -2.75f), new Vector3(x, y, 2.75f), 0.36f, 8);
            // A pale disc sticks out 0.01 from each end of the log. It is narrower than the log,
            // so a ring of bark remains around it.
            foreach (var end in (ReadOnlySpan<float>)[-2.76f, 2.72f])
                mesh.Paint(Color.Hex("F0C98E")).Rod(new Vector3(x, y, end), new Vector3(x, y, end + 0.04f), 0.3f, 8);
        }
    }

    private static void AddCars(MeshBuilder mesh)
    {
        Color[] colors = [Palette.CarRed, Palette.Cyan, Palette.Yellow, Palette.Green];
        for (var i = 0; i < 4; i++)
        {
            // Whole-number division and remainder spread the cars over two decks with two places
            // each: car 3 gets height 0.18 + 1.65 = 1.83 and z = 1.45. Scaled to 2.4 metres, two
            // cars in a row keep 0.5 between them.
            mesh.Push().Move(0, 0.18f + i / 2 * 1.65f, i % 2 * 2.9f - 1.45f).Scale(0.8f);
            AddToyCar(mesh, colors[i]);
            mesh.Pop();
        }
    }

    /// <summary>Adds a simple automobile, 3 metres long, which trains carry as cargo.</summary>
    public static void AddToyCar(MeshBuilder mesh, Color color)
    {
        mesh.Paint(color).Box(new Vector3(0, 0.55f, 0), new Vector3(1.5f, 0.5f, 3), 0.14f);
        mesh.Paint(Color.Hex("2B4A74")).Box(new Vector3(0, 0.98f, -0.15f), new Vector3(1.3f, 0.5f, 1.5f), 0.16f);
        mesh.Paint(color).Box(new Vector3(0, 1.2f, -0.15f), new Vector3(1.15f, 0.1f, 1.2f), 0.04f);
        // The wheels have their centres at 0.32, equal to their radius, so the origin of the car
        // is on the ground.
        mesh.Paint(Palette.Tyre);
        foreach (var x in (ReadOnlySpan<float>)[-0.7f, 0.7f])
            foreach (var z in (ReadOnlySpan<float>)[-0.95f, 0.95f])
                mesh.Rod(new Vector3(x - 0.12f, 0.32f, z), new Vector3(x + 0.12f, 0.32f, z), 0.32f, 8);
    }

    private static void AddBands(MeshBuilder mesh)
    {
        // The bands are 0.04 larger in radius than the tank, so they wrap around it visibly.
        foreach (var z in (ReadOnlySpan<float>)[-1.6f, 0, 1.6f])
            mesh.Paint(z == 0 ? Palette.RailRed : Palette.Green)
                .Rod(new Vector3(0, 1.2f, z - 0.45f), new Vector3(0, 1.2f, z + 0.45f), 1.19f, 14);
    }

    private static void AddPassengers(MeshBuilder mesh)
    {
        // One colour for each passenger: the loop below needs as many entries as it has rounds.
        Color[] colors =
        [
            Palette.Pink,
            Palette.SteelBlue,
            Palette.Yellow,
            Palette.Cyan,
            Palette.ConeOrange,
            Palette.CarRed,
            Palette.White,
            Palette.Green,
        ];
        for (var i = 0; i < 8; i++)
        {
            // Two passengers sit side by side in each of four rows. Passenger 5 gets x = 0.55 and
            // row 2, at z = 0.5 * 1.46 - 0.1 = 0.63.
            mesh.Push().Move(i % 2 * 1.1f - 0.55f, 0.5f, (i / 2 - 1.5f) * 1.46f - 0.1f).Scale(0.82f);
            AddToyPerson(mesh, colors[i], i);
            mesh.Pop();
        }
    }

    /// <summary>Adds a toy figure: a wooden peg with a round head.</summary>
    public static void AddToyPerson(MeshBuilder mesh, Color color, int kind)
    {
        mesh.Paint(color).Cylinder(Vector3.Zero, 0.4f, 0.95f, 8, 0.28f);
        mesh.Paint(Color.Hex("F6C299")).Blob(new Vector3(0, 1.2f, 0), 0.34f, 0.01f);
        // The kind only chooses the colour of the hair, which repeats after three. The hair sits
        // higher and farther back than the head, so that the face stays free.
        mesh.Paint(
                kind % 3 == 0 ? Palette.Dark
                : kind % 3 == 1 ? Palette.GoldDark
                : Palette.Wood
            )
            .Blob(new Vector3(0, 1.33f, -0.05f), new Vector3(0.35f, 0.26f, 0.35f), 0.03f);
        // The eyes are on the +Z side, so that is where a figure looks before it is turned.
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Paint(Palette.Dark).Blob(new Vector3(side * 0.13f, 1.17f, 0.31f), new Vector3(0.05f, 0.075f, 0.04f), 0);
    }

    /// <summary>
    /// The engine driver, who leans out of the cab. The origin is at his feet; his waving arm is a mesh of its own.
    /// </summary>
    public static Mesh Driver =>
        ContentStore.Shared(
            "mesh engine driver",
            static () =>
                new MeshBuilder(553) { Variation = 0.02f }.Build(
                    "engine driver",
                    static mesh =>
                    {
                        AddToyPerson(mesh, Palette.SteelBlue, 1);
                        // The cap is wider than the hair and ends at 1.62, above the hair at 1.59,
                        // so it covers the top of the head. Its peak points to +Z, like the face.
                        mesh.Paint(Palette.Navy)
                            .Cylinder(new Vector3(0, 1.36f, 0), 0.38f, 0.26f, 10, 0.42f)
                            .Box(new Vector3(0, 1.42f, 0.34f), new Vector3(0.5f, 0.07f, 0.34f), 0.02f);
                        mesh.Paint(Palette.RailRed).Box(new Vector3(0, 0.95f, 0.05f), new Vector3(0.5f, 0.14f, 0.5f), 0.04f);
                    }
                )
        );

    /// <summary>The driver's waving arm. The origin is at the shoulder.</summary>
    public static Mesh WavingArm =>
        ContentStore.Shared(
            "mesh waving arm",
            static () =>
                new MeshBuilder(554) { Variation = 0.02f }.Build(
                    "waving arm",
                    static mesh => AddArm(mesh, Palette.SteelBlue, Vector3.Zero, new Vector3(0, 0.75f, 0))
                )
        );

    /// <summary>
    /// The arm runs between the two given points. WavingArm starts it at the origin, so that
    /// turning the object swings the hand around the shoulder.
    /// </summary>
    private static void AddArm(MeshBuilder mesh, Color color, Vector3 shoulder, Vector3 hand) =>
        mesh.Paint(color).Rod(shoulder, hand, 0.12f, 6).Paint(Palette.White).Blob(hand, 0.19f, 0.01f);

    /// <summary>
    /// Rotation of waving people, in degrees. They look past the train, so that the camera in front of the train sees their faces.
    /// </summary>
    private const float WaverTurn = 195;

    /// <summary>People in a row along Z who wave at a train with both arms.</summary>
    public static Mesh Wavers(int kind) =>
        ContentStore.Shared(
            $"mesh wavers {kind}",
            () =>
                new MeshBuilder((ulong)(555 + kind)) { Variation = 0.02f }.Build(
                    "wavers",
                    mesh =>
                    {
                        Color[] colors = [Palette.Yellow, Palette.Pink, Palette.SteelBlue, Palette.ConeOrange];
                        for (var i = 0; i < 2; i++)
                        {
                            // The kind must be 0 or 1, or the index leaves the array for one of
                            // the two people. The two kinds share no colour.
                            var color = colors[2 * i + kind];
                            // Kind 0 stands at z = 0 and 2.2, kind 1 at 1.1 and 3.3. Placed at the
                            // same spot, the two meshes fill each other's gaps and form a row of
                            // four.
                            mesh.Push().Move(i * 0.3f, 0, i * 2.2f + kind * 1.1f).Turn(0, WaverTurn, 0);
                            AddToyPerson(mesh, color, i + kind);
                            // The arms are added before Pop, so they turn with the body and stay
                            // at its shoulders.
                            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                                AddArm(mesh, color, new Vector3(side * 0.28f, 0.8f, 0), new Vector3(side * 0.62f, 1.5f, 0.1f));
                            mesh.Pop();
                        }
                    }
                )
        );

    private static void AddCrates(MeshBuilder mesh, Color color)
    {
        mesh.Paint(color);
        // On each side, two crates stand behind one another and the third stands on the rear one.
        // Along Z they take up -0.82 to 0.83, which fits the doorway of the boxcar.
        foreach (var x in (ReadOnlySpan<float>)[-0.62f, 0.62f])
            for (var i = 0; i < 3; i++)
                mesh.Box(new Vector3(x, 0.55f + i / 2 * 0.85f, i % 2 * 0.85f - 0.42f), new Vector3(1.1f, 0.8f, 0.8f), 0.08f);
    }

    /// <summary>An axle that turns about X.</summary>
    public static Mesh Axle =>
        ContentStore.Shared(
            "mesh axle",
            static () =>
                new MeshBuilder(551) { Variation = 0.02f }.Build(
                    "axle",
                    static mesh =>
                    {
                        mesh.Paint(Palette.Steel).Rod(new Vector3(-0.7f, 0, 0), new Vector3(0.7f, 0, 0), 0.08f, 6);
                        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
                        {
                            // The wheels are centred half the gauge from the middle, so they
                            // follow the track if its gauge changes.
                            var x = side * TrackArt.Gauge / 2;
                            mesh.Paint(Palette.Dark).Rod(new Vector3(x - 0.08f, 0, 0), new Vector3(x + 0.08f, 0, 0), WheelRadius, 12);
                            // Multiplying the offsets by the side puts the red disc on the outer
                            // face of both wheels.
                            mesh.Paint(Palette.RailRed)
                                .Rod(new Vector3(x + side * 0.08f, 0, 0), new Vector3(x + side * 0.1f, 0, 0), WheelRadius * 0.72f, 12);
                            mesh.Paint(Palette.Gold);
                            // Two crossed bars look like four spokes and make the turning of the
                            // wheel visible. They are 0.62 long and stay within the red disc,
                            // which is 0.66 across.
                            for (var i = 0; i < 2; i++)
                                mesh.Push()
                                    .Move(x + side * 0.11f, 0, 0)
                                    .Turn(i * 90, 0, 0)
                                    .Box(Vector3.Zero, new Vector3(0.04f, WheelRadius * 1.35f, 0.09f))
                                    .Pop();
                        }
                    }
                )
        );
}
