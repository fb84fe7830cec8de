namespace GameContent;

/// <summary>Lets it rain confetti when somebody is congratulated for the whole road.</summary>
internal sealed class RoadConfetti : Component
{
    private const float Seconds = 12;

    public Window_Confetti confetti = null!;

    protected override void FrameStep()
    {
        if (!ResultScreenLoopNotif.IsShowed)
            return;
        confetti.Show(Seconds);
        Enabled = false;
    }
}
