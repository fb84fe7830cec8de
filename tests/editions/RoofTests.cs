using Game;
using GameContent;
using Palvane.Engine;

namespace Editions.Tests;

public class RoofTests
{
    /// <summary>The first level of the second way through all of them, where no throw without a hand is strong enough.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(8)]
    [InlineData(14)]
    public void Who_is_steered_into_each_ring_wins_however_strong_he_is_thrown(int upgrades)
    {
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content("Helvoro"), Hooks = Product.Hooks() });
        Preferences.Set("engineUpgradeIndex", upgrades);
        Preferences.Set("tiresUpgradeIndex", upgrades);
        Preferences.Set("attemptsEndCounter", 20);
        Preferences.Set("TotalLoopCount", 1);
        run.Load("Main");
        Assert.True(run.StepUntil(static () => GameManager.Instance is { IsInited: true }, seconds: 10));
        run.Step(90);
        run.Pointer.Down(540, 1000);
        Assert.True(run.StepUntil(
            () =>
            {
                if (Search.All<SlappingHand>().Find(static hand => hand is { Enabled: true, isNext: true }) is { } next)
                    run.Pointer.Move(540 + Swerve.Ins!.FingerTo(next.Transform.Position.X) * Screen.Width, 1000);
                return GameManager.win || BoardManager.Instance!.CurrentBoardIs(Board.resultPage);
            },
            seconds: 40));
        Assert.True(GameManager.win);
    }
}
