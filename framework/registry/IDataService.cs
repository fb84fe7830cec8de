namespace Palvane;

[ServiceTypeKey("servicesFacade/servicesConfig/dataServiceType", "Palvane.Data.DataService")]
[ServiceInitializationConfiguration(FailCoreInitializationOnServiceInitializationFail = true)]
public interface IDataService : ICoreService
{
    /// <summary>Returns the stored property with this key.</summary>
    SmartProperty<T> GetProperty<T>(string key);
}
