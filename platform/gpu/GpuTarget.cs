using Silk.NET.OpenGL;

namespace Stage;

/// <summary>
/// An image on the graphics card to draw into. It can have several samples per pixel for smooth edges. <see cref="Resolve"/> then mixes
/// them into a normal image.
/// </summary>
internal sealed class GpuTarget : IDisposable
{
    private readonly int _life = Gpu.Life;
    private readonly uint _samplesColor;
    private readonly uint _samplesDepth;
    private readonly uint _resolved;

    /// <param name="readableSamples">Whether shaders need to read the individual samples of a pixel.</param>
    public GpuTarget(
        int width,
        int height,
        TextureKind? color = TextureKind.Color,
        bool depth = true,
        int samples = 1,
        bool readableSamples = false
    )
    {
        Width = width;
        Height = height;
        samples = Math.Min(samples, Gpu.MaxSamples);
        var gl = Gpu.Gl;
        if (color is { } kind)
            Color = new GpuTexture(width, height, kind);
        if (depth && (readableSamples || samples <= 1))
            Depth = new GpuTexture(width, height, color is null ? TextureKind.Shadow : TextureKind.Depth, smooth: color is null);
        Handle = _resolved = gl.GenFramebuffer();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, _resolved);
        if (Color is not null)
            gl.FramebufferTexture2D(
                FramebufferTarget.Framebuffer,
                FramebufferAttachment.ColorAttachment0,
                TextureTarget.Texture2D,
                Color.Handle,
                0
            );
        else
        {
            gl.DrawBuffer(DrawBufferMode.None);
            // OpenGL 3.3 doesn't draw into an image without colours unless reading them is turned off, too.
            gl.ReadBuffer(ReadBufferMode.None);
        }
        if (Depth is not null)
            gl.FramebufferTexture2D(
                FramebufferTarget.Framebuffer,
                FramebufferAttachment.DepthAttachment,
                TextureTarget.Texture2D,
                Depth.Handle,
                0
            );
        if (samples <= 1 && !readableSamples)
            return;

        Handle = gl.GenFramebuffer();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, Handle);
        var format = color == TextureKind.Light ? InternalFormat.Rgba16f : InternalFormat.Rgba8;
        _samplesColor = AddSamples(gl, format, FramebufferAttachment.ColorAttachment0, samples);
        if (depth)
            _samplesDepth = AddSamples(gl, InternalFormat.DepthComponent24, FramebufferAttachment.DepthAttachment, samples);
    }

    private uint AddSamples(GL gl, InternalFormat format, FramebufferAttachment place, int samples)
    {
        var texture = gl.GenTexture();
        gl.BindTexture(TextureTarget.Texture2DMultisample, texture);
        gl.TexImage2DMultisample(TextureTarget.Texture2DMultisample, (uint)samples, format, (uint)Width, (uint)Height, true);
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, place, TextureTarget.Texture2DMultisample, texture, 0);
        return texture;
    }

    public uint Handle { get; }

    /// <summary>Continues drawing in the normal image, which has only one sample per pixel.</summary>
    public void UseResolved()
    {
        Gpu.Gl.BindFramebuffer(FramebufferTarget.Framebuffer, _resolved);
        Gpu.SetViewport(new PixelArea(0, 0, Width, Height));
    }

    /// <summary>Lets shaders read the samples of each pixel from these texture units.</summary>
    public void BindSamples(int colorUnit, int depthUnit)
    {
        var gl = Gpu.Gl;
        gl.ActiveTexture(TextureUnit.Texture0 + colorUnit);
        gl.BindTexture(TextureTarget.Texture2DMultisample, _samplesColor);
        gl.ActiveTexture(TextureUnit.Texture0 + depthUnit);
        gl.BindTexture(TextureTarget.Texture2DMultisample, _samplesDepth);
    }

    public int Width { get; }

    public int Height { get; }

    public GpuTexture? Color { get; }

    public GpuTexture? Depth { get; }

    /// <summary>Mixes the samples of each pixel into one colour, so that the image can be used as a texture.</summary>
    public void Resolve()
    {
        if (Handle == _resolved)
            return;
        var gl = Gpu.Gl;
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, Handle);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, _resolved);
        Blit(gl, ClearBufferMask.ColorBufferBit);
        if (Depth is not null)
            Blit(gl, ClearBufferMask.DepthBufferBit);
    }

    private void Blit(GL gl, ClearBufferMask what) =>
        gl.BlitFramebuffer(0, 0, Width, Height, 0, 0, Width, Height, what, BlitFramebufferFilter.Nearest);

    /// <summary>Reads the pixels of an area, with four bytes each, starting with the lowest row.</summary>
    public unsafe void Read(PixelArea area, Span<uint> pixels)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(pixels.Length, (long)area.Width * area.Height);
        var gl = Gpu.Gl;
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, _resolved);
        fixed (uint* start = pixels)
            gl.ReadPixels(area.X, area.Y, (uint)area.Width, (uint)area.Height, PixelFormat.Rgba, PixelType.UnsignedByte, start);
    }

    /// <summary>False if the graphics card's memory was lost.</summary>
    public bool IsAlive => Gpu.IsReady && _life == Gpu.Life;

    public void Dispose()
    {
        if (!IsAlive)
            return;
        var gl = Gpu.Gl;
        gl.DeleteFramebuffer(_resolved);
        if (Handle != _resolved)
            gl.DeleteFramebuffer(Handle);
        if (_samplesColor != 0)
            gl.DeleteTexture(_samplesColor);
        if (_samplesDepth != 0)
            gl.DeleteTexture(_samplesDepth);
        Color?.Dispose();
        Depth?.Dispose();
    }
}
