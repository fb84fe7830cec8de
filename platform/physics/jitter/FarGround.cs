using Jitter2;
using Jitter2.LinearMath;

namespace Stage;

/// <summary>
/// Larger meshes of the level that nothing has come near yet. The library learns of their triangles only then: those of
/// a whole level at once would hold up the frame after its load.
/// </summary>
internal sealed class FarGround(Simulation simulation, World world)
{
    public const int LeastTriangles = 64;

    /// <summary>More than a body moves in a step and a wheel reaches below it.</summary>
    private static readonly JVector Margin = new(10);

    private readonly record struct Waiting(Part Part, MeshShape.Placed Mesh, JBoundingBox Box);

    private readonly List<Waiting> _waiting = [];

    public void Add(Part part, MeshShape.Placed mesh)
    {
        part.IsFar = true;
        _waiting.Add(new Waiting(part, mesh, BoxOf(part, mesh)));
    }

    private static JBoundingBox BoxOf(Part part, MeshShape.Placed mesh)
    {
        ref var data = ref part.Solid.Raw.Data;
        var box = JBoundingBox.CreateTransformed(mesh.Box, JMatrix.CreateFromQuaternion(data.Orientation));
        return new JBoundingBox(box.Min + data.Position - Margin, box.Max + data.Position + Margin);
    }

    private int Find(Part part)
    {
        var at = 0;
        while (!ReferenceEquals(_waiting[at].Part, part))
            at++;
        return at;
    }

    public void Moved(Part part)
    {
        if (!part.IsFar)
            return;
        var at = Find(part);
        _waiting[at] = _waiting[at] with { Box = BoxOf(part, _waiting[at].Mesh) };
    }

    public void Forget(Part part)
    {
        if (!part.IsFar)
            return;
        _waiting.RemoveAt(Find(part));
        part.IsFar = false;
    }

    public void Enter(Part part)
    {
        if (part.IsFar)
            Enter(Find(part));
    }

    private void Enter(int at)
    {
        var (part, mesh, _) = _waiting[at];
        _waiting.RemoveAt(at);
        part.IsFar = false;
        part.Shapes = mesh.ShapesFor(part);
        simulation.Enter(part);
    }

    public void EnterNear(in JBoundingBox box)
    {
        for (var i = _waiting.Count - 1; i >= 0; i--)
            if (!JBoundingBox.Disjoint(_waiting[i].Box, box))
                Enter(i);
    }

    public void EnterAlong(Vector3 origin, Vector3 direction, float length)
    {
        for (var i = _waiting.Count - 1; i >= 0; i--)
            if (_waiting[i].Box.RayIntersect(origin, direction, out var enter) && enter <= length)
                Enter(i);
    }

    /// <summary>Around all that is awake.</summary>
    public void BeforeStep()
    {
        if (_waiting.Count == 0)
            return;
        foreach (var raw in world.RigidBodies.Active)
        {
            if (raw.Tag is not Solid { Body: not null })
                continue;
            var box = new JBoundingBox(raw.Data.Position, raw.Data.Position);
            foreach (var shape in raw.Shapes)
                JBoundingBox.CreateMerged(box, shape.WorldBoundingBox, out box);
            EnterNear(box);
        }
    }
}
