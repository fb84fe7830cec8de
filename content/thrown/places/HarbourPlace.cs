/*
 * Builds the harbour level: ThrowPlace gets its settings from the overridden properties and its
 * scene from AddScenery, AddTarget and AddOpening. The course runs from the lighthouse at the
 * origin along positive z, and the distance passed to AddScenery decides where the rafts, the
 * floating lines and the gangway's shore go, while islands and boats have fixed places. AddScenery
 * hands the decorations to AddFeast and the sea to AddWater, which in turn adds the sharks. Two
 * values tie separate methods together: GangwayLength places both the springboard at the ship and
 * the shore given to AddWater, and StartHeight is also the top of the lighthouse mesh.
 */
namespace GameContent;

/// <summary>
/// The level at the harbour: the character is thrown from a lighthouse toward the villain's ship. Weak throws end in the water.
/// </summary>
internal sealed class HarbourPlace() : ThrowPlace("Harbour")
{
    /// <summary>
    /// Height of the deck in the galleon's own units, before scaling. Children of the scaled ship
    /// use it directly; children of the goal must multiply it by the size.
    /// </summary>
    private const float Deck = SeaThings.GalleonDeck;

    /// <summary>Length of the gangway in front of the ship, in metres.</summary>
    private const float GangwayLength = 12;

    /// <summary>
    /// Each level is 22 metres farther than the one before.
    /// </summary>
    public override (float Distance, Daylight Light)[] Levels => [(70, Daylight.Morning), (92, Daylight.Evening), (114, Daylight.Dusk)];

    protected override float UpgradesPerLevel => 4.5f;

    /// <summary>
    /// Lighthouse() ends its outline at this height, above rings with fixed heights up to 16. It
    /// must stay above 16.7, or the ring at StartHeight - 0.7 would drop below the one before it
    /// and fold the wall.
    /// </summary>
    public override float StartHeight => 18;

    protected override float[] Slopes => [0.22f, 0.04f, 0.5f];

    protected override float WeakestShare => 0.35f;

    protected override int UpgradesForFirstLevel => 4;

    protected override string HitText => "on_board";

    /// <summary>The solid ground is the sea floor, far below the surface.</summary>
    protected override float GroundHeight => -12;

    protected override Mesh Stand => ThrowStands.Barrel;

    protected override bool StandDrops => true;

    protected override PlacePicture Islet =>
        new(
            Palette.Water,
            Palette.Sand,
            (SeaThings.SailBoat(0), new(0, 0, 0.5f), 0.07f),
            (SeaThings.Buoy, new(0.1f, 0, -0.5f), 0.1f),
            (SeaThings.Palm(0), new(-0.5f, 0, 0.5f), 0.08f)
        )
        {
            Target = (SeaThings.Galleon, 0.03f),
        };

    protected override void AddScenery(SceneBuilder s, SceneObject scenery, float distance)
    {
        // The height function is constant, so this land is flat and lies 9 metres down, under the
        // water.
        var coast = new Landscape { Height = static (_, _) => -9, From = new(-420, -420), To = new(420, 700) };
        s.Put("Coast", s.Shared("mesh harbour coast", () => coast.Ring("harbour coast", 200)), Paints.Matte, scenery).WithoutShadow();
        // The shore function describes the lighthouse island, with the same kind 3, radius 15 and
        // centre (0, -5) as the "Island" placed below. Subtracting the centre turns a sea position
        // into one relative to that island, so move or resize both together.
        foreach (
            var piece in s.Shared(
                "mesh harbour sea",
                static () =>
                    new SeaSurface(static at => SeaThings.ShoreOf(3, 15, at - new Vector2(0, -5))).Build("harbour sea", 70, -70, 260)
            )
        )
            s.Put("Water", piece, Paints.Sea, scenery).WithoutShadow();
        Dressing.Clouds(s, scenery, new Vector3(0, 0, 100));
        Dressing.Birds(s, scenery, (0, 22, 60, 26), (-16, 18, 110, 22));
        // The gangway belongs to the scaled ship, so its length in the scene grows with the size.
        // With a distance of 92 and a size of 1.5, the shore would be at 92 - 12 * 1.5 = 74.
        AddWater(s, scenery, distance - GangwayLength * SizeAt(distance));
        s.Put("Island", SeaThings.Island(3, 15, 3), Paints.Matte, scenery, new Vector3(0, 0, -5));
        s.Put("Light", s.Shared("mesh throw lighthouse", Lighthouse), Paints.Matte, scenery).Add<DroppingStand>();
        // The walls collide through an object of their own, which has no DroppingStand, but use
        // the same shared mesh as the visible lighthouse.
        s.Object("LightWalls", scenery).Add<MeshCollider>().Mesh = s.Shared("mesh throw lighthouse", Lighthouse);
        foreach (
            var (kind, x, z, radius) in (ReadOnlySpan<(int, float, float, float)>)
                [(1, -48, 70, 14), (2, 52, 120, 18), (4, -64, 160, 20), (5, 44, 30, 10)]
        )
        {
            var island = s.Put("Island", SeaThings.Island(kind, radius, radius * 0.2f), Paints.Matte, scenery, new Vector3(x, 0, z));
            // Steps of 1.6 radians, about 92 degrees, spread four palms almost evenly around the
            // island's middle. They are children of the island, so their positions are relative to
            // it: with radius 20 they stand 7 metres out and 2.2 metres up.
            for (var i = 0; i < 4; i++)
                s.Put(
                    "Palm",
                    SeaThings.Palm(i % 3),
                    Paints.Airy,
                    island,
                    new Vector3(MathF.Cos(i * 1.6f) * radius * 0.35f, radius * 0.11f, MathF.Sin(i * 1.6f) * radius * 0.35f),
                    new Vector3(0, i * 73, 0),
                    1.2f
                );
        }
        AddFeast(s, scenery, distance);
        // The sign alternates between -1 and 1 while the offset grows, so x runs -16, 20, -24, 28,
        // -32, 36 and z runs from 18 to 128. The middle of the course stays free.
        for (var i = 0; i < 6; i++)
            s.Put(
                "Boat",
                SeaThings.SailBoat(i),
                Paints.Floating,
                scenery,
                new Vector3((i % 2 * 2 - 1) * (16 + i * 4), 0, 18 + i * 22),
                new Vector3(0, i * 71, 0),
                1.1f
            );
    }

    /// <summary>Adds festive decorations on the sea: spectators on rafts, swimming toys and balloons.</summary>
    private static void AddFeast(SceneBuilder s, SceneObject scenery, float distance)
    {
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            // The side mirrors both position and rotation, so the two rafts face each other across
            // the course.
            var raft = s.Put(
                    "Raft",
                    s.Shared("mesh harbour raft", Raft),
                    Paints.Matte,
                    scenery,
                    new Vector3(side * 17, 0, distance - 14),
                    new Vector3(0, side * 90, 0)
                )
                .WithoutShadow();
            // The stand is a child of the raft and turns with it. (side + 1) / 2 maps -1 and 1 to
            // the variants 0 and 1.
            Stands.Put(s, raft, new Vector3(0, 0.5f, 0), 0, (side + 1) / 2, solid: false).WithoutShadow();
        }
        // The distance is part of the key because the mesh depends on it; with one key for all
        // levels, a line of the wrong length could be reused.
        s.Put(
            "Line",
            s.Shared($"mesh harbour line {distance}", () => Line(distance - 2 * GangwayLength)),
            Paints.Gloss,
            scenery
        ).WithoutShadow();
        foreach (var (x, z, turn) in (ReadOnlySpan<(float, float, float)>)[(-8, 24, 130), (-13, 40, 150), (13, 74, 230)])
            s.Put("Duck", SplashThings.Duck, Paints.Floating, scenery, new Vector3(x, 0, z), new Vector3(0, turn, 0), 2.2f);
        Dressing.Balloons(s, scenery, (-40, 30, distance + 40, 1.1f), (48, 34, distance + 50, 1.2f));
    }

    private static Mesh Raft() =>
        new MeshBuilder(975) { Variation = 0.05f }
            .Paint(Palette.WoodLight)
            .Box(new(0, 0.2f, 2.5f), new(Stands.Length + 1, 0.6f, 8), 0.1f)
            .Build("harbour raft");

    /// <summary>Lines of floating balls on both sides of the course, like the lane ropes in a swimming pool.</summary>
    private static Mesh Line(float to)
    {
        const float pitch = 3.2f;
        Color[] colors = [Palette.RailRed, Palette.White, Palette.Yellow];
        var mesh = new MeshBuilder(976) { Variation = 0 };
        // Both balls of a pair share a colour, and the colours repeat after three pairs. At a
        // distance of 92 the end is 68, which gives 17 pairs, the last at z = 65.2.
        for (var (i, z) = (0, 14f); z < to; i++, z += pitch)
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                mesh.Paint(colors[i % colors.Length]).Blob(new(side * 5.5f, 0.15f, z), 0.5f, 0, 1);
        return mesh.Build("harbour line");
    }

    /// <summary>Adds the sea. A run ends with a splash when the character falls into it.</summary>
    /// <param name="shore">Where the gangway begins.</param>
    private static void AddWater(SceneBuilder s, SceneObject scenery, float shore)
    {
        var sea = s.Object("Sea", scenery, new Vector3(0, 0, 200));
        sea.Layer = Layers.Index("Water");
        // The zone is 10 metres high around y = -5.2, so it reaches from -10.2 to -0.2. Its top is
        // just below the water level, and its bottom is above GroundHeight, so a falling character
        // enters it before reaching the ground.
        sea.AddZone(new Vector3(0, -5.2f, 0), new Vector3(2000, 10, 2000));
        sea.Add<TriggerReset>().particleWater = true;
        AddSharks(s, BayCourse.AddFlotsam(s, sea).things);
        sea.Add<Swimmer>();
        // This shark starts 20 metres down, deeper than the coast mesh, so it is out of sight at
        // first.
        s.Put("Ridden", s.Shared("mesh shark", Shark), Paints.Gloss, scenery, new Vector3(0, -20, 0), default, 0.85f).Add<SharkRide>();
        SkippingStone.Put(s, scenery, shore);
    }

    /// <summary>Adds sharks that circle around a fallen character, far enough out to stay clear of the camera.</summary>
    private static void AddSharks(SceneBuilder s, SceneObject flotsam)
    {
        // The clip below finds this object by its name, so both names must match.
        var round = s.Object("Sharks", flotsam);
        for (var i = 0; i < 3; i++)
        {
            // Shark i sits at an angle of i * 120 degrees and is turned 90 degrees further, along
            // the circle. That is also the direction in which the clip turns the group, so the
            // sharks swim nose first.
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 3);
            s.Put(
                "Shark",
                s.Shared("mesh shark", Shark),
                Paints.Gloss,
                round,
                new Vector3(sin, 0, cos) * (7.4f + i * 0.3f),
                new Vector3(0, i * 120 + 90, 0),
                1.2f
            );
        }
        // One round takes 9 seconds. Steps of 120 degrees keep the direction clear, as 0 and 360
        // degrees are the same orientation, and for that reason the loop also restarts without a
        // jump.
        flotsam
            .Add<ClipPlayer>()
            .AddClip(
                new AnimationClip("Circle", ClipWrap.Loop).Turn(
                    "Sharks",
                    (0, default),
                    (3, new Vector3(0, 120, 0)),
                    (6, new Vector3(0, 240, 0)),
                    (9, new Vector3(0, 360, 0))
                )
            );
    }

    /// <summary>A shark that swims half out of the water.</summary>
    private static Mesh Shark()
    {
        var mesh = new MeshBuilder(973) { Variation = 0.02f };
        mesh.Paint(Color.Hex("5C86C8")).Blob(new(0, -0.1f, 0.2f), new Vector3(0.62f, 0.5f, 1.5f), 0, 2);
        // Push and Pop keep the tilt of the snout from affecting the parts that follow.
        mesh.Push().Move(0, 0.3f, 1.45f).Turn(-24, 0, 0).Blob(default, new Vector3(0.56f, 0.3f, 0.85f), 0, 2).Pop();
        mesh.Paint(Palette.CarRed).Blob(new(0, 0.02f, 1.5f), new Vector3(0.46f, 0.26f, 0.6f), 0);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            mesh.Paint(Palette.White)
                .Blob(new(side * 0.42f, 0.56f, 1.5f), 0.2f, 0)
                .Paint(Palette.Dark)
                .Blob(new(side * 0.5f, 0.6f, 1.63f), 0.1f, 0)
                .Paint(Palette.White);
            // Four teeth per side run outward and back along the jaw, from z = 2.1 to 1.5. The
            // half turn makes the cones point down.
            for (var i = 0; i < 4; i++)
                mesh.Push()
                    .Move(side * (0.12f + i * 0.11f), 0.27f - i * 0.02f, 2.1f - i * 0.2f)
                    .Turn(180, 0, 0)
                    .Cone(default, 0.08f, 0.24f, 4)
                    .Pop();
        }
        mesh.Paint(Color.Hex("3F68AC"));
        Vector3 front = new(0, -0.3f, 0.8f);
        Vector3 back = new(0, -0.3f, -0.55f);
        Vector3 top = new(0, 1.15f, -0.6f);
        // Each side of the fin is two triangles that meet in a ridge at its widest point. The base
        // has no face, as it lies inside the body at y = -0.3.
        foreach (var side in (ReadOnlySpan<float>)[-0.14f, 0.14f])
            mesh.Face(default, front, new(side, -0.3f, 0), top).Face(default, top, new(side, -0.3f, 0), back);
        return mesh.Build("shark");
    }

    protected override void AddTarget(SceneBuilder s, SceneObject goal, float size)
    {
        var ship = s.Put("Ship", SeaThings.Galleon, Paints.Matte, goal);
        // Scales the ship with everything placed under it, including the springboard, whose
        // positions are therefore in ship units.
        ship.Transform.LocalScale = new Vector3(size);
        ship.Add<MeshCollider>().Mesh = SeaThings.Galleon;
        // A character who reaches the gangway in front of the ship is thrown over the water, onto the ship.
        Springboard.Put(
            s,
            ship,
            new Vector3(0, 0.2f, -GangwayLength),
            new Vector3(0, Deck - 0.2f, -4.3f),
            Deck + 5,
            size,
            Palette.Wood,
            Palette.White
        );
        // The mainsail stops a character who flies too high.
        s.Object("Sail", goal, new Vector3(0, Deck + 7, 3.4f) * size).Add<BoxCollider>().Size = new Vector3(13, 14, 0.5f) * size;
        // The villain hangs on the unscaled goal, so the deck height and the extents are
        // multiplied by the size here.
        ThrowTargets.AddVillain(
            s,
            goal,
            new Vector3(0, Deck * size, 0),
            new Vector3(8, 9, 6) * size,
            3 * size,
            fall: new(-1.7f, 0.5f * size, 0.6f),
            ground: [Palette.Wood, Palette.WoodLight],
            visibleScale: 1.7f,
            turn: -95
        );
    }

    /// <summary>
    /// The object that hits the character hangs this far below the character's back, in metres, so that all of it is in the frame.
    /// </summary>
    private const float StrikerDrop = 0.15f;

    protected override void AddOpening(SceneBuilder s, Vector3 back) =>
        Striker.Put(s, back - StrikerDrop * Vector3.UnitY, Striker.FromFront, StrikerArt.Fish, StrikerArt.Anchor, StrikerArt.Ball);

    private Mesh Lighthouse()
    {
        var mesh = new MeshBuilder(971) { Variation = 0.02f };
        // Points are radius and height, from the foot upward. The last two share a height while
        // the radius shrinks to almost zero, which closes the top with a flat floor to stand on.
        Vector2[] profile =
        [
            new(3.6f, 0),
            new(3.2f, 3),
            new(2.9f, 6),
            new(2.6f, 9),
            new(2.35f, 11.5f),
            new(2.1f, 14),
            new(1.95f, 16),
            new(1.9f, StartHeight - 0.7f),
            new(3.4f, StartHeight - 0.5f),
            new(3.4f, StartHeight),
            new(0.01f, StartHeight),
        ];
        // Eleven points give ten bands, 0 to 9. Band 9 is the floor, with planks in two
        // alternating woods; 18 sides, an even number, let the pattern close without two equal
        // neighbours. Bands 7 and 8, the underside and rim of the platform, are yellow, and 0 to 6
        // alternate from red to white, ending in red. Adding or removing a point shifts these
        // numbers.
        return mesh.Lathe(
                profile,
                18,
                static (ring, side) =>
                    ring == 9
                        ? side % 2 == 0
                            ? Palette.Wood
                            : Palette.WoodLight
                        : ring > 6
                            ? Palette.Yellow
                            : ring % 2 == 0
                                ? Palette.RailRed
                                : Palette.White
            )
            .Build("throw lighthouse");
    }
}
