namespace GameContent;

/// <summary>Thrown-up water as a cartoon draws it: clear edges, white where it is thin, and blue where it is thick.</summary>
internal sealed class SplashPictures
{
    private static readonly Color Thick = Color.Hex("A2E9F6");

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
        return picture.Finish(name);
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
