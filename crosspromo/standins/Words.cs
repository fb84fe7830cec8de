using Utils.Localizations;

namespace Palvane.CrossPromo.StandIns;

/// <summary>Texts of built-in pages in the player's language.</summary>
public static class Words
{
    /// <summary>Returns the text in the player's language, including right-to-left languages.</summary>
    public static string Say(string key, string english, params string[] values)
    {
        var text = LocalizeString.GetStringFormat(key, english, values);
        return Core.Localization is { } service ? service.ApplyBiDi(text) : text;
    }
}
