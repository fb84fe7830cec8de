/*
 * Keeps one active language for the program and answers text lookups by passing the key and a
 * language to the controller. On start it prepares the bidi data, loads the configuration and
 * picks a language from the stored name, the configuration or the device. Each change of language
 * ends in the SetActiveLanguage overload that takes an ILanguage, which checks it, stores its name
 * and then tells the observers and the LanguageChanged event. The observers are guarded by a lock,
 * the other state is not.
 */
using Palvane.Serialization.Json;

namespace Palvane.Localization;

/// <summary>Manages the languages, switches between them and notifies everything that shows text.</summary>
#pragma warning disable CS0618 // Old lookups still ask for the former interfaces.
[InitializeAfterServices(typeof(ILoggerConfiguratorService), typeof(IDataService))]
[RequiredServices]
public class LocalizationService : AsyncCoreService, ILocaleService, LocaleService
#pragma warning restore CS0618
{
    private const string BidiResource = "Localization/nbidi";
    /// <summary>
    /// Names the property of the data service that holds the chosen language. With a different key,
    /// a name stored under this one would not be found.
    /// </summary>
    private const string DataKey = "localeLang";
    private const string NoLanguageMessage =
        "Language to set is null, or the used language identifier is incorrect and the language is not defined in Config";

    private readonly LocalizationConfigNodeController _controller = new();
    private readonly HashSet<ILanguageChangeObserver> _languageChangeObservers = [];
    private readonly Lock _observersLock = new();
    /// <summary>
    /// Remembers for each font which languages were checked and which of them passed, because a
    /// check can go through all strings of a language.
    /// </summary>
    private readonly Dictionary<Font, FontValidationData> _fontSupport = [];
    /// <summary>
    /// Start replaces this first value by the property of the data service, or by a new one if that
    /// service is missing.
    /// </summary>
    private SmartProperty<string> _activeLanguageProperty = new("");
    private LocalizationConfigNode? _configNode;

    public event Action<ILanguage?>? LanguageChanged;

    public ILanguage? ActiveLanguage { get; private set; }

    /// <summary>
    /// False if there is no config node, so the chosen language then applies in the editor too.
    /// </summary>
    private bool IsEditorLanguageForced => DeviceFacts.IsEditor && _configNode.OrNone() is { forceEditorLanguage: true };

    /// <summary>
    /// The config node and the controller have to be set before Start runs, because it reads them
    /// through IsEditorLanguageForced and GetLanguage.
    /// </summary>
    protected override void Initialize(Action<bool> callback)
    {
        PrepareBidi();
        _configNode = Core.Config?.GetConfigNode<LocalizationConfigNode>(LocalizationConfigNode.ConfigKey);
        _controller.Load(Core.Config, useUnsupportedLanguages: false);
        if (_configNode.OrNone() is { languages.Count: > 0 } node)
            Start(node);
        // Reports success even if no language could be started. ActiveLanguage is then still null.
        callback(true);
    }

    protected override void Deinitialize(Action callback)
    {
        // Goes through a copy, because each call removes an observer from the set.
        foreach (var observer in CopyObservers())
            UnregisterILanguageChangeObserver(observer);
        callback();
    }

    public ILanguage? GetLanguage(string? name) => _controller.GetLanguage(name);

    public string GetString(string? key) => _controller.GetString(key, ActiveLanguage);

    public string GetString(string? key, string? languageName) => _controller.GetString(key, GetLanguage(languageName));

    public string GetString(string? key, ILanguage? language) => _controller.GetString(key, language);

    public string GetStringFormat(string? key, params string[] values) => _controller.GetStringFormat(key, ActiveLanguage, values);

    public bool TryGetString(string? key, out string value) => _controller.TryGetString(key, ActiveLanguage, out value);

    public bool TryGetString(string? key, string? languageName, out string value) =>
        _controller.TryGetString(key, GetLanguage(languageName), out value);

    public bool TryGetString(string? key, ILanguage? language, out string value) => _controller.TryGetString(key, language, out value);

    public bool TryGetStringFormat(string? key, out string value, params string[] values) =>
        _controller.TryGetStringFormat(key, ActiveLanguage, out value, values);

    public string ApplyBiDi(string text) => BidiText.ApplyBidiToText(text);

    public string ApplyBiDi(string text, ILanguage? language) => ApplyBiDi(text);

    public void SetActiveLanguage(SystemLanguage language) => SetActiveLanguage(language.ToString());

    public void SetActiveLanguage(string? languageName) => SetActiveLanguage(GetLanguage(languageName));

    public void SetActiveLanguage(ILanguage? language)
    {
        if (language is null)
        {
            Exceptions.Throw(new ArgumentNullException(nameof(language), NoLanguageMessage));
            return;
        }
        // Setting the active language again does nothing, so observers are not made to refresh
        // their texts without a change.
        if (ReferenceEquals(language, ActiveLanguage))
            return;
        if (!_controller.GetAllLanguages().Contains(language) || !_controller.IsConfigured(language.Name))
        {
            Log.ErrorFormat("Attempting to set language '{0}' but it is not defined in Config", language.Name);
            return;
        }
        // Has to come before the notifications, so that observers that look up a text in their
        // callback get the new language.
        ActiveLanguage = language;
        // A language forced by the editor setting is active but not stored, so it does not replace
        // the user's own choice.
        if (!IsEditorLanguageForced)
            _activeLanguageProperty.Value = language.Name;
        // Holding the lock keeps other threads from adding or removing observers until all are
        // told. The check in the loop skips observers that an earlier callback has removed, and
        // observers added meanwhile are not in the copy.
        lock (_observersLock)
        {
            // Copies the list, because an observer may add or remove other observers during this loop.
            foreach (var observer in CopyObservers())
                if (_languageChangeObservers.Contains(observer))
                    observer.OnLanguageChanged(language);
        }
        // Raised after the observers have been told and the lock block has ended.
        LanguageChanged?.Invoke(GetLanguage(language.Name));
    }

    public List<string> GetAllLanguageNames()
    {
        var result = new List<string>();
        foreach (var language in _controller.GetAllLanguages())
            result.Add(language.Name);
        return result;
    }

    public List<ILanguage> GetAllLanguages() => _controller.GetAllLanguages();

    public string[] GetAllLocales(string? languageName) => GetAllStrings(GetLanguage(languageName));

    public string[] GetAllLocales() => GetAllStrings();

    public string[] GetAllStrings(ILanguage? language) => _controller.GetAllStrings(language);

    /// <summary>
    /// Gives an empty array as long as no language is active.
    /// </summary>
    public string[] GetAllStrings() => ActiveLanguage is null ? [] : GetAllStrings(GetLanguage(ActiveLanguage.Name));

    public bool ValidateFont(Font? font, string? languageName) => FontSupportsLanguage(font, GetLanguage(languageName));

    public bool FontSupportsLanguage(Font? font, ILanguage? language)
    {
        if (language is null)
        {
            Exceptions.Throw(new ArgumentException("Language cannot be null", nameof(language)));
            return false;
        }
        if (font == null)
        {
            Exceptions.Throw(new ArgumentException("Font to validate cannot be null", nameof(font)));
            return false;
        }
        // Exclusions in the configuration win over the check of the characters, and are tested on
        // each call before the remembered results.
        foreach (var configuration in _configNode.OrNone()?.fontsConfiguration ?? [])
            if (configuration.fontName == font.Name && configuration.unsupportedLanguages.Contains(language.Name))
                return false;
        if (!_fontSupport.TryGetValue(font, out var known))
            _fontSupport[font] = known = new FontValidationData();
        // Add returns false if the language was checked before. It is recorded before its strings
        // are tested, so if one string fails, the language stays out of SupportedLanguages and
        // later calls return false without testing the strings again.
        if (!known.CheckedLanguages.Add(language.Name))
            return known.SupportedLanguages.Contains(language.Name);
        foreach (var text in GetAllStrings(language))
            if (!TranslationFontCheck.CanShow(font, text))
                return false;
        known.SupportedLanguages.Add(language.Name);
        return true;
    }

    public Font? ValidateFontForCurrentLanguage(Font? font) =>
        FontSupportsLanguage(font, ActiveLanguage) ? font : FontUtility.DefaultFont;

    /// <summary>
    /// Registering an observer twice keeps one entry but repeats the callback. The active language
    /// is not passed on here, so a new observer has to ask for it.
    /// </summary>
    public void RegisterILanguageChangeObserver(ILanguageChangeObserver observer)
    {
        lock (_observersLock)
            _languageChangeObservers.Add(observer);
        try
        {
            observer.OnRegisteredToLanguageChanges();
        }
        catch (IndexOutOfRangeException error)
        {
            Exceptions.Throw(error);
        }
    }

    /// <summary>
    /// The callback runs even if the observer was not in the set.
    /// </summary>
    public void UnregisterILanguageChangeObserver(ILanguageChangeObserver observer)
    {
        lock (_observersLock)
            _languageChangeObservers.Remove(observer);
        observer.OnUnregisteredFromLanguageChanges();
    }

    /// <summary>
    /// A missing or unreadable asset is only logged and does not stop the start. Data that could be
    /// read is set before the preallocation, which runs in each case.
    /// </summary>
    private static void PrepareBidi()
    {
        if (ContentStore.Load<TextAsset>(BidiResource) is not { } asset)
        {
            Log.Error($"Could not find nbidi asset under {BidiResource}!");
        }
        else
        {
            try
            {
                if (Json.DeserializeFromString<BidiData>(asset.Text) is { } data)
                    NBidi.SetData(data);
            }
            catch (Exception error)
            {
                Log.Error("Could not read nbidi data.\n" + error.Message);
            }
        }
        NBidi.PreallocateNbidi();
    }

    /// <summary>
    /// A stored name wins over the resolved one, and a name without a matching language is replaced
    /// by a fallback. For example, with nothing stored, "French" as device language and only
    /// "English" configured as default, the property goes from "French" to "English".
    /// </summary>
    private void Start(LocalizationConfigNode node)
    {
        var resolved = ResolveInitialName(node);
        Log.InfoFormat("Resolved initial language identifier: '{0}'.", resolved);
        _activeLanguageProperty = Core.Data?.GetProperty<string>(DataKey) ?? new SmartProperty<string>(resolved);
        if (string.IsNullOrEmpty(_activeLanguageProperty.Value))
            _activeLanguageProperty.Value = resolved;
        Log.InfoFormat("Language identifier after save: '{0}'.", _activeLanguageProperty.Value);
        if (GetLanguage(_activeLanguageProperty.Value) is null)
        {
            _activeLanguageProperty.Value = FindFallbackName(node);
            Log.InfoFormat("Language identifier after fallback: '{0}'.", _activeLanguageProperty.Value);
        }
        var name = IsEditorLanguageForced ? node.activeEditorLanguage : _activeLanguageProperty.Value;
        Log.InfoFormat("Starting localization with language identifier '{0}'.", name);
        if (GetLanguage(name) is { } language)
            SetActiveLanguage(language);
        else
            Log.Error(NoLanguageMessage);
    }

    /// <summary>
    /// The default language is used if it is forced, if the editor does not detect the system
    /// language, or if the device reports "Unknown". Otherwise a device set to "German" gives
    /// "German", whether or not that language is configured.
    /// </summary>
    private static string ResolveInitialName(LocalizationConfigNode node)
    {
        var byDefault = node.forceDefaultLanguage || DeviceFacts.IsEditor && !node.useSystemLanguageDetectionInEditor;
        return byDefault || DeviceFacts.SystemLanguage == nameof(SystemLanguage.Unknown)
            ? node.defaultLanguage
            : DeviceFacts.SystemLanguage;
    }

    /// <summary>
    /// Tries the default language, then the first name that contains "english" in any case, then
    /// the first language. If the default is not defined and the list is "French", "English (US)",
    /// the result is "English (US)". An empty list gives an empty name.
    /// </summary>
    private string FindFallbackName(LocalizationConfigNode node)
    {
        if (GetLanguage(node.defaultLanguage) is not null)
            return node.defaultLanguage;
        var languages = _controller.GetAllLanguages();
        foreach (var language in languages)
            if (language.Name.ToLowerInvariant().Contains("english", StringComparison.Ordinal))
                return language.Name;
        return languages.Count > 0 ? languages[0].Name : "";
    }

    /// <summary>
    /// The same thread may call this while it already holds the lock, as SetActiveLanguage does,
    /// because Lock can be entered again by its owner.
    /// </summary>
    private ILanguageChangeObserver[] CopyObservers()
    {
        lock (_observersLock)
            return [.. _languageChangeObservers];
    }
}
