using System.Runtime.Serialization;
using Palvane.Config;
using Palvane.FilteredLogger;

namespace Palvane.FilteredLoggerConfigurator;

/// <summary>The log filters in the configuration document.</summary>
public class LoggerConfiguratorConfigNode : JsonConfigNode, ILoggerOutputConfig, IDeserializationCallback
{
    public BuildFilterSettings releaseBuildFilterSettings = new(Severity.Warning | Severity.Error);
    public BuildFilterSettings devBuildFilterSettings = new();
    public BuildFilterSettings editorFilterSettings = new();
    public CategoryGroup predefinedCategories = new("Predefined Categories");
    public List<CategoryConfig> customCategories = [];
    public List<CategoryGroup> groupedCategories = [];

    private List<CategoryConfig>? _allCategories;

    public BuildFilterSettings CurrentBuildFilterSettings => releaseBuildFilterSettings;

    public Severity TypeFilter => CurrentBuildFilterSettings.typeFilter;

    public Type? OutputProviderType => CurrentBuildFilterSettings.OutputProviderType;

    public bool DisableBuiltInOutput => true;

    /// <summary>
    /// All log filters in one list. It is created at the first request, so later changes to the separate lists have no effect.
    /// </summary>
    public IReadOnlyList<CategoryConfig> Categories => _allCategories ??= JoinCategories();

    void IDeserializationCallback.OnDeserialization(object? sender) => FillGaps();

    protected override void OnContentExternallyUpdated() => FillGaps();

    private List<CategoryConfig> JoinCategories()
    {
        List<CategoryConfig>?[] lists =
            [predefinedCategories?.categories, customCategories, .. groupedCategories?.Select(static group => group?.categories) ?? []];
        return [.. lists.SelectMany(static list => list ?? [])];
    }

    // Gives fields that are null their default values. Called after reading and after each patch, because the document can set any field to
    // "null".
    private void FillGaps()
    {
        releaseBuildFilterSettings ??= new BuildFilterSettings(Severity.Warning | Severity.Error);
        releaseBuildFilterSettings.outputType ??= new BuildFilterSettings().outputType;
    }
}
