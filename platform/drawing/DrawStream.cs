using Silk.NET.OpenGL;

namespace Stage;

/// <summary>
/// Positions and colours of the objects to draw. Objects with the same mesh are drawn in one call; the shader reads each object's position
/// and colour from here.
/// </summary>
internal sealed class DrawStream
{
    // Number of vectors for each object: three for its transformation and one for its colour.
    private const int Rows = 4;

    private Vector4[] _rows = new Vector4[Rows * 1024];
    private GpuBuffer? _buffer;
    private int _life;

    public int Count { get; private set; }

    public void Clear() => Count = 0;

    public void Add(in Placement place, Vector4 tint)
    {
        if ((Count + 1) * Rows > _rows.Length)
            Array.Resize(ref _rows, _rows.Length * 2);
        var at = Count++ * Rows;
        _rows[at] = place.X;
        _rows[at + 1] = place.Y;
        _rows[at + 2] = place.Z;
        _rows[at + 3] = tint;
    }

    /// <summary>Converts the bounding box of a mesh part to world space, for the object at this index.</summary>
    public Bounds Box(int place, in Bounds part)
    {
        var at = place * Rows;
        var x = _rows[at];
        var y = _rows[at + 1];
        var z = _rows[at + 2];
        var center = new Vector4(part.Center, 1);
        var extents = new Vector4(part.Extents, 0);
        return new Bounds
        {
            Center = new Vector3(Vector4.Dot(x, center), Vector4.Dot(y, center), Vector4.Dot(z, center)),
            Extents = new Vector3(
                Vector4.Dot(Vector4.Abs(x), extents),
                Vector4.Dot(Vector4.Abs(y), extents),
                Vector4.Dot(Vector4.Abs(z), extents)
            ),
        };
    }

    /// <summary>Converts a world point to the local space of the object with this index.</summary>
    public Vector3 ToLocal(int place, Vector3 point)
    {
        var at = place * Rows;
        var x = _rows[at];
        var y = _rows[at + 1];
        var z = _rows[at + 2];
        var a = x.AsVector3();
        var b = y.AsVector3();
        var c = z.AsVector3();
        var offset = point - new Vector3(x.W, y.W, z.W);
        var bc = Vector3.Cross(b, c);
        var ca = Vector3.Cross(c, a);
        var ab = Vector3.Cross(a, b);
        return (bc * offset.X + ca * offset.Y + ab * offset.Z) / Vector3.Dot(a, bc);
    }

    /// <summary>Copies the positions and colours to the graphics card.</summary>
    public void Send()
    {
        if (_buffer is null || _life != Gpu.Life)
        {
            _life = Gpu.Life;
            _buffer = new GpuBuffer(BufferTargetARB.ArrayBuffer, often: true);
        }
        _buffer.Write<Vector4>(_rows.AsSpan(0, Count * Rows));
    }

    /// <summary>Selects this buffer on the graphics card again, because another one may have been selected in the meantime.</summary>
    public void Bind() => _buffer!.Bind();
}
