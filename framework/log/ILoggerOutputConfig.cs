namespace Palvane.FilteredLogger;

/// <summary>What an output is given.</summary>
public interface ILoggerOutputConfig
{
    IReadOnlyList<CategoryConfig>? Categories { get; }

    Severity TypeFilter { get; }

    Type? OutputProviderType { get; }

    /// <summary>The output that exists without any configuration is not used beside this one.</summary>
    bool DisableBuiltInOutput { get; }
}
