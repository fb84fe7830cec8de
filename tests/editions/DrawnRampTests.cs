using Game;
using GameContent;
using Palvane.Engine;

namespace Editions.Tests;

public class DrawnRampTests
{
    // Some drive, some are thrown out of what they drive, and some have no wheels at all.
    [Theory]
    [InlineData("Morvalt")]
    [InlineData("Corvash")]
    [InlineData("Lemvorit")]
    [InlineData("Gostrel")]
    [InlineData("Sarvedel")]
    public void Everybody_reaches_the_first_target_by_the_ramp_that_is_shown(string edition)
    {
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content(edition), Hooks = Product.Hooks() });
        Product.PlayBefore(10, level: 0);
        run.Load("Main");
        Assert.True(run.StepUntil(static () => GameManager.Instance is { IsInited: true }, seconds: 10));
        // In the middle of a frame, as a press.
        GameManager.Instance!.CallLater(static () => LiveOpsManager.Instance!.EnableLiveOps(), 0.1);
        Assert.True(run.StepUntil(static () => LineCreator.Instance != null && GameManager.Instance!.IsReadyForRun, seconds: 10));
        run.Step(60);
        LineCreator.Instance!.RevertDefaultLines();
        run.Pointer.Down(780, 150);
        LineCreator.Instance.StartGameplay();
        Assert.True(run.StepUntil(static () => LiveOpsManager.Instance!.win, seconds: 20));
        Assert.True(run.StepUntil(static () => BoardManager.Instance!.CurrentBoardIs(Board.liveOps_resultPage), seconds: 5));
        Assert.Equal(0, run.Exceptions);
    }
}
