using Silk.NET.OpenGL;

namespace Stage;

/// <summary>The vertex indices for drawing quads as two triangles each. Everything that draws quads uses them.</summary>
internal static class GpuQuadIndices
{
    private static GpuBuffer? _buffer;
    private static int _quads;

    /// <summary>Selects the indices for drawing at least this many quads.</summary>
    public static void Bind(int quads)
    {
        _buffer ??= new GpuBuffer(BufferTargetARB.ElementArrayBuffer);
        _buffer.Bind();
        if (quads <= _quads)
            return;
        _quads = Math.Max(1024, (int)BitOperations.RoundUpToPowerOf2((uint)quads));
        var indices = new uint[_quads * 6];
        for (var i = 0; i < _quads; i++)
        {
            var first = (uint)i * 4;
            indices[i * 6] = first;
            indices[i * 6 + 1] = first + 1;
            indices[i * 6 + 2] = first + 2;
            indices[i * 6 + 3] = first;
            indices[i * 6 + 4] = first + 2;
            indices[i * 6 + 5] = first + 3;
        }
        _buffer.Write<uint>(indices);
    }

    public static void Forget()
    {
        _buffer = null;
        _quads = 0;
    }
}
