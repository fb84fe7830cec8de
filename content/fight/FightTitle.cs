using Palvane.Localization;

namespace GameContent;

internal sealed class FightTitle : Component
{
    public Label title = null!;

    protected override void OnEnabled() => title.LocalizedStringKey = GameManager.win ? "knock_out" : "knocked_out";
}
