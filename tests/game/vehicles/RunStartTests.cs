namespace Game.Tests.Vehicles;

public class RunStartTests
{
    private const int OnRamp = Freeze.PositionX | Freeze.PositionZ | Freeze.RotationY | Freeze.RotationZ;
    private const int Driving = Freeze.PositionX | Freeze.RotationY | Freeze.RotationZ;

    // Test data: the edition, the vehicle's air resistance while it waits, its frozen axes before and after the start, the force that
    // presses it down, and whether it flies at once.
    [Theory]
    [InlineData(0, 10, OnRamp, Driving, 0, -10000, false)]
    [InlineData(4, 10, 0, 0, 0, 0, true)]
    [InlineData(9, 10, 0, 0, 0, -15000, false)]
    [InlineData(12, 10, 0, 0, 0, -15000, false)]
    [InlineData(16, 10, 0, 0, 0, -10000, false)]
    [InlineData(18, 10, 0, 0, 0, -5000, false)]
    [InlineData(20, 10, 0, 0, 0, 0, true)]
    [InlineData(22, VehicleRun.AuthoredDrag, 0, 0, 0, -15000, false)]
    [InlineData(30, 10, 0, 0, -20000, 0, false)]
    [InlineData(32, 10, OnRamp, Driving, 0, -15000, false)]
    [InlineData(33, 10, 0, 0, 0, -10000, false)]
    public void Each_edition_waits_and_starts_by_its_own_rules(
        int edition,
        float drag,
        int waiting,
        int started,
        float world,
        float own,
        bool flies
    )
    {
        using var run = new VehicleRun((MultiProjectTypeEnum)edition);
        var body = run.Vehicle.rigid;
        Assert.Equal((drag, waiting), (body.Drag, body.Constraints));

        run.Start();

        Assert.Equal((VehicleRun.AuthoredDrag, started, flies), (body.Drag, body.Constraints, run.Vehicle.afterJump));
        var force = run.Vehicle.constForce;
        Assert.Equal((world, own), (force?.Force.Y ?? 0, force?.RelativeForce.Y ?? 0));
    }

    [Fact]
    public void Weak_gravity_needs_less_downforce()
    {
        using var run = new VehicleRun();
        PhysicsWorld.Gravity = new Vector3(0, -5, 0);
        run.Start();
        Assert.Equal(-9000, run.Vehicle.constForce!.RelativeForce.Y);
    }

    [Fact]
    public void Waiting_vehicle_stays_in_place()
    {
        using var run = new VehicleRun();
        run.Step(2);
        var before = run.Vehicle.rigid.Position;
        run.Step(8);
        Assert.InRange(Vector3.Distance(before, run.Vehicle.rigid.Position), 0, 0.002f);
    }

    [Fact]
    public void Shooting_the_vehicle_from_the_slingshot_starts_the_run()
    {
        using var run = new VehicleRun(build: static (s, _) => s.Object("Slingshot").Add<RampSlingshotController>());
        run.Start();
        Assert.Null(run.Vehicle.constForce);
        run.Vehicle.SlingshotShoot(100);
        Assert.NotNull(run.Vehicle.constForce);
        Assert.Equal(15, run.Vehicle.rigid.Velocity.Z, 3);
    }
}
