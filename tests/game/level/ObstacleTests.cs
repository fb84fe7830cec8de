/*
 * Tests obstacles and volumes that act on the vehicle or on objects near it. The first test drives
 * a mover by plain steps without a vehicle. The other two build their objects around a VehicleRun,
 * then place bodies by setting their positions and step briefly so that the physics notices the
 * new contacts. Those contacts must be undone when they end, so both tests also move the vehicle
 * away and check the state afterwards.
 */
using Game.Tests.Vehicles;

namespace Game.Tests.Level;

public class ObstacleTests
{
    // The obstacle moves to its far end in one second, waits there for half a second and returns. The last value is its position, from 0 to
    // 1.
    [Theory]
    [InlineData(false, 0.5, 0.5)]
    [InlineData(false, 1.25, 1)]
    [InlineData(false, 2, 0.5)]
    [InlineData(true, 3, 1)]
    public void Obstacle_moves_back_and_forth_or_stays_at_the_end(bool once, double seconds, double share)
    {
        using var run = FreshRun.Start();
        ObstacleMove mover = null!;
        run.Load(s =>
        {
            mover = s.Object("Mover").Add<ObstacleMove>();
            mover.endPosTrans = s.Object("End", at: new Vector3(10, 0, 0)).Transform;
            mover.intervalTime = 0.5f;
            mover.onShot = once;
        });
        // The transform is kept because the component is gone after a single move, and the
        // position is still read then.
        var trans = mover.Transform;
        // A second has 60 steps. After 2 s the obstacle has moved for 1 s, waited for 0.5 s and
        // travelled back for 0.5 s, so it is halfway at x = 5.
        run.Step((int)(seconds * 60));
        Assert.Equal(share * 10, trans.Position.X, 0.6);
        Assert.Equal(once, mover == null);
    }

    [Fact]
    public void Vehicle_is_protected_until_its_last_collider_has_left_the_volume()
    {
        using var run = new VehicleRun(build: static (s, vehicle) =>
        {
            // Two more colliders besides the vehicle's own one bring the count in the volume to 3.
            for (var i = 0; i < 2; i++)
                s.Object("Part", vehicle.Object, new Vector3(0, 1 + i, 0)).Add<BoxCollider>().Size = new Vector3(0.5f);
            var volume = s.Object("Shelter", at: new Vector3(0, 300, 0)).Add<BoxCollider>();
            volume.Size = new Vector3(8);
            volume.IsTrigger = true;
            volume.Object.Add<UndestroyTrigger>();
        });
        var body = run.Vehicle.rigid;
        body.Position = new Vector3(0, 300, 0);
        run.Step(0.1);
        Assert.Equal(3, run.Vehicle.undestroyableSemafor);
        // A collider that is switched off inside the volume counts as having left, so 3 becomes 2.
        // It must not be subtracted again when the vehicle moves away, or the count would end at
        // -1 and not at 0.
        run.Vehicle.Transform.Child(run.Vehicle.Transform.ChildCount - 1).Object.SetActive(false);
        run.Step(0.1);
        Assert.Equal(2, run.Vehicle.undestroyableSemafor);
        body.Position = new Vector3(0, 350, 0);
        run.Step(0.1);
        Assert.Equal(0, run.Vehicle.undestroyableSemafor);
    }

    // A small crate is flattened on the spot and falls further once the roller has passed. A large crate stays whole.
    [Theory]
    [InlineData(1, 0.15f)]
    [InlineData(5, 1)]
    public void Roller_flattens_small_objects(float size, float height)
    {
        SceneObject crate = null!;
        using var run = new VehicleRun(build: (s, vehicle) =>
        {
            var roller = s.Object("Roller", vehicle.Object, new Vector3(0, 0, 4)).Add<BoxCollider>();
            roller.Size = new Vector3(3, 1, 2);
            roller.IsTrigger = true;
            roller.Object.Add<RollerTrigger>();
            crate = s.Object("Crate", at: new Vector3(0, -100, 0));
            crate.Add<BoxCollider>().Size = new Vector3(size);
            crate.Add<Body>().UseGravity = false;
        }).Start().JumpInAir();
        var body = run.Vehicle.rigid;
        // The offset is that of the roller, turned with the vehicle, so the crate lands inside the
        // roller whichever way the vehicle points.
        crate.Get<Body>()!.Position = body.Position + Vector3.Transform(new Vector3(0, 0, 4), body.Rotation);
        run.Step(0.05);
        Assert.Equal(height, crate.Transform.Scale.Y, 0.02f);
        // Only the flattened crate is held in place. After the roller has gone, it must become a
        // solid, moving body again.
        Assert.Equal(height < 1, crate.Get<Body>()!.Kinematic);
        body.Position += new Vector3(0, 60, 0);
        run.Step(4);
        Assert.False(crate.Get<Body>()!.Kinematic);
        Assert.False(crate.Get<BoxCollider>()!.IsTrigger);
    }
}
