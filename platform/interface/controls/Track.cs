namespace Stage;

/// <summary>Base class of sliders and scroll bars: the value depends on where along the control the player presses.</summary>
public abstract class Track : Control
{
    [Copied] private float _value;
    [Copied] private RectTransform? _handle;
    [Copied] private Image? _fill;
    [Copied] private Axis _axis;

    public SceneEvent<float> OnChanged = new();

    private protected virtual float Lowest => 0;

    private protected virtual float Highest => 1;

    public Axis Axis
    {
        get => _axis;
        set
        {
            _axis = value;
            Show();
        }
    }

    /// <summary>The current value. New values are limited to the control's range. The event is raised only if the value changes.</summary>
    public float Value
    {
        get => _value;
        set
        {
            value = Maths.Clamp(value, Lowest, Highest);
            if (_value == value || float.IsNaN(value))
                return;
            _value = value;
            Show();
            OnChanged.Raise(value);
        }
    }

    /// <summary>The handle that shows the value. It moves along the rectangle of its parent.</summary>
    public RectTransform? Handle
    {
        get => _handle.OrNone();
        set
        {
            _handle = value;
            Show();
        }
    }

    /// <summary>An image that is filled according to the value.</summary>
    public Image? Fill
    {
        get => _fill.OrNone();
        set
        {
            _fill = value;
            Show();
        }
    }

    /// <summary>Raises the event with the current value, even if the value has not changed.</summary>
    public void Notify() => OnChanged.Raise(_value);

    private protected void LimitsChanged()
    {
        Value = _value;
        Show();
    }

    private void Show()
    {
        var part = Maths.InverseLerp(Lowest, Highest, _value);
        if (_handle != null)
        {
            var low = _handle.AnchorMin;
            var high = _handle.AnchorMax;
            if (_axis == Axis.Horizontal)
                low.X = high.X = part;
            else
                low.Y = high.Y = part;
            _handle.AnchorMin = low;
            _handle.AnchorMax = high;
        }
        _fill.OrNone()?.FillAmount = part;
    }

    internal override bool Drags => true;

    internal override void Pressed(Vector2 point) => Dragged(point);

    internal override void Dragged(Vector2 point)
    {
        // The value is measured along the rectangle in which the handle moves, or along the whole control if there is no handle.
        var track = (_handle.OrNone()?.ParentRef) as RectTransform ?? Transform as RectTransform;
        if (track is null || !track.TryFromScreen(point, out var local))
            return;
        var rect = track.Area;
        var part = _axis == Axis.Horizontal
            ? Maths.InverseLerp(rect.X, rect.Right, local.X)
            : Maths.InverseLerp(rect.Y, rect.Top, local.Y);
        Value = Lowest + (Highest - Lowest) * part;
    }
}
