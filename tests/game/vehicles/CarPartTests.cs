namespace Game.Tests.Vehicles;

public class CarPartTests
{
    // A part of the vehicle withstands the given number of hits and falls off at the next one. Hits by the vehicle's own parts, marked
    // objects or triggers don't count.
    [Theory]
    [InlineData(0, "", "Default", false, 1)]
    [InlineData(2, "", "Default", false, 3)]
    [InlineData(0, "IgnoreHitCar", "Default", false, 0)]
    [InlineData(0, "", "Car", false, 0)]
    [InlineData(0, "", "Default", true, 0)]
    public void Part_falls_off_after_enough_hits(int counter, string tag, string layer, bool trigger, int fallsAt)
    {
        using var run = FreshRun.Start();
        CarPart part = null!;
        SceneObject ball = null!;
        run.Load(s =>
        {
            var car = s.Object("Car");
            car.Add<Body>().UseGravity = false;
            part = AddPart(s, car);
            part.minCollisionCounter = part.maxCollisionCounter = counter;
            ball = s.Object("Ball", at: new(0, 50, 0));
            ball.Tag = tag;
            ball.Layer = Layers.Index(layer);
            ball.Add<SphereCollider>().IsTrigger = trigger;
            ball.Add<Body>().UseGravity = false;
        });
        PhysicsWorld.SetLayersMeet(RearWheelDrive.CarLayerValue, RearWheelDrive.CarLayerValue, true);
        var hits = 0;
        while (part.rigid.Kinematic && hits < 5)
        {
            hits++;
            ball.Get<Body>()!.Position = Vector3.Zero;
            run.Step(4);
            ball.Get<Body>()!.Position = new Vector3(0, 50, 0);
            run.Step(4);
        }
        Assert.Equal(fallsAt == 0, part.rigid.Kinematic);
        if (fallsAt > 0)
            Assert.Equal(fallsAt, hits);
    }

    [Fact]
    public void Fallen_part_takes_attached_parts_along_at_the_vehicle_s_speed()
    {
        using var run = FreshRun.Start();
        CarPart door = null!, mirror = null!;
        Body body = null!;
        run.Load(s =>
        {
            var car = s.Object("Car");
            body = car.Add<Body>();
            body.UseGravity = false;
            door = AddPart(s, car);
            mirror = AddPart(s, car);
            door.carRigid = mirror.carRigid = body;
            door.dependentCarParts = [mirror];
        });
        run.Step();
        body.Velocity = new Vector3(0, 0, 20);
        Assert.NotNull(door.EnableAndGetRigid());
        Assert.Null(door.EnableAndGetRigid());
        Assert.All((CarPart[])[door, mirror], part =>
        {
            Assert.Null(part.Transform.Parent);
            Assert.InRange(part.rigid.Velocity.Z, 17, 23);
        });
    }

    [Fact]
    public void Part_that_was_never_switched_on_stays_in_place()
    {
        using var run = FreshRun.Start();
        CarPart part = null!;
        run.Load(s =>
        {
            var car = s.Object("Car");
            car.SetActive(false);
            part = AddPart(s, car);
        });
        run.Step();
        Assert.Null(part.EnableAndGetRigid());
    }

    private static CarPart AddPart(SceneBuilder s, SceneObject car)
    {
        var holder = s.Object("Part", car);
        holder.Layer = RearWheelDrive.CarLayerValue;
        holder.Add<Body>();
        holder.Add<MeshCollider>().Mesh = new MeshBuilder().Box(default, new Vector3(1, 1, 0.1f)).Build("panel");
        return holder.Add<CarPart>();
    }
}
