namespace Palvane;

/// <summary>The severity of a log message. A message has exactly one severity, and a filter can combine several.</summary>
[Flags]
public enum Severity
{
    None = 0,
    Info = 1,
    Warning = 2,
    Error = 4,
    All = 7,
}
