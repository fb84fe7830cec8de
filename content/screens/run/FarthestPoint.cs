using System.Globalization;

namespace GameContent;

/// <summary>
/// Keeps the distance and its bar where they were highest, and has the result tell the same: who is thrown back by what he
/// hits has come so far all the same. Metres are paid as far as he lies.
/// </summary>
internal sealed class FarthestPoint : Component
{
    public UiText text = null!;
    public Slider bar = null!;

    private string _shown = "";
    private int _farthest;
    private float _share;

    /// <summary>After all were told where the vehicle is now.</summary>
    protected override void LateStep()
    {
        bar.Value = _share = Math.Max(_share, bar.Value);
        if (!ReferenceEquals(text.Text, _shown))
        {
            if (int.TryParse(text.Text, CultureInfo.InvariantCulture, out var now) && now >= _farthest)
            {
                _shown = text.Text;
                _farthest = now;
            }
            else
                text.Text = _shown;
        }
        if (ResultScreenManager.Instance is { } result)
            result.totalDistance = Math.Max(result.totalDistance, _farthest);
    }
}
