using System.Globalization;

namespace Stage;

/// <summary>Numbers for pixel formats. In memory, each pixel has four bytes in all of them.</summary>
public static class TextureFormats
{
    public const int Alpha8 = 1;
    public const int Rgb24 = 3;
    public const int Rgba32 = 4;
    public const int Rg32 = 72;

    public static bool IsSupported(int format) => format is Alpha8 or Rgb24 or Rgba32 or Rg32;

    public static string NameOf(int format) => format switch
    {
        Alpha8 => "Alpha8",
        Rgb24 => "RGB24",
        Rgba32 => "RGBA32",
        Rg32 => "RG32",
        _ => format.ToString(CultureInfo.InvariantCulture),
    };
}
