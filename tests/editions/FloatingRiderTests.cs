using Game;
using GameContent;
using Palvane.Engine;

namespace Editions.Tests;

public sealed class FloatingRiderTests
{
    /// <summary>If a rider ends below the target, the result screen must show a shorter distance than that to the target.</summary>
    /// <param name="metres">How far below the target's lower edge the rider arrives; negative: above it.</param>
    [Theory]
    [InlineData(-1, true)]
    [InlineData(2.5f, false)]
    [InlineData(6, false)]
    public void Floating_rider_wins_above_the_target_s_lower_edge_and_stops_below_it(float metres, bool wins)
    {
        const float before = 24;
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content("Harnuvo"), Hooks = Product.Hooks(), Seed = 3 });
        Levels.Choose(0);
        // Skips the lessons of the first runs, which pause the game.
        Preferences.Set("attemptsCounter", 5);
        Preferences.Set("attemptsEndCounter", 5);
        run.Load("Main");
        Assert.True(
            run.StepUntil(static () => GameManager.Instance is { IsInited: true } && NewCarCounterManager.Instance!.IsCarLoaded, 10)
        );
        run.Step(60);
        run.Pointer.Down(540, 900);
        Assert.True(run.StepUntil(static () => NewCarCounterManager.Instance!.CarScript!.afterJump, 30));
        run.Step(30);
        // Touching the screen again makes the rider jump off the bike.
        run.Pointer.Up();
        run.Step(5);
        run.Pointer.Down(540, 900);
        Assert.True(run.StepUntil(static () => RagdollController.Ins is { IsSteered: true }, 2));
        // Wait until the rider sinks at a constant speed.
        run.Step(120);
        var target = SceneTarget.Ins!.Transform;
        var rider = RagdollController.Ins!.Get<Body>()!;
        var edge = target.ToWorld(new Vector3(0, Bullseye.Foot, 0));
        rider.Position = new Vector3(0, edge.Y - metres - rider.Velocity.Y * before / rider.Velocity.Z, edge.Z - before);
        Assert.True(run.StepUntil(static () => BoardManager.Instance!.CurrentBoardIs(Board.resultPage), 20));
        Assert.Equal(wins, GameManager.win);
        if (wins)
            return;
        Assert.InRange(ResultScreenManager.Instance!.totalDistance, 0, target.Position.Z - 1);
        run.Step(60);
        var loser = NewCarCounterManager.Instance!.CarScript!.happyEndingObject!;
        Assert.InRange(loser.Transform.Position.Y, -0.1f, 1.5f);
        Assert.All(loser.AllBelow<Renderer>(), static part => Assert.True(part.Enabled));
    }
}
