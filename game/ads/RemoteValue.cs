using System.Globalization;
using Palvane;
using Palvane.Firebase;

namespace Game;

/// <summary>Reads remote values. Returns the default before the services are ready, and if a value is missing or unreadable.</summary>
public static class RemoteValue
{
    public static IFirebaseRemoteConfigService? RemoteConfigService => Core.GetService<IFirebaseRemoteConfigService>();

    public static bool IsRemoteConfigInitialized => RemoteConfigService is { IsRemoteConfigInitialized: true };

    public static bool IsRemoteConfigLoaded => RemoteConfigService is { IsRemoteConfigLoaded: true };

    public static string GetParameter(string key) => GetParameter(key, "");

    public static string GetParameter(string key, string defaultValue) => Find(key) ?? defaultValue;

    public static string GetParameter(string key, string defaultValue, bool toUpper)
    {
        var value = GetParameter(key, defaultValue);
        return toUpper ? value.ToUpperInvariant() : value;
    }

    public static string GetParameter(string key, string defaultValue, string editorDefault) => GetParameter(key, defaultValue);

    public static string GetParameter(string key, string defaultValue, bool toUpper, string editorDefault) =>
        GetParameter(key, defaultValue, toUpper);

    public static int GetParameter(string key, int defaultValue) =>
        Find(key) is { } text && TryParse(text, out int value) ? value : defaultValue;

    public static int GetParameter(string key, int defaultValue, int editorDefault) => GetParameter(key, defaultValue);

    public static float GetParameter(string key, float defaultValue) =>
        Find(key) is { } text && TryParse(text, out float value) ? value : defaultValue;

    public static float GetParameter(string key, float defaultValue, float editorDefault) => GetParameter(key, defaultValue);

    public static bool GetParameter(string key, bool defaultValue) =>
        Find(key) is { } text && bool.TryParse(text, out var value) ? value : defaultValue;

    public static bool GetParameter(string key, bool defaultValue, bool editorDefault) => GetParameter(key, defaultValue);

    /// <summary>
    /// Reads a list from a remote value and splits it at the separator. Empty parts at both ends are removed, others are kept.
    /// </summary>
    public static string[] GetSplitParameters(char separator, string key, string defaultValue, string editorDefault = "")
    {
        var text = GetParameter(key, defaultValue).Trim(separator);
        return text.Length == 0 ? [] : text.Split(separator);
    }

    /// <summary>Reads a list of whole numbers. Returns an empty list if any number is invalid.</summary>
    public static int[] GetSplitParametersInt(char separator, string key, string defaultValue, string editorDefault = "")
    {
        var pieces = GetSplitParameters(separator, key, defaultValue, editorDefault);
        var result = new int[pieces.Length];
        for (var i = 0; i < pieces.Length; i++)
            if (!TryParse(pieces[i], out result[i]))
                return [];
        return result;
    }

    /// <summary>Reads a list of numbers. Returns an empty list if any number is invalid.</summary>
    public static float[] GetSplitParametersFloat(char separator, string key, string defaultValue, string editorDefault = "")
    {
        var pieces = GetSplitParameters(separator, key, defaultValue, editorDefault);
        var result = new float[pieces.Length];
        for (var i = 0; i < pieces.Length; i++)
            if (!TryParse(pieces[i], out result[i]))
                return [];
        return result;
    }

    private static string? Find(string key) =>
        QvPluginsBinding.IsReady && RemoteConfigService is { } service && service.RemoteConfig.TryGetValue(key, out var value)
            ? value
            : null;

    // Converts a text to a number, independent of the device's language, which may use another minus sign.
    private static bool TryParse(string text, out int value) =>
        int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out value);

    private static bool TryParse(string text, out float value) =>
        float.TryParse(text, NumberStyles.Any, CultureInfo.InvariantCulture, out value);
}
