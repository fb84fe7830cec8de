using System.Globalization;
using Game;
using GameContent;
using Palvane.Engine;

namespace Editions.Tests;

public sealed class DrawnFlightTests
{
    [Fact]
    public void A_ramp_leads_where_the_sketch_has_shown()
    {
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content("Abrelo"), Hooks = Product.Hooks() });
        // The lessons of the first runs stop the time.
        Preferences.Set("attemptsCounter", 5);
        Preferences.Set("attemptsEndCounter", 5);
        run.Load("Main");
        Assert.True(run.StepUntil(static () => NewCarCounterManager.Instance is { IsCarLoaded: true }, 10));
        run.Step(120);
        LineCreator.Instance!.RevertDefaultLines();
        var (end, angle, _) = Search.First<DrawnFlight>()!.Ramp;
        var way = new Vector3[25];
        Assert.Equal(way.Length, DrawnFlight.Trace(way, end, angle));
        run.Pointer.Down(540, 1000);
        Assert.True(run.StepUntil(() => RearWheelDrive.WorldPos.Z > way[^1].Z, 30));
        Assert.InRange(RearWheelDrive.WorldPos.Y - way[^1].Y, -4, 4);
    }

    [Fact]
    public void A_touch_beside_the_sheet_starts_nothing_before_a_first_player_has_drawn_on()
    {
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content("Abrelo"), Hooks = Product.Hooks() });
        run.Load("Main");
        Assert.True(run.StepUntil(static () => NewCarCounterManager.Instance is { IsCarLoaded: true }, 10));
        run.Step(120);
        Touch();
        Assert.False(GameManager.inGameplay);
        run.Pointer.Down(400, 460);
        for (var i = 1; i <= 3; i++)
        {
            run.Pointer.Move(400 + 80 * i, 460 + 50 * i);
            run.Step(3);
        }
        run.Pointer.Up();
        run.Step(3);
        Touch();
        Assert.True(GameManager.inGameplay);

        void Touch()
        {
            run.Pointer.Down(540, 1000);
            run.Step(30);
            run.Pointer.Up();
            run.Step(3);
        }
    }

    [Fact]
    public void The_best_ramp_is_shown_as_it_was_drawn_in_each_language()
    {
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content("Abrelo"), Hooks = Product.Hooks() });
        var culture = CultureInfo.CurrentCulture;
        CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo("de-DE");
        Preferences.Set("BestDrawing", "1,5;2,5;60;272,5#61,5;2,5;60;285");
        Assert.Equal([272.5f, 285], BestDrawing.Or([]));
        CultureInfo.CurrentCulture = culture;
    }
}
