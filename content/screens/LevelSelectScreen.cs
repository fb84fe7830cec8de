using System.Globalization;

namespace GameContent;

/// <summary>All levels; a locked one does not react.</summary>
internal static class LevelSelectScreen
{
    public static void Build(BoardAnim board, LevelSelectController levels)
    {
        var dimmer = ScreenLook.Dimmer(board.Object);
        var card = Ui.Box(board.Object, "Card", Place.Middle(0, 0, 920, 1240), ScreenLook.Card).Object;
        ScreenLook.Text(card, "Title", Place.Top(0, 60, 800, 110), "levels", 90, outline: 10);
        for (var i = 0; i < levels.levelParameters.Length; i++)
        {
            var place = Place.Top(i % 2 == 0 ? -210 : 210, 230 + i / 2 * 330, 380, 290);
            var number = (i + 1).ToString(CultureInfo.InvariantCulture);
            var level = ScreenLook.Button(card, "Level" + number, place, "", ScreenLook.Blue, 120);
            level.Below<UiText>()!.Text = number;
            level.OnClick.Bind(levels, static (l, index) => l.ButtonLevel(index), i);
        }
        var back = ScreenLook.Button(card, "Back", Place.Bottom(0, 60, 420, 150), "back", ScreenLook.Track);
        back.OnClick.Bind(levels, static l => l.ButtonBack());
        back.Object.Add<BackButtonHandler>();
        board.guiImageAnims = [dimmer];
        board.guiRectAnims = [ScreenLook.Slide(card, GuiRectAnim.AnimDirection.down)];
    }
}
