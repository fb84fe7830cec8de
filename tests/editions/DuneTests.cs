using Game;
using GameContent;
using Palvane.Engine;

namespace Editions.Tests;

public sealed class DuneTests
{
    [Fact]
    public void Who_lets_go_on_the_way_up_comes_over_the_last_dune_faster()
    {
        Assert.InRange(SpeedBehindDunes(keepsRhythm: true) - SpeedBehindDunes(keepsRhythm: false), 2, 20);
    }

    private static float SpeedBehindDunes(bool keepsRhythm)
    {
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content("Dunevro"), Hooks = Product.Hooks() });
        // The lessons of the first runs stop the time.
        Preferences.Set("attemptsCounter", 5);
        Preferences.Set("attemptsEndCounter", 5);
        run.Load("Main");
        Assert.True(run.StepUntil(static () => NewCarCounterManager.Instance is { IsCarLoaded: true }, 10));
        run.Step(120);
        run.Pointer.Down(540, 1000);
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
}
