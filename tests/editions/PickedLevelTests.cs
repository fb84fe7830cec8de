using Game;
using GameContent;

namespace Editions.Tests;

public sealed class PickedLevelTests
{
    [Fact]
    public void A_level_from_the_list_brings_the_vehicle_that_suits_it()
    {
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content("Ostrivo"), Hooks = Product.Hooks() });
        Levels.Choose(5);
        // Lent for the last run.
        Preferences.Set("overrideCar", 9);
        run.Load("Main");
        Assert.True(run.StepUntil(static () => GameManager.Instance is { IsInited: true }, seconds: 10));
        run.Step(60);
        Assert.Equal("Brute", Vehicle);
        var levels = LevelSelectController.Instance!;
        levels.ShowBoard();
        // In the middle of a frame, as a press.
        levels.CallLater(() => levels.ButtonLevel(4), 0.1);
        Assert.True(run.StepUntil(static () => Vehicle == "FireEngine", seconds: 5));
        Assert.Equal(0, run.Exceptions);
    }

    private static string? Vehicle => NewCarCounterManager.Instance?.SelectedCarSettings?.name;
}
