using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Stage;

/// <summary>
/// Divides a mesh into regions of triangles that lie close together. Each region is divided into two smaller ones, and so on.
/// </summary>
internal sealed class MeshRegions
{
    /// <summary>Meshes with no more triangles than this are a single region.</summary>
    private const int MaxWhole = 500;

    private const int MaxTriangles = 12;

    /// <summary>
    /// Triangle numbers, sorted by region. Each region is a range of this array, and the two halves of the range are its smaller regions.
    /// </summary>
    public readonly int[] Order;

    /// <summary>Bounding boxes of the regions. Region i is divided into the regions 2i + 1 and 2i + 2.</summary>
    public readonly JBoundingBox[] Boxes;

    public MeshRegions(TriangleMesh mesh)
    {
        Order = new int[mesh.Indices.Length];
        for (var i = 0; i < Order.Length; i++)
            Order[i] = i;
        var smallest = 1;
        while (Order.Length > MaxWhole && Order.Length / smallest > MaxTriangles)
            smallest *= 2;
        Boxes = new JBoundingBox[2 * smallest - 1];
        Divide(mesh, 0, 0, Order.Length, new float[Order.Length]);
    }

    public bool IsSmallest(int region) => 2 * region + 1 >= Boxes.Length;

    private void Divide(TriangleMesh mesh, int region, int from, int to, float[] keys)
    {
        ref var box = ref Boxes[region];
        box = JBoundingBox.SmallBox;
        for (var i = from; i < to; i++)
        {
            ref readonly var triangle = ref mesh.Indices[Order[i]];
            JBoundingBox.AddPointInPlace(ref box, mesh.Vertices[triangle.IndexA]);
            JBoundingBox.AddPointInPlace(ref box, mesh.Vertices[triangle.IndexB]);
            JBoundingBox.AddPointInPlace(ref box, mesh.Vertices[triangle.IndexC]);
        }
        if (IsSmallest(region))
            return;
        Vector3 size = box.Max - box.Min;
        var axis = size.X >= size.Y && size.X >= size.Z ? 0 : size.Y >= size.Z ? 1 : 2;
        for (var i = from; i < to; i++)
        {
            ref readonly var triangle = ref mesh.Indices[Order[i]];
            keys[i] = mesh.Vertices[triangle.IndexA][axis] + mesh.Vertices[triangle.IndexB][axis] + mesh.Vertices[triangle.IndexC][axis];
        }
        keys.AsSpan(from, to - from).Sort(Order.AsSpan(from, to - from));
        var half = (from + to) / 2;
        Divide(mesh, 2 * region + 1, from, half, keys);
        Divide(mesh, 2 * region + 2, half, to, keys);
    }
}
