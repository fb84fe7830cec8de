namespace Palvane.CrossPromo;

/// <summary>Fills its parent, except for the areas behind a notch or rounded corners of the screen.</summary>
public class SafeArea : DocumentElement
{
    public SafeArea(LayoutDocument document)
        : base()
    {
        Grow = 1;
        Shrink = 1;
        TakesPointer = false;
        GeometryChanged += _ => Fit(document);
    }

    private void Fit(LayoutDocument document)
    {
        TakesPointer = false;
        var safe = Screen.SafeArea;
        var near = document.ScreenToPanel(new Vector2(safe.X, safe.Top));
        var far = document.ScreenToPanel(new Vector2(Screen.Width - safe.Right, Screen.Height - safe.Y));
        Margin = new Padding(near.X, far.X, near.Y, far.Y);
    }
}
