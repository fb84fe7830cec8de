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

    [Fact]
    public void Skipped_car_flies_on_as_a_burnt_wreck()
    {
        using var run = WaitingRun.Start("Nexilo", runs: 6);
        var vehicle = NewCarCounterManager.Instance!.CarScript!;
        run.Pointer.Down(540, 900);
        Assert.True(run.StepUntil(() => vehicle.afterJump, seconds: 20));
        GameManager.Instance!.ButtonSoftResetGameplay();
        var hull = vehicle.Below<SkinnedMeshRenderer>()!;
        Assert.True(hull.Enabled);
        Assert.Equal(vehicle.blackDestroyColor, hull.SharedMaterials[0]!.Color);
    }
}
