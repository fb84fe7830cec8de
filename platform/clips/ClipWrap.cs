/*
 * Selects whether ClipState.PoseTime repeats the time or clamps it.
 */
namespace Stage;

public enum ClipWrap
{
    Once,
    Loop,
}
