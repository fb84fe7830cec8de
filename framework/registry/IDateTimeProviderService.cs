/*
 * Names no default class, so without a configured name no service type is found.
 */
namespace Palvane;

[ServiceTypeKey("servicesFacade/servicesConfig/dateTimeServiceType")]
public interface IDateTimeProviderService : ICoreService;
