namespace Stage;

/// <summary>Arranges its children in a row or column, in sibling order. Inactive children take up no space.</summary>
public sealed class LayoutGroup : Component
{
    [Copied] private Axis _direction;
    [Copied] private Padding _padding;
    [Copied] private float _spacing;
    [Copied] private Alignment _alignment;
    [Copied] private ChildSize _childWidth;
    [Copied] private ChildSize _childHeight;
    private Vector2 _preferred;

    /// <summary>Whether the children form a row (horizontal) or a column from top to bottom (vertical).</summary>
    public Axis Direction
    {
        get => _direction;
        set => Set(ref _direction, value);
    }

    public Padding Padding
    {
        get => _padding;
        set => Set(ref _padding, value);
    }

    public float Spacing
    {
        get => _spacing;
        set => Set(ref _spacing, value);
    }

    public Alignment Alignment
    {
        get => _alignment;
        set => Set(ref _alignment, value);
    }

    public ChildSize ChildWidth
    {
        get => _childWidth;
        set => Set(ref _childWidth, value);
    }

    public ChildSize ChildHeight
    {
        get => _childHeight;
        set => Set(ref _childHeight, value);
    }

    private void Set<T>(ref T field, T value) where T : struct
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        Mark();
    }

    // Whether this group arranges its children. It does so even before its method OnCreated was called, because other components may need
    // the layout then.
    internal bool Acts => Enabled && !Gone;

    internal float Preferred(Axis axis) => axis == Axis.Horizontal ? _preferred.X : _preferred.Y;

    private ChildSize SizeOf(Axis axis) => axis == Axis.Horizontal ? _childWidth : _childHeight;

    private static bool Counts(Transform child) => child is RectTransform && child.Owner.ActiveSelf;

    private static float Wish(RectTransform child, Axis axis, ChildSize size)
    {
        if (size == ChildSize.Keep)
            return Layout.Own(child, axis);
        var preferred = Layout.Preferred(child, axis);
        // With ChildSize.Share, the child's current size comes from this group and doesn't tell how much room the child needs.
        return preferred >= 0 ? preferred : size == ChildSize.Share ? 0 : Layout.Own(child, axis);
    }

    internal void Measure(RectTransform rect, Axis axis)
    {
        var along = axis == _direction;
        var size = SizeOf(axis);
        float total = 0;
        var count = 0;
        foreach (var child in rect.Kids)
        {
            if (!Counts(child))
                continue;
            var wish = Wish((RectTransform)child, axis, size);
            total = along ? total + wish : Math.Max(total, wish);
            count++;
        }
        if (along && count > 1)
            total += _spacing * (count - 1);
        total += _padding.Along(axis);
        if (axis == Axis.Horizontal)
            _preferred.X = total;
        else
            _preferred.Y = total;
    }

    internal void Arrange(RectTransform rect, Axis axis)
    {
        var along = axis == _direction;
        var size = SizeOf(axis);
        var room = Layout.SizeOf(rect, axis) - _padding.Along(axis);
        var count = 0;
        foreach (var child in rect.Kids)
            if (Counts(child))
                count++;
        if (count == 0)
            return;
        var gaps = along ? _spacing * (count - 1) : 0;
        var share = along ? Math.Max(0, room - gaps) / count : Math.Max(0, room);
        var fraction = _alignment.Fraction();
        var used = along ? Layout.SizeOfAll(rect, axis, size, share) + gaps : 0;

        // Positions are measured from the left in a row, and from the top in a column.
        var at = axis == Axis.Horizontal
            ? _padding.Left + (room - used) * fraction.X
            : _padding.Top + (room - used) * (1 - fraction.Y);
        // Loops by index, because elements that are notified of a new size may change the children.
        for (var i = 0; i < rect.Kids.Count; i++)
        {
            if (!Counts(rect.Kids[i]))
                continue;
            var child = (RectTransform)rect.Kids[i];
            var length = Layout.Given(child, axis, size, share);
            if (size != ChildSize.Keep)
                child.SetSize(axis, length);
            var from = along ? at : axis == Axis.Horizontal
                ? _padding.Left + (room - length) * fraction.X
                : _padding.Top + (room - length) * (1 - fraction.Y);
            Place(rect, child, axis, from, length);
            at += length + _spacing;
        }
    }

    private static void Place(RectTransform rect, RectTransform child, Axis axis, float from, float length)
    {
        var place = child.LocalPosition;
        if (axis == Axis.Horizontal)
            place.X = from + child.Pivot.X * length - rect.Pivot.X * rect.Width;
        else
            place.Y = (1 - rect.Pivot.Y) * rect.Height - from - (1 - child.Pivot.Y) * length;
        if (place != child.LocalPosition)
            child.LocalPosition = place;
    }

    private void Mark()
    {
        if (Transform is RectTransform rect)
            Layout.Mark(rect);
    }

    internal override void Attached()
    {
        if (Transform is RectTransform rect)
            rect.Group = this;
    }

    internal override void Entered() => Mark();

    internal override void Removed()
    {
        if (Transform is RectTransform rect && ReferenceEquals(rect.Group, this))
            rect.Group = null;
    }
}
