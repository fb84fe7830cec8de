namespace GameContent;

/// <summary>The result screen after a knock-out: who won, and how many coins the player gets. The ring stays visible behind it.</summary>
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
        // Add an empty animation. The result screen waits until it ends, so that the player sees the loser fall.
        page.startResultScreenAnimation = ScreenLook.Slide(Ui.Group(sums, "Fall", Place.Fill()), GuiRectAnim.AnimDirection.up);
        page.startResultScreenAnimation.hideImmediatelyAtAwake = true;
        var title = ScreenLook.Text(sums, "Title", Place.Top(0, 50, 900, 190), "knock_out", 150, outline: 18);
        title.Color = ScreenLook.Sun;
        title.Object.Add<FightTitle>().title = title;
    }
}
