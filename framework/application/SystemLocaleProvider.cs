/*
 * Finds out the language and the country from the device's facts or, if those contain no locale,
 * from the runtime's current culture. A country that the runtime rejects leads to the current
 * region, and a rejected pair of language and country leads to the language alone. Until
 * Initialize has run, the culture is the invariant one.
 */
using System.Globalization;

namespace Palvane.Engine;

/// <summary>The device's language and country.</summary>
public static class SystemLocaleProvider
{
    public static CultureInfo CultureInfo { get; set; } = CultureInfo.InvariantCulture;

    public static RegionInfo RegionInfo { get; set; } = RegionInfo.CurrentRegion;

    /// <summary>Reads the device's language and country. Must be called before the first scene is loaded.</summary>
    public static void Initialize()
    {
        if (DeviceFacts.Locale.Length == 0)
        {
            CultureInfo = CultureInfo.CurrentCulture;
            RegionInfo = RegionInfo.CurrentRegion;
            return;
        }
        RegionInfo = GetRegion(DeviceFacts.Country);
        // Only the language comes from the locale. The locale "de-AT" with the country "CH" gives
        // "de-CH".
        CultureInfo = GetCulture(DeviceFacts.Locale.Split('-')[0], DeviceFacts.Country);
    }

    private static RegionInfo GetRegion(string country)
    {
        try
        {
            return new RegionInfo(country);
        }
        catch (ArgumentException)
        {
            return RegionInfo.CurrentRegion;
        }
    }

    private static CultureInfo GetCulture(string language, string country)
    {
        try
        {
            if (country.Length > 0)
                return CultureInfo.GetCultureInfo($"{language}-{country}");
        }
        catch (CultureNotFoundException)
        {
        }
        return CultureInfo.GetCultureInfo(language);
    }
}
