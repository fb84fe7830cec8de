namespace Palvane.Localization;

public class FontConfiguration
{
    /// <summary>Matched against the font's name, exactly.</summary>
    public string fontName = "";

    /// <summary>Added to the font's line height to get the one that texts are laid out with.</summary>
    public float lineHeightOffset = 1;

    /// <summary>Languages that are never shown in this font.</summary>
    public List<string> unsupportedLanguages = [];
}
