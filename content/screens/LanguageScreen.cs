namespace GameContent;

/// <summary>The list of languages, each named in its own language.</summary>
internal static class LanguageScreen
{
    private const float ButtonHeight = 140;
    private const float ButtonGap = 20;

    public static void Build(BoardAnim board)
    {
        var card = Sheet.Build(board, "language", 1580);
        // The list ends with half a button, to show that there are more languages below.
        var list = Ui.List(card, "List", Place.Top(0, 176, 800, 7.5f * (ButtonHeight + ButtonGap)), spacing: ButtonGap);
        var button = ScreenLook.Button(list.Content!.Object, "Language", Place.Sized(800, ButtonHeight), "", ScreenLook.Blue);
        var entry = button.Object.Add<LanguageButton>();
        entry.button = button;
        entry.title = button.Below<UiText>();
        entry.toggle = Sheet.Picture(button.Object, "Mark", Place.Right(26, 6, 92, 92), MenuIcons.Check).Object;

        var panel = board.Object.Add<LanguagesPanel>();
        panel.originButton = entry;
        Sheet.BackButton(card).OnClick.Bind(panel, static p => p.ClickedButtonBack());
    }
}
