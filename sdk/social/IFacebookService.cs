namespace Palvane.Facebook;

/// <summary>The social network: app events, purchases and the player's actions. Without the SDK, callbacks are never called.</summary>
[ServiceIdentifyingType]
public interface IFacebookService : ICoreService
{
    event Action? SdkInitialized;

    /// <summary>Raised before a screen of the SDK covers the game.</summary>
    event Action? ViewWillShow;

    event Action? ViewClosed;

    bool IsSdkInitialized { get; }

    bool IsLoggedIn { get; }

    void InitializeSdk();

    void FacebookLogin(IEnumerable<string> permissions, Action<LoginResult>? callback);

    /// <param name="readPermission">Whether the game only wants to read data. Otherwise, it asks to publish in the player's
    /// name.</param>
    void FacebookLogin(IEnumerable<string> permissions, bool readPermission, Action<LoginResult>? callback);

    void FacebookLogout();

    /// <summary>Reports an event to the social network. Events are kept until the SDK has started.</summary>
    void LogEvent(string logEventName);

    void LogEvent(string logEventName, float? valueToSum, IReadOnlyDictionary<string, object?>? parameters);

    void LogLevelEvent(int level);

    void LogCompletedTutorial(string contentId, bool success);

    void LogSpentCreditsEvent(string contentId, string contentType, float totalValue);

    /// <summary>Reports a purchase. The report is lost if the SDK has not started.</summary>
    void LogPurchase(float purchaseValue, string currency, IReadOnlyDictionary<string, object?>? parameters = null);

    void GraphApiCall(string query, HttpMethod method, Action<GraphApiResult>? callback);

    /// <param name="form">Data that is sent with the query, for example a picture.</param>
    void GraphApiCall(string query, HttpMethod method, MultipartFormDataContent form, Action<GraphApiResult>? callback);

    void GraphApiCall(string query, HttpMethod method, IReadOnlyDictionary<string, string> formData, Action<GraphApiResult>? callback);

    void ShareLink(Uri link, Action<ShareResult>? callback);

    void Invite(string message, Action<InviteResult>? callback);
}
