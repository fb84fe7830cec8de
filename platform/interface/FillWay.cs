/*
 * Lists the same three choices as FillStyle in the same order, so their numeric values match.
 */
namespace Stage;

public enum FillWay
{
    Horizontal,
    Vertical,
    Round,
}
