/*
 * Tells whether a text may be wrapped; NotAllowed is the default value.
 */
namespace Palvane.Localization;

public enum WrapMode
{
    NotAllowed,
    Allowed,
}
