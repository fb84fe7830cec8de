namespace Game.Tests.Vehicles;

public class CarDamageTests
{
    private static readonly Vector3 FrontalHit = new(0, 0, -20);

    private sealed class Crash : IDisposable
    {
        private readonly GameRun _run = FreshRun.Start();

        public Crash(float detachFactor)
        {
            _run.Load(s =>
            {
                var car = s.Object("Car");
                car.Layer = RearWheelDrive.CarLayerValue;
                car.Add<Body>().UseGravity = false;
                var mesh = new MeshBuilder().Box(default, Vector3.One).Shape("front", static p => new Vector3(0, 0, -p.Z)).Build("body");
                Hull = s.Object("Hull", car).Add<SkinnedMeshRenderer>().Show(mesh);
                var front = s.Object("Front", car);
                Damage = s.Object("Damage", car).Add<CarDamageController>();
                Damage.useBlendShapes = true;
                Damage.blendedMesh = [Hull];
                Damage.blendDirection = [new(0, 0, -1)];
                Damage.blendForceMultiplier = [1];
                Damage.collidersTrans = [front.Transform];
                Damage.colliderMinScale = [new(1, 1, 0.5f)];
                Damage.frontWheelDetachFactor = detachFactor;
                Damage.frontWheelColliders = [s.Object("Left", car).Add<WheelCollider>(), s.Object("Right", car).Add<WheelCollider>()];
                Damage.headlights = [s.Object("Lamps", car)];
            });
            _run.Step();
        }

        public SkinnedMeshRenderer Hull { get; private set; } = null!;

        public CarDamageController Damage { get; private set; } = null!;

        public int WheelsLeft => Damage.frontWheelColliders.Count(static wheel => wheel.Enabled);

        public void Hit(Vector3 relativeVelocity, double pause = 0.4)
        {
            Damage.AddCollisionVector(relativeVelocity);
            _run.Step((int)(pause * 60));
        }

        public void Dispose() => _run.Dispose();
    }

    // A hit from the front at 20 m/s adds a dent of 0.15.
    [Theory]
    [InlineData(1, 0.4, 15)]
    [InlineData(2, 0.4, 30)]
    [InlineData(2, 0.2, 15)]
    [InlineData(30, 0.4, 300)]
    public void Dents_add_up_to_a_limit_and_quick_hits_count_once(int hits, double pause, float weight)
    {
        using var crash = new Crash(detachFactor: 10);
        for (var i = 0; i < hits; i++)
            crash.Hit(FrontalHit, pause);
        Assert.Equal(weight, crash.Hull.GetWeight(0), 0.01f);
        Assert.Equal(1 - 0.5f * Math.Min(weight / 100, 1), crash.Damage.collidersTrans[0]!.LocalScale.Z, 0.001f);
        Assert.False(crash.Damage.headlights[0].ActiveSelf);
    }

    [Theory]
    [InlineData(0, 0, -13)]
    [InlineData(0, 0, 60)]
    [InlineData(60, 0, 0)]
    public void Slow_hits_and_hits_on_other_sides_leave_no_dent(float x, float y, float z)
    {
        using var crash = new Crash(detachFactor: 10);
        crash.Hit(new Vector3(x, y, z));
        Assert.Equal(0, crash.Hull.GetWeight(0));
        Assert.True(crash.Damage.headlights[0].ActiveSelf);
    }

    // The hit causes a damage of 0.3. One wheel comes off if the damage exceeds the given factor, and both wheels if the damage is far
    // higher.
    [Theory]
    [InlineData(0.31f, 2)]
    [InlineData(0.25f, 1)]
    [InlineData(0.19f, 0)]
    public void Hard_hits_tear_off_wheels(float factor, int left)
    {
        using var crash = new Crash(factor);
        crash.Hit(FrontalHit * 2);
        Assert.Equal(left, crash.WheelsLeft);
    }
}
