using Game;
using GameContent;
using Palvane.Engine;

namespace Editions.Tests;

public class PowerNeedleTests
{
    /// <summary>
    /// After the last level, players start again at the first. From then on each launch has full power, so there is no needle to stop.
    /// </summary>
    [Theory]
    [InlineData("Estrago")]
    [InlineData("Yorvane")]
    public void First_level_of_a_later_round_has_no_power_needle(string edition)
    {
        Assert.False(HasNeedle(level: 1));
        Assert.True(HasNeedle(level: 2));

        bool HasNeedle(int level)
        {
            using var run = FreshRun.Start(new RunOptions { Content = Product.Content(edition), Hooks = Product.Hooks() });
            Preferences.Set("TotalLoopCount", 1);
            Preferences.Set("currentSelectedLevelPrefsID", level);
            Preferences.Set("lu2", 1);
            run.Load("Main");
            Assert.True(run.StepUntil(static () => GameManager.Instance is { IsInited: true }, seconds: 10));
            return Search.First<PowerIndicator>() is not null;
        }
    }
}
