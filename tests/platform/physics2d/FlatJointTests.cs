/*
 * Builds small 2D scenes with joints, lets the physics run, and checks where bodies settle, which
 * forces a joint reports and when it breaks. A test makes its objects through FlatWorld, advances
 * with Steps and then reads the bodies, the joints or a FlatListener. xUnit creates a new instance
 * of the class for each case and disposes it afterwards, so a case has its own world. Fifty
 * physics steps are one second, and the expected distances rely on that.
 */
namespace Platform.Tests.Physics2D;

public sealed class FlatJointTests : IDisposable
{
    private readonly FlatWorld _world = new();

    public void Dispose() => _world.Dispose();

    // A negative speed turns the wheels clockwise: the car goes to the right.
    [Theory]
    [InlineData(-900, 1)]
    [InlineData(900, -1)]
    public void Car_on_wheel_joints_drives_and_stops(float speed, int direction)
    {
        _world.Ground();
        var car = _world.Car(new Vector2(0, 1));
        // Two seconds let the car drop from 1 m to its rest height of 0.8 m, so that the motors
        // start with the wheels on the ground.
        _world.Steps(100);
        var wheels = car.All<WheelJoint2D>();
        foreach (var wheel in wheels)
            wheel.Motor = new JointMotor2D(speed, 400);
        _world.Steps(150);
        // Wheels with a radius of 0.4 m that turn by 900 degrees per second drive the car at 6.28 m/s.
        Assert.Equal(direction * 6.28f, car.Velocity.X, 0.5f);
        Assert.Equal(speed, wheels[0].Speed, 30f);
        // A motor with a target speed of 0 and torque to spend is a brake. Three seconds must stop
        // the car without tipping the chassis.
        foreach (var wheel in wheels)
            wheel.Motor = new JointMotor2D(0, 400);
        _world.Steps(150);
        Assert.True(car.Velocity.Length() < 0.05f);
        Assert.True(Math.Abs(Maths.DeltaAngle(0, car.Rotation)) < 5);
    }

    // A load of 10 kg hangs below the joint and pulls it with 98.1 N.
    [Theory]
    [InlineData(typeof(HingeJoint2D))]
    [InlineData(typeof(FixedJoint2D))]
    public void Joint_holds_its_load_and_breaks_above_it(Type kind)
    {
        var load = _world.Box("Load", Vector2.Zero, Vector2.One, 'd', 10);
        var listener = load.Add<FlatListener>();
        var joint = (Joint2D)load.Add(kind);
        joint.Anchor = new Vector2(0, 0.5f);
        _world.Steps(200);
        Assert.Equal(0, load.Transform.Position.Y, 0.03f);
        Assert.Equal(98.1f, joint.ReactionForce.Length(), 2f);
        joint.BreakForce = 110;
        // The push adds 1 N to the weight, so the joint bears about 99.1 N: below the limit of 110
        // here, above the limit of 90 further down.
        load.Get<Body2D>()!.AddForce(new Vector2(0, -1));
        _world.Steps(5);
        Assert.Empty(listener.Calls);
        joint.BreakForce = 90;
        load.Get<Body2D>()!.AddForce(new Vector2(0, -1));
        _world.Steps(50);
        // The 1 is the number of joints found inside the handler: the broken joint is still on its
        // object while the notification runs.
        Assert.Equal(["broke 1"], listener.Calls);
        // The variable still holds its reference. The engine's own equality makes a destroyed
        // joint equal to null.
        Assert.True(joint == null);
        Assert.True(load.Transform.Position.Y < -2);
    }

    [Fact]
    public void Joint_is_restored_when_its_body_returns_to_the_simulation()
    {
        PhysicsWorld2D.Gravity = Vector2.Zero;
        var own = _world.Box("Own", Vector2.Zero, Vector2.One, 'd').Get<Body2D>()!;
        var other = _world.Box("Other", new Vector2(2, 0), Vector2.One, 'd').Get<Body2D>()!;
        var joint = own.Object.Add<FixedJoint2D>();
        joint.ConnectedBody = other;
        _world.Steps(2);
        own.Simulated = false;
        // Turning the point (2, 0) by 90 degrees about the origin gives (0, 2), so the bodies keep
        // their relative pose. The additional full turn must not count as a twist that the joint
        // has to undo.
        own.Rotation = 360 + 90;
        other.Position = new Vector2(0, 2);
        other.Rotation = 90;
        own.Simulated = true;
        _world.Steps(20);
        Assert.True(own.Velocity.Length() + other.Velocity.Length() < 0.05f, "The bodies moved after they were turned together");
        EngineObject.Destroy(other.Object);
        // Once its partner is destroyed, the joint must not hold this body: 1 m/s for 50 steps is
        // 1 m.
        own.Velocity = Vector2.UnitX;
        _world.Steps(50);
        Assert.Equal(1, own.Position.X, 0.05f);
    }

    // A beam of 10 kg and 2 m, held at its left end. Its weight causes a torque of 98.1 Nm.
    [Theory]
    [InlineData(110, 0)]
    [InlineData(85, 1)]
    public void Torque_breaks_a_fixed_joint(float bears, int breaks)
    {
        var beam = _world.Box("Beam", Vector2.Zero, new Vector2(2, 0.2f), 'd', 10);
        var listener = beam.Add<FlatListener>();
        var joint = beam.Add<FixedJoint2D>();
        joint.Anchor = new Vector2(-1, 0);
        _world.Steps(30);
        Assert.Equal(98.1f, Math.Abs(joint.ReactionTorque), 3f);
        joint.BreakTorque = bears;
        _world.Steps(30);
        Assert.Equal(breaks, listener.Calls.Count);
    }

    /// <summary>
    /// The centre of the gate is 1 m from the post's centre, so its weight pulls with up to 98.1 Nm
    /// and it sinks to the lower limit. A motor with 500 Nm overcomes that and lifts it to the
    /// upper limit.
    /// </summary>
    [Theory]
    [InlineData(-30, 10, 0, -30)]
    [InlineData(-30, 10, 500, 10)]
    public void Hinge_turns_between_its_limits(float min, float max, float torque, float expected)
    {
        var post = _world.Box("Post", new Vector2(0, 5), Vector2.One);
        post.Add<Body2D>().Kind = BodyKind2D.Static;
        var gate = _world.Box("Gate", new Vector2(1, 5), new Vector2(2, 0.2f), 'd', 10);
        var hinge = post.Add<HingeJoint2D>();
        hinge.ConnectedBody = gate.Get<Body2D>();
        hinge.Limits = (min, max);
        if (torque > 0)
            hinge.Motor = new JointMotor2D(90, torque);
        _world.Steps(150);
        Assert.Equal(expected, gate.Get<Body2D>()!.Rotation, 2.2f);
    }

    /// <summary>
    /// Both anchor points lie 0.5 m from the centre of their box. Doubled boxes must have them at 1
    /// m, so the centres move from 1 m to 2 m apart.
    /// </summary>
    [Fact]
    public void Joint_keeps_its_anchor_points_when_its_bodies_grow()
    {
        PhysicsWorld2D.Gravity = Vector2.Zero;
        var boxes = Enumerable.Range(0, 2).Select(i => _world.Box("Box", new Vector2(i, 0), Vector2.One, 'd').Get<Body2D>()!).ToArray();
        var hinge = boxes[0].Object.Add<HingeJoint2D>();
        hinge.Anchor = new Vector2(0.5f, 0);
        hinge.ConnectedBody = boxes[1];
        _world.Steps(2);
        foreach (var box in boxes)
            box.Transform.LocalScale = new Vector3(2);
        _world.Steps(100);
        Assert.Equal(2, Vector2.Distance(boxes[0].Position, boxes[1].Position), 0.05f);
    }
}
