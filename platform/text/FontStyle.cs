/*
 * Order matters: BoldItalic (3) combines the bits of Bold (1) and Italic (2), which GlyphPainter
 * tests separately.
 */
namespace Stage;

public enum FontStyle
{
    Normal,
    Bold,
    Italic,
    BoldItalic,
}
