namespace GameContent;

/// <summary>
/// A valley of rice fields between pillars of rock. Riders float over the valley and deliver parcels. The target is a giant gong.
/// </summary>
internal sealed class TerraceCourse() : EditionCourse("Terraces")
{
    private const float StepHeight = 4.5f;

    /// <summary>Half the width of the wooden path on the ramp, in metres.</summary>
    private const float CausewayHalf = 2.1f;

    private const float HighestTerrace = 58;

    /// <summary>Number of terraces that lead down from the end of the ramp to the fields in the valley.</summary>
    private const int Terraces = 10;

    /// <summary>Length of a terrace along the course, in metres.</summary>
    private const float TerraceDepth = 13;

    /// <summary>
    /// Place where the first terrace begins, in metres from the end of the ramp. It is negative, because the terrace begins below the ramp.
    /// </summary>
    private const float TerracesFrom = -6;

    /// <summary>Place where the fields in the valley begin, in metres from the end of the ramp.</summary>
    private const float FieldsFrom = TerracesFrom + Terraces * TerraceDepth;

    /// <summary>
    /// Where the first customer waits, in metres from the end of the ramp. Riders see her for three seconds before they reach her.
    /// </summary>
    private const float CustomersFrom = 96;

    /// <summary>How far forward a thrown parcel flies, in metres.</summary>
    private const float ParcelFlight = 13;

    /// <summary>Number of terraces beside the ramp. All of them are as high as the first terrace beyond the ramp.</summary>
    private const int TerracesBesideRamp = 6;

    /// <summary>From this level on, lanterns fly over the fields.</summary>
    private const int FestivalFrom = 3;

    /// <summary>Main colour of the fields. All colours here are similar, so that the customers whom riders look for stand out.</summary>
    private static readonly Color Paddy = Color.Hex("86C84E");

    private static readonly Color Ripe = Color.Hex("B2D25A");
    private static readonly Color Seedling = Color.Hex("5FB45C");
    private static readonly Color Bank = Color.Hex("6FA04C");
    private static readonly Color Pool = Color.Hex("5CC4BC");
    private static readonly Color Rim = Color.Hex("DCE2B6");
    private static readonly Color Slab = Color.Hex("B49C86");
    private static readonly Color Path = Color.Hex("C9C58F");

    private static readonly Daylight Mist = new("mist")
    {
        Horizon = Color.Hex("AEE6F6"),
        Middle = Color.Hex("5CC2EC"),
        Top = Color.Hex("1C80D8"),
        SunColor = Color.Hex("FFF0CC"),
        SunIntensity = 2.4f,
        SunDirection = new Vector3(0.6f, -0.55f, 0.4f),
        Ambient = Color.Hex("B4C2BC"),
        HazeStart = 330,
        HazeEnd = 2600,
    };

    private static readonly Daylight Moonrise = Daylight.Night with
    {
        Name = "moonrise",
        Horizon = Color.Hex("E58A8C"),
        Middle = Color.Hex("5B4A9E"),
        Top = Color.Hex("171A4E"),
        Ambient = Color.Hex("6E6CA6"),
        HazeStart = 160,
        HazeEnd = 1100,
    };

    protected override Daylight[] Lights => [Mist, Daylight.Rose, Daylight.Morning, Daylight.Sunset, Daylight.Dusk, Moonrise];

    /// <summary>The targets are closer than in other editions, because a rider who jumps off his bike flies less far.</summary>
    public override float[] Targets => [300, 392, 425, 432, 439, 445, 451, 457, 463, 469, 475, 480];

    public override CourseLook Look { get; } = new()
    {
        Deck = Color.Hex("F0A020"),
        DeckLight = Color.Hex("FFB93C"),
        Arrow = Color.Hex("F2E2B8"),
        Rail = Color.Hex("1F6B6E"),
        RailLight = Color.Hex("F2B83A"),
        Post = Color.Hex("8E2A22"),
        Brace = Color.Hex("F2B83A"),
        Heart = Palette.RailRed,
        Dress = RampDress.Planks with { Cover = Causeway, HasFans = true },
    };

    public override Islet Islet => new(
        Paddy,
        Bank,
        (TerraceThings.Pagoda(3), new(-0.35f, 0, 0.58f), 0.045f),
        (TerraceThings.Needle(0), new(0.2f, 0, 0.66f), 0.011f),
        (TerraceThings.Post, new(0.2f, 0, -0.58f), 0.07f));

    protected override Landscape Land { get; } =
        new()
        {
            Height = HeightAt,
            Paint = Ground,
            Hills = Ground,
            Mountains = static (_, _, steep) => steep > 0.5f ? Color.Hex("5E9E92") : Color.Hex("78BE78"),
            To = new Vector2(150, FarEnd),
        };

    protected override (GroundCover, float, float)[] Covers { get; } = [(Fields, 0, 500)];

    /// <summary>A short ramp that ends at the highest terrace.</summary>
    protected override RampLine Line =>
        new()
        {
            Length = 48,
            Drop = 13,
            Kicker = 20,
            KickerAngle = 4,
            Lip = HighestTerrace,
            Width = 13,
            Reach = 4,
        };

    protected override float HeapsFrom => FieldsFrom + 10;

    /// <summary>There are no rings or other rewards in the air. Riders aim at customers instead.</summary>
    protected override Gift[] Gifts => [];

    protected override Landmark Landmark => GiantGong.InGate;

    protected override Backstop Backstop =>
        Pile(Props.HeapOfCrates, Field) with
        {
            Sound = ClipType.waterSplash,
            Burst = WaterLooks.Splash,
        };

    private static SoftLayer Field =>
        new("paddy", Color.Hex("3E9E8E"), Color.Hex("9ED66A"))
        {
            Paint = static () => Paints.Gloss,
            Depth = 0.02f,
            Rough = 0.02f,
        };

    protected override PropKit Props => TerraceThings.Props;

    private static readonly GroundCover Fields = new("paddies", static pen =>
    {
        // Flooded fields on both sides of a path.
        for (var i = 0; i < 5; i++)
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            {
                var near = i * GroundCover.Length / 5 + 0.5f;
                var far = (i + 1) * GroundCover.Length / 5 - 0.5f;
                var left = Math.Min(side * 4, side * 16.5f);
                var right = Math.Max(side * 4, side * 16.5f);
                var isPool = (i + side) % 3 != 0;
                pen.Field(Rim, left - 0.3f, near - 0.4f, right + 0.3f, far + 0.4f);
                // Riders see the fields from hundreds of metres away, where smaller differences in height would flicker.
                pen.Field(isPool ? Pool : Ripe, left, near, right, far, 3);
                // Rows of rice.
                for (var row = 0; row < 6 && !pen.IsFar; row++)
                    pen.Field(
                        isPool ? Seedling : Paddy,
                        left + 0.4f,
                        near + 0.6f + row * 1.5f,
                        right - 0.4f,
                        near + (isPool ? 1.1f : 1.4f) + row * 1.5f,
                        4
                    );
                if (isPool)
                    pen.Put(
                        i % 2 == 0 ? TerraceThings.Buffalo : TerraceThings.Farmer(i % 3),
                        new Vector2(side * (7.5f + i * 3 % 7), near + 4.6f),
                        0.9f,
                        Bank,
                        side * 70 + i * 40,
                        1.3f
                    );
            }
        pen.Field(Path, -3.2f, 0, 3.2f, GroundCover.Length);
        const int slabs = 20;
        for (var i = 0; i < slabs && !pen.IsFar; i++)
        {
            var near = i * GroundCover.Length / slabs + 0.12f;
            var far = (i + 1) * GroundCover.Length / slabs - 0.12f;
            var joint = i % 2 * 1.6f - 0.8f;
            pen.Field(pen.OneOf(Slab, Slab * 0.9f, Slab * 1.08f), -3, near, joint - 0.1f, far, 1);
            pen.Field(pen.OneOf(Slab, Slab * 0.9f, Slab * 1.08f), joint + 0.1f, near, 3, far, 1);
        }
        pen.ScatterBeside(20, 0, 3, at => pen.Stone(at, pen.Chance(0.2f, 0.6f), pen.OneOf(Palette.Rock, Color.Hex("D2BD8A"))));
        pen.ScatterBeside(90, 4.5f, 16, at => pen.Tuft(at, pen.Chance(0.5f, 0.9f), pen.OneOf(Seedling, Bank, Ripe)));
        pen.ScatterBeside(10, 3, 4, at => Lawn.AddFlowers(pen, at));
    })
    {
        Close = static pen =>
        {
            Details.Grit(pen, 0, 4, Palette.Rock, Color.Hex("D2BD8A"));
            Details.Grass(pen, 4);
        },
    };

    /// <summary>Paints the ramp as a path of wooden boards that leads down between rice fields.</summary>
    private static void Causeway(RampPen pen)
    {
        const int pitch = 5;
        for (var i = 1; i < pen.Pieces; i++)
            pen.Field(pen.Worn(0.14f), -CausewayHalf, CausewayHalf, i, i + 0.05f);
        for (var i = 14; i + 3 < pen.Pieces; i += 6)
            pen.Arrow(pen.Mark, i);
        for (var i = 0; i + pitch <= pen.Pieces; i += pitch)
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            {
                var isPool = (i / pitch + side) % 3 != 0;
                // The rims are just above the plain sheet that covers the deck during take-off.
                Lay(Rim, CausewayHalf, pen.Half, i, i + pitch, 0.11f);
                Lay(Palette.RailRed, CausewayHalf - 0.25f, CausewayHalf, i, i + pitch, 0.11f);
                Lay(isPool ? Pool : Ripe, CausewayHalf + 0.3f, pen.Half - 0.2f, i + 0.2f, i + pitch - 0.2f, 0.12f);
                for (var row = 0; row < pitch; row++)
                    Lay(
                        isPool ? Seedling : Paddy,
                        CausewayHalf + 0.6f,
                        pen.Half - 0.5f,
                        i + row + 0.35f,
                        i + row + (isPool ? 0.6f : 0.75f),
                        0.14f
                    );

                void Lay(Color color, float from, float to, float near, float far, float lift) =>
                    pen.Lane(color, side < 0 ? -to : from, side < 0 ? -from : to, near, far, lift);
            }
    }

    private static float Slope(float x, float z) =>
        46 * Beside(x, CourseHalfWidth + 8, 130) * (0.75f + 0.5f * Relief.At(x * 0.012f, z * 0.012f, 101));

    private static float HeightAt(float x, float z)
    {
        var (whole, rest) = Steps(Slope(x, z));
        return (whole + Maths.Clamp01(rest * 4 - 3)) * StepHeight + Rise(z);
    }

    private static (float Whole, float Part) Steps(float height)
    {
        var whole = MathF.Floor(height / StepHeight);
        return (whole, height / StepHeight - whole);
    }

    private static Color Ground(Vector3 at)
    {
        var (whole, rest) = Steps(Slope(at.X, at.Z));
        return rest > 0.66f
            ? Bank
            : (((int)whole + (int)MathF.Floor(at.Z / 45)) % 3) switch
            {
                0 => Paddy,
                1 => whole == 0 ? Paddy : Pool,
                _ => Ripe,
            };
    }

    protected override void Dress(SceneBuilder s, SceneObject scenery)
    {
        AddHills(s, scenery, () => Land.Ring("terrace ring", 130));
        Dressing.Clouds(s, scenery, new Vector3(0, 20, 200), 22);
        Dressing.Birds(s, scenery, (0, 36, 110, 46), (10, 44, 290, 50));
        PutDistances(s, scenery, Signs.Distances("terraces", 150, 500, 50, 2 * CourseHalfWidth - 2));
        if (FestivalEvening >= 0)
            AddFlyingLanterns(s, scenery);
        AddTerraces(s, scenery);
        for (var i = 0; i < 2; i++)
        {
            var side = 1 - 2 * i;
            var z = i * 20 - 34;
            var at = new Vector3(side * 11.5f, SlopeAbove(z + ParcelFlight) + 5.5f, z + ParcelFlight);
            Customer.PutBesideLane(s, scenery, at, new Vector3(side * 3.2f, SlopeAbove(z) + 0.1f, z) - at, i);
        }
        var isDark = LightOf(LevelVersion).IsDark;
        for (var i = 0; i < 12; i++)
            s.Put(
                "Lantern",
                TerraceThings.Post,
                isDark ? Paints.Shining : Paints.Matte,
                scenery,
                new Vector3((i % 2 * 2 - 1) * (CourseHalfWidth + 2.5f), TerraceAt(12 + i / 2 * 84), 12 + i / 2 * 84),
                new Vector3(0, i * 9, 0)
            );
        var source = new ChanceSource(102);
        for (var i = 0; i < 18; i++)
        {
            var x = (i % 2 * 2 - 1) * source.Range(74f, 132f);
            var z = i * 34 - 60;
            s.Put(
                    "Needle",
                    TerraceThings.Needle(i % 4),
                    Paints.Matte,
                    scenery,
                    new Vector3(x, HeightAt(x, z) - 3, z),
                    new Vector3(0, i * 71, 0),
                    source.Range(0.8f, 1.35f)
                )
                .WithoutShadow();
        }
        for (var i = 0; i < 44; i++)
        {
            var x = (i % 2 * 2 - 1) * source.Range(25f, 62f);
            var z = source.Range(-70f, 520f);
            s.Put(
                "Bamboo",
                TerraceThings.Bamboo(i % 3),
                Paints.Airy,
                scenery,
                new Vector3(x, HeightAt(x, z) - 0.3f, z),
                new Vector3(0, i * 77, 0),
                source.Range(0.8f, 1.3f)
            );
        }
        for (var i = 0; i < 26; i++)
        {
            var x = (i % 2 * 2 - 1) * source.Range(CourseHalfWidth + 4, CourseHalfWidth + 16);
            var z = 130 + i * 15f;
            s.Put(
                "Cherry",
                TerraceThings.Cherry(i % 3),
                Paints.Airy,
                scenery,
                new Vector3(x, HeightAt(x, z) - 0.2f, z),
                new Vector3(0, i * 77, 0),
                source.Range(1, 1.5f)
            );
        }
        foreach (
            var (x, z, storeys) in (ReadOnlySpan<(float, float, int)>)
                [(-33, 62, 3), (36, 118, 5), (-38, 210, 4), (34, 300, 3), (-36, 380, 5)]
        )
            s.Put(
                "Pagoda",
                TerraceThings.Pagoda(storeys),
                Paints.Matte,
                scenery,
                new Vector3(x, HeightAt(x, z) - 0.3f, z),
                new Vector3(0, x > 0 ? -12 : 12, 0),
                1.3f
            );
    }

    /// <summary>Decorates the start with parcels, lanterns and waving customers.</summary>
    protected override void DressStart(SceneBuilder s, SceneObject track, RampArt ramp, string look)
    {
        for (var i = 0; i < 2; i++)
            Customer.PutWaving(s, track, ramp.StarterPlace + new Vector3(-0.5f * i, -0.6f * i, 2.6f * i), i + 1, 1);
        for (var i = 0; i < 4; i++)
            s.Put(
                "Lantern",
                TerraceThings.Post,
                Paints.Matte,
                track,
                ramp.OnDeck((i % 2 * 2 - 1) * 7.2f, 4 + i / 2 * 9, 0),
                new Vector3(0, i * 40, 0),
                0.8f
            );
        for (var i = 0; i < 5; i++)
            s.Put(
                "Parcel",
                PileThings.Parcel(i),
                Paints.Matte,
                track,
                ramp.OnDeck(-5.4f + i % 3 * 0.3f, 5 + i % 3 * 1.7f, i / 3 * 1.3f),
                new Vector3(0, i * 23, 0)
            );
    }

    protected override void BuildGoal(SceneBuilder s, SceneObject goal)
    {
        base.BuildGoal(s, goal);
        WinnersStage.Put(
            s,
            goal,
            Land.Height(0, Targets[LevelVersion] + WinnersStage.Behind),
            HeroStands.Plate,
            Palette.RailRed,
            Palette.Yellow
        );
        Stands.Frame(s, goal, CourseHalfWidth + 3, 12, 2, [Palette.RailRed, Palette.Yellow]);
        HangAlong(s, new(CustomersFrom, 40, 50, 5.8f), Customer.Put, sink: 0.2f);
    }

    private static float TerraceAt(float z)
    {
        var step = (int)MathF.Floor((z - TerracesFrom) / TerraceDepth);
        return step >= Terraces ? 0 : (HighestTerrace - 2.5f) * MathF.Pow(1 - Math.Max(step, 0) / (float)Terraces, 1.15f);
    }

    /// <summary>Builds the terraces with the flooded rice fields.</summary>
    private void AddTerraces(SceneBuilder s, SceneObject scenery)
    {
        const float half = 62;
        var steps = s.Put("Terraces", s.Shared("mesh rice terraces", static () =>
        {
            var mesh = new MeshBuilder(1260) { Variation = 0.03f, Unseen = -Vector3.UnitY };
            for (var i = -TerracesBesideRamp; i < Terraces; i++)
            {
                var z = TerracesFrom + i * TerraceDepth;
                var high = TerraceAt(i * TerraceDepth);
                // Build only the part of the terrace that rises above the next one. Hidden walls would cost drawing time.
                var deep = Math.Max(1, high - TerraceAt((i + 1) * TerraceDepth));
                mesh.Paint(i % 2 == 0 ? Rim : Color.Lerp(Rim, Bank, 0.25f))
                    .Box(new(0, high - deep / 2, z + TerraceDepth / 2), new(2 * half, deep, TerraceDepth));
                for (var field = 0; field < 8; field++)
                    mesh.Paint(((i + field + TerracesBesideRamp) % 3) switch { 0 => Ripe, 1 => Paddy, _ => Pool })
                        .Box(new((field - 3.5f) * half / 4, high, z + TerraceDepth / 2), new(half / 4 - 1.2f, 0.3f, TerraceDepth - 1.4f));
                AddRows(mesh, i, new(0, high + 0.17f, z));
            }
            return mesh.Build("rice terraces");
        }), Land.Surface, scenery);
        for (var i = -TerracesBesideRamp; i < Terraces; i++)
            steps.AddSolid(
                new(0, TerraceAt(i * TerraceDepth) / 2, TerracesFrom + (i + 0.5f) * TerraceDepth),
                new(2 * half, TerraceAt(i * TerraceDepth), TerraceDepth)
            );
    }

    /// <summary>Adds the plants of a terrace's fields, and the farmers who work there.</summary>
    private static void AddRows(MeshBuilder mesh, int terrace, Vector3 at)
    {
        for (var field = 0; field < 8; field++)
        {
            var x = (field - 3.5f) * 15.5f;
            var half = 6.4f;
            mesh.Paint((terrace + field + TerracesBesideRamp) % 3 == 2 ? Seedling : Bank);
            for (var z = 1.8f; z < TerraceDepth - 1; z += 1.6f)
                mesh.Quad(
                    at + new Vector3(x - half, 0, z),
                    at + new Vector3(x - half, 0, z + 0.5f),
                    at + new Vector3(x + half, 0, z + 0.5f),
                    at + new Vector3(x + half, 0, z)
                );
            if ((terrace * 3 + field) % 4 == 0)
                mesh.Push()
                    .Move(at + new Vector3(x + terrace % 3 * 2 - 2, 0, 5.5f))
                    .Turn(0, terrace * 70 + field * 40, 0)
                    .Scale(1.3f)
                    .Add(field % 2 == 0 ? TerraceThings.Farmer(terrace + TerracesBesideRamp) : TerraceThings.Buffalo)
                    .Pop();
        }
    }

    /// <summary>The evening of the lantern festival on which this level takes place, from 0. Negative before the festival.</summary>
    private int FestivalEvening => LevelVersion % Lights.Length - FestivalFrom;

    /// <summary>Puts flying lanterns on both sides of the course, more of them on each further evening of the festival.</summary>
    private void AddFlyingLanterns(SceneBuilder s, SceneObject scenery)
    {
        for (var i = 0; i < 8 + 6 * FestivalEvening; i++)
        {
            var at = new Vector3((i % 2 * 2 - 1) * (26 + i * 7 % 22), 16 + i * 11 % 26, 20 + i * 83 % 340);
            var drift = s.Put("Flying lanterns", TerraceThings.FlyingLanterns(i % 3), Paints.Shining, scenery, at)
                .WithoutShadow()
                .Add<Swaying>();
            drift.reach = new Vector3(1, 2.2f, 0);
            drift.period = 9 + i % 4;
            drift.phase = i * 0.37f;
        }
    }
}
