using System.Globalization;

namespace Game;

/// <summary>
/// What a page shows as won but gives only at a press. Players close the game right there, so it is stored until it is
/// given, and whoever comes back has it.
/// </summary>
internal static class OwedPrizes
{
    private const string Key = "owedPrizes";

    /// <summary>In place of what was owed before.</summary>
    public static void Keep(params ReadOnlySpan<Prize> prizes)
    {
        var text = "";
        foreach (var prize in prizes)
            text += string.Create(CultureInfo.InvariantCulture, $"{prize.Kind}:{prize.Amount};");
        Preferences.Set(Key, text);
    }

    /// <summary>
    /// The player has it, or something better in its place. The value stays, empty: were it missing, a damaged save would
    /// take it from the save before, and it would be paid twice.
    /// </summary>
    public static void Forget() => Preferences.Set(Key, "");

    /// <summary>When a scene begins, no page is open any more.</summary>
    public static void Give()
    {
        foreach (var entry in Preferences.Get(Key, "").Split(';', StringSplitOptions.RemoveEmptyEntries))
        {
            var parts = entry.Split(':');
            if (parts.Length != 2 || !Enum.TryParse<PrizeKind>(parts[0], out var kind)
                || !int.TryParse(parts[1], NumberStyles.None, CultureInfo.InvariantCulture, out var amount))
                continue;
            new Prize(kind, amount).Give(withAnim: false);
            EventLines.Write("prize.given", ("kind", kind), ("amount", amount));
        }
        Forget();
    }
}
