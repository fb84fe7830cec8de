namespace GameContent;

/// <summary>Lights up while the opponent draws back: whoever blocks then loses little.</summary>
internal sealed class BlockSignal : Component
{
    public Image light = null!;

    /// <summary>Says so, too.</summary>
    public SceneObject? hint;

    private FighterController? _opponent;

    protected override void FrameStep()
    {
        if (_opponent == null)
            _opponent = FighterController.FindPlayer()?.targetOpponent;
        light.Enabled = DrawingBack.IsSeen(_opponent);
        hint.OrNone()?.SetActive(light.Enabled);
    }
}
