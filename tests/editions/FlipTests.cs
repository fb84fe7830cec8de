using Game;
using GameContent;
using Palvane.Engine;

namespace Editions.Tests;

public sealed class FlipTests
{
    [Theory]
    [InlineData(0)]
    [InlineData(0.6f)]
    public void Hoop_boosts_a_bike_that_flips_before_it_and_passes_upright(float reaction)
    {
        var toldToLetGo = 0f;
        var flipped = SpeedBehindHoop(flips =>
        {
            toldToLetGo = flips.IsToHold ? 0 : toldToLetGo + Time.Delta;
            return toldToLetGo <= reaction;
        });
        var straight = SpeedBehindHoop(static _ => false);
        var upsideDown = SpeedBehindHoop(static _ => true);
        Assert.True(flipped > Math.Max(straight, upsideDown) + 3, $"{flipped} {straight} {upsideDown}");
    }

    /// <summary>The bike's speed behind the first hoop, in metres per second.</summary>
    private static float SpeedBehindHoop(Func<StuntFlips, bool> holds)
    {
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content("Olvane"), Hooks = Product.Hooks() });
        // Skips the lesson of the first run, which slows the game down.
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
