/*
 * Gives banners their own configuration type with the inherited settings unchanged.
 */
namespace Palvane.CrossPromo;

public class BannerAdUnitConfiguration : AdUnitConfiguration;
