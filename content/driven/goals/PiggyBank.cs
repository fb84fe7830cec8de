namespace GameContent;

/// <summary>A piggy bank as large as a house, on a pile of books and full of coins.</summary>
internal static class PiggyBank
{
    /// <summary>Half the size of the pig, in metres.</summary>
    private static readonly Vector3 HalfSize = new(7.3f, 6.9f, 4.6f);

    /// <summary>Inner size of the pig's shell, as a fraction of its outer size.</summary>
    private const float Inner = 0.88f;

    /// <summary>How far the pig's middle is behind the point where it is hit, in metres.</summary>
    private const float MiddleBehind = 3.4f;

    private const int CoinCount = 18;

    private static readonly Color Skin = Color.Hex("FF8FB4");
    private static readonly Color SkinDark = Color.Hex("F2709C");
    private static readonly Color Ink = Color.Hex("3A2436");

    // The pig's shell consists of rows of pieces. For each row: the angles above the horizon at which it begins and ends, in degrees, and
    // the number of pieces.
    private static readonly (float From, float To, int Pieces)[] Bands =
    [
        (-90, -52, 4),
        (-52, -16, 8),
        (-16, 20, 8),
        (20, 56, 8),
        (56, 90, 4),
    ];

    public static Landmark OnBooks => new(AddPieces)
    {
        GrowsAfar = false,
        Stand = ContentStore.Shared("mesh books below a pig", Books),
        Shout = "jackpot",
        Sound = ClipType.crashCoins,
        Inside = static place => PartyLooks.Starburst(place, Palette.Gold),
    };

    private static void AddPieces(SceneBuilder s, SceneObject pieces)
    {
        foreach (var (from, to, count) in Bands)
            for (var i = 0; i < count; i++)
            {
                var left = (i - 0.5f) * 360 / count;
                var right = (i + 0.5f) * 360 / count;
                var middle = At((left + right) / 2, (from + to) / 2, 0.95f);
                Put(middle, $"shell {from} {i}", mesh => AddShell(mesh.Move(-middle), left, right, from, to));
            }
        Put(new(0, -0.9f, -HalfSize.Z - 0.5f), "snout", static mesh =>
        {
            mesh.Push().Turn(90, 0, 0).Paint(SkinDark).Cylinder(new(0, -1, 0), 2.3f, 1.8f, 14, 2.1f).Pop().Paint(Ink);
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                mesh.Blob(new(side * 0.8f, 0.1f, -0.95f), new Vector3(0.34f, 0.6f, 0.2f), 0);
        });
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            Put(
                At(side * 27, 21, 1),
                "eye",
                static mesh =>
                    mesh.Paint(Palette.White)
                        .Blob(default, new Vector3(1.05f, 1.25f, 0.6f), 0, 2)
                        .Paint(Ink)
                        .Blob(new(0, -0.1f, -0.45f), new Vector3(0.55f, 0.75f, 0.3f), 0, 2)
                        .Paint(Palette.White)
                        .Blob(new(0.2f, 0.25f, -0.72f), 0.16f, 0)
            );
            Put(
                new(side * 4.9f, 6.4f, -1.6f),
                $"ear {side}",
                mesh =>
                    mesh.Paint(Skin)
                        .Push()
                        .Turn(0, 0, side * -28)
                        .Cone(new(0, -1.4f, 0), 1.9f, 3.6f, 5)
                        .Paint(SkinDark)
                        .Cone(new(0, -1.1f, -0.75f), 1.1f, 2.3f, 4)
                        .Pop()
            );
            Put(new(side * 3.6f, -6.4f, -2), "foot", static mesh => mesh.Paint(SkinDark).Cylinder(new(0, -1, 0), 1.5f, 2.4f, 10, 1.8f));
        }
        Put(new(0, HalfSize.Y - 0.1f, 0), "slot", static mesh => mesh.Paint(Ink).Box(default, new(4.2f, 0.4f, 0.9f), 0.1f));
        // A coin in the slot.
        Put(new(0, HalfSize.Y + 1.1f, 0), "coin", Coin);
        var source = new ChanceSource(1461);
        for (var i = 0; i < CoinCount; i++)
            Put(new(source.Range(-3.6f, 3.6f), source.Range(-3.4f, 3), source.Range(-1.6f, 1.6f)), "coin", Coin);

        void Put(Vector3 at, string name, Action<MeshBuilder> make) =>
            Landmark.Put(
                s,
                pieces,
                ContentStore.Shared(
                    "mesh piggy bank " + name,
                    () => new MeshBuilder(1460) { Variation = 0.02f }.Build("piggy bank " + name, make)
                ),
                at + new Vector3(0, 0, MiddleBehind)
            );
    }

    private static void Coin(MeshBuilder mesh) =>
        mesh.Push()
            .Turn(90, 0, 0)
            .Paint(Palette.Gold)
            .Cylinder(new(0, -0.2f, 0), 1.5f, 0.4f, 12)
            .Paint(Palette.GoldDark)
            .Cylinder(new(0, -0.24f, 0), 1.05f, 0.48f, 12)
            .Pop();

    /// <summary>A point on the pig's shell. With both angles at 0, it is the point that faces -z.</summary>
    private static Vector3 At(float turn, float up, float size)
    {
        var (sin, cos) = MathF.SinCos(turn * Maths.ToRadians);
        var (high, wide) = MathF.SinCos(up * Maths.ToRadians);
        return new Vector3(sin * wide, high, -cos * wide) * HalfSize * size;
    }

    private static void AddShell(MeshBuilder mesh, float left, float right, float low, float high)
    {
        const int steps = 3;
        mesh.Paint(Skin);
        for (var i = 0; i < steps; i++)
            for (var j = 0; j < steps; j++)
            {
                var a = Maths.Lerp(left, right, i / (float)steps);
                var b = Maths.Lerp(left, right, (i + 1f) / steps);
                var c = Maths.Lerp(low, high, j / (float)steps);
                var d = Maths.Lerp(low, high, (j + 1f) / steps);
                mesh.Face(default, At(a, c, 1), At(a, d, 1), At(b, d, 1), At(b, c, 1));
            }
        var outside = At((left + right) / 2, (low + high) / 2, 2);
        mesh.Paint(SkinDark).Face(outside, At(left, low, Inner), At(left, high, Inner), At(right, high, Inner), At(right, low, Inner));
    }

    private static Mesh Books()
    {
        var mesh = new MeshBuilder(1462) { Variation = 0.02f };
        foreach (var (y, turn, color) in (ReadOnlySpan<(float, float, Color)>)[(0, 4, Palette.SteelBlue), (2.2f, -5, Palette.Green)])
        {
            mesh.Push()
                .Move(0, y, MiddleBehind + 1)
                .Turn(0, turn, 0)
                .Paint(color)
                .Box(new(0, 0.15f, 0), new(19, 0.3f, 12))
                .Box(new(0, 2.05f, 0), new(19, 0.3f, 12))
                .Box(new(-9.3f, 1.1f, 0), new(0.4f, 2.2f, 12));
            mesh.Paint(Palette.White).Box(new(0.2f, 1.1f, 0), new(18, 1.7f, 11.2f)).Pop();
        }
        return mesh.Build("books below a pig");
    }
}
