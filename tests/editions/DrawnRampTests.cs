using Game;
using GameContent;
using Palvane.Engine;

namespace Editions.Tests;

public class DrawnRampTests
{
    // Editions of every kind: with drivers, with a view from the cockpit, and with riders who are thrown off.
    [Theory]
    [InlineData("Morvalt")]
    [InlineData("Sorvello")]
    [InlineData("Corvash")]
    public void Suggested_ramp_reaches_the_first_target_in_every_kind_of_edition(string edition)
    {
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content(edition), Hooks = Product.Hooks() });
        Product.PlayBefore(10, level: 0);
        run.Load("Main");
        Assert.True(run.StepUntil(static () => GameManager.Instance is { IsInited: true }, seconds: 10));
        // The mission must begin in the middle of a frame, as after a button press.
        GameManager.Instance!.CallLater(static () => LiveOpsManager.Instance!.EnableLiveOps(), 0.1);
        Assert.True(run.StepUntil(static () => LineCreator.Instance != null && GameManager.Instance!.IsReadyForRun, seconds: 10));
        run.Step(60);
        LineCreator.Instance!.RevertDefaultLines();
        run.Pointer.Down(780, 150);
        LineCreator.Instance.StartGameplay();
        run.Step(90);
        var seen = Camera.Main!.WorldToViewport(RearWheelDrive.WorldPos);
        Assert.True(seen is { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0.5f }, $"vehicle at {seen}");
        Assert.True(run.StepUntil(static () => LiveOpsManager.Instance!.win, seconds: 20));
        Assert.True(run.StepUntil(static () => BoardManager.Instance!.CurrentBoardIs(Board.liveOps_resultPage), seconds: 5));
        Assert.Empty(run.Failures);
    }
}
