using Game.Tests.Flow;

namespace Game.Tests.SideView;

public sealed class CarFlightTests
{
    [Theory]
    [InlineData(0, 0)]
    [InlineData(3, 3 * 0.2f * 12.5f)]
    public void Jump_pushes_the_car_forward_by_its_boost_upgrades(int boostLevel, float gain)
    {
        using var run = Fly(boostLevel);
        var car = CarController.Instance!;
        Assert.True(run.Run.StepUntil(() => car.afterJumpDelay, 2));
        Assert.InRange(car.MyVelocity.X, 10 + gain * 0.75f, 10 + gain * 1.1f);
        Assert.False(car.IsOnGround);
    }

    [Fact]
    public void Car_spins_only_by_a_new_press_after_the_jump_and_up_to_a_limit()
    {
        using var run = Fly(1, holds: true);
        var car = CarController.Instance!;
        car.steerInAirAfterJump = false;
        run.Run.Step(90);
        Assert.Equal(0, car.carRigid.AngularVelocity, 3);
        run.Run.Pointer.Up();
        run.Run.Step(2);
        run.Run.Pointer.Down(500, 900);
        run.Run.Step(60);
        Assert.InRange(car.carRigid.AngularVelocity, SideViewRun.Limit * 0.95f, SideViewRun.Limit + 4.1f);
        run.Run.Pointer.Up();
        run.Run.Step(90);
        Assert.InRange(car.carRigid.AngularVelocity, -SideViewRun.Limit - 4.1f, -SideViewRun.Limit * 0.95f);
    }

    [Fact]
    public void Wheel_no_longer_counts_as_touching_a_crate_that_broke()
    {
        using var run = Fly(0);
        var car = CarController.Instance!;
        Assert.True(run.Run.StepUntil(() => car.afterJumpDelay, 2));
        foreach (var vanishes in new[] { false, true })
        {
            var crate = new SceneObject("Crate");
            crate.Transform.Position = car.MyPosition + new Vector3(4, -1.1f, 0);
            crate.Add<BoxCollider2D>().Size = new Vector2(1, 0.6f);
            crate.Add<Body2D>().Mass = 0.1f;
            if (vanishes)
                crate.Add<VanishesWhenHit>();
            else
                crate.Add<PartDisabler>();
            car.MyVelocity = new Vector2(10, 0);
            Assert.True(run.Run.StepUntil(() => vanishes ? !crate.Active : crate.Layer == Layers.Index("ignoreCarCollisions"), 2));
            run.Run.Step(2);
            Assert.False(car.AnyWheelsTouchingSomething);
        }
    }

    private sealed class VanishesWhenHit : Component
    {
        protected override void ContactBegan2D(Contact2D contact) => Object.SetActive(false);
    }

    // Test data: the car's speed and angle, whether there is ground close to its roof, whether the finger is down, whether the car may stop
    // here, and whether the run ends.
    [Theory]
    [InlineData(1, 0, false, false, false, true)]
    [InlineData(1, 0, false, true, false, false)]
    [InlineData(1, 0, false, false, true, false)]
    [InlineData(3, 0, false, false, false, false)]
    [InlineData(3, 180, true, false, false, true)]
    [InlineData(3, 180, true, false, true, false)]
    [InlineData(3, 180, false, false, false, false)]
    [InlineData(5, 180, true, false, false, false)]
    public void Run_ends_when_the_car_stops_or_lies_on_its_roof(float speed, float angle, bool ground, bool holds, bool forgiven, bool ends)
    {
        using var run = Fly(0, holds: holds, ground: ground);
        var car = CarController.Instance!;
        Assert.True(run.Run.StepUntil(() => car.afterJumpDelay, 2));
        CarController.IgnoreGameOverVelocity = CarController.IgnoreGameOverUpsideDown = forgiven;
        car.frontwheel!.Enabled = car.backwheel!.Enabled = false;
        car.carRigid.Rotation = angle;
        car.MyVelocity = new Vector2(speed, 0);
        run.Run.Step(2);
        Assert.Equal(ends, !GameManager.inGameplay);
        Assert.Equal(ends ? Board.resultPage : Board.gamePlay, FlowRun.Boards.CurrentBoard);
    }

    [Fact]
    public void Skipping_restarts_on_the_ramp_but_breaks_the_car_in_the_air()
    {
        using var run = Fly(1);
        var car = CarController.Instance!;
        FlowRun.Game.ButtonSoftResetGameplay();
        Assert.Equal(Board.resultPage, FlowRun.Boards.CurrentBoard);
        Assert.False(car.frontwheel!.Enabled);
        run.Run.Step(5);
        Assert.NotEqual(car.carRigid.Velocity, car.frontwheel.ConnectedBody!.Velocity);
    }

    private static FlowRun Fly(int boostLevel, bool holds = false, bool ground = false)
    {
        var run = SideViewRun.Start(s =>
        {
            SideViewRun.AddCar(s, new Vector2(0, 50));
            if (ground)
            {
                // The floor is above the car: seen from a car on its roof, the ground is in its "up" direction.
                var floor = s.Object("Floor", at: new Vector3(0, 47.6f, 0));
                floor.Layer = Layers.Index("ground2D");
                floor.Add<BoxCollider2D>().Size = new Vector2(400, 0.5f);
            }
        });
        var car = CarController.Instance!;
        if (holds)
            run.Run.Pointer.Down(500, 900);
        FlowRun.Game.StartGameplay();
        run.Run.Step(2);
        car.SetVehicleParameters(1, boostLevel);
        car.MyVelocity = new Vector2(10, 0);
        run.Run.Step(1);
        car.Jump();
        return run;
    }
}
