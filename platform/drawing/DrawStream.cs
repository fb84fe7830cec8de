using Silk.NET.OpenGL;

namespace Stage;

/// <summary>The places of all copies that a pass draws, three rows each, read by the shaders as a buffer texture.</summary>
internal sealed class DrawStream
{
    private Vector4[] _rows = new Vector4[3 * 1024];
    private GpuBuffer? _buffer;
    private uint _texture;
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

    public void Send()
    {
        var gl = Gpu.Gl;
        if (_buffer is null || _life != Gpu.Life)
        {
            _life = Gpu.Life;
            _buffer = new GpuBuffer(BufferTargetARB.TextureBuffer, often: true);
            _texture = gl.GenTexture();
        }
        _buffer.Write<Vector4>(_rows.AsSpan(0, Count * 3));
        gl.ActiveTexture(TextureUnit.Texture0 + MaterialProgram.PlacesUnit);
        gl.BindTexture(TextureTarget.TextureBuffer, _texture);
        gl.TexBuffer(TextureTarget.TextureBuffer, SizedInternalFormat.Rgba32f, _buffer.Handle);
    }
}
