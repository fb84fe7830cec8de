using Palvane.Localization;

namespace GameContent;

/// <summary>
/// Advice for an astronaut who was too low for the target: hold the jets longer, or buy speed if the jets burned all
/// the time.
/// </summary>
internal sealed class JetAdvice : Component
{
    public Label text = null!;

    protected override void OnEnabled() =>
        text.LocalizedStringKey = Search.First<Jets>() is { HasRested: true } ? "hold_longer" : "speed_lifts";
}
