using System.Globalization;

namespace GameContent;

/// <summary>Keeps the distance and its bar where they were highest: who is thrown back by what he hits has come so far all the same.</summary>
internal sealed class FarthestPoint : Component
{
    public UiText text = null!;
    public Slider bar = null!;

    private string _shown = "";
    private int _farthest;
    private float _share;

    /// <summary>After both were told where the vehicle is now.</summary>
    protected override void LateStep()
    {
        bar.Value = _share = Math.Max(_share, bar.Value);
        if (ReferenceEquals(text.Text, _shown))
            return;
        if (int.TryParse(text.Text, CultureInfo.InvariantCulture, out var now) && now >= _farthest)
            (_shown, _farthest) = (text.Text, now);
        else
            text.Text = _shown;
    }
}
