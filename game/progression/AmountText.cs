using System.Globalization;

namespace Game;

/// <summary>Amounts as players read them: whole, with the separators they are used to.</summary>
internal static class AmountText
{
    public static string Of(long amount) => amount.ToString("N0", CultureInfo.CurrentCulture);
}
