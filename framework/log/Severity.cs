namespace Palvane;

/// <summary>The severity of a log message. Each message has one of the single values, and filters combine them.</summary>
[Flags]
public enum Severity
{
    None = 0,
    Info = 1,
    Warning = 2,
    Error = 4,
    All = 7,
}
