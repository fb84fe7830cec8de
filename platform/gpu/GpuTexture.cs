using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Stage;

/// <summary>An image in the memory of the graphics card. The first row is the lowest.</summary>
internal sealed class GpuTexture : IDisposable
{
    private readonly int _life = Gpu.Life;
    private readonly bool _mips;
    private (bool Smooth, bool Repeat)? _sampling;

    public unsafe GpuTexture(
        int width,
        int height,
        TextureKind kind = TextureKind.Color,
        bool smooth = true,
        bool repeat = false,
        bool mips = false
    )
    {
        Width = width;
        Height = height;
        Kind = kind;
        _mips = mips;
        var gl = Gpu.Gl;
        Handle = gl.GenTexture();
        Bind(0);
        var (inner, format, type) = FormatOf(kind);
        gl.TexImage2D(TextureTarget.Texture2D, 0, inner, (uint)width, (uint)height, 0, format, type, null);
        if (!mips)
            gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMaxLevel, 0);
        SetSampling(smooth, repeat);
    }

    public uint Handle { get; }

    /// <summary>False if the graphics card's memory was released.</summary>
    public bool IsAlive => _life == Gpu.Life;

    public int Width { get; }

    public int Height { get; }

    public TextureKind Kind { get; }

    private static (InternalFormat, PixelFormat, PixelType) FormatOf(TextureKind kind) => kind switch
    {
        TextureKind.Mask => (InternalFormat.R8, PixelFormat.Red, PixelType.UnsignedByte),
        TextureKind.Light => (InternalFormat.Rgba16f, PixelFormat.Rgba, PixelType.HalfFloat),
        TextureKind.Pair => (InternalFormat.RG16f, PixelFormat.RG, PixelType.HalfFloat),
        TextureKind.Distance => (InternalFormat.R32f, PixelFormat.Red, PixelType.Float),
        TextureKind.Depth => (InternalFormat.DepthComponent24, PixelFormat.DepthComponent, PixelType.UnsignedInt),
        TextureKind.Shadow => (InternalFormat.DepthComponent16, PixelFormat.DepthComponent, PixelType.UnsignedShort),
        _ => (InternalFormat.Rgba8, PixelFormat.Rgba, PixelType.UnsignedByte),
    };

    public void SetSampling(bool smooth, bool repeat)
    {
        if (_sampling == (smooth, repeat))
            return;
        _sampling = (smooth, repeat);
        Bind(0);
        var gl = Gpu.Gl;
        var small = _mips ? TextureMinFilter.LinearMipmapLinear : smooth ? TextureMinFilter.Linear : TextureMinFilter.Nearest;
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)small);
        gl.TexParameter(
            TextureTarget.Texture2D,
            TextureParameterName.TextureMagFilter,
            (int)(smooth ? TextureMagFilter.Linear : TextureMagFilter.Nearest)
        );
        var wrap = (int)(repeat ? TextureWrapMode.Repeat : TextureWrapMode.ClampToEdge);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, wrap);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, wrap);
    }

    /// <summary>
    /// Turns this texture into a shadow map. Shaders that read it get a value from 0 (in shadow) to 1 (lit) instead of a colour.
    /// </summary>
    public void SetComparison()
    {
        Bind(0);
        Gpu.Gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureCompareMode, (int)TextureCompareMode.CompareRefToTexture);
        Gpu.Gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureCompareFunc, (int)DepthFunction.Lequal);
    }

    /// <summary>Writes a part of the image, with four bytes per pixel, or one for masks.</summary>
    public unsafe void Write<T>(int x, int y, int width, int height, ReadOnlySpan<T> pixels) where T : unmanaged
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(pixels.Length, (long)width * height);
        Bind(0);
        var (_, format, type) = FormatOf(Kind);
        fixed (T* start = pixels)
            Gpu.Gl.TexSubImage2D(TextureTarget.Texture2D, 0, x, y, (uint)width, (uint)height, format, type, start);
        if (_mips)
            WriteSmaller(MemoryMarshal.Cast<T, uint>(pixels), width, height);
    }

    /// <summary>
    /// Writes smaller versions of the image, for objects that are far away: half the size, a quarter and so on. Some graphics cards would
    /// take long to create these themselves.
    /// </summary>
    private unsafe void WriteSmaller(ReadOnlySpan<uint> pixels, int width, int height)
    {
        var (inner, format, type) = FormatOf(Kind);
        for (var level = 1; width > 1 || height > 1; level++)
        {
            var half = Halve(pixels, width, height);
            width = Math.Max(1, width / 2);
            height = Math.Max(1, height / 2);
            fixed (uint* start = half)
                Gpu.Gl.TexImage2D(TextureTarget.Texture2D, level, inner, (uint)width, (uint)height, 0, format, type, start);
            pixels = half;
        }
    }

    /// <summary>
    /// Returns the image at half its width and height. To save time, two of the four bytes of a colour are added at once.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static uint[] Halve(ReadOnlySpan<uint> pixels, int width, int height)
    {
        const uint two = 0x00FF00FF;
        const uint half = 0x00020002;
        var toWidth = Math.Max(1, width / 2);
        var toHeight = Math.Max(1, height / 2);
        var right = width > 1 ? 1 : 0;
        var up = height > 1 ? width : 0;
        var result = GC.AllocateUninitializedArray<uint>(toWidth * toHeight);
        for (var y = 0; y < toHeight; y++)
        {
            for (var x = 0; x < toWidth; x++)
            {
                var at = 2 * y * width + 2 * x;
                var a = pixels[at];
                var b = pixels[at + right];
                var c = pixels[at + up];
                var d = pixels[at + up + right];
                var low = (a & two) + (b & two) + (c & two) + (d & two) + half;
                var high = (a >> 8 & two) + (b >> 8 & two) + (c >> 8 & two) + (d >> 8 & two) + half;
                result[y * toWidth + x] = low >> 2 & two | (high >> 2 & two) << 8;
            }
        }
        return result;
    }

    public void Bind(int unit)
    {
        Gpu.Gl.ActiveTexture(TextureUnit.Texture0 + unit);
        Gpu.Gl.BindTexture(TextureTarget.Texture2D, Handle);
    }

    public void Dispose()
    {
        if (Gpu.IsReady && _life == Gpu.Life)
            Gpu.Gl.DeleteTexture(Handle);
    }
}
