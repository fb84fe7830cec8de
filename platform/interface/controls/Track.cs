namespace Stage;

/// <summary>A control whose value is a position along its rectangle.</summary>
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

    /// <summary>The value, limited to its range. The event is raised only when it changes.</summary>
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

    /// <summary>The handle, which moves along its parent with the value.</summary>
    public RectTransform? Handle
    {
        get => _handle.OrNone();
        set
        {
            _handle = value;
            Show();
        }
    }

    /// <summary>A filled image that grows with the value.</summary>
    public Image? Fill
    {
        get => _fill.OrNone();
        set
        {
            _fill = value;
            Show();
        }
    }

    /// <summary>Raises the event again with the same value.</summary>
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
        // The range is the handle's own track, or the whole control if it has none.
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
