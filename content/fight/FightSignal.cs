namespace GameContent;

/// <summary>Lights up the block button while the opponent draws back for a hit.</summary>
internal sealed class FightSignal : Component
{
    public Image light = null!;

    /// <summary>A text that is shown together with the light. Null shows no text.</summary>
    public SceneObject? hint;

    private FighterController? _opponent;

    protected override void FrameStep()
    {
        if (_opponent == null)
            _opponent = FighterController.FindPlayer()?.targetOpponent;
        light.Enabled = HitWindUp.IsVisible(_opponent);
        hint.OrNone()?.SetActive(light.Enabled);
    }
}
