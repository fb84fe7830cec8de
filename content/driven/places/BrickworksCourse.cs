/*
 * Describes a course by overriding what its base class asks for: colours, light, land, ground
 * cover and props. Dress puts up the scenery and the cockpit, BuildGoal places the brick walls,
 * and DressTarget fills the kiln's door with bricks that start out fixed in place. A hit on the
 * target calls LetFall, which frees all of them at once. The land and the yard on it share one
 * edge, 17 metres from the middle, and one colour, so they have to change together. The meshes at
 * the end are made in code and shared under a key.
 */
namespace GameContent;

/// <summary>A brickworks, seen from the driver's seat. The target is a kiln.</summary>
internal sealed class BrickworksCourse() : EditionCourse("Brickworks")
{
    private static readonly Color Clay = Color.Hex("D98E62");
    private static readonly Color Burnt = Color.Hex("B9553C");

    public override float[] Targets => [226, 256, 292, 350, 330, 366];

    protected override RampLine Line => base.Line with { Kick = 37 };

    protected override Daylight[] Lights => [Daylight.Morning, Daylight.Sunset, Daylight.Dusk];

    public override CourseLook Look { get; } = new()
    {
        Dress = RampDress.Stunt with { HasFans = true },
        Deck = Color.Hex("E2502A"),
        DeckLight = Color.Hex("F06A3C"),
        Arrow = Palette.White,
        Rail = Color.Hex("2B59C3"),
        RailLight = Palette.White,
        Post = Color.Hex("8A5A48"),
        Brace = Burnt,
        Heart = Palette.Yellow,
        // The gaps between the stripes at the ramp's end are not dark, because the camera passes so close over the ramp's end that dark
        // stripes would look like a black wall.
        LipGap = Color.Hex("E2502A"),
    };

    /// <summary>
    /// Both looks go through LipLikeDeck, because the camera passes just as closely over the ends
    /// of these ramps as over the first one.
    /// </summary>
    protected override CourseLook[] LaterRamps => [LipLikeDeck(RampLooks.Street), LipLikeDeck(RampLooks.Scaffold)];

    public override Islet Islet =>
        new(
            Clay,
            Burnt,
            (Chimney, new(-0.3f, 0, 0.6f), 0.026f),
            (Chimney, new(0.2f, 0, 0.66f), 0.02f),
            (Pallet, new(0.2f, 0, -0.6f), 0.1f)
        );

    protected override Landscape Land { get; } = new() { Height = HeightAt, Paint = Ground, To = new Vector2(150, FarEnd) };

    protected override (GroundCover, float, float)[] Covers { get; } = [(Yard, -150, 500)];

    /// <summary>Brick walls replace the usual things that help vehicles in the air.</summary>
    protected override Gift[] Gifts => [];

    protected override RampFoot? BelowRamp => new() { Large = [Pallet, Things.Barrel(2), Pallet] };

    protected override Mesh[] BesideStart => Tyres;

    protected override float GroundDrag => 3;

    protected override Landmark Landmark => BottleKiln.Tower;

    protected override PropKit Props => PropKit.Yard;

    /// <summary>
    /// Takes the usual pile, made of pallets, and replaces only its sound, the colours of its
    /// pieces and its dust, so that it breaks like the brick walls do.
    /// </summary>
    protected override Backstop Backstop =>
        Pile(Pallets, 1) with
        {
            Sound = ClipType.wallBricks1,
            Pieces = [Burnt, Clay, Palette.Sand],
            Dust = 30,
        };

    /// <summary>
    /// The measures follow the Pallet mesh, which is 3 m wide, 2.2 m deep and just under 2.3 m
    /// high. Change them together with the mesh.
    /// </summary>
    private static Heap Pallets => new(static _ => Pallet, new(3, 2.4f, 2.2f), 14) { Foot = 0 };

    /// <summary>
    /// Returns a changed copy, so the shared look from RampLooks keeps its own gap colour for other
    /// courses.
    /// </summary>
    private static CourseLook LipLikeDeck(CourseLook look) => look with { LipGap = look.Deck };

    /// <summary>
    /// The uneven part is multiplied by Beside, so where that is zero only Rise is left and the
    /// ground stays even across the course.
    /// </summary>
    private static float HeightAt(float x, float z) => Beside(x, 66, 50) * (2 + 9 * Relief.Rough(x * 0.02f, z * 0.02f, 141)) + Rise(z);

    /// <summary>
    /// The border at 17 m is the same as that of the tiles, beds and kerb in Yard. If only one of
    /// them moved, a strip of the wrong colour would show beside the kerb.
    /// </summary>
    private static Color Ground(Vector3 at) =>
        Math.Abs(at.X) > 17 ? Landscape.Meadow(at) : Concrete;

    /// <summary>
    /// Used for the land and for the tiles of the yard, so that the two match where the cover ends.
    /// </summary>
    private static readonly Color Concrete = Color.Hex("4F86E0");

    /// <summary>A clean yard between lawns, so that things made of bricks stand out.</summary>
    private static readonly GroundCover Yard = new("brick yard", static pen =>
    {
        // The tiles end at 17 m, where the beds begin and the kerb covers the seam.
        pen.Tiles(Concrete, Color.Hex("6498EE"), 17, 4, 6);
        pen.Beds(Color.Hex("7CC44A"), 17, 31);
        pen.Kerb(Palette.White, Burnt, 17, 0.8f, 20);
        pen.Dashes(Palette.White, 6.6f, 0.7f, 6);
        pen.Arrows(Palette.Yellow, 3.4f, 1.7f, count: 3);
        pen.Tracks(Color.Hex("3F70C4"), 2, 0.35f, 1.5f, 4);
        pen.ScatterBeside(10, 8, 16, at => pen.Patch(pen.OneOf(Color.Hex("E39A6E"), Color.Hex("D98E62")), at, pen.Chance(0.8f, 2), 2));
        pen.ScatterBeside(
            12,
            7.5f,
            16,
            at => pen.Block(at, new Vector3(0.5f, 0.26f, 0.26f) * pen.Chance(1, 1.7f), pen.OneOf(Burnt, Palette.RailRed, Clay))
        );
        pen.ScatterBeside(
            6,
            19,
            30,
            at => pen.Flowers(at, 5, 1.6f, pen.OneOf(Palette.Yellow, Palette.White, Palette.Pink), Palette.ConeOrange, Palette.Leaf)
        );
    })
    { Close = static pen => Details.Grit(pen, 0, Details.HalfWidth, Palette.White, Burnt) };

    protected override void Dress(SceneBuilder s, SceneObject scenery)
    {
        Dressing.Ring(s, "brickworks", Land, scenery);
        Dressing.Wood(s, Name, Land, scenery, 400, 76);
        Dressing.Clouds(s, scenery, new Vector3(0, 0, 200));
        PutDistances(s, scenery, Signs.Distances("brickworks", 50, 500, 50, 2 * CourseHalfWidth - 2));
        // Each step makes a small group: a kiln at 40 m from the middle, two pallets nearer to the
        // road and sometimes a chimney behind the kiln. The quarter turn lays the kiln's long side
        // along the course. The pallets turn by multiples of 37 and 53 degrees, so that neighbours
        // don't look alike.
        foreach (var (i, side, z) in SidesOfCourse(10, 32))
        {
            s.Put("Kiln", Kiln, Paints.Matte, scenery, new Vector3(side * 40, 0, z), new Vector3(0, side * -90, 0));
            s.Put("Pallet", Pallet, Paints.Matte, scenery, new Vector3(side * 23, 0, z + 8), new Vector3(0, i * 37, 0), 1.5f);
            s.Put("Pallet", Pallet, Paints.Matte, scenery, new Vector3(side * 26, 0, z + 13), new Vector3(0, i * 53, 0), 1.3f);
            if (i % 4 is 0 or 3)
                s.Put("Chimney", Chimney, Paints.Matte, scenery, new Vector3(side * 56, 0, z + 15), default, 1 + i % 3 * 0.15f);
        }
        Cockpit.Build(s);
    }

    /// <summary>How steeply vehicles rise right after take-off, in metres of height for each metre ahead.</summary>
    private const float JumpSlope = 0.25f;

    /// <summary>Distance from the end of the ramp to the wall that vehicles hit as they take off, in metres.</summary>
    private const float FirstWall = 9;

    /// <summary>
    /// Distance from the wall at the ramp's end to the next one, in metres. It is negative because all other walls stand farther back, on
    /// the ramp.
    /// </summary>
    private const float WallSpacing = -20;

    protected override void BuildGoal(SceneBuilder s, SceneObject goal)
    {
        base.BuildGoal(s, goal);
        FinishField.Put(s, goal, Color.Hex("58A83C"), Color.Hex("86CC50"));
        // These walls hang below the goal, whereas the ones on the ramp get an object of their own
        // without a parent, because their distance is counted from the ramp's end and not from the
        // target.
        HangAlong(s, new(62, 46, 36, 7), static (s, stop, number) => BrickWall.Put(s, stop, number, isOnRamp: false));
        // One wall stands at the ramp's end. Later levels have more on the ramp.
        for (var i = 0; i <= LevelVersion % 3; i++)
        {
            // Gives 9, -11 and -31 for the first three walls. A wall reaches almost 2.9 m below
            // its centre, so the 3 m added to the slope's height keep its lowest bricks just clear
            // of the deck. Only the wall beyond the ramp's end is raised further, by 9 * 0.25 =
            // 2.25 m, to meet vehicles that are already rising.
            var z = FirstWall + i * WallSpacing;
            BrickWall.Put(s, s.Object("OnRamp", at: new Vector3(0, SlopeAbove(z) + 3 + Math.Max(z, 0) * JumpSlope, z)), i, isOnRamp: true);
        }
    }

    /// <summary>Closes the kiln's door with loose bricks, each of which can fall on its own.</summary>
    protected override void DressTarget(SceneBuilder s, SceneObject target)
    {
        const float size = 1.75f;
        // The parent of the door's bricks and of nothing else, because LetFall treats each of its
        // children as a brick.
        var wall = s.Object("Bricks", target, new Vector3(0, Bullseye.Middle, -1.4f));
        var view = wall.Add<ClearView>();
        view.isWholeUntilHit = true;
        // After the hit, bricks that fly close to the camera would hide the vehicle and the driver.
        view.near = 20;
        s.Object("WonByBrick").Add<WonByBrick>();
        for (var row = -5; row <= 5; row++)
        {
            for (var column = -3; column <= 3; column++)
            {
                // Shifts every odd row by half a brick. For negative rows this needs the &
                // operator: -5 & 1 is 1, while -5 % 2 is -1 and would shift the lower rows the
                // other way. The check below then cuts the grid to the round shape of the door.
                var at = new Vector3((column + (row & 1) * 0.5f) * 1.95f, row, 0) * size;
                if (at.Length() > BottleKiln.DoorRadius)
                    continue;
                // The number grows with the distance from the centre, by one for each 2.6 m, so
                // the bricks form rings around the bullseye.
                var brick = s.Put("Brick", SiteParts.Brick((int)(at.Length() / 2.6f)), Paints.Matte, wall, at, default, size);
                brick.Layer = FinishBrick.BrickLayerValue;
                // Only a zone at first, which reports what enters it but stops nothing. LetFall
                // makes it solid.
                brick.AddZone(new Vector3(1.9f, 0.95f, 1));
                var body = brick.Add<Body>();
                body.Mass = 8;
                // Without this, gravity would empty the door before anyone arrives.
                body.Kinematic = true;
                // Zones that slow time down surround the bricks and must not make them fall.
                brick.Add<FinishBrick>().ignoreLayer = Layers.Name(0);
            }
        }
        target.Get<SceneTarget>()!.OnHitEvent.Bind(wall, LetFall);
        BurstBehind.Put(s, target);
    }

    /// <summary>
    /// Needs a collider and a body on every child of the wall and fails on one that lacks either.
    /// Both changes are necessary: a freed brick that was still a zone would fall through the
    /// ground, and a solid one that was still kinematic would hang in the air like a fixed wall.
    /// </summary>
    private static void LetFall(SceneObject wall)
    {
        foreach (var brick in wall.Transform.Children)
        {
            brick.Get<Collider>()!.IsTrigger = false;
            brick.Get<Body>()!.Kinematic = false;
        }
    }

    private static Mesh Chimney =>
        ContentStore.Shared(
            "mesh brick chimney",
            static () =>
                new MeshBuilder(1410) { Variation = 0.04f }.Build(
                    "brick chimney",
                    static mesh =>
                    {
                        var sides = mesh.Coarse ? 6 : 12;
                        // Each point is a radius and a height. The shaft starts 1 m below the
                        // ground, so that no gap shows on uneven land.
                        mesh.Paint(Burnt).Lathe([new(3.4f, -1), new(3.2f, 4), new(2.5f, 5), new(1.7f, 34)], sides);
                        // The white band is about 0.1 m wider than the shaft, which has a radius
                        // of roughly 1.9 m at that height. With equal radii the two surfaces would
                        // flicker.
                        mesh.Paint(Palette.White)
                            .Lathe([new(2.05f, 26), new(1.95f, 29)], sides)
                            .Paint(Palette.Dark)
                            .Lathe([new(2.1f, 34), new(2.1f, 35.4f), new(1.2f, 35.4f)], sides);
                    }
                )
        );

    private static Mesh Kiln =>
        ContentStore.Shared(
            "mesh brick kiln",
            static () =>
                new MeshBuilder(1411) { Variation = 0.04f }.Build(
                    "brick kiln",
                    static mesh =>
                    {
                        mesh.Paint(Burnt)
                            .Box(new(0, 3, 0), new(24, 7, 11))
                            .Paint(Palette.Sand)
                            .Box(new(0, 6.7f, 0), new(24.8f, 0.7f, 11.8f))
                            .Paint(Color.Hex("7E4A44"));
                        // Two tilted plates, mirrored by the sign of side, form the roof in the
                        // colour painted last. Push and Pop keep the tilt of one plate from
                        // carrying over to the next and to the doors.
                        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                            mesh.Push().Move(0, 8.6f, side * 2.9f).Turn(side * 32, 0, 0).Box(Vector3.Zero, new(25, 0.5f, 7.4f)).Pop();
                        // From afar the doors are too small to matter, so the coarse mesh ends
                        // with the roof. In the fine one, the glow stands 0.1 m in front of its
                        // frame and is narrower, which leaves a border of 0.4 m on each side.
                        if (mesh.Coarse)
                            return;
                        // Doors with fire glowing behind them.
                        for (var i = -2; i <= 2; i++)
                            mesh.Paint(Palette.Sand)
                                .Box(new(i * 4.6f, 1.9f, -5.5f), new(3, 3.8f, 0.3f), 0.1f)
                                .Paint(Color.Hex("FFB347"))
                                .Box(new(i * 4.6f, 1.7f, -5.6f), new(2.2f, 3.2f, 0.3f), 0.1f);
                    }
                )
        );

    private static Mesh Pallet =>
        ContentStore.Shared(
            "mesh brick pallet",
            static () =>
                new MeshBuilder(1412) { Variation = 0.09f }.Build(
                    "brick pallet",
                    static mesh =>
                    {
                        mesh.Paint(Palette.WoodLight).Box(new(0, 0.15f, 0), new(3, 0.3f, 2.2f));
                        // Four layers of three stacks. Odd layers are shifted by 0.06 m so that
                        // the load looks stacked by hand, and the sum of row and column makes the
                        // sand-coloured ones run diagonally, 4 of the 12.
                        for (var row = 0; row < 4; row++)
                            for (var column = 0; column < 3; column++)
                                mesh.Paint((row + column) % 3 == 0 ? Palette.Sand : Clay)
                                    .Box(new((column - 1) * 0.95f + row % 2 * 0.06f, 0.55f + row * 0.5f, 0), new(0.9f, 0.46f, 2));
                    }
                )
        );
}
