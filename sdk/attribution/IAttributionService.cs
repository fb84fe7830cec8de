namespace Palvane.Attribution;

/// <summary>Finds out which ad brought the player, and reports the player's purchases and ad revenue.</summary>
[ServiceIdentifyingType]
[ServiceInitializationConfiguration(FailCoreInitializationOnServiceInitializationFail = true)]
public interface IAttributionService : ICoreService
{
    event Action<IReadOnlyDictionary<string, object?>>? ConversionDataReceived;

    event Action<string>? ConversionDataFailed;

    event Action? AttributionProviderStarted;

    ConversionStatus ConversionDataStatus { get; }

    bool IsAttributionProviderStarted { get; }

    string? UniqueDeviceId { get; }

    IReadOnlyDictionary<string, object?>? ConversionData { get; }

    /// <summary>Starts the attribution SDK once the player has been asked for every kind of consent.</summary>
    void StartAttributionProvider();

    void SetCustomUserId(string customUserId);

    void SendEvent(string eventName);

    void SendEvent(string eventName, IReadOnlyDictionary<string, string>? parameters);

    void LogAdRevenue(
        string monetizationNetwork,
        AdRevenueMediation mediation,
        double revenue,
        string revenueCurrency,
        IReadOnlyDictionary<string, string>? revenueParameters);

    void SetAdditionalData(IReadOnlyDictionary<string, string> additionalData);
}
