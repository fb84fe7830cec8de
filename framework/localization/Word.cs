namespace Palvane.Localization;

/// <summary>A part of a text that stays on one line, measured in font units, or a line break.</summary>
internal readonly record struct Word(int Start, int Length, int Advance, int MaxHeight, bool IsNonWhitespace, bool AppendSpace)
{
    public static readonly Word NewLine = new(0, 0, 0, 0, false, false) { IsNewLine = true };

    public bool IsNewLine { get; private init; }
}
