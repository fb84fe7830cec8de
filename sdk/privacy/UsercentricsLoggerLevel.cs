/*
 * Numbers the logger levels for UsercentricsConfigNode, where an unset level is None.
 */
namespace Palvane.Privacy;

public enum UsercentricsLoggerLevel
{
    None = 0,
    Error = 1,
    Warning = 2,
    Debug = 3,
}
