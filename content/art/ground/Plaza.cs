namespace GameContent;

/// <summary>The paved middle of a town. Each town has its own paving and decorations.</summary>
internal static class Plaza
{
    private const float HalfWidth = 17;
    private const float BedInner = 8.4f;
    private const float BedOuter = 13.4f;
    private const float KerbWidth = 0.9f;

    private static readonly Color Shade = Color.Hex("B59A72");
    private static readonly Color Rose = Color.Hex("D9694C");

    /// <summary>Blue stone with flower beds, cycle lanes and parasols.</summary>
    public static readonly GroundCover Boulevard = new(
        "boulevard",
        static pen =>
        {
            Pave(
                pen,
                Color.Hex("84B2F0"),
                Color.Hex("5584D2"),
                Rose,
                Palette.White,
                Color.Hex("7CC44A"),
                picture: static (pen, at, _) => GroundPictures.Sun(pen, at, 3.4f, Palette.Yellow, Palette.GoldDark)
            );
            // Cycle lanes.
            pen.Beds(Rose, 6.7f, BedInner, 2);
            pen.Dashes(Palette.White, 7.5f, 0.26f, 10);
            pen.ScatterBeside(20, BedInner + 1.4f, BedOuter - 1, at => Lawn.AddFlowers(pen, at));
            pen.ScatterBeside(
                8,
                BedInner + 1.2f,
                BedOuter - 0.8f,
                at => pen.Shrub(at, pen.Chance(0.6f, 1), pen.OneOf(Palette.Leaf, Palette.GrassDark))
            );
            for (var i = 0; i < 10; i++)
                pen.Field(Palette.White, i * 1.25f - 6, 23, i * 1.25f - 5.3f, 26.5f, 4);
            AddPlanters(pen, Palette.White);
            for (var i = 0; i < 6; i++)
                pen.Parasol(
                    new Vector2((i % 2 * 2 - 1) * 15.6f, i * 8.3f + 8),
                    i % 4 < 2 ? Palette.RailRed : Palette.ConeOrange,
                    Color.Hex("5C82C2")
                );
        }
    )
    {
        ClosedHalf = HalfWidth,
        Close = static pen =>
            AddStones(
                pen,
                Color.Hex("5C82C2"),
                [Color.Hex("84A9E4"), Color.Hex("9CBEF2"), Color.Hex("7095D4")],
                Palette.ConeOrange,
                Palette.Yellow,
                Palette.Leaf,
                Palette.Pink
            ),
    };

    /// <summary>Wet blue stones in the light of street lamps.</summary>
    public static readonly GroundCover OldTown = new(
        "old town",
        static pen =>
        {
            Pave(pen, Color.Hex("868FBE"), Color.Hex("7B84B4"), Color.Hex("5D678E"), Color.Hex("A9B2D0"), Color.Hex("55795E"));
            pen.Dashes(Palette.Yellow, 6.6f, 0.3f, 8);
            AddLampLight(pen);
            AddPlanters(pen, Color.Hex("5D678E"));
        }
    )
    {
        IsWet = true,
        ClosedHalf = HalfWidth,
        Close = static pen =>
            AddStones(
                pen,
                Color.Hex("5D678E"),
                [Color.Hex("8891B3"), Color.Hex("98A1C2"), Color.Hex("717BA0")],
                Color.Hex("A9B2D0"),
                Color.Hex("5D678E"),
                Palette.Yellow,
                Palette.ConeOrange
            ),
    };

    /// <summary>Ground of towns that are lit only by lamps. Every vehicle stands out against the warm stones.</summary>
    public static readonly GroundCover DarkTown = new(
        "dark town",
        static pen =>
        {
            Pave(
                pen,
                Color.Hex("B0527A"),
                Color.Hex("A44A72"),
                Color.Hex("6A2F5C"),
                Color.Hex("D07C94"),
                Color.Hex("2F5560"),
                Color.Hex("BC6088")
            );
            pen.Dashes(Palette.Yellow, 6.6f, 0.3f, 8);
            AddPlanters(pen, Color.Hex("6A2F5C"));
        }
    )
    {
        IsWet = true,
        IsLampLit = true,
        ClosedHalf = HalfWidth,
        Close = static pen =>
            AddStones(
                pen,
                Color.Hex("6A2F5C"),
                [Color.Hex("B0527A"), Color.Hex("E08CA8"), Color.Hex("A44A72")],
                Color.Hex("D07C94"),
                Color.Hex("6A2F5C"),
                Palette.Yellow,
                Palette.ConeOrange
            ),
    };

    /// <summary>Blue stones with yellow arrows that lead to a villain. A hero in red stands out against the blue.</summary>
    public static readonly GroundCover Villains = new(
        "villains' town",
        static pen =>
        {
            Pave(
                pen,
                Color.Hex("2F62F0"),
                Color.Hex("2650DC"),
                Color.Hex("E0359A"),
                Color.Hex("3FE0F0"),
                Color.Hex("7A35D8"),
                Palette.Yellow
            );
            AddPlanters(pen, Color.Hex("7A35D8"));
        }
    )
    {
        IsWet = true,
        ClosedHalf = HalfWidth,
        Close = static pen =>
            AddStones(
                pen,
                Color.Hex("2445C0"),
                [Color.Hex("3F74F8"), Color.Hex("5288FF"), Color.Hex("2A58E0")],
                Palette.Yellow,
                Palette.Pink,
                Palette.Cyan
            ),
    };

    /// <summary>A school yard with chalk drawings.</summary>
    public static readonly GroundCover School = new(
        "school yard",
        static pen =>
        {
            Pave(pen, Color.Hex("9AC4DE"), Color.Hex("82B0D0"), Palette.SteelBlue, Palette.White, Color.Hex("7CC44A"));
            Color[] chalk = [Palette.Pink, Palette.Yellow, Palette.Green, Palette.Cyan, Palette.White];
            for (var i = 0; i < 3; i++)
                AddHopscotch(pen, new Vector2(i % 2 * 12 - 7, i * 17 + 2), chalk);
            pen.ScatterBeside(10, 1, 13, at => AddRosette(pen, at, pen.OneOf<Color>(chalk), pen.OneOf<Color>(chalk)));
            pen.ScatterBeside(
                16,
                1,
                13,
                at => pen.Bar(pen.OneOf<Color>(chalk), at, new Vector2(0.16f, pen.Chance(1f, 2.4f)), pen.Chance(0f, 180f), 2)
            );
            AddPlanters(pen, Palette.Yellow);
        }
    )
    {
        ClosedHalf = HalfWidth,
        Close = static pen =>
            AddStones(
                pen,
                Color.Hex("6A9CC0"),
                [Color.Hex("8FBAD6"), Color.Hex("A8CFE4"), Color.Hex("78A8CA")],
                Palette.Pink,
                Palette.Yellow,
                Palette.Green,
                Palette.White
            ),
    };

    /// <summary>A town square painted for a fair, with bales of straw to sit on.</summary>
    public static readonly GroundCover Fair = new(
        "fair ground",
        static pen =>
        {
            Pave(pen, Color.Hex("3FAFBE"), Color.Hex("2F9AB0"), Palette.RailRed, Palette.Yellow, Color.Hex("7CC44A"), picture: AddTentTop);
            pen.ScatterBeside(18, BedInner + 1.4f, BedOuter - 1, at => Lawn.AddFlowers(pen, at));
            pen.Put(Things.Bale, new Vector2(-15.4f, 8), 1.5f, Shade, 6);
            pen.Put(Things.Bale, new Vector2(15.4f, 31), 1.5f, Shade, -9);
            AddPlanters(pen, Palette.RailRed);
        }
    )
    {
        ClosedHalf = HalfWidth,
        Close = static pen =>
            AddStones(
                pen,
                Color.Hex("1F7E94"),
                [Color.Hex("37A5B6"), Color.Hex("52BCC8"), Color.Hex("2A90A6")],
                Color.Hex("F7D774"),
                Color.Hex("F7D774"),
                Palette.Pink,
                Palette.Cyan,
                Palette.White
            ),
    };

    /// <summary>A square that was swept for the guests of a film premiere.</summary>
    public static readonly GroundCover FilmSet = new(
        "film set",
        static pen =>
        {
            // A red carpet, and the golden stars of earlier guests.
            Pave(
                pen,
                Color.Hex("9379C6"),
                Color.Hex("7961B0"),
                Color.Hex("4A3A78"),
                Palette.Yellow,
                Color.Hex("C42A5C"),
                picture: static (pen, at, _) => pen.Star(Palette.Gold, at, 3.4f, 3)
            );
            AddKerbs(pen);
            for (var i = 0; i < 4; i++)
                pen.Put(Things.Cone, new Vector2((i % 2 * 2 - 1) * 12.4f, i * 12.5f + 5), 0.5f, Color.Hex("7B6A94"), i * 40);
        }
    )
    {
        ClosedHalf = HalfWidth,
        Close = static pen =>
            AddStones(
                pen,
                Color.Hex("5E4896"),
                [Color.Hex("866DBB"), Color.Hex("A088D2"), Color.Hex("7058A6")],
                Palette.White,
                Palette.Dark,
                Palette.Yellow,
                Palette.Pink
            ),
    };

    /// <summary>Wet tiles between pools. They are in warm colours, so that the water stands out.</summary>
    public static readonly GroundCover Baths = new(
        "baths",
        static pen =>
        {
            Pave(
                pen,
                Color.Hex("FF7C90"),
                Color.Hex("F86C84"),
                Palette.Cyan,
                Palette.White,
                Palette.Yellow,
                picture: static (pen, at, i) =>
                {
                    if (i % 2 == 0)
                        GroundPictures.Basin(pen, at, 3.4f, Palette.White);
                    else
                        GroundPictures.Wheel(pen, at, 3.2f, Palette.Yellow, Palette.White, Palette.Cyan);
                }
            );
            for (var i = 0; i < 10; i++)
                foreach (var x in (ReadOnlySpan<float>)[-15.6f, 15.6f])
                    AddTowel(pen, new Vector2(x, (i + 0.5f) * GroundCover.Length / 10), i % 2 == 0 ? Palette.Pink : Palette.Yellow, 90);
        }
    )
    {
        ClosedHalf = HalfWidth,
        Close = static pen =>
            AddStones(
                pen,
                Color.Hex("D04E6C"),
                [Color.Hex("F4758C"), Color.Hex("FF93A4"), Color.Hex("E6607C")],
                Palette.White,
                Palette.Cyan,
                Palette.Pink
            ),
    };

    /// <summary>A towel in two colours, at a random angle.</summary>
    public static void AddTowel(GroundPen pen, Vector2 at) =>
        AddTowel(
            pen,
            at,
            pen.OneOf(Palette.Pink, Palette.Yellow, Palette.SteelBlue, Palette.RailRed, Palette.Green),
            pen.Chance(-40f, 40f)
        );

    private static void AddTowel(GroundPen pen, Vector2 at, Color color, float turn)
    {
        pen.Bar(color, at, new Vector2(1.3f, 2.6f), turn, 4);
        pen.Bar(Palette.White, at, new Vector2(1.3f, 0.5f), turn, 5);
    }

    /// <param name="bed">Colour of the flower beds along both sides.</param>
    /// <param name="arrows">Colour of the arrows. By default they are a little lighter than the tiles.</param>
    /// <param name="picture">Draws pictures in place of the arrows.</param>
    private static void Pave(
        GroundPen pen,
        Color one,
        Color other,
        Color band,
        Color inlay,
        Color bed,
        Color? arrows = null,
        Action<GroundPen, Vector2, int>? picture = null
    )
    {
        // Each tile is as long as four of the stone plates that AddStones draws near the camera.
        pen.Tiles(one, other, HalfWidth, 8, 10, covered: (BedInner, BedOuter));
        pen.Kerb(band, inlay, BedOuter + KerbWidth / 2, KerbWidth, 24, 1);
        pen.Beds(bed, BedInner + 0.5f, BedOuter);
        pen.Beds(inlay, BedInner, BedInner + 0.5f);
        if (picture != null)
            GroundPictures.Lay(pen, picture);
        else
            pen.Arrows(arrows ?? Color.Lerp(one, Palette.White, 0.36f), 5.4f, 1.5f);
    }

    /// <summary>Details for a camera near the ground: joints, and litter on the stones.</summary>
    private static void AddStones(GroundPen pen, Color joint, Color[] later, params Color[] leaves)
    {
        Details.Plates(pen, HalfWidth, joint, later);
        Details.Litter(pen, HalfWidth, joint, leaves);
        Details.Grass(pen, HalfWidth);
    }

    /// <summary>A picture like the top of a market stall.</summary>
    public static void AddTentTop(GroundPen pen, Vector2 at, int number) =>
        GroundPictures.Wheel(pen, at, 3.4f, number % 2 == 0 ? Palette.RailRed : Palette.Pink, Palette.White, Palette.Yellow);

    private static void AddRosette(GroundPen pen, Vector2 at, Color outside, Color inside)
    {
        pen.Patch(outside, at, 1.3f, 1);
        pen.Patch(inside, at, 0.9f, 2);
        pen.Patch(outside, at, 0.45f, 3);
    }

    /// <summary>Adds the light of the street lamps on the stones.</summary>
    private static void AddLampLight(GroundPen pen)
    {
        foreach (var z in (ReadOnlySpan<float>)[0, 25])
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            {
                var at = new Vector2(side * (NightThings.LanternOffset - 1.5f), z);
                // The light uses half layers, because the beds, arrows and lines below it use whole ones.
                pen.Patch(Color.Hex("9890A8"), at, 5.4f, 2.5f, 1.3f);
                pen.Patch(Color.Hex("AF9A9C"), at, 4.2f, 3.5f, 1.3f);
                pen.Patch(Color.Hex("CBA98C"), at, 2.9f, 4.5f, 1.3f);
                pen.Patch(Color.Hex("F2CC88"), at, 1.5f, 5.5f, 1.3f);
            }
    }

    private static void AddHopscotch(GroundPen pen, Vector2 at, Color[] colors)
    {
        for (var i = 0; i < 7; i++)
            foreach (var side in i % 3 == 2 ? (ReadOnlySpan<float>)[-0.8f, 0.8f] : [0])
                pen.Bar(colors[i % colors.Length], at + new Vector2(side, i * 1.6f), new Vector2(1.45f, 1.45f), 0, 2);
    }

    /// <summary>Adds low kerbs with golden blocks along the red carpets on both sides. Higher kerbs would poke through a wreck.</summary>
    private static void AddKerbs(GroundPen pen)
    {
        const float step = GroundCover.Length / 12;
        for (var i = 0; i < 12 && !pen.IsFar; i++)
            foreach (var x in (ReadOnlySpan<float>)[-BedOuter, BedOuter])
            {
                var foot = new Vector3(x, 0, i * step);
                pen.Mesh.Paint(Palette.Gold).Box(foot + new Vector3(0, 0.14f, 0), new Vector3(0.44f, 0.28f, 0.44f));
                pen.Mesh.Paint(Palette.Pink).Beam(foot + new Vector3(0, 0.1f, 0), foot + new Vector3(0, 0.1f, step), 0.18f);
            }
    }

    /// <summary>Flower boxes along the sides, where nobody drives.</summary>
    private static void AddPlanters(GroundPen pen, Color box)
    {
        for (var i = 0; i < 6; i++)
        {
            var at = new Vector2((i % 2 * 2 - 1) * 15.5f, i * 8.3f + 4);
            pen.Patch(Shade, at, 1.5f, 2);
            pen.Mesh.Paint(box).Box(new Vector3(at.X, 0.3f, at.Y), new Vector3(1.5f, 0.6f, 1.5f), 0.08f);
            pen.Mesh.Paint(i % 3 == 0 ? Palette.Pink : Palette.Leaf)
                .Blob(new Vector3(at.X, 0.85f, at.Y), new Vector3(0.75f, 0.55f, 0.75f), 0.16f, 0);
        }
    }
}
