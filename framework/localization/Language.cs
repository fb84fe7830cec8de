/*
 * Holds the settings of one language and finds its culture on first use. FindCulture works from
 * CultureInfoName, falls back to the table of usual names, and ends with the invariant culture if
 * .NET doesn't know the name. The result is cached, so changing the name fields after the first
 * read of CultureInfo has no effect on it.
 */
using System.Globalization;

namespace Palvane.Localization;

/// <summary>A configured language.</summary>
public class Language : ILanguage
{
    /// <summary>
    /// Keys are case-sensitive and must equal the language's name.
    /// </summary>
    public static readonly Dictionary<string, string> CultureInfos = new()
    {
        ["English"] = "en-US",
        ["Arabic"] = "ar-SA",
        ["ChineseSimplified"] = "zh-CN",
        ["ChineseTraditional"] = "zh-HK",
        ["Danish"] = "da-DK",
        ["Dutch"] = "nl-NL",
        ["Finnish"] = "fi-FI",
        ["French"] = "fr-FR",
        ["German"] = "de-DE",
        ["Hindi"] = "hi-IN",
        ["Indonesian"] = "id-ID",
        ["Italian"] = "it-IT",
        ["Japanese"] = "ja-JP",
        ["Korean"] = "ko-KR",
        ["Malay"] = "ms-MY",
        ["Norwegian"] = "nb-NO",
        ["Polish"] = "pl-PL",
        ["Portuguese"] = "pt-PT",
        ["Russian"] = "ru-RU",
        ["Spanish"] = "es-ES",
        ["Swedish"] = "sv-SE",
        ["Thai"] = "th-TH",
        ["Turkish"] = "tr-TR",
        ["Vietnamese"] = "vi-VN",
    };

    public string name = "";

    /// <summary>If off, the language stays in the configuration but can't be selected.</summary>
    public bool isSupported = true;

    public string translatedName = "";
    public bool rightToLeft;
    public string? cultureInfoName;

    private CultureInfo? _cultureInfo;

    public string Name => name;

    public string TranslatedName => translatedName;

    public bool RightToLeft => rightToLeft;

    /// <summary>
    /// Null means the current culture; an empty name is passed on, so that FindCulture consults the
    /// table.
    /// </summary>
    public string CultureInfoName => cultureInfoName ?? CultureInfo.CurrentCulture.Name;

    public CultureInfo CultureInfo => _cultureInfo ??= FindCulture();

    private CultureInfo FindCulture()
    {
        var culture = CultureInfoName;
        // With an empty culture name, a language named "German" gets "de-DE".
        if (culture.Length == 0)
            culture = CultureInfos.GetValueOrDefault(name, "");
        try
        {
            return CultureInfo.GetCultureInfo(culture);
        }
        catch (CultureNotFoundException)
        {
            return CultureInfo.InvariantCulture;
        }
    }
}
