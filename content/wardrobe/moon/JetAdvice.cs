using Palvane.Localization;

namespace GameContent;

/// <summary>Tells an astronaut who came too low what lifts him: his jets, or more speed if they have burnt all the time.</summary>
internal sealed class JetAdvice : Component
{
    public Label text = null!;

    protected override void OnEnabled() =>
        text.LocalizedStringKey = Search.First<Jets>() is { HasRested: true } ? "hold_longer" : "speed_lifts";
}
