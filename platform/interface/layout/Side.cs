/*
 * Names four sides; a default value means Left, which is 0.
 */
namespace Stage;

public enum Side
{
    Left,
    Bottom,
    Top,
    Right,
}
