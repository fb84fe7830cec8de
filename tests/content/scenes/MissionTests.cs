using Game;
using GameContent;
using Palvane.Engine;

namespace Content.Tests.Scenes;

public sealed class MissionTests
{
    /// <summary>Where the pen starts, at the left edge of the drawing sheet, in pixels from the left.</summary>
    private const float PenStartX = 140;

    /// <summary>Where the pen starts, at the left edge of the drawing sheet, in pixels from below.</summary>
    private const float PenStartY = 442;

    /// <summary>How far the pen moves per stroke, in pixels.</summary>
    private const float StrokeLength = 105;

    [Fact]
    public void Drawn_ramp_wins_the_mission_only_if_it_leads_to_the_target()
    {
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content(), Hooks = Product.Hooks() });
        GameManager.liveOps = true;
        run.Load("Main");
        Play(run, slope: -0.6f);
        // Before the mission starts again, the game must tell the player by how much the vehicle missed.
        Assert.True(run.StepUntil(static () => Search.First<TargetTitle>() is { title.Active: true }, seconds: 20));
        run.Step(60);
        Assert.True(GameManager.inGameplay);
        Assert.True(run.StepUntil(static () => !GameManager.inGameplay, seconds: 20));
        run.Pointer.Up();
        Assert.Equal(0, Preferences.Get("lomi", 0));

        Play(run, slope: 0.16f);
        Assert.True(run.StepUntil(static () => BoardManager.Instance!.CurrentBoardIs(Board.liveOps_resultPage), seconds: 20));
        run.Pointer.Up();
        Assert.Equal(1, Preferences.Get("lomi", 0));
        run.Step(180);
        var coins = CoinsManager.Instance!.CoinsValue;
        var due = LiveOpsResultScreenController.Instance!.totalGetReward;
        Assert.True(due > 0 && run.TryPress("liveOps_resultPage/Get"));
        run.Step(6);
        run.Pointer.Up();
        run.Step(30);
        Assert.Equal(coins + (uint)due, CoinsManager.Instance.CoinsValue);
        Assert.Empty(run.Failures);
    }

    [Fact]
    public void Run_restarts_when_a_driven_vehicle_cannot_leave_the_drawn_ramp()
    {
        using var run = WaitForDrawing("Morvalt");
        Play(run, [new(1, 0), new(1, 0), new(0.5f, 0.9f), new(-0.5f, 0.9f), new(-1, 0)]);
        // While the player doesn't drive, the run waits.
        run.Pointer.Up();
        run.Step(600);
        Assert.True(GameManager.inGameplay);

        run.Pointer.Down(540, 700);
        Assert.True(run.StepUntil(static () => !GameManager.inGameplay, seconds: 25));
        Assert.True(run.StepUntil(static () => GameManager.Instance is { IsInited: true }, seconds: 10));
        // The player sees the drawing again and can change it, because a finger that stays on the screen doesn't start the next run.
        run.Step(120);
        Assert.False(GameManager.inGameplay);
        Assert.True(LineCreator.Instance!.CanMakeUndo);
        Assert.Empty(run.Failures);
    }

    // One edition for each way in which the camera moves.
    [Theory]
    [InlineData("Morvalt")]
    [InlineData("Olvane")]
    public void Ramp_end_and_whole_target_are_visible_while_drawing(string edition)
    {
        using var run = WaitForDrawing(edition);
        var ramp = Search.First<DrawedRampController>()!;
        var target = Search.First<LiveOpsTarget>()!.Transform;
        foreach (var angle in (ReadOnlySpan<float>)[-300, -270, -235])
        foreach (var place in Missions.Targets.SelectMany(static row => row))
        {
            ramp.InitRamp([angle, angle, angle, angle, angle, angle]);
            target.Position = ramp.Transform.Position + place - new Vector3(0, Bullseye.Middle, 0);
            run.Step(60);
            // The target's lower and upper edge must both be visible: above the drawing sheet and left of the close button.
            foreach (var height in (ReadOnlySpan<float>)[-0.5f, 0.5f])
                AssertSeen(ramp.Transform.Position + place + new Vector3(0, Bullseye.Size * height, 0));
            AssertSeen(DrawnRamp.EndsOf(ramp).Last());
        }

        static void AssertSeen(Vector3 point)
        {
            var seen = Camera.Main!.WorldToViewport(point);
            Assert.True(seen is { X: > 0.1f and < 0.84f, Y: > 0.43f and < 0.88f, Z: > 0 }, $"seen at {seen}");
        }
    }

    [Theory]
    [InlineData("Nexilo")]
    [InlineData("Sorvello")]
    public void Draw_mode_can_be_closed_on_a_level_that_was_never_played(string edition)
    {
        using var run = WaitForDrawing(edition);
        Assert.Equal(0, GameManager.Instance!.AttemptsPerLevel);
        Assert.True(run.TryPress("liveOps_playMenu/Close"));
        run.Step(3);
        run.Pointer.Up();
        Assert.True(run.StepUntil(static () => BoardManager.Instance is { } boards && boards.CurrentBoardIs(Board.playMenu), seconds: 5));
        Assert.False(GameManager.liveOps);
    }

    private static GameRun WaitForDrawing(string edition)
    {
        var run = FreshRun.Start(new RunOptions { Content = Product.Content(edition), Hooks = Product.Hooks() });
        GameManager.liveOps = true;
        run.Load("Main");
        Assert.True(run.StepUntil(static () => GameManager.Instance is { IsInited: true }, seconds: 10));
        run.Step(60);
        return run;
    }

    private static void Play(GameRun run, float slope) => Play(run, [.. Enumerable.Repeat(new Vector2(1, slope), 6)]);

    private static void Play(GameRun run, Vector2[] strokes)
    {
        Assert.True(run.StepUntil(static () => GameManager.Instance is { IsInited: true }, seconds: 10));
        run.Step(60);
        Assert.True(run.TryPress("Tablet/Clear"));
        run.Step(3);
        run.Pointer.Up();
        run.Step(3);
        var pen = new Vector2(PenStartX, PenStartY);
        run.Pointer.Down(pen.X, pen.Y);
        foreach (var stroke in strokes)
        {
            run.Step(3);
            pen += stroke * StrokeLength;
            run.Pointer.Move(pen.X, pen.Y);
        }
        run.Step(3);
        run.Pointer.Up();
        run.Step(3);
        Assert.True(run.TryPress("Tablet/Play"));
        Assert.True(run.StepUntil(static () => GameManager.inGameplay, seconds: 1));
    }
}
