using Palvane.Config;

namespace Palvane.Localization;

public class LocalizationConfigNode : ConfigNode
{
    public const string ConfigKey = "localization";
    public const string DefaultNodeFileName = "Localization Config Node";

    /// <summary>In the development editor, starts with the system's language like a device does.</summary>
    public bool useSystemLanguageDetectionInEditor;

    /// <summary>Address of the language list for the translation tool.</summary>
    public string languagesSheetUrl = "";

    public string languagesDocSheetName = "languages";
    public List<TranslationsGoogleSheetCache> translationsGoogleSheetCache = [];
    public bool forceEditorLanguage;
    public string activeEditorLanguage = "English";

    /// <summary>Starts with the default language, whatever the system's language is.</summary>
    public bool forceDefaultLanguage;

    public string defaultLanguage = "English";

    /// <summary>If a translation is missing, returns the reason instead of the key.</summary>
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
