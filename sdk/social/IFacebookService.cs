namespace Palvane.Facebook;

/// <summary>App events and purchase values for the social network.</summary>
[ServiceIdentifyingType]
public interface IFacebookService : ICoreService
{
    event Action? SdkInitialized;

    /// <summary>The SDK is about to cover the game.</summary>
    event Action? ViewWillShow;

    event Action? ViewClosed;

    bool IsSdkInitialized { get; }

    void InitializeSdk();

    /// <summary>Events wait until the SDK has started.</summary>
    void LogEvent(string logEventName);

    void LogEvent(string logEventName, float? valueToSum, IReadOnlyDictionary<string, object?>? parameters);

    void LogLevelEvent(int level);

    void LogCompletedTutorial(string contentId, bool success);

    void LogSpentCreditsEvent(string contentId, string contentType, float totalValue);

    /// <summary>Lost when the SDK has not started.</summary>
    void LogPurchase(float purchaseValue, string currency, IReadOnlyDictionary<string, object?>? parameters = null);
}
