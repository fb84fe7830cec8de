using Palvane.Localization;

namespace GameContent;

/// <summary>While the first rings are green, it stands in the place of how to steer what that means.</summary>
internal sealed class GreenLesson : Component
{
    public Label text = null!;

    protected override void FrameStep() => text.LocalizedStringKey = RingLook.AnyLeads ? "green_ring" : "move_to_steer";
}
