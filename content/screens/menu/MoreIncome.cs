namespace GameContent;

/// <summary>The menu's offer of a while in which runs pay more, and the clock that shows while it lasts.</summary>
internal static class MoreIncome
{
    private const float Size = MenuWays.Size;

    public static void Build(SceneObject menu)
    {
        var more = menu.Add<DoubleEarningsManager>();
        AddButton(menu, more);
        AddClock(Ui.Canvas("Canvas-MoreIncome", order: 15), more);
    }

    private static void AddButton(SceneObject menu, DoubleEarningsManager more)
    {
        var button = Ui.Button(menu, "MoreIncome", Place.TopRight(45, MenuWays.Top + Size + 40, Size, Size), ScreenLook.Key(ScreenLook.Sun) with { Shine = Color.Clear });
        button.OnClick.Bind(more, static m => m.ButtonAction());
        var face = button.Object;
        Sheet.Picture(face, "Coins", Place.Middle(0, 14, 100, 100), Icons.Earnings);
        more.buttonActivatorBadge = [Sheet.Film(face, Place.TopLeft(-22, -18, 72, 72))];
        more.multiplierBadgesX2 = [Times(face, "x2", Place.Bottom(0, 6, Size, 70), 60)];
        more.multiplierBadgesX3 = [Times(face, "x3", Place.Bottom(0, 6, Size, 70), 60)];
        more.text = ScreenLook.Text(face, "Time", Place.Bottom(0, -46, Size + 40, 44), "minutes", 34, outline: 6);
        more.buttonRectAnim = ScreenLook.Slide(face, GuiRectAnim.AnimDirection.right);
        more.buttonRectAnim.hideImmediatelyAtAwake = true;
    }

    /// <summary>Between the way to the store and the level.</summary>
    private static void AddClock(SceneObject canvas, DoubleEarningsManager more)
    {
        var pill = Ui.Box(canvas, "Clock", Place.Top(28, 55, 302, 92), ScreenLook.Pill);
        pill.TakesPointer = false;
        var place = Place.Left(16, 0, 96, 80);
        more.multiplierBadgesX2onlyIfOn = [Times(pill.Object, "x2", place, 58)];
        more.multiplierBadgesX3onlyIfOn = [Times(pill.Object, "x3", place, 58)];
        more.multiplierResultPageCounters = [ScreenLook.Number(pill.Object, "Left", Place.Right(16, 0, 170, 80), 50)];
        more.doubleEarningsCommonIndicator = ScreenLook.Slide(pill.Object, GuiRectAnim.AnimDirection.up);
        more.doubleEarningsCommonIndicator.hideImmediatelyAtAwake = true;
    }

    private static SceneObject Times(SceneObject parent, string times, Place place, int size)
    {
        var text = ScreenLook.Number(parent, times, place, size, outline: 8);
        text.Color = ScreenLook.SunLight;
        text.Text = times;
        return text.Object;
    }
}
