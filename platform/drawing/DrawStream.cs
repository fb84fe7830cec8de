using Silk.NET.OpenGL;

namespace Stage;

/// <summary>The places of all copies that a pass draws, three rows each, read by the shaders once for each copy.</summary>
internal sealed class DrawStream
{
    private Vector4[] _rows = new Vector4[3 * 1024];
    private GpuBuffer? _buffer;
    private int _life;

    public int Count { get; private set; }

    public void Clear() => Count = 0;

    public void Add(in Placement place)
    {
        if ((Count + 1) * 3 > _rows.Length)
            Array.Resize(ref _rows, _rows.Length * 2);
        var at = Count++ * 3;
        _rows[at] = place.X;
        _rows[at + 1] = place.Y;
        _rows[at + 2] = place.Z;
    }

    /// <summary>Meshes that are drawn next stand at these places.</summary>
    public void Send()
    {
        if (_buffer is null || _life != Gpu.Life)
        {
            _life = Gpu.Life;
            _buffer = new GpuBuffer(BufferTargetARB.ArrayBuffer, often: true);
        }
        _buffer.Write<Vector4>(_rows.AsSpan(0, Count * 3));
    }

    /// <summary>Other vertices may have been written in between.</summary>
    public void Bind() => _buffer!.Bind();
}
