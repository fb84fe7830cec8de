/*
 * Turns a text into glyphs with positions relative to the font size and appends them to a
 * ShapedText. Shape works line by line: ReadLine fills the shared arrays with characters and their
 * looks, ChooseFaces picks a font face for each, and ShapeLine cuts the line into runs that
 * ShapeRun passes to HarfBuzz. These steps depend on each other's results, so their order matters.
 * The arrays are refilled for each line, while the looks and open tags last for the whole text, so
 * a tag can span lines. All state is static, so calls must not overlap.
 */
using System.Text;
using HarfBuzz = HarfBuzzSharp;

namespace Stage;

/// <summary>
/// Converts text to glyphs. The text must already have its line breaks, and right-to-left text must already be reversed. Letters are only
/// joined, stacked or swapped where their script requires it.
/// </summary>
internal static class TextShaper
{
    private static readonly HarfBuzz.Buffer Buffer = new();
    /// <summary>
    /// The distinct looks of the current text. Entry 0 is the look without tags, and _looks refers
    /// to the entries by index.
    /// </summary>
    private static readonly List<TextLook> Looks = [];
    /// <summary>
    /// A stack of the looks to return to when tags close.
    /// </summary>
    private static readonly List<TextLook> Open = [];
    /// <summary>
    /// This array, _looks and _faces run in parallel, one entry per UTF-16 unit, and must grow
    /// together. Only the first _count entries belong to the current line.
    /// </summary>
    private static char[] _units = new char[256];
    private static byte[] _looks = new byte[256];
    private static FontFace?[] _faces = new FontFace?[256];
    private static int _count;

    public static void Shape(string text, Font font, FontStyle style, bool richText, ShapedText result)
    {
        result.Clear();
        if (text.Length == 0)
            return;
        Looks.Clear();
        Looks.Add(new TextLook(style, null));
        Open.Clear();
        var look = 0;
        // The end is included so that a final line break yields an empty last line: "a\n" has
        // length 2, and the pass with start = 2 adds that line.
        for (var start = 0; start <= text.Length;)
        {
            var end = text.IndexOf('\n', start);
            if (end < 0)
                end = text.Length;
            ReadLine(text.AsSpan(start, end - start), richText, ref look);
            ChooseFaces(font);
            // ShapeLine must add its glyphs first, because EndLine counts those added since the
            // previous line.
            result.EndLine(ShapeLine(result));
            start = end + 1;
        }
    }

    // Reads one line of text: removes its tags and replaces Arabic presentation forms by plain letters.
    private static void ReadLine(ReadOnlySpan<char> line, bool richText, ref int look)
    {
        _count = 0;
        for (var i = 0; i < line.Length; i++)
        {
            var unit = line[i];
            if (richText && unit == '<' && RichTextTag.LengthAt(line[i..]) is > 0 and var length)
            {
                // The length includes both brackets: "<b>" has length 3, so "b" is passed on and i
                // moves by 2, plus 1 from the loop. Tags that ApplyTag doesn't know are removed
                // too, without effect.
                look = ApplyTag(line.Slice(i + 1, length - 2), look);
                i += length - 1;
                continue;
            }
            if (unit == '\r')
                continue;
            if (unit == '\t')
                unit = ' ';
            if (PresentationForms.Of(unit) is { } form)
            {
                // This character stands for one or more Arabic letters. Add them in reverse order, because right-to-left text has already
                // been reversed.
                for (var j = form.Letters.Length - 1; j >= 0; j--)
                    AddUnit(form.Letters[j], look);
                continue;
            }
            AddUnit(unit, look);
        }
    }

    private static void AddUnit(char unit, int look)
    {
        if (_count == _units.Length)
        {
            Array.Resize(ref _units, _count * 2);
            Array.Resize(ref _looks, _count * 2);
            Array.Resize(ref _faces, _count * 2);
        }
        // Replaces the narrow space of French numbers by an ordinary non-breaking space, because few fonts have the narrow one.
        _units[_count] = unit == '\u202F' ? '\u00A0' : unit;
        _looks[_count] = (byte)look;
        // Clears the face left by an earlier line. Null means that ChooseFaces still has to
        // decide.
        _faces[_count++] = null;
    }

    /// <summary>
    /// Returns the index of the look that applies after the tag. A closing tag undoes the latest
    /// open tag, whatever its name: after "&lt;b&gt;&lt;i&gt;&lt;/b&gt;" the text is still bold.
    /// </summary>
    private static int ApplyTag(ReadOnlySpan<char> tag, int look)
    {
        var now = Looks[look];
        if (tag[0] == '/')
        {
            if (!IsKnown(tag[1..]) || Open.Count == 0)
                return look;
            now = Open[^1];
            Open.RemoveAt(Open.Count - 1);
        }
        else
        {
            if (!IsKnown(tag))
                return look;
            // Saved even if the colour can't be parsed, so that the closing tag has its own entry
            // to remove.
            Open.Add(now);
            if (Is(tag, "b"))
                now = now with { Style = now.Style | FontStyle.Bold };
            else if (Is(tag, "i"))
                now = now with { Style = now.Style | FontStyle.Italic };
            else if (Color.TryParse(tag["color=".Length..].Trim('"').ToString(), out var color))
                now = now with { Color = color };
        }
        // Equal looks share an index, because ShapeLine starts a new run wherever the index
        // changes.
        var known = Looks.IndexOf(now);
        if (known >= 0)
            return known;
        // Indexes are stored as bytes, so with 256 looks a tag that needs another one leaves the
        // look as it was.
        if (Looks.Count > byte.MaxValue)
            return look;
        Looks.Add(now);
        return Looks.Count - 1;
    }

    private static bool IsKnown(ReadOnlySpan<char> tag) =>
        Is(tag, "b") || Is(tag, "i") || Is(tag, "color") || tag.StartsWith("color=", StringComparison.OrdinalIgnoreCase);

    private static bool Is(ReadOnlySpan<char> tag, string name) => tag.Equals(name, StringComparison.OrdinalIgnoreCase);

    // Uses one font for each word, because mixed fonts within a word look like a mistake.
    private static void ChooseFaces(Font font)
    {
        for (var start = 0; start < _count;)
        {
            if (IsSpace(_units[start]))
            {
                start++;
                continue;
            }
            var end = start + 1;
            while (end < _count && !IsSpace(_units[end]))
                end++;
            ChooseFace(font, start, end);
            start = end;
        }
        var face = font.Face;
        for (var i = 0; i < _count; i++)
        {
            if (_faces[i] is { } own)
            {
                face = own;
                break;
            }
        }
        // Fills the gaps with the face before them: spaces, marks and second halves of surrogate
        // pairs. Spaces at the start take the first face chosen in the line, or the requested
        // font's if there is none.
        for (var i = 0; i < _count; i++)
            face = _faces[i] ??= face;
    }

    private static void ChooseFace(Font font, int start, int end)
    {
        if (TryWord(font, start, end) || TryWord(Font.Default, start, end))
            return;
        foreach (var other in Font.Fallback)
            if (other != null && TryWord(other, start, end))
                return;
        // No font has the whole word, so each character gets its own.
        for (var i = start; i < end; i += CodeAt(i) > 0xFFFF ? 2 : 1)
            if (!Follows(CodeAt(i)))
                _faces[i] = ChooseFace(font, CodeAt(i));
    }

    private static FontFace ChooseFace(Font font, int code)
    {
        if (font.Has(code))
            return font.Face;
        if (Font.Default.Has(code))
            return Font.Default.Face;
        foreach (var other in Font.Fallback)
            if (other != null && other.Has(code))
                return other.Face;
        return Font.Default.Face;
    }

    /// <summary>
    /// Checks the whole word before writing, so a failed attempt leaves no faces behind.
    /// </summary>
    private static bool TryWord(Font font, int start, int end)
    {
        for (var i = start; i < end; i += CodeAt(i) > 0xFFFF ? 2 : 1)
            if (!Follows(CodeAt(i)) && !font.Has(CodeAt(i)))
                return false;
        for (var i = start; i < end; i++)
            _faces[i] = font.Face;
        return true;
    }

    // Whether a character is a mark or joiner, which uses the font of the letter before it.
    private static bool Follows(int code) => code >= 0x300 && (Font.IsMark(code) || Font.IsInvisible(code));

    /// <summary>
    /// Also decides, through ShapedGlyph.IsSpace, where BreakInto may break a line.
    /// </summary>
    private static bool IsSpace(char unit) => unit is ' ' or '\u00A0' or '\u3000';

    /// <summary>
    /// Joins surrogate pairs into one code. An unpaired half is returned as it is, so callers
    /// advance by one unit.
    /// </summary>
    private static int CodeAt(int i) =>
        Rune.DecodeFromUtf16(_units.AsSpan(i, _count - i), out var rune, out _) == System.Buffers.OperationStatus.Done
            ? rune.Value
            : _units[i];

    private static float ShapeLine(ShapedText result)
    {
        var x = 0f;
        for (var start = 0; start < _count;)
        {
            var script = HarfBuzz.Script.Common;
            var end = start;
            while (end < _count && ReferenceEquals(_faces[end], _faces[start]) && _looks[end] == _looks[start] && Joins(ref script, end))
                end += CodeAt(end) > 0xFFFF ? 2 : 1;
            end = Math.Min(end, _count);
            x = ShapeRun(start, end, x, result);
            start = end;
        }
        return x;
    }

    /// <summary>
    /// Digits, punctuation and shared marks fit any run. The first letter with a script of its own
    /// sets the run's script: "1, a" becomes Latin at the "a", and a Cyrillic letter after it
    /// starts a new run.
    /// </summary>
    private static bool Joins(ref HarfBuzz.Script script, int at)
    {
        var code = CodeAt(at);
        if (code < 'A' || code < 0x80 && !char.IsAsciiLetter((char)code))
            return true;
        var own = HarfBuzz.UnicodeFunctions.Default.GetScript(code);
        if (own == HarfBuzz.Script.Common || own == HarfBuzz.Script.Inherited)
            return true;
        if (script == HarfBuzz.Script.Common)
            script = own;
        return script == own;
    }

    private static float ShapeRun(int start, int end, float x, ShapedText result)
    {
        var face = _faces[start]!;
        var look = Looks[_looks[start]];
        Buffer.ClearContents();
        Buffer.AddUtf16(_units.AsSpan(start, end - start));
        face.Shape(Buffer);
        var infos = Buffer.GetGlyphInfoSpan();
        var positions = Buffer.GetGlyphPositionSpan();
        for (var i = 0; i < infos.Length; i++)
        {
            // The advance moves the position for the next glyph, while the offsets shift only this
            // one. With x = 1.5, advance 0.5 and offset -0.1, X is 1.4 and End is 2.
            var next = x + face.ToSize(positions[i].XAdvance);
            // After shaping, Codepoint holds a glyph index, and Cluster the position of the source
            // character within the run, hence the added start.
            result.Add(new ShapedGlyph
            {
                Face = face,
                Glyph = (ushort)infos[i].Codepoint,
                Style = look.Style,
                Color = look.Color,
                X = x + face.ToSize(positions[i].XOffset),
                Y = face.ToSize(positions[i].YOffset),
                End = next,
                IsSpace = IsSpace(_units[start + (int)infos[i].Cluster]),
            });
            x = next;
        }
        return x;
    }
}
