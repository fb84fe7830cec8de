namespace Stage;

/// <summary>Base class of everything visible that fills an element's rectangle.</summary>
public abstract class Graphic : Component
{
    /// <summary>The colour of the element. If its alpha is 0, the element is invisible but can still be pressed.</summary>
    public Color Color = Color.White;

    /// <summary>If false, presses go through the element to what lies behind it.</summary>
    public bool TakesPointer = true;

    /// <summary>The width that the element's content needs, used by layouts. Negative if any width is fine.</summary>
    public virtual float PreferredWidth => -1;

    public virtual float PreferredHeight => -1;

    /// <summary>Called before a layout reads the preferred width.</summary>
    protected virtual void HorizontalLayoutInput()
    {
    }

    /// <summary>Called before a layout reads the preferred height. The width is already known then.</summary>
    protected virtual void VerticalLayoutInput()
    {
    }

    /// <summary>Call this when the preferred size has changed, so that the surrounding layouts are updated.</summary>
    protected void MarkLayoutChanged()
    {
        if (Owner?.Transform is RectTransform rect && (rect.Fitter is not null || rect.ParentRef is RectTransform { Group: not null }))
            Layout.Mark(rect);
    }

    internal void CallLayoutInput(Axis axis)
    {
        if (axis == Axis.Horizontal)
            HorizontalLayoutInput();
        else
            VerticalLayoutInput();
    }

    /// <summary>Draws the element. The rectangle is relative to the element's pivot.</summary>
    internal abstract void Draw(Painter painter, Rect rect);

    internal override void Attached()
    {
        if (Transform is RectTransform rect)
            rect.Graphic ??= this;
    }

    internal override void Removed()
    {
        if (Transform is RectTransform rect && ReferenceEquals(rect.Graphic, this))
            rect.Graphic = Owner.Get<Graphic>();
    }
}
