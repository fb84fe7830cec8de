namespace Palvane.Assets;

/// <summary>What becomes of the pixels of a loaded texture.</summary>
/// <param name="MipCount">How many sizes of the picture are kept; <see cref="AllMips"/>: each down to a single pixel.</param>
public sealed record TextureLoadArgs(int Format = TextureFormats.Rg32, int MipCount = TextureLoadArgs.AllMips, bool Linear = false)
{
    public const int AllMips = -1;
}
