/*
 * Grades how well a tap was timed.
 */
namespace GameContent;

internal enum TapTiming
{
    /// <summary>
    /// Also announced for hasty taps, where Judge returns null.
    /// </summary>
    Early,
    Late,
    Great,
    Perfect,
}
