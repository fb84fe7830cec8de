/*
 * Holds an on/off value that a click inverts, and switches the mark's Enabled along with it.
 */
namespace Stage;

public sealed class Toggle : Control
{
    [Copied] private bool _value;
    [Copied] private Graphic? _mark;

    public SceneEvent<bool> OnChanged = new();

    public bool Value
    {
        get => _value;
        set
        {
            // Stops a listener that writes the same value back from raising the event again.
            if (_value == value)
                return;
            _value = value;
            // Runs before the event, so listeners find value and mark in agreement.
            ShowMark();
            OnChanged.Raise(value);
        }
    }

    /// <summary>The graphic that is shown while the value is true.</summary>
    public Graphic? Mark
    {
        get => _mark.OrNone();
        set
        {
            _mark = value;
            ShowMark();
        }
    }

    private void ShowMark()
    {
        _mark.OrNone()?.Enabled = _value;
    }

    internal override void Clicked() => Value = !Value;
}
