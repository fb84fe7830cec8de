namespace GameContent;

/// <summary>Who is new is offered neither upgrades nor a choice yet: the prompt and the vehicle come down into their place.</summary>
internal sealed class RoomForUpgrades : Component
{
    private const float Way = 215;

    /// <summary>The same for the vehicle, as a share of the picture's height.</summary>
    private const float Vehicle = 0.085f;

    public GuiRectAnim prompt = null!;
    public CarParameterManager upgrades = null!;

    private bool _isFree;

    /// <summary>On the first try of a level, what he is struck with stands there.</summary>
    private bool HasChoice => Get<PreGameplayBoard>() is { preGameplayButtonsGuiAnims: [{ show: true }, ..] };

    protected override void FrameStep()
    {
        if (BoardManager.Instance?.CurrentBoardIs(Board.playMenu) != true || upgrades.engineUpgradeButton.OrNone()?.Get<GuiRectAnim>() is not { } card || (card.show || HasChoice) != _isFree)
            return;
        _isFree = !_isFree;
        prompt.EditPositions(new Vector3(0, _isFree ? -Way : Way, 0));
        CameraMove.Instance?.Get<Closeups>()?.free = _isFree ? Vehicle : 0;
    }
}
