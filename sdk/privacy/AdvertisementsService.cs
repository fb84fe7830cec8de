/*
 * Answers requests for the status of the advertising identifier through a provider that is found
 * by reflection. The provider is created together with the service, before Initialize, and stays
 * the same for the service's lifetime. If none could be created, requests log an error and return
 * null.
 */
using Palvane.Utility;

namespace Palvane.Advertisements;

public class AdvertisementsService : CoreService, IAdvertisementsService
{
    private readonly AdvertisingIdentifierStatusProvider? _advertisingIdentifierStatusProvider = CreateProvider();

    /// <summary>
    /// Exceptions from the provider reach the caller through the returned task; null stands for a
    /// missing provider.
    /// </summary>
    public virtual async Task<AdvertisingIdentifierStatus?> GetAdvertisingIdentifierStatusAsync()
    {
        if (_advertisingIdentifierStatusProvider is not null)
            return await _advertisingIdentifierStatusProvider.GetStatusAsync();
        Log.Error("Cannot perform GetAdvertisingIdentifierStatusAsync. Advertising identifier status provider does not exist.");
        return null;
    }

    protected override void Initialize()
    {
    }

    protected override void Deinitialize()
    {
    }

    /// <summary>
    /// Takes the first type that inherits from the provider class, so a second implementation would
    /// be ignored.
    /// </summary>
    private static AdvertisingIdentifierStatusProvider? CreateProvider()
    {
        if (ReflectionUtility.GetInheritingTypes(typeof(AdvertisingIdentifierStatusProvider)).FirstOrDefault() is not { } type)
        {
            Log.Error("Unable to create AdvertisingIdentifierStatusProvider. Implementation not found.");
            return null;
        }
        // A missing constructor or an exception thrown inside it costs just the provider; other
        // exceptions stop the creation of the service.
        try
        {
            return (AdvertisingIdentifierStatusProvider?)ReflectionUtility.CreateInstance(type);
        }
        catch (Exception error) when (error is MissingMethodException or System.Reflection.TargetInvocationException)
        {
            Log.ErrorFormat("Failed to create AdvertisingIdentifierStatusProvider. Could not create instance of type {0}.", type);
            return null;
        }
    }
}
