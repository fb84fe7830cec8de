namespace GameContent;

/// <summary>A temple in the desert. Weak throws land on its stairs, where the character breaks his bones.</summary>
internal sealed class StairsPlace() : ThrowPlace("Stairs")
{
    private const float HalfWidth = 9;
    private const float StepLength = 1.25f;

    /// <summary>Number of steps at the lower end of the stairs that have no walls beside them.</summary>
    private const int OpenSteps = 12;

    /// <summary>Length of the walls beside the tomb at the end of the stairs, in metres.</summary>
    private const float WallLength = 13;

    /// <summary>Height of the walls beside the tomb, in metres.</summary>
    private const float WallHeight = 4.5f;

    private static readonly Color Sand = Color.Hex("F2A65A");
    private static readonly Color SandDark = Color.Hex("E58B45");
    private static readonly Color Stone = Color.Hex("FFE9BE");
    private static readonly Color StoneDark = Color.Hex("D2553F");

    /// <summary>Colour of every second step. It is darker than the others, so that the character stands out against the stairs.</summary>
    private static readonly Color Worn = Color.Hex("F0BE84");

    public override (float Distance, Daylight Light)[] Levels => [(74, Daylight.Afternoon), (96, Daylight.Evening), (120, Daylight.Dusk)];

    /// <summary>The weakest throw is so slow that it ends on the stairs.</summary>
    protected override float WeakestShare => 0.5f;

    /// <summary>Even a weak throw goes high above the stairs, so that the character has some height to fall from.</summary>
    protected override float WeakestLift => 5;

    // This many upgrades are needed if the character doesn't bounce off the stairs. Players who make him bounce need fewer.
    protected override int UpgradesForFirstLevel => 5;

    protected override float UpgradesPerLevel => 6;

    protected override Mesh Stand => ThrowStands.Altar;

    protected override PlacePicture Islet =>
        new(
            Sand,
            StoneDark,
            (Cactus(0), new(-0.1f, 0, 0.6f), 0.09f),
            (Cactus(1), new(0.3f, 0, -0.6f), 0.08f),
            (Column, new(-0.15f, 0, -0.5f), 0.045f)
        )
        {
            Target = (PaintedArt.Standing(PaintedArt.King(false)), 0.15f),
        };

    protected override void AddScenery(SceneBuilder s, SceneObject scenery, float distance)
    {
        var land = new Landscape
        {
            Height = static (x, z) => (Relief.Rough(x * 0.012f, z * 0.012f, 31) * 7 + 2) * Maths.Clamp01((Math.Abs(x) - 24) / 40),
            Paint = static at => Relief.At(at.X * 0.05f, at.Z * 0.02f, 17) > 0.1f ? Sand : SandDark,
            Hills = static at => Relief.At(at.X * 0.02f, at.Z * 0.02f, 17) > 0 ? Stone : StoneDark,
            From = new(-150, -150),
            To = new(150, 375),
        };
        Dressing.Ground(s, Name, land, scenery, 120);
        Dressing.Clouds(s, scenery, new Vector3(0, 0, 100), 18);
        foreach (var (x, behind, size) in (ReadOnlySpan<(float, float, float)>)[(-52, 120, 0.26f), (47, 135, 0.32f)])
            s.Put("Pyramid", DuneThings.Pyramid, Paints.Matte, scenery, new Vector3(x, -2, distance + behind), default, size)
                .WithoutShadow();
        var end = distance * 0.66f;
        AddTemple(s, scenery, end);
        LayGround(s, scenery, StuntGrounds.Avenue, end, end + 150);
        Onlookers.Line(s, scenery, 12, end, distance - 4);
        s.Object("BoneMoney", scenery).Add<BoneReward>();
        Slam.Put(s, scenery, StartHeight, end + 2);
        if (LevelSelectController.CurrentLevelIndex > 0)
            AddUrns(s, scenery, end);
        if (LevelSelectController.CurrentLevelIndex > 1)
            AddBoulders(s, scenery, end);
        var source = new ChanceSource(371);
        for (var i = 0; i < 46; i++)
        {
            var side = i % 2 * 2 - 1;
            var z = source.Range(-40f, 240f);
            var x = side * source.Range(20f, 90f);
            var rock = i % 3 == 0;
            s.Put(
                "Plant",
                rock ? Plants.Rock(i % Plants.Kinds) : Cactus(i % 2),
                Paints.Matte,
                scenery,
                new Vector3(x, land.Height(x, z) - 0.1f, z),
                new Vector3(0, i * 47, 0),
                rock ? source.Range(1.5f, 4f) : source.Range(0.9f, 1.6f)
            );
        }
        for (var i = 0; i < 5; i++)
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                s.Put("Column", Column, Paints.Matte, scenery, new Vector3(side * 15, 0, distance - 36 + i * 16));
    }

    private void AddTemple(SceneBuilder s, SceneObject scenery, float end)
    {
        var steps = (int)(end / StepLength);
        s.Put("Temple", s.Shared($"mesh temple {steps}", () => Stairs(steps, steps - OpenSteps)), Paints.Matte, scenery)
            .Add<MeshCollider>()
            .Mesh = s.Shared($"mesh temple solid {steps}", () => Stairs(steps, 0));
        s.Put("Carpet", s.Shared($"mesh temple carpet {steps}", () => Carpet(steps)), Paints.Matte, scenery).WithoutShadow();
        s.Put("Walls", s.Shared($"mesh temple walls {steps}", () =>
        {
            var mesh = new MeshBuilder(373) { Variation = 0.05f };
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            {
                for (var i = 0; i < steps - OpenSteps; i += 6)
                {
                    var height = StartHeight * (steps - i) / steps + 0.7f;
                    var middle = new Vector3(side * (HalfWidth + 0.8f), height / 2, 2 + (i + 3) * StepLength);
                    mesh.Paint(Stone).Box(middle, new(1.8f, height, StepLength * 6), 0.1f);
                    // Painted tiles on top of the walls beside the stairs.
                    for (var j = -2; j <= 2; j++)
                        mesh.Paint(j % 2 == 0 ? Palette.RailRed : Palette.SteelBlue)
                            .Box(
                                middle with
                                {
                                    Y = height - 0.45f,
                                    Z = middle.Z + j * StepLength * 1.15f,
                                },
                                new(1.94f, 0.96f, StepLength * 0.9f),
                                0.06f
                            );
                }
                mesh.Push().Move(side * 7.6f, StartHeight, 0.6f).Add(Column).Pop();
            }
            return mesh.Build("temple walls");
        }), Paints.Matte, scenery);
    }

    /// <param name="walled">
    /// Number of steps, from the top, with walls beside them. Only the visible part of these walls is built, because complete walls would
    /// take long to draw, even where other walls hide them.
    /// </param>
    private Mesh Stairs(int steps, int walled)
    {
        var mesh = new MeshBuilder(372) { Variation = 0.04f };
        mesh.Paint(Stone).Box(new(0, StartHeight / 2, -6), new(2 * HalfWidth, StartHeight, 16));
        for (var i = 0; i < steps; i++)
        {
            var height = StartHeight * (steps - i - 1) / steps;
            var deep = i < walled ? StartHeight / steps : height;
            if (height > 0)
                mesh.Paint(i % 2 == 0 ? Stone : Worn).Box(
                    new(0, height - deep / 2, 2 + (i + 0.5f) * StepLength),
                    new(2 * HalfWidth, deep, StepLength)
                );
        }
        return mesh.Build("temple");
    }

    /// <summary>A red carpet with golden borders down the middle, and painted tiles on both sides.</summary>
    private Mesh Carpet(int steps)
    {
        const float high = 0.05f;
        const float half = 1.5f;
        const float border = 0.3f;
        const float tile = 0.9f;
        var mesh = new MeshBuilder(382) { Variation = 0.03f };
        mesh.Paint(StuntGrounds.Wool).Box(new(0, StartHeight, -2), new(2 * half, high, 8));
        // The carpet begins behind the character.
        for (var z = -5.4f; z < 2; z += StepLength)
            Weave(StartHeight, z);
        for (var i = 0; i < steps; i++)
        {
            // The lowest step lies on the sand.
            var height = StartHeight * (steps - i - 1) / steps;
            var rise = StartHeight / steps;
            var z = 2 + (i + 0.5f) * StepLength;
            LayStrip(i % 2 == 0 ? StuntGrounds.Wool : StuntGrounds.WoolDark, 0, half);
            // Add a fine weave to the carpet, so that a step right in front of the camera isn't just one colour.
            mesh.Paint(Palette.Gold).Box(new(0, height, z - StepLength / 2 + 0.07f), new(2 * half, high * 1.3f, 0.09f));
            Weave(height, z + 0.06f);
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            {
                LayStrip(Palette.Gold, side * (half + border / 2), border / 2);
                for (var j = 0; j < 3; j++)
                    if ((i + j) % 2 == 0)
                        mesh.Paint(
                                j == 1 ? Palette.Gold
                                : i % 4 < 2 ? Palette.SteelBlue
                                : Palette.Cyan
                            )
                            .Box(new(side * (3.3f + j * 1.9f), height, z), new(tile, high, tile));
            }

            void LayStrip(Color color, float x, float halfWidth) =>
                mesh.Paint(color)
                    .Box(new(x, height, z), new(2 * halfWidth, high, StepLength))
                    .Box(new(x, height + rise / 2, z - StepLength / 2), new(2 * halfWidth, rise, high));
        }
        return mesh.Build("temple carpet");

        void Weave(float height, float z)
        {
            for (var x = -1; x <= 1; x++)
                mesh.Push()
                    .Move(x * 0.95f, height, z)
                    .Turn(0, 45, 0)
                    .Paint(Palette.Gold)
                    .Box(default, new(0.5f, high * 1.5f, 0.5f))
                    .Paint(x == 0 ? Palette.Cyan : StuntGrounds.WoolDark)
                    .Box(default, new(0.26f, high * 1.9f, 0.26f))
                    .Pop();
        }
    }

    /// <summary>Height of the step at the given z, in metres above the sand.</summary>
    private float HeightAt(float z, float end)
    {
        var steps = (int)(end / StepLength);
        return StartHeight * (steps - (int)((z - 2) / StepLength) - 1) / steps;
    }

    /// <summary>Adds urns on every fourth step of the lower stairs.</summary>
    private void AddUrns(SceneBuilder s, SceneObject scenery, float end)
    {
        var urns = s.Object("Urns", scenery);
        urns.Add<ClearView>();
        for (var row = 0; row < 5; row++)
            for (var i = -2; i <= 2; i++)
            {
                var z = end * 0.66f + row * 4 * StepLength;
                var urn = s.Put(
                    "Urn",
                    Urn(Math.Abs(i + row) % 2),
                    Paints.Matte,
                    urns,
                    new Vector3(i * 3 + row % 2 * 1.5f - 0.75f, HeightAt(z, end), z)
                );
                urn.AddSolid(new Vector3(0, 0.75f, 0), new Vector3(0.9f, 1.5f, 0.9f));
                urn.AddBody(2);
                var prop = urn.Add<KinematicRigid>();
                prop.pointsToAdd = new PointsRange(12, 18);
                prop.playSoundClips = [ClipType.universalHit2];
            }
    }

    /// <summary>Adds boulders that roll down beside the character.</summary>
    private void AddBoulders(SceneBuilder s, SceneObject scenery, float end)
    {
        const float radius = 1.7f;
        foreach (var (x, z) in (ReadOnlySpan<(float, float)>)[(-5.5f, 12), (5.5f, 20), (-3, 30)])
        {
            var boulder = s.Put(
                "Boulder",
                s.Shared(
                    "mesh temple boulder",
                    static () =>
                        new MeshBuilder(378) { Variation = 0.05f }
                            .Paint(StoneDark)
                            .Blob(default, radius, 0.03f, 2)
                            .Build("temple boulder")
                ),
                Paints.Matte,
                scenery,
                new Vector3(x, HeightAt(z, end) + radius, z)
            );
            boulder.Add<SphereCollider>().Radius = radius;
            boulder.AddBody(30, true);
            boulder.Add<RollingStone>();
        }
    }

    private static Mesh Urn(int kind) => ContentStore.Shared($"mesh temple urn {kind}", () =>
    {
        var mesh = new MeshBuilder((ulong)(379 + kind)) { Variation = 0.03f };
        Vector2[] profile = [new(0.3f, 0), new(0.55f, 0.5f), new(0.52f, 0.9f), new(0.24f, 1.25f), new(0.34f, 1.5f), new(0.01f, 1.5f)];
        return mesh.Paint(kind == 0 ? Palette.SteelBlue : Palette.RailRed)
            .Lathe(profile, 10, static (ring, _) => ring == 1 ? Palette.Gold : null)
            .Build("temple urn");
    });

    /// <summary>Adds the target: a tomb, closed with painted stones that break when a character hits them.</summary>
    protected override void AddTarget(SceneBuilder s, SceneObject goal, float size)
    {
        PaintedTarget.Put(s, goal, size, PaintedArt.King, Palette.Gold, Palette.SteelBlue, Palette.CarRed);
        Stands.Frame(s, goal, 9 * size, 13, 1, hasFaces: true);
        PropField.Build(s, goal, new Vector3(0, 0, -21), 2);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            s.Put("Column", Column, Paints.Matte, goal, new Vector3(side * 8.9f * size, 0, 0), default, 1.55f * size);
            // These walls stop a character who misses the tomb. Otherwise he could roll farther than a winner and still lose.
            s.Put("Wall", s.Shared("mesh tomb wall", Wall), Paints.Matte, goal, new Vector3(side * (9.5f * size + WallLength / 2), 0, 0))
                .AddSolid(new Vector3(0, WallHeight / 2, 0), new Vector3(WallLength, WallHeight, 1.6f));
        }
    }

    /// <summary>A wall beside the tomb, with painted tiles along its top.</summary>
    private static Mesh Wall()
    {
        var mesh = new MeshBuilder(383) { Variation = 0.05f };
        mesh.Paint(Stone)
            .Box(new(0, WallHeight / 2, 0), new(WallLength, WallHeight, 1.6f))
            .Paint(StoneDark)
            .Box(new(0, 0.4f, 0), new(WallLength, 0.8f, 2), 0.08f)
            .Box(new(0, WallHeight, 0), new(WallLength, 0.5f, 2), 0.08f);
        for (var i = 0; i < 8; i++)
            mesh.Paint(i % 2 == 0 ? Palette.SteelBlue : Palette.RailRed)
                .Box(new((i - 3.5f) * WallLength / 8, WallHeight - 1.1f, -0.82f), new(1.2f, 1.1f, 0.1f));
        return mesh.Build("tomb wall");
    }

    /// <summary>
    /// The object that hits the character (a boot, for example) hangs in the air beside him. It hangs this much lower here than in other
    /// places, in metres, so that all of it is in the frame.
    /// </summary>
    private const float StrikerDrop = 0.72f;

    /// <summary>
    /// The object that hits the character is smaller here than in other places, because the X-ray figure with the broken bones is
    /// shown beside it.
    /// </summary>
    private const float StrikerScale = 0.82f;

    protected override void AddOpening(SceneBuilder s, Vector3 back)
    {
        var striker =
            Striker.Put(s, back - StrikerDrop * Vector3.UnitY, Striker.FromSide, StrikerArt.Boot, StrikerArt.Hammer, StrikerArt.Ball);
        striker.Transform.LocalScale = new Vector3(StrikerScale);
    }

    private static Mesh Column => ContentStore.Shared("mesh temple column", static () =>
    {
        var mesh = new MeshBuilder(374) { Variation = 0.04f };
        mesh.Paint(StoneDark).Box(new(0, 0.4f, 0), new(2, 0.8f, 2), 0.1f).Box(new(0, 7.6f, 0), new(2, 0.8f, 2), 0.1f);
        return mesh.Paint(Stone).Cylinder(new(0, 0.8f, 0), 0.75f, 6.4f, 10, 0.62f).Build("temple column");
    });

    private static Mesh Cactus(int kind) => ContentStore.Shared($"mesh cactus {kind}", () =>
    {
        var mesh = new MeshBuilder((ulong)(375 + kind)) { Variation = 0.05f }.Paint("3F9E57");
        mesh.Cylinder(default, 0.42f, 3.6f, 8, 0.36f).Blob(new(0, 3.6f, 0), 0.37f, 0);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            var elbow = side * (0.95f + kind * 0.15f);
            var low = 1.2f + (side > 0 ? 0.5f : 0) + kind * 0.3f;
            mesh.Rod(new(0, low, 0), new(elbow, low + 0.15f, 0), 0.24f, 7)
                .Blob(new(elbow, low + 0.15f, 0), 0.26f, 0)
                .Rod(new(elbow, low + 0.15f, 0), new(elbow, low + 1.35f, 0), 0.25f, 7, 0.2f)
                .Blob(new(elbow, low + 1.35f, 0), 0.21f, 0);
        }
        return mesh.Paint(Palette.Pink).Blob(new(0, 3.98f, 0), 0.16f, 0, 0).Build("cactus");
    });
}
