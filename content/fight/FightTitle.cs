using Palvane.Localization;

namespace GameContent;

/// <summary>
/// The title of the result screen, which says who won. After a lost fight it waits until the player's fighter lies on the floor of the
/// ring.
/// </summary>
internal sealed class FightTitle : Component
{
    /// <summary>Delay of the title after a lost fight, in seconds.</summary>
    private const double TitleDelay = 1.2;

    public Label title = null!;

    private double _shownAt;

    protected override void OnEnabled()
    {
        title.LocalizedStringKey = GameManager.win ? "knock_out" : "knocked_out";
        _shownAt = Time.RealNow;
        title.Enabled = GameManager.win;
    }

    protected override void FrameStep() => title.Enabled |= Time.RealNow - _shownAt > TitleDelay;
}
