/*
 * Distinguishes two directions; Horizontal, being zero, is the default.
 */
namespace Stage;

public enum Axis
{
    Horizontal,
    Vertical,
}
