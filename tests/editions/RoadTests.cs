using Game;
using GameContent;
using Palvane.Engine;

namespace Editions.Tests;

public sealed class RoadTests
{
    [Fact]
    public void Who_has_come_to_a_halt_is_not_flung_on_by_the_least_push()
    {
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content("Pellamar"), Hooks = Product.Hooks() });
        run.Load("Main");
        Assert.True(run.StepUntil(static () => NewCarCounterManager.Instance is { IsCarLoaded: true }, 10));
        run.Step(120);
        run.Pointer.Down(540, 900);
        Assert.True(run.StepUntil(static () => NewCarCounterManager.Instance!.CarScript!.braking, 30));
        var body = NewCarCounterManager.Instance!.CarScript!.Rigid;
        body.Velocity = new Vector3(0, 0, -1);
        run.Step(5);
        body.Velocity = new Vector3(0, 0, 0.1f);
        run.Step(5);
        Assert.InRange(body.Velocity.Z, -1, 2);
    }
}
