using Game;
using GameContent;
using Palvane;
using Palvane.Engine;

namespace Editions.Tests;

public class GoalMissTests
{
    /// <summary>The camera stays at the goal. The title says by how far the ball missed the goal, not how far the ball flew.</summary>
    [Theory]
    [InlineData(0, 15, "way_above")]
    [InlineData(14, 7, "way_rightward")]
    public void Result_title_says_how_the_ball_missed_the_goal(float sideways, float up, string key)
    {
        using var run = WaitingRun.Start("Fenwarl");
        var ball = Kick(run);
        ball.Velocity = new Vector3(sideways, up, 24);
        Assert.True(run.StepUntil(static () => Search.First<ResultScreenManager>() is { titleTxt.Text.Length: > 0 }, seconds: 20));
        run.Step(2);
        var metres = MissReason.MetresOf(SceneTarget.Ins!.MissedBy);
        Assert.Equal(Core.Localization!.GetStringFormat(key, $"{metres}"), Search.First<ResultScreenManager>()!.titleTxt!.Text);
        Assert.True(CameraController.Instance!.target!.Position.Z <= SceneTarget.Ins!.EndPos.Z);
    }

    [Theory]
    [InlineData("Marquesh", 0)]
    [InlineData("Fenwarl", 2)]
    public void Ball_that_stops_just_past_the_goal_line_is_a_goal(string edition, int level)
    {
        using var run = WaitingRun.Start(edition, level, runs: 3);
        var ball = Kick(run);
        foreach (var keeper in Search.All<Goalkeeper>())
            keeper.Object.SetActive(false);
        ball.Position = SceneTarget.Ins!.EndPos with { Y = Balls.Radius, Z = SceneTarget.Ins.EndPos.Z + 0.05f };
        ball.Velocity = default;
        run.Step(5);
        Assert.True(GameManager.win);
    }

    [Fact]
    public void Percentage_does_not_change_when_the_ball_rolls_back_from_the_goal()
    {
        using var run = WaitingRun.Start("Fenwarl", runs: 3);
        var ball = Kick(run);
        ball.Position = SceneTarget.Ins!.EndPos with { Y = Balls.Radius, Z = SceneTarget.Ins.EndPos.Z - 1 };
        ball.Velocity = default;
        run.Step(5);
        ball.Position -= new Vector3(0, 0, 15);
        Assert.True(run.StepUntil(static () => Search.First<ResultScreenManager>() is { titleTxt.Text.Length: > 0 }, seconds: 20));
        var page = Search.First<ResultScreenManager>()!;
        Assert.StartsWith($"{100 - (int)(100 * page.Progress01())}%", page.titleTxt!.Text);
        Assert.InRange(page.Progress01(), 0.9f, 0.99f);
    }

    [Theory]
    [InlineData("Marquesh")]
    [InlineData("Fenwarl")]
    public void Ball_stays_where_it_is_after_a_skip_before_the_kick(string edition)
    {
        using var run = WaitingRun.Start(edition, runs: 3);
        run.Pointer.Down(540, 1000);
        run.Step(30);
        run.Pointer.Up();
        Assert.True(run.StepUntil(static () => GameManager.inGameplay, seconds: 2));
        run.Step(20);
        GameManager.Instance!.ButtonSoftResetGameplay();
        Assert.True(run.StepUntil(static () => !GameManager.inGameplay, seconds: 2));
        var ball = Search.First<BallController>()!.Transform;
        var place = ball.Position;
        run.Step(600);
        Assert.InRange(Vector3.Distance(ball.Position, place), 0, 0.1f);
    }

    [Theory]
    [InlineData(380)]
    [InlineData(700)]
    public void Slow_motion_lesson_ends_when_the_player_bends_the_first_ball(float to)
    {
        using var run = WaitingRun.Start("Fenwarl");
        run.Pointer.Down(540, 1000);
        run.Step(30);
        run.Pointer.Up();
        Assert.True(run.StepUntil(static () => Time.Scale < 0.2f, seconds: 10));
        run.Step(30);
        run.Pointer.Down(540, 1000);
        run.Step(2);
        run.Pointer.Move(to, 1000);
        run.Step(20);
        Assert.True(Time.Scale >= 1);
    }

    /// <summary>The menu stays, but the level with its aim is loaded anew.</summary>
    [Fact]
    public void Level_chosen_from_the_list_can_be_played()
    {
        using var run = WaitingRun.Start("Fenwarl", level: 1, runs: 3);
        GameManager.Instance!.ButtonShowLevelSelect();
        run.Step(60);
        Assert.True(run.TryPress("Level/Face"));
        run.Step(5);
        run.Pointer.Up();
        run.Step(90);
        run.Pointer.Down(540, 1000);
        run.Step(30);
        Assert.False(GameManager.inGameplay, "The run has started before the player has aimed");
        run.Pointer.Up();
        Assert.True(run.StepUntil(static () => GameManager.inGameplay, seconds: 5));
    }

    /// <returns>The flying ball.</returns>
    private static Body Kick(GameRun run)
    {
        run.Pointer.Down(540, 1000);
        run.Step(30);
        run.Pointer.Up();
        Body? ball = null;
        Assert.True(
            run.StepUntil(
                () => (ball = CameraController.Instance?.target.OrNone()?.Object.Get<Body>()) is { Kinematic: false, Velocity.Z: > 10 },
                seconds: 10
            )
        );
        return ball!;
    }
}
