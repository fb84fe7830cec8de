namespace Stage;

/// <summary>What happens to lines that are longer than the rectangle.</summary>
public enum HorizontalOverflow
{
    Overflow,

    /// <summary>Lines break at spaces. Only for plain left-to-right texts.</summary>
    Wrap,
}
