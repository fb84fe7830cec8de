/*
 * Searches for line breaks that let a measured paragraph be drawn larger inside the label's box.
 * WrapText first scores the unbroken source with GetResizeScale, then rebuilds it at shrinking
 * line lengths with GetWrappedText and keeps the best scale. Use must supply the label and a
 * TextMeasure prepared for the same font before any calculation. The two paragraph buffers are
 * reused, so a wrapped result is valid only until the next WrapText call.
 */
namespace Palvane.Localization;

/// <summary>Finds the line breaks that allow the largest text size in a box.</summary>
internal sealed class TextFitter
{
    /// <summary>
    /// Amount by which the tried line length shrinks, in the same units as Word.Advance.
    /// </summary>
    private const int Step = 6;

    /// <summary>
    /// One buffer holds the best result so far while the other takes the next attempt.
    /// </summary>
    private readonly Paragraph _first = new();
    private readonly Paragraph _second = new();
    private ILocalizedLabel _label = null!;
    private TextMeasure _measure = null!;

    public void Use(ILocalizedLabel label, TextMeasure measure)
    {
        _label = label;
        _measure = measure;
    }

    /// <summary>Size of the text at character size 1, before it is shrunk.</summary>
    public Vector2 CalculateBounds(Paragraph paragraph)
    {
        var longest = 0;
        var line = 0;
        foreach (var word in paragraph.Words)
        {
            if (word.IsNewLine)
            {
                longest = Math.Max(longest, line);
                line = 0;
            }
            else if (word.IsNonWhitespace)
            {
                line += word.Advance + (line > 0 ? _measure.SpaceAdvance : 0);
            }
        }
        longest = Math.Max(longest, line);
        var font = _label.Font!;
        var height = font.IsDynamic ? _measure.RealLineHeight : font.LineHeight;
        // Advances of a dynamic font count as already measured at the label's size, so only its
        // height is scaled. For other fonts both are: with FontSize 40 and OwnSize 20, an advance
        // of 100 becomes 200 before FontPixelScale.
        var ratio = _label.FontSize / (float)font.OwnSize;
        return new Vector2(
            font.IsDynamic ? longest : longest * ratio,
            height * ratio * paragraph.Lines * _label.LineSpacing) * _label.FontPixelScale;
    }

    /// <summary>Scale that makes the text fit. 1 means that it fits without shrinking.</summary>
    public float GetResizeScale(Paragraph paragraph)
    {
        if (paragraph.Lines == 0)
            return 0;
        var size = CalculateBounds(paragraph);
        // The tighter direction decides: a text of 20 by 4 in a box of 10 by 4 gives min(1, 0.5) =
        // 0.5.
        var scale = Math.Min(_label.MaximumHeight / size.Y, _label.MaximumWidth / size.X);
        return scale < 1 ? scale : 1;
    }

    /// <summary>Breaks the text into more lines if that allows a larger text size.</summary>
    public float WrapText(Paragraph source, int maxLines, out Paragraph result)
    {
        // The source must not be an earlier result of this fitter, because its buffer would be
        // cleared while it is being read.
        result = source;
        var best = GetResizeScale(source);
        if (best >= 1)
            return best;
        var target = _first;
        var targetLength = source.LongestLineLength - Step;
        var failures = 0;
        // Allows for scales that get worse before they improve. A longest word of 60 gives a limit
        // of 11, so the twelfth worse attempt since the last improvement ends the search.
        var failureLimit = source.LongestWordLength / Step + 1;
        // Keeps the target above the longest word, so each word fits on a line of its own.
        while (targetLength > source.LongestWordLength + Step)
        {
            GetWrappedText(source, targetLength, target);
            if (maxLines > 0 && target.Lines > maxLines)
                break;
            var scale = GetResizeScale(target);
            // Continues from the width actually reached, which skips targets that would give the
            // same breaks. With a target of 94 and a longest line of 70, the next target is 64.
            var nextLength = Math.Min(target.LongestLineLength, targetLength);
            if (scale < best)
            {
                if (++failures > failureLimit)
                    break;
            }
            else if (scale > best)
            {
                best = scale;
                result = target;
                // Switches buffers so that the next attempt does not overwrite the result just
                // kept.
                target = ReferenceEquals(target, _first) ? _second : _first;
                failures = 0;
                if (scale >= 1)
                    break;
            }
            targetLength = nextLength - Step;
        }
        return best;
    }

    private void GetWrappedText(Paragraph source, int targetLength, Paragraph result)
    {
        result.Clear();
        result.Lines = source.Words.Count > 0 ? 1 : 0;
        var line = 0;
        var space = 0;
        foreach (var word in source.Words)
        {
            if (word.IsNewLine)
            {
                EndLine(result, ref line);
                space = 0;
                continue;
            }
            if (!word.IsNonWhitespace)
                continue;
            var start = line + space;
            // With a target of 50, a line of 30, a space of 5 and a word of 20, the sum of 55
            // starts a new line. The pending space is dropped and the new line is 20 long.
            if (start + word.Advance > targetLength)
            {
                EndLine(result, ref line);
                start = 0;
            }
            result.Words.Add(word);
            line = start + word.Advance;
            space = word.AppendSpace ? _measure.SpaceAdvance : 0;
        }
        // The last line is not closed by EndLine, so its length is counted here.
        result.LongestLineLength = Math.Max(result.LongestLineLength, line);
    }

    private static void EndLine(Paragraph result, ref int line)
    {
        result.Words.Add(Word.NewLine);
        result.Lines++;
        result.LongestLineLength = Math.Max(result.LongestLineLength, line);
        line = 0;
    }
}
