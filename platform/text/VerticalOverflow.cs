namespace Stage;

/// <summary>What happens to lines that do not fit into the rectangle.</summary>
public enum VerticalOverflow
{
    Overflow,

    /// <summary>They are left out.</summary>
    Truncate,
}
