namespace GameContent;

/// <summary>A ring with a dark edge. It is white, so that it can be tinted in any colour.</summary>
internal static class RingPicture
{
    private const int Size = 256;

    public static Sprite Sprite => ContentStore.Shared("clinic ring picture", static () =>
    {
        var picture = new Texture(Size, Size) { Name = "clinic ring" };
        for (var y = 0; y < Size; y++)
        {
            for (var x = 0; x < Size; x++)
            {
                var distance = Math.Abs(Vector2.Distance(new Vector2(x + 0.5f, y + 0.5f), new Vector2(Size / 2)) - 110);
                var fill = Maths.Clamp01(10.5f - distance);
                picture.SetPixel(x, y, Color.Lerp(Palette.Navy, Color.White, fill).WithAlpha(Maths.Clamp01(16.5f - distance)));
            }
        }
        picture.Apply();
        return new Sprite(picture);
    });
}
