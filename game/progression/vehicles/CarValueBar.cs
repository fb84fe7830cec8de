using System.Globalization;

namespace UI.CarSelect;

/// <summary>Shows one property of a vehicle as a bar on the screen.</summary>
public sealed class CarValueBar : Component
{
    // The values at which the bar is empty and full.
    public float minProgressBarValue;
    public float maxProgressBarValue = 1;
    public Image[] progressBar = [];
    public UiText[] progressText = [];
    public ColorState[] coloredImages = [];

    public void RefreshBar(float progress)
    {
        var value = Maths.Lerp(minProgressBarValue, maxProgressBarValue, Maths.Clamp01(progress));
        foreach (var bar in progressBar)
            bar.FillAmount = value;
        foreach (var text in progressText)
            text.Text = value.ToString("P", CultureInfo.CurrentCulture);
    }

    /// <param name="state">Whether the vehicle is unlocked.</param>
    public void RefreshState(bool state, bool itsSpecial)
    {
        foreach (var colors in coloredImages)
            colors.SetColor(state, itsSpecial);
    }
}
