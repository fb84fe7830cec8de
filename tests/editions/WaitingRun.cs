using Game;
using GameContent;
using Palvane.Engine;

namespace Editions.Tests;

internal static class WaitingRun
{
    /// <summary>Opens an edition and waits until a touch can start the run.</summary>
    /// <param name="upgrades">Number of upgrades of each kind.</param>
    /// <param name="runs">Number of runs already played. After a few runs, no lesson pauses the game any more.</param>
    public static GameRun Start(string edition, int level = 0, int upgrades = 0, int runs = 0)
    {
        var run = FreshRun.Start(new RunOptions { Content = Product.Content(edition), Hooks = Product.Hooks() });
        Preferences.Set("engineUpgradeIndex", upgrades);
        Preferences.Set("tiresUpgradeIndex", upgrades);
        Preferences.Set("attemptsEndCounter", runs);
        if (level > 0)
            Levels.Choose(level);
        run.Load("Main");
        Assert.True(run.StepUntil(static () => GameManager.Instance is { IsInited: true }, seconds: 10));
        run.Step(90);
        return run;
    }
}
