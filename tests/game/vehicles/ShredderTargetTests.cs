namespace Game.Tests.Vehicles;

public class ShredderTargetTests
{
    [Fact]
    public void Shredder_waits_for_the_vehicle_and_then_takes_as_many_parts_as_fit()
    {
        ShredderTarget shredder = null!;
        var crates = new List<Body>();
        using var run = new VehicleRun(build: (s, _) =>
        {
            var place = s.Object("Place", at: new(0, 1, 100));
            var end = s.Object("End", place, new(0, 0, 6));
            var trigger = s.Object("Shredder", place);
            var box = trigger.Add<BoxCollider>();
            box.IsTrigger = true;
            box.Size = new Vector3(8, 6, 6);
            shredder = trigger.Add<ShredderTarget>();
            shredder.shredderEndPosition = end.Transform;
            shredder.shredderObjectCount = 3;
            for (var i = 0; i < 3; i++)
            {
                var crate = s.Object("Crate", at: new(-3 + 3 * i, 1, 100));
                crate.Add<BoxCollider>();
                crates.Add(crate.Add<Body>());
            }
        });
        run.Start();
        run.Step(0.5);
        Assert.All(crates, static crate => Assert.False(crate.Kinematic));

        var ends = 0;
        run.Vehicle.additionalEvents.StopVehicleEvent.Add(() => ends++);
        run.Vehicle.rigid.Position = new Vector3(0, 3, 100);
        run.Step(0.2);

        Assert.True(ShredderTarget.IsShredding);
        Assert.True(run.Vehicle.rigid.Kinematic);
        Assert.Equal(2, crates.Count(static crate => crate.Kinematic));
        Assert.True(run.Run.StepUntil(static () => !ShredderTarget.IsShredding, 15));
        Assert.InRange(run.Vehicle.Transform.Scale.Z, 0.1f, 0.2f);
        Assert.Equal(106, run.Vehicle.Transform.Position.Z, 0.5f);
        Assert.Equal(1, ends);
    }
}
