using Game;
using GameContent;
using Palvane.Engine;

namespace Editions.Tests;

public sealed class AirRivalTests
{
    [Fact]
    public void Rider_who_jumped_off_bounces_up_on_another_rider()
    {
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content("Corvash"), Hooks = Product.Hooks(), Seed = 3 });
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
        var first = Search.All<AirRival>().MinBy(static rival => rival.Transform.Parent!.Parent!.Position.Z)!.Transform.Parent!.Parent!;
        run.Pointer.Move(540 + 160 * Math.Sign(first.Position.X), 900);
        var rider = RagdollController.Ins!.Get<Body>()!;
        var rise = rider.Velocity.Y;
        Assert.True(run.StepUntil(
            () =>
            {
                var gain = rider.Velocity.Y - rise;
                rise = rider.Velocity.Y;
                return gain > 1;
            },
            4));
    }
}
