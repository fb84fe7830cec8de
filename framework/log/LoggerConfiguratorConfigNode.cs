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

    /// <summary>Joined at the first request. Later changes to the lists have no effect.</summary>
    public IReadOnlyList<CategoryConfig> Categories => _allCategories ??= JoinCategories();

    void IDeserializationCallback.OnDeserialization(object? sender) => FillGaps();

    protected override void OnContentExternallyUpdated() => FillGaps();

    private List<CategoryConfig> JoinCategories()
    {
        List<CategoryConfig>?[] lists =
            [predefinedCategories?.categories, customCategories, .. groupedCategories?.Select(static group => group?.categories) ?? []];
        return [.. lists.SelectMany(static list => list ?? [])];
    }

    // Replaces null values. The document can set anything to "null", and a patch sets fields to null to remove what an earlier patch
    // had added.
    private void FillGaps()
    {
        releaseBuildFilterSettings ??= new BuildFilterSettings(Severity.Warning | Severity.Error);
        releaseBuildFilterSettings.outputType ??= new BuildFilterSettings().outputType;
    }
}
