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

    /// <summary>The box in the world around a part of what stands at the place.</summary>
    public Bounds Box(int place, in Bounds part)
    {
        var (x, y, z) = (_rows[place * 3], _rows[place * 3 + 1], _rows[place * 3 + 2]);
        var (center, extents) = (new Vector4(part.Center, 1), new Vector4(part.Extents, 0));
        return new Bounds
        {
            Center = new Vector3(Vector4.Dot(x, center), Vector4.Dot(y, center), Vector4.Dot(z, center)),
            Extents = new Vector3(Vector4.Dot(Vector4.Abs(x), extents), Vector4.Dot(Vector4.Abs(y), extents), Vector4.Dot(Vector4.Abs(z), extents)),
        };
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
