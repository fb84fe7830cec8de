using Palvane.Localization;

namespace GameContent;

/// <summary>While the first rings are green, it stands in the place of how to steer what that means; and who falls short of one reads why.</summary>
internal sealed class GreenLesson : Component
{
    public Label text = null!;
    public FartherLesson farther = null!;

    protected override void FrameStep() => text.LocalizedStringKey = RingLook.AnyLeads ? "green_ring" : farther.IsNow ? "move_farther" : "move_to_steer";
}
