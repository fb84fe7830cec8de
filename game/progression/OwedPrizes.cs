using System.Globalization;

namespace Game;

/// <summary>
/// Prizes that a screen shows as won but pays only at a button press. They are stored until then, so that a player who closes the game
/// still gets them at the next start.
/// </summary>
internal static class OwedPrizes
{
    private const string Key = "owedPrizes";

    /// <summary>Stores these prizes and replaces any stored before.</summary>
    public static void Keep(params ReadOnlySpan<Prize> prizes)
    {
        var text = "";
        foreach (var prize in prizes)
            text += string.Create(CultureInfo.InvariantCulture, $"{prize.Kind}:{prize.Amount};");
        Preferences.Set(Key, text);
    }

    /// <summary>
    /// Deletes the stored prizes once the player has received them. Stores an empty text instead of removing the entry, because a missing
    /// entry would be restored from the previous save and the prizes would be paid twice.
    /// </summary>
    public static void Forget() => Preferences.Set(Key, "");

    /// <summary>
    /// Pays the stored prizes. Call this only when a scene starts. Later, an open screen may be about to pay the same prizes.
    /// </summary>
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
