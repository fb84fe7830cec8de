using Jitter2;
using Jitter2.LinearMath;

namespace Stage;

/// <summary>
/// Adds the triangles of large level meshes to the physics library only when something comes near. Adding all of them at once would delay
/// the first frame of a level.
/// </summary>
internal sealed class FarGround(World world)
{
    /// <summary>A body may move this far before the ground around it is looked up again, in metres.</summary>
    private const float MaxDistance = 5;

    /// <summary>The ground within this distance of a body is added to the physics library, in metres.</summary>
    private const float Sight = 10;

    /// <summary>
    /// Like <see cref="MaxDistance"/> and <see cref="Sight"/>, but for kinematic bodies. The distances are shorter, because a level has
    /// hundreds of these bodies.
    /// </summary>
    private const float MaxLedDistance = 1, LedSight = 3;

    private readonly List<FarMesh> _waiting = [];
    private bool _isNew;

    public void Add(Part part, MeshShape.Placed mesh)
    {
        part.IsFar = true;
        var far = new FarMesh(part, mesh);
        far.Place();
        _waiting.Add(far);
        _isNew = true;
    }

    private FarMesh Find(Part part)
    {
        var at = 0;
        while (!ReferenceEquals(_waiting[at].Part, part))
            at++;
        return _waiting[at];
    }

    public void Moved(Part part)
    {
        if (!part.IsFar)
            return;
        Find(part).Place();
        _isNew = true;
    }

    public void Forget(Part part)
    {
        if (!part.IsFar)
            return;
        _waiting.Remove(Find(part));
        part.IsFar = false;
    }

    public void Enter(Part part)
    {
        if (part.IsFar)
            Enter(Find(part), new BoxReach(JBoundingBox.LargeBox));
    }

    private void Enter<T>(FarMesh mesh, in T reach) where T : IReach
    {
        mesh.Enter(reach);
        if (mesh.IsKnown)
            Forget(mesh.Part);
    }

    private void EnterAll<T>(in T reach, bool always = true) where T : IReach
    {
        for (var i = _waiting.Count - 1; i >= 0; i--)
            if (always || _waiting[i].Part.HearsTriggers)
                Enter(_waiting[i], reach);
    }

    /// <param name="always">
    /// Whether to add all ground in the box. If false, only ground with components that handle triggers is added.
    /// </param>
    public void EnterNear(in JBoundingBox box, bool always = true) => EnterAll(new BoxReach(box), always);

    public void EnterAlong(Vector3 origin, Vector3 direction, float length) => EnterAll(new RayReach(origin, direction, length));

    /// <summary>Adds the ground near moving bodies to the physics library, so that they can touch it in the next physics step.</summary>
    public void BeforeStep()
    {
        if (_waiting.Count == 0)
            return;
        foreach (var raw in world.RigidBodies.Active)
        {
            if (raw.Tag is not Solid { Body: not null } solid)
                continue;
            Vector3 at = raw.Data.Position;
            var (longest, sight) = solid.IsDynamic ? (MaxDistance, Sight) : (MaxLedDistance, LedSight);
            if (!_isNew && Vector3.DistanceSquared(solid.LookedFrom, at) < longest * longest)
                continue;
            solid.LookedFrom = at;
            var box = new JBoundingBox(raw.Data.Position, raw.Data.Position);
            foreach (var shape in raw.Shapes)
                JBoundingBox.CreateMerged(box, shape.WorldBoundingBox, out box);
            // Makes the box large enough for any rotation of the body.
            var size = new JVector(Vector3.Max(box.Max - raw.Data.Position, raw.Data.Position - box.Min).Length() + longest + sight);
            EnterNear(new JBoundingBox(raw.Data.Position - size, raw.Data.Position + size), solid.IsDynamic || solid.HearsTriggers);
        }
        _isNew = false;
    }
}
