namespace GameContent;

/// <summary>The heart monitor. Its case is wide, to hide the parts of the moving line that are outside the monitor's screen.</summary>
internal static class MonitorArt
{
    /// <summary>Width of one piece of the heartbeat line, in pixels.</summary>
    private const int PieceWidth = 220;

    private const int PieceHeight = 200;

    private static readonly Color Case = Color.Hex("EEF2F8");
    private static readonly Color Beam = Color.Hex("5CFF9A");

    // Points of the line that shows heartbeats: x from left to right, y up from the middle.
    private static readonly Vector2[] HeartbeatLine =
    [
        new(0, 0),
        new(60, 0),
        new(75, 16),
        new(88, 0),
        new(98, -16),
        new(112, 82),
        new(126, -58),
        new(138, 0),
        new(160, 22),
        new(178, 0),
        new(220, 0),
    ];

    private static readonly Vector2[] FlatLine = [new(0, 0), new(220, 0)];

    public static Sprite LifeSignal => ContentStore.Shared("heart beat", static () => Draw("heart beat", HeartbeatLine));

    public static Sprite NoLifeSignal => ContentStore.Shared("heart rest", static () => Draw("heart rest", FlatLine));

    private static Sprite Draw(string name, Vector2[] line)
    {
        var picture = new Texture(PieceWidth, PieceHeight) { Name = name };
        for (var y = 0; y < PieceHeight; y++)
        {
            for (var x = 0; x < PieceWidth; x++)
            {
                var distance = float.MaxValue;
                var at = new Vector2(x + 0.5f, y + 0.5f - PieceHeight / 2);
                for (var i = 0; i + 1 < line.Length; i++)
                    distance = Math.Min(distance, DistanceToLine(at, line[i], line[i + 1]));
                var core = Maths.Clamp01(5.5f - distance);
                var glow = 0.4f * Maths.Clamp01(1 - distance / 18);
                picture.SetPixel(x, y, Color.Lerp(Beam, Color.White, core * 0.35f).WithAlpha(Math.Max(core, glow * glow * 2)));
            }
        }
        picture.Apply();
        return new Sprite(picture);
    }

    private static float DistanceToLine(Vector2 at, Vector2 from, Vector2 to)
    {
        var line = to - from;
        var along = Maths.Clamp01(Vector2.Dot(at - from, line) / line.LengthSquared());
        return Vector2.Distance(at, from + line * along);
    }

    /// <summary>The monitor's dark screen, behind the line that shows heartbeats.</summary>
    public static Mesh Screen => ContentStore.Shared("mesh monitor screen", static () =>
    {
        var mesh = new MeshBuilder(731) { Variation = 0 };
        mesh.Card(Color.Hex("10304A"), default, new(6.4f, 3), 0.1f, 0.2f);
        mesh.Paint("1B4A68");
        for (var x = -2.4f; x < 2.5f; x += 0.8f)
            mesh.Box(new(x, 0, -0.02f), new(0.04f, 3, 0.04f));
        for (var y = -0.8f; y < 1; y += 0.8f)
            mesh.Box(new(0, y, -0.02f), new(6, 0.04f, 0.04f));
        return mesh.Build("monitor screen");
    });

    /// <summary>The monitor's case, with a window of 5.4 by 2.4 units through which the heartbeat line is visible.</summary>
    public static Mesh Front => ContentStore.Shared("mesh monitor front", static () =>
    {
        var mesh = new MeshBuilder(732) { Variation = 0.01f };
        const float depth = 1;
        mesh.Paint(Case);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            mesh.Box(new(side * 7.2f, 0, depth / 2), new(9, 3.5f, depth), 0.12f);
            mesh.Box(new(0, side * 1.47f, depth / 2), new(5.6f, 0.56f, depth), 0.05f);
        }
        mesh.Paint(Palette.SteelBlue).Box(new(0, -1.86f, 0.4f), new(14, 0.3f, 1), 0.1f);
        // Knobs on the left, a speaker and lamps on the right.
        foreach (var y in (ReadOnlySpan<float>)[-0.65f, 0.65f])
        {
            mesh.Disc(Palette.Dark, new(-4, y, -0.35f), 0.46f, 0.4f, 0.52f);
            mesh.Paint(Palette.White).Box(new(-4, y + 0.22f, -0.38f), new(0.1f, 0.34f, 0.08f));
        }
        for (var i = 0; i < 5; i++)
            mesh.Paint(Palette.Dark).Box(new(4.2f, 0.95f - i * 0.26f, -0.02f), new(1.5f, 0.11f, 0.08f));
        for (var i = 0; i < 3; i++)
            mesh.Disc(
                i == 0 ? Palette.Green
                    : i == 1 ? Palette.Yellow
                    : Palette.RailRed,
                new(3.72f + i * 0.48f, -0.85f, -0.12f),
                0.17f,
                0.2f
            );
        return mesh.Build("monitor front");
    });
}
