namespace GameContent;

/// <summary>
/// The view of a gliding driver, from close above and behind. The next shirts to catch and the target appear higher in the frame than the
/// driver, so he doesn't hide them.
/// </summary>
internal sealed class GliderView : DriverFlightView
{
    protected override Shot Aloft { get; } = new(new(0.85f, 1.15f, -3.15f), new(-1, -1.1f, 9.5f), 68, -5);
}
