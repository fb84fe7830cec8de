/*
 * Describes ten kinds of ground as TrackKind values, each with the vehicle family it suits best,
 * speeds and riding heights for other families, the shape and colour of the land and its scenery.
 * Coordinates run along the section in x from 0 to kind.Length, up in y and across in z. Height,
 * Paint and Dress are static lambdas that do their work when called; Dress draws into the given
 * MeshBuilder, partly through AddRoad, AddLog and AddTyres. Static fields are set from top to
 * bottom, so the families must come first, then the kinds, and last All and Places, which PlaceOf
 * searches.
 */
namespace GameContent;

/// <summary>The kinds of ground that a race is made of.</summary>
internal static class TrackKinds
{
    private const float LaneMiddle = TrackKind.Middle;
    private const float CanyonDepth = -1.9f;

    /// <summary>
    /// The order inside a family counts, because a BestHeights list with three entries lines up
    /// with it: in Bay the third height, -0.75, belongs to the third boat, Submarine.
    /// </summary>
    private static readonly CarTypeEnum[] Road = [CarTypeEnum.Mustang, CarTypeEnum.Porche, CarTypeEnum.Lambo];
    private static readonly CarTypeEnum[] Terrain = [CarTypeEnum.Jeep, CarTypeEnum.YellowJeep, CarTypeEnum.Hummer];
    private static readonly CarTypeEnum[] Snow = [CarTypeEnum.Snowmobile, CarTypeEnum.SnowWRC, CarTypeEnum.SnowOldCar];
    private static readonly CarTypeEnum[] Space = [CarTypeEnum.MoonRover, CarTypeEnum.MarsRover, CarTypeEnum.Ufo];
    private static readonly CarTypeEnum[] Armour = [CarTypeEnum.Tank, CarTypeEnum.TankWheels, CarTypeEnum.TankJeep];
    private static readonly CarTypeEnum[] Rail = [CarTypeEnum.Train, CarTypeEnum.TrainSteam, CarTypeEnum.TrainSpeed];
    private static readonly CarTypeEnum[] Fast = [CarTypeEnum.FormulaF1, CarTypeEnum.Nascar, CarTypeEnum.Dragster];
    private static readonly CarTypeEnum[] Air = [CarTypeEnum.Cessna, CarTypeEnum.Helicopter, CarTypeEnum.Jetplane];
    private static readonly CarTypeEnum[] Sea = [CarTypeEnum.Boat, CarTypeEnum.Yacht, CarTypeEnum.Submarine];
    private static readonly CarTypeEnum[] Monster = [CarTypeEnum.MonsterTruck, CarTypeEnum.MonsterBus, CarTypeEnum.MonsterFlameTruck];

    /// <summary>
    /// The ten families share no vehicle, and each is the Best of exactly one kind of ground. The
    /// array copies the references above, so it has to stay below them or it would hold nulls.
    /// </summary>
    public static readonly CarTypeEnum[][] Families = [Road, Terrain, Snow, Space, Armour, Rail, Fast, Air, Sea, Monster];

    private static readonly Color Asphalt = Color.Hex("7060C8");

    /// <summary>How boats move on dry land: slowly, and higher, because they slide on their keels.</summary>
    private static readonly (CarTypeEnum[], float, float) Aground = (Sea, 0.55f, 0.45f);

    /// <summary>
    /// Each entry of Others gives a family, its speed factor and its riding height. Snow, Space and
    /// Armour are in neither Best nor Others here, so no entry of their own covers them. Extras
    /// pair a mesh factory with a position and a scale; the factory is a lambda, so the mesh is
    /// fetched only when it is invoked.
    /// </summary>
    public static readonly TrackKind Highway = new("Highway")
    {
        HasFans = true,
        Best = Road,
        Others = [(Fast, 0.85f, 0), (Terrain, 0.74f, 0), (Monster, 0.7f, 0), (Air, 0.66f, 0), (Rail, 0.55f, 0), Aground],
        Dress = static (mesh, kind) =>
        {
            AddRoad(mesh, kind, Asphalt, 9);
            // The road slabs are 0.14 thick around y 0.02, so their top is at 0.09. The lines are
            // 0.02 thick around 0.1 and start exactly there; any lower and they would sink into
            // the road. At 4.2 from the middle they stay 0.3 inside the edge of a road 9 wide.
            foreach (var z in (ReadOnlySpan<float>)[LaneMiddle - 4.2f, LaneMiddle + 4.2f])
                mesh.Paint(Palette.White).Box(new(kind.Length / 2, 0.1f, z), new(kind.Length, 0.02f, 0.18f));
            var spacing = kind.Spacing(4);
            // Starting at half a spacing centres each dash in its own interval: with a spacing of
            // 4 the first runs from x 1 to 3 and the next from 5 to 7. The guard rail pieces are a
            // full spacing long, so they meet end to end without gaps.
            for (var x = spacing / 2; x < kind.Length; x += spacing)
            {
                mesh.Paint(Palette.Yellow).Box(new(x, 0.1f, LaneMiddle), new(spacing / 2, 0.02f, 0.2f));
                mesh.Paint(Palette.Steel).Box(new(x, 0.5f, 7.2f), new(0.2f, 1, 0.2f)).Box(new(x, 0.85f, 7.1f), new(spacing, 0.3f, 0.1f));
            }
            kind.Scatter(mesh, 16, static i => Plants.Round(i % 3), from: 11);
            kind.Scatter(mesh, 15, static i => Plants.Bush(i % 3), near: true);
            // At turns the layout's x into a position, while Height takes the same x unconverted.
            // Both must get the same number, or the house would stand at the height of some other
            // spot.
            mesh.Push().Move(kind.At(24), kind.Height(24, 26), 26).Add(Things.House(1)).Pop();
        },
        Extras = [(static () => SkyThings.Balloon(0), new(10, 17, 30), 0.7f), (static () => Things.House(0), new(9, 1.5f, 21), 1)],
    };

    /// <summary>
    /// Where relief is 0, the muddy strip from z -3 to 6 lies 0.08 below the hills and the land
    /// beside it 0.25 above them, a bank of 0.33. Paint keeps the brown a little wider, from -3.7
    /// to 7, so the bank is muddy too. Road, Snow, Rail and Fast are not listed and are left to
    /// RestSpeed and RestHeight.
    /// </summary>
    public static readonly TrackKind Mud = new("Mud")
    {
        Tufts = Color.Hex("7C8A3A"),
        Best = Terrain,
        BestHeights = [-0.05f],
        Others = [(Monster, 0.81f, 0), (Armour, 0.74f, -0.1f), (Space, 0.66f, -0.15f), (Air, 0.59f, 0), Aground],
        RestSpeed = 0.59f,
        RestHeight = -0.4f,
        Height = static (x, z) => TrackKind.Hills(x, z) + (z is > -3 and < 6 ? 0.16f * Relief.At(x * 0.7f, z * 0.9f, 33) - 0.08f : 0.25f),
        Paint = static at =>
            at.Z is > -3.7f and < 7
                ? Relief.At(at.X * 0.3f, at.Z * 0.4f, 34) > 0.1f
                    ? Color.Hex("7A5230")
                    : Color.Hex("91653C")
                : Color.Lerp(Landscape.Meadow(at), Color.Hex("A5A046"), 0.45f),
        Dress = static (mesh, kind) =>
        {
            // Every puddle takes three draws in argument order: x, z and radius. An extra or moved
            // draw would shift all puddles after it. The x range keeps centres 2 away from both
            // ends, more than the largest radius of 1.3, so no puddle crosses into the next
            // section.
            var source = new ChanceSource(621);
            for (var i = 0; i < kind.Count(9); i++)
                mesh.Paint(Color.Hex("5F3F28"))
                    .Cylinder(new(source.Range(2f, kind.Length - 2), -0.02f, source.Range(-1.4f, 5f)), source.Range(0.6f, 1.3f), 0.1f, 9);
            kind.Scatter(mesh, 12, static i => Plants.Rock(i % 3), from: 8, to: 20, near: true);
            // Every fourth plant is a bush and the others are pines in three shapes: 0 gives a
            // bush, 1 gives pine 1, 2 gives pine 2, 3 gives pine 0 and 4 a bush again.
            kind.Scatter(mesh, 18, static i => i % 4 == 0 ? Plants.Bush(0) : Plants.Pine(i % 3), from: 12);
            AddLog(mesh, new(kind.At(7), 0.4f, -5.2f), 15);
            AddLog(mesh, new(kind.At(25), 0.4f, 8.4f), -10);
        },
        Dust = Color.Hex("8A6038"),
        Extras = [(static () => SiteThings.Digger, new(18, 0.5f, 13), 1), (static () => Plants.Rock(1), new(30, 0.2f, 10), 1.8f)],
    };

    /// <summary>
    /// The name given to the kind is "Snow", not the name of the field, so a lookup by name has to
    /// use that. The constant 0.05 lifts the land to the middle of the ski tracks that Dress lays
    /// at y 0.05.
    /// </summary>
    public static readonly TrackKind Snowfield = new("Snow")
    {
        Tufts = Color.Hex("9FC4E4"),
        Best = Snow,
        Others = [(Armour, 0.74f, 0), (Monster, 0.7f, 0), (Terrain, 0.66f, -0.15f), (Air, 0.59f, 0), Aground],
        RestSpeed = 0.59f,
        RestHeight = -0.4f,
        Height = static (x, z) => TrackKind.Hills(x, z) * 1.15f + 0.05f,
        Paint = static at => Relief.At(at.X * 0.06f, at.Z * 0.09f, 35) > 0.2f ? Color.Hex("DDEBFA") : Palette.Snow,
        Cliff = Color.Hex("B9D3EA"),
        Dress = static (mesh, kind) =>
        {
            // Two pairs of grooves, each 1 apart, centred on z 0 and z 3.4, the same two lanes
            // that Rails uses for its tracks.
            foreach (var z in (ReadOnlySpan<float>)[-0.5f, 0.5f, 2.9f, 3.9f])
                mesh.Paint(Color.Hex("C3D8EE")).Box(new(kind.Length / 2, 0.05f, z), new(kind.Length, 0.05f, 0.3f));
            kind.Scatter(mesh, 22, static i => SnowThings.Pine(i % 3));
            mesh.Push().Move(kind.At(14), kind.Height(14, 9.5f), 9.5f).Turn(0, 160, 0).Add(SnowThings.Snowman).Pop();
            mesh.Push().Move(kind.At(27), kind.Height(27, 12), 12).Add(SnowThings.Igloo).Pop();
        },
        Dust = Color.White,
        Extras = [(static () => SnowThings.Snowman, new(21, 0.1f, -6.5f), 0.9f), (static () => SnowThings.Igloo, new(6, 0.4f, 14), 1.3f)],
    };

    /// <summary>
    /// The strip from z -3 to 6 follows the flattened hills alone, which keeps the driving lanes
    /// smooth; relief is added only outside it. Of the three heights in BestHeights the last, 1.1,
    /// lifts Ufo above the ground while both rovers stay on it.
    /// </summary>
    public static readonly TrackKind Moon = new("Moon")
    {
        Tufts = null,
        Best = Space,
        BestHeights = [0, 0, 1.1f],
        Others = [(Armour, 0.7f, 0), (Terrain, 0.7f, 0), (Monster, 0.7f, 0), Aground],
        Height = static (x, z) => TrackKind.Hills(x, z) * 0.7f + (z is > -3 and < 6 ? 0 : 0.8f * Relief.At(x * 0.21f, z * 0.21f, 36)),
        Paint = static at =>
            Relief.At(at.X * 0.15f, at.Z * 0.2f, 37) switch
            {
                > 0.25f => Color.Hex("B9B2CC"),
                < -0.3f => Color.Hex("8A82A8"),
                _ => Color.Hex("A29ABD"),
            },
        Cliff = Color.Hex("6F6790"),
        Dress = static (mesh, kind) =>
        {
            // Each entry holds layout x, z and scale. The craters sink 0.25 below the ground
            // height at their centre, and this offset is applied before Scale, so it is the same
            // for large and small ones.
            foreach (
                var (x, z, size) in (ReadOnlySpan<(float, float, float)>)
                    [(6, 10, 2.6f), (17, -9, 2.4f), (22, 14, 4), (31, 8.5f, 1.6f), (11, 22, 4.5f), (30, -15, 3.4f)]
            )
                mesh.Push().Move(kind.At(x), kind.Height(x, z) - 0.25f, z).Scale(size).Add(SpaceThings.Crater).Pop();
            kind.Scatter(mesh, 10, static i => Plants.Rock(i % 3), from: 8, to: 26, near: true);
            mesh.Push().Move(kind.At(12), kind.Height(12, 13), 13).Add(SpaceThings.Lander).Pop();
            mesh.Push().Move(kind.At(27), kind.Height(27, 22), 22).Scale(1.5f).Add(SpaceThings.Dome).Pop();
        },
        Dust = Color.Hex("CFC8E0"),
        Extras = [(static () => SpaceThings.Flag, new(20, 0, 8.6f), 1), (static () => SpaceThings.Dome, new(4, 0.6f, 20), 1)],
    };

    /// <summary>
    /// The riding height of 0.3 for tanks comes from the rubble that Dress strews: lying flat, its
    /// pieces have their tops between 0.17 and 0.33. Whoever changes the thickness or the y range
    /// of the pieces has to adjust the heights in BestHeights and Others too.
    /// </summary>
    public static readonly TrackKind Barricades = new("Barricades")
    {
        Tufts = Color.Hex("A08A4A"),
        Best = Armour,
        BestHeights = [0.3f],
        Others = [(Monster, 0.77f, 0.3f), (Terrain, 0.62f, 0.2f), (Sea, 0.55f, 0.6f)],
        RestSpeed = 0.59f,
        RestHeight = 0.15f,
        Height = static (x, z) => TrackKind.Hills(x, z) * 0.6f,
        Paint = static at => Relief.At(at.X * 0.12f, at.Z * 0.15f, 38) > 0 ? Color.Hex("C9AE7C") : Color.Hex("D8C08E"),
        Dress = static (mesh, kind) =>
        {
            // One source feeds all pieces, and each piece uses eight draws: three for the place,
            // three for the turn and two for the size. Changing their number or order rearranges
            // the whole heap.
            var source = new ChanceSource(631);
            for (var i = 0; i < kind.Count(90); i++)
            {
                mesh.Paint(
                    (i % 4) switch
                    {
                        0 => Color.Hex("C9694A"),
                        1 => Color.Hex("9F9A94"),
                        2 => Palette.WoodLight,
                        _ => Color.Hex("B9B2A6"),
                    }
                );
                // The margin of 0.8 at both ends holds for every turn: the largest piece, 1.3 by
                // 0.34 by 0.8, reaches 0.78 from its centre to a corner, so none sticks out of the
                // section.
                mesh.Push()
                    .Move(source.Range(0.8f, kind.Length - 0.8f), source.Range(0f, 0.16f), source.Range(-1.8f, 5.4f))
                    .Turn(source.Range(-20f, 20f), source.Range(0f, 180f), source.Range(-20f, 20f));
                mesh.Box(Vector3.Zero, new(source.Range(0.4f, 1.3f), 0.34f, source.Range(0.3f, 0.8f)), 0.05f).Pop();
            }
            for (var x = 3f; x < kind.Length; x += 6)
            {
                // With x at 3, 9, 15 and 21 the remainder of x by 4 is 3, 1, 3 and 1, so the tank
                // traps alternate between the far side at 7.6 and the near side at -4.2. A step
                // other than 6 could put them all on one side. The angle grows by 42 degrees each
                // time, which hides that the mesh is the same.
                mesh.Push().Move(x, 0.1f, x % 4 < 2 ? -4.2f : 7.6f).Turn(0, 20 + x * 7, 0).Add(WarThings.Hedgehog).Pop();
                mesh.Push().Move(x + 3, 0, 8.2f).Add(WarThings.Sandbags).Pop();
            }
            foreach (var (x, kindOf) in (ReadOnlySpan<(float, int)>)[(8, 0), (24, 2)])
                mesh.Push().Move(kind.At(x), 0, 21).Scale(0.8f).Add(SiteThings.Flats(kindOf, broken: true)).Pop();
            mesh.Push().Move(kind.At(30), 0, -9).Add(SiteThings.Rubble(1)).Pop();
        },
        Extras = [(static () => SiteThings.Rubble(0), new(16, 0, 12), 1), (static () => WarThings.Sandbags, new(20, 0, -5.5f), 1)],
    };

    /// <summary>
    /// BestHeights is the top of the rails: they are 0.14 high around y 0.27 and so end at 0.34.
    /// Height and Paint are not set here, so this kind keeps whatever TrackKind provides.
    /// </summary>
    public static readonly TrackKind Rails = new("Rails")
    {
        Best = Rail,
        BestHeights = [0.34f],
        Others = [(Armour, 0.7f, 0.3f), (Monster, 0.66f, 0.25f), (Terrain, 0.62f, 0.25f), (Sea, 0.55f, 0.75f)],
        RestSpeed = 0.59f,
        RestHeight = 0.2f,
        Dress = static (mesh, kind) =>
        {
            mesh.Paint(Color.Hex("A59C98"));
            // The layers of each track overlap slightly so that no gap shows: ballast up to 0.09,
            // sleepers from 0.07 to 0.21 and rails from 0.2 to 0.34.
            foreach (var z in (ReadOnlySpan<float>)[0, 3.4f])
            {
                mesh.Paint(Color.Hex("A59C98")).Box(new(kind.Length / 2, 0.03f, z), new(kind.Length, 0.12f, 3));
                // The first sleeper lies half a step from the end, so in a section whose length is
                // a multiple of 1.2 the rhythm carries on across the joint.
                for (var x = 0.6f; x < kind.Length; x += 1.2f)
                    mesh.Paint(Palette.Wood).Box(new(x, 0.14f, z), new(0.45f, 0.14f, 2.5f), 0.03f);
                foreach (var side in (ReadOnlySpan<float>)[-0.75f, 0.75f])
                    mesh.Paint(Palette.Steel).Box(new(kind.Length / 2, 0.27f, z + side), new(kind.Length, 0.14f, 0.13f));
            }
            for (var x = 4f; x < kind.Length; x += 14)
            {
                // The post is 3.6 high and centred at 1.8, so it stands on y 0; the red arm
                // crosses it just below the top.
                mesh.Paint(Palette.White).Box(new(x, 1.8f, 6.6f), new(0.2f, 3.6f, 0.2f), 0.03f);
                mesh.Paint(Palette.RailRed).Box(new(x, 3.4f, 6.6f), new(0.16f, 0.4f, 2), 0.04f);
            }
            kind.Scatter(mesh, 20, static i => i % 3 == 0 ? Plants.Bush(2) : Plants.Pine(i % 3), from: 10);
            mesh.Push().Move(kind.At(18), kind.Height(18, 13), 13).Add(Things.House(2)).Pop();
        },
        Extras =
        [
            (static () => SiteThings.Container(0), new(28, 0.4f, 9.5f), 0.9f),
            (static () => SkyThings.Balloon(2), new(24, 19, 32), 0.7f),
        ],
    };

    /// <summary>
    /// Road cars come close to the racing cars with a factor of 0.81. Snow, Space, Armour and
    /// Monster are in neither list.
    /// </summary>
    public static readonly TrackKind Speedway = new("Speedway")
    {
        Best = Fast,
        Others = [(Road, 0.81f, 0), (Terrain, 0.62f, 0), (Air, 0.7f, 0), (Rail, 0.55f, 0), Aground],
        Height = static (x, z) => TrackKind.Hills(x, z) * 0.7f,
        Dress = static (mesh, kind) =>
        {
            AddRoad(mesh, kind, Color.Hex("474B5E"), 8.4f);
            // Each x is the middle of a kerb block, so x / 1.5 is 0.5, 1.5, 2.5 and so on. The
            // cast gives 0, 1, 2, which alternates red and white, and rounding errors cannot tip a
            // block into the colour of its neighbour.
            for (var x = 0.75f; x < kind.Length; x += 1.5f)
                foreach (var z in (ReadOnlySpan<float>)[LaneMiddle - 4.5f, LaneMiddle + 4.5f])
                    mesh.Paint((int)(x / 1.5f) % 2 == 0 ? Palette.RailRed : Palette.White)
                        .Box(new(x, 0.08f, z), new(1.5f, 0.16f, 0.7f), 0.03f);
            var spacing = kind.Spacing(Signs.BoardLength);
            // The quarter turn lays the board's z axis along the track, which is why the stretch
            // is in the third value of Scale. Stretched by spacing / BoardLength, the boards fill
            // the section without gaps; the counter i picks a different sign for each.
            for (var (i, x) = (0, spacing / 2); x < kind.Length; i++, x += spacing)
                mesh.Push().Move(x, 0, 8.4f).Turn(0, 90, 0).Scale(1, 1, spacing / Signs.BoardLength).Add(Signs.Board(i)).Pop();
            for (var i = 0; i < kind.Count(4); i++)
                mesh.Push().Move(4 + i * 9.3f, 0, 9.6f).Add(Signs.Banner(i)).Pop();
            AddTyres(mesh, kind.At(10));
            AddTyres(mesh, kind.At(26));
            kind.Scatter(mesh, 10, static i => Plants.Round(i % 3), from: 24);
            kind.Scatter(mesh, 12, static i => Plants.Bush(i % 3), near: true);
        },
        Extras = [(static () => SkyThings.Balloon(1), new(18, 18, 34), 0.7f)],
    };

    /// <summary>
    /// Where Inside is 1 and Soften is 0, Height gives the canyon floor at -1.9. Where Inside is 0,
    /// the 1.2 added to the hills and the 1.2 taken off for z below 10 cancel out, so the track's
    /// ends meet plain hills. Ground vehicles use CanyonDepth as riding height and so drive on the
    /// floor, while aircraft stay near 2. Above -1.2 the walls are striped in bands of about 1.1: y
    /// 0 gives the even 10, y 1.2 the odd 11.
    /// </summary>
    public static readonly TrackKind Canyon = new("Canyon")
    {
        Tufts = null,
        Best = Air,
        BestHeights = [1.9f, 1.9f, 2.1f],
        Others = [(Terrain, 0.59f, CanyonDepth), (Monster, 0.59f, CanyonDepth), (Space, 0.59f, CanyonDepth)],
        RestSpeed = 0.59f,
        RestHeight = CanyonDepth,
        NotFirst = true,
        Height = static (x, z) =>
            Maths.Lerp(TrackKind.Hills(x, z) + 1.2f, CanyonDepth, TrackKind.Inside(x) * (1 - Maths.Soften((z - 7) / 5)))
            - (z < 10 ? 1.2f * (1 - TrackKind.Inside(x)) * (1 - Maths.Soften((z - 7) / 5)) : 0),
        Paint = static at =>
            at.Y < -1.2f ? Color.Hex("D98A55")
            : (int)MathF.Floor(at.Y * 0.9f + 10) % 2 == 0 ? Color.Hex("E08C50")
            : Color.Hex("C96D3F"),
        Cliff = Color.Hex("C96D3F"),
        Dress = static (mesh, kind) =>
        {
            foreach (
                var (x, z, size) in (ReadOnlySpan<(float, float, float)>)
                    [(9, 9.5f, 1.3f), (21, 12, 1.9f), (29, 9, 1.1f), (4, 13, 1.5f), (33, 16, 2.2f)]
            )
                mesh.Push().Move(kind.At(x), kind.Height(x, z) - 0.3f, z).Scale(size).Add(DesertThings.Rock).Pop();
            // Only i 1, 3 and 5 occur, which puts the cacti at layout x 9.4, 18.2 and 27, each
            // turned 100 degrees further than the one before.
            for (var i = 1; i < 7; i += 2)
            {
                var x = 5 + i * 4.4f;
                const float z = 6.6f;
                mesh.Push().Move(kind.At(x), kind.Height(x, z), z).Turn(0, i * 50, 0).Scale(0.8f).Add(DesertThings.Cactus).Pop();
            }
        },
        Dust = Color.Hex("E5A878"),
        Extras = [(static () => SkyThings.Cloud(1), new(18, 9, 24), 0.35f), (static () => SkyThings.Balloon(0), new(26, 13, 26), 0.6f)],
    };

    /// <summary>
    /// Where Inside is 0 the land lies around 0.05, above the water at -0.3, and forms a beach;
    /// where it is 1 the bottom is around -2.6. Submarine, at -0.75, and the vehicles at -1.5
    /// therefore move between surface and bottom. The sailing boats in Extras repeat the water
    /// level as -0.3 and must change with it.
    /// </summary>
    public static readonly TrackKind Bay = new("Sea")
    {
        Tufts = null,
        Best = Sea,
        BestHeights = [0.05f, 0.05f, -0.75f],
        Others = [(Air, 0.7f, 1.9f), (Space, 0.55f, -1.5f)],
        RestSpeed = 0.59f,
        RestHeight = -1.5f,
        Water = -0.3f,
        Height = static (x, z) => Maths.Lerp(0.05f, -2.6f, TrackKind.Inside(x)) + 0.3f * Relief.At(x * 0.2f, z * 0.2f, 39),
        Paint = static at => at.Y > -1.2f ? Palette.Sand : Color.Hex("2A93B8"),
        Cliff = Palette.Sand,
        Dress = static (mesh, kind) =>
        {
            foreach (var (x, z, island) in (ReadOnlySpan<(float, float, int)>)[(11, 17, 0), (27, 26, 1)])
            {
                // Dress reads the level from the kind it is given, and Value throws if Water is
                // null, so this lambda fits only a kind that sets Water.
                mesh.Push().Move(kind.At(x), kind.Water!.Value, z).Add(SeaThings.Island(island, 4, 1)).Add(SeaThings.Foam(island, 4)).Pop();
                mesh.Push().Move(kind.At(x), kind.Water.Value + 0.7f, z).Scale(0.9f).Add(SeaThings.Palm(island)).Pop();
            }
            for (var i = 0; i < kind.Count(4); i += 2)
                mesh.Push().Move(4 + i * 9, kind.Water!.Value, 7.6f).Scale(0.7f).Add(SeaThings.Buoy).Pop();
            // Spectators cheer from lifebuoys.
            var source = new ChanceSource(641);
            // The step of 3 means that a count of 7 gives three spectators, at x 4.5, 18.3 and
            // 32.1.
            for (var i = 0; i < kind.Count(7); i += 3)
            {
                mesh.Push()
                    .Move(4.5f + i * 4.6f, kind.Water!.Value, source.Range(7f, 9f))
                    .Turn(0, 40 + source.Range(-30f, 30f), 0)
                    .Scale(0.95f);
                // The second Push lowers the spectator by 0.6 inside the lifebuoy without moving
                // the buoy itself. It needs its own Pop, hence the two after AddFan.
                mesh.Add(SeaThings.Lifebuoy).Push().Move(0, -0.6f, 0);
                Stands.AddFan(mesh, new MeshBuilder(), source, stands: true);
                mesh.Pop().Pop();
            }
            // Crests of small waves.
            for (var i = 0; i < kind.Count(34); i++)
                mesh.Paint(Color.Hex("C9F4FF"))
                    .Box(
                        new(source.Range(3.5f, kind.Length - 3.5f), kind.Water!.Value + 0.02f, source.Range(-22f, 34f)),
                        new(source.Range(0.8f, 2.2f), 0.03f, 0.12f)
                    );
        },
        Dust = Color.Hex("D6F6FF"),
        Extras =
        [
            (static () => SeaThings.SailBoat(0), new(20, -0.3f, 12), 0.9f),
            (static () => SeaThings.SailBoat(1), new(6, -0.3f, 25), 0.9f),
        ],
    };

    /// <summary>
    /// Vehicles ride on the wrecks and not on the ground, which is why all heights are 0.6 or more.
    /// The brown strip from z -4 to 8 covers both rows of cars.
    /// </summary>
    public static readonly TrackKind Wrecks = new("Wrecks")
    {
        Best = Monster,
        BestHeights = [0.75f],
        Others = [(Armour, 0.74f, 0.7f), (Terrain, 0.59f, 0.65f), (Sea, 0.55f, 0.9f)],
        RestSpeed = 0.59f,
        RestHeight = 0.6f,
        Height = static (x, z) => TrackKind.Hills(x, z) * 0.8f,
        Paint = static at =>
            at.Z is > -4 and < 8 ? Color.Hex("B98D5C")
            : Relief.At(at.X * 0.1f, at.Z * 0.1f, 40) > 0 ? Color.Hex("C79C68")
            : Landscape.Meadow(at),
        Dress = static (mesh, kind) =>
        {
            // Every second car faces the other way, with a skew between -7 and 6 degrees: i 0
            // gives -7, i 1 gives 182 and i 2 gives -3. Cast to int, the rows add 0 or 3 to the
            // colour index, so two cars side by side never match, and the remainder by 4 keeps the
            // index inside the four paints of WreckThings.
            for (var i = 0; i < kind.Count(12); i++)
                foreach (var z in (ReadOnlySpan<float>)[0, 3.5f])
                    mesh.Push()
                        .Move(2 + i * 2.9f, 0, z)
                        .Turn(0, i % 2 * 180 + (i * 37 % 14 - 7), 0)
                        .Add(WreckThings.Flat((i + (int)z) % 4))
                        .Pop();
            // These piles stand at plain section coordinates without At, so the ground comes from
            // HeightAt with the same x, unlike the single things that pair At with Height.
            for (var i = 0; i < kind.Count(5); i++)
                mesh.Push().Move(4 + i * 7, kind.HeightAt(4 + i * 7, 10), 10).Add(WreckThings.Pile(i % 2)).Pop();
            kind.Scatter(mesh, 9, static i => Things.Barrel(i % 3), from: 8, to: 13, minSize: 1, maxSize: 1.3f);
            kind.Scatter(mesh, 9, static i => Plants.Round(i % 3), from: 18);
        },
        Extras = [(static () => SiteThings.Crane, new(20, 1.5f, 24), 0.6f), (static () => SiteThings.Digger, new(12, 0.4f, 15), 1)],
    };

    /// <summary>
    /// A new kind has to be entered both here and in Places; the two lists hold the same ten kinds.
    /// </summary>
    public static readonly TrackKind[] All = [Highway, Bay, Mud, Canyon, Wrecks, Snowfield, Rails, Speedway, Barricades, Moon];

    /// <summary>
    /// Kinds of ground in three groups: for the vehicles of the left button, the middle button and the right button. In every race, a
    /// vehicle has the same button. Kinds of ground from one group never appear on the same track.
    /// </summary>
    public static readonly TrackKind[][] Places = [[Highway, Speedway, Snowfield], [Mud, Wrecks, Barricades, Moon], [Bay, Canyon, Rails]];

    /// <summary>
    /// Looks only at Best, never at Others. Ufo is in Space, the Best of Moon, so the result is 1;
    /// a type outside all families gives -1, which callers must not use as an index.
    /// </summary>
    public static int PlaceOf(CarTypeEnum type) => Array.FindIndex(Places, place => Array.Exists(place, kind => kind.Best.Contains(type)));

    private static void AddRoad(MeshBuilder mesh, TrackKind kind, Color color, float width)
    {
        // Stripes in two shades make the speed visible.
        var spacing = kind.Spacing(3);
        // Slabs one spacing long, centred at half steps, cover the section from end to end. Odd
        // ones are mixed 16 percent towards white.
        for (var (i, x) = (0, spacing / 2); x < kind.Length; i++, x += spacing)
            mesh.Paint(i % 2 == 0 ? color : Color.Lerp(color, Color.White, 0.16f)).Box(
                new(x, 0.02f, LaneMiddle),
                new(spacing, 0.14f, width)
            );
    }

    private static void AddLog(MeshBuilder mesh, Vector3 at, float turn)
    {
        mesh.Push().Move(at).Turn(0, turn, 0);
        // The pale core has a smaller radius but is 0.04 longer at each end, so it shows as the
        // cut face of the wood. With equal lengths the two ends would lie in the same plane.
        mesh.Paint(Palette.Wood)
            .Rod(new(-2, 0, 0), new(2, 0, 0), 0.42f, 9)
            .Paint(Palette.Sand)
            .Rod(new(-2.04f, 0, 0), new(2.04f, 0, 0), 0.32f, 9)
            .Pop();
    }

    // A stack of tyres like those in the corners of race tracks.
    private static void AddTyres(MeshBuilder mesh, float at)
    {
        // Six stacks of three tyres. The step of 1.05 leaves 0.01 between tyres 1.04 wide, and the
        // level step of 0.34 leaves 0.02 between layers. White falls where i + level is divisible
        // by 3, which gives diagonal stripes.
        for (var i = 0; i < 6; i++)
            for (var level = 0; level < 3; level++)
                mesh.Paint((i + level) % 3 == 0 ? Palette.White : Palette.Tyre)
                    .Cylinder(new(at + i * 1.05f, level * 0.34f, -4.6f), 0.52f, 0.32f, 10);
    }
}
