using System.Diagnostics;
using System.Globalization;
using Game;

namespace Bench;

internal static class PhysicsBenches
{
    private const int WarmUps = 3;
    private const int Runs = 6;
    private const int StepsPerRun = 150;

    /// <summary>Measures one physics step while a car of 1.2 t hits a wall of N boxes at 40 m/s.</summary>
    public static Measurement Wall(int n)
    {
        var columns = (int)MathF.Sqrt(n * 1.25f);
        return Measure(() =>
        {
            Box("Ground", new Vector3(0, -0.5f, 0), new Vector3(400, 1, 400), 0);
            for (var i = 0; i < n; i++)
                Box("Brick", new Vector3((i % columns - columns / 2) * 0.51f, 0.25f + i / columns * 0.5f, 0), new Vector3(0.5f), 10);
            var car = Box("Car", new Vector3(0, 0.8f, -6), new Vector3(1.8f, 1.2f, 4), 1200);
            car.FastMotion = true;
            car.Velocity = new Vector3(0, 0, 40);
        });
    }

    /// <summary>Drives a car into a wall of boxes in 2D physics. The wall is ten boxes high.</summary>
    public static Measurement Flat(int n)
    {
        const int rows = 10;
        return Measure(() =>
        {
            new SceneObject("Ground").Add<EdgeCollider2D>().Points = [new(-100, 0), new(0, 0), new(400, 0)];
            for (var i = 0; i < n; i++)
                FlatBox(new Vector2(i / rows * 0.51f, 0.25f + i % rows * 0.51f), new Vector2(0.5f), 10);
            var car = FlatBox(new Vector2(-6, 0.8f), new Vector2(4, 1.2f), 1200);
            car.FastMotion = true;
            car.Velocity = new Vector2(40, 0);
        });
    }

    private static Body2D FlatBox(Vector2 at, Vector2 size, float mass)
    {
        var made = new SceneObject("Box");
        made.Transform.Position = new Vector3(at, 0);
        made.Add<BoxCollider2D>().Size = size;
        var body = made.Add<Body2D>();
        body.Mass = mass;
        return body;
    }

    /// <summary>
    /// Measures a vehicle that rolls over ground of N triangles between sleeping props, then the same with a rider and loose boxes.
    /// </summary>
    public static Measurement Drive(int n)
    {
        var ground = Waves((int)MathF.Sqrt(n / 2f));
        var alone = Measure(() => Build(loose: false));
        var crowd = Measure(() => Build(loose: true));
        return alone with
        {
            More = string.Create(CultureInfo.InvariantCulture, $"{alone.More} with_rider_and_boxes_ms={crowd.Median:0.###}"),
        };

        void Build(bool loose)
        {
            new SceneObject("Ground").Add<MeshCollider>().Mesh = ground;
            for (var i = 0; i < 500; i++)
            {
                var prop = Box("Prop", new Vector3(i % 2 * 40 - 20, 1, i / 2), new Vector3(0.5f), 10);
                prop.Kinematic = true;
                prop.Get<Collider>()!.IsTrigger = true;
            }
            var car = Box("Car", new Vector3(0, 1.2f, 0), new Vector3(1.8f, 0.6f, 4), 1200);
            for (var i = 0; i < 4; i++)
            {
                var wheel = new SceneObject("Wheel", car.Object);
                wheel.Transform.LocalPosition = new Vector3(i % 2 * 1.6f - 0.8f, -0.3f, i / 2 * 2.6f - 1.3f);
                wheel.Add<WheelCollider>();
            }
            car.Velocity = new Vector3(0, 0, 25);
            if (!loose)
                return;
            Figure(new Vector3(5, 3, 0), new Vector3(0, 3, 15));
            for (var i = 0; i < 30; i++)
                Box("Loose", new Vector3(-5 + i % 3, 1 + i / 3, 0), new Vector3(0.5f), 10).Velocity = new Vector3(0, 0, 5);
        }
    }

    private static Mesh Waves(int side)
    {
        var points = new Vector3[(side + 1) * (side + 1)];
        for (var i = 0; i < points.Length; i++)
        {
            var x = i % (side + 1) - side / 2;
            var z = i / (side + 1) - 10;
            points[i] = new Vector3(x, 0.1f * MathF.Sin(x * 0.3f + z * 0.2f), z);
        }
        var corners = new List<int>();
        for (var i = 0; i < side * side; i++)
        {
            var at = i / side * (side + 1) + i % side;
            corners.AddRange([at, at + side + 1, at + 1, at + 1, at + side + 1, at + side + 2]);
        }
        return new Mesh("waves") { Vertices = points, Triangles = [.. corners] };
    }

    /// <summary>Measures a car that drives into N sleeping props in four rows.</summary>
    public static Measurement Props(int n)
    {
        const int columns = 4;
        return Measure(() =>
        {
            Box("Ground", new Vector3(0, -0.5f, 0), new Vector3(400, 1, 400), 0);
            for (var i = 0; i < n; i++)
            {
                var at = new Vector3((i % columns - columns / 2) * 0.6f, 0.25f, i / columns * 0.6f);
                var prop = Box("Prop", at, new Vector3(0.5f), 10).Object.Add<KinematicRigid>();
                prop.activeOnlyInGameplay = false;
                prop.addCarVelocity = false;
                prop.addCustomLocalVelocity = true;
            }
            var car = Box("Car", new Vector3(0, 0.8f, -6), new Vector3(1.8f, 1.2f, 4), 1200);
            car.Object.Layer = RearWheelDrive.CarLayerValue;
            car.FastMotion = true;
            car.Velocity = new Vector3(0, 0, 40);
        });
    }

    /// <summary>Measures N ragdolls of nine limbs each, thrown against each other in two groups.</summary>
    public static Measurement Figures(int n) => Measure(() =>
    {
        Box("Ground", new Vector3(0, -0.5f, 0), new Vector3(400, 1, 400), 0);
        var columns = (int)MathF.Ceiling(MathF.Sqrt(n));
        for (var i = 0; i < n; i++)
        {
            var side = i % 2 * 2 - 1;
            Figure(new Vector3(i / 2 % columns * 1.1f, 1.2f, side * (3 + i / 2 / columns)), new Vector3(0, 2, side * -7));
        }
    });

    private static Body Box(string name, Vector3 at, Vector3 size, float mass)
    {
        var made = new SceneObject(name);
        made.Transform.Position = at;
        made.Add<BoxCollider>().Size = size;
        if (mass <= 0)
            return null!;
        var body = made.Add<Body>();
        body.Mass = mass;
        return body;
    }

    private static void Figure(Vector3 at, Vector3 velocity)
    {
        var hips = Limb(null, at, new Vector3(0.32f, 0.25f, 0.2f), 15, velocity);
        var chest = Limb(hips, at + new Vector3(0, 0.35f, 0), new Vector3(0.36f, 0.4f, 0.22f), 20, velocity);
        Limb(chest, at + new Vector3(0, 0.7f, 0), new Vector3(0.2f, 0.25f, 0.2f), 5, velocity);
        foreach (var side in new[] { -1, 1 })
        {
            var arm = Limb(chest, at + new Vector3(side * 0.34f, 0.45f, 0), new Vector3(0.28f, 0.1f, 0.1f), 3, velocity);
            Limb(arm, at + new Vector3(side * 0.63f, 0.45f, 0), new Vector3(0.26f, 0.08f, 0.08f), 2, velocity);
            var leg = Limb(hips, at + new Vector3(side * 0.1f, -0.36f, 0), new Vector3(0.14f, 0.42f, 0.14f), 7, velocity);
            Limb(leg, at + new Vector3(side * 0.1f, -0.8f, 0), new Vector3(0.12f, 0.42f, 0.12f), 4, velocity);
        }
    }

    private static Body Limb(Body? above, Vector3 at, Vector3 size, float mass, Vector3 velocity)
    {
        var body = Box("Limb", at, size, mass);
        body.Velocity = velocity;
        if (above is null)
            return body;
        var joint = body.Object.Add<CharacterJoint>();
        joint.ConnectedBody = above;
        joint.Anchor = (above.Position - at) / 2;
        return body;
    }

    /// <summary>Measures only frames with a physics step.</summary>
    private static Measurement Measure(Action build)
    {
        var times = new List<double>(Runs * StepsPerRun);
        var allocated = new List<long>(Runs * StepsPerRun);
        for (var i = -WarmUps; i < Runs; i++)
        {
            using var run = new GameRun();
            run.Load(static _ => { });
            build();
            var probe = new SceneObject("Probe").Add<StepProbe>();
            run.Step(2);
            while (probe.Steps < StepsPerRun)
            {
                var steps = probe.Steps;
                var before = GC.GetAllocatedBytesForCurrentThread();
                var start = Stopwatch.GetTimestamp();
                run.Step();
                var time = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
                if (probe.Steps == steps || i < 0)
                    continue;
                times.Add(time);
                allocated.Add(GC.GetAllocatedBytesForCurrentThread() - before);
            }
        }
        times.Sort();
        allocated.Sort();
        return new Measurement(times[times.Count / 2], times[times.Count * 99 / 100], $"bytes_per_step={allocated[allocated.Count / 2]}");
    }
}
