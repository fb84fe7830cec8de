using Game.Tests.Flow;

namespace Game.Tests.SideView;

public sealed class TouchedHalfSpinTests
{
    // Test data: whether the car may turn both ways, whether it may turn only once, whether the left half of the screen is touched, and the
    // spin that a tap adds and that holding adds per step.
    [Theory]
    [InlineData(false, true, true, 5, 0)]
    [InlineData(false, false, true, 5, 0)]
    [InlineData(false, true, false, 0, 0.5f)]
    [InlineData(true, true, true, 5, 0)]
    [InlineData(true, true, false, -5, 0)]
    [InlineData(true, false, true, 0, 0.5f)]
    [InlineData(true, false, false, 0, -0.5f)]
    public void Touched_half_of_the_screen_decides_the_car_s_spin(bool both, bool once, bool left, float kick, float push)
    {
        using var run = SideViewRun.Start(static s =>
        {
            SideViewRun.AddCar(s, new Vector2(0, 50));
            s.Object("Touch").Add<CarTouchTypes>();
        });
        var touch = CarTouchTypes.Instance!;
        Switch(touch, both, once);
        var car = CarController.Instance!;
        touch.LevelControllerInitialized();
        Assert.True(touch.Enabled);
        Car2DParameters.Instance!.vehicleAngularSpeed = 0;
        FlowRun.Game.StartGameplay();
        run.Run.Step(2);
        car.MyVelocity = new Vector2(10, 0);
        car.Jump();
        Assert.True(run.Run.StepUntil(() => car.afterJumpDelay, 2));
        // After the jump, the player must lift the finger once before the car reacts to it.
        run.Run.Pointer.Down(500, 900);
        run.Run.Step(2);
        run.Run.Pointer.Up();
        run.Run.Step(2);

        car.carRigid.AngularVelocity = 0;
        run.Run.Pointer.Down(left ? 200 : 900, 900);
        // Twelve frames have ten physics steps.
        run.Run.Step(12);
        Assert.Equal(kick + push * 10, car.carRigid.AngularVelocity, push == 0 ? 0.2f : 1);
        Switch(touch, both: false, once: true);
    }

    private static void Switch(CarTouchTypes touch, bool both, bool once)
    {
        if (CarTouchTypes.IsBothDirections != both)
            touch.SwitchTouchBoth(both);
        if (CarTouchTypes.IsTouchOnce != once)
            touch.SwitchTouchOnceLoop();
    }
}
