/*
 * Asks the window to show as soon as the object is created, then waits while it is showing or in
 * the show queue.
 */
namespace Palvane.Engine;

/// <summary>Shows a window and waits until it is visible.</summary>
public class WaitForWindowShow : WaitForWindow
{
    public WaitForWindowShow(IWindow? window)
        : base(window) => window?.Show(true, null, null);

    /// <summary>
    /// If there is no UI service or no such window, the wait ends at the first step.
    /// </summary>
    public WaitForWindowShow(string windowKey)
        : this(Core.UI?.GetWindow(windowKey))
    {
    }

    protected override bool IsDone(IWindow window) => window.IsVisible;

    protected override bool IsUnderWay(IWindow window) => window.IsShowing;

    protected override bool IsQueued(IUIService service, IWindow window) => service.IsInShowQueue(window);
}
