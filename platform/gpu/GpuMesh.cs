using Silk.NET.OpenGL;

namespace Stage;

/// <summary>Triangles in the memory of the card, cut into slots.</summary>
internal sealed class GpuMesh : IDisposable
{
    private const uint PlaceAttribute = 6;
    private const uint PlaceRows = 4;
    private const uint PlaceSize = PlaceRows * 16;

    private readonly int _life = Gpu.Life;
    private readonly uint _handle = Gpu.Gl.GenVertexArray();
    private readonly GpuBuffer _vertices;
    private readonly GpuBuffer _indices;
    private GpuBuffer? _joints;
    private (int First, int Count)[] _slots = [];

    /// <param name="often">Whether it will be written again and again.</param>
    public GpuMesh(bool often = false)
    {
        IsWrittenOften = often;
        _vertices = new GpuBuffer(BufferTargetARB.ArrayBuffer, often);
        _indices = new GpuBuffer(BufferTargetARB.ElementArrayBuffer, often);
        Gpu.UseVertices(_handle);
        _vertices.Bind();
        _indices.Bind();
        GpuVertices.Describe(
            MeshVertex.Size,
            new VertexPart(0, 3, VertexNumber.Float, 0),
            new VertexPart(1, 3, VertexNumber.SignedByteShare, 12),
            new VertexPart(2, 4, VertexNumber.UnsignedByteShare, 16),
            new VertexPart(3, 2, VertexNumber.Float, 20));
        for (uint row = 0; row < PlaceRows; row++)
        {
            Gpu.Gl.EnableVertexAttribArray(PlaceAttribute + row);
            Gpu.Gl.VertexAttribDivisor(PlaceAttribute + row, 1);
        }
    }

    public bool IsWrittenOften { get; set; }

    /// <summary>Normal and colour of a triangle are those of its last corner.</summary>
    public bool IsFaceted { get; set; }

    public void WriteVertices(ReadOnlySpan<MeshVertex> vertices) => _vertices.Write(vertices);

    /// <summary>Four joint numbers and four weights, a byte each.</summary>
    public void WriteJoints(ReadOnlySpan<ulong> joints)
    {
        Gpu.UseVertices(_handle);
        if (_joints is null)
        {
            _joints = new GpuBuffer(BufferTargetARB.ArrayBuffer);
            _joints.Bind();
            GpuVertices.Describe(8, new VertexPart(4, 4, VertexNumber.Byte, 0), new VertexPart(5, 4, VertexNumber.UnsignedByteShare, 4));
        }
        _joints.Write(joints);
    }

    public void WriteIndices(ReadOnlySpan<uint> indices)
    {
        Gpu.UseVertices(_handle);
        _indices.Write(indices);
    }

    /// <summary>Where each slot begins among the indices and how many it has, to be filled.</summary>
    public Span<(int First, int Count)> Slots(int count)
    {
        if (_slots.Length != count)
            _slots = new (int, int)[count];
        return _slots;
    }

    /// <summary>The triangles sorted by place, where that saves something.</summary>
    public MeshPieces? Pieces { get; set; }

    /// <summary>Draws one slot that many times, at the places that begin with the given one in the bound buffer.</summary>
    public unsafe void Draw(int slot, int firstPlace, int copies)
    {
        if (slot >= _slots.Length || _slots[slot].Count == 0)
            return;
        var (first, count) = _slots[slot];
        UsePlaces(firstPlace);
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
        UsePlaces(place);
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

    private unsafe void UsePlaces(int first)
    {
        Gpu.UseVertices(_handle);
        // This version of the interface has no parameter for the first instance, so the buffer is read from another start.
        for (uint row = 0; row < PlaceRows; row++)
            Gpu.Gl.VertexAttribPointer(
                PlaceAttribute + row,
                4,
                VertexAttribPointerType.Float,
                false,
                PlaceSize,
                (void*)(first * PlaceSize + row * 16)
            );
    }

    /// <summary>False if the graphics card's memory was lost.</summary>
    public bool IsAlive => Gpu.IsReady && _life == Gpu.Life;

    public void Dispose()
    {
        if (!IsAlive)
            return;
        Gpu.Gl.DeleteVertexArray(_handle);
        _vertices.Dispose();
        _indices.Dispose();
        _joints?.Dispose();
    }
}
