namespace GameContent;

/// <summary>Moves the start button down while there are no upgrade cards. This leaves more of the screen for the fighters.</summary>
internal sealed class StartButtonMover : Component
{
    /// <summary>Height at which the camera looks, in metres above the floor of the ring.</summary>
    private const float LookHeight = 0.68f;

    /// <summary>
    /// The value of <see cref="LookHeight"/> while there are no upgrade cards. The camera then looks higher. On screen, the fighters
    /// therefore move down together with the start button.
    /// </summary>
    private const float LookHeightWithoutCards = 1.05f;

    private const float MoveRate = 4;

    private static readonly Vector3 MoveDown = new(0, -UpgradeCards.Height, 0);

    public GuiRectAnim button = null!;
    public GuiRectAnim card = null!;

    private bool _isMoved;

    protected override void FrameStep()
    {
        var isMenu = BoardManager.Instance is { CurrentBoard: Board.playMenu };
        if (isMenu && _isMoved == card.show)
        {
            _isMoved = !_isMoved;
            button.EditPositions(_isMoved ? MoveDown : -MoveDown);
        }
        if (CameraMoveFightMode.Instance is { } camera)
            camera.deltaLookAt.Y = Maths.Lerp(
                camera.deltaLookAt.Y,
                isMenu && _isMoved ? LookHeightWithoutCards : LookHeight,
                Maths.Clamp01(MoveRate * Time.RealDelta)
            );
    }
}
