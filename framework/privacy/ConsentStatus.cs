/*
 * Lists the possible decisions; a default Consent has the status Unknown.
 */
namespace Palvane.Privacy;

public enum ConsentStatus
{
    Unknown = 0,
    Granted = 1,
    Denied = 2,
}
