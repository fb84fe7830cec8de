using System.Globalization;
using Utils.Localizations;

namespace GameContent;

/// <summary>Tells by how much a flight was too low: it is less with every upgrade, while the wall ends all runs at the same place.</summary>
internal sealed class MissedBy : Component
{
    public UiText title = null!;

    protected override void OnCreated() => ResultScreenManager.OnResultPageShowEvent += Tell;

    protected override void OnDestroyed() => ResultScreenManager.OnResultPageShowEvent -= Tell;

    private void Tell(bool won)
    {
        if (!won && Search.First<EnoughBoost>() is { TooLow: >= 1 } target)
            StartRoutine(Tell((int)target.TooLow));
    }

    /// <summary>The page writes its own title first.</summary>
    private IEnumerator Tell(int metres)
    {
        yield return null;
        title.Text = LocalizeString.GetStringFormat("too_low", "{0} m TOO LOW", metres.ToString(CultureInfo.InvariantCulture));
    }
}
