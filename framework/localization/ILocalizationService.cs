using Palvane.Localization;

namespace Palvane;

/// <summary>The languages, the active one, and the translations.</summary>
[ServiceTypeKey("servicesFacade/servicesConfig/localizationServiceType", "Palvane.Localization.LocalizationService")]
[ServiceInitializationConfiguration(FailCoreInitializationOnServiceInitializationFail = true)]
public interface ILocalizationService : ICoreService
{
    /// <summary>None until the first switch.</summary>
    ILanguage? ActiveLanguage { get; }

    ILanguage? GetLanguage(string? name);

    /// <summary>Without a translation: the key.</summary>
    string GetString(string? key);

    string GetString(string? key, string? languageName);

    string GetString(string? key, ILanguage? language);

    string GetStringFormat(string? key, params string[] values);

    bool TryGetString(string? key, out string value);

    bool TryGetString(string? key, string? languageName, out string value);

    bool TryGetString(string? key, ILanguage? language, out string value);

    bool TryGetStringFormat(string? key, out string value, params string[] values);

    /// <summary>The text in the order in which it stands on the line.</summary>
    string ApplyBiDi(string text);

    string ApplyBiDi(string text, ILanguage? language);

    void SetActiveLanguage(SystemLanguage language);

    void SetActiveLanguage(string? languageName);

    void SetActiveLanguage(ILanguage? language);

    List<string> GetAllLanguageNames();

    /// <summary>The service's own list: reordering it reorders the service's.</summary>
    List<ILanguage> GetAllLanguages();

    string[] GetAllLocales(string? languageName);

    string[] GetAllLocales();

    string[] GetAllStrings(ILanguage? language);

    string[] GetAllStrings();

    bool ValidateFont(Font? font, string? languageName);

    /// <summary>Whether the font can show every translation of the language.</summary>
    bool FontSupportsLanguage(Font? font, ILanguage? language);

    /// <summary>The font, or the default one when it lacks letters of the active language.</summary>
    Font? ValidateFontForCurrentLanguage(Font? font);

    void RegisterILanguageChangeObserver(ILanguageChangeObserver observer);

    void UnregisterILanguageChangeObserver(ILanguageChangeObserver observer);

    event Action<ILanguage?>? LanguageChanged;
}
