namespace GameContent;

/// <summary>All languages in their own words.</summary>
internal static class LanguageScreen
{
    private const float ButtonHeight = 140;

    public static void Build(BoardAnim board)
    {
        var dimmer = ScreenLook.Dimmer(board.Object);
        var card = Ui.Box(board.Object, "Card", Place.Middle(0, 0, 900, 1500), ScreenLook.Card).Object;
        ScreenLook.Text(card, "Title", Place.Top(0, 60, 800, 110), "language", 90, outline: 10);

        var list = Ui.List(card, "List", Place.Top(0, 210, 760, 1050), spacing: 20);
        var button = ScreenLook.Button(list.Content!.Object, "Language", Place.Sized(760, ButtonHeight), "", ScreenLook.Blue);
        var entry = button.Object.Add<LanguageButton>();
        entry.button = button;
        entry.title = button.Below<UiText>();
        entry.toggle = Ui.Box(button.Object, "Mark", Place.Right(30, 6, 56, 56), ScreenLook.Sun, 28).Object;

        var back = ScreenLook.Button(card, "Back", Place.Bottom(0, 50, 420, 150), "back", ScreenLook.Track);
        var panel = board.Object.Add<LanguagesPanel>();
        panel.originButton = entry;
        back.OnClick.Bind(panel, static p => p.ClickedButtonBack());
        back.Object.Add<BackButtonHandler>();
        board.guiImageAnims = [dimmer];
        board.guiRectAnims = [ScreenLook.Slide(card, GuiRectAnim.AnimDirection.down)];
    }
}
