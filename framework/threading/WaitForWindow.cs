using System.Collections;

namespace Palvane.Engine;

/// <summary>Lets a coroutine wait until a window has appeared or disappeared. Without a window, it does not wait.</summary>
public abstract class WaitForWindow(IWindow? window) : IEnumerator
{
    object? IEnumerator.Current => null;

    public bool MoveNext() =>
        window is not null && !IsDone(window) && (IsUnderWay(window) || (Core.UI is { } service && IsQueued(service, window)));

    void IEnumerator.Reset() => throw new NotSupportedException();

    protected abstract bool IsDone(IWindow window);

    protected abstract bool IsUnderWay(IWindow window);

    protected abstract bool IsQueued(IUIService service, IWindow window);
}
