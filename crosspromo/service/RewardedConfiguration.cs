/*
 * Gives rewarded promotions their own configuration type, with only inherited settings.
 */
namespace Palvane.CrossPromo;

public class RewardedConfiguration : AdUnitConfiguration;
