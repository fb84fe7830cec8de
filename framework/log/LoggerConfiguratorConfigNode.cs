using Palvane.Config;
using Palvane.FilteredLogger;

namespace Palvane.FilteredLoggerConfigurator;

/// <summary>The filters of the log in the configuration document.</summary>
public class LoggerConfiguratorConfigNode : JsonConfigNode, ILoggerOutputConfig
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

    /// <summary>Joined on the first request; later edits of the lists are not seen.</summary>
    public IReadOnlyList<CategoryConfig> Categories => _allCategories ??=
        [.. predefinedCategories.categories, .. customCategories, .. groupedCategories.SelectMany(static group => group.categories)];

    // A patch sets to none what an earlier one had added.
    protected override void OnContentExternallyUpdated()
    {
        releaseBuildFilterSettings ??= new BuildFilterSettings(Severity.Warning | Severity.Error);
        releaseBuildFilterSettings.outputType ??= new BuildFilterSettings().outputType;
    }
}
