using Palvane.Localization;

namespace GameContent;

/// <summary>Chooses the text of the steering hint: what green rings are for, that the finger must move farther, or how to steer.</summary>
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
