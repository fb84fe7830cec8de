/*
 * Tells whether conversion data arrived or failed; zero, the default value, means neither.
 */
namespace Palvane.Attribution;

public enum ConversionStatus
{
    Unspecified = 0,
    Received = 1,
    Failed = 2,
}
