/*
 * Builds the scene of a race: the section templates, the finish, the land before the start and the
 * far landscape. Build is the entry point. It makes one inactive ChunkType for each entry of
 * TrackKinds.All, enters pairs of them and the finish in the track controller, and then adds the
 * scenery that stands still. AddKind connects a section's objects to its PieceLength, which may
 * later stretch the section. Meshes come from ContentStore.Shared under text keys, so two
 * different shapes must not use the same key. X runs along the track, y is height, and z crosses
 * the road around TrackKind.Middle.
 */
namespace GameContent;

/// <summary>The track of the race: its kinds of ground, the land before the start, the finish, and the landscape behind.</summary>
internal static class RaceTrack
{
    /// <summary>
    /// PlatformColors needs an entry for each platform, because the finish mesh picks the kerb
    /// colour by the platform's index.
    /// </summary>
    private const int PlatformCount = 6;
    private const float PlatformLength = 6;

    /// <summary>
    /// Each platform has a marker, which is this far behind the platform, in metres. The race controller begins to brake the winner 10
    /// metres before the marker. He needs `RaceVehicles.Speed / 3` metres to stop, so he stops on the platform.
    /// </summary>
    private const float StopOffset = 10 - RaceVehicles.Speed / 3;

    /// <summary>Distance of the first platform from the finish line, in metres.</summary>
    private const float FirstPlatform = 13;

    /// <summary>
    /// Additional factor for the speed of vehicles on ground that doesn't suit them. A player who stays in the wrong vehicle
    /// loses the race. Switching late once doesn't matter.
    /// </summary>
    private const float WrongVehicleFactor = 0.6f;

    /// <summary>
    /// Both lengths are multiples of 3, the column width in TrackKind.Land: 60 gives 20 columns and
    /// 222 gives 74. With another length the last column would run past the wall that closes the
    /// end of the land.
    /// </summary>
    private const float StartLength = 60;
    private const float FinishLength = 222;

    private static readonly Color Tar = Color.Hex("7060C8");
    private static readonly Color TarLight = Color.Lerp(Tar, Color.White, 0.16f);
    private static readonly Color[] PlatformColors =
    [
        Palette.Cyan,
        Palette.Green,
        Palette.Yellow,
        Palette.ConeOrange,
        Palette.RailRed,
        Palette.Pink,
    ];

    public static void Build(SceneBuilder s, ChunkTypeController track)
    {
        // The result has the same order as TrackKinds.All, so an index in one array is valid in
        // the other. The pairs below depend on this.
        var kinds = Array.ConvertAll(TrackKinds.All, kind => AddKind(s, track.Object, kind));
        // Enters each pair of kinds within a place once, with the later kind as chunk1. A place
        // with kinds a, b and c gives (b, a), (c, a) and (c, b). A kind that is missing from
        // TrackKinds.All would give index -1 and an exception.
        foreach (var place in TrackKinds.Places)
            for (var i = 0; i < place.Length; i++)
                foreach (var other in place[..i])
                    track.ignoreChunkPairs.Add(
                        new ChunkPair
                        {
                            chunk1 = kinds[Array.IndexOf(TrackKinds.All, place[i])],
                            chunk2 = kinds[Array.IndexOf(TrackKinds.All, other)],
                        }
                    );
        track.finishChunk = AddFinish(s);
        AddStart(s);
        AddDistance(s);
    }

    /// <summary>
    /// Builds the template of one section. What is below "Land" is stretched with it when
    /// PieceLength scales the ground. What is directly below the root keeps its shape, and
    /// PieceLength replaces its mesh or moves it instead.
    /// </summary>
    private static ChunkType AddKind(SceneBuilder s, SceneObject parent, TrackKind kind)
    {
        var root = s.Object(kind.Name, parent);
        var chunk = root.Add<ChunkType>();
        chunk.dontUseAsFirst = kind.NotFirst;
        var length = root.Add<PieceLength>();
        var land = s.Object("Land", root);
        chunk.startAnchor = s.Object("Start", root).Transform;
        // The end anchor belongs to the land, so it moves along when the ground is stretched: a
        // scale of 1.5 takes it from 36 to 54 metres.
        chunk.endAnchor = s.Object("End", land, new Vector3(TrackKind.UsualLength, 0, 0)).Transform;
        chunk.vehicleParams = [.. Params(kind)];
        s.Put("Ground", kind.Ground, Paints.Matte, land);
        // PieceLength looks up the kind by this index to make the longer scenery, so the index
        // must refer to TrackKinds.All.
        length.kind = Array.IndexOf(TrackKinds.All, kind);
        length.ground = land.Transform;
        length.scenery = s.Put("Scenery", kind.Scenery, Paints.Matte, root).Get<MeshRenderer>()!;
        if (kind.HasFans)
            length.fans = s.Put("Fans", TrackKind.Fans(TrackKind.UsualLength), Paints.Crowd, root).WithoutShadow().Get<MeshRenderer>();
        // Extras hang on the root, not on the land. PieceLength multiplies their x by the scale,
        // so they keep their relative place without being stretched.
        foreach (var (thing, at, size) in kind.Extras)
            chunk.randomEnableObjects.Add(s.Put("Extra", thing(), Paints.Matte, root, at, size: size));
        // Only null means that there is no water. A height of 0 still adds a surface.
        if (kind.Water is { } height)
            s.Put("Water", Water, Paints.Water, land, new Vector3(0, height, 0));
        AddDust(s, root, kind);
        root.SetActive(false);
        return chunk;
    }

    /// <summary>
    /// Yields one entry for each vehicle family. The suitable family gets factor 1 and its own
    /// heights. Others get the values from kind.Others, or the rest values if they aren't listed,
    /// and are slowed further by WrongVehicleFactor: the default rest speed gives 0.55 * 0.6 =
    /// 0.33.
    /// </summary>
    private static IEnumerable<VehicleChunkParams> Params(TrackKind kind)
    {
        foreach (var family in TrackKinds.Families)
        {
            var speed = kind.RestSpeed;
            var height = kind.RestHeight;
            // Families are compared by reference, so a kind must use the very arrays from
            // TrackKinds.Families; a copy with equal content wouldn't match. There is no break, so
            // the last matching entry wins.
            foreach (var other in kind.Others)
                if (other.Family == family)
                {
                    speed = other.Speed;
                    height = other.Height;
                }
            var isBest = family == kind.Best;
            // The family's first vehicle takes the first height, and the other vehicles take the
            // remaining heights in the same order. If BestHeights has a single value, the list of
            // alternative heights is empty. BestHeights itself must not be empty.
            yield return new VehicleChunkParams
            {
                carType = family[0],
                alternativeCarTypes = [.. family[1..]],
                alternativeCarHeight = isBest ? kind.BestHeights[1..] : [],
                speedMultiplier = isBest ? 1 : speed * WrongVehicleFactor,
                targetHeight = isBest ? kind.BestHeights[0] : height,
            };
        }
    }

    private static Mesh Water => ContentStore.Shared("mesh race water", static () =>
    {
        var mesh = new MeshBuilder(701) { Variation = 0.03f };
        // Nine columns of 4 metres fill the usual length of 36, and 18 rows of 5 metres reach from
        // z = -44 to 46, the same width as the land. The surface lies at y = 0, so one mesh serves
        // every water height.
        for (var x = 0f; x < TrackKind.UsualLength; x += 4)
            for (var z = -44f; z < 46; z += 5)
                mesh.Paint(Color.Lerp(Palette.Water, Color.Hex("2FA0D8"), Maths.Clamp01(z / 40)))
                    .Quad(new(x, 0, z), new(x, 0, z + 5), new(x + 4, 0, z + 5), new(x + 4, 0, z));
        return mesh.Build("race water");
    });

    private static void AddDust(SceneBuilder s, SceneObject root, TrackKind kind)
    {
        var dust = s.Object("Dust", root, euler: new Vector3(-35, -90, 0)).Add<ParticleSystem>();
        dust.Look = new ParticleLook
        {
            Life = (0.5f, 1),
            Speed = (1.5f, 4),
            Size = (0.5f, 1.1f),
            SizeOverLife = Curve.Line(0, 0.5f, 1, 1.5f),
            ColorOverLife = new ColorGradient((0, Color.White.WithAlpha(0.8f)), (1, Color.White.WithAlpha(0))),
            Gravity = 0.25f,
            Angle = 22,
            Radius = 0.3f,
        };
        dust.SharedMaterial = VehicleMaterials.Smoke;
        dust.StartColor = kind.Dust;
        // Particles live for at most one second, so about 34 exist at a time, well below the
        // capacity.
        dust.Rate = 34;
        dust.Capacity = 60;
        dust.PlayOnActivation = false;
        var wheel = dust.Object.Add<ChunkParticles>();
        wheel.wheelIndex = 0;
        // On water, snow and mud every vehicle raises dust or spray, whatever its speed.
        wheel.useSpeedMultiplier = kind.Water is null && kind != TrackKinds.Snowfield && kind != TrackKinds.Mud;
    }

    /// <summary>
    /// Adds the finish: a gate, and behind it platforms in different colours. The more often a winner has switched vehicles at the perfect
    /// time, the farther he gets.
    /// </summary>
    private static ChunkFinish AddFinish(SceneBuilder s)
    {
        var root = s.Object("Finish");
        var finish = root.Add<ChunkFinish>();
        s.Put(
            "Ground",
            TrackKind.Land("finish", 0, FinishLength, static (x, z) => TrackKind.Hills(x, z), Landscape.Meadow, Color.Hex("A9744A")),
            Paints.Matte,
            root
        );
        s.Put("Lanes", Lanes, Paints.Matte, root);
        // Fans leaves the last 2 metres of its length free, so these spectators stand between x =
        // 3 and 8, before the first platform begins at 10.
        s.Put("Fans", TrackKind.Fans(FirstPlatform - PlatformLength / 2), Paints.Crowd, root).WithoutShadow();
        // These are only markers without a mesh. The visible platforms are part of the Lanes mesh
        // and are placed with the same constants, so both must change together.
        finish.platforms = new Transform[PlatformCount];
        for (var i = 0; i < PlatformCount; i++)
            finish.platforms[i] = s.Object("Platform", root, new Vector3(FirstPlatform + i * PlatformLength + StopOffset, 0, 0)).Transform;
        // Two flags for each platform, 3 metres apart, from x = 9 to x = 42.
        finish.flagAnims = new AnimatedObject[PlatformCount * 2];
        for (var i = 0; i < finish.flagAnims.Length; i++)
            finish.flagAnims[i] = AddFlag(s, root, i);
        // A step of four flags is two platforms, so flags 0, 4 and 8 each set off a cannon.
        for (var i = 0; i < finish.flagAnims.Length; i += 4)
            AddCannon(s, root, finish.flagAnims[i]);
        for (var i = 0; i < 3; i++)
            Stands.Put(s, root, new Vector3(16 + i * 25, 0.3f, 10.5f), 0, i);
        return finish;
    }

    private static AnimatedObject AddFlag(SceneBuilder s, SceneObject root, int number)
    {
        var flag = s.Put(
            "Flag",
            Things.Flag(number),
            Paints.Matte,
            root,
            new Vector3(FirstPlatform - 4 + number * PlatformLength / 2, 0, 7.6f)
        );
        var rise = flag.Add<AnimatedObject>();
        rise.animDuration = 0.5f;
        rise.useScale = true;
        // The flag shoots up to 1.55 times its size and settles at 1.35. The last key lies at 0.5,
        // the same value as animDuration.
        rise.scaleCurve = Curve.Flat((0, 0.45f), (0.3f, 1.55f), (0.5f, 1.35f));
        return rise;
    }

    /// <summary>Adds a confetti cannon that fires behind the winner when a flag rises.</summary>
    private static void AddCannon(SceneBuilder s, SceneObject root, AnimatedObject flag)
    {
        // Flag and cannon have the same parent, so the flag's local position can be reused. It is
        // a copy; the flag itself doesn't move.
        var at = flag.Transform.LocalPosition with { Z = TrackKind.Middle + 6.5f };
        var cannon = PartyLooks.ConfettiCannon(s.Object("Cannon", root, at + new Vector3(7, 0, 0), new Vector3(-80, 0, 0)), 320);
        flag.OnAnimationStartEvent.Bind(cannon, static c => c.Play());
    }

    /// <summary>
    /// The road in one mesh, without gaps: plain lanes from 0 to 10, six platforms from 10 to 46,
    /// then plain lanes to the end of the land.
    /// </summary>
    private static Mesh Lanes => ContentStore.Shared("mesh race finish", static () =>
    {
        var mesh = new MeshBuilder(702) { Variation = 0.02f };
        AddLanes(mesh, 0, FirstPlatform - PlatformLength / 2);
        AddGate(mesh, 0.6f);
        for (var i = 0; i < PlatformCount; i++)
        {
            var x = FirstPlatform + i * PlatformLength;
            // Boxes are given by centre and size, so platform 0 at x = 13 covers 10 to 16. Its top
            // is at 0.09, just below the number at 0.11.
            mesh.Paint(i % 2 == 0 ? Tar : TarLight).Box(new(x, 0, TrackKind.Middle), new(PlatformLength, 0.18f, 9));
            // Only the kerbs have the platform's colour. Fully coloured platforms would outshine the winner, and a coloured bar across the
            // road would look like an obstacle.
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                mesh.Paint(PlatformColors[i]).Box(
                    new(x, 0.06f, TrackKind.Middle + side * 4.6f),
                    new(PlatformLength - 0.15f, 0.26f, 0.7f),
                    0.05f
                );
            // The platform's number lies on the road beside the winner and can be read from behind him.
            mesh.Paint(Palette.White).Push().Move(x, 0.11f, 3.9f).Turn(0, 90, 0).Scale(0.6f);
            Signs.AddNumber(mesh, i + 1, Vector3.Zero, 0.05f);
            // Without this, everything added later would be turned and shrunk like the number.
            mesh.Pop();
        }
        AddLanes(mesh, FirstPlatform + (PlatformCount - 0.5f) * PlatformLength, FinishLength);
        Plant(mesh, FinishLength);
        return mesh.Build("race finish");
    });

    /// <summary>
    /// Plants the stretch from x = 0 to the given length. A caller with land elsewhere must move
    /// the mesh builder first, as AddStart does. Passing Palette.GrassDark makes AddTufts add
    /// meadow patches too.
    /// </summary>
    private static void Plant(MeshBuilder mesh, float length)
    {
        TrackKind.AddTufts(mesh, Palette.GrassDark, length, static (_, _) => 0);
        for (var x = 4f; x < length; x += 9)
            mesh.Push().Move(x, 0, -8 - x % 7).Turn(0, x * 13, 0).Add(Plants.Bush((int)x % 3)).Pop();
    }

    /// <summary>
    /// Adds road strips in alternating shades and three white lines. The stretch must be longer
    /// than 1.5 metres, otherwise the number of strips rounds to zero.
    /// </summary>
    private static void AddLanes(MeshBuilder mesh, float from, float to)
    {
        var middle = TrackKind.Middle;
        // Adjusts the strip width so that a whole number fits: 10 metres give 3 strips of 3.33
        // metres, 60 give 20 strips of 3.
        var spacing = (to - from) / MathF.Round((to - from) / 3);
        for (var (i, x) = (0, from + spacing / 2); x < to; i++, x += spacing)
            mesh.Paint(i % 2 == 0 ? Tar : TarLight).Box(new(x, 0.01f, middle), new(spacing, 0.14f, 9));
        mesh.Paint(Palette.White);
        // The lines reach up to 0.10 and the road only to 0.08, so they stay visible.
        foreach (var side in (ReadOnlySpan<float>)[-4.3f, 0, 4.3f])
            mesh.Box(new((from + to) / 2, 0.09f, middle + side), new(to - from, 0.02f, 0.16f));
    }

    private static void AddGate(MeshBuilder mesh, float x)
    {
        const float height = 7;
        // The board is 10.4 metres wide, which the loop below fills with 10 squares of 1.04.
        // Change these numbers together.
        var near = TrackKind.Middle - 5.2f;
        var far = TrackKind.Middle + 5.2f;
        AddGrid(mesh, x);
        // The gate has only one post, on the far side. One on the near side would hide the winner.
        mesh.Paint(Palette.RailRed)
            .Box(new(x, height / 2 + 1, far), new(0.8f, height + 2, 0.8f), 0.12f)
            .Rod(new(x, 3.4f, far), new(x, height - 0.2f, far - 3.4f), 0.2f, 6);
        for (var i = 0; i < 10; i++)
            for (var j = 0; j < 2; j++)
                mesh.Paint((i + j) % 2 == 0 ? Palette.Dark : Palette.White)
                    .Box(new(x, height + 0.2f + j * 0.8f, near + (i + 0.5f) * 1.04f), new(0.5f, 0.8f, 1.04f));
    }

    /// <summary>A checkered line across the road.</summary>
    private static void AddGrid(MeshBuilder mesh, float x)
    {
        // Eight squares of 1.05 metres make 8.4, which just fits between the white lines at the
        // road's edges. Their top at 0.12 lies above the middle line.
        for (var i = 0; i < 8; i++)
            for (var j = 0; j < 2; j++)
                mesh.Paint((i + j) % 2 == 0 ? Palette.Dark : Palette.White)
                    .Box(new(x - 0.4f + j * 0.8f, 0.1f, TrackKind.Middle - 4.2f + (i + 0.5f) * 1.05f), new(0.8f, 0.04f, 1.05f));
    }

    private static void AddStart(SceneBuilder s)
    {
        // The root's x = 0 is where this land ends. Everything below is placed relative to it, so
        // the road has negative x.
        var root = s.Object("Before", at: new Vector3(-15, 0, 0));
        s.Put(
            "Ground",
            TrackKind.Land("start", -StartLength, 0, static (x, z) => TrackKind.Hills(x, z), Landscape.Meadow, Color.Hex("A9744A")),
            Paints.Matte,
            root
        );
        s.Put("Lanes", ContentStore.Shared("mesh race start", static () =>
        {
            var mesh = new MeshBuilder(703) { Variation = 0.02f };
            AddLanes(mesh, -StartLength, 0);
            AddGrid(mesh, -1);
            AddGrid(mesh, -5);
            // Plant works from 0 upwards, so its range of 0 to 60 is shifted to -60 to 0. AddLanes
            // and AddGrid take their positions directly and therefore come before the shift.
            mesh.Push().Move(-StartLength, 0, 0);
            Plant(mesh, StartLength);
            mesh.Pop();
            return mesh.Build("race start");
        }), Paints.Matte, root);
        s.Put("Fans", TrackKind.Fans(TrackKind.UsualLength), Paints.Crowd, root, new Vector3(-TrackKind.UsualLength, 0, 0)).WithoutShadow();
        // A plane beside the start shows which kind of vehicle is needed where the road ends.
        var plane = s.Object("Plane", root, new Vector3(30.5f, 7.2f, 13), new Vector3(-8, 90, -14));
        plane.Add<MeshRenderer>().Show(AirBodies.Cessna.Mesh, Paints.Gloss, Paints.Glass);
        var flight = plane.Add<Swaying>();
        flight.reach = new Vector3(1.2f, 0.5f, 0);
        flight.turn = new Vector3(3, 0, 8);
        flight.period = 4;
        Stands.Put(s, root, new Vector3(-14, 0.3f, 10.5f), 0);
    }

    /// <summary>Hills and mountains along the whole track, with clouds and balloons above.</summary>
    private static void AddDistance(SceneBuilder s)
    {
        var root = s.Object("Distance");
        s.Put("Mountains", Mountains, Paints.Matte, root);
        Dressing.Clouds(s, root, new Vector3(130, 0, 40), 30);
        Dressing.Balloons(s, root, (20, 34, 90, 1), (120, 46, 130, 1.2f), (210, 38, 100, 1));
    }

    private static Mesh Mountains => ContentStore.Shared("mesh race mountains", static () =>
    {
        const float cell = 20;
        var mesh = new MeshBuilder(704) { Variation = 0.05f };
        for (var x = -200f; x < 800; x += cell)
            for (var z = 44f; z < 420; z += cell)
            {
                // Corners depend only on x and z, so neighbouring cells get the same points and
                // the surface has no cracks.
                var a = At(x, z);
                var b = At(x, z + cell);
                var c = At(x + cell, z + cell);
                var d = At(x + cell, z);
                Face(mesh, a, b, c);
                Face(mesh, a, c, d);
            }
        return mesh.Build("race mountains");

        static Vector3 At(float x, float z)
        {
            // The rise begins at z = 60 and is complete at 360, which keeps the land near the
            // track low.
            var far = Maths.Soften((z - 60) / 300);
            // The absolute value keeps this factor at 0.6 or more, so the farthest mountains rise
            // by at least 37 metres before the small relief is added.
            var rough = 0.6f + 0.9f * Math.Abs(Relief.Rough(x * 0.006f, z * 0.006f, 41));
            return new Vector3(
                x + Relief.At(x * 0.9f, z * 0.7f, 42) * 5,
                1.5f + far * 62 * rough + 3 * Relief.At(x * 0.03f, z * 0.03f, 43),
                z
            );
        }

        static void Face(MeshBuilder mesh, Vector3 a, Vector3 b, Vector3 c)
        {
            var middle = (a + b + c) / 3;
            // 0 for level faces and 1 for vertical ones, whichever way the normal points. Between
            // heights 22 and 40 a slope of 45 degrees gives 0.29 and thus 59 % rock; from 60
            // degrees on it is all rock.
            var steep = 1 - Math.Abs(Maths.Normalise(Vector3.Cross(b - a, c - a)).Y);
            mesh.Paint(
                    middle.Y > 40 ? Palette.Snow
                    : middle.Y > 22 ? Color.Lerp(Color.Hex("9DB08A"), Palette.Rock, Maths.Clamp01(steep * 2))
                    : Landscape.Meadow(middle)
                )
                .Triangle(a, b, c);
        }
    });
}
