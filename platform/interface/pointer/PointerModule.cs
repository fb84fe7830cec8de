namespace Stage;

/// <summary>The switch of all element input. Switching it off ends held presses without a click.</summary>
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
