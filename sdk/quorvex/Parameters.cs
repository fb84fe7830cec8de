using System.Globalization;

namespace Zentrik.HyperCasual;

/// <summary>Reads numbers in configured texts, independent of the device's language.</summary>
internal static class Parameters
{
    public static bool TryParse(string? text, out int value) =>
        int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out value);

    public static bool TryParse(string? text, out float value) =>
        float.TryParse(text, NumberStyles.Float | NumberStyles.AllowThousands, CultureInfo.InvariantCulture, out value);
}
