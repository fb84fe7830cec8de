using Game;
using GameContent;
using Palvane.Engine;

namespace Editions.Tests;

public sealed class RoadTests
{
    [Theory]
    [InlineData("Pellamar")]
    [InlineData("Ithrane")]
    public void Player_steers_a_vehicle_that_has_landed_on_the_road(string edition)
    {
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content(edition), Hooks = Product.Hooks() });
        run.Load("Main");
        Assert.True(run.StepUntil(static () => NewCarCounterManager.Instance is { IsCarLoaded: true }, 10));
        run.Step(120);
        run.Pointer.Down(540, 900);
        Assert.True(run.StepUntil(static () => NewCarCounterManager.Instance!.CarScript!.braking, 30));
        run.Step(45);
        var body = NewCarCounterManager.Instance!.CarScript!.Rigid;
        var before = body.Position.X;
        run.Pointer.Move(640, 900);
        run.Step(45);
        Assert.InRange(body.Position.X - before, 1, 5);
    }

    [Theory]
    [InlineData("Pellamar")]
    [InlineData("Ithrane")]
    public void Vehicle_that_gets_slow_far_from_the_target_stops_soon(string edition)
    {
        using var run = WaitingRun.Start(edition);
        run.Pointer.Down(540, 900);
        Assert.True(run.StepUntil(static () => NewCarCounterManager.Instance!.CarScript!.braking, 30));
        var body = NewCarCounterManager.Instance!.CarScript!.Rigid;
        Assert.True(run.StepUntil(() => body.Velocity.Length() < 5, 30));
        Assert.True(run.StepUntil(static () => RearWheelDrive.carStopped, 2.5));
    }

    [Theory]
    [InlineData("Ithrane", 100)]
    [InlineData("Ithrane", 980)]
    [InlineData("Pellamar", 300)]
    [InlineData("Pellamar", 800)]
    public void Vehicle_that_is_steered_off_the_road_rolls_on(string edition, int finger)
    {
        using var run = WaitingRun.Start(edition);
        run.Pointer.Down(540, 900);
        var vehicle = NewCarCounterManager.Instance!.CarScript!;
        Assert.True(run.StepUntil(() => vehicle.afterJump, 30));
        run.Step(40);
        run.Pointer.Move(finger, 900);
        Assert.True(run.StepUntil(static () => RearWheelDrive.carStopped, 30));
        // A vehicle that is steered straight on stops at some 300 m.
        Assert.True(vehicle.Rigid.Position.Z > 250, $"{vehicle.Rigid.Position}");
    }

    [Theory]
    [InlineData("Pellamar")]
    [InlineData("Ithrane")]
    public void Vehicle_that_the_player_gets_later_reaches_the_target(string edition)
    {
        using var run = WaitingRun.Start(edition, level: 1, upgrades: 12, runs: 12);
        NewCarCounterManager.Instance!.ChangeCar(1, true);
        run.Step(60);
        run.Pointer.Down(540, 900);
        Assert.True(run.StepUntil(static () => GameManager.win, 60));
    }

    [Fact]
    public void Later_vehicle_reaches_the_target_of_a_level_that_was_picked_from_the_list()
    {
        using var run = WaitingRun.Start("Ithrane", level: 1, upgrades: 30, runs: 30);
        NewCarCounterManager.Instance!.ChangeCar(4, true);
        run.Step(60);
        LevelSelectController.Instance!.ButtonLevel(0);
        run.Step(60);
        run.Pointer.Down(540, 900);
        Assert.True(run.StepUntil(static () => GameManager.win, 60));
    }

    [Fact]
    public void Path_that_guides_vehicles_reaches_the_target()
    {
        using var run = WaitingRun.Start("Ithrane");
        Assert.True(RacePath.Ins!.spline.length > SceneTarget.Ins!.Transform.Position.Z);
    }

    [Fact]
    public void Result_screen_shows_a_car_that_rolled_out_without_hitting_anything()
    {
        using var run = WaitingRun.Start("Pellamar");
        run.Pointer.Down(540, 900);
        var car = NewCarCounterManager.Instance!.CarScript!;
        Assert.True(run.StepUntil(() => car.braking, 30));
        run.Pointer.Up();
        car.Rigid.Velocity = Vector3.Zero;
        Assert.True(run.StepUntil(static () => BoardManager.Instance!.CurrentBoardIs(Board.resultPage), 20));
        run.Step(150);
        Assert.False(car.afterFirstHit);
        Assert.InRange(Camera.Main!.WorldToViewport(car.Transform.Position).Y, 0.4f, 0.6f);
    }

    /// <summary>Minimum width of the vehicle on screen, as a fraction of the frame's width.</summary>
    private const float MinVehicleWidth = 0.45f;

    /// <summary>Minimum distance of the vehicle from the edge of the frame, as a fraction of the frame's size.</summary>
    private const float Margin = 0.03f;

    /// <summary>Minimum distance of the target from the left and the lower edge of the frame, as a fraction of the frame's size.</summary>
    private const float MinTargetPosition = 0.5f;

    [Theory]
    [InlineData("Pellamar")]
    [InlineData("Ithrane")]
    public void Flight_view_shows_a_large_vehicle_and_its_target(string edition)
    {
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content(edition), Hooks = Product.Hooks() });
        run.Load("Main");
        Assert.True(run.StepUntil(static () => NewCarCounterManager.Instance is { IsCarLoaded: true }, 10));
        run.Step(120);
        run.Pointer.Down(540, 900);
        // The jump itself may be shown from the front.
        var rig = CameraMove.Instance!;
        Assert.True(run.StepUntil(static () => NewCarCounterManager.Instance!.CarScript!.afterJump, 30));
        run.Step(45);
        Assert.True(run.StepUntil(() => rig.Get<Closeups>()!.Now == Moment.None, 5));
        for (var i = 0; i < 16; i++)
        {
            run.Step(12);
            var (low, high) = VehicleOutline.InPicture(rig.Cam, rig.target!, rig.Get<RunView>()!.Shape);
            Assert.True(
                low is { X: > Margin, Y: > Margin } && high.X < 1 - Margin && high.X - low.X > MinVehicleWidth,
                $"vehicle from {low} to {high}"
            );
            Assert.True(
                rig.Cam.WorldToViewport(Bullseye.MiddleOf(SceneTarget.Ins!))
                    is { X: > MinTargetPosition and < 1, Y: > MinTargetPosition and < 0.8f, Z: > 0 }
            );
        }
        Assert.True(NewCarCounterManager.Instance!.CarScript!.braking, "The vehicle hasn't landed yet");
    }
}
