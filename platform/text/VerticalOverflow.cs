namespace Stage;

/// <summary>What happens to lines that do not fit into the text's rectangle.</summary>
public enum VerticalOverflow
{
    Overflow,

    /// <summary>Lines below the rectangle's lower edge are left out.</summary>
    Truncate,
}
