namespace GameContent;

/// <summary>
/// Dunes one behind the other across the way, each a long rise with a sharp crest. The last is the highest: from there one flies
/// to the target.
/// </summary>
/// <param name="Pitch">Metres from one to the next: a finger needs more than a second on each side.</param>
/// <param name="Drag">The share of his speed that anybody loses there in a second.</param>
internal sealed record DuneSea(float From, int Count, float Pitch, float Drag)
{
    /// <summary>Metres to each side. Beyond that the dunes run out.</summary>
    private const float Aside = 17;
    private const float Margin = 7;

    private const float Height = 7.5f;
    private const float Last = 10;

    /// <summary>Where the crest is in a dune, as a share of it.</summary>
    private const float Rising = 0.64f;

    /// <summary>Where the next dune really begins to rise, as a share of it.</summary>
    private const float Valley = 0.14f;

    // Degrees, as one leaves a crest.
    private const float Angle = 11;
    private const float LastAngle = 17;

    /// <summary>Metres behind the last crest where nothing pulls him down any more.</summary>
    private const float Freed = 22;

    /// <summary>Metres by which the wind has bent a crest.</summary>
    private const float Bow = 3;

    // Boards on the crests.
    private const float PlanksAside = 6;
    public const float PlanksWide = 7;
    public const float PlanksLength = 9;
    private const int PlanksWorth = 60;

    /// <summary>Pairs on each dune.</summary>
    private const int Banners = 5;

    private static readonly Color Sunlit = Color.Hex("F8B274");
    private static readonly Color Trough = Color.Hex("C4543E");
    private static readonly Color Lee = Color.Hex("A04A48");
    private static readonly Color Band = Color.Hex("F4DCD8");

    public float End => From + Count * Pitch;

    public float CrestOf(int dune) => From + (dune + Rising) * Pitch;

    public float HeightOf(int dune) => dune == Count - 1 ? Last : Height;

    /// <summary>From there one comes down, and not up to the next crest.</summary>
    public bool FallsAt(float z) => SlideAt(z) >= 0;

    /// <summary>The dune whose side that leads down is there; -1: none. It goes on through the valley.</summary>
    public int SlideAt(float z)
    {
        var way = (z - From) / Pitch - Valley;
        return way > 0 && (way + Valley) % 1 is var share && (share > Rising || share < Valley) ? (int)way : -1;
    }

    public float HeightAt(float x, float z)
    {
        var way = (z - From + Bow * MathF.Sin(x * 0.16f + z * 0.01f) * Maths.Clamp01((End - Pitch - z) / 10)) / Pitch;
        if (way <= 0 || way >= Count)
            return 0;
        var dune = (int)way;
        var share = way - dune;
        share = share < Rising ? MathF.Pow(share / Rising, 1.7f) : MathF.Pow((1 - share) / (1 - Rising), 1.5f);
        return HeightOf(dune) * share * Maths.Clamp01((Aside + Margin - Math.Abs(x)) / Margin);
    }

    public void Build(SceneBuilder s, SceneObject parent)
    {
        var mesh = s.Shared($"mesh dunes across {Count}", () => Mesh(new MeshBuilder(1081) { Variation = 0.03f }));
        var dunes = s.Put("Dunes", mesh, Paints.Matte, parent, new Vector3(0, 0.05f, 0));
        s.Put("Life", s.Shared($"mesh dune life {Count}", Life), Paints.Matte, dunes).WithoutShadow();
        LandingGround.Put(s, dunes, mesh, From, CrestOf(Count - 1) + Freed, 2 * Aside, Last).drag = Drag;
        DuneRhythm.Put(s, dunes, this, [.. Enumerable.Range(0, Count).Select(i => PutSlide(s, dunes, i))]);
        var side = Chance.Range(0, 2) * 2 - 1;
        for (var i = 0; i < Count; i++)
        {
            var isLast = i == Count - 1;
            Crest.Put(
                s,
                dunes,
                new Vector3(0, HeightOf(i), CrestOf(i)),
                new Vector3(2 * Aside, isLast ? 20 : 4, 2),
                isLast ? LastAngle : Angle
            );
            foreach (var edge in (ReadOnlySpan<int>)[-1, 1])
                s.Put(
                    "Flag",
                    Things.Flag(i),
                    Paints.Airy,
                    dunes,
                    new Vector3(edge * (Aside - 2), HeightOf(i) - 0.5f, CrestOf(i)),
                    default,
                    2.2f
                );
            for (var j = 0; j < Banners; j++)
                PutBanner(s, dunes, i, (j + 0.5f) / Banners);
            AddPlanks(s, dunes, side * PlanksAside, i);
            side = Chance.Value < FlightWay.Turns ? -side : side;
        }
    }

    /// <summary>A pair of them, beside the way: by what passes near by one sees how fast one is.</summary>
    /// <param name="way">From one dune to the next, as a share.</param>
    private void PutBanner(SceneBuilder s, SceneObject dunes, int dune, float way)
    {
        var z = From + (dune + way) * Pitch;
        foreach (var edge in (ReadOnlySpan<int>)[-1, 1])
            s.Put(
                "Banner",
                Signs.Banner(edge < 0 ? 2 : 3),
                Paints.Matte,
                dunes,
                new Vector3(edge * (Aside - 1), HeightAt(edge * (Aside - 1), z) - 0.2f, z),
                new Vector3(0, edge < 0 ? 0 : 180, 0),
                0.9f
            );
    }

    /// <summary>The side of a dune that leads down, where the finger is to be held: it lies there in light, from the crest on.</summary>
    private SceneObject PutSlide(SceneBuilder s, SceneObject dunes, int dune)
    {
        var slide = s.Object("Slide", dunes);
        s.Put(
                "Waiting",
                s.Shared($"mesh dune slide {Count} {dune}", () => Slide(dune, Color.Hex("22C7B8").WithAlpha(0.55f))),
                Paints.Shining,
                slide
            )
            .WithoutShadow();
        s.Put(
                "Held",
                s.Shared($"mesh held dune slide {Count} {dune}", () => Slide(dune, Color.Hex("FFE24A").WithAlpha(0.25f))),
                Paints.Shining,
                slide
            )
            .WithoutShadow()
            .SetActive(false);
        return slide;
    }

    /// <summary>Arrows down from the crest, on both sides of the way.</summary>
    private Mesh Slide(int dune, Color color)
    {
        const float aside = 8.6f, half = 3.2f, arrow = 2.6f, gap = 6.2f, point = 3.6f, step = 1.6f;
        var mesh = new MeshBuilder { Variation = 0 }.Paint(color);
        var crest = CrestOf(dune);
        var end = From + (dune + 1 + (dune == Count - 1 ? 0 : Valley)) * Pitch;
        for (var z = crest; z < end - point; z += gap)
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                for (var x = -half; x < half; x += step)
                    mesh.Quad(At(side, x, z), At(side, x, z + arrow), At(side, x + step, z + arrow), At(side, x + step, z));
        return mesh.Build("dune slide");

        Vector3 At(int side, float x, float z)
        {
            z += point * (1 - Math.Abs(x) / half);
            x += side * aside;
            return new(x, HeightAt(x, z) + 0.14f, z);
        }
    }

    /// <summary>Boards on one side of a crest: who takes them flies higher and goes on faster.</summary>
    private void AddPlanks(SceneBuilder s, SceneObject dunes, float x, int dune)
    {
        var z = CrestOf(dune) - 2;
        var top = HeightAt(x, z);
        var slope = MathF.Atan2(top - HeightAt(x, z - PlanksLength), PlanksLength) / Maths.ToRadians;
        var planks = s.Put("Planks", DuneThings.Planks, Paints.Matte, dunes, new Vector3(x, top + 0.35f, z), new Vector3(-slope, 0, 0));
        var leap = AirThrow.Put(s, planks, new Vector3(PlanksWide, 8, 4));
        leap.lift = 7;
        leap.push = 0.15f;
        leap.AddRush(s, Palette.Gold, PlanksWide / 2);
        leap.Object.Add<CoinsTriggerAdd>().pointsToAdd = new PointsRange(PlanksWorth, PlanksWorth);
    }

    /// <summary>What the wind has drawn on the long sides, and what grows there: by that one sees how fast one is.</summary>
    private Mesh Life()
    {
        const float step = 4, wide = 0.32f;
        var mesh = new MeshBuilder(1082) { Variation = 0.05f, Unseen = -Vector3.UnitY };
        var chance = new ChanceSource(1082);
        for (var dune = 0; dune < Count; dune++)
        {
            for (var z = From + dune * Pitch + 2; z < CrestOf(dune) - 3; z += chance.Range(1.7f, 3.1f))
            {
                var from = chance.Range(-Aside, 2f);
                mesh.Paint(Color.Lerp(Trough, Lee, chance.Range(0f, 0.5f)));
                for (var x = from; x < Math.Min(from + chance.Range(8f, 20f), Aside - step); x += step)
                    mesh.Quad(At(x, z), At(x, z + wide), At(x + step, z + wide), At(x + step, z));
            }
            var pen = new GroundPen(mesh, (ulong)(1083 + dune));
            for (var i = 0; i < 9; i++)
            {
                var x = chance.Range(4f, Aside) * (i % 2 * 2 - 1);
                var z = chance.Range(From + dune * Pitch + 4, CrestOf(dune) - 4);
                mesh.Push().Move(At(x, z) - new Vector3(0, 0.06f, 0));
                pen.Flowers(default, 6, 1.5f, i % 3 == 0 ? Palette.White : Palette.Pink, Palette.Yellow, Color.Hex("5E9A4A"));
                mesh.Pop();
            }
            for (var i = 0; i < 34; i++)
            {
                var x = chance.Range(2.5f, Aside) * (i % 2 * 2 - 1);
                var z = chance.Range(From + dune * Pitch, CrestOf(dune) - 2);
                mesh.Push().Move(At(x, z) - new Vector3(0, 0.06f, 0));
                if (i % 3 == 0)
                    pen.Stone(default, chance.Range(0.2f, 0.5f), i % 2 == 0 ? Lee : Palette.Rock);
                else
                    pen.Tuft(default, chance.Range(0.5f, 0.9f), i % 3 == 1 ? Color.Hex("7C9A3C") : Color.Hex("A89A3C"));
                mesh.Pop();
            }
        }
        return mesh.Build("dune life");

        Vector3 At(float x, float z) => new(x, HeightAt(x, z) + 0.06f + 0.01f * MathF.Sin(x), z + 0.7f * MathF.Sin(x * 0.5f));
    }

    private Mesh Mesh(MeshBuilder mesh)
    {
        const float length = 2;
        const float width = 4;
        for (var z = From; z < End; z += length)
            for (var x = -Aside - Margin; x < Aside + Margin; x += width)
            {
                var a = At(x, z);
                var b = At(x, z + length);
                var c = At(x + width, z + length);
                var d = At(x + width, z);
                var rise = (b.Y + c.Y - a.Y - d.Y) / 2;
                var high = (a.Y + c.Y) / 2 / Height;
                // In bands, as the wind lays sand of two colours.
                var band = (int)((z - From) / length) / 2 % 2 == 0 ? Color.White : Band;
                mesh.Paint((rise < -0.05f ? Color.Lerp(Trough, Lee, high) : Color.Lerp(Trough, Sunlit, high)) * band).Quad(a, b, c, d);
            }
        return mesh.Build("dunes across");

        Vector3 At(float x, float z) => new(x, HeightAt(x, z), z);
    }
}
