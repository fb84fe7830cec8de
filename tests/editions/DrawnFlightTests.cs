using System.Globalization;
using Game;
using GameContent;
using Palvane.Engine;

namespace Editions.Tests;

public sealed class DrawnFlightTests
{
    [Fact]
    public void Vehicle_flies_along_the_curve_that_the_sketch_predicted()
    {
        using var run = StartWithDefaultRamp();
        var (end, angle, _) = Search.First<DrawnFlight>()!.Ramp;
        var path = new Vector3[25];
        Assert.Equal(path.Length, DrawnFlight.Trace(path, end, angle));
        run.Pointer.Down(540, 1000);
        Assert.True(run.StepUntil(() => RearWheelDrive.WorldPos.Z > path[^1].Z, 30));
        Assert.InRange(RearWheelDrive.WorldPos.Y - path[^1].Y, -4, 4);
    }

    [Fact]
    public void Driver_on_the_roof_stays_visible_after_a_skip()
    {
        using var run = StartWithDefaultRamp();
        run.Pointer.Down(540, 1000);
        Assert.True(run.StepUntil(static () => NewCarCounterManager.Instance!.CarScript!.afterJump, 20));
        run.Step(20);
        GameManager.Instance!.ButtonSoftResetGameplay();
        Assert.True(run.StepUntil(static () => Search.First<RoofLanding>() is not null, 20));
        var driver = Search.First<ThrownDriver>()!.skin;
        for (var frame = 0; frame < 180; frame++)
        {
            run.Step();
            Assert.True(driver.Enabled);
        }
    }

    [Fact]
    public void New_player_has_to_draw_before_a_tap_beside_the_sheet_starts_the_run()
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
    public void Stored_best_ramp_is_read_regardless_of_the_language()
    {
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content("Abrelo"), Hooks = Product.Hooks() });
        var culture = CultureInfo.CurrentCulture;
        CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo("de-DE");
        Preferences.Set("BestDrawing", "1,5;2,5;60;272,5#61,5;2,5;60;285");
        Assert.Equal([272.5f, 285], BestDrawing.Or([]));
        CultureInfo.CurrentCulture = culture;
    }

    private static GameRun StartWithDefaultRamp()
    {
        var run = FreshRun.Start(new RunOptions { Content = Product.Content("Abrelo"), Hooks = Product.Hooks() });
        // Skips the lessons of the first runs, which pause the game.
        Preferences.Set("attemptsCounter", 5);
        Preferences.Set("attemptsEndCounter", 5);
        run.Load("Main");
        Assert.True(run.StepUntil(static () => NewCarCounterManager.Instance is { IsCarLoaded: true }, 10));
        run.Step(120);
        LineCreator.Instance!.RevertDefaultLines();
        return run;
    }
}
