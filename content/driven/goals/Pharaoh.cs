namespace GameContent;

/// <summary>A pharaoh's head as large as a house, built of stone blocks.</summary>
internal static class Pharaoh
{
    private const float Front = -1.2f;

    private static readonly Color Skin = Color.Hex("E9B27A");
    private static readonly Color SkinLight = Color.Hex("F6CB96");
    private static readonly Color Gold = Color.Hex("FFC63A");
    private static readonly Color Lapis = Color.Hex("1F5FC4");
    private static readonly Color Kohl = Color.Hex("1B2340");

    private static readonly Vector2[] Eye =
    [
        new(-0.95f, 0.05f),
        new(-0.4f, -0.34f),
        new(0.4f, -0.34f),
        new(0.95f, 0.05f),
        new(0.4f, 0.42f),
        new(-0.4f, 0.42f),
    ];

    // The headcloth from the top down: its height, and half its width.
    private static readonly Vector2[] Cloth =
    [
        new(6.6f, 3.3f),
        new(5.2f, 4.9f),
        new(3.8f, 5.7f),
        new(2.4f, 6.2f),
        new(1, 6.6f),
        new(-0.4f, 7),
        new(-1.8f, 7.3f),
        new(-3.2f, 7.4f),
        new(-4.6f, 7.2f),
        new(-6, 6.8f),
    ];

    public static Landmark Head => new(AddPieces)
    {
        Stand = ContentStore.Shared("mesh pharaoh shoulders", Shoulders),
        BeyondDisc = Bullseye.WideFoot,
        Sound = ClipType.wallBricks2,
        Inside = static place => EffectLooks.Dust(place, 40),
    };

    private static void AddPieces(SceneBuilder s, SceneObject pieces)
    {
        for (var i = 0; i < Cloth.Length; i++)
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            {
                // The headcloth covers the forehead and hangs down beside the face.
                var inner = i < 3 ? 0 : 3.1f;
                var outer = Cloth[i].Y;
                var size = new Vector3(outer - inner, 1.36f, i < 3 ? 3.4f : 2.2f);
                Put(
                    new(side * (inner + outer) / 2, Cloth[i].X, i < 3 ? 0.3f : 0.8f),
                    $"cloth {i}",
                    mesh => mesh.Paint(i % 2 == 0 ? Gold : Lapis).Box(default, size, 0.22f)
                );
            }
        Put(new(0, 3, Front - 0.3f), "band", static mesh => mesh.Paint(Gold).Box(default, new(6.9f, 0.9f, 1.2f), 0.2f));
        Put(
            new(0, 4.9f, Front - 0.9f),
            "cobra",
            static mesh =>
                mesh.Paint(Gold)
                    .Rod(new(0, -1.3f, 0), new(0, 0.5f, -0.3f), 0.42f, 7)
                    .Blob(new(0, 0.9f, -0.4f), new Vector3(0.95f, 0.85f, 0.35f), 0.02f)
                    .Paint(Palette.RailRed)
                    .Blob(new(0, 1, -0.75f), 0.22f, 0)
        );
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            Put(new(side * 1.75f, 1.2f, Front), $"eye {side}", mesh =>
            {
                mesh.Paint(Skin)
                    .Box(default, new(2.7f, 2.6f, 2), 0.2f)
                    .Paint(Kohl)
                    .Push()
                    .Move(0, 1.05f, -1)
                    .Turn(0, 0, side * -7)
                    .Box(default, new(2.1f, 0.3f, 0.24f))
                    .Pop();
                mesh.Push()
                    .Move(0, 0, -1)
                    .Scale(1.28f, 1.45f, 1)
                    .Plate(Eye, 0.2f)
                    .Pop()
                    .Push()
                    .Move(0, 0, -1.1f)
                    .Paint(Palette.White)
                    .Plate(Eye, 0.2f)
                    .Pop();
                mesh.Paint(Kohl).Push().Move(0, 0, -1.2f).Turn(90, 0, 0).Cylinder(new(0, -0.08f, 0), 0.36f, 0.16f, 10).Pop();
            });
            Put(
                new(side * 1.9f, -1.35f, Front),
                $"cheek {side}",
                static mesh => mesh.Paint(SkinLight).Box(default, new(2.4f, 2.4f, 1.9f), 0.3f)
            );
            Put(
                new(side * 3.3f, 0.6f, Front + 0.2f),
                $"ear {side}",
                static mesh => mesh.Paint(Skin).Blob(default, new Vector3(0.5f, 1.1f, 0.5f), 0.03f)
            );
        }
        Put(
            new(0, -0.2f, Front - 0.9f),
            "nose",
            static mesh =>
                mesh.Paint(SkinLight).Plate([new(-0.75f, -1.2f), new(0.75f, -1.2f), new(0.3f, 1.9f), new(-0.3f, 1.9f)], 1.6f, 0.1f)
        );
        Put(
            new(0, -2.5f, Front),
            "mouth",
            static mesh =>
                mesh.Paint(Skin)
                    .Box(default, new(4.4f, 1.5f, 1.8f), 0.3f)
                    .Paint(Color.Hex("B4553C"))
                    .Box(new(0, 0.05f, -0.9f), new(2.3f, 0.56f, 0.3f), 0.12f)
        );
        Put(new(0, -4, Front + 0.1f), "chin", static mesh => mesh.Paint(SkinLight).Box(default, new(3.2f, 1.6f, 1.8f), 0.4f));
        for (var i = 0; i < 2; i++)
            Put(
                new(0, -5.5f - i * 1.35f, Front - 0.3f),
                $"beard {i}",
                mesh => mesh.Paint(i == 0 ? Lapis : Gold).Box(default, new(1.3f - i * 0.2f, 1.3f, 1.3f), 0.2f)
            );

        void Put(Vector3 at, string name, Action<MeshBuilder> make) =>
            Landmark.Put(
                s,
                pieces,
                ContentStore.Shared(
                    "mesh pharaoh " + name,
                    () => new MeshBuilder(1140) { Variation = 0.03f }.Build("pharaoh " + name, make)
                ),
                at
            );
    }

    private static Mesh Shoulders()
    {
        var mesh = new MeshBuilder(1141) { Variation = 0.05f };
        mesh.Paint(Skin).Box(new(0, 1.6f, 2.4f), new(21, 3.2f, 3.6f), 0.9f).Box(new(0, 3.4f, 2.2f), new(13, 2, 3), 0.7f);
        for (var i = 0; i < 4; i++)
            mesh.Paint(
                    (i % 4) switch
                    {
                        0 => Gold,
                        1 => Lapis,
                        2 => Color.Hex("C8452A"),
                        _ => Color.Hex("1FA595"),
                    }
                )
                .Box(new(0, 4.2f - i * 0.62f, 0.7f - i * 0.12f), new(9.5f + i * 1.7f, 0.6f, 0.8f), 0.1f);
        return mesh.Build("pharaoh shoulders");
    }

    /// <summary>An obelisk, 18 metres high.</summary>
    public static Mesh Obelisk => ContentStore.Shared("mesh obelisk", static () =>
    {
        var mesh = new MeshBuilder(1142) { Variation = 0.05f };
        mesh.Paint(Skin)
            .Box(new(0, 0.3f, 0), new(4, 2.6f, 4), 0.2f)
            .Cylinder(new(0, 1.6f, 0), 2.1f, 15, 4, 1.4f)
            .Paint(Gold)
            .Cone(new(0, 16.6f, 0), 1.4f, 2.4f, 4);
        // Hieroglyphs.
        for (var i = 0; i < 5; i++)
            mesh.Paint(i % 2 == 0 ? Lapis : Kohl)
                .Box(new(0, 4 + i * 2.3f, -1.36f + i * 0.075f), new(1.1f - i % 3 * 0.25f, 1.1f - i % 2 * 0.5f, 0.14f));
        return mesh.Build("obelisk");
    });
}
