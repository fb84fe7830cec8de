namespace GameContent;

/// <summary>Materials for moving water: streaks on clear blue, as textures that repeat.</summary>
internal static class WaterPaints
{
    private const int Size = 128;

    private static readonly Color Water = Color.Hex("0B5CC0");

    /// <summary>Colour of streaks in falling water. White streaks would look like scratches against the sky.</summary>
    private static readonly Color Thread = Color.Hex("9CE2FF");

    /// <summary>
    /// Water that runs along the second texture coordinate. Each call makes a new material, because every stream moves
    /// independently.
    /// </summary>
    public static Material Stream(float alpha, float repeat) => Make("stream", Streaks, alpha, new Vector2(2, repeat));

    /// <summary>Water that shoots up. It is nearly white, to stand out from other water.</summary>
    public static Material Spout(float repeat) => Make("spout", Rising, 1, new Vector2(2, repeat));

    /// <summary>Falling water, which is transparent between its streaks.</summary>
    public static Material Threads(float alpha, float repeat) => Make("threads", Falling, alpha, new Vector2(2, repeat));

    /// <summary>Still water. It is only visible from above, so that it doesn't darken the frame when the camera is below it.</summary>
    public static Material Ripples(float alpha, float repeat) => Make("ripples", Net, alpha, new Vector2(repeat), runs: false);

    /// <summary>Foam that is densest where the second texture coordinate is 0.</summary>
    public static Material Foam => Make("foam", SplashPictures.Edge, 0.95f, new Vector2(1));

    private static Material Make(string name, Texture picture, float alpha, Vector2 repeat, bool runs = true)
    {
        var made = new Surface
        {
            // Make still water opaque, because transparent water shows no shadows of the things beside it.
            Blend = runs || alpha < 1 ? SurfaceBlend.Fade : SurfaceBlend.Opaque,
            TwoSided = runs,
            Color = Color.White.WithAlpha(alpha),
            Texture = picture,
        }.Make(name);
        made.MainTextureScale = repeat;
        return made;
    }

    private static Texture Streaks =>
        ContentStore.Shared("picture streaks", static () => Streaked("streaks", Water.WithAlpha(0.86f), Color.White, 46, 0.55f));

    private static Texture Rising =>
        ContentStore.Shared("picture spout", static () => Streaked("spout", Color.Hex("E4F8FF"), Water, 30, 0.6f));

    private static Texture Falling =>
        ContentStore.Shared("picture threads", static () => Streaked("threads", Thread.WithAlpha(0), Thread, 16, 0.9f));

    /// <param name="cover">Opacity of a streak at its middle.</param>
    private static Texture Streaked(string name, Color water, Color streak, int count, float cover)
    {
        // Half the width of a streak, in pixels.
        const int reach = 2;
        var source = new ChanceSource(451);
        var picture = Ground(name, water);
        for (var i = 0; i < count; i++)
        {
            var x = source.Range(0, Size);
            var y = source.Range(0, Size);
            var length = source.Range(26, 80);
            var half = source.Range(0.6f, 1.3f);
            for (var step = 0; step < length; step++)
            {
                // Streaks fade at both ends and at the sides.
                var strength = cover * MathF.Sin((step + 0.5f) / length * MathF.PI);
                for (var sideways = -reach; sideways <= reach; sideways++)
                    Lighten(
                        picture,
                        (x + sideways + Size) % Size,
                        (y + step) % Size,
                        streak,
                        strength * MathF.Exp(-sideways * sideways / (half * half))
                    );
            }
        }
        picture.Apply();
        return picture;
    }

    /// <summary>
    /// The pattern of bright lines that sunlight draws on the ground of a pool. The mesh's colours show the depth of the water.
    /// </summary>
    private static Texture Net => ContentStore.Shared("picture net", static () =>
    {
        // Width of a line with its soft edges, and how far the lines swing, in pixels. Straight lines would look like cracks in
        // ice.
        const float width = 7;
        const float swing = 5;
        var source = new ChanceSource(452);
        var cells = new Vector2[14];
        for (var i = 0; i < cells.Length; i++)
            cells[i] = new Vector2(source.Range(0f, Size), source.Range(0f, Size));
        var swung = new float[Size];
        for (var i = 0; i < Size; i++)
            swung[i] = swing * MathF.Sin(i * MathF.Tau * 2 / Size);
        var picture = Ground("net", Color.Hex("A6DCEE"));
        for (var y = 0; y < Size; y++)
        {
            for (var x = 0; x < Size; x++)
            {
                var at = new Vector2(x + swung[y], y + swung[x]);
                var near = float.MaxValue;
                var next = float.MaxValue;
                foreach (var cell in cells)
                {
                    var offset = Vector2.Abs(cell - at);
                    // Also measure the distance across the edge of the texture, because the texture repeats.
                    var distance = Vector2.Min(offset, Vector2.Abs(new Vector2(Size) - offset)).Length();
                    (near, next) = distance < near ? (distance, near) : (near, Math.Min(next, distance));
                }
                var line = Maths.Clamp01(1 - (next - near) / width);
                Lighten(picture, x, y, Color.White, line * line);
            }
        }
        picture.Apply();
        return picture;
    });

    private static Texture Ground(string name, Color color)
    {
        var picture = new Texture(Size, Size) { Name = name };
        picture.Fill(color);
        return picture;
    }

    private static void Lighten(Texture picture, int x, int y, Color light, float strength) =>
        picture.SetPixel(x, y, Color.Lerp(picture.GetPixel(x, y), light, strength));
}
