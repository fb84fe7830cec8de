namespace Palvane.FilteredLogger;

/// <summary>Settings of a log output.</summary>
public interface ILoggerOutputConfig
{
    IReadOnlyList<CategoryConfig>? Categories { get; }

    Severity TypeFilter { get; }

    Type? OutputProviderType { get; }

    /// <summary>Whether this log output replaces the built-in one.</summary>
    bool DisableBuiltInOutput { get; }
}
