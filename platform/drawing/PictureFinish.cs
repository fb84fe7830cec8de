namespace Stage;

/// <summary>
/// Effects on the finished image: darkens corners between surfaces, adds glow around bright lights and converts light to screen colours.
/// </summary>
internal sealed class PictureFinish
{
    private const int LargestWidth = 1080;
    private const int LargestHeight = 1920;
    private const int Samples = 4;

    private sealed class Pass
    {
        private readonly GpuProgram _program;
        private readonly int _values;

        public Pass(string fragment)
        {
            _program = new GpuProgram(ShaderSource.FullVertex, $"#define SAMPLES {Math.Min(Samples, Gpu.MaxSamples)}\n{fragment}");
            _program.SetBlock("Frame", MaterialProgram.FrameBlock);
            _program.SetSampler("uMain", MaterialProgram.MainUnit);
            _program.SetSampler("uDepth", MaterialProgram.BumpsUnit);
            _program.SetSampler("uBumps", MaterialProgram.BumpsUnit);
            _program.SetSampler("uCube", MaterialProgram.CubeUnit);
            _program.SetSampler("uSamples", MaterialProgram.CubeUnit);
            _values = _program.Find("uValues");
        }

        public void Run(Vector4 values, RenderState state = default)
        {
            _program.Use();
            _program.Set(_values, values);
            Gpu.SetState(state);
            GpuFullPicture.Draw();
        }
    }

    private int _life;
    private GpuTarget? _picture;
    private GpuTarget? _plain;
    private GpuTarget _distance = null!;
    private GpuTarget _open = null!;
    private GpuTarget _openBlurred = null!;
    private GpuTarget _glow = null!;
    private GpuTarget _glowBlurred = null!;
    private GpuTarget _wide = null!;
    private GpuTarget _wideBlurred = null!;
    private Pass _distances = null!;
    private Pass _occlusion = null!;
    private Pass _occlusionBlur = null!;
    private Pass _join = null!;
    private Pass _bright = null!;
    private Pass _glowBlur = null!;
    private Pass _finish = null!;
    private Pass _copy = null!;
    private Pass _copySamples = null!;

    /// <summary>Draws the currently selected texture over the whole target.</summary>
    public void Copy(float light = 1)
    {
        Prepare();
        _copy.Run(new Vector4(light, light, light, 1));
    }

    /// <summary>Begins an image in low quality, without shadows and glow. Its colours need no conversion at the end.</summary>
    public GpuTarget BeginPlain(PixelArea area)
    {
        Prepare();
        GiveUpFull();
        return Plain(area.Width, area.Height);
    }

    /// <summary>
    /// Begins an image that is never shown. Drawing into it prepares the graphics card for low quality while full quality is still shown.
    /// </summary>
    public GpuTarget BeginUnseen()
    {
        Prepare();
        return Plain(1, 1);
    }

    private GpuTarget Plain(int width, int height)
    {
        if (_plain is { IsAlive: true } && _plain.Width == width && _plain.Height == height)
            return _plain;
        _plain?.Dispose();
        return _plain = new GpuTarget(width, height, TextureKind.Color, depth: true, Samples, readableSamples: true);
    }

    public void EndPlain(PixelArea area)
    {
        Gpu.BeginWindow();
        Gpu.SetViewport(area);
        _plain!.BindSamples(MaterialProgram.CubeUnit, MaterialProgram.BumpsUnit);
        _copySamples.Run(new Vector4(area.X, area.Y, 0, 0));
    }

    private void Prepare()
    {
        if (_life == Gpu.Life)
            return;
        _life = Gpu.Life;
        _picture = null;
        _distances = new Pass(PictureShaders.DistanceFragment);
        _occlusion = new Pass(PictureShaders.OcclusionFragment);
        _occlusionBlur = new Pass(PictureShaders.OcclusionBlurFragment);
        _join = new Pass(PictureShaders.JoinFragment);
        _bright = new Pass(PictureShaders.BrightFragment);
        _glowBlur = new Pass(PictureShaders.GlowBlurFragment);
        _finish = new Pass(PictureShaders.FinishFragment);
        _copy = new Pass(PictureShaders.CopyFragment);
        _copySamples = new Pass(PictureShaders.CopySamplesFragment);
    }

    /// <summary>
    /// Begins an image in full quality. It is as large as its area in the window, or smaller if the graphics card is slow.
    /// </summary>
    public GpuTarget Begin(PixelArea area)
    {
        Prepare();
        var width = (int)(Math.Min(area.Width, LargestWidth) * PictureSpeed.Size);
        var height = (int)(Math.Min(area.Height, LargestHeight) * PictureSpeed.Size);
        if (_picture is not null && _picture.Width == width && _picture.Height == height)
            return _picture;
        GiveUpFull();
        _plain?.Dispose();
        _plain = null;
        _picture = new GpuTarget(width, height, TextureKind.Light, depth: true, Samples, readableSamples: true);
        _distance = Part(2, TextureKind.Distance);
        _distance.Color!.SetSampling(smooth: false, repeat: false);
        _open = Part(2, TextureKind.Pair);
        _openBlurred = Part(2, TextureKind.Pair);
        _glow = Part(4);
        _glowBlurred = Part(4);
        _wide = Part(12);
        _wideBlurred = Part(12);
        return _picture;

        GpuTarget Part(int share, TextureKind kind = TextureKind.Light) =>
            new(Math.Max(1, width / share), Math.Max(1, height / share), kind, depth: false);
    }

    /// <summary>Frees the textures that only full quality needs, because slow graphics cards usually have little memory.</summary>
    private void GiveUpFull()
    {
        if (_picture is null)
            return;
        foreach (var old in (ReadOnlySpan<GpuTarget>)[_picture, _distance, _open, _openBlurred, _glow, _glowBlurred, _wide, _wideBlurred])
            old.Dispose();
        _picture = null;
    }

    /// <summary>
    /// Darkens corners and creases, which get less light from the sky. Also mixes the samples of each pixel into one colour.
    /// </summary>
    public void Darken(Camera camera)
    {
        var picture = _picture!;
        picture.BindSamples(MaterialProgram.CubeUnit, MaterialProgram.BumpsUnit);
        Gpu.SetTarget(_distance);
        _distances.Run(default);
        _distance.Color!.Bind(MaterialProgram.BumpsUnit);
        Gpu.SetTarget(_open);
        var projection = camera.Projection;
        _occlusion.Run(new Vector4(1f / _open.Width, 1f / _open.Height, 2 / Math.Abs(projection.M11), 2 / Math.Abs(projection.M22)));
        Gpu.SetTarget(_openBlurred);
        _open.Color!.Bind(MaterialProgram.MainUnit);
        _occlusionBlur.Run(new Vector4(1f / _open.Width, 0, 0, 0));
        Gpu.SetTarget(_open);
        _openBlurred.Color!.Bind(MaterialProgram.MainUnit);
        _occlusionBlur.Run(new Vector4(0, 1f / _open.Height, 0, 0));
        picture.UseResolved();
        Gpu.Clear(null, depth: true);
        _open.Color.Bind(MaterialProgram.MainUnit);
        _join.Run(new Vector4(1f / _open.Width, 1f / _open.Height, 0, 0), new RenderState(DepthTest: true, DepthWrite: true));
    }

    /// <summary>Puts the finished image into the window.</summary>
    public void End(PixelArea area)
    {
        var picture = _picture!;
        picture.Color!.Bind(MaterialProgram.MainUnit);
        Gpu.SetTarget(_glow);
        _bright.Run(new Vector4(1f / picture.Width, 1f / picture.Height, 0, 0));
        Blur(_glow, _glow, _glowBlurred);
        Blur(_glow, _wide, _wideBlurred);
        Gpu.BeginWindow();
        Gpu.SetViewport(area);
        picture.Color.Bind(MaterialProgram.MainUnit);
        _glow.Color!.Bind(MaterialProgram.BumpsUnit);
        _wide.Color!.Bind(MaterialProgram.CubeUnit);
        _finish.Run(default);
    }

    private void Blur(GpuTarget from, GpuTarget to, GpuTarget between)
    {
        Gpu.SetTarget(between);
        from.Color!.Bind(MaterialProgram.MainUnit);
        _glowBlur.Run(new Vector4(1f / between.Width, 0, 0, 0));
        Gpu.SetTarget(to);
        between.Color!.Bind(MaterialProgram.MainUnit);
        _glowBlur.Run(new Vector4(0, 1f / to.Height, 0, 0));
    }
}
