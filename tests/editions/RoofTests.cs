using Game;
using GameContent;
using Palvane.Engine;

namespace Editions.Tests;

public class RoofTests
{
    /// <summary>The first level of the second round, where no throw reaches the target without the help of the slapping hands.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(8)]
    [InlineData(14)]
    public void Steering_into_every_hand_wins_with_any_upgrades(int upgrades)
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
