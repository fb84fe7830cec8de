using Palvane.FilteredLogger.Output;

namespace Palvane.FilteredLogger;

/// <summary>What serves while no configuration replaces it: everything goes to the engine's log.</summary>
public class BuiltInOutputConfig : ILoggerOutputConfig
{
    public IReadOnlyList<CategoryConfig>? Categories => null;

    public Severity TypeFilter => (Severity)int.MaxValue;

    public Type OutputProviderType => typeof(EngineOutput);

    public bool DisableBuiltInOutput => false;
}
