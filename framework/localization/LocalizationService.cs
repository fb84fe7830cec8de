namespace Palvane.Localization;

[InitializeAfterServices(typeof(ILoggerConfiguratorService), typeof(IDataService))]
[RequiredServices]
public class LocalizationService : AsyncCoreService, ILocalizationService
{
    protected override void Initialize(Action<bool> callback) => callback(true);

    protected override void Deinitialize(Action callback) => callback();
}
