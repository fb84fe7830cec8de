namespace Stage;

/// <summary>What a line does that is longer than the rectangle.</summary>
public enum HorizontalOverflow
{
    Overflow,

    /// <summary>Breaks at spaces; for plain left-to-right texts.</summary>
    Wrap,
}
