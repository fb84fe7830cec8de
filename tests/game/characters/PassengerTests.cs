using Game.Tests.Vehicles;

namespace Game.Tests.Characters;

public class PassengerTests
{
    [Fact]
    public void Touching_a_passenger_throws_them_out_only_when_the_vehicle_is_clear_of_the_ramp()
    {
        RagdollSimpleController? passenger = null;
        using var run = new VehicleRun(build: (s, vehicle) =>
        {
            passenger = Add(s, vehicle).Add<RagdollSimpleController>();
            passenger.mainRigid = passenger.Get<Body>();
            passenger.myVehicleRigid = vehicle.Get<Body>();
            // A branch in the level, at the height of the passenger's head.
            s.Object("Branch", at: new(0, 2, 0)).Add<BoxCollider>().Size = new(20, 0.4f, 2);
        }).Start();
        run.Step(0.3);
        Assert.False(passenger!.physicEnabled);
        run.JumpInAir();
        DriveUnderBranch();
        Assert.False(passenger.physicEnabled);
        run.Step(0.3);
        DriveUnderBranch();
        Assert.True(passenger.physicEnabled);
        Assert.Null(passenger.Transform.Parent);
        Assert.False(passenger.mainRigid!.Kinematic);
        Assert.True(passenger.mainRigid.Velocity.Z > 5 || passenger.mainRigid.Position.Z > 0);
        Assert.Equal(1, Time.Scale);

        void DriveUnderBranch()
        {
            run.Vehicle.rigid.Position = new Vector3(0, 0.8f, -4);
            run.Vehicle.rigid.Velocity = new Vector3(0, 2, 25);
            run.Step(0.3);
        }
    }

    [Fact]
    public void Hidden_passenger_is_thrown_out_at_the_first_hit_after_the_jump()
    {
        RagdollVerySimpleController? passenger = null;
        SceneObject? dummy = null;
        using var run = new VehicleRun(build: (s, vehicle) =>
        {
            dummy = s.Object("Dummy", vehicle.Object);
            passenger = Add(s, vehicle).Add<RagdollVerySimpleController>();
            passenger.objectsToDisable = [dummy];
            passenger.mainRigid = passenger.Get<Body>();
            passenger.myVehicleRigid = vehicle.Get<Body>();
        }).Start();
        passenger!.HandleRWDFirstCollision();
        Assert.False(passenger.Object.Active);
        run.JumpInAir();
        run.Vehicle.rigid.Velocity = new Vector3(0, 3, 20);
        run.Vehicle.additionalEvents.OnFirstCollision(true);
        Assert.True(passenger.Object.Active);
        Assert.False(dummy!.Active);
        Assert.Equal(new Vector3(0, 3, 20), passenger.mainRigid!.Velocity);
    }

    private static SceneObject Add(SceneBuilder s, RearWheelDrive vehicle)
    {
        var passenger = s.Object("Passenger", vehicle.Object, new(0, 1.2f, 0));
        passenger.Layer = RearWheelDrive.Ragdoll1LayerValue;
        passenger.Add<BoxCollider>().Size = new(0.4f, 0.8f, 0.4f);
        passenger.Add<Body>();
        return passenger;
    }
}
