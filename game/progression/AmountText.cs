using System.Globalization;

namespace Game;

/// <summary>Formats amounts for players: whole numbers with the usual separators.</summary>
internal static class AmountText
{
    public static string Of(long amount) => amount.ToString("N0", CultureInfo.CurrentCulture);
}
