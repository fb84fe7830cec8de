namespace Game.Tests.Level;

public class SteeringTests
{
    // Dragging the finger by a fifth of the screen's width moves the vehicle as far to the side as it can go.
    [Theory]
    [InlineData(108, 2.5f)]
    [InlineData(216, 5)]
    [InlineData(400, 5)]
    [InlineData(-108, -2.5f)]
    public void Vehicle_follows_the_dragged_finger(float drag, float place)
    {
        using var run = new LevelRun(vehicle: static v => v.Object.Add<RigidMoveOnInput>());
        run.Pointer.Down(500, 900);
        run.Step(0.1);
        GameManager.Instance!.StartGameplay();
        run.Fly(new Vector3(0, 0, 60));
        run.Pointer.Move(500 + drag, 900);
        run.Step(0.25);
        Assert.InRange(run.Body.Position.X / place, 0.05f, 0.95f);
        run.Step(2);
        Assert.Equal(place, run.Vehicle.Get<RigidMoveOnInput>()!.moveTarget, 0.01f);
        Assert.Equal(place, run.Body.Position.X, 0.1f);
        run.Pointer.Up();
    }

    // In slow motion, several frames pass between two physics steps.
    [Fact]
    public void Vehicle_follows_the_finger_equally_far_in_slow_motion()
    {
        float Moved(float timeScale)
        {
            using var run = new LevelRun(vehicle: static v => v.Object.Add<RigidMoveOnInput>());
            run.Pointer.Down(500, 900);
            run.Step(0.1);
            GameManager.Instance!.StartGameplay();
            run.Fly(new Vector3(0, 0, 60));
            Time.Scale = timeScale;
            run.Pointer.Move(716, 900);
            run.Step(0.2 / timeScale);
            return run.Body.Position.X;
        }

        Assert.Equal(1, Moved(0.25f) / Moved(1), 0.1f);
    }

    [Fact]
    public void Steering_continues_from_the_same_place_when_the_finger_presses_again()
    {
        using var run = new LevelRun(vehicle: static v => v.Object.Add<RigidMoveOnInput>());
        run.Pointer.Down(500, 900);
        run.Step(0.1);
        GameManager.Instance!.StartGameplay();
        run.Fly(new Vector3(0, 0, 60));
        run.Pointer.Move(608, 900);
        run.Step(2);
        run.Pointer.Up();
        run.Step(0.1);
        run.Pointer.Down(300, 900);
        run.Step(1);
        Assert.Equal(2.5f, run.Body.Position.X, 0.1f);
        run.Pointer.Move(354, 900);
        run.Step(2);
        Assert.Equal(3.75f, run.Body.Position.X, 0.1f);
    }

    [Fact]
    public void Gates_on_the_slope_do_not_affect_steering()
    {
        using var run = new LevelRun(
            static s => s.Object("Walls").Add<MathMultiplierController>().minMaxPosDiffX = 5,
            static v => v.Object.Add<RigidMoveOnInput>()
        );
        run.Pointer.Down(500, 900);
        run.Step(0.1);
        GameManager.Instance!.StartGameplay();
        run.Fly(new Vector3(0, 0, 60));
        run.Pointer.Move(400, 900);
        var before = run.Body.Position.X;
        for (var i = 0; i < 180; i++)
        {
            run.Step(1 / 60.0);
            Assert.InRange(run.Body.Position.X - before, -0.5f, 0.01f);
            before = run.Body.Position.X;
        }
        Assert.InRange(before, -5, -2);
    }

    [Fact]
    public void Vehicle_appears_to_follow_the_finger_in_a_mirrored_view()
    {
        using var run = new LevelRun(vehicle: static v => v.Object.Add<RigidMoveOnInput>());
        CameraMirrorController.CameraMirrorVerticalEnabled = true;
        run.Pointer.Down(500, 900);
        run.Step(0.1);
        GameManager.Instance!.StartGameplay();
        run.Fly(new Vector3(0, 0, 60));
        run.Pointer.Move(608, 900);
        run.Step(0.25);
        CameraMirrorController.CameraMirrorVerticalEnabled = false;
        Assert.InRange(run.Body.Position.X, -2.5f, -0.1f);
    }

    [Fact]
    public void Vehicle_that_stops_after_the_jump_brakes_and_is_no_longer_steered()
    {
        using var run = new LevelRun(vehicle: static v => v.Object.Add<RigidMoveOnInput>());
        var mover = run.Vehicle.Get<RigidMoveOnInput>()!;
        GameManager.Instance!.StartGameplay();
        Assert.True(mover.Enabled);
        run.Fly(new Vector3(0, 0, 60));
        run.Vehicle.Jump();
        run.Step(0.1);
        run.Body.Velocity = Vector3.Zero;
        run.Step(0.1);
        Assert.Equal((false, true), (mover.Enabled, run.Vehicle.braking));
    }

    [Fact]
    public void Steering_range_widens_along_the_configured_stretch()
    {
        using var run = new LevelRun(
            static s =>
            {
                var area = s.Object("Area").Add<RigidMoveCustomArea>();
                area.startRangeArea = s.Object("Start", at: new(0, 0, 20)).Transform;
                area.endRangeArea = s.Object("End", at: new(0, 0, 60)).Transform;
                area.endSpeedMultiplier = 3;
            },
            static v => v.Object.Add<RigidMoveOnInput>());
        var mover = run.Vehicle.Get<RigidMoveOnInput>()!;
        run.Fly(new Vector3(0, 0, 40)).Step(0.4);
        Assert.Equal((5, false), (mover.moveRangeMinMax, RigidMoveCustomArea.IsActive));
        run.Step(0.6);
        Assert.Equal(7, mover.moveRangeMinMax, 0.3f);
        Assert.True(RigidMoveCustomArea.IsActive);
        run.Step(1);
        Assert.Equal((9, 3, false), (mover.moveRangeMinMax, mover.globalMoveSpeedMultiplier, RigidMoveCustomArea.IsActive));
    }

    // In the second case a drag counts in proportion to the vehicle's speed, so a standing vehicle doesn't move.
    [Theory]
    [InlineData(true, 5)]
    [InlineData(false, 0)]
    public void Object_can_be_dragged_within_its_parent_until_the_jump(bool byOffset, float place)
    {
        TransformMoveOnInput mover = null!;
        JumpTrigger end = null!;
        using var run = new LevelRun(s =>
        {
            end = s.Object("End").Add<JumpTrigger>();
            mover = s.Object("Mover", s.Object("Track", at: new(30, 2, 0)), new(0, 1, 1)).Add<TransformMoveOnInput>();
            mover.useViewportOffset = byOffset;
        });
        GameManager.Instance!.StartGameplay();
        run.Pointer.Down(300, 900);
        run.Step(0.1);
        run.Pointer.Move(800, 900);
        run.Step(4);
        Assert.Equal(place, mover.Transform.LocalPosition.X, 0.05f);
        if (byOffset)
            Assert.Equal((0, 0), (mover.Transform.LocalPosition.Y, mover.Transform.LocalPosition.Z));
        end.TriggerNow();
        Assert.False(mover.Enabled);
        run.Pointer.Up();
    }

    // The vehicle is carried along a curve that is 25 m above the take-off at its middle. At the end of the curve the vehicle flies on
    // freely.
    [Fact]
    public void Falling_vehicle_is_lifted_to_the_height_profile()
    {
        using var run = new LevelRun(static s =>
            LevelRun.AddVolume(s, new(0, 300, 10), new(40, 40, 1)).Add<RigidForcePositionAfterJump>().blockRotation = true);
        run.Fly(new Vector3(0, -2, 50)).Step(1);
        Assert.Equal(Freeze.RotationX | Freeze.RotationZ, run.Body.Constraints);
        run.Step(0.2);
        Assert.InRange(run.Body.Position.Y, 310, 325);
        Assert.Equal(0, run.Body.Constraints);
        run.Step(1.5);
        var height = run.Body.Position.Y;
        Assert.InRange(height, 335, 350);
        Assert.InRange(run.Body.Velocity.Y, -2.1f, 0.1f);
    }

    [Fact]
    public void Steering_does_not_cancel_the_lift_to_the_height_profile()
    {
        float HeightAt(float finger)
        {
            using var run = new LevelRun(
                static s => LevelRun.AddVolume(s, new(0, 300, 10), new(40, 40, 1)).Add<RigidForcePositionAfterJump>(),
                static v => v.Object.Add<RigidMoveOnInput>()
            );
            run.Pointer.Down(500, 900);
            run.Step(0.1);
            GameManager.Instance!.StartGameplay();
            run.Fly(new Vector3(0, -2, 50)).Step(0.25);
            run.Pointer.Move(finger, 900);
            run.Step(0.5);
            return run.Body.Position.Y;
        }

        Assert.Equal(HeightAt(500), HeightAt(716), 0.1f);
    }
}
