namespace GameContent;

/// <summary>Asks for a rating after a won level, because players who have just lost would give a bad one.</summary>
internal static class RateMeScreen
{
    private const int Stars = 5;

    /// <summary>
    /// Players are first asked for a rating after they have won this level. In editions that consist only of missions, they are asked when
    /// they have won all missions.
    /// </summary>
    private const int FirstLevel = 5;

    /// <summary>Number of levels between two requests for a rating.</summary>
    private const int LevelsBetween = 10;

    public static void Build(BoardAnim board)
    {
        var card = Sheet.Build(board, "rate_title", 1020);
        var popup = board.Object.Add<RateMeController>();
        popup.SHOW_RATE_POPUP_WITH_STARS = true;
        popup.ENABLE_RATE_ME = popup.SHOW_ONLY_ON_WIN = EditionSet.OnlyMissions.HasCurrent || Levels.Reached % LevelsBetween == FirstLevel;

        var stars = Ui.Group(card, "Stars", Place.Top(0, 190, 170 * Stars, 190));
        for (var i = 0; i < Stars; i++)
            Sheet.Picture(stars, "Star", Place.Left(i * 170 + 5, i is 0 or 4 ? -16 : i == 2 ? 14 : 0, 160, 160), MenuIcons.Star);
        popup.rateMeWithStars = [stars];
        popup.rateMeWithoutStars = [Sheet.Picture(card, "Car", Place.Top(0, 150, 260, 260), Icons.Car(CarShapes.Rally)).Object];

        ScreenLook.Text(card, "Message", Place.Top(0, 410, 800, 150), "rate_text", 52);
        ScreenLook.Button(card, "Rate", Place.Bottom(0, 232, 620, 184), "rate_us", ScreenLook.Green, 80)
            .OnClick.Bind(popup, static p => p.ButtonRateUs());
        var later = ScreenLook.Button(card, "Later", Place.Bottom(0, 50, 420, 140), "later", ScreenLook.Track);
        later.OnClick.Bind(popup, static p => p.ButtonLater());
        later.Object.Add<BackButtonHandler>();
        Sheet.CloseButton(card, Place.TopRight(-26, -26, 116, 116)).OnClick.Bind(popup, static p => p.ButtonClose());
    }
}
