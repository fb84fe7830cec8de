namespace GameContent;

/// <summary>
/// Lets players use the keyboard instead of a finger, in the play menu and during a run: space or the up arrow
/// presses, the left and right arrows move.
/// </summary>
internal sealed class KeyHolder : Component
{
    /// <summary>Speed at which the arrow keys move the pointer, in pixels per second.</summary>
    private const float Speed = 700;

    private static readonly Vector2 Middle = new(Screen.Width / 2f, 900);

    private Vector2 _place;
    private bool _isDown;

    private static bool IsHeld => PlayerInput.KeyHeld(KeyCode.Space) || PlayerInput.KeyHeld(KeyCode.Up);

    protected override void FrameStep()
    {
        var boards = BoardManager.Instance;
        var holds = IsHeld && boards is not null
            && (_isDown || boards.CurrentBoardIs(Board.playMenu) || boards.CurrentBoardIs(Board.gamePlay));
        if (holds && !_isDown)
            KeyFinger.Down(_place = Middle);
        else if (!holds && _isDown)
            KeyFinger.Up();
        else if (holds && PlayerInput.Axis("Horizontal") is not 0 and var direction)
            KeyFinger.Move(_place += new Vector2(direction * Speed * Time.RealDelta, 0));
        _isDown = holds;
    }

    /// <summary>
    /// Releases a key that still counts as a pressed finger. Otherwise it would stay pressed when the main scene is loaded again for the
    /// next run.
    /// </summary>
    protected override void OnDestroyed()
    {
        if (_isDown)
            KeyFinger.Up();
    }
}
