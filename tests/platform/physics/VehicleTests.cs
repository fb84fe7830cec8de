/*
 * Tests vehicles on wheel colliders: driving, braking, parking, steering and jumping on slopes,
 * ramps and flat ground. The world's helper supplies the vehicle as a Body with four wheels below
 * it. A test then sets speed, torque or wheel settings, steps the world and compares places and
 * speeds with bounds or with values computed by hand. Many checks demand a speed of exactly zero,
 * which means that the vehicle has come to a full stop and isn't just creeping. Measured values
 * are written to the test output before they are checked, so they can be read after a failure too.
 */
using Xunit.Abstractions;

namespace Platform.Tests.Physics;

public sealed class VehicleTests(ITestOutputHelper output) : IDisposable
{
    private readonly World _world = new();

    public void Dispose() => _world.Dispose();

    /// <summary>
    /// The torque applies to each wheel separately and stays until it is set again, so a torque of
    /// 300 brakes the car with 1200 in total.
    /// </summary>
    private static void Brake(Body car, float torque)
    {
        foreach (var wheel in car.AllBelow<WheelCollider>())
            wheel.BrakeTorque = torque;
    }

    [Fact]
    public void Turning_the_drawn_hull_does_not_change_the_vehicle_s_path()
    {
        _world.Slope(20, Vector3.Zero, 80);
        var ends = new List<Vector3>();
        // Drives the same route twice, with the hull drawn straight and then turned by 30°, to
        // compare where the car ends.
        foreach (var turn in (ReadOnlySpan<float>)[0, 30])
        {
            var car = _world.Vehicle(new Vector3(0, 13, -30), 20);
            var hull = car.Transform.Child(0);
            var part = new SceneObject("Part", hull.Object);
            // A kinematic body below the hull could be carried along by the drawn turn, so it
            // makes the test stricter.
            part.Add<Body>().Kinematic = true;
            part.Add<BoxCollider>();
            var shown = hull.Object.Add<Shown>();
            shown.turn = turn;
            _world.Seconds(2);
            Assert.Equal(turn, hull.LocalEuler.Y, 0.01f);
            // The turn is visible after the frame, but the frame step must find the hull unturned,
            // as the drawn pose isn't its real one.
            Assert.Equal(Quaternion.Identity, shown.stands);
            ends.Add(car.Position);
            // The first car must be gone before the second one starts from the same place.
            EngineObject.Destroy(car.Object);
        }
        // Proves that the car has rolled at least 5 m, since two cars that stand still would end
        // equal as well.
        Assert.True(ends[0].Z > -25);
        Assert.Equal(ends[0], ends[1]);
    }

    /// <summary>
    /// Draws its object turned at the end of a frame and records, in the next frame step, which
    /// rotation the object really has.
    /// </summary>
    private sealed class Shown : Component
    {
        public float turn;

        public Quaternion stands;

        protected override void FrameStep() => stands = Transform.LocalRotation;

        protected override void LateStep() => Transform.ShowAt(Transform.LocalPosition, Maths.FromEuler(0, turn, 0));
    }

    /// <summary>A ramp of 30° that curves up at its end, with a radius that causes 6 g at 60 m/s.</summary>
    private static Mesh Ramp(out Vector3 lip)
    {
        // The straight part falls 200 m over 346.4 m, which is 30° and 400 m long, and ends at the
        // origin.
        var line = new List<Vector3> { new(0, 200, -346.4f), new(0, 0, 0) };
        // From v² / (6 g): 3600 / 58.86 is a radius of about 61 m.
        const float radius = 60 * 60 / (6 * 9.81f);
        // Adds 22 chords of 2°, with slopes from -28° to 14°, each about 2.1 m long. The lip
        // therefore points upwards.
        for (var degrees = -28; degrees <= 15; degrees += 2)
        {
            var middle = degrees * Maths.ToRadians;
            line.Add(line[^1] + new Vector3(0, MathF.Sin(middle), MathF.Cos(middle)) * (radius * 2 * Maths.ToRadians));
        }
        lip = line[^1];
        var points = new List<Vector3>();
        var corners = new List<int>();
        foreach (var point in line)
            points.AddRange([point - new Vector3(6, 0, 0), point + new Vector3(6, 0, 0)]);
        // Points come in pairs, left and right, and the last pair has no successor, hence the
        // bound of i + 2.
        for (var i = 0; i + 2 < points.Count; i += 2)
            corners.AddRange([i, i + 2, i + 1, i + 1, i + 2, i + 3]);
        return new Mesh { Vertices = [.. points], Triangles = [.. corners] };
    }

    [Theory]
    [InlineData(30)]
    [InlineData(45)]
    [InlineData(60)]
    public void Vehicle_drives_down_a_ramp_jumps_and_comes_to_rest(float speed)
    {
        var ramp = new SceneObject("Ramp");
        ramp.Add<MeshCollider>().Mesh = Ramp(out var lip);
        _world.Ground(lip.Y - 12);
        // Start high enough to reach the wanted speed at the bottom.
        var distance = speed * speed / (2 * 9.81f * 0.5f);
        // The 8% extra makes up for losses on the way. For 60 m/s the distance would be 396 m, so
        // the cap of 390 keeps the start on the 400 m ramp.
        var start = new Vector3(0, 0.5f, -0.866f) * Math.Min(distance * 1.08f, 390) + new Vector3(0, 0.5f, 0);
        var car = _world.Vehicle(start, 30, trigger: true);
        car.Interpolation = Interpolation.Interpolate;
        // Presses the car onto the ramp along its own downward direction. The force is switched
        // off at the lip, so the jump is free.
        car.Object.Add<ConstantForce>().RelativeForce = new Vector3(0, -10_000, 0);
        var hull = car.Below<BoxCollider>()!;
        var side = 0f;
        var lowest = float.MaxValue;
        var fastest = 0f;
        for (var frame = 0; frame < 60 * 40; frame++)
        {
            _world.Run.Step();
            fastest = Math.Max(fastest, car.Velocity.Length());
            // The hull's trigger flag also tells the phase: while it is set, the car is on the
            // ramp and carried by its wheels alone. Sideways drift counts in this phase only.
            if (hull.IsTrigger)
                side = Math.Max(side, Math.Abs(car.Position.X));
            lowest = Math.Min(lowest, car.Position.Y - (lip.Y - 12));
            if (hull.IsTrigger && car.Position.Z > lip.Z - 1)
            {
                // From here on the hull is solid, so that it can hit the ground if the car lands
                // badly.
                hull.IsTrigger = false;
                car.Get<ConstantForce>()!.Enabled = false;
                output.WriteLine($"lip at {car.Velocity.Length():F1} m/s, spin {car.Spin}");
            }
            // The ground lies 12 m below the lip, so the brakes start once the car is less than 1
            // m above it.
            if (!hull.IsTrigger && car.Position.Y < lip.Y - 11)
                Brake(car, 3000);
        }
        output.WriteLine($"fastest {fastest:F1} side {side:F3} lowest {lowest:F2} ends {car.Position} up {car.Transform.Up}");
        Assert.False(hull.IsTrigger);
        Assert.True(side < 0.5f);
        Assert.True(lowest > -0.2f);
        Assert.Equal(Vector3.Zero, car.Velocity);
    }

    [Fact]
    public void Parked_vehicle_stays_at_rest()
    {
        _world.Ground();
        var waiting = _world.Vehicle(new Vector3(0, 0.3f, 0));
        waiting.Drag = 10;
        var pressed = _world.Vehicle(new Vector3(10, 0.3f, 0));
        pressed.Drag = 10;
        // The constant extra load has to be carried by the springs on top of the weight, which
        // must not make them tremble.
        pressed.Object.Add<ConstantForce>().Force = new Vector3(0, -15_000, 0);
        _world.Slope(30, new Vector3(30, 10, 0), 60);
        var parked = _world.Vehicle(new Vector3(30, 10.9f, 0), 30);
        Brake(parked, 4000);
        // Gives the three cars time to settle before their places are taken as the reference.
        _world.Seconds(3);
        var places = new[] { waiting.Position, pressed.Position, parked.Position };
        var fastest = 0f;
        for (var i = 0; i < 600; i++)
        {
            _world.Run.Step();
            // The pressed car is judged by its highest speed in ten seconds, the other two by how
            // far they drift.
            fastest = Math.Max(fastest, pressed.Velocity.Length());
        }
        output.WriteLine($"{waiting.Position - places[0]} {pressed.Position - places[1]} {parked.Position - places[2]} {fastest}");
        Assert.True(Vector3.Distance(places[0], waiting.Position) < 0.001f);
        Assert.True(fastest < 0.01f);
        Assert.True(Vector3.Distance(places[2], parked.Position) < 0.001f);
        Assert.Equal(Vector3.Zero, parked.Velocity);
    }

    [Fact]
    public void Parked_vehicle_wakes_when_its_wheels_change()
    {
        // Each change takes away or alters what holds a resting car on the slope, so a car that
        // isn't woken by it would stay in place.
        var changes = new Action<WheelCollider>[]
        {
            static wheel => wheel.BrakeTorque = 0,
            static wheel => wheel.Enabled = false,
            static wheel => EngineObject.Destroy(wheel),
            static wheel => wheel.SuspensionDistance = 0.05f,
            static wheel => wheel.Spring = wheel.Spring with { TargetPosition = 1 },
            static wheel => wheel.Object.Layer = Layers.Index("Water"),
            static wheel =>
            {
                // Takes the collider below the wheel and ignores it, so the wheel loses its
                // ground.
                wheel.GetHit(out var hit);
                PhysicsWorld.Ignore(wheel, hit.Collider);
            },
        };
        // Must be set before the cars park. Wheels moved to the water layer then no longer meet
        // layer 0.
        PhysicsWorld.SetLayersMeet(Layers.Index("Water"), 0, false);
        _world.Slope(20, Vector3.Zero, 60, width: 200);
        for (var i = 0; i < changes.Length; i++)
        {
            var car = _world.Vehicle(new Vector3(i * 10, 0.8f, 0), 20);
            Brake(car, 4000);
            _world.Seconds(3);
            // The car must be fully at rest first, or the movement below wouldn't prove that the
            // change woke it.
            Assert.Equal(Vector3.Zero, car.Velocity);
            var place = car.Position;
            foreach (var wheel in car.AllBelow<WheelCollider>())
                changes[i](wheel);
            _world.Seconds(1);
            Assert.True(Vector3.Distance(place, car.Position) > 0.02f, $"The body still sleeps after change {i}");
        }
    }

    [Fact]
    public void Wheels_without_grip_slide_without_invalid_numbers()
    {
        _world.Ground();
        var car = _world.Vehicle(new Vector3(0, 0.3f, 0));
        // A peak of zero at a slip of zero invites a division by zero in the friction curve.
        foreach (var wheel in car.AllBelow<WheelCollider>())
            wheel.Forward = wheel.Forward with { ExtremumSlip = 0, ExtremumValue = 0 };
        car.Velocity = new Vector3(0, 0, 20);
        _world.Seconds(2);
        // Without friction the car would get 40 m far. An invalid number fails here too, because
        // it sorts below the lower bound.
        Assert.InRange(car.Position.Z, 5, 45);
    }

    /// <summary>
    /// Brakes must not cause invalid numbers if the vehicle can't move along some axes or is at rest, where a division by zero is possible.
    /// </summary>
    [Theory]
    [InlineData(2)]
    [InlineData(2 | 32 | 64)]
    [InlineData(2 | 8 | 16 | 32 | 64)]
    public void Brakes_hold_a_vehicle_with_frozen_axes(int frozen)
    {
        _world.Ground(0);
        var car = _world.Vehicle(new Vector3(0, 1, 0), 0);
        car.Constraints = frozen;
        Brake(car, 700);
        for (var run = 0; run < 20; run++)
        {
            car.Velocity = new Vector3(0, 0, 0.1f * run);
            _world.Run.Step(30);
            // A comparison with an invalid number is false, so this catches one as well as a car
            // that is flung away.
            Assert.True(car.Position.Length() < 100, $"{run}: {car.Position}");
        }
    }

    [Fact]
    public void Wheels_refuse_values_that_are_not_numbers()
    {
        _world.Ground();
        var car = _world.Vehicle(new Vector3(0, 0.25f, 0));
        foreach (var wheel in car.AllBelow<WheelCollider>())
        {
            // In a chained assignment each property receives the number itself, not what the next
            // property has kept of it, so the four setters are tested independently.
            wheel.MotorTorque = wheel.BrakeTorque = wheel.SteerAngle = wheel.SuspensionDistance = float.NaN;
            wheel.Spring = new WheelSpring(float.NaN, 1, 1);
            wheel.Forward = wheel.Forward with { ExtremumSlip = float.NaN };
        }
        car.Velocity = new Vector3(0, 0, 10);
        _world.Seconds(1);
        Assert.InRange(car.Position.Z, 8, 10.5f);
        // The car keeps its normal ride height, which shows that the suspension still works with
        // its former values.
        Assert.Equal(0.25f, car.Position.Y, 0.05f);
    }

    [Fact]
    public void Parked_vehicle_falls_when_its_ground_goes()
    {
        var bridge = _world.Box("Bridge", Vector3.Zero, new Vector3(5, 1, 8));
        var car = _world.Vehicle(new Vector3(0, 0.75f, 0));
        _world.Seconds(2);
        Assert.Equal(Vector3.Zero, car.Velocity);
        // Removes the ground from under a sleeping car. Half a second of free fall gives about 4.9
        // m/s, so a car that wakes at once passes the bound of 3.
        bridge.Transform.Position -= new Vector3(0, 10, 0);
        _world.Seconds(0.5f);
        Assert.True(car.Velocity.Y < -3);
    }

    [Fact]
    public void Vehicle_at_full_speed_neither_bounces_nor_rolls_over()
    {
        _world.Ground();
        var car = _world.Vehicle(new Vector3(0, 0.25f, -900));
        car.Object.Add<ConstantForce>().Force = new Vector3(0, -15_000, 0);
        var low = float.MaxValue;
        var high = float.MinValue;
        var tilt = 1f;
        for (var i = 0; i < 60 * 20; i++)
        {
            // Holds 90 m/s forwards but leaves the other two directions to the physics. Over 20 s
            // the car covers 1800 m, from -900 to 900.
            car.Velocity = car.Velocity with { Z = 90 };
            _world.Run.Step();
            // The first second is left out, because the springs are still giving way to the extra
            // load.
            if (i < 60)
                continue;
            low = Math.Min(low, car.Position.Y);
            high = Math.Max(high, car.Position.Y);
            tilt = Math.Min(tilt, car.Transform.Up.Y);
        }
        output.WriteLine($"{low} {high} {tilt} {car.Position}");
        Assert.True(high - low < 0.01f && tilt > 0.9999f && Math.Abs(car.Position.X) < 0.5f);
    }

    [Fact]
    public void Wheel_forces_match_values_computed_by_hand()
    {
        _world.Ground();
        var car = _world.Vehicle(new Vector3(0, 0.25f, 0));
        // Drag on the spin and the damping of the wheels are set to zero, since the hand-made
        // values below don't include them.
        car.AngularDrag = 0;
        var wheels = car.AllBelow<WheelCollider>();
        Assert.Equal(1000, wheels.Sum(static w => w.SprungMass), 1);
        Assert.All(wheels, static w => Assert.Equal(250, w.SprungMass, 0));
        _world.Seconds(2);
        Assert.All(wheels, static w => Assert.True(w.IsGrounded));
        wheels[2].MotorTorque = wheels[3].MotorTorque = 300;
        foreach (var wheel in wheels)
            wheel.Damping = 0;
        _world.Seconds(2);
        // The motor must also turn the wheels. This slows the car down as if it were heavier by half the wheels' mass.
        Expect(600 / 0.35f / (1000 + 4 * 20 / 2) * 2, car.Velocity.Z);
        // The motor check expects 600 / 0.35 = 1714 N on 1040 kg, which is 3.3 m/s after two
        // seconds. The torque must end before the braking test.
        wheels[2].MotorTorque = wheels[3].MotorTorque = 0;

        car.Velocity = new Vector3(0, 0, 20);
        // Sets the wheels to the spin of free rolling, speed over radius or 57 rad/s. Otherwise
        // the car would first lose speed to turn them up.
        foreach (var wheel in wheels)
            wheel.State.Spin = 20 / 0.35f;
        _world.Steps(1);
        Brake(car, 300);
        _world.Seconds(1);
        // The brakes take 1200 / 0.35 / 1040 = 3.3 m/s within one second, so about 16.7 is left.
        Expect(20 - 1200 / 0.35f / (1000 + 40), car.Velocity.Z);
        Assert.True(wheels[0].GetHit(out var hit) && Math.Abs(hit.ForwardSlip) * 0.33f < 0.125f);
        Brake(car, 30_000);
        // A short wait lets the wheels lock before the speed is taken. From then on sliding
        // friction slows the car by half of gravity, 4.9 m/s in a second, however strong the
        // brakes are.
        _world.Seconds(0.1f);
        Assert.True(wheels[0].GetHit(out hit) && Math.Abs(hit.ForwardSlip) * 0.33f > 0.25f);
        var before = car.Velocity.Z;
        _world.Seconds(1);
        Expect(before - 9.81f * 0.5f, car.Velocity.Z);

        Brake(car, 0);
        car.Velocity = new Vector3(0, 0, 15);
        foreach (var wheel in wheels)
            wheel.State.Spin = 15 / 0.35f;
        wheels[0].SteerAngle = wheels[1].SteerAngle = 5;
        _world.Seconds(1);
        var side = car.Velocity - car.Transform.Forward * Vector3.Dot(car.Velocity, car.Transform.Forward);
        output.WriteLine($"turn {car.Spin.Y} speed {car.Velocity.Length()} side {side.Length()} up {car.Transform.Up}");
        // The turn rate of a car that doesn't slide is speed times the tangent of the steering
        // angle over the wheelbase. The tangent of 5° is 0.0875, so 15 m/s and 2.6 m give about
        // 0.5 rad/s.
        Expect(car.Velocity.Length() * 0.0875f / 2.6f, car.Spin.Y);

        // Allows 5% on either side. The expected value must be positive, as a negative one would
        // swap the two bounds.
        void Expect(float expected, float actual)
        {
            output.WriteLine($"expected {expected:F3} got {actual:F3}");
            Assert.InRange(actual, expected * 0.95f, expected * 1.05f);
        }
    }

    [Fact]
    public void Friction_peak_may_be_beyond_its_asymptote()
    {
        var grip = new WheelFriction(1.2f, 2, 0.8f, 0.5f);
        // The slip of 0.9 is beyond the asymptote's 0.8 but before the peak at 1.2, so the peak
        // value 2 applies. The sign of the slip doesn't matter, and at 3 the lower value 0.5 is
        // left.
        Assert.Equal((2f, 2f, 0.5f), (grip.Limit(0.9f), grip.Limit(-1.2f), grip.Limit(3)));
    }

    [Fact]
    public void Wheels_ignore_triggers_and_excluded_objects_and_climb_a_kerb()
    {
        _world.Ground();
        var car = _world.Vehicle(new Vector3(0, 0.25f, 0));
        _world.Box("Trigger", new Vector3(0, 0.1f, 20), new Vector3(4, 0.3f, 4), trigger: true);
        var ignored = _world.Box("Ignored", new Vector3(0, 0.1f, 30), new Vector3(4, 0.3f, 4)).Get<Collider>();
        // The list includes the wheels as well as the hull, so no part of the car may touch the
        // box.
        foreach (var collider in car.AllBelow<Collider>())
            PhysicsWorld.Ignore(collider, ignored);
        _world.Seconds(1);
        car.Velocity = new Vector3(0, 0, 20);
        var highest = 0f;
        while (car.Position.Z < 40)
        {
            _world.Run.Step();
            highest = Math.Max(highest, car.Position.Y);
        }
        // Both obstacles reach up to 0.25 m, and the car normally rides at 0.25, so a wheel that
        // noticed them would lift it well above 0.27.
        Assert.True(highest < 0.27f, $"{highest}");
        _world.Box("Kerb", new Vector3(0, 0.06f, 200), new Vector3(10, 0.12f, 200));
        while (car.Position.Z < 150)
            _world.Run.Step();
        output.WriteLine($"{car.Position} {car.Velocity} {car.Transform.Up}");
        // The kerb is 12 cm high and adds to the ride height of 0.25. The comparison is rounded to
        // one decimal place.
        Assert.Equal(0.37f, car.Position.Y, 1);
        Assert.True(car.Velocity.Z > 16 && car.Transform.Up.Y > 0.99f);
    }

    [Fact]
    public void Moving_a_rolling_vehicle_keeps_it_straight()
    {
        _world.Ground();
        var car = _world.Vehicle(new Vector3(0, 0.25f, 0));
        _world.Seconds(1);
        car.Velocity = new Vector3(0, 0, 30);
        for (var i = 0; i < 120; i++)
        {
            var before = car.Position;
            car.Move(before with { X = before.X + 0.02f });
            // Move sets a target for the next physics step and must not change the place at once.
            // In a frame without a step the same target is set again, so that movement is lost.
            Assert.Equal(before, car.Position);
            _world.Run.Step();
        }
        output.WriteLine($"{car.Position} {car.Velocity} {car.Transform.Up}");
        // Every sixth frame has no physics step, so only 100 of the 120 movements of 2 cm take effect.
        Assert.Equal(2, car.Position.X, 1);
        Assert.True(Math.Abs(car.Velocity.X) < 0.05f && Math.Abs(car.Transform.Up.X) < 0.002f);
    }

    /// <summary>Follows a body at a fixed distance, as a camera does.</summary>
    private sealed class Follower : Component
    {
        /// <summary>
        /// Must be set before the first frame, because the late step uses it without a check.
        /// </summary>
        public Body? Target;

        /// <summary>
        /// Reads the drawn place in the late step, 3 m below and 8 m in front of the camera, so the
        /// two move by the same amount.
        /// </summary>
        protected override void LateStep() => Transform.Position = Target!.Transform.Position - new Vector3(0, -3, 8);
    }

    [Theory]
    [InlineData(Interpolation.Interpolate)]
    [InlineData(Interpolation.Extrapolate)]
    public void Vehicle_wheels_and_camera_stay_together_in_slow_motion(Interpolation interpolation)
    {
        _world.Ground();
        var car = _world.Vehicle(new Vector3(0, 0.25f, 0));
        car.Interpolation = interpolation;
        var camera = new SceneObject("Camera").Add<Follower>();
        camera.Target = car;
        _world.Seconds(1);
        car.Velocity = new Vector3(0, 0, 30);
        _world.Seconds(0.5f);
        // A frame now advances the game by 1/1200 s, so about 24 frames share one physics step.
        // Without interpolation the car would stand still and then jump by 0.6 m.
        Time.Scale = 0.05f;
        _world.Steps(2);
        var wheel = car.Below<WheelCollider>()!;
        var last = car.Transform.Position.Z;
        var lastCamera = camera.Transform.Position.Z;
        var place = WheelPlace();
        for (var i = 0; i < 100; i++)
        {
            _world.Run.Step();
            var now = car.Transform.Position.Z;
            var nowCamera = camera.Transform.Position.Z;
            // At 30 m/s and a scale of 0.05, a frame of 1/60 s moves the car by 0.025 m.
            Assert.Equal(0.025f, now - last, 0.002f);
            Assert.Equal(now - last, nowCamera - lastCamera, 0.0001f);
            Assert.True(Vector3.Distance(place, WheelPlace()) < 0.002f);
            last = now;
            lastCamera = nowCamera;
        }

        // Gives the wheel's drawn place in the car's own space, which stays constant as long as
        // the wheel follows the drawn car and not the stepped body.
        Vector3 WheelPlace()
        {
            wheel.GetPose(out var position, out _);
            return car.Transform.ToLocal(position);
        }
    }
}
