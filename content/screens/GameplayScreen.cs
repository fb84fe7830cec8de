namespace GameContent;

/// <summary>During a run: as little as possible.</summary>
internal static class GameplayScreen
{
    public static void Build(BoardAnim board, GameManager game)
    {
        var skip = ScreenLook.Button(board.Object, "Skip", Place.TopRight(48, 56, 220, 120), "skip", ScreenLook.Track, 48);
        skip.OnClick.Bind(game, static g => g.ButtonSoftResetGameplay());
        board.controllsAnims = [ScreenLook.Slide(skip.Object, GuiRectAnim.AnimDirection.up)];
    }
}
