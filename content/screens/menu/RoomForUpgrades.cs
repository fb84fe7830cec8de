namespace GameContent;

/// <summary>
/// While a new player has no upgrades yet, moves the prompt, the vehicle and the menu buttons down into the empty space of the upgrade
/// cards.
/// </summary>
internal sealed class RoomForUpgrades : Component
{
    /// <summary>How far the prompt moves down, in pixels.</summary>
    private const float PromptDrop = 127;

    /// <summary>How far the prompt moves down if the menu buttons are in a row below it, in pixels.</summary>
    private const float PromptDropAboveRow = 200;

    /// <summary>How far the row of menu buttons moves down, in pixels.</summary>
    private const float RowDrop = UpgradeCards.Height + MenuButtonsLayout.Gap;

    /// <summary>
    /// If a hand points up from below the prompt, the prompt moves by this distance, in pixels. Negative, because it moves up.
    /// </summary>
    private const float PromptDropAboveHand = -18;

    private const float PromptDropAboveHandAndRow = 134;

    /// <summary>How far the vehicle moves down for each pixel that the prompt moves down, as a fraction of the frame's height.</summary>
    private const float VehicleDropByPixel = 0.0004f;

    public GuiRectAnim prompt = null!;
    public MenuButtonsLayout menuButtons = null!;
    public CarParameterManager upgrades = null!;

    private SimpleTutorial? _lesson;
    private float _drop;

    /// <summary>
    /// Whether the player can choose how to start. At the first try of a level this choice is shown in place of the upgrades.
    /// </summary>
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
