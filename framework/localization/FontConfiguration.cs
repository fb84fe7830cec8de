namespace Palvane.Localization;

public class FontConfiguration
{
    /// <summary>Compared with the font's name, which must match exactly.</summary>
    public string fontName = "";

    /// <summary>Added to the font's line height when texts are laid out.</summary>
    public float lineHeightOffset = 1;

    /// <summary>Languages for which this font is never used.</summary>
    public List<string> unsupportedLanguages = [];
}
