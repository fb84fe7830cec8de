using Silk.NET.OpenGL;

namespace Stage;

/// <summary>Vertices that change in every frame, for the user interface, particles and lines.</summary>
internal sealed class GpuVertices : IDisposable
{
    private readonly int _life = Gpu.Life;
    private readonly GpuBuffer _buffer = new(BufferTargetARB.ArrayBuffer, often: true);
    private readonly uint _handle = Gpu.Gl.GenVertexArray();

    public GpuVertices(int stride, params ReadOnlySpan<VertexPart> parts)
    {
        Gpu.UseVertices(_handle);
        _buffer.Bind();
        Enable(parts);
        Point(stride, parts);
    }

    /// <summary>Sets whether shaders can read these values from the vertex array that is currently bound.</summary>
    internal static void Enable(ReadOnlySpan<VertexPart> parts, bool on = true)
    {
        foreach (var part in parts)
        {
            if (on)
                Gpu.Gl.EnableVertexAttribArray(part.Place);
            else
                Gpu.Gl.DisableVertexAttribArray(part.Place);
        }
    }

    /// <summary>Tells the graphics card where in the selected buffer it finds these values of each vertex.</summary>
    internal static unsafe void Point(int stride, ReadOnlySpan<VertexPart> parts)
    {
        var gl = Gpu.Gl;
        foreach (var part in parts)
        {
            var start = (void*)part.Offset;
            switch (part.Number)
            {
                case VertexNumber.Float:
                    gl.VertexAttribPointer(part.Place, part.Count, VertexAttribPointerType.Float, false, (uint)stride, start);
                    break;
                case VertexNumber.UnsignedByteShare:
                    gl.VertexAttribPointer(part.Place, part.Count, VertexAttribPointerType.UnsignedByte, true, (uint)stride, start);
                    break;
                case VertexNumber.SignedByteShare:
                    gl.VertexAttribPointer(part.Place, part.Count, VertexAttribPointerType.Byte, true, (uint)stride, start);
                    break;
                case VertexNumber.Byte:
                    gl.VertexAttribIPointer(part.Place, part.Count, VertexAttribIType.UnsignedByte, (uint)stride, start);
                    break;
            }
        }
    }

    public void Write<T>(ReadOnlySpan<T> vertices) where T : unmanaged => _buffer.Write(vertices);

    /// <summary>Draws quads. Every four vertices form one quad, in order around its edge.</summary>
    public unsafe void DrawQuads(int first, int count)
    {
        if (count <= 0)
            return;
        Gpu.UseVertices(_handle);
        GpuQuadIndices.Bind(first + count);
        Gpu.Gl.DrawElements(PrimitiveType.Triangles, (uint)count * 6, DrawElementsType.UnsignedInt, (void*)(first * 6 * sizeof(uint)));
        Gpu.DrawCalls++;
    }

    public void Dispose()
    {
        if (!Gpu.IsReady || _life != Gpu.Life)
            return;
        Gpu.Gl.DeleteVertexArray(_handle);
        _buffer.Dispose();
    }
}
