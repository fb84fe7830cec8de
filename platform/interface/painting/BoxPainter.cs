namespace Stage;

/// <summary>Draws a rectangle of the user interface with its shadow, border, lower edge, filling and highlight.</summary>
internal static class BoxPainter
{
    private const float ShineHeight = 0.14f;

    public static void Draw(Painter painter, Rect rect, in BoxStyle style) =>
        Draw(painter, rect, style, style.Fill, style.Radius, 0, null);

    /// <param name="part">An image whose fill amount limits how much of the box is drawn, or null to draw all of it.</param>
    public static void Draw(Painter painter, Rect rect, in BoxStyle style, Color fill, float radius, float softness, Image? part)
    {
        var face = rect;
        // If the fill colour is more transparent than that of the style, make shadow, border and highlight more transparent too.
        var fade = style.Fill.A > 0 ? fill.A / style.Fill.A : 1;
        radius = Math.Min(radius, Math.Min(rect.Width, rect.Height) / 2);
        if (style.Shadow.A > 0)
            painter.Box(rect with { Y = rect.Y - style.ShadowDrop }, Faded(style.Shadow, fade), radius, style.ShadowSoftness);
        if (style.BorderWidth > 0)
        {
            Piece(painter, rect, face, Faded(style.Border, fade), radius, softness, part);
            face = new Rect(
                face.X + style.BorderWidth,
                face.Y + style.BorderWidth,
                Math.Max(0, face.Width - 2 * style.BorderWidth),
                Math.Max(0, face.Height - 2 * style.BorderWidth));
            radius = Math.Max(0, radius - style.BorderWidth);
        }
        if (style.LipHeight > 0)
        {
            Piece(painter, rect, face, Faded(style.Lip, fade), radius, softness, part);
            face = new Rect(face.X, face.Y + style.LipHeight, face.Width, Math.Max(0, face.Height - style.LipHeight));
        }
        Piece(painter, rect, face, fill, radius, softness, part);
        if (style.Shine.A > 0)
        {
            var height = face.Height * ShineHeight;
            var side = Math.Max(height, radius * 0.6f);
            var strip = new Rect(face.X + side, face.Top - height * 1.9f, face.Width - 2 * side, height);
            Piece(painter, rect, strip, Faded(style.Shine, fade), height / 2, 0, part);
        }
    }

    private static Color Faded(Color color, float by) => color.WithAlpha(color.A * by);

    private static void Piece(Painter painter, Rect whole, Rect piece, Color color, float radius, float softness, Image? part)
    {
        var brush = painter.BoxBrush(piece, color, radius, softness);
        if (part is { Mode: ImageMode.Filled })
            part.DrawFilled(painter, brush, painter.Spread(whole, softness), whole);
        else
            painter.Quad(brush, painter.Spread(piece, softness));
    }
}
