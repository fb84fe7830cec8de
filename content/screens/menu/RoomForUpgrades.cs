namespace GameContent;

/// <summary>
/// Who is new is offered neither upgrades nor a choice yet: the prompt, the vehicle and the other buttons come down into their
/// place.
/// </summary>
internal sealed class RoomForUpgrades : Component
{
    private const float Way = 127;

    /// <summary>The same where the other buttons stand below the prompt, and for these.</summary>
    private const float WayAboveRow = 200;
    private const float WayOfRow = UpgradeCards.Height + WaysLayout.Gap;

    /// <summary>The same where a hand points below the prompt.</summary>
    private const float WayAboveHand = -18;
    private const float WayAboveHandAndRow = 134;

    /// <summary>Of the picture's height, by which the vehicle comes down for each pixel.</summary>
    private const float Vehicle = 0.0004f;

    public GuiRectAnim prompt = null!;
    public WaysLayout ways = null!;
    public CarParameterManager upgrades = null!;

    private SimpleTutorial? _lesson;
    private float _way;

    /// <summary>On the first try of a level, what he is struck with stands there.</summary>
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
        var way = card.show || HasChoice ? 0 : (HasHand, ways.isRow) switch
        {
            (true, true) => WayAboveHandAndRow,
            (true, false) => WayAboveHand,
            (false, true) => WayAboveRow,
            _ => Way,
        };
        if (way == _way)
            return;
        prompt.EditPositions(new Vector3(0, _way - way, 0));
        if (ways.isRow && way == 0 != (_way == 0))
            ways.Transform.Move(new Vector3(0, way == 0 ? WayOfRow : -WayOfRow, 0));
        _way = way;
        CameraMove.Instance?.Get<Closeups>()?.free = way * Vehicle;
    }
}
