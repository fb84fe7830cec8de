namespace Palvane;

/// <summary>A message carries one of the single values; filters combine them.</summary>
[Flags]
public enum Severity
{
    None = 0,
    Info = 1,
    Warning = 2,
    Error = 4,
    All = 7,
}
