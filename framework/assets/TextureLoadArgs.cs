namespace Palvane.Assets;

/// <summary>What becomes of the pixels of a loaded texture.</summary>
public sealed record TextureLoadArgs(int Format = TextureFormats.Rg32, bool HasMips = true, bool Linear = false);
