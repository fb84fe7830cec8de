namespace GameContent;

/// <summary>
/// A row of dunes across the course, each a long rise with a sharp crest. From the last and highest dune, vehicles fly to the target.
/// </summary>
/// <param name="Pitch">Distance from one dune to the next, in metres. Players need more than a second on each side of a dune.</param>
/// <param name="Drag">Drag of vehicles over the dunes. The larger it is, the more speed the sand takes.</param>
internal sealed record DuneSea(float From, int Count, float Pitch, float Drag)
{
    /// <summary>Half the width of the dunes, in metres.</summary>
    private const float HalfWidth = 17;

    /// <summary>Width of the area beside the dunes in which the sand gradually becomes level, in metres.</summary>
    private const float Margin = 7;

    private const float Height = 7.5f;
    private const float LastHeight = 10;

    /// <summary>Where the crest of a dune is, as a fraction of its length.</summary>
    private const float CrestAt = 0.64f;

    /// <summary>Where a dune begins to rise noticeably, as a fraction of its length. Before that point is the valley.</summary>
    private const float ValleyEnd = 0.14f;

    /// <summary>Angle at which vehicles leave a crest, in degrees.</summary>
    private const float JumpAngle = 11;

    /// <summary>Angle at which vehicles leave the last crest, in degrees.</summary>
    private const float LastJumpAngle = 17;

    /// <summary>Vehicles take no damage up to this distance behind the last crest, in metres.</summary>
    private const float SafeBehind = 22;

    /// <summary>How far the crests wind forward and back, in metres. They aren't straight lines across the course.</summary>
    private const float CrestCurve = 3;

    /// <summary>
    /// Distance of the ramps made of boards from the middle of the course, in metres. These ramps are on the crests of the dunes.
    /// </summary>
    private const float PlanksOffset = 6;

    /// <summary>Width of a ramp made of boards, in metres.</summary>
    public const float PlanksWidth = 7;

    /// <summary>Length of a ramp made of boards, in metres.</summary>
    public const float PlanksLength = 9;

    /// <summary>Coins for driving over a ramp made of boards.</summary>
    private const int PlanksCoins = 60;

    /// <summary>Number of pairs of banners on each dune.</summary>
    private const int BannerPairs = 5;

    private static readonly Color Sunlit = Color.Hex("F8B274");
    private static readonly Color Trough = Color.Hex("C4543E");
    private static readonly Color Lee = Color.Hex("A04A48");
    private static readonly Color Band = Color.Hex("F4DCD8");

    public float End => From + Count * Pitch;

    public float CrestOf(int dune) => From + (dune + CrestAt) * Pitch;

    public float HeightOf(int dune) => dune == Count - 1 ? LastHeight : Height;

    /// <summary>Whether this position is on the downward side of a dune or in the valley after it.</summary>
    public bool FallsAt(float z) => SlideAt(z) >= 0;

    /// <summary>Index of the dune whose downward side or valley is at this distance, or -1 for none.</summary>
    public int SlideAt(float z)
    {
        var position = (z - From) / Pitch - ValleyEnd;
        return position > 0 && (position + ValleyEnd) % 1 is var share && (share > CrestAt || share < ValleyEnd) ? (int)position : -1;
    }

    public float HeightAt(float x, float z)
    {
        var position = (z - From + CrestCurve * MathF.Sin(x * 0.16f + z * 0.01f) * Maths.Clamp01((End - Pitch - z) / 10)) / Pitch;
        if (position <= 0 || position >= Count)
            return 0;
        var dune = (int)position;
        var share = position - dune;
        share = share < CrestAt ? MathF.Pow(share / CrestAt, 1.7f) : MathF.Pow((1 - share) / (1 - CrestAt), 1.5f);
        return HeightOf(dune) * share * Maths.Clamp01((HalfWidth + Margin - Math.Abs(x)) / Margin);
    }

    public void Build(SceneBuilder s, SceneObject parent)
    {
        var mesh = s.Shared($"mesh dunes across {Count}", () => Mesh(new MeshBuilder(1081) { Variation = 0.03f }));
        var dunes = s.Put("Dunes", mesh, Paints.Matte, parent, new Vector3(0, 0.05f, 0));
        s.Put("Life", s.Shared($"mesh dune life {Count}", Life), Paints.Matte, dunes).WithoutShadow();
        LandingGround.Put(s, dunes, mesh, From, CrestOf(Count - 1) + SafeBehind, 2 * HalfWidth, LastHeight)
            .Add<TriggerPhysics>()
            .targetDrag = Drag;
        DuneRhythm.Put(s, dunes, this, [.. Enumerable.Range(0, Count).Select(i => PutSlide(s, dunes, i))]);
        var side = Chance.Range(0, 2) * 2 - 1;
        for (var i = 0; i < Count; i++)
        {
            var isLast = i == Count - 1;
            DuneCrest.Put(
                s,
                dunes,
                new Vector3(0, HeightOf(i), CrestOf(i)),
                new Vector3(2 * HalfWidth, isLast ? 20 : 4, 2),
                isLast ? LastJumpAngle : JumpAngle
            );
            foreach (var edge in (ReadOnlySpan<int>)[-1, 1])
                s.Put(
                    "Flag",
                    Things.Flag(i),
                    Paints.Airy,
                    dunes,
                    new Vector3(edge * (HalfWidth - 2), HeightOf(i) - 0.5f, CrestOf(i)),
                    default,
                    2.2f
                );
            for (var j = 0; j < BannerPairs; j++)
                PutBanner(s, dunes, i, (j + 0.5f) / BannerPairs);
            AddPlanks(s, dunes, side * PlanksOffset, i);
            side = Chance.Value < FlightStops.SideChangeChance ? -side : side;
        }
    }

    /// <summary>Puts a pair of banners beside the course. Things that pass close by help players to judge their speed.</summary>
    /// <param name="position">Position on the dune, as a fraction of its length.</param>
    private void PutBanner(SceneBuilder s, SceneObject dunes, int dune, float position)
    {
        var z = From + (dune + position) * Pitch;
        foreach (var edge in (ReadOnlySpan<int>)[-1, 1])
            s.Put(
                "Banner",
                Signs.Banner(edge < 0 ? 2 : 3),
                Paints.Matte,
                dunes,
                new Vector3(edge * (HalfWidth - 1), HeightAt(edge * (HalfWidth - 1), z) - 0.2f, z),
                new Vector3(0, edge < 0 ? 0 : 180, 0),
                0.9f
            );
    }

    /// <summary>
    /// The marks on the downward side of a dune, where players should hold the screen. The marks have two looks: one while the player holds
    /// the screen, and one while he doesn't.
    /// </summary>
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

    /// <summary>Arrows that lead down from the crest on both sides of the course.</summary>
    private Mesh Slide(int dune, Color color)
    {
        const float offset = 8.6f;
        const float half = 3.2f;
        const float arrow = 2.6f;
        const float gap = 6.2f;
        const float point = 3.6f;
        const float step = 1.6f;
        var mesh = new MeshBuilder { Variation = 0 }.Paint(color);
        var crest = CrestOf(dune);
        var end = From + (dune + 1 + (dune == Count - 1 ? 0 : ValleyEnd)) * Pitch;
        for (var z = crest; z < end - point; z += gap)
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                for (var x = -half; x < half; x += step)
                    mesh.Quad(At(side, x, z), At(side, x, z + arrow), At(side, x + step, z + arrow), At(side, x + step, z));
        return mesh.Build("dune slide");

        Vector3 At(int side, float x, float z)
        {
            z += point * (1 - Math.Abs(x) / half);
            x += side * offset;
            return new(x, HeightAt(x, z) + 0.14f, z);
        }
    }

    /// <summary>A small ramp on one side of a crest. Vehicles that take it fly higher and get faster.</summary>
    private void AddPlanks(SceneBuilder s, SceneObject dunes, float x, int dune)
    {
        var z = CrestOf(dune) - 2;
        var top = HeightAt(x, z);
        var slope = MathF.Atan2(top - HeightAt(x, z - PlanksLength), PlanksLength) / Maths.ToRadians;
        var planks = s.Put("Planks", DuneThings.Planks, Paints.Matte, dunes, new Vector3(x, top + 0.35f, z), new Vector3(-slope, 0, 0));
        var jump = AirThrow.Put(s, planks, new Vector3(PlanksWidth, 8, 4));
        jump.lift = 7;
        jump.push = 0.15f;
        jump.AddRush(s, Palette.Gold, PlanksWidth / 2);
        jump.Object.Add<CoinsTriggerAdd>().pointsToAdd = new PointsRange(PlanksCoins, PlanksCoins);
    }

    /// <summary>Ripples, plants and stones on the long rising sides of the dunes. They help players to judge their speed.</summary>
    private Mesh Life()
    {
        const float step = 4;
        const float wide = 0.32f;
        var mesh = new MeshBuilder(1082) { Variation = 0.05f, Unseen = -Vector3.UnitY };
        var chance = new ChanceSource(1082);
        for (var dune = 0; dune < Count; dune++)
        {
            for (var z = From + dune * Pitch + 2; z < CrestOf(dune) - 3; z += chance.Range(1.7f, 3.1f))
            {
                var from = chance.Range(-HalfWidth, 2f);
                mesh.Paint(Color.Lerp(Trough, Lee, chance.Range(0f, 0.5f)));
                for (var x = from; x < Math.Min(from + chance.Range(8f, 20f), HalfWidth - step); x += step)
                    mesh.Quad(At(x, z), At(x, z + wide), At(x + step, z + wide), At(x + step, z));
            }
            var pen = new GroundPen(mesh, (ulong)(1083 + dune));
            for (var i = 0; i < 9; i++)
            {
                var x = chance.Range(4f, HalfWidth) * (i % 2 * 2 - 1);
                var z = chance.Range(From + dune * Pitch + 4, CrestOf(dune) - 4);
                mesh.Push().Move(At(x, z) - new Vector3(0, 0.06f, 0));
                pen.Flowers(default, 6, 1.5f, i % 3 == 0 ? Palette.White : Palette.Pink, Palette.Yellow, Color.Hex("5E9A4A"));
                mesh.Pop();
            }
            for (var i = 0; i < 34; i++)
            {
                var x = chance.Range(2.5f, HalfWidth) * (i % 2 * 2 - 1);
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
            for (var x = -HalfWidth - Margin; x < HalfWidth + Margin; x += width)
            {
                var a = At(x, z);
                var b = At(x, z + length);
                var c = At(x + width, z + length);
                var d = At(x + width, z);
                var rise = (b.Y + c.Y - a.Y - d.Y) / 2;
                var high = (a.Y + c.Y) / 2 / Height;
                // Bands in two colours, like windblown sand.
                var band = (int)((z - From) / length) / 2 % 2 == 0 ? Color.White : Band;
                mesh.Paint((rise < -0.05f ? Color.Lerp(Trough, Lee, high) : Color.Lerp(Trough, Sunlit, high)) * band).Quad(a, b, c, d);
            }
        return mesh.Build("dunes across");

        Vector3 At(float x, float z) => new(x, HeightAt(x, z), z);
    }
}
