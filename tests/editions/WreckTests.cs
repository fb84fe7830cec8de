using Game;
using GameContent;
using Palvane.Engine;

namespace Editions.Tests;

public sealed class WreckTests
{
    [Fact]
    public void Headlights_go_out_after_a_frontal_hit()
    {
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content("Morvalt"), Hooks = Product.Hooks() });
        Levels.Choose(13);
        run.Load("Main");
        Assert.True(run.StepUntil(static () => NewCarCounterManager.Instance is { IsCarLoaded: true }, 10));
        run.Step(120);
        run.Pointer.Down(540, 1000);
        run.Step(30);
        var damage = NewCarCounterManager.Instance!.CarScript!.carDamageController!;
        Assert.True(damage.headlights.Length == 2 && Array.TrueForAll(damage.headlights, static lamp => lamp is { Active: true }));
        damage.AddCollisionVector(new Vector3(0, 0, -20));
        run.Step(30);
        Assert.DoesNotContain(damage.headlights, static lamp => lamp.Active);
    }
}
