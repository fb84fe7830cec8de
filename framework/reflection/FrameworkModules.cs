/*
 * Groups the framework's interfaces, services, config nodes and log outputs into named modules,
 * from which ReflectionUtility builds its type table if the program supplies none. The place of a
 * module in the combined list, and of a type in its module, sets the order in which types are
 * listed. GetStrippedTypeName writes the module string into type names. If a string changes, names
 * written with the old one resolve only where it is also the assembly's name or where a former
 * name is registered.
 */
using Palvane.Assets;
using Palvane.Config;
using Palvane.Engine;
using Palvane.FilteredLogger;
using Palvane.FilteredLogger.Output;
using Palvane.FilteredLoggerConfigurator;
using Palvane.Initialization;
using Palvane.Input;
using Palvane.Localization;
using Palvane.Metadata;

namespace Palvane.Utility;

/// <summary>The framework's types in the program's type table. Services without dependencies start in the order of this table.</summary>
public static class FrameworkModules
{
    public static ModuleTypes Facade { get; } = new(
        "Facade",
        typeof(ICoreService),
        typeof(IAsyncCoreService),
        typeof(IActivityService),
        typeof(IDateTimeProviderService),
        typeof(IStateService),
        typeof(IUIService),
        typeof(IBehaviourHostService),
        typeof(ILoggerConfiguratorService),
        typeof(ILocalizationService),
        typeof(IInputService),
        typeof(IAudioService),
        typeof(IAssetsService),
        typeof(IAdvertsService),
        typeof(IPluginsService),
        typeof(IDataService));

#pragma warning disable CS0618 // Old declarations still name these.
    /// <summary>
    /// The old types share the module name "Facade" with the list above, so both get the same
    /// suffix in written names. LegacyTypes is computed on access and may therefore stand below
    /// this initializer.
    /// </summary>
    public static ModuleTypes Legacy { get; } = new("Facade", LegacyTypes);
#pragma warning restore CS0618

    public static ModuleTypes Localization { get; } = new("Localization", typeof(LocalizationService));

    /// <summary>
    /// SmartProperty&lt;&gt; is listed as an open definition. The module of a generic type is
    /// looked up by its definition, so SmartProperty&lt;int&gt; is written with "Core" too.
    /// </summary>
    public static ModuleTypes Core { get; } = new(
        "Core",
        typeof(ActivityService),
        typeof(BehaviourHostService),
        typeof(InputService),
        typeof(SmartProperty<>),
        typeof(ServicesFacadeConfigNode),
        typeof(DiagnosticsConfig),
        typeof(PluginsRemoteConfigHandler),
        typeof(PluginsRemoteHandlerConfig),
        typeof(EngineOutput),
        typeof(ConsoleOutput),
        typeof(BuiltInOutputConfigLoader));

    public static ModuleTypes LoggerConfigurator { get; } = new(
        "LoggerConfigurator",
        typeof(LoggerConfiguratorService),
        typeof(LoggerConfiguratorConfigNode),
        typeof(LoggerConfiguratorOutputLoader));

    public static ModuleTypes Assets { get; } = new("Assets", typeof(AssetsService));

    /// <summary>
    /// Static initializers run from top to bottom, so each module must stay above the combined list
    /// below, which would otherwise hold null in its place.
    /// </summary>
    public static ModuleTypes Metadata { get; } =
        new("ApplicationMetadata", typeof(ApplicationMetadataService), typeof(IApplicationMetadataService));

    /// <summary>All modules of the framework. Used if the program does not provide its own type table.</summary>
    public static IReadOnlyList<ModuleTypes> All { get; } = [Facade, Legacy, Localization, Core, LoggerConfigurator, Assets, Metadata];

    [Obsolete("Only for the table.")]
    private static Type[] LegacyTypes =>
        [
            typeof(ICoreModule),
            typeof(IAsyncCoreModule),
            typeof(CoreModule),
            typeof(AsyncCoreModule),
            typeof(ActivityModule),
            typeof(IActivityModule),
            typeof(IStateModule),
            typeof(IUIModule),
            typeof(IPluginsModule),
            typeof(ILoggerConfiguratorModule),
            typeof(ILocaleService),
            typeof(ILocaleModule),
            typeof(IInputModule),
            typeof(IDataModule),
            typeof(IAudioModule),
            typeof(IAdvertsModule),
            typeof(IBehaviourHostModule),
            typeof(BehaviourHost),
            typeof(AssetsModule),
            typeof(LocaleService),
            typeof(Locale),
        ];
}
