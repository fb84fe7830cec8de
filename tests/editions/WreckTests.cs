using Game;
using GameContent;
using Palvane.Engine;

namespace Editions.Tests;

public sealed class WreckTests
{
    [Theory]
    [InlineData("Ostrivo")]
    [InlineData("Bexhal")]
    [InlineData("Sorvello")]
    public void Vehicle_that_stops_on_its_roof_turns_over(string edition)
    {
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content(edition), Hooks = Product.Hooks() });
        run.Load("Main");
        Assert.True(run.StepUntil(static () => NewCarCounterManager.Instance is { IsCarLoaded: true }, 10));
        run.Step(120);
        run.Pointer.Down(540, 1000);
        Assert.True(run.StepUntil(static () => NewCarCounterManager.Instance!.CarScript!.braking, 30));
        var vehicle = NewCarCounterManager.Instance!.CarScript!;
        run.StepUntil(() => vehicle.Rigid.Velocity.Length() < 4, 10);
        vehicle.Rigid.Turn(Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.PI));
        vehicle.Rigid.Move(vehicle.Rigid.Position + 2.2f * Vector3.UnitY);
        vehicle.Rigid.Velocity = vehicle.Rigid.Spin = default;
        run.Step(30);
        Assert.True(vehicle.Transform.Up.Y < 0);
        Assert.True(
            run.StepUntil(() => vehicle.Transform.Up.Y > 0.75f && vehicle.Rigid.Velocity.Length() < 1, 5),
            $"{vehicle.Transform.Up} {vehicle.Rigid.Velocity}"
        );
    }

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
