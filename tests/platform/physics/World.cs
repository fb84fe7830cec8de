/*
 * Builds a GameRun together with objects that physics tests share, and moves its time forward. The
 * constructor starts the run and Dispose ends it, so a test keeps its world until its last check.
 * Box makes a collider with or without a body, and Ground and Slope build on it, while Vehicle
 * puts its own parts together. Seconds counts frames, whereas Steps runs frames until enough
 * physics steps have passed.
 */
namespace Platform.Tests.Physics;

/// <summary>A run with the objects that physics tests need.</summary>
public sealed class World : IDisposable
{
    public readonly GameRun Run;

    public World(ulong seed = 1) => Run = new GameRun(new RunOptions { Seed = seed });

    public void Dispose() => Run.Dispose();

    /// <summary>
    /// A second has 60 frames and the count is rounded, so 0.5 runs 30 frames and 0.005 runs none.
    /// </summary>
    public void Seconds(float seconds) => Run.Step((int)MathF.Round(seconds * 60));

    /// <summary>Runs the given number of physics steps. Six frames have five physics steps.</summary>
    public void Steps(int steps)
    {
        for (var end = Time.StepCount + steps; Time.StepCount < end;)
            Run.Step();
    }

    public SceneObject Ground(float top = 0) => Box("Ground", new Vector3(0, top - 0.5f, 0), new Vector3(2000, 1, 2000));

    public SceneObject Box(string name, Vector3 at, Vector3 size, float mass = 0, bool kinematic = false, bool trigger = false)
    {
        var made = new SceneObject(name);
        // The object stays inactive until its parts are set, so it enters the run with its final
        // place, size and mass.
        made.SetActive(false);
        made.Transform.Position = at;
        var collider = made.Add<BoxCollider>();
        collider.Size = size;
        collider.IsTrigger = trigger;
        // Without a mass or the kinematic flag the box gets no Body; a kinematic box without a
        // mass gets 1.
        if (mass > 0 || kinematic)
        {
            var body = made.Add<Body>();
            body.Mass = mass > 0 ? mass : 1;
            body.Kinematic = kinematic;
        }
        made.SetActive(true);
        return made;
    }

    /// <summary>Builds a flat square mesh with the given number of fields along each side, 3.3 m each.</summary>
    public static Mesh Grid(int fields = 10)
    {
        // Each row has one corner more than it has fields. With 10 fields, field 10 opens the
        // second row and starts at corner 11, not 10.
        var row = fields + 1;
        return new Mesh("grid")
        {
            Vertices = [.. Enumerable.Range(0, row * row).Select(i => new Vector3(i % row - fields / 2, 0, i / row - fields / 2) * 3.3f)],
            Triangles =
            [
                .. Enumerable.Range(0, fields * fields).Select(i => i / fields * row + i % fields)
                    .SelectMany(at => new[] { at, at + row, at + 1, at + 1, at + row, at + row + 1 }),
            ],
        };
    }

    /// <summary>Adds a slab whose upper side slopes down along z.</summary>
    public SceneObject Slope(float degrees, Vector3 middle, float length, float width = 12)
    {
        var slope = Box("Slope", middle, new Vector3(width, 1, length));
        slope.Transform.Rotation = Maths.FromEuler(degrees, 0, 0);
        return slope;
    }

    /// <summary>Adds a vehicle on four wheels. At rest its origin is 0.25 m above the ground.</summary>
    public Body Vehicle(Vector3 at, float pitch = 0, float mass = 1000, bool trigger = false)
    {
        var car = new SceneObject("Car") { Layer = Layers.Index("Car") };
        car.SetActive(false);
        car.Transform.Position = at;
        car.Transform.Rotation = Maths.FromEuler(pitch, 0, 0);
        var body = car.Add<Body>();
        body.Mass = mass;
        body.MaxSpin = 50;
        body.CenterOfMass = new Vector3(0, 0.2f, 0);
        var hull = new SceneObject("Hull", car) { Layer = car.Layer };
        hull.Transform.LocalPosition = new Vector3(0, 0.5f, 0);
        var box = hull.Add<BoxCollider>();
        box.Size = new Vector3(1.8f, 0.8f, 4);
        box.IsTrigger = trigger;
        foreach (var (x, z) in new[] { (-0.8f, 1.3f), (0.8f, 1.3f), (-0.8f, -1.3f), (0.8f, -1.3f) })
        {
            var wheel = new SceneObject("Wheel", car);
            wheel.Transform.LocalPosition = new Vector3(x, 0.2f, z);
            var collider = wheel.Add<WheelCollider>();
            collider.SuspensionDistance = 0.2f;
            // Both values grow with the quarter of the mass on each wheel: 1000 kg gives 25000 and
            // 4000.
            collider.Spring = new WheelSpring(mass / 4 * 100, mass / 4 * 16, 0.5f);
        }
        car.SetActive(true);
        return body;
    }
}
