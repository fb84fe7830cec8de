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

    /// <summary>Shares of the picture.</summary>
    private const float Large = 0.45f, Cut = 0.03f, Beside = 0.5f;

    [Theory]
    [InlineData("Pellamar")]
    [InlineData("Ithrane")]
    public void After_the_leap_a_vehicle_is_large_and_whole_and_its_target_is_in_sight(string edition)
    {
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content(edition), Hooks = Product.Hooks() });
        run.Load("Main");
        Assert.True(run.StepUntil(static () => NewCarCounterManager.Instance is { IsCarLoaded: true }, 10));
        run.Step(120);
        run.Pointer.Down(540, 900);
        // The leap itself may be seen from the front.
        var rig = CameraMove.Instance!;
        Assert.True(run.StepUntil(static () => NewCarCounterManager.Instance!.CarScript!.afterJump, 30));
        run.Step(45);
        Assert.True(run.StepUntil(() => rig.Get<Closeups>()!.Now == Moment.None, 5));
        for (var i = 0; i < 16; i++)
        {
            run.Step(12);
            var (low, high) = VehicleOutline.InPicture(rig.Cam, rig.target!, rig.Get<RunView>()!.Shape);
            Assert.True(low is { X: > Cut, Y: > Cut } && high.X < 1 - Cut && high.X - low.X > Large, $"vehicle from {low} to {high}");
            Assert.True(
                rig.Cam.WorldToViewport(Bullseye.MiddleOf(SceneTarget.Ins!)) is { X: > Beside and < 1, Y: > Beside and < 0.8f, Z: > 0 }
            );
        }
        Assert.True(NewCarCounterManager.Instance!.CarScript!.braking, "it has not landed yet");
    }
}
