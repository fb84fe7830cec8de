namespace GameContent;

/// <summary>
/// The texture for one half of a splash, which is a ring of water that is open toward the camera. The texture goes from the back of the
/// ring, where the water is low, to one side of the opening. The water is blue at its foot, clearer toward its top, and white only where
/// the upper edges catch the light. Its rim ends in tips, from which drops fly off.
/// </summary>
internal sealed class CrownPicture
{
    private const int Width = 512;
    private const int Height = 256;
    private const int TipCount = 11;

    /// <summary>Distance over which neighbouring drops melt together, in pixels.</summary>
    private const float MeltDistance = 3.3f;

    /// <summary>Width of the rounded border of the water, in pixels. Farther inside, the water looks flat.</summary>
    private const float RimWidth = 17;

    private static readonly Color Deep = Color.Hex("1590D6");
    private static readonly Color Clear = Color.Hex("7FE0F7");

    private readonly ChanceSource _chance = new(496);

    /// <summary>
    /// Distance of each pixel from the edge of the water, inward. While shapes are being added, the array holds sums of exponentials
    /// instead. The logarithm of these sums gives a smooth outline where shapes meet.
    /// </summary>
    private readonly float[] _inside = new float[Width * Height];

    private CrownPicture()
    {
        for (var x = 0; x < Width; x++)
        {
            var sheet = RimAt(x);
            for (var y = 0; y < Height; y++)
                Add(x, y, sheet - y);
        }
        for (var tip = 0; tip < TipCount; tip++)
            AddTip((tip + 0.5f + _chance.Range(-0.33f, 0.33f)) * Width / TipCount);
        for (var i = 0; i < _inside.Length; i++)
            _inside[i] = MeltDistance * MathF.Log(Math.Max(_inside[i], 1e-9f));
    }

    public static Texture Make()
    {
        var water = new CrownPicture();
        var picture = new Texture(Width, Height) { Name = "water crown", Wrap = TextureWrap.Clamp };
        for (var y = 0; y < Height; y++)
            for (var x = 0; x < Width; x++)
                picture.SetPixel(x, y, water.ColorAt(x, y));
        picture.Apply();
        return picture;
    }

    /// <summary>
    /// Height of the splash at this place in the texture. It is highest beside the thing that fell in, so that it doesn't hide what is
    /// behind that thing.
    /// </summary>
    private static float HeightAt(float x)
    {
        var side = MathF.Sin(x / Width * 2.1f);
        return Height * Maths.Lerp(0.25f, 0.86f, side * side);
    }

    private static float RimAt(float x) => HeightAt(x) * (0.56f + 0.11f * MathF.Sin(x * 0.047f + 3) + 0.06f * MathF.Sin(x * 0.107f + 6));

    /// <summary>Draws a tip that rises from the rim, and smaller and smaller drops above it.</summary>
    private void AddTip(float x)
    {
        var rim = RimAt(x);
        var top = HeightAt(x);
        var length = _chance.Range(0.14f, 0.34f) * top;
        var lean = _chance.Range(-0.15f, 0.45f) / length;
        var foot = _chance.Range(12f, 20f);
        var end = _chance.Range(1.4f, 3.3f);
        var up = -16f;
        while (up < length)
        {
            var radius = end + (foot - end) * MathF.Pow(1 - Math.Max(up, 0) / length, 2.6f);
            Blob(x + lean * up * up, rim + up, radius, 1.5f);
            up += radius * 0.9f;
        }
        for (var radius = _chance.Range(5.5f, 8.5f); radius > 2 && rim + up < top * 1.15f; radius *= _chance.Range(0.6f, 0.95f))
        {
            Blob(x + lean * up * up * 0.7f + _chance.Range(-6f, 6f), rim + up, radius, 1.15f);
            up += radius * _chance.Range(2.4f, 3.6f) + 2;
        }
    }

    /// <param name="tall">Height as a fraction of the width.</param>
    private void Blob(float x, float y, float radius, float tall)
    {
        var reach = radius + MeltDistance * 4;
        for (var row = Math.Max((int)(y - reach * tall), 0); row <= Math.Min(y + reach * tall, Height - 1); row++)
            for (var column = Math.Max((int)(x - reach), 0); column <= Math.Min(x + reach, Width - 1); column++)
                Add(column, row, radius - new Vector2(column - x, (row - y) / tall).Length());
    }

    private void Add(int x, int y, float inside)
    {
        if (inside > -4 * MeltDistance)
            _inside[y * Width + x] += MathF.Exp(Math.Min(inside / MeltDistance, 12));
    }

    private float InsideAt(int x, int y) => _inside[Math.Clamp(y, 0, Height - 1) * Width + Math.Clamp(x, 0, Width - 1)];

    private Color ColorAt(int x, int y)
    {
        var inside = InsideAt(x, y);
        if (inside <= 0)
            return Clear.WithAlpha(0);
        var edge = Maths.Clamp01(1 - inside / RimWidth);
        var lit = edge * (0.18f * (InsideAt(x + 1, y) - InsideAt(x - 1, y)) - 0.45f * (InsideAt(x, y + 1) - InsideAt(x, y - 1)));
        var white = Math.Max(
            Math.Max(Maths.Clamp01(lit * 2.6f - 0.1f), Maths.Clamp01(1.8f - inside / 3.5f)),
            0.7f * Maths.Clamp01(1 - y / 20f)
        );
        var up = Maths.Clamp01(y / HeightAt(x));
        // Draw folds in the rising water.
        var fold = 0.5f + 0.3f * MathF.Sin(x * 0.112f + y * 0.006f) + 0.2f * MathF.Sin(x * 0.25f + 1);
        var blue = Color.Lerp(Clear, Deep, 0.8f * (1 - up) + 0.6f * Maths.Clamp01(-lit) - 0.35f * fold * (1 - edge));
        var alpha = Math.Max(Maths.Lerp(0.9f, 0.55f, up * 1.2f) + 0.3f * edge, white * 0.95f);
        return Color.Lerp(blue, Color.White, white).WithAlpha(Maths.Clamp01(alpha) * Maths.Clamp01(inside) * Maths.Clamp01(y / 8f));
    }
}
