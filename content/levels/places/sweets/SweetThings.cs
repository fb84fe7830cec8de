namespace GameContent;

/// <summary>Meshes of a land of sweets.</summary>
internal static class SweetThings
{
    public static readonly Color Cream = Color.Hex("FFF3DF");
    public static readonly Color Rose = Color.Hex("FFA6C9");
    public static readonly Color Berry = Color.Hex("F0436F");
    public static readonly Color Mint = Color.Hex("86E0C6");
    public static readonly Color Cocoa = Color.Hex("7A4430");
    public static readonly Color Wafer = Color.Hex("E9B46C");
    public static readonly Color Lemon = Color.Hex("FFDD55");
    public static readonly Color Violet = Color.Hex("A98BEF");

    private static readonly (Color Light, Color Dark)[] Jellies =
    [
        (Color.Hex("FF5C7E"), Color.Hex("E8335F")),
        (Color.Hex("5ADB8C"), Color.Hex("2FBF74")),
        (Color.Hex("A98BEF"), Color.Hex("8A68E0")),
    ];

    public static PropKit Props =>
        new(Cube, [Muffin(0), Muffin(1), Muffin(2)], Cornet) { Pieces = [Cream, Rose, Cocoa, Lemon], HasSteel = false };

    /// <summary>A cube of cake with icing and a cherry.</summary>
    private static Mesh Cube =>
        ContentStore.Shared(
            "mesh cake cube",
            static () =>
                new MeshBuilder(2101) { Variation = 0.03f }
                    .Paint(Wafer)
                    .Box(new(0, -0.2f, 0), new(0.94f, 0.6f, 0.94f), 0.06f)
                    .Paint(Cocoa)
                    .Box(new(0, -0.16f, 0), new(0.97f, 0.14f, 0.97f), 0.03f)
                    .Paint(Rose)
                    .Box(new(0, 0.25f, 0), new(1, 0.34f, 1), 0.1f)
                    .Paint(Berry)
                    .Blob(new(0, 0.46f, 0), 0.15f, 0)
                    .Build("cake cube")
        );

    private static Mesh Muffin(int kind) => ContentStore.Shared($"mesh muffin {kind}", () =>
    {
        var mesh = new MeshBuilder((ulong)(2102 + kind)) { Variation = 0.03f };
        mesh.Lathe([new(0.28f, -0.55f), new(0.4f, 0)], 10, (_, side) => side % 2 == 0 ? Cream : Berry);
        mesh.Paint((kind % 3) switch { 0 => Rose, 1 => Mint, _ => Cocoa });
        mesh.Blob(new(0, 0.08f, 0), new Vector3(0.45f, 0.25f, 0.45f), 0).Blob(new(0, 0.28f, 0), new Vector3(0.3f, 0.2f, 0.3f), 0);
        return mesh.Paint(Lemon).Blob(new(0, 0.48f, 0), 0.11f, 0).Build($"muffin {kind}");
    });

    /// <summary>An ice cream cone that somebody has dropped.</summary>
    private static Mesh Cornet =>
        ContentStore.Shared(
            "mesh dropped ice",
            static () =>
                new MeshBuilder(2105) { Variation = 0.03f }
                    .Paint(Mint)
                    .Blob(new(0, 0.14f, 0), new Vector3(0.34f, 0.2f, 0.34f), 0)
                    .Paint(Wafer)
                    .Cone(new(0, 0.2f, 0), 0.25f, 0.68f, 8)
                    .Build("dropped ice")
        );

    /// <summary>A jelly, 12 metres wide, with cream and a cherry on top.</summary>
    public static Mesh Jelly(int kind) => ContentStore.Shared($"mesh jelly {kind % Jellies.Length}", () =>
        new MeshBuilder(2106) { Variation = 0.02f }.Build("jelly", mesh => AddJelly(mesh, Jellies[kind % Jellies.Length])));

    private static void AddJelly(MeshBuilder mesh, (Color Light, Color Dark) colors)
    {
        var each = mesh.Coarse ? 1 : 2;
        mesh.Lathe(
            [new(6, 0), new(6.1f, 0.5f), new(5.5f, 2.6f), new(4.7f, 3.7f), new(3.4f, 4.2f), new(0.1f, 4.3f)],
            12 * each,
            (_, side) => side / each % 2 == 0 ? colors.Light : colors.Dark
        );
        mesh.Paint(Cream).Blob(new(0, 4.35f, 0), new Vector3(1.9f, 0.55f, 1.9f), 0).Paint(Berry).Blob(new(0, 5.1f, 0), 0.7f, 0);
    }

    /// <summary>A lollipop, or candy floss on a stick.</summary>
    public static Mesh Tree(int kind, bool far) => ContentStore.Shared($"mesh sweet tree {kind % 4} {far}", () =>
    {
        kind %= 4;
        var (one, other) = kind switch
        {
            0 => (Berry, Cream),
            1 => (Violet, Lemon),
            2 => (Rose, Color.Hex("FFC4DC")),
            _ => (Color.Hex("8FD2F7"), Color.Hex("BCE6FB")),
        };
        var mesh = new MeshBuilder((ulong)(2110 + kind)) { Variation = 0.03f };
        mesh.Paint(Cream).Cylinder(default, 0.2f, 5, far ? 3 : 6, closed: false);
        mesh.TextureMap = static _ => new Vector2(0.06f, 0);
        if (kind < 2)
            mesh.Push()
                .Move(0, 6, 0)
                .Turn(90, 0, 0)
                .Lathe(
                    [new(0.1f, -0.35f), new(1, -0.4f), new(1.9f, -0.3f), new(1.9f, 0.3f), new(1, 0.4f), new(0.1f, 0.35f)],
                    far ? 8 : 16,
                    (_, side) => side / (far ? 1 : 2) % 2 == 0 ? one : other
                )
                .Pop();
        else
            mesh.Paint(one)
                .Blob(new(0, 5.2f, 0), new Vector3(2, 1.8f, 2), 0.08f, far ? 0 : 1)
                .Paint(other)
                .Blob(new(0.7f, 6.4f, 0.3f), 1.3f, 0.08f, 0)
                .Paint(one)
                .Blob(new(-0.9f, 4.7f, -0.4f), 1.2f, 0.08f, 0);
        return mesh.Build(
            $"sweet tree {kind}",
            new MeshBuilder { Variation = 0.03f }
                .Paint(Color.Lerp(one, other, 0.3f))
                .Blob(new(0, 5.6f, 0), new Vector3(1.9f, 1.8f, kind < 2 ? 0.5f : 1.9f), 0, 0)
        );
    });

    /// <summary>A candy cane, 11 metres high.</summary>
    public static Mesh Cane =>
        ContentStore.Shared(
            "mesh sugar cane",
            static () =>
                new MeshBuilder(2115) { Variation = 0.02f }.Build(
                    "sugar cane",
                    static mesh =>
                    {
                        const int pieces = 16;
                        for (var i = 0; i < pieces; i++)
                            mesh.Paint(i % 2 == 0 ? Cream : Berry).Rod(At(i), At(i + 1), 0.55f, mesh.Coarse ? 5 : 8);

                        static Vector3 At(int i)
                        {
                            if (i < 9)
                                return new(0, i, 0);
                            var (sin, cos) = MathF.SinCos((i - 9) * 0.46f);
                            return new(2 - 2 * cos, 9 + 2 * sin, 0);
                        }
                    }
                )
        );

    /// <summary>A giant layer cake, as high as a house.</summary>
    public static Mesh Cake =>
        ContentStore.Shared(
            "mesh great cake",
            static () =>
                new MeshBuilder(2116) { Variation = 0.02f }.Build(
                    "great cake",
                    static mesh =>
                    {
                        var sides = mesh.Coarse ? 10 : 20;
                        mesh.Paint(Cream).Cylinder(default, 9.4f, 0.5f, sides);
                        foreach (
                            var (radius, from, cake, icing) in (ReadOnlySpan<(float, float, Color, Color)>)
                                [(8, 0.5f, Rose, Cream), (5.8f, 5.5f, Mint, Cocoa), (3.6f, 10, Lemon, Berry)]
                        )
                        {
                            mesh.Paint(cake)
                                .Cylinder(new(0, from, 0), radius, 4.5f, sides)
                                .Paint(icing)
                                .Cylinder(new(0, from + 3.7f, 0), radius + 0.25f, 0.9f, sides);
                            for (var i = 0; i < sides && !mesh.Coarse; i++)
                            {
                                var (sin, cos) = MathF.SinCos(i * MathF.Tau / sides);
                                mesh.Blob(
                                    new(cos * (radius + 0.05f), from + 3.5f - i % 3 * 0.4f, sin * (radius + 0.05f)),
                                    new Vector3(0.5f, 0.9f, 0.5f),
                                    0,
                                    0
                                );
                            }
                        }
                        for (var i = 0; i < 5; i++)
                        {
                            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 5);
                            mesh.Paint(i % 2 == 0 ? Violet : Cream)
                                .Cylinder(new(cos * 2.2f, 14.6f, sin * 2.2f), 0.3f, 2.6f, 6)
                                .Paint(Palette.Yellow)
                                .Blob(new(cos * 2.2f, 17.8f, sin * 2.2f), new Vector3(0.35f, 0.7f, 0.35f), 0, 0);
                        }
                    }
                )
        );

    /// <summary>A giant ice cream cone, upside down, 16 metres high.</summary>
    public static Mesh Ice =>
        ContentStore.Shared(
            "mesh great ice",
            static () =>
                new MeshBuilder(2117) { Variation = 0.03f }.Build(
                    "great ice",
                    static mesh =>
                    {
                        mesh.Paint(Rose)
                            .Blob(new(0, 1.6f, 0), new Vector3(5.2f, 2.6f, 5.2f), 0.05f, mesh.Coarse ? 1 : 2)
                            .Paint(Cream)
                            .Blob(new(0.4f, 3.6f, 0), new Vector3(4, 2.4f, 4), 0.05f, mesh.Coarse ? 1 : 2);
                        mesh.Lathe(
                            [new(3.7f, 4.4f), new(3.4f, 6), new(0.1f, 16)],
                            mesh.Coarse ? 8 : 14,
                            static (ring, side) => (ring + side) % 2 == 0 ? Wafer : Color.Hex("D79A50")
                        );
                    }
                )
        );

    /// <summary>A gingerbread house with its door toward +z.</summary>
    public static Mesh Gingerbread =>
        ContentStore.Shared(
            "mesh gingerbread house",
            static () =>
                new MeshBuilder(2118) { Variation = 0.03f }.Build(
                    "gingerbread house",
                    static mesh =>
                    {
                        mesh.Paint(Color.Hex("C07A45")).Box(new(0, 2.5f, 0), new(7, 5, 6.4f));
                        mesh.Paint(Cocoa);
                        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                            mesh.Beam(new(side * 4.6f, 4.4f, 0), new(0, 8.4f, 0), 7.4f, 0.6f);
                        mesh.Paint(Color.Hex("C07A45"))
                            .Triangle(new(-3.5f, 5, 3.2f), new(0, 8, 3.2f), new(3.5f, 5, 3.2f))
                            .Triangle(new(3.5f, 5, -3.2f), new(0, 8, -3.2f), new(-3.5f, 5, -3.2f));
                        if (mesh.Coarse)
                            return;
                        mesh.Paint(Berry).Box(new(0, 1.5f, 3.25f), new(1.7f, 3, 0.2f), 0.05f).Paint(Cream);
                        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                        {
                            mesh.Box(new(side * 2.3f, 2.7f, 3.25f), new(1.3f, 1.3f, 0.2f), 0.05f);
                            for (var i = 0; i < 5; i++)
                                mesh.Paint(
                                        i % 3 == 0 ? Mint
                                        : i % 3 == 1 ? Lemon
                                        : Rose
                                    )
                                    .Blob(new(side * (0.5f + i * 0.95f), 8.4f - i * 0.83f, 3.4f), 0.42f, 0, 1);
                            mesh.Paint(Cream);
                        }
                    }
                )
        );
}
