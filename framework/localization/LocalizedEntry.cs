/*
 * Holds a key and a literal text side by side, with a flag that selects which one is shown.
 * Setting one leaves the other as it was, and the value is worked out anew on each read.
 */
namespace Palvane.Localization;

/// <summary>Text that is either a translation key or shown as it is.</summary>
public class LocalizedEntry
{
    public bool isValueLocalizedStringKey = true;
    public string? localizedStringKey;
    public string? rawString;

    public LocalizedEntry()
    {
    }

    public LocalizedEntry(string? key) => localizedStringKey = key;

    public LocalizedEntry(string? text, bool isKey) => Set(text, isKey);

    /// <summary>Older name of <see cref="isValueLocalizedStringKey"/>.</summary>
    public bool isLocaleKey
    {
        get => isValueLocalizedStringKey;
        set => isValueLocalizedStringKey = value;
    }

    /// <summary>Older name of <see cref="localizedStringKey"/>.</summary>
    public string? localeKey
    {
        get => localizedStringKey;
        set => localizedStringKey = value;
    }

    public string Value => GetTranslatedString();

    /// <summary>
    /// Gives the key itself while the program is not playing or has no localization service.
    /// Otherwise the result of the lookup is returned whether or not the key was found.
    /// </summary>
    public string GetTranslatedString()
    {
        if (!isValueLocalizedStringKey)
            return rawString ?? "";
        if (!DeviceFacts.IsPlaying || Core.Localization is not { } service)
            return localizedStringKey ?? "";
        service.TryGetString(localizedStringKey, out var value);
        return value;
    }

    internal void Set(string? text, bool isKey)
    {
        isValueLocalizedStringKey = isKey;
        if (isKey)
            localizedStringKey = text;
        else
            rawString = text;
    }
}
