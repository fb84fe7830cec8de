using System.Runtime.CompilerServices;
using Silk.NET.OpenGL;

namespace Stage;

/// <summary>Data in the graphics card's memory. It is always written as a whole.</summary>
internal sealed class GpuBuffer : IDisposable
{
    private readonly int _life = Gpu.Life;
    private readonly BufferTargetARB _target;
    private readonly BufferUsageARB _usage;
    private nuint _size;

    public GpuBuffer(BufferTargetARB target, bool often = false)
    {
        _target = target;
        _usage = often ? BufferUsageARB.StreamDraw : BufferUsageARB.StaticDraw;
        Handle = Gpu.Gl.GenBuffer();
    }

    public uint Handle { get; }

    /// <summary>
    /// Replaces the whole content. The old content is dropped first. Otherwise, the program would have to wait until the graphics card no
    /// longer uses it.
    /// </summary>
    public unsafe void Write<T>(ReadOnlySpan<T> values) where T : unmanaged
    {
        var gl = Gpu.Gl;
        Bind();
        var size = (nuint)(values.Length * Unsafe.SizeOf<T>());
        fixed (T* start = values)
        {
            if (_usage == BufferUsageARB.StaticDraw || size > _size)
            {
                _size = size;
                gl.BufferData(_target, size, start, _usage);
                return;
            }
            gl.BufferData(_target, _size, null, _usage);
            gl.BufferSubData(_target, 0, size, start);
        }
    }

    public void Bind()
    {
        if (_target == BufferTargetARB.ArrayBuffer)
            Gpu.UseArray(Handle);
        else
            Gpu.Gl.BindBuffer(_target, Handle);
    }

    /// <summary>Makes the values in this buffer available to shaders, as the block with this number.</summary>
    public void BindBlock(uint place) => Gpu.Gl.BindBufferBase(_target, place, Handle);

    public void Dispose()
    {
        if (!Gpu.IsReady || _life != Gpu.Life)
            return;
        Gpu.Gl.DeleteBuffer(Handle);
        // Forgets the number of the deleted buffer, because another buffer may get the same number later.
        Gpu.ForgetArray(Handle);
    }
}
