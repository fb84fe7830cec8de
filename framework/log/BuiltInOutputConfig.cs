using Palvane.FilteredLogger.Output;

namespace Palvane.FilteredLogger;

/// <summary>Default configuration without filters: everything is written to the engine's log.</summary>
public class BuiltInOutputConfig : ILoggerOutputConfig
{
    public IReadOnlyList<CategoryConfig>? Categories => null;

    public Severity TypeFilter => (Severity)int.MaxValue;

    public Type OutputProviderType => typeof(EngineOutput);

    public bool DisableBuiltInOutput => false;
}
