/*
 * Stores two switches that Layout reads through Fits whenever it works out an element's size.
 * Setters only mark the element, so the new size appears with a later layout pass.
 */
namespace Stage;

/// <summary>Makes the element as large as its content needs: the children in its layout group, or its text.</summary>
public sealed class ContentSizeFitter : Component
{
    [Copied] private bool _fitWidth;
    [Copied] private bool _fitHeight;

    public bool FitWidth
    {
        get => _fitWidth;
        set
        {
            _fitWidth = value;
            Mark();
        }
    }

    public bool FitHeight
    {
        get => _fitHeight;
        set
        {
            _fitHeight = value;
            Mark();
        }
    }

    internal bool Fits(Axis axis) => Enabled && !Gone && (axis == Axis.Horizontal ? _fitWidth : _fitHeight);

    private void Mark()
    {
        if (Transform is RectTransform rect)
            Layout.Mark(rect);
    }

    internal override void Attached()
    {
        if (Transform is RectTransform rect)
            rect.Fitter = this;
    }

    /// <summary>
    /// Catches up on changes made while inactive, since Layout.Mark ignores inactive elements.
    /// </summary>
    internal override void Entered() => Mark();

    internal override void Removed()
    {
        // Leaves the field alone if another fitter has since taken it over.
        if (Transform is RectTransform rect && ReferenceEquals(rect.Fitter, this))
            rect.Fitter = null;
    }
}
