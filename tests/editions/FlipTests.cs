using Game;
using GameContent;
using Palvane.Engine;

namespace Editions.Tests;

public sealed class FlipTests
{
    [Theory]
    [InlineData(0)]
    [InlineData(0.6f)]
    public void A_hoop_throws_on_who_turns_over_before_it_and_comes_through_on_his_wheels(float reaction)
    {
        var toldToLetGo = 0f;
        var flipped = SpeedBehindHoop(flips =>
        {
            toldToLetGo = flips.IsToHold ? 0 : toldToLetGo + Time.Delta;
            return toldToLetGo <= reaction;
        });
        var straight = SpeedBehindHoop(static _ => false);
        var upsideDown = SpeedBehindHoop(static _ => true);
        Assert.True(flipped > Math.Max(straight, upsideDown) + 4, $"{flipped} {straight} {upsideDown}");
    }

    /// <summary>Metres a second behind the first one.</summary>
    private static float SpeedBehindHoop(Func<StuntFlips, bool> holds)
    {
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content("Olvane"), Hooks = Product.Hooks() });
        // The lesson of the first run slows the time.
        Preferences.Set("attemptsCounter", 5);
        Preferences.Set("attemptsEndCounter", 5);
        run.Load("Main");
        Assert.True(run.StepUntil(static () => NewCarCounterManager.Instance is { IsCarLoaded: true }, 10));
        run.Step(120);
        run.Pointer.Down(540, 1000);
        var flips = Search.First<StuntFlips>()!;
        var isHeld = true;
        Assert.True(run.StepUntil(
            () =>
            {
                if (NewCarCounterManager.Instance!.CarScript!.afterJump && holds(flips) != isHeld)
                {
                    isHeld = !isHeld;
                    if (isHeld)
                        run.Pointer.Down(540, 1000);
                    else
                        run.Pointer.Up();
                }
                return RearWheelDrive.WorldPos.Z > 66;
            },
            30));
        return NewCarCounterManager.Instance!.CarScript!.Rigid.Velocity.Z;
    }
}
