namespace GameContent;

internal static class LavaThings
{
    public static readonly Color Glow = Color.Hex("FF8F1E").WithAlpha(0);
    private static readonly Color Core = Color.Hex("FFE45C").WithAlpha(0);
    private static readonly Color Rock = Color.Hex("5E4E86");

    public static PropKit Props => new(Block, [Things.Barrel(0), Things.Barrel(2), Things.Barrel(0)], Things.Cone)
    {
        Paint = Paints.Shining,
        Pieces = [Rock, Color.Hex("8A74B4"), Color.Hex("FF7A1E"), Color.Hex("FFD24A")],
    };

    /// <summary>A stone cube that is still hot inside.</summary>
    public static Mesh Block => ContentStore.Shared("mesh lava block", static () =>
    {
        var mesh = new MeshBuilder(1161) { Variation = 0.06f };
        mesh.Paint(Rock).Box(Vector3.Zero, new Vector3(0.94f), 0.1f);
        for (var face = 0; face < 4; face++)
        {
            mesh.Push().Turn(0, face * 90, 0).Paint(Glow);
            mesh.Push().Move(-0.1f, 0.05f, -0.475f).Turn(0, 0, 28).Box(Vector3.Zero, new(0.08f, 0.6f, 0.02f)).Pop();
            mesh.Push().Move(0.14f, -0.12f, -0.475f).Turn(0, 0, -50).Paint(Core).Box(Vector3.Zero, new(0.06f, 0.42f, 0.02f)).Pop().Pop();
        }
        return mesh.Build("lava block");
    });

    /// <summary>A rock thrown by a volcano.</summary>
    public static Mesh Bomb(bool isHot) => ContentStore.Shared($"mesh lava bomb {isHot}", () =>
    {
        var mesh = new MeshBuilder(1168) { Variation = 0.08f };
        mesh.Paint(isHot ? Core : Color.Hex("2E2A34")).Blob(Vector3.Zero, 0.86f, 0.05f, 2);
        var source = new ChanceSource(1169);
        for (var i = 0; i < 12; i++)
        {
            // Spread pieces of crust over all sides of the rock.
            var up = 1 - (i + 0.5f) / 6;
            var turn = i * 2.4f;
            var flat = MathF.Sqrt(1 - up * up);
            var direction = new Vector3(MathF.Sin(turn) * flat, up, MathF.Cos(turn) * flat);
            mesh.Paint(i % 3 == 0 && isHot ? Glow : Rock).Blob(direction * 0.68f, source.Range(0.3f, 0.44f), 0.2f);
        }
        return mesh.Build($"lava bomb {isHot}");
    });

    /// <summary>A crooked spike of stone.</summary>
    public static Mesh Needle => ContentStore.Shared("mesh lava needle", static () =>
    {
        Vector2[] profile = [new(3, 0), new(2.2f, 2), new(1.7f, 5), new(1, 8), new(0.5f, 10), new(0.01f, 11)];
        var mesh = new MeshBuilder(1162) { Variation = 0.08f };
        mesh.Paint(Rock).Lathe(profile, 7, static (ring, side) => (ring + side) % 3 == 0 ? Color.Hex("8A74B4") : null);
        return mesh.Push().Move(2.4f, -0.3f, 0.8f).Turn(0, 40, -9).Scale(0.6f).Lathe(profile, 6).Pop().Build("lava needle");
    });

    /// <summary>A piece of a lava river, 100 metres long and 14 wide, brightest in the middle, with drifting crusts.</summary>
    public static Mesh River => ContentStore.Shared("mesh lava river", static () =>
    {
        var mesh = new MeshBuilder(1163) { Variation = 0.05f };
        const int steps = 20;
        ReadOnlySpan<(float X, Color Color)> bands =
        [
            (-8, Color.Hex("F0501E").WithAlpha(0)),
            (-4.5f, Glow),
            (-1.8f, Core),
            (1.8f, Glow),
            (4.5f, Color.Hex("F0501E").WithAlpha(0)),
        ];
        for (var i = 0; i < steps; i++)
            for (var band = 0; band < bands.Length; band++)
            {
                var left = bands[band].X;
                var right = band + 1 < bands.Length ? bands[band + 1].X : 8;
                mesh.Paint(bands[band].Color).Quad(At(left, i), At(left, i + 1), At(right, i + 1), At(right, i));
            }
        var source = new ChanceSource(1164);
        Span<Vector3> rim = stackalloc Vector3[6];
        for (var i = 0; i < 26; i++)
        {
            var x = source.Range(-6f, 6f);
            var z = source.Range(3f, 97f);
            var size = source.Range(0.7f, 2);
            for (var j = 0; j < rim.Length; j++)
            {
                var (sin, cos) = MathF.SinCos(j * MathF.Tau / rim.Length);
                rim[j] = new Vector3(x + cos * size * source.Range(0.7f, 1.1f), 0.12f, z + sin * size * source.Range(1f, 1.9f));
            }
            mesh.Paint(Rock).Face(new(x, -1, z), rim);
        }
        return mesh.Build("lava river");

        static Vector3 At(float x, int step) =>
            new(x + (Math.Abs(x) < 7 ? 1.3f * MathF.Sin(step * MathF.Tau / steps + x) : 0), 0, step * 100f / steps);
    });

    /// <summary>A volcano with lava running down its sides.</summary>
    public static Mesh Volcano => ContentStore.Shared("mesh volcano", static () =>
    {
        var mesh = new MeshBuilder(1165) { Variation = 0.05f };
        Vector2[] profile =
        [
            new(215, 0),
            new(150, 38),
            new(98, 88),
            new(62, 142),
            new(40, 190),
            new(31, 196),
            new(26, 182),
            new(0.01f, 176),
        ];
        mesh.Paint(Color.Hex("7A4C92"))
            .Lathe(
                profile,
                30,
                static (ring, side) =>
                    ring >= 5 ? Core
                    : side % 6 == 2 && ring > 0 || side % 10 == 4 && ring > 2
                        ? ring > 3 ? Core
                            : Glow
                    : (ring + side) % 4 == 0 ? Color.Hex("9460A4")
                    : null
            );
        return mesh.Build("volcano");
    });

    public static Mesh Smoke => ContentStore.Shared("mesh volcano smoke", static () =>
    {
        var mesh = new MeshBuilder(1166) { Variation = 0.03f };
        var source = new ChanceSource(1167);
        for (var i = 0; i < 7; i++)
            mesh.Paint(i % 3 == 0 ? Color.Hex("E89A9A") : Color.Hex("A87AA8"))
                .Blob(
                    new(source.Range(-22f, 22f), source.Range(-12f, 16f), source.Range(-16f, 16f)),
                    source.Range(17f, 28f),
                    0.06f
                );
        return mesh.Build("volcano smoke");
    });
}
