namespace Stage;

/// <summary>Base class of everything visible that fills an element's rectangle.</summary>
public abstract class Graphic : Component
{
    /// <summary>The alpha is multiplied by those of all parent groups. Alpha 0 draws nothing but still takes the pointer.</summary>
    public Color Color = Color.White;

    /// <summary>If false, presses go through to whatever lies behind.</summary>
    public bool TakesPointer = true;

    /// <summary>The width that the element requests from a layout. Negative if it has no preferred width.</summary>
    public virtual float PreferredWidth => -1;

    public virtual float PreferredHeight => -1;

    /// <summary>Called before a layout reads the preferred width.</summary>
    protected virtual void HorizontalLayoutInput()
    {
    }

    /// <summary>Called when the width is set, before a layout reads the preferred height.</summary>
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

    /// <summary>Writes the quads of this graphic. The rectangle is relative to the pivot, as the painter expects.</summary>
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
