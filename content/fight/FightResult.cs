namespace GameContent;

/// <summary>After the knock-out: who won, and what it pays. The ring goes on being seen behind it.</summary>
internal static class FightResult
{
    public static void Build(BoardAnim board)
    {
        ResultScreen.Build(board, AddTitle);
        board.guiImageAnims = [];
        board.Below<GuiImageAnim>(inactive: true)!.Object.SetActive(false);
        // Where they come in, the last blows were struck.
        foreach (var button in board.AllBelow<Button>(inactive: true))
            button.Object.Add<LateTap>();
    }

    private static void AddTitle(SceneObject sums, ResultScreenManager page)
    {
        // While it shows the page waits, and the fall can be seen.
        var star = Ui.Picture(sums, "Star", Place.Top(0, -25, 330, 330), FightIcons.Star);
        star.Color = ScreenLook.Red;
        page.startResultScreenAnimation = ScreenLook.Slide(star.Object, GuiRectAnim.AnimDirection.up);
        page.startResultScreenAnimation.hideImmediatelyAtAwake = true;
        var title = ScreenLook.Text(sums, "Title", Place.Top(0, 50, 900, 190), "knock_out", 150, outline: 18);
        title.Color = ScreenLook.Sun;
        title.Object.Add<FightTitle>().title = title;
    }
}
