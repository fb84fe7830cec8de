/*
 * Recolours the text on its own object; the text is looked up on first use, and its colour at that
 * moment is what a revert restores.
 */
namespace Game;

/// <summary>Changes a text's colour and can restore the original one.</summary>
public sealed class TextColorChanger : Component
{
    public List<Color> newColors = [Color.White];

    private UiText? text;
    private Color defColor;

    private UiText? Target()
    {
        if (text == null && Get<UiText>() is { } found)
        {
            text = found;
            defColor = found.Color;
        }
        return text.OrNone();
    }

    public void SetNewColor() => SetNewColor(0);

    public void SetNewColor(int index)
    {
        // An index outside the list is clamped: with two colours, index 5 picks the second one.
        if (Target() is { } target)
            target.Color = newColors.Count == 0 ? Color.White : newColors[Maths.Clamp(index, 0, newColors.Count - 1)];
    }

    public void RevertDefColor()
    {
        if (Target() is { } target)
            target.Color = defColor;
    }
}
