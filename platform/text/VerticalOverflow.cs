namespace Stage;

/// <summary>What happens to lines that do not fit into the rectangle.</summary>
public enum VerticalOverflow
{
    Overflow,

    /// <summary>Lines below the edge are left out.</summary>
    Truncate,
}
