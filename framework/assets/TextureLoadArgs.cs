namespace Palvane.Assets;

/// <summary>How a loaded texture is stored.</summary>
/// <param name="MipCount">Number of sizes in which the picture is kept, each half as large as the one before. <see cref="AllMips"/>
/// keeps all sizes down to a single pixel.</param>
public sealed record TextureLoadArgs(int Format = TextureFormats.Rg32, int MipCount = TextureLoadArgs.AllMips, bool Linear = false)
{
    public const int AllMips = -1;
}
