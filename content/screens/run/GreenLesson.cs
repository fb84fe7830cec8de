using Palvane.Localization;

namespace GameContent;

/// <summary>Explains the first green rings. This text replaces the steering lesson. Players who don't reach a ring are told why.</summary>
internal sealed class GreenLesson : Component
{
    public SteeringHint hint = null!;
    public FartherLesson farther = null!;

    protected override void FrameStep()
    {
        // Change the text only while the hint is shown. Otherwise the text would change while the hint disappears.
        if (hint.IsShown)
            hint.text.LocalizedStringKey = RingLook.AnyLeads ? "green_ring" : farther.IsNow ? "move_farther" : "move_to_steer";
    }
}
