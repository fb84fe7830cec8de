using Game;
using GameContent;
using Palvane.Engine;

namespace Content.Tests.Scenes;

public sealed class MissionTests
{
    // The pen starts at the sheet's left.
    private const float StartX = 140;
    private const float StartY = 442;
    private const float Step = 105;

    [Fact]
    public void Only_a_ramp_toward_the_target_wins_the_mission()
    {
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content(), Hooks = Product.Hooks() });
        GameManager.liveOps = true;
        run.Load("Main");
        Play(run, slope: -0.6f);
        Assert.True(run.StepUntil(static () => !GameManager.inGameplay, seconds: 20));
        run.Pointer.Up();
        Assert.Equal(0, Preferences.Get("lomi", 0));

        Play(run, slope: 0.16f);
        Assert.True(run.StepUntil(static () => BoardManager.Instance!.CurrentBoardIs(Board.liveOps_resultPage), seconds: 20));
        run.Pointer.Up();
        Assert.Equal(1, Preferences.Get("lomi", 0));
        // Or the level would be flown at the speed of somebody who had lost it twice.
        Assert.Equal(0, Preferences.Get("AttemptsPerLevel", 0));
        run.Step(180);
        var coins = CoinsManager.Instance!.CoinsValue;
        var due = LiveOpsResultScreenController.Instance!.totalGetReward;
        Assert.True(due > 0 && run.TryPress("liveOps_resultPage/Get"));
        run.Step(6);
        run.Pointer.Up();
        run.Step(30);
        Assert.Equal(coins + (uint)due, CoinsManager.Instance.CoinsValue);
        Assert.Equal(0, run.Exceptions);
    }

    private static void Play(GameRun run, float slope)
    {
        Assert.True(run.StepUntil(static () => GameManager.Instance is { IsInited: true }, seconds: 10));
        run.Step(60);
        Assert.True(run.TryPress("Tablet/Clear"));
        run.Step(3);
        run.Pointer.Up();
        run.Step(3);
        run.Pointer.Down(StartX, StartY);
        for (var i = 1; i <= 6; i++)
        {
            run.Step(3);
            run.Pointer.Move(StartX + i * Step, StartY + i * Step * slope);
        }
        run.Step(3);
        run.Pointer.Up();
        run.Step(3);
        Assert.True(run.TryPress("Tablet/Play"));
        Assert.True(run.StepUntil(static () => GameManager.inGameplay, seconds: 1));
    }
}
