namespace GameContent;

/// <summary>Thrown-up water as a cartoon draws it: clear edges, white where it is thin, blue where it is thick, and darker away from the light.</summary>
internal sealed class SplashPictures
{
    private static readonly Color Thick = Color.Hex("A2E9F6");
    private static readonly Color Shade = Color.Hex("2F9ADB");

    /// <summary>Pixels from the lit side to the other.</summary>
    private const int Across = 5;

    private readonly int _width, _height;

    /// <summary>How far inside the water each pixel is.</summary>
    private readonly float[] _inside;

    private SplashPictures(int width, int height) => (_width, _height, _inside) = (width, height, new float[width * height]);

    /// <summary>Drops that fly close together, for particles.</summary>
    public static Texture Spray => ContentStore.Shared("picture spray", static () =>
    {
        var picture = new SplashPictures(64, 64);
        var chance = new ChanceSource(491);
        for (var i = 0; i < 11; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            var away = i / 11f;
            picture.Drop(32 + cos * away * 26, 32 + sin * away * 26, Maths.Lerp(13, 3, away) * chance.Range(0.8f, 1.1f));
        }
        return picture.Finish("spray");
    });

    /// <summary>A few broad sheets beside each other, which tear at the top and break into drops there.</summary>
    public static Texture Wall => ContentStore.Shared("picture splash wall", static () =>
    {
        const int width = 512, height = 256, sheets = 7;
        var picture = new SplashPictures(width, height);
        var chance = new ChanceSource(492);
        for (var i = 0; i < sheets; i++)
        {
            var middle = (i + 0.5f) / sheets;
            // Highest on both sides of what fell in: in the middle, behind it, the view is free.
            var side = MathF.Sin(middle * MathF.Tau);
            var top = height * (0.3f + 0.34f * side * side) * chance.Range(0.85f, 1.15f);
            var (lean, half) = ((middle - 0.5f) * 60, width / sheets * chance.Range(0.6f, 0.75f));
            picture.Sheet(middle * width, half, top, lean);
            // What it throws up from its rim.
            for (var finger = -2; finger <= 2; finger++)
            {
                var (from, foot) = (top * (1 - 0.1f * finger * finger), middle * width + lean + finger * half * 0.3f);
                var (way, length) = (finger * 0.35f + chance.Range(-0.15f, 0.15f), top * chance.Range(0.16f, 0.4f));
                for (var up = -14f; up < length; up += 2)
                    picture.Drop(foot + way * up, from + up, Maths.Lerp(8.5f, 3, Math.Max(up, 0) / length));
                for (var up = length * 1.25f; up < length * 2.6f; up += chance.Range(10f, 18f))
                    picture.Drop(foot + way * up + chance.Range(-4f, 4f), from + up, chance.Range(3f, 7f));
            }
        }
        return picture.Finish("splash wall", shade: 1);
    });

    /// <summary>Foam around a hull, which covers the middle. Between its bubbles there is water.</summary>
    public static Texture Skirt => ContentStore.Shared("picture foam skirt", static () => Round("foam skirt", 4, 0.57f, 52, (9, 19), 90, 0.95f));

    /// <summary>Foam along a wall, at the second coordinate 0. It repeats along the first one.</summary>
    public static Texture Edge => ContentStore.Shared("picture foam edge", static () =>
    {
        const int width = 128, height = 64;
        var picture = new SplashPictures(width, height);
        var chance = new ChanceSource(494);
        for (var i = 0; i < 150; i++)
        {
            var off = i < 40 ? 0 : chance.Range(0f, 1f);
            var (x, y, radius) = (i * 0.382f % 1 * width, off * off * 50 + 3, Maths.Lerp(chance.Range(5f, 9f), 1.4f, MathF.Sqrt(off)));
            foreach (var turn in (ReadOnlySpan<int>)[-width, 0, width])
                picture.Drop(x + turn, y, radius);
        }
        return picture.Finish("foam edge", TextureWrap.Repeat);
    });

    /// <param name="corners">2 is a circle, more is nearer to a square.</param>
    /// <param name="sizes">Of the drops that make the ring.</param>
    /// <param name="until">How far from the ring loose drops lie.</param>
    private static Texture Round(string name, float corners, float radius, int count, ValueRange sizes, int loose, float until)
    {
        const int side = 256;
        var picture = new SplashPictures(side, side);
        var chance = new ChanceSource(493);
        for (var i = 0; i < count + loose; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau * (i < count ? 1f / count : 0.382f));
            var off = i < count ? 0 : chance.Range(0f, 1f);
            var away = side / 2 * Maths.Lerp(radius, until, off) / MathF.Pow(MathF.Pow(Math.Abs(sin), corners) + MathF.Pow(Math.Abs(cos), corners), 1 / corners);
            picture.Drop(side / 2 + cos * away, side / 2 + sin * away, i < count ? chance.Range(sizes.From, sizes.To) : Maths.Lerp(10, 3, off));
        }
        return picture.Finish(name);
    }

    /// <summary>Round at the top, and a little thicker here and there, along the way of the water.</summary>
    private void Sheet(float middle, float half, float top, float lean)
    {
        for (var row = 0; row < Math.Min(top, _height); row++)
            for (var column = 0; column < _width; column++)
            {
                var up = row / top;
                var aside = (column - middle - lean * up * up) / half;
                var rim = (MathF.Sqrt(Math.Max(1 - aside * aside, 0)) - up) * half;
                ref var inside = ref _inside[row * _width + column];
                inside = Math.Max(inside, Math.Min(rim, 14 + 4 * MathF.Sin(aside * 9 + up * 2)));
            }
    }

    private void Drop(float x, float y, float radius)
    {
        for (var row = Math.Max((int)(y - radius), 0); row <= Math.Min(y + radius, _height - 1); row++)
            for (var column = Math.Max((int)(x - radius), 0); column <= Math.Min(x + radius, _width - 1); column++)
            {
                ref var inside = ref _inside[row * _width + column];
                inside = Math.Max(inside, radius - Vector2.Distance(new Vector2(x, y), new Vector2(column, row)));
            }
    }

    /// <param name="shade">Of the side away from the light.</param>
    private Texture Finish(string name, TextureWrap wrap = TextureWrap.Clamp, float shade = 0)
    {
        var picture = new Texture(_width, _height) { Name = name, Wrap = wrap };
        for (var i = 0; i < _inside.Length; i++)
        {
            var (x, y) = (i % _width, i / _width);
            var color = Color.Lerp(Color.White, Thick, Maths.Clamp01(_inside[i] / 14 - 0.4f));
            // It is thinner there than toward the light.
            var turned = InsideAt(x - Across, y) - InsideAt(x + Across, y);
            color = Color.Lerp(color, Shade, shade * Maths.Clamp01(turned / Across - 0.1f) * 0.8f);
            // At the foot it is water, and one sees through it.
            var foot = shade * (1 - (float)y / _height);
            color = Color.Lerp(color, Thick, 0.5f * foot);
            picture.SetPixel(x, y, color.WithAlpha(Maths.Clamp01(_inside[i]) * (1 - 0.45f * foot)));
        }
        picture.Apply();
        return picture;
    }

    private float InsideAt(int x, int y) => x < 0 || x >= _width ? 0 : _inside[y * _width + x];
}
