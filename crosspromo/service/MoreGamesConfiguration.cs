/*
 * Gives More Games its own configuration type, with only inherited settings.
 */
namespace Palvane.CrossPromo;

public class MoreGamesConfiguration : AdUnitConfiguration;
