/*
 * Asks the window to hide as soon as the object is created, then waits while it is hiding or in
 * the hide queue.
 */
namespace Palvane.Engine;

/// <summary>Hides a window and waits until it is gone.</summary>
public class WaitForWindowHide : WaitForWindow
{
    public WaitForWindowHide(IWindow? window)
        : base(window) => window?.Hide(true, null, null);

    /// <summary>
    /// If there is no UI service or no such window, the wait ends at once.
    /// </summary>
    public WaitForWindowHide(string windowKey)
        : this(Core.UI?.GetWindow(windowKey))
    {
    }

    protected override bool IsDone(IWindow window) => window.IsHidden;

    protected override bool IsUnderWay(IWindow window) => window.IsHiding;

    protected override bool IsQueued(IUIService service, IWindow window) => service.IsInHideQueue(window);
}
