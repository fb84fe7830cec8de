/*
 * Tests ragdolls and the joints they are made of, mostly by stepping a small world and comparing
 * the outcome with bounds. The first four tests use Figure: thrown from a car, thrown at a wall,
 * copied after a fall, and held in a pose and released. The last two build single boxes with
 * joints, to check the angle limits and what happens when a joint or its partner is destroyed.
 * Each test creates its own World, which must outlive the objects in it.
 */
using Xunit.Abstractions;

namespace Platform.Tests.Physics;

public sealed class FigureTests(ITestOutputHelper output)
{
    [Fact]
    public void Ragdoll_is_thrown_out_of_a_vehicle_in_any_pose_and_comes_to_rest()
    {
        var energy = 0f;
        var gap = 0f;
        var latest = 0f;
        for (var seed = 1ul; seed <= 40; seed++)
        {
            using var world = new World(seed);
            var chance = new ChanceSource(seed);
            world.Ground();
            var car = world.Vehicle(new Vector3(0, 0.25f, 0));
            // The rider is carried along inactive and kinematic, so it takes no part in the
            // physics until Throw.
            var rider = Figure.Make(new Vector3(0, 0.1f, 0), active: false, kinematic: true);
            rider.Root.Transform.SetParent(car.Transform);
            car.Velocity = new Vector3(0, 0, 30);
            world.Steps(5);
            rider.Distort(chance);
            rider.Root.Transform.SetParent(null);
            // Some ragdolls also spin fast.
            rider.Throw(car.Velocity + new Vector3(0, 3, 0));
            foreach (var limb in rider.Limbs)
                limb.MaxSpin = 100;
            // Ten of the 40 seeds add spin. The limit goes up to 250 first, because the 100 set
            // above is less than the spin that follows.
            if (seed % 4 == 0)
            {
                rider.Limbs[0].MaxSpin = 250;
                rider.Limbs[0].Spin = chance.InUnitSphere * 250;
            }
            foreach (var wheel in car.AllBelow<WheelCollider>())
                wheel.BrakeTorque = 3000;
            // Taken right after the throw, as the base for the ratio below. The upward 3 m/s keeps
            // it above zero.
            var thrown = rider.Energy;
            var rest = 0f;
            // Runs for at least one second and at most 25, and stops early once no limb moves.
            for (var frame = 0; frame < 60 * 25 && (frame < 60 || rider.Fastest > 0); frame++)
            {
                world.Run.Step();
                if (frame < 60)
                    energy = Math.Max(energy, rider.Energy / thrown);
                // Distort leaves the joints stretched, so they get half a second to close before
                // the gap counts.
                if (frame > 30)
                    gap = Math.Max(gap, rider.Gap);
                // Keeps the time of the last frame in which a limb was faster than 0.5 m/s; frame
                // 300 gives 5 s.
                if (rider.Fastest > 0.5f)
                    rest = frame / 60f;
                Assert.All(rider.Limbs, static limb => Assert.True(limb.Position.Y > -0.1f));
            }
            latest = Math.Max(latest, rest);
            Assert.True(rest < 25, $"The figure doesn't come to rest, seed {seed}");
        }
        output.WriteLine($"energy {energy:F3} gap {gap:F3} rest after {latest:F1} s");
        Assert.True(energy < 1.1f && gap < 0.2f);
    }

    [Fact]
    public void Ragdoll_does_not_fly_through_a_wall()
    {
        using var world = new World();
        world.Ground();
        world.Box("Wall", new Vector3(0, 5, 0), new Vector3(200, 10, 0.3f));
        var chance = new ChanceSource(3);
        var figures = new List<Figure>();
        for (var i = 0; i < 12; i++)
        {
            // At 50 steps a second, 40 m/s is 0.8 m per step, more than the 0.3 m of the wall. The
            // starts differ by 7 cm, 0.77 m in total, so the figures reach the wall at different
            // points of a step.
            var figure = Figure.Make(new Vector3(i * 4 - 24, 1, -6 - i * 0.07f), active: false, kinematic: true);
            figure.Distort(chance);
            figure.Throw(new Vector3(0, 2, 40));
            figures.Add(figure);
        }
        world.Seconds(3);
        Assert.All(
            figures.SelectMany(static f => f.Limbs),
            static limb => Assert.True(limb.Position.Z < 0, $"{limb.Name} {limb.Position}")
        );
    }

    [Fact]
    public void Copy_of_a_fallen_ragdoll_keeps_its_original_rest_pose()
    {
        using var world = new World();
        world.Ground();
        var first = Figure.Make(new Vector3(0, 1, 0), active: true, kinematic: false);
        // Tips the figure over, so that its pose at the time of the copy differs from the one it
        // was built in.
        first.Limbs[0].Spin = new Vector3(3, 0, 2);
        world.Seconds(4);
        var second = first.Copy();
        foreach (var (a, b) in first.Limbs.Zip(second.Limbs))
            if (a.Get<CharacterJoint>() is { } joint)
            {
                Assert.Equal(joint.Rest, b.Get<CharacterJoint>()!.Rest);
                // The copy's joints must lead to the copy's own limbs, at the same index, and not
                // back to the first figure.
                Assert.Same(second.Limbs[first.Limbs.IndexOf(joint.ConnectedBody!)], b.Get<CharacterJoint>()!.ConnectedBody);
            }
        // Without a turned figure, the check of the rest pose below would prove nothing.
        Assert.NotEqual(Quaternion.Identity, first.Limbs[0].Rotation);
        Assert.Equal(Quaternion.Identity, first.Limbs[3].Get<CharacterJoint>()!.Rest.Turn);
    }

    [Fact]
    public void Limb_held_in_a_pose_does_not_jump_when_released()
    {
        using var world = new World();
        world.Ground();
        var figure = Figure.Make(new Vector3(0, 1, 0), active: true, kinematic: false);
        var head = figure.Limbs[3];
        var joint = head.Get<CharacterJoint>()!;
        world.Steps(10);
        joint.Projection = false;
        for (var i = 0; i < 30; i++)
        {
            // Goes a fifth of the remaining way to 60° in each frame, far beyond the head's swing
            // limit of 25°.
            head.Transform.LocalRotation = Quaternion.Slerp(head.Transform.LocalRotation, Maths.FromEuler(0, 0, 60), 0.2f);
            world.Run.Step();
        }
        joint.Projection = true;
        var last = head.Position;
        for (var i = 0; i < 60; i++)
        {
            world.Steps(1);
            // Switching projection on again must bring the head back gradually, by less than 15 cm
            // per step.
            Assert.True(Vector3.Distance(last, head.Position) < 0.15f);
            last = head.Position;
        }
    }

    [Theory]
    [InlineData(0, 60, 70)]
    [InlineData(0, -60, -20)]
    [InlineData(1, 90, 40)]
    [InlineData(2, -90, -40)]
    public void Joint_limits_hold_around_their_own_axes(int axis, float push, float end)
    {
        using var world = new World();
        var limb = world.Box("Limb", Vector3.Zero, new Vector3(0.2f, 0.2f, 0.2f), mass: 1);
        var body = limb.Get<Body>()!;
        body.UseGravity = false;
        // Without a connected body, the joint holds the box to its place in the world.
        var joint = limb.Add<CharacterJoint>();
        joint.Axis = Vector3.UnitX;
        joint.SwingAxis = Vector3.UnitY;
        joint.Twist = new JointLimits(-20, 70);
        joint.Swing1 = 40;
        joint.Swing2 = 40;
        var direction = axis switch { 0 => Vector3.UnitX, 1 => Vector3.UnitY, _ => Vector3.UnitZ };
        for (var i = 0; i < 200; i++)
        {
            // Just the sign of push matters. The small torque lasts 200 steps, long enough to lean
            // against the limit.
            body.AddTorque(direction * Math.Sign(push) * 0.02f);
            world.Steps(1);
        }
        // The followed direction must be at right angles to the axis of the turn, hence X for a
        // turn around Z and Z for the others.
        Assert.Equal(
            end,
            Maths.SignedAngle(
                axis == 2 ? Vector3.UnitX : Vector3.UnitZ,
                Vector3.Transform(axis == 2 ? Vector3.UnitX : Vector3.UnitZ, body.Rotation),
                direction
            ),
            4f
        );
        Assert.True(Vector3.Distance(Vector3.Zero, body.Position) < 0.01f);
    }

    [Fact]
    public void Trailer_is_released_with_its_joint_and_a_rope_keeps_its_length()
    {
        using var world = new World();
        world.Ground();
        var car = world.Box("Car", new Vector3(0, 0.5f, 0), new Vector3(2, 1, 4), mass: 1000);
        // The trailer reaches from -5.9 to -1.9 and the car starts at -2, so they overlap by 10 cm
        // around the joint.
        var trailer = world.Box("Trailer", new Vector3(0, 0.5f, -3.9f), new Vector3(2, 1, 4), mass: 300);
        var joint = trailer.Add<CharacterJoint>();
        joint.ConnectedBody = car.Get<Body>();
        joint.Anchor = new Vector3(0, 0, 1.95f);
        var listener = trailer.Add<Listener>();
        world.Steps(20);
        // While joined, the two boxes don't collide, so the trailer hears the ground alone.
        Assert.DoesNotContain("contact+ contact+", listener.Heard);
        Assert.Same(joint, trailer.Get<BodyJoint>());
        EngineObject.Destroy(trailer.Get<BodyJoint>());
        car.Get<Body>()!.Velocity = new Vector3(0, 0, -3);
        world.Steps(20);
        // The second contact is the car, which collides with the trailer now that the joint is
        // gone.
        Assert.Equal(2, listener.Count("contact+"));

        var hook = world.Box("Hook", new Vector3(50, 20, 0), Vector3.One, kinematic: true);
        var load = world.Box("Load", new Vector3(50, 15, 0), Vector3.One, mass: 10);
        var rope = load.Add<SpringJoint>();
        rope.ConnectedBody = hook.Get<Body>();
        rope.Spring = 1000;
        rope.Damper = 100;
        rope.RestLength = 5;
        world.Seconds(8);
        // The weight of 98.1 N stretches a spring of 1000 N/m by about 0.1 m, so the load hangs
        // near 14.9.
        Assert.Equal(15 - 98.1f / 1000, load.Transform.Position.Y, 0.03f);
        EngineObject.Destroy(hook);
        world.Seconds(1);
        // A free fall of one second covers about 4.9 m, down to 10.
        Assert.True(load.Transform.Position.Y < 11);
    }
}
