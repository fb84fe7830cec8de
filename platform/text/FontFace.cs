using System.Reflection;
using SkiaSharp;
using HarfBuzz = HarfBuzzSharp;

namespace Stage;

/// <summary>A font file that stays open until the program ends. All lengths are relative to the font size.</summary>
internal sealed class FontFace
{
    private static readonly Dictionary<string, FontFace> Opened = [];

    private readonly HarfBuzz.Font _shaper;
    private readonly float _unit;

    private FontFace(nint data, int length)
    {
        using var blob = new HarfBuzz.Blob(data, length, HarfBuzz.MemoryMode.ReadOnly);
        using var face = new HarfBuzz.Face(blob, 0);
        _shaper = new HarfBuzz.Font(face);
        _shaper.SetFunctionsOpenType();
        _unit = 1f / face.UnitsPerEm;
        Typeface = SKTypeface.FromData(SKData.Create(data, length));
        _shaper.TryGetHorizontalFontExtents(out var extents);
        Ascent = extents.Ascender * _unit;
        Descent = -extents.Descender * _unit;
        LineHeight = Ascent + Descent + extents.LineGap * _unit;
        Id = Opened.Count;
    }

    public int Id { get; }

    public SKTypeface Typeface { get; }

    public float Ascent { get; }

    public float Descent { get; }

    public float LineHeight { get; }

    /// <summary>Opens a font embedded in the assembly and reads it in place, without copying it.</summary>
    public static unsafe FontFace Open(Assembly assembly, string resource)
    {
        var key = $"{assembly.GetName().Name}/{resource}";
        if (Opened.TryGetValue(key, out var known))
            return known;
        if (assembly.GetManifestResourceStream(resource) is not UnmanagedMemoryStream file)
            throw new FileNotFoundException($"There is no font \"{resource}\" in {assembly.GetName().Name}.");
        return Opened[key] = new FontFace((nint)file.PositionPointer, (int)file.Length);
    }

    public bool Has(int code) => _shaper.TryGetNominalGlyph((uint)code, out _);

    public bool TryGetGlyph(int code, out uint glyph) => _shaper.TryGetNominalGlyph((uint)code, out glyph);

    public float AdvanceOf(uint glyph) => _shaper.GetHorizontalGlyphAdvance(glyph) * _unit;

    public float HeightOf(uint glyph) => _shaper.TryGetGlyphExtents(glyph, out var extents) ? Math.Abs(extents.Height) * _unit : 0;

    /// <summary>Converts characters, given from left to right, to glyphs with positions in font units.</summary>
    public void Shape(HarfBuzz.Buffer buffer)
    {
        buffer.GuessSegmentProperties();
        buffer.Direction = HarfBuzz.Direction.LeftToRight;
        _shaper.Shape(buffer);
    }

    /// <summary>Converts characters in reading order to glyphs.</summary>
    public void ShapeReading(HarfBuzz.Buffer buffer)
    {
        buffer.GuessSegmentProperties();
        _shaper.Shape(buffer);
    }

    public float ToSize(int fontUnits) => fontUnits * _unit;
}
