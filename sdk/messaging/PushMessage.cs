/*
 * Shape of a push message's JSON; a null data field makes the message unreadable.
 */
namespace Palvane.Firebase;

internal sealed class PushMessage
{
    public Dictionary<string, object?>? data;
}
