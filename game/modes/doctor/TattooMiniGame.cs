namespace Game;

/// <summary>Stands still: a picture of the game for scenes that only show it.</summary>
public sealed class TattooMiniGame : MiniGameBase
{
    protected override void OnFirstFrame()
    {
    }

    protected override void FrameStep()
    {
    }
}
