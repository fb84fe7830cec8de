namespace Platform.Tests.Physics2D;

/// <summary>A run with the objects that tests of 2D physics need.</summary>
public sealed class FlatWorld : IDisposable
{
    public readonly GameRun Run = new(new RunOptions { Seed = 1 });

    public void Dispose() => Run.Dispose();

    /// <summary>Runs the given number of physics steps. Six frames have five physics steps.</summary>
    public void Steps(int steps)
    {
        for (var end = Time.StepCount + steps; Time.StepCount < end;)
            Run.Step();
    }

    public SceneObject Ground(float top = 0) => Box("Ground", new Vector2(0, top - 0.5f), new Vector2(2000, 1));

    /// <summary>Adds a box.</summary>
    /// <param name="kind">s for level geometry, k for kinematic, d for dynamic. Capital letters make triggers.</param>
    public SceneObject Box(string name, Vector2 at, Vector2 size, char kind = 's', float mass = 1)
    {
        var made = new SceneObject(name);
        made.SetActive(false);
        made.Transform.Position = new Vector3(at, 0);
        var collider = made.Add<BoxCollider2D>();
        collider.Size = size;
        collider.IsTrigger = char.IsUpper(kind);
        AddBody(made, kind, mass);
        made.SetActive(true);
        return made;
    }

    public static Body2D? AddBody(SceneObject target, char kind, float mass = 1)
    {
        if (char.ToLowerInvariant(kind) == 's')
            return null;
        var body = target.Add<Body2D>();
        body.Mass = mass;
        body.Kinematic = char.ToLowerInvariant(kind) == 'k';
        return body;
    }

    /// <summary>Adds a chassis on two sprung wheels. At rest it is 0.8 m above the ground.</summary>
    public Body2D Car(Vector2 at)
    {
        var chassis = Box("Chassis", at, new Vector2(4, 0.8f), 'd', mass: 100);
        foreach (var side in new[] { -1.3f, 1.3f })
        {
            var wheel = new SceneObject("Wheel");
            wheel.Transform.Position = new Vector3(at + new Vector2(side, -0.5f), 0);
            var tyre = wheel.Add<CircleCollider2D>();
            tyre.Radius = 0.4f;
            tyre.Material = new PhysicsMaterial2D { Friction = 1 };
            wheel.Add<Body2D>().Mass = 10;
            var joint = chassis.Add<WheelJoint2D>();
            joint.ConnectedBody = wheel.Get<Body2D>();
            joint.Anchor = new Vector2(side, -0.5f);
            joint.Frequency = 4;
        }
        return chassis.Get<Body2D>()!;
    }
}
