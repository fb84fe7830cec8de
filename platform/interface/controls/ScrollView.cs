namespace Stage;

/// <summary>A scrollable list, which shows a part of a longer column. Nothing outside its rectangle is drawn or can be pressed.</summary>
public sealed class ScrollView : Component
{
    internal static readonly List<ScrollView> Shown = [];

    [Copied] private RectTransform? _content;

    /// <summary>The scrolled column. It is anchored to the upper edge, so its anchored y is the scroll distance.</summary>
    public RectTransform? Content
    {
        get => _content.OrNone();
        set
        {
            _content = value;
            if (value is null)
                return;
            value.AnchorMin = value.AnchorMin with { Y = 1 };
            value.AnchorMax = value.AnchorMax with { Y = 1 };
            value.Pivot = value.Pivot with { Y = 1 };
        }
    }

    /// <summary>Scroll position: 1 is the top of the content, 0 the bottom.</summary>
    public float VerticalPosition
    {
        get
        {
            var room = Room;
            return room <= 0 ? 1 : 1 - _content!.AnchoredPosition.Y / room;
        }
        set
        {
            if (_content == null)
                return;
            Layout.Now(_content);
            // Scrolls to the top if the value is not a number. This happens when callers divide 0 by 0, for example in a list with a
            // single entry.
            ScrollTo(float.IsNaN(value) ? 0 : (1 - Maths.Clamp01(value)) * Room);
        }
    }

    /// <summary>The largest distance by which the content can be scrolled.</summary>
    private float Room =>
        _content != null && Transform is RectTransform view ? Math.Max(0, _content.Height - view.Height) : 0;

    internal void ScrollTo(float distance)
    {
        if (_content != null)
            _content.AnchoredPosition = _content.AnchoredPosition with { Y = Maths.Clamp(distance, 0, Room) };
    }

    internal float Distance => _content.OrNone()?.AnchoredPosition.Y ?? 0;

    /// <summary>Keeps the position within the content, which may have become shorter.</summary>
    internal void HoldInside()
    {
        if (Distance < 0 || Distance > Room)
            ScrollTo(Distance);
    }

    internal override void Attached()
    {
        if (Transform is RectTransform rect)
            rect.Scroll = this;
    }

    internal override void Entered() => Shown.Add(this);

    internal override void Left() => Shown.Remove(this);

    internal override void Removed()
    {
        if (Transform is RectTransform rect && ReferenceEquals(rect.Scroll, this))
            rect.Scroll = null;
    }
}
