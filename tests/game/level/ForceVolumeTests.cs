/*
 * Checks trigger volumes that change the movement of bodies passing through: slowing, limiting,
 * steering, locking rotation and lifting. Each test builds a LevelRun with one volume high above
 * the ground, then sends either the vehicle or a box from AddFloating through it. Gravity and drag
 * are off unless a test needs them, so changes in velocity come from the volume.
 */
namespace Game.Tests.Level;

public class ForceVolumeTests
{
    [Fact]
    public void Volume_slows_the_vehicle_once()
    {
        using var run = new LevelRun(static s => LevelRun.AddVolume(s, new(0, 300, 20), new(20, 20, 2)).Add<SlowDownTrigger>());
        run.Fly(new Vector3(0, 0, 40)).Step(1);
        Assert.Equal(38, run.Body.Velocity.Z, 0.5f);
        // Puts the vehicle back in front of the volume, still moving at 38. A second slowdown of
        // the same size would bring it to 36 and fail the check.
        run.Body.Position = new Vector3(0, 300, 0);
        run.Step(1);
        Assert.Equal(38, run.Body.Velocity.Z, 0.5f);
    }

    // The speed drops to the limit of 10 m/s in a single step of a fiftieth of a second. Axes with a weight of 0 keep their speed.
    [Fact]
    public void Speed_limit_applies_only_to_the_chosen_axes()
    {
        Body body = null!;
        using var run = new LevelRun(s =>
        {
            var volume = LevelRun.AddVolume(s, new(0, 500, 0), new(100, 100, 100)).Add<TriggerChangeRigidbody>();
            // The box is on no special layer, so the volume has to accept all of them.
            volume.layerMask = Layers.All;
            volume.clampVelocity = true;
            volume.clampedDirections = new Vector3(1, 0, 1);
            // A rate of 50 times a step of 0.02 s is 1, so the whole drop fits into one step. The
            // limit of 10 is not set here and comes from the component.
            volume.clampVelocitySpeed = 50;
            body = AddFloating(s, new(0, 500, 0));
        });
        body.Velocity = new Vector3(12, -5, 0);
        run.Step(0.2);
        Assert.Equal(10, body.Velocity.X, 0.1f);
        Assert.Equal(-5, body.Velocity.Y, 0.1f);
    }

    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void Body_is_steered_to_a_point_at_constant_speed(bool byDistance, bool byCurve)
    {
        Body body = null!;
        using var run = new LevelRun(s =>
        {
            // The volume is large enough to hold the start and the target, so the steering does
            // not break off on the way.
            var volume = LevelRun.AddVolume(s, new(0, 500, 0), new(200, 200, 200)).Add<TriggerChangeRigidbody>();
            volume.layerMask = Layers.All;
            volume.useTargetVelocity = volume.checkIfReachTarget = true;
            volume.targetVelocity = s.Object("Target", at: new(10, 500, 40)).Transform;
            volume.useZDistanceDependence = byDistance;
            volume.useZDistanceDependencev2 = byCurve;
            body = AddFloating(s, new(0, 500, 0));
        });
        body.Velocity = new Vector3(0, 0, 20);
        var nearest = float.MaxValue;
        // The target is about 41 m away, which takes some 2 s at 20 m/s. The 180 steps are 3 s,
        // and the body flies on past the target, so the smallest distance is recorded.
        for (var i = 0; i < 180; i++)
        {
            run.Flow.Run.Step();
            nearest = Math.Min(nearest, Vector3.Distance(body.Position, new(10, 500, 40)));
        }
        Assert.InRange(nearest, 0, 3.5f);
        // Steering may turn the velocity, but must neither brake the body much nor speed it up.
        Assert.InRange(body.Velocity.Length(), 15, 21);
    }

    [Fact]
    public void Vehicle_can_turn_again_only_when_all_its_parts_have_left_the_volume()
    {
        using var run = new LevelRun(static s =>
            LevelRun.AddVolume(s, new(0, 300, 20), new(20, 20, 10)).Add<FreezeRotationTrigger>().freezeX = true);
        run.Fly(new Vector3(0, 0, 10));
        // Set after Fly, which clears all constraints. The volume must add its own constraint to
        // this one and later take away only its own.
        run.Body.Constraints = Freeze.RotationZ;
        // The volume reaches from Z = 15 to 25. At 10 m/s the vehicle is at 10 after this step, at
        // 20 after the next, and at 35, clear of the volume, after the last.
        run.Step(1);
        Assert.Equal(Freeze.RotationZ, run.Body.Constraints);
        run.Step(1);
        Assert.Equal(Freeze.RotationX | Freeze.RotationZ, run.Body.Constraints);
        run.Step(1.5);
        Assert.Equal(Freeze.RotationZ, run.Body.Constraints);
    }

    // The water lifts an object by 8 N per kg at the surface, and by twice that from 1 m of depth on. That exceeds gravity, so the object
    // floats.
    [Fact]
    public void Water_carries_floating_objects()
    {
        Buoyancy buoyancy = null!;
        using var run = new LevelRun(s =>
        {
            // The volume is 20 high around 500, so the surface is at 510 and the box starts 5 m
            // below it.
            var water = LevelRun.AddVolume(s, new(0, 500, 0), new(50, 20, 50));
            water.Tag = "Water";
            water.Add<WaterBody>();
            var body = AddFloating(s, new(0, 505, 0));
            body.UseGravity = true;
            // Drag calms the bobbing. Without it, the box would swing around its resting depth for
            // long.
            body.Drag = 2;
            buoyancy = body.Object.Add<Buoyancy>();
        });
        run.Step(0.2);
        Assert.True(buoyancy.IsUnderWater);
        run.Step(15);
        Assert.True(buoyancy.IsFloating);
        // The lift is 8 * (1 + depth). It equals gravity, which is 9.81, at a depth of 0.23 m.
        Assert.Equal(510 - 0.23f, buoyancy.Transform.Position.Y, 0.15f);
    }

    /// <summary>
    /// Makes a box that no force acts on by default. The water test turns gravity and drag back on
    /// for its own.
    /// </summary>
    private static Body AddFloating(SceneBuilder s, Vector3 at)
    {
        var item = s.Object("Thing", at: at);
        item.Add<BoxCollider>();
        var body = item.Add<Body>();
        body.UseGravity = false;
        body.Drag = 0;
        return body;
    }
}
