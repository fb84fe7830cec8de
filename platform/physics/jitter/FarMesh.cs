using Jitter2;
using Jitter2.LinearMath;

namespace Stage;

/// <summary>
/// A large mesh of the level, divided into regions. A region is only added to the physics library when something comes near.
/// </summary>
internal sealed class FarMesh(Part part, MeshShape.Placed mesh)
{
    /// <summary>Added to the bounding box of each region, so that flat regions have a height too.</summary>
    private static readonly JVector Margin = new(0.1f);

    private readonly MeshRegions _regions = mesh.Regions!;
    private readonly JBoundingBox[] _boxes = new JBoundingBox[mesh.Regions!.Boxes.Length];
    private readonly bool[] _isKnown = new bool[mesh.Regions!.Boxes.Length];

    private ulong _firstId;

    public Part Part => part;

    public bool IsKnown => _isKnown[0];

    /// <summary>Must be called when the object of the mesh has moved.</summary>
    public void Place()
    {
        ref var data = ref part.Solid.Raw.Data;
        var rotation = JMatrix.CreateFromQuaternion(data.Orientation);
        for (var i = 0; i < _boxes.Length; i++)
        {
            var box = JBoundingBox.CreateTransformed(_regions.Boxes[i], rotation);
            _boxes[i] = new JBoundingBox(box.Min + data.Position - Margin, box.Max + data.Position + Margin);
        }
    }

    public void Enter<T>(in T reach) where T : IReach
    {
        if (!reach.Meets(_boxes[0]))
            return;
        // Reserves numbers for all triangles at once. Contacts are sorted by these numbers, and their order must not depend on which region
        // was added first.
        if (_firstId == 0)
            (_firstId, _) = World.RequestId(mesh.Depths.Count);
        Enter(reach, 0, 0, mesh.Depths.Count);
    }

    private void Enter<T>(in T reach, int region, int from, int to) where T : IReach
    {
        if (_isKnown[region] || !reach.Meets(_boxes[region]))
            return;
        if (_regions.IsSmallest(region))
        {
            for (var i = from; i < to; i++)
                Enter(_regions.Order[i]);
            _isKnown[region] = true;
            return;
        }
        var half = (from + to) / 2;
        var first = 2 * region + 1;
        Enter(reach, first, from, half);
        Enter(reach, first + 1, half, to);
        _isKnown[region] = _isKnown[first] && _isKnown[first + 1];
    }

    private void Enter(int triangle)
    {
        var shape = mesh.ShapeFor(part, triangle);
        shape.Number(_firstId + (ulong)triangle);
        part.Add(shape);
        part.Solid.World.Enter(part, shape);
    }
}
