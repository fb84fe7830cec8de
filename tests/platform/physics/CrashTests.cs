/*
 * Runs whole crashes and stacks and checks what must hold at the end: vehicles stay upright, fast
 * bodies stop at thin walls, piles come to rest, and equal runs give equal results. Each test
 * builds its own world, fills it through the world's helpers, sets velocities and then steps it.
 * Random layouts come from fixed seeds, so a failure can be repeated. The crate and listener
 * components record what physics calls during the steps, and the tests read those records
 * afterwards.
 */
namespace Platform.Tests.Physics;

public sealed class CrashTests
{
    /// <summary>
    /// A sleeping crate. When a vehicle touches its trigger, the crate becomes solid and starts to move before <see cref="TriggerBegan"/>
    /// returns.
    /// </summary>
    private sealed class Crate : Component
    {
        public int Wakes;

        protected override void TriggerBegan(Collider other)
        {
            // The name check stops a chain reaction: a woken crate has a moving body too, and
            // would otherwise wake each sleeping crate it touches.
            if (other.Body == null || other.Body.Kinematic || other.Object.Name == "Crate")
                return;
            Wakes++;
            Get<Collider>()!.IsTrigger = false;
            var body = Get<Body>()!;
            body.Kinematic = false;
            body.Velocity = new Vector3(0, 1, 0);
            // The velocity must be readable at once, while physics is still inside the callback,
            // and not only after the next step.
            Assert.Equal(new Vector3(0, 1, 0), body.Velocity);
        }
    }

    [Theory]
    [InlineData(20)]
    [InlineData(40)]
    [InlineData(60)]
    public void Crates_wake_once_and_never_turn_the_vehicle_over(float speed)
    {
        for (var seed = 1ul; seed <= 8; seed++)
        {
            using var world = new World(seed);
            var chance = new ChanceSource(seed);
            world.Ground();
            var car = world.Vehicle(new Vector3(0, 0.25f, -10));
            var crates = new List<Crate>();
            for (var i = 0; i < 60; i++)
            {
                var crate = world.Box(
                    "Crate",
                    new Vector3(chance.Range(-2f, 2f), 0.45f, chance.Range(0f, 40f)),
                    new Vector3(0.9f),
                    mass: 20,
                    kinematic: true,
                    trigger: true
                );
                crate.Transform.Rotation = Maths.FromEuler(0, chance.Range(0f, 90f), 0);
                crates.Add(crate.Add<Crate>());
            }
            world.Steps(2);
            car.Velocity = new Vector3(0, 0, speed);
            // Stops early once the car rests, but not before frame 60, so the brakes at frame 30
            // are always applied. A car still moving after 1500 frames fails the velocity check
            // below.
            for (var frame = 0; frame < 60 * 25 && (frame < 60 || car.Velocity != Vector3.Zero); frame++)
            {
                world.Run.Step();
                // An up vector with Y of 0.3 is a tilt of about 72 degrees, so leaning and
                // bouncing are allowed.
                Assert.True(car.Transform.Up.Y > 0.3f, $"The car turned over at {speed} m/s, seed {seed}");
                if (frame == 30)
                    foreach (var wheel in car.AllBelow<WheelCollider>())
                        wheel.BrakeTorque = 2000;
            }
            Assert.Equal(Vector3.Zero, car.Velocity);
            Assert.All(crates, static crate => Assert.InRange(crate.Wakes, 0, 1));
            // Without this, a car that missed the crates or woke none of them would pass.
            Assert.True(crates.Count(static crate => crate.Wakes == 1) > 10);
        }
    }

    [Fact]
    public void Fast_bodies_neither_pass_a_thin_wall_nor_miss_a_trigger()
    {
        using var world = new World();
        var chance = new ChanceSource(1);
        world.Ground();
        var cars = new List<Body>();
        var balls = new List<Body>();
        var volumes = new List<Listener>();
        // Builds 50 lanes, 10 apart with walls 8 wide. The small shift in start position per lane
        // makes the bodies meet their walls at different moments within a step, and car speeds run
        // from 20 to about 100.
        for (var i = 0; i < 50; i++)
        {
            var x = i * 10f;
            world.Box("Wall", new Vector3(x, 1.5f, 0), new Vector3(8, 4, 0.1f));
            var car = world.Vehicle(new Vector3(x + chance.Range(-1f, 1f), 0.25f, -15 - i * 0.037f));
            car.Rotation = Maths.FromEuler(0, chance.Range(-20f, 20f), 0);
            car.Velocity = new Vector3(0, 0, 20 + i * 1.632f);
            cars.Add(car);
            world.Box("Wall", new Vector3(x, 5, 100), new Vector3(8, 8, 0.1f));
            // The ball needs at most 0.13 seconds to reach the wall, so it drifts no more than
            // about 0.64 sideways and cannot miss a wall that extends 4 each way.
            balls.Add(Ball(new Vector3(x, 5, 89 - i * 0.037f), new Vector3(chance.Range(-5f, 5f), chance.Range(-5f, 5f), 100)));
            volumes.Add(world.Box("Volume", new Vector3(x, 3, 200), new Vector3(8, 8, 0.5f), trigger: true).Add<Listener>());
            Ball(new Vector3(x, 4, 195 - i * 0.061f), new Vector3(0, 0, 60));
        }
        world.Seconds(2);
        Assert.All(cars, static car => Assert.True(car.Position.Z < 0, $"{car.Position}"));
        Assert.All(balls, static ball => Assert.True(ball.Position.Z < 100, $"{ball.Position}"));
        // The exact text demands one enter followed by one exit, with no repeats, although the
        // ball crosses a volume only 0.5 thick.
        Assert.All(volumes, static volume => Assert.Equal("trigger+ trigger-", volume.Heard));

        static Body Ball(Vector3 at, Vector3 velocity)
        {
            var ball = new SceneObject("Ball");
            ball.Transform.Position = at;
            ball.Add<SphereCollider>().Radius = 0.1f;
            var body = ball.Add<Body>();
            body.FastMotion = true;
            body.UseGravity = false;
            body.Velocity = velocity;
            return body;
        }
    }

    [Fact]
    public void High_wall_of_boxes_stands_and_falls_asleep()
    {
        using var world = new World();
        world.Ground();
        var bricks = new List<Body>();
        // Integer division gives the row and the remainder the column, so brick 399 sits in row 19
        // at 0.25 + 19 * 0.5 = 9.75. The spacing of 0.51 leaves a gap of 0.01 between columns.
        for (var i = 0; i < 400; i++)
            bricks.Add(world.Box("Brick", new Vector3(i % 20 * 0.51f, 0.25f + i / 20 * 0.5f, 0), new Vector3(0.5f), mass: 10).Get<Body>()!);
        world.Seconds(3);
        Assert.Equal(9.75f, bricks[^1].Position.Y, 0.05f);
        // Compares with exactly zero, so a brick that still creeps or trembles slightly fails.
        Assert.All(bricks, static brick => Assert.Equal(Vector3.Zero, brick.Velocity));
    }

    [Fact]
    public void Tower_of_forty_boxes_stays_upright()
    {
        using var world = new World();
        world.Ground();
        var top = world.Ground();
        for (var i = 0; i < 40; i++)
            top = world.Box("Brick", new Vector3(0, 0.25f + i * 0.5f, 0), new Vector3(0.5f), mass: 10);
        world.Seconds(6);
        // The last box starts at 0.25 + 39 * 0.5 = 19.75. The tolerance of 0.1 for the whole tower
        // leaves about 0.0025 of sinking for each box.
        Assert.Equal(19.75f, top.Transform.Position.Y, 0.1f);
        Assert.Equal(Vector3.Zero, top.Get<Body>()!.Velocity);
    }

    [Fact]
    public void Repeated_run_gives_the_same_poses_and_calls()
    {
        var first = Crash();
        // Simulates another world in between, which must not change the result of the crash.
        using (var world = new World())
            _ = world.Vehicle(Vector3.Zero);
        Assert.Equal(first, Crash());
    }

    /// <summary>
    /// Drives a car and throws a figure into a wall of 20 by 10 bricks, then returns all poses and
    /// recorded calls as text. Nothing is rounded, and the order of bodies and calls counts too.
    /// </summary>
    private static string Crash()
    {
        using var world = new World();
        world.Ground();
        var calls = new List<string>();
        for (var i = 0; i < 200; i++)
        {
            var brick = world.Box(
                $"{i}",
                new Vector3(i % 20 * 0.51f - 5, 0.25f + i / 20 * 0.5f, 0),
                new Vector3(0.5f),
                mass: i % 7 == 0 ? 2 : 60
            );
            if (i % 5 == 0)
                brick.Add<Listener>().Does = (call, other) => calls.Add($"{brick.Name}{call}{other.Name}");
        }
        var car = world.Vehicle(new Vector3(0.3f, 0.25f, -5));
        car.Velocity = new Vector3(0, 0, 40);
        var figure = Figure.Make(new Vector3(0, 1.5f, -3), active: false, kinematic: true);
        figure.Throw(new Vector3(0, 0, 30));
        world.Seconds(2);
        var poses = Search.All<Body>().Select(static body => $"{body.Position} {body.Rotation} {body.Velocity}");
        // The query over the bodies is lazy and runs inside the join, which has to happen before
        // the world is disposed on return.
        return string.Join("\n", poses.Concat(calls));
    }
}
