namespace Stage;

/// <summary>Textures for particles. Each is calculated when it is first needed.</summary>
public static class SoftPictures
{
    private const int Size = 64;

    /// <summary>Texture size in pixels for sharp-edged particles that can appear as large as a person.</summary>
    private const int Large = 256;

    /// <summary>A round dot that fades toward its rim.</summary>
    public static Texture Dot => ContentStore.Shared("soft dot", static () => Make("soft dot", static (x, y) =>
    {
        var rim = Maths.Clamp01(1 - MathF.Sqrt(x * x + y * y));
        return rim * rim * (3 - 2 * rim);
    }));

    /// <summary>A dot with a hard core, for sparks and bubbles.</summary>
    public static Texture Bead => ContentStore.Shared("bead", static () => Make("bead", static (x, y) =>
        Maths.Clamp01((0.92f - MathF.Sqrt(x * x + y * y)) * 8)));

    /// <summary>The jagged star of a punch in a comic.</summary>
    public static Texture Star => ContentStore.Shared("soft star", static () => Make("soft star", static (x, y) =>
    {
        // The star has nine points of alternating length.
        var turn = (MathF.Atan2(y, x) / MathF.Tau + 1) * 9;
        var fromTip = Math.Abs(turn % 1 - 0.5f) * 2;
        var tip = (int)turn % 2 == 0 ? 0.95f : 0.75f;
        return Maths.Clamp01((tip - fromTip * (tip - 0.45f) - MathF.Sqrt(x * x + y * y)) * 64);
    }, Large));

    /// <summary>A glint with four thin points.</summary>
    public static Texture Glint => ContentStore.Shared("soft glint", static () => Make("soft glint", static (x, y) =>
        Maths.Clamp01((1 - MathF.Sqrt(Math.Abs(x)) - MathF.Sqrt(Math.Abs(y))) * 7)));

    /// <summary>A thin circle with blurred edges.</summary>
    public static Texture Circle => ContentStore.Shared("soft circle", static () => Make("soft circle", static (x, y) =>
    {
        var near = Maths.Clamp01(1 - Math.Abs(MathF.Sqrt(x * x + y * y) - 0.82f) / 0.05f);
        return near * near;
    }));

    /// <summary>An uneven cloud for smoke, dust and spray.</summary>
    public static Texture Puff => ContentStore.Shared("puff", static () =>
    {
        var chance = new ChanceSource(7);
        var balls = new Vector3[9];
        for (var i = 0; i < balls.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            var away = i == 0 ? 0 : 0.2f + chance.Value * 0.25f;
            balls[i] = new Vector3(cos * away, sin * away, i == 0 ? 0.6f : 0.3f + chance.Value * 0.18f);
        }
        return Make("puff", (x, y) =>
        {
            var clear = 1f;
            foreach (var ball in balls)
            {
                var far = Vector2.Distance(new Vector2(x, y), new Vector2(ball.X, ball.Y)) / ball.Z;
                clear *= 1 - Maths.Clamp01(1 - far * far) * 0.75f;
            }
            return 1 - clear;
        });
    });

    private static Texture Make(string name, Func<float, float, float> cover, int size = Size)
    {
        var texture = new Texture(size, size) { Name = name, Wrap = TextureWrap.Clamp };
        for (var y = 0; y < size; y++)
            for (var x = 0; x < size; x++)
                texture.SetPixel(x, y, Color.White.WithAlpha(cover((x + 0.5f) / size * 2 - 1, (y + 0.5f) / size * 2 - 1)));
        texture.Apply();
        return texture;
    }
}
