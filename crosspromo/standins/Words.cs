using Utils.Localizations;

namespace Palvane.CrossPromo.StandIns;

/// <summary>What pages say.</summary>
public static class Words
{
    /// <summary>In the player's language, also where it runs from right to left.</summary>
    public static string Say(string key, string english, params string[] values)
    {
        var text = LocalizeString.GetStringFormat(key, english, values);
        return Core.Localization is { } service ? service.ApplyBiDi(text) : text;
    }
}
