/*
 * Tests two things that the player meets in the side view: a parked car that a heavy object can
 * wreck, and a volume in which the car may stand still. The first test launches a body from x = -8
 * at a car at x = 0 and counts the destroy events. The second drives the player's car through a
 * trigger and compares the static flag with the events that were sent.
 */
namespace Game.Tests.SideView;

public sealed class SceneryTests
{
    // Test data: the object that hits a parked car, its speed, and whether it destroys the car.
    [Theory]
    [InlineData("container", 9, true)]
    [InlineData("container", 5, false)]
    [InlineData("held container", 9, false)]
    [InlineData("crate", 9, false)]
    [InlineData("car", 9, true)]
    public void Parked_car_is_destroyed_by_a_fast_hit_from_a_heavy_object(string hitter, float speed, bool destroyed)
    {
        SceneCar2D car = null!;
        Body2D thing = null!, door = null!;
        var blows = 0;
        using var run = SideViewRun.Start(s =>
        {
            car = AddParked(s, new Vector2(0, 50));
            door = SideViewRun.Put(s, "Door", car.Object, new Vector2(0, 3), Vector2.One, "ignoreCarCollisions").Get<Body2D>()!;
            door.Kinematic = true;
            thing =
                hitter == "car"
                    ? AddParked(s, new Vector2(-8, 50)).Get<Body2D>()!
                    : SideViewRun.Put(s, "Thing", null, new Vector2(-8, 50), Vector2.One).Get<Body2D>()!;
            // A held container gets the component too and differs only in its kinematic body,
            // while a crate is the same box without the component. Each row that spares the car
            // therefore lacks just one condition: speed, a free body or weight class.
            if (hitter.Contains("container", StringComparison.Ordinal))
                thing.Object.Add<SceneContainer2D>();
        });
        car.OnCarDestroy += () => blows++;
        thing.Kinematic = hitter == "held container";
        thing.Velocity = new Vector2(speed, 0);
        run.Run.Step(120);
        Assert.Equal((destroyed, destroyed ? 1 : 0), (car.IsDestroyed, blows));
        // At this speed the car's parts may or may not come off.
        Assert.True(destroyed || door.Kinematic);
    }

    [Fact]
    public void Car_may_stop_in_the_volume_until_its_last_part_has_left()
    {
        Collider2DTriggerEvent volume = null!;
        var told = new List<bool>();
        using (var run = SideViewRun.Start(s =>
        {
            Collider2DTriggerEvent.IgnoreGameOverVelocityEvent += told.Add;
            SideViewRun.AddCar(s, new Vector2(0, 50));
            var area = s.Object("Volume", at: new Vector3(6, 50, 0));
            area.Add<BoxCollider2D>().Size = new Vector2(3, 10);
            area.Get<BoxCollider2D>()!.IsTrigger = true;
            volume = area.Add<Collider2DTriggerEvent>();
            volume.ignoreGameOverVelocity = true;
        }))
        {
            var car = CarController.Instance!;
            car.MyVelocity = new Vector2(6, 0);
            Assert.True(run.Run.StepUntil(static () => CarController.IgnoreGameOverVelocity, 2));
            // The hull is 4 long and the volume ends at 6 + 1.5 = 7.5, so the rear is out when the
            // car's centre passes 7.5 + 2 = 9.5.
            Assert.True(run.Run.StepUntil(static () => !CarController.IgnoreGameOverVelocity, 4));
            // The trigger reports that the car has left only when the rear of the hull is out.
            Assert.InRange(car.carRigid.Position.X, 9.4f, 9.9f);
        }
        Assert.Equal([true, false], told);
    }

    private static SceneCar2D AddParked(SceneBuilder s, Vector2 at)
    {
        var hull = SideViewRun.Put(s, "Parked", null, at, new Vector2(3, 1), "car2D");
        var around = hull.Add<BoxCollider2D>();
        // This trigger is half a unit larger than the solid hull on each side, so a body enters it
        // before it touches the hull. The speed limit of 6 below lies between the tested speeds 5
        // and 9.
        around.Size = new Vector2(4, 2);
        around.IsTrigger = true;
        var car = hull.Add<SceneCar2D>();
        car.triggerVelocity = 6;
        return car;
    }
}
