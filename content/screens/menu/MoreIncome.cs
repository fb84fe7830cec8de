namespace GameContent;

/// <summary>The offer of higher pay for a limited time, and the clock that shows how much of this time is left.</summary>
internal static class MoreIncome
{
    /// <param name="hasRoomAtTop">Whether the clock has room between the store button and the level number.</param>
    public static void Build(SceneObject menu, MenuButtonsLayout layout, bool hasRoomAtTop)
    {
        var more = menu.Add<DoubleEarningsManager>();
        AddButton(menu, layout.ExtraPlace(0), more);
        if (hasRoomAtTop)
            AddClockAtTop(Ui.Canvas("Canvas-MoreIncome", order: 15), more);
        else
            AddClockAtSide(Ui.Canvas("Canvas-MoreIncome", order: 11), layout.ExtraPlace(0), more);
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
    private static void AddClockAtTop(SceneObject canvas, DoubleEarningsManager more)
    {
        var pill = Ui.Box(canvas, "Clock", Place.Top(28, 55, 302, 92), ScreenLook.Pill);
        AddTime(pill, Place.Left(16, 0, 96, 80), Place.Right(16, 0, 170, 80), 50, GuiRectAnim.AnimDirection.up, more);
    }

    /// <summary>Adds the clock in the place of the button that offers the video. That button is hidden while the clock is shown.</summary>
    private static void AddClockAtSide(SceneObject canvas, Place place, DoubleEarningsManager more)
    {
        var plate = Ui.Box(canvas, "Clock", place, MenuButton.Plate);
        AddTime(plate, Place.Top(0, 10, 96, 76), Place.Bottom(0, 12, 150, 56), 44, GuiRectAnim.AnimDirection.right, more);
    }

    private static void AddTime(Image clock, Place times, Place left, int size, GuiRectAnim.AnimDirection from, DoubleEarningsManager more)
    {
        clock.TakesPointer = false;
        more.multiplierBadgesX2onlyIfOn = [Times(clock.Object, "x2", times, 58)];
        more.multiplierBadgesX3onlyIfOn = [Times(clock.Object, "x3", times, 58)];
        more.multiplierResultPageCounters = [ScreenLook.Number(clock.Object, "Left", left, size)];
        more.doubleEarningsCommonIndicator = ScreenLook.Slide(clock.Object, from);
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
