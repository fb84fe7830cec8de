namespace Palvane.Localization;

public class FontConfiguration
{
    /// <summary>Name of the font to which these settings apply. It must match exactly.</summary>
    public string fontName = "";

    /// <summary>Added to the font's line height when texts are laid out.</summary>
    public float lineHeightOffset = 1;

    /// <summary>Languages for which this font is never used.</summary>
    public List<string> unsupportedLanguages = [];
}
