namespace GameContent;

/// <summary>
/// Textures of splashing water as in a cartoon: clear edges, white where the water is thin, and blue where it is thick.
/// </summary>
internal sealed class SplashPictures
{
    private static readonly Color Thick = Color.Hex("A2E9F6");

    /// <summary>Colour where light shines through the water.</summary>
    private static readonly Color Clear = Color.Hex("7FE0F7");

    private readonly int _width;
    private readonly int _height;

    /// <summary>For each pixel inside the water, its distance from the water's edge.</summary>
    private readonly float[] _inside;

    private SplashPictures(int width, int height)
    {
        _width = width;
        _height = height;
        _inside = new float[width * height];
    }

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

    /// <summary>A round drop with a light rim and a highlight. A transparent drop would look like a bubble.</summary>
    public static Texture Bead => ContentStore.Shared("picture water bead", static () =>
    {
        const int side = 48;
        var picture = new Texture(side, side) { Name = "water bead", Wrap = TextureWrap.Clamp };
        for (var i = 0; i < side * side; i++)
        {
            var at = new Vector2(i % side + 0.5f, i / side + 0.5f) / side * 2 - Vector2.One;
            var rim = Maths.Clamp01(at.Length() * 2.4f - 1.3f);
            var light = Maths.Clamp01(1.6f - Vector2.Distance(at, new Vector2(-0.3f, 0.35f)) * 5);
            picture.SetPixel(
                i % side,
                i / side,
                Color
                    .Lerp(Clear, Color.White, Math.Max(0.45f + rim * 0.35f, light))
                    .WithAlpha(Maths.Clamp01((0.94f - at.Length()) * side / 2) * 0.92f)
            );
        }
        picture.Apply();
        return picture;
    });

    public static Texture Crown => ContentStore.Shared("picture water crown", CrownPicture.Make);

    /// <summary>Foam on the water along a wall. The wall is where the texture's v coordinate is 0. The foam repeats along u.</summary>
    public static Texture Edge => ContentStore.Shared("picture foam edge", static () =>
    {
        const int width = 128;
        const int height = 64;
        var picture = new SplashPictures(width, height);
        var chance = new ChanceSource(494);
        for (var i = 0; i < 150; i++)
        {
            var off = i < 40 ? 0 : chance.Range(0f, 1f);
            var x = i * 0.382f % 1 * width;
            var y = off * off * 50 + 3;
            var radius = Maths.Lerp(chance.Range(5f, 9f), 1.4f, MathF.Sqrt(off));
            foreach (var turn in (ReadOnlySpan<int>)[-width, 0, width])
                picture.Drop(x + turn, y, radius);
        }
        return picture.Finish("foam edge", TextureWrap.Repeat);
    });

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
            picture.SetPixel(
                i % _width,
                i / _width,
                Color.Lerp(Color.White, Thick, Maths.Clamp01(_inside[i] / 14 - 0.4f)).WithAlpha(Maths.Clamp01(_inside[i]))
            );
        picture.Apply();
        return picture;
    }
}
