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
    public void Unlock_notice_covers_no_other_text(string edition)
    {
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content(edition), Hooks = Product.Hooks() });
        run.Load("Main");
        Assert.True(run.StepUntil(static () => BoardManager.Instance?.CurrentBoardIs(Board.playMenu) == true, seconds: 10));
        // Wait until the title screen has gone.
        run.Step(300);
        LevelSelectController.Instance!.UnlockLevel(1);
        Search.First<ExtremeModeController>()!.SwitchMode();
        var notice = UnlockCarNotification.Instance!;
        // Show the notice directly, because the game shows none while the tutorial's hand is on the screen.
        notice.notificationAnim!.Show();
        var reader = new ScreenReader();
        for (var i = 0; i < 10; i++)
        {
            run.Step(ScreenReader.CheckInterval);
            reader.Look();
        }
        Assert.True(notice.notificationAnim.Object.Active);
        Assert.DoesNotContain(reader.Faults, static fault => fault.Contains("UnlockNotice"));
    }
}
