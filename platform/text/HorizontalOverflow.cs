namespace Stage;

/// <summary>What happens to lines that are wider than the text's rectangle.</summary>
public enum HorizontalOverflow
{
    Overflow,

    /// <summary>Lines break at spaces. Only for plain left-to-right texts.</summary>
    Wrap,
}
