/*
 * Names the screen corners; TesterGUI uses the values 0 to 3 as indexes into its Codes, so both
 * orders must match.
 */
namespace Zentrik.HyperCasual;

public enum ScreenCorner
{
    TopLeft = 0,
    BottomLeft = 1,
    TopRight = 2,
    BottomRight = 3,
    None = 4,
}
