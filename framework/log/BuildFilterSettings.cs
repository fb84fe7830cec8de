using Palvane.FilteredLogger;
using Palvane.FilteredLogger.Output;
using Palvane.Utility;

namespace Palvane.FilteredLoggerConfigurator;

public class BuildFilterSettings
{
    public string? outputType = typeof(EngineOutput).FullName;
    public Severity typeFilter = (Severity)int.MaxValue;
    public bool autogenerateCategories = true;

    public BuildFilterSettings()
    {
    }

    public BuildFilterSettings(Severity typeFilter) => this.typeFilter = typeFilter;

    /// <summary>
    /// The class of the output. Null if there is no class with this name, or if it doesn't implement <see cref="ILoggerOutput"/>.
    /// </summary>
    public Type? OutputProviderType
    {
        get =>
            ReflectionUtility.GetTypeIncludingFormerNames(outputType) is { IsAbstract: false } type
            && type.IsAssignableTo(typeof(ILoggerOutput))
                ? type
                : null;
        set => outputType = value?.FullName;
    }
}
