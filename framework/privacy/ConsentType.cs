/*
 * Names the kinds of consent as flags, so All is 1 | 2 = 3.
 */
namespace Palvane.Privacy;

[Flags]
public enum ConsentType
{
    None = 0,
    Legal = 1,
    AdvertisingIdentifier = 2,
    All = 3,
}
