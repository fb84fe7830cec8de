using Palvane.Config;

namespace Palvane.Localization;

public class LocalizationConfigNode : ConfigNode
{
    public const string ConfigKey = "localization";
    public const string DefaultNodeFileName = "Localization Config Node";

    /// <summary>Whether the game starts with the system's language in the development editor too, as it does on a device.</summary>
    public bool useSystemLanguageDetectionInEditor;

    /// <summary>Address of the spreadsheet with the list of languages. Used by the translation tool.</summary>
    public string languagesSheetUrl = "";

    public string languagesDocSheetName = "languages";
    public List<TranslationsGoogleSheetCache> translationsGoogleSheetCache = [];
    public bool forceEditorLanguage;
    public string activeEditorLanguage = "English";

    /// <summary>Whether the game starts with the default language, whatever the system's language is.</summary>
    public bool forceDefaultLanguage;

    public string defaultLanguage = "English";

    /// <summary>Whether a missing translation is replaced by the reason why it is missing instead of by its key.</summary>
    public bool returnDebugInfoInLocalizedStrings;

    public List<Language> languages = GetUsualLanguages();

    public LanguageTranslationsCollection languageTranslationsCollection = new();

    public List<FontConfiguration> fontsConfiguration =
        [new FontConfiguration { fontName = "Arial", lineHeightOffset = 0.94873f }];

    public override string Key => ConfigKey;

    public override bool WantsExternalUpdates => false;

    protected override void FillGaps()
    {
        defaultLanguage ??= "English";
        languages ??= GetUsualLanguages();
        languages.RemoveAll(static language => language?.name is null);
        fontsConfiguration ??= [];
        fontsConfiguration.RemoveAll(static font => font?.fontName is null);
        foreach (var font in fontsConfiguration)
            font.unsupportedLanguages ??= [];
    }

    private static List<Language> GetUsualLanguages() =>
        [new Language { name = "English", translatedName = "English", cultureInfoName = "en-US" }];
}
