namespace Stage;

/// <summary>Draws text that does not belong to a UI element, in the default font. Used by built-in pages and on-screen buttons.</summary>
internal static class PlainText
{
    private const int MaxKept = 64;

    private static readonly Dictionary<string, TextBlock> Blocks = [];

    public static void Draw(Painter painter, Rect area, string text, int size, Color color, Alignment alignment)
    {
        if (text.Length == 0)
            return;
        if (!Blocks.TryGetValue(text, out var block))
        {
            if (Blocks.Count == MaxKept)
                Blocks.Clear();
            Blocks[text] = block = new TextBlock();
        }
        block.Set(text, Font.Default, FontStyle.Normal, richText: false);
        block.Wrap(area.Width / size);
        block.Draw(painter, area, size, color, alignment);
    }
}
