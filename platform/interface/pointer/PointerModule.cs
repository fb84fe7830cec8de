namespace Stage;

/// <summary>Enables input for all elements. Disabling it ends held presses without a click.</summary>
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
