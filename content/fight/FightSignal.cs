namespace GameContent;

/// <summary>Lights a button up in the moment for it: to block while the opponent draws back, to strike while he reels.</summary>
internal sealed class FightSignal : Component
{
    public bool isToBlock;
    public Image light = null!;

    /// <summary>Says so, too.</summary>
    public SceneObject? hint;

    private FighterController? _opponent;

    protected override void FrameStep()
    {
        if (_opponent == null)
            _opponent = FighterController.FindPlayer()?.targetOpponent;
        light.Enabled = isToBlock ? DrawingBack.IsSeen(_opponent) : _opponent.OrNone()?.Get<Riposte>() is { IsOpen: true };
        hint.OrNone()?.SetActive(light.Enabled);
    }
}
