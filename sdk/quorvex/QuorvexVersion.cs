/*
 * Holds the version number that QvCoreModules extends with ".0/beta" for its module list.
 */
namespace Zentrik.HyperCasual;

public static class QuorvexVersion
{
    public const string Version = "1.58.0";
}
