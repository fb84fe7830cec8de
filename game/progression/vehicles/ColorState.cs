namespace UI.CarSelect;

/// <summary>Colours of pictures for a locked and an unlocked vehicle. Special vehicles have their own colours.</summary>
public sealed class ColorState
{
    public Color normalColor = Color.White;
    public Color lockedColor = new(0.75f, 0.75f, 0.75f);
    public bool useSpecialColors;
    public Color specialNormalColor = Color.White;
    public Color specialLockedColor = new(0.75f, 0.75f, 0.75f);
    public Graphic[] images = [];

    /// <param name="state">Whether the vehicle is unlocked.</param>
    public void SetColor(bool state, bool itsSpecial)
    {
        if (useSpecialColors && itsSpecial)
            SetColor(state ? specialNormalColor : specialLockedColor);
        else
            SetColor(state ? normalColor : lockedColor);
    }

    public void SetColor(Color color)
    {
        foreach (var image in images)
            image.Color = color;
    }
}
