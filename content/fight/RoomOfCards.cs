namespace GameContent;

/// <summary>
/// As long as there are no upgrades to buy, the button that starts the fight stands in their place, and the two fighters have
/// more of the picture.
/// </summary>
internal sealed class RoomOfCards : Component
{
    /// <summary>Metres above the canvas that the eye looks at: with the button they stand lower.</summary>
    private const float Usual = 0.68f;
    private const float WithRoom = 1.05f;

    private const float Rate = 4;

    private static readonly Vector3 Lower = new(0, -UpgradeCards.Height, 0);

    public GuiRectAnim button = null!;
    public GuiRectAnim card = null!;

    private bool _isLow;

    protected override void FrameStep()
    {
        var isMenu = BoardManager.Instance is { CurrentBoard: Board.playMenu };
        if (isMenu && _isLow == card.show)
        {
            _isLow = !_isLow;
            button.EditPositions(_isLow ? Lower : -Lower);
        }
        if (CameraMoveFightMode.Instance is { } eye)
            eye.deltaLookAt.Y = Maths.Lerp(eye.deltaLookAt.Y, isMenu && _isLow ? WithRoom : Usual, Maths.Clamp01(Rate * Time.RealDelta));
    }
}
