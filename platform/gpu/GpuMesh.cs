using Silk.NET.OpenGL;

namespace Stage;

internal sealed class GpuMesh : IDisposable
{
    private readonly int _life = Gpu.Life;
    private readonly GpuBuffer _vertices;
    private readonly GpuBuffer _indices;
    private GpuBuffer? _joints;
    private (int First, int Count)[] _slots = [];

    public GpuMesh(bool often = false)
    {
        IsWrittenOften = often;
        _vertices = new GpuBuffer(BufferTargetARB.ArrayBuffer, often);
        _indices = new GpuBuffer(BufferTargetARB.ElementArrayBuffer, often);
    }

    public bool IsWrittenOften { get; set; }

    /// <summary>Whether each triangle takes its normal and colour from its last corner.</summary>
    public bool IsFaceted { get; set; }

    public void WriteVertices(ReadOnlySpan<MeshVertex> vertices) => _vertices.Write(vertices);

    /// <summary>Writes four joint numbers and four weights for each vertex, one byte each.</summary>
    public void WriteJoints(ReadOnlySpan<ulong> joints)
    {
        _joints ??= new GpuBuffer(BufferTargetARB.ArrayBuffer);
        _joints.Write(joints);
    }

    public void WriteIndices(ReadOnlySpan<uint> indices)
    {
        // Selects all buffers of the mesh first, because indices can only be written while the vertices are selected.
        Bind();
        _indices.Write(indices);
    }

    /// <summary>Returns a list in which the caller writes, for each material, the first index and the number of indices.</summary>
    public Span<(int First, int Count)> Slots(int count)
    {
        if (_slots.Length != count)
            _slots = new (int, int)[count];
        return _slots;
    }

    /// <summary>
    /// The groups into which the triangles are divided, so that invisible ones can be left out. Null for a mesh that is always drawn as a
    /// whole.
    /// </summary>
    public MeshPieces? Pieces { get; set; }

    /// <summary>Selects this mesh for drawing. The caller must then select the buffer with the objects' positions.</summary>
    public void Bind() => MeshLayout.Bind(_vertices, _indices, _joints);

    /// <summary>
    /// Draws the triangles of one material for several objects. The positions of these objects start at the given entry of the selected
    /// buffer.
    /// </summary>
    public unsafe void Draw(int slot, int firstPlace, int copies)
    {
        if (slot >= _slots.Length || _slots[slot].Count == 0)
            return;
        var (first, count) = _slots[slot];
        MeshLayout.PointToPlaces(firstPlace);
        Gpu.Gl.DrawElementsInstanced(
            PrimitiveType.Triangles,
            (uint)count,
            DrawElementsType.UnsignedInt,
            (void*)(first * sizeof(uint)),
            (uint)copies
        );
        Gpu.DrawCalls++;
        Gpu.Triangles += count / 3 * copies;
    }

    /// <summary>
    /// Draws only some of the triangles, for one object. They are given in groups, each with its start in the index buffer, in bytes, and
    /// its number of indices.
    /// </summary>
    public unsafe void DrawParts(ReadOnlySpan<nint> starts, ReadOnlySpan<int> counts, int place)
    {
        if (counts.Length == 0)
            return;
        MeshLayout.PointToPlaces(place);
        fixed (nint* start = starts)
        fixed (int* count = counts)
            Gpu.Gl.MultiDrawElements(
                PrimitiveType.Triangles,
                (uint*)count,
                DrawElementsType.UnsignedInt,
                (void**)start,
                (uint)counts.Length
            );
        Gpu.DrawCalls++;
        foreach (var count in counts)
            Gpu.Triangles += count / 3;
    }

    /// <summary>False if the graphics card's memory was lost.</summary>
    public bool IsAlive => Gpu.IsReady && _life == Gpu.Life;

    public void Dispose()
    {
        if (!IsAlive)
            return;
        _vertices.Dispose();
        _indices.Dispose();
        _joints?.Dispose();
    }
}
