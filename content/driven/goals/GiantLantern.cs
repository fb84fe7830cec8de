namespace GameContent;

/// <summary>A giant pumpkin with a glowing face. Vehicles fly into its mouth.</summary>
internal static class GiantLantern
{
    private const float Radius = 6;

    private static readonly Color Orange = Color.Hex("F58220");
    private static readonly Color Deep = Color.Hex("DC5F14");
    private static readonly Color Vine = Color.Hex("4E8A3C");
    private static readonly Color Glow = Color.Hex("FFE45C");

    // The rows of the pumpkin's ribs from the bottom up: height, and half the width.
    private static readonly Vector2[] Rows = [new(-4.5f, 0.8f), new(0, 1), new(4.3f, 0.82f)];

    public static Landmark Head => new(AddPieces)
    {
        Shout = "splat",
        Stand = ContentStore.Shared("mesh lantern vines", Vines),
        // The lower ribs. Buses that roll to the pumpkin reach them first.
        BeyondDisc = Bounds.Between(new(-6.2f, -7.4f, -3.6f), new(6.2f, -2, 0)),
        Sound = ClipType.waterSplash,
        Inside = static place => DebrisLooks.Debris(place, Glow, 60),
    };

    private static void AddPieces(SceneBuilder s, SceneObject pieces)
    {
        for (var row = 0; row < Rows.Length; row++)
            for (var i = -3; i <= 3; i++)
            {
                var (sin, cos) = MathF.SinCos(i * 26 * Maths.ToRadians);
                Put(
                    new(sin * Radius * Rows[row].Y, Rows[row].X, -cos * 3.2f * Rows[row].Y),
                    i % 2 == 0 ? "rib" : "deep rib",
                    i % 2 == 0 ? Rib(Orange) : Rib(Deep)
                );
            }
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            Put(
                new(side * 2.7f, 2.3f, -5.1f),
                $"eye {side}",
                mesh =>
                    mesh.Paint(Palette.Dark)
                        .Plate([new(-1.7f, -1.2f), new(1.7f, -1.2f), new(-side * 0.5f, 1.7f)], 0.8f)
                        .Paint(Glow)
                        .Push()
                        .Move(0, -0.1f, -0.25f)
                        .Scale(0.72f)
                        .Plate([new(-1.7f, -1.2f), new(1.7f, -1.2f), new(-side * 0.5f, 1.7f)], 1)
                        .Pop()
            );
        Put(new(0, 0.3f, -5.4f), "nose", static mesh => mesh.Paint(Glow).Plate([new(-0.7f, -0.6f), new(0.7f, -0.6f), new(0, 0.8f)], 0.9f));
        Put(new(0, -2.9f, -5.1f), "mouth", static mesh =>
        {
            mesh.Paint(Palette.Dark)
                .Plate([new(-4, 1.5f), new(-2.4f, -1.1f), new(2.4f, -1.1f), new(4, 1.5f), new(2, 0.5f), new(-2, 0.5f)], 0.8f);
            mesh.Paint(Glow)
                .Push()
                .Move(0, 0, -0.25f)
                .Scale(0.84f)
                .Plate([new(-4, 1.5f), new(-2.4f, -1.1f), new(2.4f, -1.1f), new(4, 1.5f), new(2, 0.5f), new(-2, 0.5f)], 1)
                .Pop()
                .Paint(Orange);
            foreach (var x in (ReadOnlySpan<float>)[-1.2f, 1.2f])
                mesh.Box(new(x, 0.15f, -0.5f), new(0.8f, 0.8f, 0.7f)).Box(new(x / 4, -0.75f, -0.5f), new(0.7f, 0.7f, 0.7f));
        });
        Put(
            new(0, 7.4f, 0),
            "stalk",
            static mesh => mesh.Paint(Vine).Cylinder(new(0, -1, 0), 2.2f, 1, 8, 1.2f).Rod(default, new(1.2f, 2.6f, 0), 0.9f, 7, 0.6f)
        );

        void Put(Vector3 at, string name, Action<MeshBuilder> make) =>
            Landmark.Put(
                s,
                pieces,
                ContentStore.Shared(
                    "mesh lantern " + name,
                    () => new MeshBuilder(1195) { Variation = 0.03f }.Build("lantern " + name, make)
                ),
                at
            );
    }

    private static Action<MeshBuilder> Rib(Color color) =>
        mesh => mesh.Paint(color).Blob(default, new Vector3(1.75f, 3.1f, 1.9f), 0.01f, mesh.Coarse ? 1 : 2);

    /// <summary>Vines that grow out of the ground on both sides.</summary>
    private static Mesh Vines()
    {
        var mesh = new MeshBuilder(1196) { Variation = 0.05f };
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            Vector3[] line =
            [
                new(side * 10, -0.5f, 1),
                new(side * 11.5f, 3, 0.5f),
                new(side * 9.5f, 5.5f, 1),
                new(side * 6.5f, 4.2f, 1.5f),
            ];
            mesh.Paint(Vine);
            for (var i = 0; i + 1 < line.Length; i++)
                mesh.Rod(line[i], line[i + 1], 0.9f - i * 0.15f, 7).Blob(line[i + 1], 0.85f - i * 0.15f, 0, 1);
            foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(12.6f, 4.6f), (10.2f, 7.4f), (13, 1.6f)])
                mesh.Paint(x > 12.8f ? Color.Hex("7DB04A") : Color.Hex("5E9A42"))
                    .Blob(new(side * x, y, 0.6f), new Vector3(1.9f, 1.5f, 0.35f), 0.06f, 1);
        }
        return mesh.Build("lantern vines");
    }
}
