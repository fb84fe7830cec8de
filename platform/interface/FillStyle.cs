/*
 * Selects whether Image.DrawFilled cuts a partial fill along an axis or as a sector.
 */
namespace Stage;

public enum FillStyle
{
    Horizontal,
    Vertical,
    Round,
}
