using System.Globalization;
using System.Reflection;
using HarfBuzz = HarfBuzzSharp;

namespace Stage;

/// <summary>An outline font. Characters that it lacks are drawn from the default font or the fallback list.</summary>
public sealed class Font : EngineObject
{
    private const string DefaultResource = "NotoSans-ExtraBold.ttf";
    private const string Joiner = "\u200D";

    private static readonly HarfBuzz.Buffer MeasureBuffer = new();
    private static IReadOnlyList<Font> _fallback = [];
    private static int _fallbackRevision;
    private static Font? _default;

    private readonly Assembly _assembly;
    private readonly string _resource;

    // Widths and heights of the characters, in tables that are created when one of their characters is first used.
    private readonly CharacterSize[]?[] _sizes = new CharacterSize[256][];
    private int _sizesRevision;
    private FontFace? _face;
    private Material? _material;

    private Font(string name, Assembly assembly, string resource)
    {
        Name = name;
        _assembly = assembly;
        _resource = resource;
    }

    private struct CharacterSize
    {
        public float Advance;
        public float Height;
        public bool Known;
        public bool Own;
    }

    /// <summary>
    /// Fonts to try, in order, for characters that neither the text's own font nor the default font has. Put the active language's font
    /// first.
    /// </summary>
    public static IReadOnlyList<Font> Fallback
    {
        get => _fallback;
        set
        {
            _fallback = value;
            _fallbackRevision++;
        }
    }

    /// <summary>Number of times that the list of fallback fonts has changed.</summary>
    internal static int FallbackRevision => _fallbackRevision;

    internal static Font Default => _default = _default.OrNone() ?? new Font("NotoSans", typeof(Font).Assembly, DefaultResource);

    /// <summary>The font size for which <see cref="LineHeight"/> is given.</summary>
    public int OwnSize => 16;

    public float LineHeight => Face.LineHeight * OwnSize;

    /// <summary>Always true, because glyphs can be drawn at any size.</summary>
    public bool IsDynamic => true;

    /// <summary>The material of 3D text in this font.</summary>
    public Material Material => _material = _material.OrNone() ?? new Material(Shaders.Sprite) { Name = Name };

    internal FontFace Face => _face ??= FontFace.Open(_assembly, _resource);

    /// <summary>Creates a font from a file that is embedded in an assembly. The file is opened when it is first needed.</summary>
    public static Font FromResource(string name, Assembly assembly, string resource) => new(name, assembly, resource);

    /// <summary>Returns the default font for "Arial.ttf", and null for other names.</summary>
    public static Font? BuiltIn(string name) => name == "Arial.ttf" ? Default : null;

    /// <summary>
    /// Whether this font can show the character without the help of a fallback font. Always true for invisible format characters.
    /// </summary>
    public bool HasCharacter(char unit) => SizeOf(unit).Own;

    /// <summary>The width of the glyph that is drawn for the character, as a whole number.</summary>
    public int Advance(char unit, int size, FontStyle style = FontStyle.Normal) => (int)MathF.Round(SizeOf(unit).Advance * size);

    /// <summary>The height of the glyph that is drawn for the character, as a whole number.</summary>
    public int Height(char unit, int size, FontStyle style = FontStyle.Normal) => (int)MathF.Round(SizeOf(unit).Height * size);

    /// <summary>Looks up all characters of a text at once, before they are measured one by one.</summary>
    public void Prepare(string text, int size, FontStyle style = FontStyle.Normal)
    {
        foreach (var unit in text)
            SizeOf(unit);
    }

    internal static bool IsMark(int code) => BidiTables.ClassOf(code) is BidiClass.NSM;

    /// <summary>Whether a character has no width and shows nothing, such as joiners and direction marks.</summary>
    internal static bool IsInvisible(int code) =>
        code >= 0x80 && CharUnicodeInfo.GetUnicodeCategory(code) == UnicodeCategory.Format;

    internal bool Has(int code) =>
        code < 0x10000 && PresentationForms.Of((char)code) is { } form ? HasAll(form.Letters) : Face.Has(code);

    private bool HasAll(string letters)
    {
        foreach (var letter in letters)
            if (!Face.Has(letter))
                return false;
        return true;
    }

    private ref readonly CharacterSize SizeOf(char unit)
    {
        if (_sizesRevision != _fallbackRevision)
        {
            Array.Clear(_sizes);
            _sizesRevision = _fallbackRevision;
        }
        ref var size = ref (_sizes[unit >> 8] ??= new CharacterSize[256])[unit & 0xFF];
        if (!size.Known)
            size = Measure(unit);
        return ref size;
    }

    private CharacterSize Measure(char unit)
    {
        var result = new CharacterSize { Known = true };
        if (char.IsSurrogate(unit))
            return result;
        if (IsInvisible(unit))
        {
            result.Own = true;
            return result;
        }
        result.Own = Has(unit);
        var face = FaceFor(unit);
        if (PresentationForms.Of(unit) is { } form)
        {
            MeasureForm(face, form, ref result);
            return result;
        }
        face.TryGetGlyph(unit, out var glyph);
        result.Height = face.HeightOf(glyph);
        if (!IsMark(unit))
            result.Advance = face.AdvanceOf(glyph);
        return result;
    }

    // Measures a letter as it looks in the middle of a word, where it is narrower than alone.
    private static void MeasureForm(FontFace face, PresentationForm form, ref CharacterSize size)
    {
        MeasureBuffer.ClearContents();
        MeasureBuffer.AddUtf16((form.JoinsBefore ? Joiner : "") + form.Letters + (form.JoinsAfter ? Joiner : ""));
        face.ShapeReading(MeasureBuffer);
        foreach (var position in MeasureBuffer.GetGlyphPositionSpan())
            size.Advance += face.ToSize(position.XAdvance);
        foreach (var glyph in MeasureBuffer.GetGlyphInfoSpan())
            size.Height = Math.Max(size.Height, face.HeightOf(glyph.Codepoint));
    }

    private FontFace FaceFor(int code)
    {
        if (Has(code))
            return Face;
        if (Default.Has(code))
            return Default.Face;
        foreach (var font in _fallback)
            if (font != null && font.Has(code))
                return font.Face;
        return Default.Face;
    }
}
