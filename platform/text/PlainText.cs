namespace Stage;

/// <summary>Text without an element, in the default font: pages and screen buttons.</summary>
internal static class PlainText
{
    public static void Draw(Painter painter, Rect area, string text, int size, Color color, Alignment alignment)
    {
    }
}
