namespace GameContent;

/// <summary>Meshes of the stands on which a character waits to be thrown. All have the same height.</summary>
internal static class ThrowStands
{
    /// <summary>Height of all stands, in metres.</summary>
    public const float Height = 0.7f;

    /// <summary>
    /// Thickness of the plate under the character, in metres. The stand that looks like a puck has a white disc of this thickness, which
    /// hides the plate.
    /// </summary>
    private const float PlateHeight = 0.125f;

    /// <summary>A circus drum.</summary>
    public static Mesh Drum => ContentStore.Shared("mesh stand drum", static () =>
    {
        const int fields = 12;
        var mesh = new MeshBuilder(391) { Variation = 0.02f };
        for (var i = 0; i < fields; i++)
            mesh.Push()
                .Turn(0, i * 360f / fields, 0)
                .Paint(i % 2 == 0 ? Palette.Dark : Palette.Yellow)
                // Neighbouring boxes overlap, so every other one is a little lower.
                .Box(new(0, 0.34f - i % 2 * 0.005f, 0.72f), new(0.42f, 0.68f, 0.12f))
                .Pop();
        return mesh.Paint(Palette.RailRed).Cylinder(default, 0.7f, 0.69f, fields).Build("stand drum");
    });

    /// <summary>A temple's altar: a round stone with golden rays on blue tiles.</summary>
    public static Mesh Altar => ContentStore.Shared("mesh stand altar", static () =>
    {
        const int sides = 16;
        Vector2[] profile =
        [
            new(0.82f, 0),
            new(0.82f, 0.1f),
            new(0.66f, 0.12f),
            new(0.6f, 0.53f),
            new(0.7f, 0.56f),
            new(0.7f, Height),
            new(0.56f, Height),
            new(0.01f, Height),
        ];
        return new MeshBuilder(392) { Variation = 0.02f }.Lathe(profile, sides, static (ring, side) => ring switch
        {
            2 => side % 2 == 0 ? Palette.Gold : Palette.SteelBlue,
            4 or 5 => Color.Hex("FFE3A8"),
            _ => Color.Hex("D9975A"),
        }).Build("stand altar");
    });

    /// <summary>A strip of film around a roll.</summary>
    public static Mesh FilmRoll => ContentStore.Shared("mesh stand film", static () =>
    {
        const int sides = 36;
        const float radius = 0.66f;
        Color[] shots = [Palette.Cyan, Palette.Yellow, Palette.Pink];
        Vector2[] profile =
        [
            new(radius, 0),
            new(radius, 0.05f),
            new(radius, 0.13f),
            new(radius, 0.18f),
            new(radius, 0.5f),
            new(radius, 0.55f),
            new(radius, 0.63f),
            new(radius, Height),
            new(0.56f, Height),
            new(0.01f, Height),
        ];
        return new MeshBuilder(393) { Variation = 0.01f }.Lathe(profile, sides, (ring, side) => ring switch
        {
            1 or 5 when side % 2 == 0 => Palette.White,
            3 when side % 6 != 0 => shots[side / 6 % shots.Length],
            > 6 => ring == 7 ? Palette.Gold : Palette.RailRed,
            _ => Palette.Dark,
        }).Build("stand film");
    });

    /// <summary>A short hospital bed on wheels, with a striped blanket.</summary>
    public static Mesh Stretcher => ContentStore.Shared("mesh stand stretcher", static () =>
    {
        const int stripes = 7;
        const float near = -0.85f;
        const float stripe = 0.24f;
        const float wide = 1.5f;
        var mesh = new MeshBuilder(394) { Variation = 0.01f };
        for (var i = 0; i < stripes; i++)
            mesh.Paint(i % 2 == 0 ? Color.Hex("3CB9B2") : Palette.White)
                .Box(new(0, Height - 0.1f, near + (i + 0.5f) * stripe), new(wide, 0.2f, stripe));
        mesh.Paint(Palette.White)
            .Box(new(0, Height, 1.05f), new(1.1f, 0.24f, 0.46f), 0.08f)
            .Paint(Color.Hex("3CB9B2"))
            .Box(new(0, Height - 0.27f, near + 0.04f), new(wide, 0.4f, 0.08f));
        foreach (var x in (ReadOnlySpan<float>)[-0.6f, 0.6f])
        {
            mesh.Paint(Palette.Steel)
                .Rod(new(x, 0.15f, -0.6f), new(x, Height - 0.2f, 0.9f), 0.05f, 6)
                .Rod(new(x, 0.15f, 0.9f), new(x, Height - 0.2f, -0.6f), 0.05f, 6);
            foreach (var z in (ReadOnlySpan<float>)[-0.6f, 0.9f])
                mesh.Paint(Palette.Tyre).Rod(new(x - 0.06f, 0.15f, z), new(x + 0.06f, 0.15f, z), 0.15f, 10);
        }
        PusherArt.AddHeart(mesh, new(0, Height - 0.24f, near), 0, 0.36f);
        return mesh.Build("stand stretcher");
    });

    /// <summary>An ice hockey puck, as large as a table.</summary>
    public static Mesh Puck => ContentStore.Shared("mesh stand puck", static () =>
    {
        Vector2[] profile =
        [
            new(0.75f, 0),
            new(0.88f, 0.08f),
            new(0.88f, 0.28f),
            new(0.88f, 0.42f),
            new(0.88f, 0.62f),
            new(0.8f, Height),
            new(0.74f, Height + 0.01f),
            new(0.66f, Height + 0.01f),
            new(0.01f, Height),
        ];
        var mesh = new MeshBuilder(395) { Variation = 0.01f }.Lathe(
            profile,
            24,
            static (ring, side) =>
                ring is 2 ? Palette.Yellow
                : ring > 5 ? Palette.White
                : ring is 1 or 3 && side % 4 < 2 ? Palette.Navy
                : Palette.Dark
        );
        return mesh.Paint(Palette.White)
            .Cylinder(new(0, Height, 0), 0.7f, PlateHeight, 24)
            .Move(0, Height + PlateHeight + 0.01f, 0)
            .Add(IceThings.Star(0.64f))
            .Build("stand puck");
    });

    /// <summary>A football tee.</summary>
    public static Mesh Tee => ContentStore.Shared("mesh stand tee", static () =>
    {
        Vector2[] profile = [new(1.25f, 0), new(1.25f, 0.12f), new(0.6f, 0.3f), new(0.5f, 0.45f), new(0.85f, Height), new(0.01f, Height)];
        var mesh = new MeshBuilder(396) { Variation = 0.01f }
            .Lathe(profile, 18, static (ring, _) => ring is 1 ? Palette.Yellow : Palette.ConeOrange)
            .Paint(Palette.ConeOrange);
        for (var i = 0; i < 4; i++)
            mesh.Push().Turn(0, 45 + i * 90, 0).Box(new(0, Height, 0.8f), new(0.3f, 0.3f, 0.16f), 0.05f).Pop();
        return mesh.Build("stand tee");
    });

    public static Mesh Barrel => ContentStore.Shared("mesh stand barrel", static () =>
    {
        Vector2[] profile =
        [
            new(0.72f, 0),
            new(0.82f, 0.14f),
            new(0.85f, 0.22f),
            new(0.88f, 0.46f),
            new(0.85f, 0.54f),
            new(0.74f, Height),
            new(0.66f, Height),
            new(0.01f, Height - 0.04f),
        ];
        return new MeshBuilder(397) { Variation = 0.02f }
            .Lathe(
                profile,
                14,
                static (ring, side) =>
                    ring is 1 or 3 ? Palette.Dark
                    : side % 2 == 0 ? Palette.Wood
                    : Palette.WoodLight
            )
            .Build("stand barrel");
    });

    /// <summary>A brick chimney with tiles on it.</summary>
    public static Mesh Chimney => ContentStore.Shared("mesh stand chimney", static () =>
    {
        const int rows = 4;
        const int tiles = 5;
        const float half = 0.6f;
        const float high = 0.13f;
        const float tile = 0.3f;
        var mesh = new MeshBuilder(398) { Variation = 0.04f }
            .Paint("F2D3A8")
            .Box(new(0, rows * high / 2, 0), new(2 * half - 0.06f, rows * high, 2 * half - 0.06f));
        for (var row = 0; row < rows; row++)
            for (var side = 0; side < 4; side++)
            {
                mesh.Push().Turn(0, side * 90, 0).Paint((row + side) % 2 == 0 ? "B4483C" : "CC5C48");
                for (var i = 0; i < 3; i++)
                    mesh.Box(new((i - 1) * 0.41f + (row % 2 - 0.5f) * 0.1f, (row + 0.5f) * high, -half), new(0.37f, high - 0.03f, 0.1f));
                mesh.Pop();
            }
        for (var x = 0; x < tiles; x++)
            for (var z = 0; z < tiles; z++)
                mesh.Paint((x + z) % 2 == 0 ? "35A6A0" : "F7E3BC")
                    .Box(new((x - 2) * tile, Height - 0.09f, (z - 2) * tile), new(tile, 0.18f, tile));
        return mesh.Build("stand chimney");
    });
}
