using Game;
using GameContent;
using Palvane.Engine;

namespace Content.Tests.Scenes;

public class KickTests
{
    // Every goal is a little too far for the ball that was enough for the one before.
    [Theory]
    [InlineData(0, 0, true)]
    [InlineData(1, 0, false)]
    [InlineData(1, 1, true)]
    [InlineData(2, 1, false)]
    [InlineData(2, 2, true)]
    public void Only_a_ball_that_flies_far_enough_gets_into_the_goal(int level, int ball, bool wins)
    {
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content("Fenwarl"), Hooks = Product.Hooks() });
        Levels.Choose(level);
        run.Load("Main");
        Assert.True(run.StepUntil(static () => GameManager.Instance is { IsInited: true } && NewCarCounterManager.Instance!.IsCarLoaded, 10));
        // Whom he holds is a matter of the moment.
        Search.Named("Keeper")!.SetActive(false);
        run.Step(80);
        PreGameplayBoard.Instance!.PreButtonAction(ball);
        run.Step(60);
        run.Pointer.Down(540, 1100);
        run.Step(5);
        run.Pointer.Up();
        run.Step(20);
        Assert.False(RagdollController.Ins!.physicRagdollEnabled);
        Assert.True(run.StepUntil(static () => BoardManager.Instance!.CurrentBoardIs(Board.resultPage), 20));
        Assert.Equal((wins, ball), (GameManager.win, BallController.CurrentID));
        Assert.Equal(0, run.Exceptions);
    }
}
