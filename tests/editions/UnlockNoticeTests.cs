using Game;
using GameContent;
using Palvane;
using Palvane.Engine;
using UI.CarSelect;

namespace Editions.Tests;

public class UnlockNoticeTests
{
    [Theory]
    [InlineData("Morvalt")]
    [InlineData("Jastreva")]
    [InlineData("Estrago")]
    [InlineData("Lussomar")]
    public void What_is_new_is_told_beside_all_else_that_is_to_be_read(string edition)
    {
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content(edition), Hooks = Product.Hooks() });
        run.Load("Main");
        Assert.True(run.StepUntil(static () => BoardManager.Instance?.CurrentBoardIs(Board.playMenu) == true, seconds: 10));
        // The first picture of the game has gone.
        run.Step(300);
        LevelSelectController.Instance!.UnlockLevel(1);
        Search.First<ExtremeModeController>()!.SwitchMode();
        var notice = UnlockCarNotification.Instance!;
        // As if he had been here before: who is led by a hand is told nothing.
        notice.notificationAnim!.Show();
        var reader = new ScreenReader();
        for (var i = 0; i < 10; i++)
        {
            run.Step(ScreenReader.Pause);
            reader.Look();
        }
        Assert.True(notice.notificationAnim.Object.Active);
        Assert.DoesNotContain(reader.Faults, static fault => fault.Contains("UnlockNotice"));
    }
}
