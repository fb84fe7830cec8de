/*
 * Gives interactive icons their own configuration type, with only inherited settings.
 */
namespace Palvane.CrossPromo;

public class InteractiveIconsConfiguration : AdUnitConfiguration;
