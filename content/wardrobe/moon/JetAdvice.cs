using Palvane.Localization;

namespace GameContent;

/// <summary>Tells who came too low what lifts him: his jets, as long as he had fuel for them.</summary>
internal sealed class JetAdvice : Component
{
    public Label text = null!;

    protected override void OnEnabled() =>
        text.LocalizedStringKey = Search.First<Jets>() is { HasSpared: true } ? "hold_longer" : "speed_lifts";
}
