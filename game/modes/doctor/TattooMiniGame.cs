namespace Game;

/// <summary>A mini-game that can't be played, for scenes that only show it.</summary>
public sealed class TattooMiniGame : MiniGameBase
{
    protected override void OnFirstFrame()
    {
    }

    protected override void FrameStep()
    {
    }
}
