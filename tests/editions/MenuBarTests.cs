using Game;
using GameContent;
using Palvane.Engine;

namespace Editions.Tests;

public class MenuBarTests
{
    /// <summary>The menu gets more buttons after some runs.</summary>
    [Theory]
    [InlineData(2, 3)]
    [InlineData(6, 4)]
    [InlineData(10, 5)]
    [InlineData(14, 6)]
    public void Visible_menu_buttons_fill_the_bar_with_settings_last(int runs, int buttons)
    {
        using var run = Start(runs);
        var all = Search.First<MenuButtonsLayout>()!.Transform.Children.Where(
            static kid => kid.Get<GuiRectAnim>() is { show: true }
        ).ToArray();
        var bar = Array.Find(all, static kid => kid.Name == "Bar")!;
        var keys = all.Where(kid => kid != bar && Array.Exists(kid.Children, static part => part.Object.Active)).OrderBy(Left).ToArray();
        Assert.Equal(buttons, keys.Length);
        var end = Left(bar);
        foreach (var key in keys)
        {
            Assert.Equal(end, Left(key), 0.5f);
            end = Right(key);
        }
        Assert.Equal(Right(bar), end, 0.5f);
        Assert.Equal("Settings", keys[^1].Name);
    }

    /// <summary>
    /// The menu counts down to the next vehicle only in the last hour. A countdown of half a day would only clutter the menu.
    /// </summary>
    [Fact]
    public void Time_until_the_next_vehicle_is_shown_only_in_its_last_hour()
    {
        using var run = Start(runs: 2);
        var roster = NewCarCounterManager.Instance!;
        Assert.False(roster.timerTxt!.Object.Active);
        roster.NewCarTimeStart = TimeUtils.GetNowSeconds() + 3000 - roster.timeIntervalForNewCar;
        roster.StartTimer();
        Assert.True(roster.timerTxt.Object.Active);
        Assert.Null(
            Array.Find(
                roster.timerTxt.Object.Above<GuiRectAnim>()!.Transform.Children,
                static part => part.Name == "Title" && part.Object.Active
            )
        );
    }

    private static GameRun Start(int runs)
    {
        var run = FreshRun.Start(new RunOptions { Content = Product.Content("Morvalt"), Hooks = Product.Hooks() });
        Product.ChooseLevel(1);
        Product.PlayBefore(runs, 1);
        run.Load("Main");
        Assert.True(run.StepUntil(static () => BoardManager.Instance?.CurrentBoardIs(Board.playMenu) == true, seconds: 10));
        run.Step(120);
        return run;
    }

    private static float Left(Transform part) => part.LocalPosition.X + ((RectTransform)part).Area.Min.X;

    private static float Right(Transform part) => part.LocalPosition.X + ((RectTransform)part).Area.Max.X;
}
