namespace GameContent;

/// <summary>All languages in their own words.</summary>
internal static class LanguageScreen
{
    private const float ButtonHeight = 140;

    public static void Build(BoardAnim board)
    {
        var card = Sheet.Build(board, "language", 1640);
        var list = Ui.List(card, "List", Place.Top(0, 176, 800, 1264), spacing: 20);
        var button = ScreenLook.Button(list.Content!.Object, "Language", Place.Sized(800, ButtonHeight), "", ScreenLook.Blue);
        var entry = button.Object.Add<LanguageButton>();
        entry.button = button;
        entry.title = button.Below<UiText>();
        entry.toggle = Ui.Box(button.Object, "Mark", Place.Right(30, 6, 56, 56), ScreenLook.Sun, 28).Object;

        var panel = board.Object.Add<LanguagesPanel>();
        panel.originButton = entry;
        Sheet.BackButton(card).OnClick.Bind(panel, static p => p.ClickedButtonBack());
    }
}
