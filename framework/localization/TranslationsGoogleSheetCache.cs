namespace Palvane.Localization;

/// <summary>The latest data of the translation tool, kept unchanged.</summary>
public class TranslationsGoogleSheetCache
{
    public string translationsSheetUrl = "";
    public string translationsSheetName = "";
    public List<LanguageTranslations> languages = [];
}
