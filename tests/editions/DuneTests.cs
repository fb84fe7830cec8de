using Game;
using GameContent;
using Palvane.Engine;
using Palvane.Localization;

namespace Editions.Tests;

public sealed class DuneTests
{
    [Fact]
    public void Letting_go_on_upward_slopes_makes_the_buggy_faster()
    {
        Assert.InRange(SpeedBehindDunes(keepsRhythm: true) - SpeedBehindDunes(keepsRhythm: false), 2, 20);
    }

    [Fact]
    public void Hint_to_hold_comes_shortly_before_the_slope_turns_down()
    {
        using var run = Start();
        var rhythm = Search.First<DuneRhythm>()!;
        Assert.True(run.StepUntil(() => !rhythm.IsToHold && rhythm.order.text.LocalizedStringKey == "hold", 30));
        var told = Time.Now;
        Assert.True(run.StepUntil(() => rhythm.IsToHold, 3));
        Assert.InRange(Time.Now - told, 0.3, 0.6);
    }

    [Fact]
    public void Buggy_that_is_too_slow_for_a_dune_does_not_roll_back()
    {
        using var run = Start();
        var sea = Search.First<DuneRhythm>()!.sea;
        var body = NewCarCounterManager.Instance!.CarScript!.Rigid;
        Assert.True(run.StepUntil(() => body.Position.Z > sea.CrestOf(1) - 15, 30));
        run.Pointer.Up();
        body.Velocity = default;
        // The buggy may fall onto the slope first.
        run.Step(90);
        var stop = body.Position.Z;
        run.Step(120);
        Assert.InRange(body.Position.Z, stop - 0.5f, stop + 0.5f);
    }

    private static float SpeedBehindDunes(bool keepsRhythm)
    {
        using var run = Start();
        var rhythm = Search.First<DuneRhythm>()!;
        var isHeld = true;
        Assert.True(run.StepUntil(
            () =>
            {
                if (keepsRhythm && rhythm.IsToHold != isHeld)
                {
                    isHeld = !isHeld;
                    if (isHeld)
                        run.Pointer.Down(540, 1000);
                    else
                        run.Pointer.Up();
                }
                return RearWheelDrive.WorldPos.Z > rhythm.sea.CrestOf(rhythm.sea.Count - 1) + 2;
            },
            30));
        return NewCarCounterManager.Instance!.CarScript!.Rigid.Velocity.Z;
    }

    /// <returns>A started run, with the finger down.</returns>
    private static GameRun Start()
    {
        var run = FreshRun.Start(new RunOptions { Content = Product.Content("Dunevro"), Hooks = Product.Hooks() });
        // Skips the lessons of the first runs, which pause the game.
        Preferences.Set("attemptsCounter", 5);
        Preferences.Set("attemptsEndCounter", 5);
        run.Load("Main");
        Assert.True(run.StepUntil(static () => NewCarCounterManager.Instance is { IsCarLoaded: true }, 10));
        run.Step(120);
        run.Pointer.Down(540, 1000);
        return run;
    }
}
