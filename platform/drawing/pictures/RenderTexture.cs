namespace Stage;

/// <summary>A texture that cameras draw into. It keeps its content until it is destroyed.</summary>
public sealed class RenderTexture : Texture
{
    internal GpuTarget? Target;

    /// <summary>
    /// The colour that was used to clear the texture. Code that reads its pixels gets this colour when there is no graphics card.
    /// </summary>
    internal Color ClearedTo = Color.Clear;

    public RenderTexture(int width, int height, int depthBits = 24, int samples = 1)
        : base(width, height, TextureFormats.Rgba32, false, false, hasPixels: false)
    {
        DepthBits = depthBits;
        Samples = Math.Clamp(samples, 1, 8);
        Wrap = TextureWrap.Clamp;
    }

    public int DepthBits { get; }

    public int Samples { get; }

    internal uint[] Read(int x, int y, int width, int height)
    {
        var pixels = new uint[width * height];
        if (Target is null || !Gpu.IsReady)
            Array.Fill(pixels, Pack(ClearedTo));
        else
            Target.Read(new PixelArea(x, y, width, height), pixels);
        return pixels;
    }

    internal override void Released()
    {
        base.Released();
        Target?.Dispose();
        Target = null;
    }
}
