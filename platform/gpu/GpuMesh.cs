using Silk.NET.OpenGL;

namespace Stage;

/// <summary>Triangles in the graphics card's memory, divided into material slots.</summary>
internal sealed class GpuMesh : IDisposable
{
    private readonly int _life = Gpu.Life;
    private readonly GpuBuffer _vertices;
    private readonly GpuBuffer _indices;
    private GpuBuffer? _joints;
    private (int First, int Count)[] _slots = [];

    /// <param name="often">Whether the mesh will be written frequently.</param>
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
        // The index buffer can only be bound together with vertices.
        Bind();
        _indices.Write(indices);
    }

    /// <summary>The first index and the number of indices of each slot, to be filled in by the caller.</summary>
    public Span<(int First, int Count)> Slots(int count)
    {
        if (_slots.Length != count)
            _slots = new (int, int)[count];
        return _slots;
    }

    /// <summary>The triangles grouped by position. Null if grouping would save nothing.</summary>
    public MeshPieces? Pieces { get; set; }

    /// <summary>Call this before drawing the mesh, and then bind the buffer with the transformations.</summary>
    public void Bind() => MeshLayout.Bind(_vertices, _indices, _joints);

    /// <summary>Draws several copies of one slot. Their transformations start at the given entry of the bound buffer.</summary>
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

    /// <summary>Draws some of the triangles once; each part has a start in bytes and a number of indices.</summary>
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
