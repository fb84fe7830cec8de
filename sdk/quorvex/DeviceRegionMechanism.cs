using System.Collections.Frozen;

namespace Zentrik.HyperCasual;

/// <summary>Finds out the country of the device.</summary>
public sealed class DeviceRegionMechanism : Component
{
    public const string HelperClass = "com.zentrik.utils.Utils";

    private const string Unknown = "US";

    // Three-letter country codes, each followed by the two-letter code. Some devices still report countries that no longer exist.
    private static readonly FrozenDictionary<string, string> Countries =
        """
        AFG AF ALB AL ARE AE ARG AR ARM AM AUS AU AUT AT AZE AZ BEL BE BGD BD BGR BG BHR BH BIH BA BLR BY BLZ BZ BOL BO BRA BR BRN BN
        CAN CA CHE CH CHL CL CHN CN COL CO CRI CR CZE CZ DEU DE DNK DK DOM DO DZA DZ ECU EC EGY EG ESP ES EST EE ETH ET FIN FI FRA FR
        FRO FO GBR GB GEO GE GRC GR GRL GL GTM GT HKG HK HND HN HRV HR HUN HU IDN ID IND IN IRL IE IRN IR IRQ IQ ISL IS ISR IL ITA IT
        JAM JM JOR JO JPN JP KAZ KZ KEN KE KGZ KG KHM KH KOR KR KWT KW LAO LA LBN LB LBY LY LIE LI LKA LK LTU LT LUX LU LVA LV MAC MO
        MAR MA MCO MC MDV MV MEX MX MKD MK MLT MT MNE ME MNG MN MYS MY NGA NG NIC NI NLD NL NOR NO NPL NP NZL NZ OMN OM PAK PK PAN PA
        PER PE PHL PH POL PL PRI PR PRT PT PRY PY QAT QA ROU RO RUS RU RWA RW SAU SA SCG CS SEN SN SGP SG SLV SV SRB RS SVK SK SVN SI
        SWE SE SYR SY TAJ TJ THA TH TKM TM TTO TT TUN TN TUR TR TWN TW UKR UA URY UY USA US UZB UZ VEN VE VNM VN YEM YE ZAF ZA ZWE ZW
        """
            .Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries)
            .Chunk(2)
            .ToFrozenDictionary(static pair => pair[0], static pair => pair[1], StringComparer.Ordinal);

    public string GetDeviceLocalization() =>
        ConvertISO3ToISO2((NativeClasses.Find(HelperClass).Call("instance") as NativeObject)?.Call("getISOCountry") as string);

    public static string ConvertISO3ToISO2(string? country) => Countries.GetValueOrDefault(country?.ToUpperInvariant() ?? "", Unknown);

    /// <summary>Converts a country code from two letters to three. Empty if the table does not contain the country.</summary>
    internal static string ConvertISO2ToISO3(string country) => Countries.FirstOrDefault(pair => pair.Value == country).Key ?? "";
}
