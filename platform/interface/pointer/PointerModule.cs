namespace Stage;

/// <summary>
/// Interface elements react to presses only while this component is enabled. If it is disabled while an element is pressed, the press does
/// not become a click.
/// </summary>
public sealed class PointerModule : Component
{
    internal static PointerModule? Current;

    internal override void Entered() => Current = this;

    internal override void Left()
    {
        if (!ReferenceEquals(Current, this))
            return;
        Current = null;
        Pointers.ReleaseElements();
    }
}
