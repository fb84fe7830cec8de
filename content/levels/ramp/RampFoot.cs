namespace GameContent;

/// <summary>
/// The things and trees around the legs of a ramp. They are the background of the take-off, which is filmed from the front. Vehicles never
/// reach these things, so they have no colliders.
/// </summary>
internal sealed record RampFoot
{
    /// <summary>Within this distance, things are drawn with detailed meshes, in metres. Farther away, they have simple ones.</summary>
    private const float FineWithin = 75;

    private const int TreeCount = 46;
    private const int FlowerCount = 50;

    // Positions of the large things, in metres from the ramp, and their rotations in degrees. They are on the side where they stay visible
    // beside the vehicle during take-off.
    private static readonly (float X, float Z, float Turn)[] Sites = [(4.5f, -1, 35), (13, -27, -20), (7, -36, 15), (24, -50, 60)];

    /// <summary>Number of rows of the cheering crowd on the stage in front of the ramp's legs.</summary>
    private const int FanRows = 2;

    /// <summary>Distance from the end of the ramp to the crowd, in metres.</summary>
    private const float FansDistance = 0.6f;

    /// <summary>Distance between two rows of the crowd, in metres.</summary>
    private const float FanRowSpacing = 1.1f;

    /// <summary>Distance between two people in a row, in metres.</summary>
    private const float FanSpacing = 1.15f;

    /// <summary>How far the crowd's stage reaches beside the ramp, in metres. The flying vehicle doesn't hide that part.</summary>
    private const float StageOverhang = 6;

    /// <summary>
    /// Height of the crowd's stage in metres, for each level number. It is high enough that the display at the bottom of the screen doesn't
    /// cover the crowd. The height differs because the camera is closer in levels with slower vehicles.
    /// </summary>
    private static readonly Curve StageHeight = Curve.Lines(
        (1, 4),
        (2, 3.9f),
        (3, 3.1f),
        (4, 2.8f),
        (5, 2.8f),
        (6, 2.1f),
        (11, 1.7f),
        (12, 1)
    );

    /// <summary>Height of the crowd's stage in all editions except the main one, in metres.</summary>
    private const float DefaultStageHeight = 1.7f;

    private const float StageDepth = 2.3f;
    private const float StageFloor = 0.3f;

    /// <summary>Width of the light and dark strips of the cloth below the stage, in metres.</summary>
    private const float StripWidth = 1.9f;

    private const float PondDistance = 9;
    private const float PondZ = -14;

    public static RampFoot Town => new() { HasPond = true, Large = [Things.Tyres(2), Things.House(1), Things.House(0)] };

    public static RampFoot Site => new()
    {
        Large = [SiteThings.Barrier, SiteThings.Container(0), SiteThings.Digger, SiteThings.Container(1)],
        Plant = static i => i % 3 == 0 ? Plants.Round(i % 3) : i % 3 == 1 ? Plants.Bush(0) : SiteThings.Rubble(i % 3),
    };

    public static RampFoot Baths => new()
    {
        Large = [SeaThings.Umbrella(0), SeaThings.Umbrella(1), SeaThings.Umbrella(2), SeaThings.Umbrella(3)],
        Plant = static i => SeaThings.Palm(i % 3),
    };

    private float Stage => Higher + (Levels.IsProduct ? StageHeight.At(Levels.Number) : DefaultStageHeight);

    /// <summary>Large things around the ramp's legs, from the nearest to the farthest.</summary>
    public Mesh[] Large { get; init; } = [];

    /// <summary>
    /// Extra distance from the ramp's end to the crowd's stage, in metres. Used for ramps that aren't built as scaffolds.
    /// </summary>
    public float Before { get; init; }

    /// <summary>
    /// Extra height of the crowd's stage in metres, for courses where the camera is low and the display at the bottom of the screen would
    /// cover the crowd.
    /// </summary>
    public float Higher { get; init; }

    public bool HasPond { get; init; }

    /// <summary>Whether flowers grow around the ramp's legs. Used for ground without grass or other cover.</summary>
    public bool HasFlowers { get; init; }

    public Func<int, Mesh> Plant { get; init; } = static i => i % 4 == 3 ? Plants.Round(i % 3) : Plants.Pine(i % 3);

    /// <param name="ground">Height of the ground at x and z.</param>
    /// <param name="half">Half the width of the ramp.</param>
    /// <param name="cloth">Colour of the cloth that hangs from the stage.</param>
    public void Build(SceneBuilder s, SceneObject parent, string place, Func<float, float, float> ground, float half, Color cloth)
    {
        s.Put(
            "RampFoot",
            s.Shared($"mesh {place} ramp foot {Standpoints.JumpSide} {Stage} {cloth}", () => DrawThings(ground, half, cloth)),
            Paints.Matte,
            parent
        );
        s.Put("RampWood", s.Shared($"mesh {place} ramp wood", () => DrawWood(ground, half)), Paints.Airy, parent);
        s.Put(
                "RampCrowd",
                s.Shared($"mesh {place} ramp crowd {Standpoints.JumpSide} {Stage}", () => DrawCrowd(ground, half)),
                Paints.Crowd,
                parent
            )
            .WithoutShadow();
        Dressing.Balloons(s, parent, (29, 36, -62, 0.75f), (27, 48, -112, 0.85f), (-34, 34, -60, 0.8f));
    }

    private Mesh DrawThings(Func<float, float, float> ground, float half, Color cloth)
    {
        var made = new MeshBuilder(871) { Variation = 0.04f, Unseen = -Vector3.UnitY }.Build(
            "ramp foot",
            mesh => AddThings(mesh, ground, half, cloth)
        );
        made.FarFrom = FineWithin;
        return made;
    }

    private void AddThings(MeshBuilder mesh, Func<float, float, float> ground, float half, Color cloth)
    {
        AddStage(mesh, ground, half, cloth);
        for (var i = 0; i < Large.Length; i++)
            Put(Large[i], -Standpoints.JumpSide * (half + Sites[i].X), Sites[i].Z, Sites[i].Turn, 1);
        for (var i = 0; i < FlowerCount && HasFlowers; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            var x = 6 + cos * (3 + i * 0.45f);
            var z = -8 + sin * (3 + i * 0.45f);
            Growth.Add(mesh, new Vector3(x, ground(x, z), z), i, isLow: true);
        }
        if (HasPond)
            AddPond(new GroundPen(mesh, 873), new Vector2(half + PondDistance, PondZ));

        void Put(Mesh thing, float x, float z, float turn, float size) =>
            mesh.Push().Move(x, ground(x, z) - thing.Bounds.Min.Y * size, z).Turn(0, turn, 0).Scale(size).Add(thing).Pop();
    }

    private void AddStage(MeshBuilder mesh, Func<float, float, float> ground, float half, Color cloth)
    {
        var side = Standpoints.JumpSide;
        var left = -half - 1;
        var right = half + StageOverhang + 1;
        var middle = FansDistance + Before + 0.4f - StageDepth / 2;
        var floor = ground(0, FansDistance + Before) + Stage;
        mesh.Paint(Palette.Gold)
            .Box(new(side * (left + right) / 2, floor - StageFloor / 2, middle), new(right - left + 0.3f, StageFloor, StageDepth + 0.2f));
        var height = Stage - StageFloor + 0.5f;
        for (var (x, i) = (left, 0); x < right; x += StripWidth, i++)
        {
            var wide = Math.Min(StripWidth, right - x);
            mesh.Paint(i % 2 == 0 ? cloth : cloth * 0.86f)
                .Box(new(side * (x + wide / 2), floor - StageFloor - height / 2, middle), new(wide, height, StageDepth));
        }
    }

    private Mesh DrawCrowd(Func<float, float, float> ground, float half)
    {
        var mesh = new MeshBuilder(874) { Variation = 0.05f, Unseen = -Vector3.UnitY };
        var far = new MeshBuilder(874) { Variation = 0.05f, Unseen = -Vector3.UnitY };
        var source = new ChanceSource(874);
        for (var row = 0; row < FanRows; row++)
            for (var x = -half; x < half + StageOverhang; x += FanSpacing)
            {
                var at = Standpoints.JumpSide * (x + row * FanSpacing / 2 + source.Range(-0.2f, 0.2f));
                var z = FansDistance + Before - row * FanRowSpacing;
                mesh.Push()
                    .Move(at, ground(0, FansDistance + Before) + Stage, z)
                    .Turn(0, 180 + source.Range(-20f, 20f), 0)
                    .Scale(source.Range(0.95f, 1.15f));
                far.Place = mesh.Place;
                Stands.AddFan(mesh, far, source, stands: true);
                mesh.Pop();
            }
        var crowd = mesh.Build("ramp crowd", far);
        crowd.FarFrom = FineWithin;
        return crowd;
    }

    /// <summary>Draws the trees behind the ramp's legs. They always use simple meshes, because players never come close to them.</summary>
    private Mesh DrawWood(Func<float, float, float> ground, float half)
    {
        var mesh = new MeshBuilder(872) { Coarse = true, Variation = 0.04f, Unseen = -Vector3.UnitY };
        var source = new ChanceSource(872);
        for (var i = 0; i < TreeCount; i++)
        {
            var back = source.Range(0f, 1f);
            // Most trees are on the side that is visible beside the vehicle.
            var side = i % 4 == 0 ? -1 : 1;
            var x = side * (half + 5 + source.Range(0, 14 + 34 * back));
            var z = -42 - 62 * back;
            mesh.Push()
                .Move(x, ground(x, z) - 0.1f, z)
                .Turn(0, source.Range(0f, 360f), 0)
                .Scale(source.Range(1.2f, 1.8f))
                .Add(Plant(i))
                .Pop();
        }
        return mesh.Build("ramp wood");
    }

    private static void AddPond(GroundPen pen, Vector2 at)
    {
        pen.Patch(Palette.Sand, at, 7.9f, 8, 0.72f);
        pen.Patch(Color.Hex("7BE3EC"), at, 7.1f, 9, 0.7f);
        pen.Patch(Color.Hex("2FC3DF"), at, 6, 10, 0.68f);
        pen.Scatter(
            12,
            at.X - 5,
            at.X + 5,
            spot => pen.Patch(Color.Hex("C9F6FA"), spot, pen.Chance(0.15f, 0.4f), 11, 0.35f),
            at.Y - 3,
            at.Y + 3
        );
        pen.Scatter(5, at.X - 5, at.X + 5, spot => pen.Patch(Palette.GrassDark, spot, pen.Chance(0.4f, 0.7f), 12), at.Y + 1, at.Y + 4);
        for (var i = 0; i < 9; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 0.7f);
            var rim = at + new Vector2(cos * 7.6f, sin * 5.4f);
            if (i % 3 == 0)
                pen.Stone(rim, 0.8f, Palette.Rock);
            else
                pen.Tuft(rim, 1.5f, Lawn.Blades);
        }
    }
}
