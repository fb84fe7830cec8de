/*
 * Checks how car parts come off in the side view. One test drives a car into a post and watches
 * which linked parts go with the part that is hit; the other breaks a wing's joint and follows the
 * loose wing until it is switched off. The scene is built in the callback of SideViewRun.Start,
 * which fills the captured locals, so they can be read only once Start has returned.
 */
namespace Game.Tests.SideView;

public sealed class CarPartTests
{
    [Fact]
    public void First_hit_tears_off_a_part_with_the_parts_attached_to_it()
    {
        Part2D_CPI door = null!, mirror = null!, frame = null!, bumper = null!;
        using var run = SideViewRun.Start(s =>
        {
            var car = SideViewRun.AddCar(s, new Vector2(0, 50));
            door = AddPart(s, car, "Door", new Vector2(3, 0));
            mirror = AddPart(s, car, "Mirror", new Vector2(0, 3));
            frame = AddPart(s, car, "Frame", new Vector2(0, 5));
            bumper = AddPart(s, car, "Bumper", new Vector2(-3, 0));
            door.partConnected = [mirror];
            mirror.partConnected = [door];
            door.partToEnabled = [frame];
            // Both obstacles leave a gap of 5 units: the door ends at 3 + 0.5 = 3.5 and the post
            // begins at 9 - 0.5 = 8.5. They reach from y = 30 to y = 70, so the car still meets
            // them after its jump.
            s.Object("Post", at: new Vector3(9, 50, 0)).Add<BoxCollider2D>().Size = new Vector2(1, 40);
            s.Object("Pole", at: new Vector3(-9, 50, 0)).Add<BoxCollider2D>().Size = new Vector2(1, 40);
        });
        var car = CarController.Instance!;
        var frameShape = frame.Get<BoxCollider2D>()!;
        run.Run.Step(2);
        Assert.False(frameShape.Enabled);
        Flow.FlowRun.Game.StartGameplay();
        run.Run.Step(2);
        car.MyVelocity = new Vector2(2, 0);
        car.Jump();
        Assert.True(run.Run.StepUntil(() => car.afterJumpDelay, 2));

        car.MyVelocity = new Vector2(10, 0);
        Assert.True(run.Run.StepUntil(() => door.IsDetached, 2));
        Assert.True(mirror.IsDetached);
        Assert.False(frame.IsDetached || bumper.IsDetached);
        Assert.Null(door.Transform.Parent);
        Assert.InRange(door.Get<Body2D>()!.Velocity.X, 7.9f, 10.1f);
        run.Run.Step(60);
        Assert.False(frameShape.Enabled);
        run.Run.Step(40);
        Assert.True(frameShape.Enabled);

        // The first hit tore the door off at once. Parts that are hit later come off only after several hits.
        car.carRigid.Position = new Vector2(0, 50);
        // From x = 0 the bumper has the same 5 units to the pole. Forty steps at speed 10 are
        // enough for 6.7 units, so the hit does happen within them.
        car.MyVelocity = new Vector2(-10, 0);
        run.Run.Step(40);
        Assert.False(bumper.IsDetached);
    }

    [Fact]
    public void Broken_off_wing_shrinks_away_after_a_while()
    {
        Part2D wing = null!;
        using var run = SideViewRun.Start(s =>
        {
            var car = SideViewRun.AddCar(s, new Vector2(0, 50));
            wing = SideViewRun.Put(s, "Wing", car.Object, new Vector2(-3, 3), Vector2.One, "carPart2D").Add<Part2D>();
            wing.Object.Add<FixedJoint2D>().ConnectedBody = car.Get<Body2D>();
        });
        run.Run.Step(2);
        wing.Get<FixedJoint2D>()!.BreakForce = 0.01f;
        wing.Get<Body2D>()!.Velocity = new Vector2(-20, 20);
        Assert.True(run.Run.StepUntil(() => wing.AllJointsAreBreaked, 1));
        run.Run.Step(170);
        // The loose wing keeps its size for 170 steps, is partly shrunk after 210 and is switched
        // off by step 270, which is 4.5 seconds.
        Assert.Equal(1, wing.Transform.LocalScale.X);
        run.Run.Step(40);
        Assert.InRange(wing.Transform.LocalScale.X, 0.3f, 0.9f);
        run.Run.Step(60);
        Assert.False(wing.Object.ActiveSelf);
    }

    private static Part2D_CPI AddPart(SceneBuilder s, CarController car, string name, Vector2 at)
    {
        var part = SideViewRun.Put(s, name, car.Object, at, Vector2.One, "carPart2D");
        part.Get<BoxCollider2D>()!.IsTrigger = true;
        part.Get<Body2D>()!.Kinematic = true;
        return part.Add<Part2D_CPI>();
    }
}
