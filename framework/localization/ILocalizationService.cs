using Palvane.Localization;

namespace Palvane;

/// <summary>Provides the available languages, the active language and the translations.</summary>
[ServiceTypeKey("servicesFacade/servicesConfig/localizationServiceType", "Palvane.Localization.LocalizationService")]
[ServiceInitializationConfiguration(FailCoreInitializationOnServiceInitializationFail = true)]
public interface ILocalizationService : ICoreService
{
    /// <summary>The selected language. Null until one was set.</summary>
    ILanguage? ActiveLanguage { get; }

    ILanguage? GetLanguage(string? name);

    /// <summary>Returns the translation for a key, or the key itself if there is no translation.</summary>
    string GetString(string? key);

    string GetString(string? key, string? languageName);

    string GetString(string? key, ILanguage? language);

    string GetStringFormat(string? key, params string[] values);

    bool TryGetString(string? key, out string value);

    bool TryGetString(string? key, string? languageName, out string value);

    bool TryGetString(string? key, ILanguage? language, out string value);

    bool TryGetStringFormat(string? key, out string value, params string[] values);

    /// <summary>
    /// Puts the characters of a text into the order in which they are displayed. This matters for right-to-left languages.
    /// </summary>
    string ApplyBiDi(string text);

    string ApplyBiDi(string text, ILanguage? language);

    void SetActiveLanguage(SystemLanguage language);

    void SetActiveLanguage(string? languageName);

    void SetActiveLanguage(ILanguage? language);

    List<string> GetAllLanguageNames();

    /// <summary>Returns all languages. This is the service's own list, not a copy, so changes to it affect the service.</summary>
    List<ILanguage> GetAllLanguages();

    string[] GetAllLocales(string? languageName);

    string[] GetAllLocales();

    string[] GetAllStrings(ILanguage? language);

    string[] GetAllStrings();

    bool ValidateFont(Font? font, string? languageName);

    /// <summary>Whether the font can show every translation of the language.</summary>
    bool FontSupportsLanguage(Font? font, ILanguage? language);

    /// <summary>Returns the font, or the default one if the font lacks characters of the active language.</summary>
    Font? ValidateFontForCurrentLanguage(Font? font);

    void RegisterILanguageChangeObserver(ILanguageChangeObserver observer);

    void UnregisterILanguageChangeObserver(ILanguageChangeObserver observer);

    event Action<ILanguage?>? LanguageChanged;
}
