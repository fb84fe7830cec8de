namespace GameContent;

/// <summary>
/// Lights up a button when it is time to use it: the block button while the opponent draws back for a hit, the punch button while he
/// staggers.
/// </summary>
internal sealed class FightSignal : Component
{
    public bool isToBlock;
    public Image light = null!;

    /// <summary>A text that is shown together with the light. Null shows no text.</summary>
    public SceneObject? hint;

    private FighterController? _opponent;

    protected override void FrameStep()
    {
        if (_opponent == null)
            _opponent = FighterController.FindPlayer()?.targetOpponent;
        light.Enabled = isToBlock ? HitWindUp.IsVisible(_opponent) : _opponent.OrNone()?.Get<ReelingOpponent>() is { IsOpen: true };
        hint.OrNone()?.SetActive(light.Enabled);
    }
}
