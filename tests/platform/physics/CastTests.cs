/*
 * Checks ray casts, sphere overlaps and collider geometry against scenes small enough to work out
 * by hand. Scene objects and the static cast calls are never handed a world, so they rely on the
 * one the test class holds, which has to exist before the first object is made. xUnit builds a new
 * instance for each test and disposes it afterwards, so every test starts with its own world.
 */
namespace Platform.Tests.Physics;

public sealed class CastTests : IDisposable
{
    private readonly World _world = new();

    public void Dispose() => _world.Dispose();

    /// <summary>
    /// Casts 91 by 91 rays straight down onto a tilted grid, at local points from -14.85 to 14.85
    /// in steps of 0.33. Each starts 3 above its point and reaches 2 below it.
    /// </summary>
    [Fact]
    public void Rays_never_pass_between_two_triangles()
    {
        var ground = new SceneObject("Ground");
        ground.Transform.Euler = new Vector3(20, 7, 0);
        ground.Add<MeshCollider>().Mesh = World.Grid();
        for (var i = 0; i <= 90; i++)
            for (var k = 0; k <= 90; k++)
            {
                var at = ground.Transform.ToWorld(new Vector3(i / 10f - 4.5f, 0, k / 10f - 4.5f) * 3.3f);
                Assert.True(Casts.Ray(at + Vector3.UnitY * 3, -Vector3.UnitY, out _, 5), $"{i} {k}");
            }
    }

    [Fact]
    public void Ray_and_sphere_casts_respect_layers_and_triggers()
    {
        var water = Layers.Index("Water");
        // The rays start inside this box, yet the first hit expected is the trigger beyond it, so
        // a cast must ignore a collider that it starts in.
        var around = _world.Box("Around", Vector3.Zero, new Vector3(4));
        var trigger = _world.Box("Trigger", new Vector3(0, 0, 5), Vector3.One, trigger: true);
        var wall = _world.Box("Wall", new Vector3(0, 0, 10), Vector3.One);
        var pool = _world.Box("Pool", new Vector3(0, 0, 15), Vector3.One, mass: 5);
        pool.Get<Body>()!.Kinematic = true;
        pool.Layer = water;
        _world.Box("Inactive", new Vector3(0, 0, 3), Vector3.One).SetActive(false);
        var wheels = new SceneObject("Wheels");
        wheels.Transform.Position = new Vector3(0, 0, 4);
        wheels.Add<Body>().Kinematic = true;
        wheels.Add<WheelCollider>();

        Assert.True(Casts.Ray(Vector3.Zero, Vector3.UnitZ, out var hit));
        Assert.Equal((trigger, 4.5f, -Vector3.UnitZ), (hit.Object, MathF.Round(hit.Distance, 3), Rounded(hit.Normal)));
        // The direction has length 7, yet 9.5 is expected (the wall at 10 minus half its size), so
        // distance is in world units and not in multiples of the direction.
        Assert.True(Casts.Ray(Vector3.Zero, Vector3.UnitZ * 7, out hit, triggers: false));
        Assert.Equal((wall, 9.5f), (hit.Object, MathF.Round(hit.Distance, 3)));
        Assert.True(Casts.Ray(Vector3.Zero, Vector3.UnitZ, out hit, mask: Layers.Mask("Water")));
        Assert.Equal(pool.Get<Body>(), hit.Body);
        // The nearest face is at 4.5, just out of reach. A miss must also clear the hit, which
        // held the pool after the cast before.
        Assert.False(Casts.Ray(Vector3.Zero, Vector3.UnitZ, out hit, length: 4));
        Assert.Null(hit.Collider);
        Assert.False(Casts.Ray(Vector3.Zero, Vector3.UnitX, out _));
        Assert.False(Casts.Ray(Vector3.Zero, Vector3.UnitZ, out _, mask: 1 << 31));

        var hits = new List<RayHit>();
        Assert.Equal(3, Casts.RayAll(Vector3.Zero, Vector3.UnitZ, hits));
        Assert.Equal([trigger, wall, pool], hits.Select(static h => h.Object));

        var found = new List<Collider>();
        // The sphere spans z from 1 to 11. The box around the origin ends at 2 and the wall starts
        // at 9.5, so both count, but the pool starts at 14.5. The inactive box lies inside and
        // must be left out.
        Assert.Equal(3, Casts.OverlapSphere(new Vector3(0, 0, 6), 5, found));
        Assert.Equal([around, trigger, wall], found.Select(static c => c.Object));
        Assert.True(Casts.TouchesSphere(new Vector3(0, 0, 5), 0.2f));
        Assert.False(Casts.TouchesSphere(new Vector3(0, 0, 5), 0.2f, triggers: false));

        var box = wall.Get<Collider>()!;
        Assert.Equal(new Vector3(0, 0, 9.5f), Rounded(box.NearestPoint(new Vector3(0, 0, 2))));
        Assert.Equal(new Vector3(0.1f, 0, 10), Rounded(box.NearestPoint(new Vector3(0.1f, 0, 10))));
        Assert.Equal(Vector3.One, Rounded(box.Bounds.Size));
    }

    private static Vector3 Rounded(Vector3 value) => new(MathF.Round(value.X, 2), MathF.Round(value.Y, 2), MathF.Round(value.Z, 2));

    [Fact]
    public void Mesh_collider_has_a_front_side_and_becomes_a_hull_when_it_moves()
    {
        // An L-shaped mesh. Its convex hull fills the inner corner.
        var mesh = new Mesh
        {
            Vertices = [new(0, 0, 0), new(0, 0, 2), new(2, 0, 0), new(0, 3, 0)],
            Triangles = [0, 1, 2, 0, 2, 3],
        };
        var target = new SceneObject("Mesh");
        target.Transform.LocalScale = new Vector3(2, 1, 1);
        target.Add<MeshCollider>().Mesh = mesh;
        Assert.True(Casts.Ray(new Vector3(0.5f, 5, 0.5f), -Vector3.UnitY, out var hit));
        Assert.Equal((5, 1), (MathF.Round(hit.Distance, 3), MathF.Round(hit.Normal.Y, 3)));
        Assert.False(Casts.Ray(new Vector3(0.5f, -5, 0.5f), Vector3.UnitY, out _), "A ray hit the back of the mesh");
        // A body that can move switches the mesh to its hull. At local x 0.25 and z 0.5 the
        // slanted face is 3 * (1 - 0.125 - 0.25) = 1.875 high, so the ray travels about 3.125
        // instead of 5.
        target.Add<Body>().UseGravity = false;
        Assert.True(Casts.Ray(new Vector3(0.5f, 5, 0.5f), -Vector3.UnitY, out hit));
        Assert.InRange(hit.Distance, 2.5f, 4.5f);
        var empty = new SceneObject("Empty");
        empty.Add<MeshCollider>().Mesh = new Mesh();
        _world.Steps(1);
        Assert.Equal(Vector3.Zero, empty.Get<Collider>()!.Bounds.Size);
    }

    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    [InlineData(true, true)]
    public void Collider_that_starts_with_zero_size_is_hit_once_it_has_grown(bool parentGrows, bool hasBody)
    {
        var parent = new SceneObject("Parent");
        var child = new SceneObject("Child", parent);
        var growing = (parentGrows ? parent : child).Transform;
        growing.LocalScale = Vector3.Zero;
        child.Add<BoxCollider>();
        if (hasBody)
            parent.Add<Body>().Kinematic = true;
        // Physics has to take in the zero size first, so that the growth below is a change to a
        // collider it already knows.
        _world.Steps(2);
        Assert.False(Casts.Ray(new Vector3(0, 5, 0), -Vector3.UnitY, out _));
        growing.LocalScale = Vector3.One;
        _world.Steps(2);
        Assert.True(Casts.Ray(new Vector3(0, 5, 0), -Vector3.UnitY, out _));
    }
}
