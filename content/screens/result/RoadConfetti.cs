namespace GameContent;

/// <summary>Lets confetti fall when the certificate for finishing all levels appears.</summary>
internal sealed class RoadConfetti : Component
{
    private const float RainTime = 12;

    public Window_Confetti confetti = null!;

    protected override void FrameStep()
    {
        if (!ResultScreenLoopNotif.IsShowed)
            return;
        confetti.Show(RainTime);
        Enabled = false;
    }
}
