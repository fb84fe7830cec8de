namespace GameContent;

/// <summary>
/// New players have no upgrades and no choice yet. Their prompt, vehicle and menu buttons move down into the free place.
/// </summary>
internal sealed class RoomForUpgrades : Component
{
    /// <summary>Pixels by which the prompt moves down.</summary>
    private const float PromptDrop = 127;

    /// <summary>Pixels by which the prompt moves down where the menu buttons are in a row below it.</summary>
    private const float PromptDropAboveRow = 200;

    /// <summary>Pixels by which the row of menu buttons moves down.</summary>
    private const float RowDrop = UpgradeCards.Height + MenuButtonsLayout.Gap;

    /// <summary>Pixels by which the prompt moves down where a hand points from below it.</summary>
    private const float PromptDropAboveHand = -18;

    private const float PromptDropAboveHandAndRow = 134;

    /// <summary>Share of the frame's height by which the vehicle moves down for each pixel.</summary>
    private const float VehicleDropByPixel = 0.0004f;

    public GuiRectAnim prompt = null!;
    public MenuButtonsLayout menuButtons = null!;
    public CarParameterManager upgrades = null!;

    private SimpleTutorial? _lesson;
    private float _drop;

    /// <summary>At the first try of a level the choice of how to start stands in the place of the upgrades.</summary>
    private bool HasChoice => Get<PreGameplayBoard>() is { preGameplayButtonsGuiAnims: [{ show: true }, ..] };

    private bool HasHand => _lesson.OrNone()?.firstAttemptTutorial is [{ show: true }, ..];

    protected override void OnFirstFrame() => _lesson = Search.First<SimpleTutorial>();

    protected override void FrameStep()
    {
        if (
            GameManager.inGameplay
            || BoardManager.Instance?.CurrentBoardIs(Board.playMenu) != true
            || upgrades.engineUpgradeButton.OrNone()?.Get<GuiRectAnim>() is not { } card
        )
            return;
        var drop = card.show || HasChoice ? 0 : (HasHand, menuButtons.isRow) switch
        {
            (true, true) => PromptDropAboveHandAndRow,
            (true, false) => PromptDropAboveHand,
            (false, true) => PromptDropAboveRow,
            _ => PromptDrop,
        };
        if (drop == _drop)
            return;
        prompt.EditPositions(new Vector3(0, _drop - drop, 0));
        if (menuButtons.isRow && drop == 0 != (_drop == 0))
            menuButtons.Transform.Move(new Vector3(0, drop == 0 ? RowDrop : -RowDrop, 0));
        _drop = drop;
        CameraMove.Instance?.Get<Closeups>()?.free = drop * VehicleDropByPixel;
    }
}
