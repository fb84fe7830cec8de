namespace GameContent;

/// <summary>The offer of higher pay for a limited time, and the clock that shows how much of this time is left.</summary>
internal static class MoreIncome
{
    public static void Build(SceneObject menu, MenuButtonsLayout layout)
    {
        var more = menu.Add<DoubleEarningsManager>();
        AddButton(menu, layout.ExtraPlace(0), more);
        AddClock(Ui.Canvas("Canvas-MoreIncome", order: 15), more);
    }

    private static void AddButton(SceneObject menu, Place place, DoubleEarningsManager more)
    {
        var button = MenuButton.Put(menu, "MoreIncome", place, Icons.Earnings);
        button.OnClick.Bind(more, static m => m.ButtonAction());
        var face = button.Object;
        more.buttonActivatorBadge = [Sheet.Film(face, MenuButton.Corner)];
        more.multiplierBadgesX2 = [Times(face, "x2", Place.Bottom(0, 28, MenuButton.Size, 60), 52)];
        more.multiplierBadgesX3 = [Times(face, "x3", Place.Bottom(0, 28, MenuButton.Size, 60), 52)];
        more.text = ScreenLook.Text(MenuButton.AddLine(face, "Length"), "Time", Place.Fill(), "minutes", 24);
        more.buttonRectAnim = ScreenLook.Slide(face, GuiRectAnim.AnimDirection.right);
        more.buttonRectAnim.hideImmediatelyAtAwake = true;
    }

    /// <summary>Adds the clock between the store button and the level number.</summary>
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
