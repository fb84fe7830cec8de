using System.Diagnostics.CodeAnalysis;
using Silk.NET.OpenGL;

namespace Stage;

/// <summary>Access to the graphics card. Calls that would not change its current settings are left out.</summary>
internal static class Gpu
{
    private static GL? _gl;
    private static RenderState _state;
    private static bool _stateKnown;
    private static uint _program;
    private static uint _vertices;
    private static uint _array;
    private static PixelArea _viewport;
    private static PixelArea? _clip;

    /// <summary>Whether anything can be drawn. If not, callers skip all drawing.</summary>
    [MemberNotNullWhen(true, nameof(_gl))]
    public static bool IsReady => _gl is not null;

    internal static GL Gl => _gl ?? throw new InvalidOperationException("There is nothing to draw with.");

    public static string CardName { get; private set; } = "";

    /// <summary>Whether there is no graphics card, so that the processor draws.</summary>
    public static bool IsSoftware { get; private set; }

    public static int MaxSamples { get; private set; }

    public static int LargestTexture { get; private set; }

    /// <summary>Number of drawing commands since this counter was set to 0.</summary>
    public static int DrawCalls { get; set; }

    /// <summary>Number of triangles drawn since this counter was set to 0.</summary>
    public static int Triangles { get; set; }

    /// <summary>
    /// Increases when the graphics card's memory was lost or released. Meshes and textures that were copied there before are then invalid.
    /// </summary>
    public static int Life { get; private set; }

    public static void Start(Func<string, nint> find)
    {
        _gl = GL.GetApi(find);
        Life++;
        CardName = _gl.GetStringS(StringName.Renderer) ?? "";
        IsSoftware = SoftwareCard.Is(CardName);
        if (IsSoftware)
            SoftwareCard.KeepMemory();
        EngineLog.Info($"Drawing with {CardName}, OpenGL {_gl.GetStringS(StringName.Version)}.");
        MaxSamples = Math.Max(1, Math.Min(_gl.GetInteger(GLEnum.MaxColorTextureSamples), _gl.GetInteger(GLEnum.MaxDepthTextureSamples)));
        LargestTexture = _gl.GetInteger(GetPName.MaxTextureSize);
        _gl.Enable(EnableCap.Multisample);
        _gl.PixelStore(PixelStoreParameter.UnpackAlignment, 1);
        _gl.PixelStore(PixelStoreParameter.PackAlignment, 1);
        _gl.FrontFace(FrontFaceDirection.CW);
        Forget();
    }

    public static void Stop()
    {
        GpuQuadIndices.Forget();
        _gl?.Dispose();
        _gl = null;
        Life++;
    }

    /// <summary>Forgets the current settings of the graphics card, so that the next calls set everything again.</summary>
    public static void Forget()
    {
        _stateKnown = false;
        _program = _vertices = _array = uint.MaxValue;
        _viewport = default;
        _clip = null;
        _gl?.Disable(EnableCap.ScissorTest);
    }

    /// <summary>Selects the image that is drawn into. Null selects the window.</summary>
    public static void SetTarget(GpuTarget? target)
    {
        Gl.BindFramebuffer(FramebufferTarget.Framebuffer, target?.Handle ?? 0);
        SetClip(null);
        if (target is not null)
            SetViewport(new PixelArea(0, 0, target.Width, target.Height));
        else if (GameWindow.Current is { } window)
            SetViewport(new PixelArea(0, 0, window.Width, window.Height));
    }

    /// <summary>Selects the window for drawing and makes it black.</summary>
    public static void BeginWindow()
    {
        SetTarget(null);
        Clear(new Vector4(0, 0, 0, 1), depth: true);
    }

    public static void SetViewport(PixelArea area)
    {
        if (_viewport == area)
            return;
        _viewport = area;
        Gl.Viewport(area.X, area.Y, (uint)area.Width, (uint)area.Height);
    }

    /// <summary>Limits drawing to this area. Null removes the limit.</summary>
    public static void SetClip(PixelArea? area)
    {
        if (_clip == area)
            return;
        if (area is { } clip)
        {
            if (_clip is null)
                Gl.Enable(EnableCap.ScissorTest);
            Gl.Scissor(clip.X, clip.Y, (uint)Math.Max(0, clip.Width), (uint)Math.Max(0, clip.Height));
        }
        else
        {
            Gl.Disable(EnableCap.ScissorTest);
        }
        _clip = area;
    }

    public static void Clear(Vector4? color, bool depth)
    {
        ClearBufferMask mask = 0;
        if (color is { } value)
        {
            Gl.ClearColor(value.X, value.Y, value.Z, value.W);
            mask |= ClearBufferMask.ColorBufferBit;
        }
        if (depth)
        {
            SetState(_state with { DepthWrite = true, DepthTest = true });
            mask |= ClearBufferMask.DepthBufferBit;
        }
        if (mask != 0)
            Gl.Clear(mask);
    }

    public static void SetState(in RenderState state)
    {
        if (_stateKnown && state == _state)
            return;
        var gl = Gl;
        if (!_stateKnown || state.Blend != _state.Blend)
            SetBlend(gl, state.Blend);
        if (!_stateKnown || state.DepthTest != _state.DepthTest)
            Switch(gl, EnableCap.DepthTest, state.DepthTest);
        if (!_stateKnown || state.DepthWrite != _state.DepthWrite)
            gl.DepthMask(state.DepthWrite);
        if (!_stateKnown || state.Cull != _state.Cull)
        {
            Switch(gl, EnableCap.CullFace, state.Cull != Culling.None);
            gl.CullFace(state.Cull == Culling.Clockwise ? TriangleFace.Front : TriangleFace.Back);
        }
        if (!_stateKnown)
            gl.DepthFunc(DepthFunction.Lequal);
        _state = state;
        _stateKnown = true;
    }

    private static void SetBlend(GL gl, Blending blend)
    {
        Switch(gl, EnableCap.Blend, blend != Blending.None);
        switch (blend)
        {
            case Blending.Alpha:
                gl.BlendFuncSeparate(
                    BlendingFactor.SrcAlpha,
                    BlendingFactor.OneMinusSrcAlpha,
                    BlendingFactor.One,
                    BlendingFactor.OneMinusSrcAlpha
                );
                break;
            case Blending.Premultiplied:
                gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
                break;
            case Blending.Additive:
                gl.BlendFuncSeparate(BlendingFactor.SrcAlpha, BlendingFactor.One, BlendingFactor.Zero, BlendingFactor.One);
                break;
        }
    }

    /// <summary>
    /// Makes the graphics card treat drawn things as if they were a little farther away. In the shadow map, this keeps them from casting a
    /// shadow on themselves.
    /// </summary>
    public static void SetDepthOffset(float slope, float units)
    {
        Switch(Gl, EnableCap.PolygonOffsetFill, slope != 0 || units != 0);
        Gl.PolygonOffset(slope, units);
    }

    internal static void Switch(GL gl, EnableCap what, bool on)
    {
        if (on)
            gl.Enable(what);
        else
            gl.Disable(what);
    }

    internal static void UseProgram(uint program)
    {
        if (_program == program)
            return;
        _program = program;
        Gl.UseProgram(program);
    }

    internal static void UseArray(uint buffer)
    {
        if (_array == buffer)
            return;
        _array = buffer;
        Gl.BindBuffer(BufferTargetARB.ArrayBuffer, buffer);
    }

    internal static void ForgetArray(uint buffer)
    {
        if (_array == buffer)
            _array = uint.MaxValue;
    }

    internal static void UseVertices(uint vertices)
    {
        if (_vertices == vertices)
            return;
        _vertices = vertices;
        Gl.BindVertexArray(vertices);
    }

    /// <summary>Waits until all drawing is finished. Only for measurements.</summary>
    public static void Finish() => _gl?.Finish();

    /// <summary>If false, drawing commands are carried out but fill no pixels. Only for measurements.</summary>
    public static void SetPixels(bool on) => Switch(Gl, EnableCap.RasterizerDiscard, !on);

    /// <summary>Reads pixels from the window, four bytes each, starting with the lowest row.</summary>
    public static unsafe void ReadWindow(PixelArea area, Span<uint> pixels)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(pixels.Length, (long)area.Width * area.Height);
        Gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, 0);
        fixed (uint* start = pixels)
            Gl.ReadPixels(area.X, area.Y, (uint)area.Width, (uint)area.Height, PixelFormat.Rgba, PixelType.UnsignedByte, start);
    }

    /// <summary>Returns the error that the graphics card has reported since the last call, or an empty text.</summary>
    public static string TakeError()
    {
        var error = Gl.GetError();
        return error == GLEnum.NoError ? "" : error.ToString();
    }
}
