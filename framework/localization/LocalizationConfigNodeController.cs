/*
 * Answers lookups of languages and translations from the configuration that Load takes in. Until
 * Load gets a configuration, there are no languages and key lookups return their fallback text.
 * Lookups by key all end in the private TryGetString, which chooses between translation and
 * fallback, and it gets the language's subtree from GetTranslations. Languages come from the
 * config node, but translations are read straight from the document's property tree.
 */
using System.Globalization;

namespace Palvane.Localization;

/// <summary>Looks up translations in the configuration document.</summary>
public class LocalizationConfigNodeController
{
    private const string TranslationsKey = "languageTranslationsCollection";

    private LocalizationConfigNode? _configNode;
    private PropertyTree? _localizationPropertyTree;
    private List<ILanguage> _languagesCache = [];
    /// <summary>
    /// The last language and its key in the document. Only the key is remembered, not the subtree,
    /// so the pair stays usable after another Load.
    /// </summary>
    private ILanguage? _lastLanguage;
    private string _lastLanguageKey = "";

    /// <summary>
    /// A null configuration leaves the earlier state untouched. The flag useUnsupportedLanguages
    /// widens only the list of GetAllLanguages; GetLanguage checks isSupported itself.
    /// </summary>
    public void Load(Config.Config? config, bool useUnsupportedLanguages)
    {
        if (config is null)
            return;
        _localizationPropertyTree = config.GetPropertyTree(LocalizationConfigNode.ConfigKey)?.GetPropertyTree(TranslationsKey);
        _configNode = config.GetConfigNode<LocalizationConfigNode>(LocalizationConfigNode.ConfigKey);
        // A new list is made instead of clearing the old one, so lists handed out earlier keep
        // their contents.
        _languagesCache = [];
        foreach (var language in _configNode.OrNone()?.languages ?? [])
            if (language.isSupported || useUnsupportedLanguages)
                _languagesCache.Add(language);
    }

    /// <summary>Returns all languages. The list is not a copy: a caller that sorts it changes the order for everyone.</summary>
    public List<ILanguage> GetAllLanguages() => _languagesCache;

    /// <summary>Whether the document contains a language with this name, supported or not.</summary>
    public bool IsConfigured(string name) => Find(name) is not null;

    /// <summary>
    /// Returns null both for an unknown language, logged as an error, and for a configured but
    /// unsupported one, logged as a warning.
    /// </summary>
    public ILanguage? GetLanguage(string? name)
    {
        var found = Find(name);
        if (found is { isSupported: true })
            return found;
        if (found is null)
            Log.ErrorFormat("There's no language with identifier: '{0}' in the Localization Config Node.", name);
        else
            Log.WarningFormat("Language `{0}` is in config, but is unsupported.", found.name);
        return null;
    }

    /// <summary>
    /// Ignores whether the lookup succeeded, because the value already holds the fallback text if
    /// it didn't.
    /// </summary>
    public string GetString(string? key, ILanguage? language)
    {
        TryGetString(key, language, out var value);
        return value;
    }

    public bool TryGetString(string? key, ILanguage? language, out string value) =>
        TryGetString(key, language, "Language passed to 'TryGetString' is null.", out value);

    public string GetStringFormat(string? key, ILanguage? language, string[] values)
    {
        TryGetStringFormat(key, language, out var value, values);
        return value;
    }

    /// <summary>
    /// Returns a translation with values in its placeholders. Throws a <see cref="FormatException"/> if a placeholder has no value.
    /// </summary>
    public bool TryGetStringFormat(string? key, ILanguage? language, out string value, string[] values)
    {
        // Fallback text is returned unformatted, so a missing key that contains braces can't cause
        // a format error.
        if (!TryGetString(key, language, "Language passed to 'TryGetStringFormat' is null.", out value))
            return false;
        // For example, "{0} of {1}" with the values "3" and "10" becomes "3 of 10".
        value = string.Format(CultureInfo.InvariantCulture, value, values);
        return true;
    }

    /// <summary>
    /// Returns the values in the order of the document, with null ones as empty strings. An unknown
    /// or null language gives an empty array.
    /// </summary>
    public string[] GetAllStrings(ILanguage? language)
    {
        if (GetTranslations(language) is not { } translations)
            return [];
        var result = new string[translations.Properties.Count];
        for (var i = 0; i < result.Length; i++)
            result[i] = translations.Properties.GetAt(i).Value.Value ?? "";
        return result;
    }

    /// <summary>
    /// Sets the value on every path. A failed lookup returns the key, or with debug information a
    /// reason such as "key not found in lang English / play".
    /// </summary>
    private bool TryGetString(string? key, ILanguage? language, string nullWarning, out string value)
    {
        var debug = _configNode.OrNone() is { returnDebugInfoInLocalizedStrings: true };
        if (string.IsNullOrEmpty(key))
        {
            value = debug ? "key is empty" : "";
            return false;
        }
        if (language is null)
        {
            Log.Warning(nullWarning);
            value = debug ? "language is null / " + key : key;
            return false;
        }
        // A key that exists with a null value counts as found and gives an empty text.
        if (GetTranslations(language) is { } translations && translations.Properties.TryGetValue(key, out var found))
        {
            value = found.Value ?? "";
            return true;
        }
        if (DeviceFacts.IsPlaying)
            Log.WarningFormat("Key '{0}' not found in localization data for '{1}'", key, language.Name);
        value = debug ? $"key not found in lang {language.Name} / {key}" : key;
        return false;
    }

    /// <summary>
    /// Uses the same lower-case conversion as the code that writes the translations; the two must
    /// agree or nothing is found. Languages are compared by reference, so renaming the remembered
    /// object doesn't refresh its key.
    /// </summary>
    private PropertyTree? GetTranslations(ILanguage? language)
    {
        if (language is null || _localizationPropertyTree is null)
            return null;
        // Remember the last language, because labels look up the same one repeatedly.
        if (!ReferenceEquals(language, _lastLanguage))
        {
            _lastLanguage = language;
            _lastLanguageKey = LanguageTranslationsCollection.ConvertLanguageToConfigString(language.Name);
        }
        return _localizationPropertyTree.PropertyTrees.GetValueOrDefault(_lastLanguageKey);
    }

    /// <summary>
    /// Ignores case, so "english" finds "English". If several languages share a name, the first one
    /// in the configuration wins.
    /// </summary>
    private Language? Find(string? name)
    {
        foreach (var language in _configNode.OrNone()?.languages ?? [])
            if (string.Equals(language.name, name, StringComparison.OrdinalIgnoreCase))
                return language;
        return null;
    }
}
