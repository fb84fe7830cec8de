namespace GameContent;

/// <summary>Nobody stands still before the fight: a fighter who has nothing to do goes on bouncing.</summary>
internal sealed class WaitingFighters : Component
{
    private readonly List<FighterController> _fighters = [];

    protected override void OnFirstFrame() => Search.All(_fighters);

    protected override void FrameStep()
    {
        if (GameManager.wasInGameplay)
        {
            Enabled = false;
            return;
        }
        foreach (var fighter in _fighters)
            if (fighter is { state: FighterController.State.idle, anim.IsPlaying: false })
                fighter.DoIdle();
    }
}
