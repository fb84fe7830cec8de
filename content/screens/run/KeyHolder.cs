namespace GameContent;

/// <summary>Space or the upper arrow stands for the finger on the play menu and in a run; the arrows to the sides move it.</summary>
internal sealed class KeyHolder : Component
{
    /// <summary>Pixels a second.</summary>
    private const float Speed = 700;

    private static readonly Vector2 Middle = new(Screen.Width / 2f, 900);

    private Vector2 _at;
    private bool _isDown;

    private static bool IsHeld => PlayerInput.KeyHeld(KeyCode.Space) || PlayerInput.KeyHeld(KeyCode.Up);

    protected override void FrameStep()
    {
        var boards = BoardManager.Instance;
        var holds = IsHeld && boards is not null
            && (_isDown || boards.CurrentBoardIs(Board.playMenu) || boards.CurrentBoardIs(Board.gamePlay));
        if (holds && !_isDown)
            KeyFinger.Down(_at = Middle);
        else if (!holds && _isDown)
            KeyFinger.Up();
        else if (holds && PlayerInput.Axis("Horizontal") is not 0 and var way)
            KeyFinger.Move(_at += new Vector2(way * Speed * Time.RealDelta, 0));
        _isDown = holds;
    }

    /// <summary>The main scene is loaded anew for each run.</summary>
    protected override void OnDestroyed()
    {
        if (_isDown)
            KeyFinger.Up();
    }
}
