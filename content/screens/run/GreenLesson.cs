using Palvane.Localization;

namespace GameContent;

/// <summary>
/// While the first rings are green, it stands in the place of how to steer what that means; and who falls short of one reads why.
/// </summary>
internal sealed class GreenLesson : Component
{
    public SteeringHint hint = null!;
    public FartherLesson farther = null!;

    protected override void FrameStep()
    {
        // It goes with the words that were read.
        if (hint.IsShown)
            hint.text.LocalizedStringKey = RingLook.AnyLeads ? "green_ring" : farther.IsNow ? "move_farther" : "move_to_steer";
    }
}
