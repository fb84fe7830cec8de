using Palvane.Localization;

namespace GameContent;

/// <summary>Says who lies there. The page comes at once for who has lost: its word waits until he is seen to lie.</summary>
internal sealed class FightTitle : Component
{
    /// <summary>Seconds.</summary>
    private const double Fall = 1.2;

    public Label title = null!;

    private double _since;

    protected override void OnEnabled()
    {
        title.LocalizedStringKey = GameManager.win ? "knock_out" : "knocked_out";
        _since = Time.RealNow;
        title.Enabled = GameManager.win;
    }

    protected override void FrameStep() => title.Enabled |= Time.RealNow - _since > Fall;
}
