namespace GameContent;

/// <summary>An aircraft carrier to land on. Its bow is a second ramp.</summary>
internal static class Carrier
{
    public const float Width = 24;
    private const float DeckHeight = 6.5f;
    private const float BowHeight = 9.5f;

    /// <summary>Length of the ship's rising bow, in metres.</summary>
    private const float BowLength = 46;

    /// <summary>Length of one piece of the deck, in metres.</summary>
    private const float PieceLength = 4;

    private static readonly Color Hull = Color.Hex("5E7396");
    private static readonly Color Plates = Color.Hex("5F7090");
    private static readonly Color PlatesLight = Color.Hex("7889A8");

    /// <param name="bow">Z coordinate of the ship's bow, where the second jump begins.</param>
    public static void Put(SceneBuilder s, SceneObject scenery, float stern, float bow, float sea)
    {
        var length = bow - stern;
        var ship = s.Put(
            "Ship",
            s.Shared($"mesh carrier {length}", () => Look(length, sea)),
            Paints.Matte,
            scenery,
            new Vector3(0, 0, bow)
        );
        s.Put("Tower", Tower, Paints.Matte, ship, new Vector3(Width / 2 + 1.5f, DeckHeight, -length * 0.42f));
        var radar = s.Put("Radar", Radar, Paints.Matte, ship, new Vector3(Width / 2 + 1.5f, DeckHeight + 17, -length * 0.42f));
        radar.Add<RotateConstant>().axis1 = Vector3.UnitY;
        for (var i = 0; i < 5; i++)
            s.Put(
                "Plane",
                SkyThings.Plane,
                Paints.Gloss,
                ship,
                new Vector3(-Width / 2 + 1.6f, DeckHeight + 1.2f, -length + 20 + i * 17),
                new Vector3(0, 55, 0),
                1.3f
            );
        s.Put("Crew", s.Shared($"mesh carrier crew {length}", () => Crew(length)), Paints.Crowd, ship);
        var deck = s.Object("Deck", ship);
        LandingGround.Put(
            s,
            deck,
            s.Shared($"mesh carrier deck {length}", () => new MeshBuilder().Ribbon(DeckLine(length), Width + 6).Build("carrier deck")),
            -length,
            0,
            Width + 6,
            BowHeight
        );
    }

    private static Vector3[] DeckLine(float length) =>
        [
            .. Enumerable
                .Range(0, (int)(length / PieceLength) + 1)
                .Select(i => i * PieceLength - length)
                .Select(static z => new Vector3(0, HeightAt(z), z)),
        ];

    private static float HeightAt(float z)
    {
        var progress = Maths.Clamp01(1 + z / BowLength);
        return Maths.Lerp(DeckHeight, BowHeight, progress * progress);
    }

    private static Mesh Look(float length, float sea) => new MeshBuilder(2201) { Variation = 0.03f }.Build("carrier", mesh =>
    {
        var deck = DeckLine(length);
        mesh.Ribbon(deck, Width, 1, static i => i % 2 == 0 ? Plates : PlatesLight);
        // The hull narrows toward the water and the bow.
        var sections = new List<Vector3[]>();
        foreach (
            var (share, half, keel) in (ReadOnlySpan<(float, float, float)>)
                [(0, 0.9f, 0.6f), (0.15f, 1, 0.75f), (0.8f, 1, 0.75f), (0.93f, 0.8f, 0.4f), (1, 0.55f, 0.05f)]
        )
        {
            var z = (share - 1) * length;
            var top = HeightAt(z) - 0.9f;
            var width = half * Width / 2;
            var foot = keel * Width / 2;
            sections.Add([new(-width, top, z), new(-foot, sea - 1, z - 8 * share), new(foot, sea - 1, z - 8 * share), new(width, top, z)]);
        }
        mesh.Paint(Hull).Loft(sections);
        for (var i = 0; i + 1 < deck.Length; i++)
        {
            var a = deck[i] + new Vector3(0, 0.04f, 0);
            var b = deck[i + 1] + new Vector3(0, 0.04f, 0);
            if (i % 3 != 0)
                Line(a, b, 0, 0.5f, Palette.White);
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            {
                Line(a, b, side * (Width / 2 - 0.6f), 1.1f, i % 2 == 0 ? Palette.RailRed : Palette.White);
                Line(a, b, side * 5.5f, 0.4f, Palette.Yellow);
            }
        }
        if (!mesh.Coarse)
            AddMarks(mesh, length);
        // Red and white rings on the deck show where to land.
        for (var i = 0; i < 4; i++)
            mesh.Paint(i % 2 == 0 ? Palette.White : Palette.RailRed)
                .Cylinder(new(0, DeckHeight + 0.05f + i * 0.03f, 42 - length), 8.4f - i * 2.1f, 0.02f, mesh.Coarse ? 12 : 24);

        void Line(Vector3 a, Vector3 b, float x, float width, Color color)
        {
            var sideways = new Vector3(x, 0, 0);
            var half = new Vector3(width / 2, 0, 0);
            mesh.Paint(color).Quad(a + sideways - half, b + sideways - half, b + sideways + half, a + sideways + half);
        }
    });

    /// <summary>
    /// Paints plane lifts, replaced steel plates and tyre marks on the ship's deck. These marks show players how fast they fly over the
    /// deck.
    /// </summary>
    private static void AddMarks(MeshBuilder mesh, float length)
    {
        var chance = new ChanceSource(2204);
        Color[] patches = [Hull, Color.Hex("8E9BB2"), Color.Hex("65738C")];
        for (var z = 8 - length; z < -8; z += 3.1f)
            Field(
                patches[chance.Range(0, patches.Length)],
                chance.Range(-9f, 9f),
                z,
                chance.Range(1.2f, 3.4f),
                chance.Range(1f, 2.6f),
                0.025f
            );
        for (var z = 12 - length; z < -BowLength - 30; z += 7)
        {
            var x = chance.Range(-4f, 4f);
            var reach = chance.Range(8f, 26f);
            foreach (var side in (ReadOnlySpan<float>)[-0.9f, 0.9f])
                Field(Color.Hex("4A5468"), x + side, z + reach / 2, 0.32f, reach, 0.03f);
        }
        for (var (z, side) = (86 - length, 1); z < -BowLength - 8; z += 64, side = -side)
        {
            for (var i = 0; i < 10; i++)
                Field(i % 2 == 0 ? Palette.Yellow : Palette.Dark, side * 8, z + i - 4.5f, 5, 1, 0.045f);
            Field(Color.Hex("8E9BB2"), side * 8, z, 4, 9, 0.055f);
        }
        // Two wide lanes with black tyre marks.
        for (var z = 60 - length; z < -4; z += 4)
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                Field(Color.Hex("46526E"), side * 3.1f, z, 1.7f, 4, 0.035f);
        // White bars side by side, as on a runway.
        for (var z = 104 - length; z < -14; z += 28)
            for (var i = -4; i <= 4; i++)
                if (i != 0)
                    Field(i % 2 == 0 ? Palette.White : Color.Hex("C9D4E6"), i * 2.05f, z, 1.1f, 7, 0.065f);
        // Arrows that point to the bow.
        for (var i = 0; 110 + i * 14 < length - 8; i++)
        {
            var z = 110 + i / 2 * 28 + i % 2 * 9 - length;
            var tip = new Vector3(0, HeightAt(z + 5) + 0.07f, z + 5);
            var ahead = new Vector3(0, HeightAt(z + 2) - HeightAt(z), 2);
            var left = new Vector3(-4.6f, HeightAt(z) + 0.07f, z);
            var right = new Vector3(4.6f, HeightAt(z) + 0.07f, z);
            mesh.Paint(i % 2 == 0 ? Palette.Yellow : Palette.White)
                .Quad(tip, tip + ahead, right + ahead, right)
                .Quad(left, left + ahead, tip + ahead, tip);
        }
        // Cables that catch planes.
        for (var i = 0; i < 5; i++)
            Field(Palette.Dark, 0, 62 + i * 7 - length, 19, 0.16f, 0.06f);

        void Field(Color color, float x, float z, float width, float depth, float up)
        {
            var left = x - width / 2;
            var right = x + width / 2;
            var near = z - depth / 2;
            var far = z + depth / 2;
            var low = HeightAt(near) + up;
            var high = HeightAt(far) + up;
            mesh.Paint(color).Quad(new(left, low, near), new(left, high, far), new(right, high, far), new(right, low, near));
        }
    }

    /// <summary>Crew members in the colours of their jobs, along both edges of the ship's deck.</summary>
    private static Mesh Crew(float length)
    {
        Color[] jobs = [Palette.Yellow, Palette.Green, Color.Hex("8A4FD0"), Palette.RailRed, Palette.White];
        var nature = Vector2.Zero;
        var mesh = new MeshBuilder(2205) { Variation = 0.03f, TextureMap = _ => nature };
        for (var i = 0; i * 4.7f < length - 50; i++)
        {
            var sin = MathF.Sin(i * 2.4f);
            var shirt = jobs[i * 3 % jobs.Length];
            nature = new Vector2(0.5f + sin / 2, 0);
            mesh.Push().Move((i % 2 * 2 - 1) * (Width / 2 - 1.9f + 0.4f * sin), DeckHeight + 0.25f, i * 4.7f + 3 * sin + 6 - length);
            mesh.Paint(Palette.Navy).Box(new(0, 0.05f, 0), new(0.42f, 0.7f, 0.3f));
            Stands.AddPerson(mesh, shirt, Color.Hex("F0C09A"), shirt);
            nature.Y = 1;
            Stands.AddArms(mesh, shirt);
            mesh.Pop();
        }
        return mesh.Build("carrier crew");
    }

    private static Mesh Tower =>
        ContentStore.Shared(
            "mesh carrier tower",
            static () =>
                new MeshBuilder(2202) { Variation = 0.03f }.Build(
                    "carrier tower",
                    static mesh =>
                    {
                        mesh.Paint(Hull)
                            .Box(new(0, 3, 0), new(6, 6, 20), 0.4f)
                            .Box(new(0, 8, -1), new(5, 4.5f, 13), 0.4f)
                            .Paint(Palette.White)
                            .Box(new(0, 11.4f, -1), new(6.4f, 2.6f, 9), 0.3f);
                        mesh.Paint(Palette.Navy)
                            .Box(new(0, 11.5f, -1), new(6.5f, 1.1f, 9.1f), 0.1f)
                            .Paint(Palette.RailRed)
                            .Cylinder(new(0, 10, 4.6f), 1.3f, 4.4f, 10)
                            .Paint(Palette.Steel)
                            .Rod(new(0, 12, -1), new(0, 17, -1), 0.3f, 6);
                        for (var i = 0; i < 3 && !mesh.Coarse; i++)
                            mesh.Paint(Palette.White).Box(new(-3.05f, 3.4f, i * 4.6f - 4.6f), new(0.1f, 2.6f, 2.6f), 0.05f);
                    }
                )
        );

    private static Mesh Radar =>
        ContentStore.Shared(
            "mesh carrier radar",
            static () =>
                new MeshBuilder(2203) { Variation = 0.02f }
                    .Paint(Palette.White)
                    .Box(new(0, 0.6f, -1), new(5.4f, 1.6f, 0.3f), 0.1f)
                    .Paint(Palette.RailRed)
                    .Box(new(0, 0.6f, -1.2f), new(5.4f, 0.4f, 0.2f), 0.05f)
                    .Build("carrier radar")
        );
}
