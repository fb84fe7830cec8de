namespace GameContent;

/// <summary>Thrown-up water as a cartoon draws it: clear edges, white where it is thin, and blue where it is thick.</summary>
internal sealed class SplashPictures
{
    private static readonly Color Thick = Color.Hex("A2E9F6");

    /// <summary>Where light falls through it.</summary>
    private static readonly Color Clear = Color.Hex("7FE0F7");

    /// <summary>Pixels over which a finger of water goes over into its sheet.</summary>
    private const float Hollow = 44;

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

    /// <summary>A round drop with a light rim and a spot of light. A clear one would be a bubble.</summary>
    public static Texture Bead => ContentStore.Shared("picture water bead", static () =>
    {
        const int side = 48;
        var picture = new Texture(side, side) { Name = "water bead", Wrap = TextureWrap.Clamp };
        for (var i = 0; i < side * side; i++)
        {
            var at = new Vector2(i % side + 0.5f, i / side + 0.5f) / side * 2 - Vector2.One;
            var rim = Maths.Clamp01(at.Length() * 2.4f - 1.3f);
            var light = Maths.Clamp01(1.6f - Vector2.Distance(at, new Vector2(-0.3f, 0.35f)) * 5);
            picture.SetPixel(i % side, i / side, Color.Lerp(Clear, Color.White, Math.Max(0.45f + rim * 0.35f, light)).WithAlpha(Maths.Clamp01((0.94f - at.Length()) * side / 2) * 0.92f));
        }
        picture.Apply();
        return picture;
    });

    /// <summary>
    /// A sheet of thrown-up water with round fingers and the drops that leave them: from the middle of a crown, where it is
    /// low, to one of its ends.
    /// </summary>
    public static Texture Crown => ContentStore.Shared("picture water crown", static () =>
    {
        const int width = 768, height = 384, fingers = 6;
        var sheet = new SplashPictures(width, height);
        var chance = new ChanceSource(496);
        var top = new float[width];
        for (var x = 0; x < width; x++)
            top[x] = 0.6f * HighAt(x);
        for (var finger = 0; finger < fingers; finger++)
        {
            var (middle, half) = ((finger + 0.5f + chance.Range(-0.1f, 0.1f)) * width / fingers, chance.Range(36f, 48f));
            var high = HighAt(middle) * chance.Range(0.8f, 1.05f);
            for (var x = 0; x < width; x++)
            {
                // Round above, with a hollow at its foot.
                var off = Math.Abs(x - middle) / half;
                var edge = high - half * (off < 1 ? 1 - MathF.Sqrt(1 - off * off) : off * 4 - 3);
                var near = Math.Max(1 - Math.Abs(edge - top[x]) / Hollow, 0);
                top[x] = Math.Max(edge, top[x]) + near * near * Hollow / 4;
            }
            for (var drop = 1; drop <= 3; drop++)
                sheet.Drop(middle + chance.Range(-22f, 22f), high + drop * chance.Range(22f, 30f), half * chance.Range(0.36f, 0.5f) / MathF.Sqrt(drop));
        }
        var picture = new Texture(width, height) { Name = "water crown", Wrap = TextureWrap.Clamp };
        for (var x = 0; x < width; x++)
        {
            // Nearly level where it is steep, so that the rim is as wide there.
            var slope = (top[Math.Min(x + 1, width - 1)] - top[Math.Max(x - 1, 0)]) / 2;
            var steep = 1 / MathF.Sqrt(1 + slope * slope);
            // It has run up in strands.
            var strand = 0.5f + 0.25f * MathF.Sin(x * 0.19f) + 0.25f * MathF.Sin(x * 0.083f + 2);
            for (var y = 0; y < height; y++)
            {
                var inside = Math.Max((top[x] - y) * steep, sheet._inside[y * width + x]);
                var rim = MathF.Exp(-Math.Max(inside - 3, 0) / 8);
                var foam = Math.Max(rim, Maths.Clamp01(1 - y / 60f) * 0.7f);
                var alpha = Maths.Lerp(0.42f + 0.24f * strand, 0.96f, foam) * Maths.Clamp01(inside / 2) * Maths.Clamp01(y / 16f);
                picture.SetPixel(x, y, Color.Lerp(Clear, Color.White, Math.Max(foam, strand * strand * 0.35f)).WithAlpha(alpha));
            }
        }
        picture.Apply();
        return picture;

        // Highest beside what fell in: behind it the view is free.
        static float HighAt(float x)
        {
            var side = MathF.Sin(x / width * 2.1f);
            return height * Maths.Lerp(0.2f, 0.74f, side * side);
        }
    });

    /// <summary>Foam around a hull, which covers the middle, and the first wave that goes out from it.</summary>
    public static Texture Skirt => ContentStore.Shared("picture foam skirt", static () => Rings("foam skirt", 4, (0.58f, 0.085f, 1), (0.86f, 0.022f, 0.75f)));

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
    /// <param name="rings">How far each is from the middle, half its width, and how much of it is closed.</param>
    private static Texture Rings(string name, float corners, params (float Away, float Half, float Closed)[] rings)
    {
        const int side = 256;
        var picture = new SplashPictures(side, side);
        for (var i = 0; i < side * side; i++)
        {
            var (x, y) = ((i % side + 0.5f) / side * 2 - 1, (i / side + 0.5f) / side * 2 - 1);
            var away = MathF.Pow(MathF.Pow(Math.Abs(x), corners) + MathF.Pow(Math.Abs(y), corners), 1 / corners);
            var turn = MathF.Atan2(y, x);
            foreach (var (ring, half, closed) in rings)
            {
                // Thicker here and there, and thin toward its gaps.
                var open = Maths.Clamp01((MathF.Sin(turn * 3 + ring * 23) + closed * 2 - 1) * 2);
                var thick = half * (0.8f + 0.3f * MathF.Sin(turn * 7 + ring * 9) + 0.2f * MathF.Sin(turn * 13)) * open;
                picture._inside[i] = Math.Max(picture._inside[i], (thick - Math.Abs(away - ring)) * side / 2);
            }
        }
        // Foam is open where its bubbles have burst.
        var chance = new ChanceSource(498);
        for (var i = 0; i < 90; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            var (ring, half, _) = rings[0];
            var way = (ring + chance.Range(-1.1f, 0.9f) * half) / MathF.Pow(MathF.Pow(Math.Abs(sin), corners) + MathF.Pow(Math.Abs(cos), corners), 1 / corners);
            picture.Open((cos * way + 1) * side / 2, (sin * way + 1) * side / 2, chance.Range(1.5f, 5.5f));
        }
        return picture.Finish(name);
    }

    private void Open(float x, float y, float radius)
    {
        for (var row = Math.Max((int)(y - radius) - 1, 0); row <= Math.Min(y + radius + 1, _height - 1); row++)
            for (var column = Math.Max((int)(x - radius) - 1, 0); column <= Math.Min(x + radius + 1, _width - 1); column++)
            {
                ref var inside = ref _inside[row * _width + column];
                inside = Math.Min(inside, Math.Max(Vector2.Distance(new Vector2(x, y), new Vector2(column, row)) - radius, 0));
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

    private Texture Finish(string name, TextureWrap wrap = TextureWrap.Clamp)
    {
        var picture = new Texture(_width, _height) { Name = name, Wrap = wrap };
        for (var i = 0; i < _inside.Length; i++)
            picture.SetPixel(i % _width, i / _width, Color.Lerp(Color.White, Thick, Maths.Clamp01(_inside[i] / 14 - 0.4f)).WithAlpha(Maths.Clamp01(_inside[i])));
        picture.Apply();
        return picture;
    }
}
