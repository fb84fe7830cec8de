namespace GameContent;

/// <summary>The result after a knock-out: who won, and what it pays. The ring stays visible behind it.</summary>
internal static class FightResult
{
    public static void Build(BoardAnim board)
    {
        ResultScreen.Build(board, AddTitle);
        board.guiImageAnims = [];
        board.Below<GuiImageAnim>(inactive: true)!.Object.SetActive(false);
    }

    private static void AddTitle(SceneObject sums, ResultScreenManager page)
    {
        // An empty animation. The result waits for it, which leaves time to see the fall.
        page.startResultScreenAnimation = ScreenLook.Slide(Ui.Group(sums, "Fall", Place.Fill()), GuiRectAnim.AnimDirection.up);
        page.startResultScreenAnimation.hideImmediatelyAtAwake = true;
        var title = ScreenLook.Text(sums, "Title", Place.Top(0, 50, 900, 190), "knock_out", 150, outline: 18);
        title.Color = ScreenLook.Sun;
        title.Object.Add<FightTitle>().title = title;
    }
}
