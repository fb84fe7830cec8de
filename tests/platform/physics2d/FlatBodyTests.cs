/*
 * Checks how 2D bodies move, sleep, wake, collide and follow their parents, by running a small
 * world and comparing positions with values worked out by hand. xUnit creates the class anew for
 * each test case, so each starts with its own _world, which Dispose ends. Most expected numbers
 * rest on a physics step of 0.02 s, so 50 steps are one second. Tests call _world.Steps to count
 * physics steps and _world.Run.Step to look at single frames, some of which have no physics step.
 */
namespace Platform.Tests.Physics2D;

public sealed class FlatBodyTests : IDisposable
{
    private readonly FlatWorld _world = new();

    public void Dispose() => _world.Dispose();

    /// <summary>
    /// Compares the straight distance between the points, not each axis, and a distance equal to
    /// the tolerance still passes.
    /// </summary>
    private static void Near(Vector2 expected, Vector2 actual, float tolerance = 1e-3f) =>
        Assert.True(Vector2.Distance(expected, actual) <= tolerance, $"{actual} is not {expected}");

    /// <summary>
    /// Gravity and angular drag are off, so only what a test applies changes the motion. The
    /// expected values of several tests rely on the default 2 kg and the 1 m square.
    /// </summary>
    private Body2D Free(Vector2 at = default, float mass = 2)
    {
        var body = _world.Box("Free", at, Vector2.One, 'd', mass).Get<Body2D>()!;
        body.GravityScale = 0;
        body.AngularDrag = 0;
        return body;
    }

    [Fact]
    public void Pile_of_boxes_falls_and_comes_to_rest()
    {
        _world.Ground();
        // Neighbours start 1.2 m apart with sides of 1 m, so each box first falls through a gap
        // and then lands on the one below.
        var boxes = Enumerable
            .Range(0, 5)
            .Select(i => _world.Box("Box", new Vector2(0.05f * i, 1 + i * 1.2f), Vector2.One, 'd').Get<Body2D>()!)
            .ToArray();
        _world.Steps(400);
        for (var i = 0; i < boxes.Length; i++)
        {
            Near(new Vector2(0.05f * i, 0.5f + i), boxes[i].Position, 0.1f);
            // The comparison with zero is exact, so a pile that still trembles a little fails.
            Assert.Equal((Vector2.Zero, 0f), (boxes[i].Velocity, boxes[i].AngularVelocity));
        }
        // The top box rests at about 4.5. Taking out the lowest must wake the whole pile, not just
        // its neighbour, for the top one to sink below 4.
        EngineObject.Destroy(boxes[0].Object);
        _world.Steps(60);
        Assert.True(boxes[4].Position.Y < 4, "The box above the removed one still sleeps");
    }

    [Theory]
    [InlineData(ForceMode.Force, 0, 0.1f)]
    [InlineData(ForceMode.Acceleration, 0, 0.2f)]
    [InlineData(ForceMode.Impulse, 5, 5)]
    [InlineData(ForceMode.VelocityChange, 10, 10)]
    public void Forces_act_by_their_mode(ForceMode mode, float atOnce, float afterStep)
    {
        // On 2 kg, a force of 10 over 0.02 s adds 0.1 and an acceleration of 10 adds 0.2, both
        // only in the step. An impulse of 10 adds 5 at once, and a velocity change ignores the
        // mass.
        var body = Free();
        body.AddForce(new Vector2(10, 0), mode);
        Near(new Vector2(atOnce, 0), body.Velocity);
        _world.Steps(1);
        Near(new Vector2(afterStep, 0), body.Velocity);
        // A second step must add nothing, as a force counts for one step only.
        _world.Steps(1);
        Near(new Vector2(afterStep, 0), body.Velocity);
    }

    [Fact]
    public void Angles_are_in_degrees_from_the_x_axis()
    {
        var body = Free();
        body.AngularVelocity = 90;
        _world.Steps(50);
        Assert.Equal(90, body.Rotation, 0.1f);
        // After a quarter turn the object's right side points up, so the transform must agree with
        // the angle of the body.
        Near(Vector2.UnitY, Plane2D.Flat(body.Transform.Right), 0.01f);
        // A square of 2 kg and 1 m has a moment of inertia of 1/3, so an impulse of 1 at an arm of 0.5 adds 1.5 radians per second.
        body.AngularVelocity = 0;
        body.AddForceAt(new Vector2(0, 1), body.Position + new Vector2(0.5f, 0), ForceMode.Impulse);
        // 1.5 radians per second are about 85.9 degrees per second, the unit of AngularVelocity.
        Assert.Equal(1.5f * 180 / MathF.PI, body.AngularVelocity, 0.5f);
    }

    [Fact]
    public void Physics_keeps_an_object_s_depth_and_mirroring()
    {
        _world.Ground();
        var made = _world.Box("Mirrored", new Vector2(0, 2), Vector2.One, 'd');
        made.Transform.Position = new Vector3(0, 2, 7);
        // Half a turn about y mirrors the object: its right points to -x and its forward to -z.
        // The flat pose knows neither this nor the depth of 7, so writing it back must leave both
        // in place.
        made.Transform.Rotation = Maths.FromEuler(0, 180, 0);
        _world.Steps(100);
        Assert.Equal(7, made.Transform.Position.Z);
        Near(new Vector2(-1, 0), Plane2D.Flat(made.Transform.Right), 0.01f);
        Assert.True(made.Transform.Forward.Z < -0.99f);
        Assert.Equal(0.5f, made.Transform.Position.Y, 0.02f);
    }

    [Fact]
    public void Kinematic_part_moves_with_its_car_and_flies_off_when_released()
    {
        var car = Free(mass: 50);
        var door = new SceneObject("Door", car.Object);
        door.Transform.LocalPosition = new Vector3(1, 0, 0);
        var volume = door.Add<BoxCollider2D>();
        volume.IsTrigger = true;
        var part = door.Add<Body2D>();
        part.Kinematic = true;
        var wall = _world.Box("Wall", new Vector2(4, 0), Vector2.One, 'S').Add<FlatListener>();
        car.Velocity = new Vector2(2, 0);
        car.AngularVelocity = 5;
        _world.Steps(2);
        // The form is taken after two steps, when the volume is in the simulation. Finding the
        // same object 70 steps later shows that riding along with the car does not build it anew.
        var form = volume.Form;
        _world.Steps(70);
        Assert.Same(form, volume.Form);
        Near(car.Position + Plane2D.Rotate(Vector2.UnitX, car.Rotation * Plane2D.Radians), part.Position, 0.05f);
        // After 72 steps the car is near x 2.9 and its own box ends short of the wall's side at
        // 3.5, so the entry comes from the door. One entry in total means that a lasting overlap
        // is not reported again.
        Assert.Equal(1, wall.Calls.Count(static call => call == "trigger+"));
        door.Transform.Parent = null;
        volume.IsTrigger = false;
        part.Kinematic = false;
        part.GravityScale = 0;
        part.Velocity = new Vector2(0, 3);
        // The volume is solid from here on and lies beside the car, so a contact would disturb
        // both of the motions measured below.
        PhysicsWorld2D.Ignore(volume, car.Get<Collider2D>());
        var from = part.Position.Y;
        _world.Steps(50);
        Assert.Equal(3, part.Position.Y - from, 0.1f);
        Assert.Equal(0, car.Position.Y, 0.01f);
    }

    [Fact]
    public void Kinematic_body_follows_its_velocity_and_carries_objects_on_it()
    {
        var lift = _world.Box("Lift", Vector2.Zero, new Vector2(4, 1), 'k').Get<Body2D>()!;
        var load = _world.Box("Load", new Vector2(0, 1), Vector2.One, 'd').Get<Body2D>()!;
        lift.Velocity = new Vector2(0, 2);
        // One second at 2 m/s lifts the platform by 2. The load starts with its middle 1 above the
        // platform's and must keep that distance, which gives 3.
        _world.Steps(50);
        Assert.Equal(2, lift.Position.Y, 0.01f);
        Assert.Equal(3, load.Position.Y, 0.1f);
    }

    [Fact]
    public void Body_out_of_the_simulation_waits_and_starts_with_its_set_values()
    {
        _world.Ground();
        var body = _world.Box("Waiting", new Vector2(0, 3), Vector2.One, 'd').Get<Body2D>()!;
        body.Simulated = false;
        _world.Steps(50);
        Near(new Vector2(0, 3), body.Position);
        // The ray runs along the middle of the box, so a miss shows that the collider has left the
        // simulation with its body.
        Assert.False(Casts2D.Ray(new Vector2(-5, 3), Vector2.UnitX, out _));
        body.Simulated = true;
        // The velocity is set before any step has run since the return, and it must not get lost:
        // 25 steps at 4 m/s make 2 m, while gravity pulls again.
        body.Velocity = new Vector2(4, 0);
        _world.Steps(25);
        Assert.Equal(2, body.Position.X, 0.1f);
        Assert.True(body.Position.Y < 2.5f);
    }

    [Fact]
    public void Frozen_axes_do_not_move()
    {
        var body = Free();
        body.Constraints = Freeze2D.X | Freeze2D.Rotation;
        // The impulse would give 5 m/s along both axes and, through its arm of 0.5, a spin. Only
        // the part along y may remain, which makes 5 m in 50 steps.
        body.AddForceAt(new Vector2(10, 10), new Vector2(0.5f, 0), ForceMode.Impulse);
        _world.Steps(50);
        Near(new Vector2(0, 5), body.Position, 0.01f);
        Assert.Equal(0, body.Rotation);
    }

    [Fact]
    public void Interpolated_poses_lie_between_the_physics_steps()
    {
        var body = Free();
        body.Interpolation = Interpolation.Interpolate;
        body.Velocity = new Vector2(5, 0);
        _world.Steps(10);
        var last = body.Transform.Position.X;
        // Frames are counted here, not physics steps. Without interpolation the body would jump
        // 0.1 in five of six frames and stand still in the other; with it each frame moves 5 / 60.
        for (var i = 0; i < 30; i++)
        {
            _world.Run.Step();
            Assert.Equal(5 / 60f, body.Transform.Position.X - last, 0.005f);
            last = body.Transform.Position.X;
        }
    }

    [Fact]
    public void Constant_force_lets_a_body_sleep_and_its_end_wakes_it()
    {
        _world.Ground();
        var box = _world.Box("Box", new Vector2(0, 0.5f), Vector2.One, 'd', 10).Get<Body2D>()!;
        var push = box.Object.Add<ConstantForce2D>();
        // Friction holds against a force of up to 0.4 times the weight.
        push.Force = new Vector2(30, 0);
        _world.Steps(60);
        var place = box.Position.X;
        Assert.False(box.Solid!.IsAwake);
        _world.Steps(60);
        Assert.False(box.Solid.IsAwake);
        // With earth gravity 10 kg weigh about 98 N, so friction holds up to about 39 N: 30 lets
        // the box sleep and 60 moves it. Setting the force is the only change, so it must wake the
        // sleeping body.
        push.Force = new Vector2(60, 0);
        _world.Steps(50);
        Assert.True(box.Position.X > place + 0.5f);
    }

    [Fact]
    public void Car_copied_from_a_template_holds_together_in_the_next_scene()
    {
        var car = _world.Car(new Vector2(0, 1));
        // The wheels go below the car so that copying the car's tree takes them along. The checks
        // below then tell whether the joints of the copy hold its own wheels.
        foreach (var joint in car.All<WheelJoint2D>())
            joint.ConnectedBody!.Transform.Parent = car.Transform;
        car.Object.SetActive(false);
        var copy = EngineObject.Copy(car.Object, new Vector3(50, 1, 0), Quaternion.Identity);
        copy.SetActive(true);
        copy.KeepAcrossScenes();
        // The first round runs in the scene where the copy was made, the second after a load that
        // the copy must survive. The ground is not kept, so each round makes its own.
        for (var scene = 0; scene < 2; scene++)
        {
            _world.Ground();
            _world.Steps(100);
            Assert.Equal(0.9f, copy.Transform.Position.Y, 0.15f);
            foreach (var joint in copy.All<WheelJoint2D>())
            {
                Assert.True(joint.ConnectedBody!.Transform.IsBelow(copy.Transform));
                // The anchor is added without turning it, which fits only while the car stands
                // level; the tolerance leaves room for the suspension.
                Near(copy.Get<Body2D>()!.Position + joint.Anchor, joint.ConnectedBody.Position, 0.2f);
            }
            _world.Run.Load(static _ => { });
        }
    }

    [Fact]
    public void Children_released_from_a_destroyed_group_move_on_their_own()
    {
        var group = new SceneObject("Group");
        var body = group.Add<Body2D>();
        var pieces = Enumerable.Range(0, 3).Select(i =>
        {
            var piece = new SceneObject("Piece", group);
            piece.Transform.LocalPosition = new Vector3(i * 2, 0, 0);
            piece.Add<BoxCollider2D>();
            return piece;
        }).ToArray();
        _world.Steps(2);
        Assert.Equal(3, body.Colliders.Length);
        // The pieces lie at 0, 2 and 4, so the common centre of mass is at 2, though the group has
        // no collider of its own.
        Near(new Vector2(2, 0), body.CenterOfMass, 0.01f);
        // No step runs between this and the new bodies, so the colliders must pass straight from
        // the old body to their own ones.
        EngineObject.Destroy(body);
        foreach (var piece in pieces)
        {
            piece.Transform.Parent = null;
            var own = piece.Add<Body2D>();
            own.GravityScale = 0;
            own.Velocity = new Vector2(0, 5);
        }
        _world.Steps(50);
        foreach (var piece in pieces)
            Assert.Equal(5, piece.Transform.Position.Y, 0.15f);
    }

    /// <summary>
    /// Each value is a way for the ground to stop holding the load, carried out by the switch in
    /// the test. Losses lists the values by itself, so a new one without a case leaves the ground
    /// whole and its test fails.
    /// </summary>
    public enum Loss
    {
        SwitchedOff,
        Trigger,
        Thinner,
        Moved,
        MovedFromAbove,
        OtherLayer,
        Ignored,
        Inactive,
        Reshaped,
        Destroyed,
        Falling,
    }

    public static TheoryData<Loss> Losses => [.. Enum.GetValues<Loss>()];

    [Theory]
    [MemberData(nameof(Losses))]
    public void Sleeping_body_wakes_when_its_support_changes(Loss loss)
    {
        var above = new SceneObject("Above");
        var ground = _world.Ground();
        ground.Transform.Parent = above.Transform;
        var collider = ground.Get<BoxCollider2D>()!;
        var load = _world.Box("Load", new Vector2(0, 0.5f), Vector2.One, 'd');
        // This comes before the load settles, so it cannot be what wakes it later. Only the
        // OtherLayer case makes use of it.
        PhysicsWorld2D.SetLayersMeet(0, Layers.Index("Water"), false);
        _world.Steps(150);
        // The load has to sleep here, or its later fall would say nothing about waking.
        Assert.False(load.Get<Body2D>()!.Solid!.IsAwake);
        switch (loss)
        {
            case Loss.SwitchedOff:
                collider.Enabled = false;
                break;
            case Loss.Trigger:
                collider.IsTrigger = true;
                break;
            case Loss.Thinner:
                ground.Transform.LocalScale = new Vector3(1, 0.5f, 1);
                break;
            case Loss.Moved:
                ground.Transform.Position -= Vector3.UnitY;
                break;
            case Loss.MovedFromAbove:
                // The ground's local position stays as it was; only its place in the world
                // changes, through its parent.
                above.Transform.Position -= Vector3.UnitY;
                break;
            case Loss.OtherLayer:
                ground.Layer = Layers.Index("Water");
                break;
            case Loss.Ignored:
                PhysicsWorld2D.Ignore(collider, load.Get<Collider2D>());
                break;
            case Loss.Inactive:
                above.SetActive(false);
                break;
            case Loss.Reshaped:
                collider.Size = new Vector2(2000, 0.4f);
                break;
            case Loss.Destroyed:
                EngineObject.Destroy(ground);
                break;
            case Loss.Falling:
                ground.Add<Body2D>();
                break;
        }
        _world.Steps(30);
        // The load rested at 0.5. The limit of 0.4 is high enough to catch the cases where the
        // ground stays but its top sinks a little, such as Thinner and Reshaped.
        Assert.True(load.Transform.Position.Y < 0.4f, $"{load.Transform.Position}");
    }

    [Fact]
    public void Child_objects_follow_the_physics_moves_of_their_body()
    {
        var car = Free();
        var door = new SceneObject("Door", car.Object);
        door.Transform.LocalPosition = new Vector3(2, 0, 0);
        var volume = door.Add<BoxCollider2D>();
        volume.IsTrigger = true;
        door.Add<Body2D>().Kinematic = true;
        for (var i = 1; i <= 50; i++)
        {
            // The door has a kinematic body of its own, yet its local place must remain 2 after
            // each step: it may neither lag behind the car nor take the car's move twice.
            car.Move(new Vector2(0.1f * i, 0));
            _world.Steps(1);
            Assert.Equal(2, door.Transform.LocalPosition.X, 1e-3f);
        }
        // The car ends at 5 and the door is 2 further. The bounds show that the collider came
        // along, not only the transform.
        Near(new Vector2(7, 0), Plane2D.Flat(volume.Bounds.Center), 0.01f);
    }

    [Fact]
    public void Moves_of_an_inactive_body_are_ignored()
    {
        _world.Ground(-5);
        var body = Free();
        _world.Steps(1);
        body.Object.SetActive(false);
        // This move must be dropped, not kept for later. The turn after the return asks for a new
        // pose, which must not bring the old target of 50 back.
        body.Move(new Vector2(50, 0));
        _world.Steps(2);
        body.Object.SetActive(true);
        body.Turn(10);
        _world.Steps(2);
        Near(Vector2.Zero, body.Position);
    }

    [Fact]
    public void Kinematic_ram_pushes_again_after_a_moment_as_a_free_body()
    {
        var ram = Free();
        ram.Kinematic = true;
        var load = Free(new Vector2(3, 0));
        _world.Steps(1);
        ram.Transform.Position = new Vector3(0.1f, 0, 0);
        // Reading the bounds moves the collider before the physics step.
        Assert.Equal(0.1f, ram.Get<Collider2D>()!.Bounds.Center.X, 1e-3f);
        // The ram is free for a single step and then kinematic again, and must still pass on its
        // speed afterwards.
        ram.Kinematic = false;
        _world.Steps(1);
        ram.Kinematic = true;
        for (var i = 0; i < 40; i++)
        {
            // Moving 0.1 per step equals 5 m/s. The ram's front meets the load's side at 2.5 about
            // halfway through the loop, and a ram that was merely set from place to place would
            // not give the load this speed.
            ram.Transform.Position += new Vector3(0.1f, 0, 0);
            _world.Steps(1);
        }
        Assert.True(load.Velocity.X > 2);
    }

    [Fact]
    public void Slow_motion_is_smooth_even_across_a_change_of_parents()
    {
        var body = Free();
        var parent = new SceneObject("Parent");
        parent.Transform.Position = new Vector3(3, 1, 0);
        body.Interpolation = Interpolation.Interpolate;
        body.Velocity = new Vector2(10, 0);
        _world.Steps(10);
        Time.Scale = 0.05f;
        // At this scale a frame lasts 1/1200 s of game time, so a physics step comes only every 24
        // frames. The 50 frames let the motion settle into that pace.
        _world.Run.Step(50);
        var last = body.Transform.Position.X;
        for (var i = 0; i < 60; i++)
        {
            // Frame 7 sets the parent, frame 27 sets the same one again and frame 47 removes it.
            // The parent lies at (3, 1), so mixing up local and world positions would show as a
            // large jump.
            if (i % 20 == 7)
                body.Transform.Parent = i < 30 ? parent.Transform : null;
            _world.Run.Step();
            Assert.Equal(10 * 0.05f / 60, body.Transform.Position.X - last, 0.002f);
            last = body.Transform.Position.X;
        }
    }

    [Fact]
    public void Rays_and_points_find_shapes_by_layer()
    {
        var polygon = new SceneObject("Hook") { Layer = Layers.Index("ground2D") };
        // An L-shaped polygon, whose inner corner is empty.
        polygon.Add<PolygonCollider2D>().Points = [new(0, 0), new(3, 0), new(3, 1), new(1, 1), new(1, 3), new(0, 3)];
        // The volume fills part of the empty corner, from 1.5 to 2.5 on both axes. A ray from
        // above meets it before the polygon's top at 1, unless the mask leaves it out.
        var trigger = _world.Box("Volume", new Vector2(2, 2), Vector2.One, 'S');
        var mask = Layers.Mask("ground2D");
        Assert.True(Casts2D.Ray(new Vector2(2, 5), -Vector2.UnitY, out var hit, mask: mask));
        Near(new Vector2(2, 1), hit.Point, 0.02f);
        Near(Vector2.UnitY, hit.Normal);
        Assert.Equal(4, hit.Distance, 0.02f);
        Assert.True(Casts2D.Ray(new Vector2(2, 5), -Vector2.UnitY, out hit));
        Assert.Same(trigger, hit.Object);
        // The polygon is 4 away, so a length of 3.9 just misses it.
        Assert.False(Casts2D.Ray(new Vector2(2, 5), -Vector2.UnitY, out _, length: 3.9f, mask: mask));
        Assert.Equal(2, Casts2D.RayAll(new Vector2(2, 5), -Vector2.UnitY, []));
        Assert.Same(polygon, Casts2D.Point(new Vector2(0.5f, 2))!.Object);
        Assert.Null(Casts2D.Point(new Vector2(2, 2), triggers: false));
        // Both inner edges of the polygon are 0.5 from this point and the volume touches it, so a
        // radius of 0.6 reaches the two.
        Assert.Equal(2, Casts2D.OverlapCircle(new Vector2(1.5f, 1.5f), 0.6f, []));
        Near(new Vector2(1, 2), polygon.Get<Collider2D>()!.NearestPoint(new Vector2(1.4f, 2)), 0.02f);
    }

    /// <summary>Splinters slide through a valley and move farther in one step than they are long.</summary>
    [Fact]
    public void Fast_splinters_stay_on_the_ground_and_allocate_nothing()
    {
        var ground = new SceneObject("Ground").Add<EdgeCollider2D>();
        ground.Points = [new(-400, 60), new(-40, 0), new(0, -2), new(40, 0), new(400, 60)];
        ground.Depth = 5;
        var splinters = Enumerable
            .Range(0, 20)
            .Select(i => _world.Box("Splinter", new Vector2(i - 10, 6 + i % 3), new Vector2(0.6f, 0.3f), 'd').Get<Body2D>()!)
            .ToArray();
        var wheel = _world.Car(new Vector2(-20, 1));
        _world.Steps(60);
        // At about 63 m/s a splinter moves some 1.26 m per step, twice its length of 0.6, so
        // checking only its end positions could miss the thin ground.
        foreach (var splinter in splinters)
            splinter.Velocity = new Vector2(20, -60);
        _world.Steps(10);
        foreach (var splinter in splinters)
            splinter.Velocity = new Vector2(30, 5);
        // The earlier steps take the allocations of a first use, such as growing buffers. The
        // count covers this thread only.
        var before = GC.GetAllocatedBytesForCurrentThread();
        _world.Steps(50);
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 10_000);
        // The valley's lowest point is at -2, so a body below it has gone through the ground.
        Assert.All(splinters.Append(wheel), static body => Assert.True(body.Position.Y > -2, $"{body.Position}"));
    }

    [Fact]
    public void Repeated_runs_are_identical_and_steps_allocate_nothing()
    {
        var first = Crash(out var allocated);
        // The first world ends before the second begins, because time and searches are static and
        // shared. Dispose of the class ends _world once more, so FlatWorld must bear a second
        // call.
        _world.Dispose();
        using var again = new FlatWorld();
        var second = Crash(out _, again);
        Assert.Equal(first, second);
        Assert.True(allocated < 2000, $"{allocated} bytes in 50 steps");
    }

    /// <summary>
    /// Drives a car into a stack of 40 boxes and returns all poses as text, then measures the
    /// allocations of 50 later steps. The text is made before the measuring starts, so its own
    /// memory does not count.
    /// </summary>
    private string Crash(out long allocated, FlatWorld? world = null)
    {
        world ??= _world;
        world.Ground();
        var boxes = Enumerable
            .Range(0, 40)
            .Select(i => world.Box("Box", new Vector2(12 + i % 4, 0.5f + i / 4), Vector2.One, 'd', 5).Get<Body2D>()!)
            .ToArray();
        // Room for the calls is made in advance, so that the listener's growing list does not show
        // up as an allocation of the physics.
        world.Box("Volume", new Vector2(14, 3), new Vector2(8, 3), 'S').Add<FlatListener>().Calls.EnsureCapacity(100000);
        var car = world.Car(new Vector2(0, 1));
        car.Velocity = new Vector2(30, 0);
        world.Steps(150);
        // The R format keeps the exact value of each float and the invariant culture its spelling,
        // so equal texts mean equal poses, not just close ones.
        var crash = string.Join(
            " ",
            boxes
                .Append(car)
                .Select(static body => FormattableString.Invariant($"{body.Position.X:R},{body.Position.Y:R},{body.Rotation:R}"))
        );
        foreach (var body in Search.All<Body2D>())
            body.Velocity = Vector2.Zero;
        world.Steps(30);
        // An impulse of 20 on 5 kg throws each box up at 4 m/s. This wakes the stack, so the
        // measured steps have moving bodies to deal with.
        foreach (var box in boxes)
            box.AddForce(new Vector2(0, 20), ForceMode.Impulse);
        world.Steps(30);
        var before = GC.GetAllocatedBytesForCurrentThread();
        world.Steps(50);
        allocated = GC.GetAllocatedBytesForCurrentThread() - before;
        return crash;
    }

    [Fact]
    public void Moving_a_parent_does_not_move_a_free_body_below_it()
    {
        var parent = new SceneObject("Parent");
        var body = Free();
        body.Transform.Parent = parent.Transform;
        _world.Steps(1);
        var place = Vector3.Zero;
        for (var i = 0; i < 30; i++)
        {
            // The parent moves in each frame, including those without a physics step, and the body
            // must keep its place in the world though it is a child.
            parent.Transform.Position += new Vector3(0.1f, 0, 0);
            if (i == 9)
                body.Transform.LocalScale = new Vector3(2);
            // Setting the position is the one change that may move the body, so the expected place
            // changes with it; the new scale at frame 9 may not.
            if (i == 15)
                body.Transform.Position = place = new Vector3(0, 3, 0);
            _world.Run.Step();
            Assert.True(Vector3.Distance(place, body.Transform.Position) < 1e-3f, $"frame {i}: {body.Transform.Position}");
        }
    }
}
