using Game;
using GameContent;
using Palvane;
using Palvane.Engine;

namespace Editions.Tests;

public class GoalMissTests
{
    /// <summary>The eye stays with the goal, and the title is no share of a way that the ball has gone.</summary>
    [Theory]
    [InlineData(0, 15, "TOO HIGH")]
    [InlineData(14, 7, "TOO FAR RIGHT")]
    public void Who_shoots_past_the_goal_reads_how(float aside, float up, string told)
    {
        using var run = WaitingRun.Start("Fenwarl");
        run.Pointer.Down(540, 1000);
        run.Step(30);
        run.Pointer.Up();
        Body? ball = null;
        Assert.True(
            run.StepUntil(
                () => (ball = CameraController.Instance!.target!.Object.Get<Body>()) is { Kinematic: false, Velocity.Z: > 10 },
                seconds: 10
            )
        );
        ball!.Velocity = new Vector3(aside, up, 24);
        Assert.True(run.StepUntil(static () => Search.First<ResultScreenManager>() is { titleTxt.Text.Length: > 0 }, seconds: 20));
        run.Step(2);
        Assert.Contains(told, Search.First<ResultScreenManager>()!.titleTxt!.Text, StringComparison.Ordinal);
        Assert.True(CameraController.Instance!.target!.Position.Z <= SceneTarget.Ins!.EndPos.Z);
    }

    [Fact]
    public void Time_goes_on_as_usual_once_the_first_ball_was_bent()
    {
        using var run = WaitingRun.Start("Fenwarl");
        run.Pointer.Down(540, 1000);
        run.Step(30);
        run.Pointer.Up();
        Assert.True(run.StepUntil(static () => Time.Scale < 0.2f, seconds: 10));
        run.Step(30);
        run.Pointer.Down(540, 1000);
        run.Step(2);
        run.Pointer.Move(700, 1000);
        run.Step(20);
        Assert.True(Time.Scale >= 1);
    }
}
