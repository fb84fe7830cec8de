namespace Game;

/// <summary>A mini-game that does not move, for scenes that only show it.</summary>
public sealed class TattooMiniGame : MiniGameBase
{
    protected override void OnFirstFrame()
    {
    }

    protected override void FrameStep()
    {
    }
}
