using Game;
using GameContent;
using Palvane.Engine;

namespace Editions.Tests;

public sealed class LevelBuildTests
{
    private const int Rounds = 4;

    public static TheoryData<string> Editions =>
        [.. Enum.GetNames<MultiProjectTypeEnum>().Where(static name => name != nameof(MultiProjectTypeEnum.Unknown))];

    /// <summary>If a level's objects can't be built, the player ends up in an empty world, even after a restart.</summary>
    [Theory]
    [MemberData(nameof(Editions))]
    public void Every_level_of_the_first_rounds_can_be_built(string edition)
    {
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content(edition), Hooks = Product.Hooks() });
        var count = 1;
        for (var level = 0; level < Rounds * count; level++)
        {
            Preferences.Set("TotalLoopCount", level / count);
            Preferences.Set("currentSelectedLevelPrefsID", level % count + 1);
            Preferences.Set($"lu{level % count + 1}", 1);
            run.Load("Main");
            var levels = LevelSelectController.Instance;
            // Some editions have no list of levels.
            if (levels == null)
                return;
            count = levels.levelParameters.Length;
            Assert.Equal(level % count, levels.CurrentSelectedLevelIndex);
            Assert.True(run.StepUntil(() => levels.IsLevelLoaded, seconds: 5), $"level {level}");
            Assert.True(run.Exceptions == 0, $"Level {level}: {run.Failures.FirstOrDefault()}");
        }
    }
}
