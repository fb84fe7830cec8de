namespace GameContent;

/// <summary>Water that runs: thin streaks on clear blue, in pictures that repeat.</summary>
internal static class WaterPaints
{
    private const int Size = 128;

    /// <summary>For water that runs along the second coordinate. A new one each time, as each flows by itself.</summary>
    public static Material Stream(float alpha, float repeat) => Make("stream", Streaks, alpha, new Vector2(2, repeat));

    /// <summary>Falling water, clear between its streaks.</summary>
    public static Material Threads(float alpha, float repeat) => Make("threads", Falling, alpha, new Vector2(2, repeat));

    public static Material Ripples(float alpha, float repeat) => Make("ripples", Net, alpha, new Vector2(repeat));

    public static Material Foam => Make("pool foam", Bubbles, 0.9f, new Vector2(1));

    private static Material Make(string name, Texture picture, float alpha, Vector2 repeat)
    {
        var made = new Surface
        {
            Colors = SurfaceColor.Material,
            Blend = SurfaceBlend.Fade,
            TwoSided = true,
            Color = Color.White.WithAlpha(alpha),
            Texture = picture,
        }.Make(name);
        made.MainTextureScale = repeat;
        return made;
    }

    private static Texture Streaks => ContentStore.Shared("picture streaks", static () => Streaked("streaks", 0.86f, 46));

    private static Texture Falling => ContentStore.Shared("picture threads", static () => Streaked("threads", 0.1f, 30));

    private static Texture Streaked(string name, float water, int count)
    {
        var source = new ChanceSource(451);
        var picture = Ground(name, Color.Hex("18AEEA").WithAlpha(water));
        for (var i = 0; i < count; i++)
        {
            var (x, y, length) = (source.Range(0, Size), source.Range(0, Size), source.Range(14, 60));
            for (var step = 0; step < length; step++)
                Dab(picture, x, y + step, source.Range(0, 3) == 0 ? 2 : 1);
        }
        picture.Apply();
        return picture;
    }

    /// <summary>The bright net that the sun draws in pools.</summary>
    private static Texture Net => ContentStore.Shared("picture net", static () =>
    {
        var source = new ChanceSource(452);
        var cells = new Vector2[14];
        for (var i = 0; i < cells.Length; i++)
            cells[i] = new Vector2(source.Range(0f, Size), source.Range(0f, Size));
        var picture = Ground("net", Color.Hex("16B4EC").WithAlpha(0.92f));
        for (var y = 0; y < Size; y++)
        {
            for (var x = 0; x < Size; x++)
            {
                var (near, next) = (float.MaxValue, float.MaxValue);
                foreach (var cell in cells)
                {
                    var way = Vector2.Abs(cell - new Vector2(x, y));
                    // Over the edge it goes on at the other side.
                    var distance = Vector2.Min(way, new Vector2(Size) - way).Length();
                    (near, next) = distance < near ? (distance, near) : (near, Math.Min(next, distance));
                }
                if (next - near < 3.2f)
                    picture.SetPixel(x, y, Color.Hex("9AF0FF").WithAlpha(0.95f));
            }
        }
        picture.Apply();
        return picture;
    });

    private static Texture Bubbles => ContentStore.Shared("picture bubbles", static () =>
    {
        var source = new ChanceSource(453);
        var picture = Ground("bubbles", Color.White.WithAlpha(0));
        for (var i = 0; i < 130; i++)
            Dab(picture, source.Range(0, Size), source.Range(0, Size), source.Range(2, 8));
        picture.Apply();
        return picture;
    });

    private static Texture Ground(string name, Color color)
    {
        var picture = new Texture(Size, Size) { Name = name };
        picture.Fill(color);
        return picture;
    }

    private static void Dab(Texture picture, int x, int y, int radius)
    {
        for (var dy = -radius; dy <= radius; dy++)
            for (var dx = -radius; dx <= radius; dx++)
                if (dx * dx + dy * dy <= radius * radius)
                    picture.SetPixel((x + dx + Size) % Size, (y + dy + Size) % Size, Color.White.WithAlpha(0.92f));
    }
}
