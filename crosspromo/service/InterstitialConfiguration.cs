/*
 * Gives interstitials their own configuration type, with only inherited settings.
 */
namespace Palvane.CrossPromo;

public class InterstitialConfiguration : AdUnitConfiguration;
