using System.Runtime.InteropServices;

namespace Stage;

/// <summary>A text converted to glyphs, for any size. It is reused and refilled when the text changes.</summary>
internal sealed class ShapedText
{
    private readonly List<ShapedGlyph> _glyphs = [];
    private readonly List<ShapedLine> _lines = [];

    public ReadOnlySpan<ShapedGlyph> Glyphs => CollectionsMarshal.AsSpan(_glyphs);

    public ReadOnlySpan<ShapedLine> Lines => CollectionsMarshal.AsSpan(_lines);

    /// <summary>Increases whenever the text is refilled.</summary>
    public int Revision { get; private set; }

    /// <summary>Width of the longest line.</summary>
    public float Width
    {
        get
        {
            var width = 0f;
            foreach (var line in _lines)
                width = Math.Max(width, line.Width);
            return width;
        }
    }

    public void Clear()
    {
        _glyphs.Clear();
        _lines.Clear();
        Revision++;
    }

    public void Add(in ShapedGlyph glyph) => _glyphs.Add(glyph);

    public void EndLine(float width)
    {
        var first = _lines.Count == 0 ? 0 : _lines[^1].First + _lines[^1].Count;
        _lines.Add(new ShapedLine(first, _glyphs.Count - first, 0, width));
    }

    /// <summary>Breaks lines that are wider than <paramref name="width"/>. Lines are broken only at spaces, never within words.</summary>
    public void BreakInto(float width, List<ShapedLine> lines)
    {
        lines.Clear();
        foreach (var line in _lines)
        {
            var first = line.First;
            var start = 0f;
            var space = -1;
            for (var i = line.First; i < line.First + line.Count; i++)
            {
                if (_glyphs[i].IsSpace)
                {
                    space = i;
                    continue;
                }
                if (space < first || _glyphs[i].End - start <= width)
                    continue;
                lines.Add(new ShapedLine(first, space - first, start, _glyphs[space].X - start));
                first = space + 1;
                start = _glyphs[space].End;
            }
            lines.Add(new ShapedLine(first, line.First + line.Count - first, start, line.Width - start));
        }
    }
}
