/*
 * Checks how rigid bodies react to forces, moves, changed settings and broken values. A test
 * builds boxes in its own World, changes a body and advances time with Steps, which counts physics
 * steps of 0.02 seconds, with Seconds, or with Run.Step, which runs one frame of 1/60 second.
 * Frames and physics steps do not coincide, so the choice between them matters in tests of
 * interpolation and slow motion. Expected values follow from simple mechanics, with tolerances for
 * the solver. A velocity of exactly zero is used as the sign that a body has come to rest.
 */
namespace Platform.Tests.Physics;

public sealed class BodyTests : IDisposable
{
    private readonly World _world = new();

    public void Dispose() => _world.Dispose();

    /// <summary>
    /// Makes a body that keeps its motion, without gravity or angular drag, so that a change in its
    /// velocity comes from the test. The mass of 2 tells forces from accelerations.
    /// </summary>
    private Body Free(Vector3 at, float mass = 2)
    {
        var body = _world.Box("Free", at, Vector3.One, mass: mass).Get<Body>()!;
        body.UseGravity = false;
        body.AngularDrag = 0;
        return body;
    }

    /// <summary>
    /// Compares by distance, so the tolerance holds for the whole vector and not for its parts.
    /// </summary>
    private static void Near(Vector3 expected, Vector3 actual, float tolerance = 1e-3f) =>
        Assert.True(Vector3.Distance(expected, actual) <= tolerance, $"{actual} is not {expected}");

    public enum Nudge
    {
        Velocity,
        Push,
        Gravity,
    }

    // Bodies fall asleep after half a second of rest. A nudge at that very moment must not be lost.
    [Theory]
    [InlineData(Nudge.Velocity)]
    [InlineData(Nudge.Push)]
    [InlineData(Nudge.Gravity)]
    public void Resting_body_moves_whenever_it_is_nudged(Nudge nudge)
    {
        // Half a second is 25 steps, so the loop tries the moments before, at and after falling
        // asleep.
        for (var rest = 20; rest <= 30; rest++)
        {
            var body = Free(Vector3.Zero);
            _world.Steps(rest);
            switch (nudge)
            {
                case Nudge.Velocity:
                    body.Velocity = Vector3.UnitX;
                    break;
                case Nudge.Push:
                    body.AddForce(Vector3.UnitX, ForceMode.VelocityChange);
                    break;
                default:
                    body.UseGravity = true;
                    break;
            }
            _world.Steps(25);
            // 25 steps at 1 m/s cover 0.5 m, and a fall in that time is longer still.
            Assert.True(body.Position.Length() > 0.4f, $"after {rest} steps of rest");
            EngineObject.Destroy(body.Object);
            // Lets the destroyed body leave the world before the next one is made at the same
            // place.
            _world.Steps(1);
        }
    }

    [Theory]
    [InlineData(ForceMode.Force, 0, 0.1f)]
    [InlineData(ForceMode.Acceleration, 0, 0.2f)]
    [InlineData(ForceMode.Impulse, 5, 5)]
    [InlineData(ForceMode.VelocityChange, 10, 10)]
    public void Forces_act_by_their_mode(ForceMode mode, float atOnce, float afterStep)
    {
        var body = Free(Vector3.Zero);
        // Turned by 90 degrees, the body's own forward axis points along the world's x axis, which
        // shows that the force is relative.
        body.Rotation = Maths.FromEuler(0, 90, 0);
        _world.Steps(1);
        body.AddForce(new Vector3(0, 0, 10), mode, relative: true);
        // Impulses and velocity changes act at once. 10 / 2 kg gives 5 for an impulse, while a
        // force must wait for the step: 10 / 2 * 0.02 = 0.1.
        Near(new Vector3(atOnce, 0, 0), body.Velocity);
        _world.Steps(1);
        Near(new Vector3(afterStep, 0, 0), body.Velocity);
        // In slow motion many frames have no physics step. Forces that are applied in these frames add up until the next step and then end.
        Time.Scale = 0.1f;
        body.Velocity = Vector3.Zero;
        body.AddForce(new Vector3(0, 0, 10), mode);
        _world.Run.Step();
        body.AddForce(new Vector3(0, 0, 10), mode);
        // At a tenth of the speed a physics step comes about every 12 frames. Three steps follow,
        // but the two forces may count in one of them only, hence twice the value of a single
        // force.
        _world.Steps(3);
        Near(new Vector3(0, 0, 2 * afterStep), body.Velocity);
        body.Kinematic = true;
        body.AddForce(new Vector3(0, 0, 10), mode);
        Assert.Equal(Vector3.Zero, body.Velocity);
        // The force given to the kinematic body must be dropped, not saved until it is released.
        body.Kinematic = false;
        _world.Steps(2);
        Assert.Equal(Vector3.Zero, body.Velocity);
    }

    // The body must fall whether it was held in place for some time or not at all.
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(60)]
    public void Body_falls_once_it_is_no_longer_kinematic(int steps)
    {
        var body = _world.Box("Held", new Vector3(0, 20, 0), Vector3.One, mass: 2, kinematic: true).Get<Body>()!;
        _world.Steps(steps);
        body.Kinematic = false;
        _world.Steps(50);
        // One second of free fall is about 5 m, from 20 down to 15. A body that started late or
        // kept a wrong speed would miss the range.
        Assert.InRange(body.Position.Y, 14, 15.4f);
    }

    [Fact]
    public void Torque_turns_a_body_by_its_inertia_up_to_the_maximum_spin()
    {
        var body = Free(Vector3.Zero, mass: 6);
        // A cube of 6 kg with sides of 1 m has a moment of inertia of 1 kg m².
        body.AddTorque(new Vector3(0, 3, 0), ForceMode.Impulse);
        Near(new Vector3(0, 3, 0), body.Spin);
        body.AddTorque(new Vector3(0, 50, 0));
        // A torque of 50 over 0.02 seconds adds 1 rad/s, which makes 4. The next one would add 10
        // and is cut off at the limit of 7.
        _world.Steps(1);
        Near(new Vector3(0, 4, 0), body.Spin);
        body.AddTorque(new Vector3(0, 500, 0));
        _world.Steps(1);
        Near(new Vector3(0, 7, 0), body.Spin);
        body.MaxSpin = 250;
        // The limit can be raised, and a fast spin then lasts.
        body.Spin = new Vector3(0, 100, 0);
        _world.Steps(10);
        Near(new Vector3(0, 100, 0), body.Spin, 0.1f);
    }

    [Fact]
    public void Drag_slows_a_body_and_extreme_drag_stops_it_smoothly()
    {
        var slow = Free(Vector3.Zero);
        var stopped = Free(new Vector3(10, 0, 0));
        slow.Drag = 1;
        stopped.Drag = 100;
        slow.Velocity = stopped.Velocity = new Vector3(0, 0, 10);
        _world.Steps(50);
        // Each step keeps 1 - 1 * 0.02 of the speed, and 10 * 0.98^50 is 3.64. A drag of 100 would
        // take away twice the speed in a step, so it must stop at zero and not reverse the motion.
        Assert.Equal(3.64f, slow.Velocity.Z, 2);
        Assert.Equal(0, stopped.Velocity.Z);
        Assert.InRange(stopped.Position.Z, 0, 0.001f);
    }

    [Fact]
    public void Explosion_force_fades_with_distance_and_lifts()
    {
        // Distances count to the surface, half a metre before the centre. The far body is thus 10
        // m away, at the edge of the radius, and gets nothing. The half body is 5 m away and gets
        // 500 N, which is 10 m/s after a step of 0.02 seconds.
        var far = Free(new Vector3(10.5f, 0, 0), 1);
        var half = Free(new Vector3(-5.5f, 0, 0), 1);
        var twice = Free(new Vector3(0, 0, 5.5f), 1);
        half.AddExplosion(1000, Vector3.Zero, 10);
        far.AddExplosion(1000, Vector3.Zero, 10);
        twice.AddExplosion(1000, Vector3.Zero, 10);
        // Two explosions before the same step add up.
        twice.AddExplosion(1000, Vector3.Zero, 10);
        _world.Steps(1);
        Near(Vector3.Zero, far.Velocity);
        Near(new Vector3(-10, 0, 0), half.Velocity, 0.01f);
        Near(new Vector3(0, 0, 20), twice.Velocity, 0.02f);
        half.Velocity = Vector3.Zero;
        // The body is level with the explosion, so without the lift it would get no upward speed.
        half.AddExplosion(1000, Vector3.Zero, 10, lift: 5);
        _world.Steps(1);
        Assert.True(half.Velocity.Y > 6);
    }

    [Fact]
    public void Frozen_axes_do_not_move_and_constraints_can_be_stored_and_restored()
    {
        var body = Free(Vector3.Zero);
        // The constraints are bits. 2 and 8 hold the position along x and z, and 32 and 64 hold
        // the spin around y and z.
        body.Constraints = 10;
        body.Velocity = new Vector3(1, 2, 3);
        Near(new Vector3(0, 2, 0), body.Velocity);
        body.Constraints = 32 | 64;
        body.Spin = new Vector3(1, 1, 1);
        Near(new Vector3(1, 0, 0), body.Spin);
        var stored = body.Constraints;
        body.Constraints = 0;
        body.Velocity = new Vector3(1, 2, 3);
        _world.Steps(5);
        Near(new Vector3(1, 2, 3), body.Velocity);
        body.Constraints = stored;
        // The value must read back as the same number, 32 + 64, because game code can store it.
        Assert.Equal(96, body.Constraints);
        body.Constraints |= 2;
        // A new constraint also removes the speed that the body already has along that axis,
        // without waiting for a step.
        Near(new Vector3(0, 2, 3), body.Velocity);
    }

    [Fact]
    public void Moving_the_centre_of_mass_causes_no_jolt()
    {
        var body = Free(Vector3.Zero);
        Near(Vector3.Zero, body.CenterOfMass);
        body.Velocity = new Vector3(1, 2, 3);
        body.Spin = new Vector3(0, 2, 1);
        _world.Steps(3);
        var points = new[] { Vector3.Zero, Vector3.UnitX, new Vector3(0, 3, 1) };
        // The velocity at a fixed point of a spinning body includes the spin. When the centre
        // moves, the velocity of the centre must change so that these values stay the same.
        var before = points.Select(body.VelocityAt).ToArray();
        var place = body.Position;
        body.CenterOfMass = new Vector3(0, -0.5f, 0.2f);
        Check();
        Near(new Vector3(0, -0.5f, 0.2f), body.CenterOfMass);
        body.ResetCenterOfMass();
        Check();
        Near(Vector3.Zero, body.CenterOfMass);

        void Check()
        {
            // The result does not matter. The query makes the physics work with the changed body
            // while no time passes, so its place can be compared exactly.
            _ = Casts.TouchesSphere(Vector3.Zero, 1);
            Near(place, body.Position);
            for (var i = 0; i < points.Length; i++)
                Near(before[i], body.VelocityAt(points[i]));
        }
    }

    [Fact]
    public void Rays_hit_a_teleported_body_at_once_and_it_keeps_its_speed()
    {
        var body = Free(Vector3.Zero);
        body.Interpolation = Interpolation.Interpolate;
        body.Velocity = new Vector3(0, 0, 30);
        _world.Seconds(0.5f);
        body.Transform.Position = new Vector3(100, 0, 0);
        // No step has run since the teleport, so the query itself must take the new position into
        // account.
        Assert.True(Casts.Ray(new Vector3(100, 5, 0), -Vector3.UnitY, out var hit));
        Assert.Equal(body, hit.Body);
        Near(new Vector3(0, 0, 30), body.Velocity);
        Assert.Equal(new Vector3(100, 0, 0), body.Position);
        for (var i = 0; i < 10; i++)
        {
            _world.Run.Step();
            // Interpolation must not blend from the old place at 0 to the new one at 100.
            Assert.Equal(100, body.Transform.Position.X, 3);
        }
        // Setting the rotation in every frame must not disturb the interpolated position.
        var last = body.Transform.Position.Z;
        for (var i = 0; i < 30; i++)
        {
            body.Transform.Rotation = Maths.FromEuler(0, i, 0);
            _world.Run.Step();
            // 30 m/s over 1/60 second is 0.5 m in each frame.
            Assert.Equal(0.5f, body.Transform.Position.Z - last, 2);
            last = body.Transform.Position.Z;
        }
    }

    [Fact]
    public void Slow_motion_interpolates_between_physics_steps()
    {
        var body = Free(Vector3.Zero);
        body.Interpolation = Interpolation.Interpolate;
        body.Velocity = new Vector3(0, 0, 30);
        _world.Steps(5);
        Time.Scale = 0.05f;
        _world.Steps(2);
        var last = body.Transform.Position.Z;
        for (var i = 0; i < 60; i++)
        {
            _world.Run.Step();
            // At this time scale a physics step comes every 24 frames. The body must still advance
            // evenly, by 0.5 * 0.05 m a frame, in the frames between.
            Assert.Equal(0.025f, body.Transform.Position.Z - last, 3);
            last = body.Transform.Position.Z;
        }
    }

    [Fact]
    public void Kinematic_platform_carries_bodies_but_a_teleport_pushes_nothing()
    {
        _world.Ground(-10);
        var platform = _world.Box("Platform", Vector3.Zero, new Vector3(6, 1, 6), kinematic: true);
        var load = _world.Box("Load", new Vector3(0, 1, 0), Vector3.One, mass: 5).Get<Body>()!;
        var mover = platform.Get<Body>()!;
        _world.Seconds(1);
        var at = Vector3.Zero;
        for (var i = 0; i < 100; i++)
        {
            // The platform rises at 1 m/s and gains forward speed over 30 steps, up to 1.5 m/s.
            // This is 2.5 m/s², gentle enough for friction to take the load along.
            at += new Vector3(0, 0.02f, Math.Min(i, 30) * 0.001f);
            mover.Move(at);
            _world.Steps(1);
        }
        Near(at, platform.Transform.Position);
        Assert.Equal(at.Y + 1, load.Position.Y, 1);
        Assert.Equal(at.Z, load.Position.Z, 0);
        // A kinematic body reports no velocity, even right after it was moved.
        Assert.Equal(Vector3.Zero, mover.Velocity);
        var crate = _world.Box("Crate", at + new Vector3(0, 1, 40), Vector3.One, mass: 5).Get<Body>()!;
        crate.UseGravity = false;
        // A jump of about 40 m ends with the platform overlapping the crate by 0.3 m. Treated as a
        // motion within one step it would be 2000 m/s, so the limit of 1.5 shows that only the
        // overlap is resolved.
        mover.Move(at + new Vector3(0, 0.7f, 40));
        _world.Steps(1);
        Assert.True(crate.Velocity.Length() < 1.5f, $"{crate.Velocity}");
        // A platform that game code moves frame by frame pushes bodies as well.
        var wall = _world.Box("Wall", new Vector3(50, 0, 0), Vector3.One, kinematic: true);
        var pushed = Free(new Vector3(50, 0, 1.5f));
        for (var i = 0; i < 60; i++)
        {
            wall.Transform.Position += new Vector3(0, 0, 0.05f);
            _world.Run.Step();
        }
        // The wall ends at 3 m, and two touching boxes are 1 m apart. The body started at 1.5 m,
        // so it must have been pushed.
        Assert.True(pushed.Position.Z > wall.Transform.Position.Z + 0.95f);
    }

    [Fact]
    public void New_position_replaces_a_move_that_has_not_happened_yet()
    {
        var car = _world.Box("Car", Vector3.Zero, Vector3.One, mass: 1000).Get<Body>()!;
        car.UseGravity = false;
        _world.Steps(1);
        car.Move(Vector3.UnitX);
        // The later assignment wins, so the car must not end at the target of the move.
        car.Position = new Vector3(0, 0, 100);
        _world.Steps(1);
        Near(new Vector3(0, 0, 100), car.Position);
    }

    [Fact]
    public void Animated_body_has_no_velocity_when_released()
    {
        var track = new SceneObject("Track");
        var rider = _world.Box("Rider", Vector3.Zero, Vector3.One, kinematic: true, trigger: true);
        rider.Transform.SetParent(track.Transform);
        var volume = _world.Box("Volume", new Vector3(0, 0, 10), Vector3.One, trigger: true).Add<Listener>();
        var body = rider.Get<Body>()!;
        for (var i = 0; i < 80; i++)
        {
            track.Transform.Position += new Vector3(0, 0, 0.25f);
            _world.Run.Step();
            // The parent moves 0.25 m a frame, or 15 m/s, yet the body shows no velocity.
            // Otherwise it would fly off when it is released.
            Assert.Equal(Vector3.Zero, body.Velocity);
        }
        // The rider passes through the volume at 10 m on its way to 20 m, entering and leaving it
        // once.
        Assert.Equal("trigger+ trigger-", volume.Heard);
        body.Velocity = Vector3.One;
        body.Kinematic = false;
        Assert.Equal(Vector3.Zero, body.Velocity);
        body.Velocity = new Vector3(0, 3, 0);
        // The body is free now, so the parent's jump of 100 m must leave it at 20 m.
        track.Transform.Position += new Vector3(0, 0, 100);
        _world.Steps(1);
        // One step of gravity takes 9.81 * 0.02 = 0.196 from the speed, and the remaining 2.804
        // m/s over 0.02 seconds gives a height of 0.056.
        Near(new Vector3(0, 3 - 0.196f, 0), body.Velocity, 0.01f);
        Near(new Vector3(0, 0.056f, 20), rider.Transform.Position, 0.01f);
    }

    [Fact]
    public void Objects_carried_by_a_body_do_not_push_it()
    {
        _world.Ground();
        var crate = _world.Box("Crate", new Vector3(0, 0.5f, 0), Vector3.One, mass: 10);
        _world.Seconds(1);
        // The flag reaches 0.3 m into the crate. If the two collided, the crate would be pushed
        // away from its own child.
        var flag = _world.Box("Flag", new Vector3(0, 1.2f, 0), new Vector3(0.2f, 1, 0.2f), kinematic: true);
        flag.Transform.SetParent(crate.Transform);
        crate.Get<Body>()!.Velocity = new Vector3(0, 5, 0);
        _world.Seconds(0.5f);
        Near(new Vector3(0, 0.7f, 0), flag.Transform.Position - crate.Transform.Position, 0.01f);
        _world.Seconds(2);
        Near(new Vector3(0, 0.5f, 0), crate.Transform.Position, 0.02f);
        Assert.Equal(Vector3.Zero, crate.Get<Body>()!.Velocity);
    }

    [Fact]
    public void Sleeping_body_wakes_when_its_support_changes()
    {
        // Ways to take away a resting box's support. The order matters: the change of constraints
        // must stay second to last, where "frozen" looks for it, and the change of gravity last,
        // because it would stay in force for later rounds.
        var changes = new Action<SceneObject, SceneObject>[]
        {
            static (shelf, _) => EngineObject.Destroy(shelf),
            static (shelf, _) => shelf.SetActive(false),
            static (_, box) => box.Get<Collider>()!.Enabled = false,
            static (_, box) => box.Get<Collider>()!.IsTrigger = true,
            static (_, box) => EngineObject.Destroy(box.Get<Collider>()),
            static (_, box) => box.Get<BoxCollider>()!.Center = new Vector3(0, 2, 0),
            static (shelf, _) => shelf.Get<Collider>()!.IsTrigger = true,
            static (shelf, _) => shelf.Transform.Position += new Vector3(0, -5, 0),
            static (shelf, _) => shelf.Transform.LocalScale = new Vector3(0.1f, 1, 0.1f),
            static (shelf, box) => PhysicsWorld.Ignore(shelf.Get<Collider>(), box.Below<Collider>()),
            static (_, box) => box.Get<Body>()!.Constraints = 2,
            static (_, _) => PhysicsWorld.Gravity = new Vector3(0, -20, 20),
        };
        var frozen = changes.Length - 2;
        for (var i = 0; i < changes.Length; i++)
        {
            // A distance of 10 m keeps the rounds apart. The box stands near the edge of its
            // shelf, so that it loses its support when the shelf shrinks to a tenth.
            var at = new Vector3(i * 10, 20, 0);
            var shelf = _world.Box("Shelf", at, new Vector3(4, 1, 6));
            var box = _world.Box("Box", at + new Vector3(1.5f, 1, 0), Vector3.One, mass: 1);
            if (i == frozen)
            {
                // This box hangs in the air, held by its frozen height. Replacing the constraint
                // with one along x must let it fall.
                box.Transform.Position += new Vector3(0, 2, 0);
                box.Get<Body>()!.Constraints = 4;
            }
            _world.Seconds(2);
            // The box must be at rest first, or the test would not show that the change wakes it.
            Assert.Equal(Vector3.Zero, box.Get<Body>()!.Velocity);
            changes[i](shelf, box);
            _world.Seconds(0.5f);
            Assert.True(box.Get<Body>()!.Velocity.Length() > 0.5f, $"The body still sleeps after change {i}");
        }
    }

    [Fact]
    public void Constant_force_lets_a_body_sleep_and_does_not_accumulate()
    {
        _world.Ground();
        var box = _world.Box("Box", new Vector3(0, 0.5f, 0), Vector3.One, mass: 10);
        // The ground's friction holds the sideways force, so the box can come to rest although
        // forces act on it all the time.
        box.Add<ConstantForce>().Force = new Vector3(20, -50, 0);
        var spring = box.Add<SpringJoint>();
        spring.ConnectedAnchor = new Vector3(0, 3, 0);
        spring.RestLength = 2;
        spring.Spring = 20;
        var body = box.Get<Body>()!;
        _world.Seconds(5);
        Assert.Equal(Vector3.Zero, body.Velocity);
        Assert.False(body.Solid!.IsAwake);
        // Wakes the box after 250 steps. If the downward force had been saved up during sleep, it
        // would now add as much as 25 m/s.
        body.Velocity = new Vector3(0, 0.5f, 0);
        _world.Steps(1);
        Assert.True(body.Velocity.Length() < 1, $"{body.Velocity}");
    }

    [Fact]
    public void Sleeping_body_wakes_when_a_constant_force_ends_or_returns()
    {
        var body = _world.Box("Box", new Vector3(0, 5, 0), Vector3.One, mass: 10).Get<Body>()!;
        var force = body.Object.Add<ConstantForce>();
        // 98.1 N carries the 10 kg exactly, so the body falls asleep in the air.
        force.Force = new Vector3(0, 98.1f, 0);
        _world.Seconds(2);
        Assert.False(body.Solid!.IsAwake);
        force.Enabled = false;
        _world.Seconds(0.5f);
        Assert.True(body.Velocity.Y < -4, $"{body.Velocity}");
        _world.Ground();
        force.Force = new Vector3(0, 200, 0);
        _world.Steps(1);
        force.Enabled = true;
        _world.Steps(1);
        // The force is on for a single step, so the body must come to rest on the ground again
        // before the force returns.
        force.Enabled = false;
        _world.Seconds(4);
        Assert.Equal(Vector3.Zero, body.Velocity);
        force.Enabled = true;
        _world.Seconds(0.5f);
        // 200 N less the weight of 98.1 N accelerates 10 kg by about 10 m/s², which gives 5 m/s
        // after half a second.
        Assert.True(body.Velocity.Y > 4, $"{body.Velocity}");
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(400, false)]
    [InlineData(400, true)]
    public void Ground_far_from_the_origin_stops_bodies(float shift, bool fast)
    {
        var ground = new SceneObject("Ground");
        ground.Transform.Position = new Vector3(-200, 0, 0);
        ground.Add<MeshCollider>().Mesh = World.Grid();
        _world.Steps(3);
        // The ground has already been simulated for some steps when it moves, so its shape in the
        // physics must follow.
        ground.Transform.Position += new Vector3(shift, 0, 0);
        var stone = _world.Box("Stone", ground.Transform.Position + new Vector3(1, 70, 2), Vector3.One, mass: 10).Get<Body>()!;
        if (fast)
            stone.Velocity = new Vector3(0, -150, 0);
        // The fall from 70 m takes just under 4 seconds. The fast stone starts with 3 m a step,
        // three times its own size, and must not pass through the thin ground.
        _world.Seconds(8);
        Assert.Equal(0.5f, stone.Position.Y, 0.05f);
        Assert.Equal(ground.Transform.Position.X, ground.Get<MeshCollider>()!.Bounds.Center.X, 0.01f);
    }

    [Fact]
    public void Wide_ground_moves_as_a_whole_even_if_only_a_corner_was_touched()
    {
        var ground = new SceneObject("Ground");
        ground.Add<MeshCollider>().Mesh = World.Grid(fields: 40);
        // This box touches one corner of the ground, while the other parts have no contact yet.
        var near = _world.Box("Near", new Vector3(-50, 0.5f, -50), Vector3.One, mass: 10);
        _world.Steps(5);
        ground.Transform.Position = new Vector3(5, -1, 0);
        var far = _world.Box("Far", new Vector3(68, 0, 60), Vector3.One, mass: 10);
        _world.Seconds(2);
        // The surface is now at -1, so the centres of the boxes rest half a metre above it, both
        // at the old corner and at a place that was never touched.
        Assert.All([near, far], static stone => Assert.Equal(-0.5f, stone.Transform.Position.Y, 0.05f));
        ground.SetActive(false);
        _world.Seconds(1);
        Assert.All([near, far], static stone => Assert.InRange(stone.Transform.Position.Y, -10, -3));
        ground.SetActive(true);
        // Puts the box over another untouched part, to check that the whole ground has come back.
        far.Get<Body>()!.Position = new Vector3(-50, 0, 50);
        far.Get<Body>()!.Velocity = Vector3.Zero;
        _world.Seconds(2);
        Assert.Equal(-0.5f, far.Transform.Position.Y, 0.05f);
    }

    [Fact]
    public void Persistent_bodies_keep_moving_after_a_scene_load()
    {
        var kept = _world.Box("Kept", new Vector3(0, 10, 0), Vector3.One, mass: 10);
        var other = _world.Box("Other", new Vector3(0, 11.5f, 0), Vector3.One, mass: 10);
        var joint = other.Add<CharacterJoint>();
        joint.ConnectedBody = kept.Get<Body>();
        // The anchor lies halfway between the two centres, which are 1.5 m apart.
        joint.Anchor = new Vector3(0, -0.75f, 0);
        kept.Get<Body>()!.Velocity = new Vector3(3, 0, 0);
        other.Get<Body>()!.Velocity = new Vector3(3, 0, 0);
        _world.Steps(5);
        PhysicsWorld.Gravity = new Vector3(0, 5, 0);
        // Resets gravity, while the bodies and the joint must live on. The value of 5 was never
        // used in a step.
        PhysicsWorld.StartAnew();
        Assert.Equal(-9.81f, PhysicsWorld.Gravity.Y);
        _world.Steps(5);
        // Ten steps make 0.2 seconds of normal gravity. In this time the bodies also travel 0.6 m,
        // which is where the ray looks for the upper one.
        Near(new Vector3(3, -9.81f * 0.2f, 0), kept.Get<Body>()!.Velocity, 0.05f);
        Assert.True(Casts.Ray(new Vector3(0.6f, 20, 0), -Vector3.UnitY, out var hit) && hit.Object == other);
        Assert.True(joint.Link!.Gap.Length() < 0.01f);
    }

    [Fact]
    public void Colliders_follow_the_transforms_between_them_and_the_body()
    {
        var body = Free(Vector3.Zero);
        var arm = new SceneObject("Arm", body.Object);
        var tip = new SceneObject("Tip", arm);
        tip.Transform.LocalPosition = new Vector3(0, 0, 5);
        tip.Add<BoxCollider>();
        _world.Steps(2);
        body.Velocity = new Vector3(0, 1, 0);
        var center = body.CenterOfMass;
        for (var i = 0; i <= 90; i += 10)
        {
            arm.Transform.LocalEuler = new Vector3(0, i, 0);
            // The scale shrinks from 1 to 0.5 while the arm turns from z towards x, so both the
            // place and the size of the collider change.
            tip.Transform.LocalScale = new Vector3(1, 1 - i / 180f, 1);
            _world.Run.Step();
            Near(new Vector3(0, 1, 0), body.Velocity);
            // Moving a collider must not shift the centre of mass, or the body would be disturbed
            // by its own animation.
            Assert.Equal(center, body.CenterOfMass);
        }
        var at = body.Position + new Vector3(5, 0, 0);
        Assert.True(Casts.TouchesSphere(at, 0.1f));
        Assert.Equal(0.5f, tip.Get<Collider>()!.Bounds.Size.Y, 2);
        Assert.False(Casts.TouchesSphere(body.Position + new Vector3(0, 0, 5), 0.1f));
    }

    [Fact]
    public void Bodies_added_to_parts_take_over_their_colliders_at_once()
    {
        var group = new SceneObject("Group");
        for (var i = 0; i < 4; i++)
        {
            var piece = new SceneObject("Piece", group);
            piece.Transform.LocalPosition = new Vector3(i * 1.2f, 0, 0);
            piece.Add<BoxCollider>();
        }
        group.Add<Body>().UseGravity = false;
        _world.Steps(2);
        // The pieces are at 0, 1.2, 2.4 and 3.6, and their mean is 1.8.
        Assert.Equal(1.8f, group.Get<Body>()!.CenterOfMass.X, 3);
        EngineObject.Destroy(group.Get<Body>());
        var pieces = group.Transform.Children;
        foreach (var piece in pieces)
        {
            piece.SetParent(null);
            var body = piece.Object.Add<Body>();
            body.UseGravity = false;
            // No step has run since the old body was destroyed, so the collider must change over
            // at once.
            Assert.Same(body, piece.Get<Collider>()!.Body);
            // The pieces all head for x = 0 and would meet there after one second. As they are 1 m
            // wide, they must block each other, which keeps the last one well away from the
            // middle.
            body.Velocity = new Vector3(-piece.Position.X, 0, 5);
        }
        _world.Seconds(1);
        foreach (var piece in pieces)
            Assert.Equal(5, piece.Position.Z, 0);
        Assert.True(pieces[3].Position.X > 1.2f, "The pieces passed through each other");
    }

    [Fact]
    public void Values_that_are_not_numbers_are_refused()
    {
        var warnings = 0;
        EngineLog.Written += Count;
        var body = Free(Vector3.Zero);
        body.Velocity = new Vector3(1, 0, 0);
        // The four bad values that follow are ignored, and the last good velocity stays: 1 m/s for
        // 5 steps gives 0.1 m.
        body.Velocity = new Vector3(float.NaN, 0, 0);
        body.AddForce(new Vector3(0, float.PositiveInfinity, 0));
        body.Position = new Vector3(0, float.NaN, 0);
        body.Drag = float.NaN;
        _world.Steps(5);
        Near(new Vector3(1, 0, 0), body.Velocity);
        Near(new Vector3(0.1f, 0, 0), body.Position);
        EngineLog.Written -= Count;
        // Four refused values produce a single warning, so a fault in every frame can't flood the
        // log.
        Assert.Equal(1, warnings);

        void Count(LogLevel level, string text) => warnings += level == LogLevel.Warning ? 1 : 0;
    }

    [Fact]
    public void Broken_shape_or_scale_does_not_affect_other_bodies()
    {
        _world.Ground();
        var good = _world.Box("Good", new Vector3(0, 2, 0), Vector3.One, mass: 1);
        var shape = _world.Box("Shape", new Vector3(0.3f, 0.6f, 0), Vector3.One, mass: 1);
        var place = _world.Box("Place", new Vector3(0, 3.5f, 0), Vector3.One, mass: 1);
        var scale = _world.Box("Scale", new Vector3(-0.3f, 0.6f, 0), Vector3.One, mass: 1);
        // The bodies are close together and already moving when three of them break, so an invalid
        // number could spread through their contacts.
        _world.Steps(2);
        shape.Get<BoxCollider>()!.Size = new Vector3(float.NaN, 1, 1);
        scale.Transform.LocalScale = new Vector3(1, float.NaN, 1);
        place.Transform.Position = new Vector3(0, 0, float.NaN);
        _world.Seconds(3);
        Assert.InRange(good.Transform.Position.Y, 0.4f, 2);
        // The bad position was refused, so this body falls on from where it was.
        Assert.InRange(place.Transform.Position.Y, 0.4f, 3);
        Assert.True(Casts.Ray(new Vector3(0, 10, 0), -Vector3.UnitY, out _));
        Assert.Empty(_world.Run.Failures);
    }

    [Fact]
    public void Ice_slides_rubber_bounces_and_slow_hits_do_not_bounce()
    {
        _world.Ground();
        var ice = DataAsset.Create<PhysicsMaterial>();
        ice.Friction = 0;
        var rubber = DataAsset.Create<PhysicsMaterial>();
        rubber.Bounciness = 0.8f;
        var rough = _world.Box("Rough", new Vector3(-5, 0.5f, 0), Vector3.One, mass: 1);
        var smooth = _world.Box("Smooth", new Vector3(5, 0.5f, 0), Vector3.One, mass: 1);
        smooth.Get<Collider>()!.Material = ice;
        rough.Get<Body>()!.Velocity = smooth.Get<Body>()!.Velocity = new Vector3(0, 0, 5);
        var ball = new SceneObject("Ball");
        ball.Transform.Position = new Vector3(0, 5.5f, 0);
        ball.Add<SphereCollider>().Material = rubber;
        var body = ball.Add<Body>();
        // The ball falls 5 m in about a second, so it has bounced once by now. The next 60 frames
        // include the top of that bounce.
        _world.Seconds(1.2f);
        var highest = 0f;
        for (var i = 0; i < 60; i++)
        {
            _world.Run.Step();
            highest = Math.Max(highest, ball.Transform.Position.Y);
        }
        // A bounciness of 0.8 keeps 0.8² = 0.64 of the height of 5 m. The radius of 0.5 m comes on
        // top, and a tenth is allowed either way.
        Assert.InRange(highest, 0.5f + 5 * 0.64f * 0.9f, 0.5f + 5 * 0.64f * 1.1f);
        Assert.InRange(rough.Transform.Position.Z, 1.6f, 2.6f);
        Assert.Equal(5, smooth.Get<Body>()!.Velocity.Z, 1);
        // A fall of 1 m ends at about 4.4 m/s, which is below the threshold of 5, so the ball must
        // stay on the ground.
        PhysicsWorld.BounceThreshold = 5;
        body.Position = new Vector3(0, 1.5f, 0);
        body.Velocity = Vector3.Zero;
        _world.Seconds(0.6f);
        Assert.InRange(ball.Transform.Position.Y, 0.45f, 0.52f);
    }

    [Fact]
    public void Child_objects_follow_the_physics_moves_of_their_body()
    {
        var car = _world.Box("Car", Vector3.Zero, Vector3.One, mass: 1000).Get<Body>()!;
        car.UseGravity = false;
        var rider = new SceneObject("Rider", car.Object);
        rider.Transform.LocalPosition = new Vector3(2, 0, 0);
        var collider = rider.Add<BoxCollider>();
        // The rider has a body of its own and must still move with the car, keeping its offset of
        // 2 m.
        rider.Add<Body>().Kinematic = true;
        for (var i = 1; i <= 50; i++)
        {
            car.Move(new Vector3(0.1f * i, 0, 0));
            _world.Steps(1);
            Assert.Equal(2, rider.Transform.LocalPosition.X, 1e-3f);
        }
        // The car ends at 5 m, and the collider must be at 5 + 2 in the physics too.
        Assert.Equal(7, collider.Bounds.Center.X, 0.01f);
    }

    [Fact]
    public void Moving_a_parent_does_not_move_a_free_body_below_it()
    {
        var parent = new SceneObject("Parent");
        var body = _world.Box("Free", Vector3.Zero, Vector3.One, mass: 1).Get<Body>()!;
        body.UseGravity = false;
        body.Transform.Parent = parent.Transform;
        _world.Steps(1);
        var place = Vector3.Zero;
        for (var i = 0; i < 30; i++)
        {
            parent.Transform.Position += new Vector3(0.1f, 0, 0);
            // Changing the scale writes to the transform, but it must not be taken for a new
            // position under the moved parent.
            if (i == 9)
                body.Transform.LocalScale = new Vector3(2);
            // A real change of position does count, and the body must then stay at the new place.
            if (i == 15)
                body.Transform.Position = place = new Vector3(0, 3, 0);
            _world.Run.Step();
            Assert.True(Vector3.Distance(place, body.Transform.Position) < 1e-3f, $"frame {i}: {body.Transform.Position}");
        }
    }
}
