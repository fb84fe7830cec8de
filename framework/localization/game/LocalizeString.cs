/*
 * Reads translations from the localization service and falls back to a text from the caller when
 * the service is not ready or has no usable entry. An empty result, or one equal to the key,
 * counts as missing. The random methods take a matching key and default from ShareKeys and pass
 * them through the same lookup.
 */
using System.Globalization;
using Palvane;

namespace Utils.Localizations;

/// <summary>Looks up translations, with a fallback text.</summary>
public static class LocalizeString
{
    /// <summary>
    /// Returns an empty string for a missing translation, which GetLocalizeOrReplaceKey uses as its
    /// signal.
    /// </summary>
    public static string GetLocalize(string key) => GetLocalize(key, "");

    public static string GetLocalize(string key, string defaultText)
    {
        if (!Core.IsInitialized || Core.Localization is not { } service)
            return defaultText;
        var text = service.GetString(key);
        return text.Length == 0 || text == key ? defaultText : text;
    }

    /// <summary>Returns a translation. If there is none, returns the key with spaces instead of underscores.</summary>
    public static string GetLocalizeOrReplaceKey(string key) =>
        GetLocalize(key, "") is { Length: > 0 } text ? text : key.Replace('_', ' ');

    public static string GetStringFormat(string key, string defaultText, params string[] values)
    {
        if (Core.IsInitialized && Core.Localization is { } service)
        {
            try
            {
                var text = service.GetStringFormat(key, values);
                if (text.Length > 0 && text != key)
                    return text;
            }
            catch (FormatException error)
            {
                // A translation whose placeholders do not suit the values is logged, and control
                // goes on to the default text.
                Log.ErrorFormat("The translation of \"{0}\" has no place for its values: {1}", key, error.Message);
            }
        }
        // Formats the default with the same values, so "{0} coins" with "5" gives "5 coins". This
        // call is outside the try block, so a default that asks for more values than were passed
        // throws FormatException.
        return string.Format(CultureInfo.InvariantCulture, defaultText, values);
    }

    public static string GetRandomShareTitle()
    {
        ShareKeys.GetRandomShareTitle(out var key, out var defaultText);
        return GetLocalize(key, defaultText);
    }

    public static string GetRandomShareText()
    {
        ShareKeys.GetRandomShareKey(out var key, out var defaultText);
        return GetLocalize(key, defaultText);
    }

    public static string GetRandomNotificationMessage()
    {
        ShareKeys.GetRandomNotificationMessage(out var key, out var defaultText);
        return GetLocalize(key, defaultText);
    }
}
